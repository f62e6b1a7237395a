namespace Kroxy.Content;

/// <summary>An island of the race from above, with the flags of its explorers.</summary>
static class RacePicture
{
    const int Columns = 10, Rows = 5;
    const float Cell = 51, Top = 22;   // room for a name above it

    /// <summary>Fills a view that is about ten cells wide.</summary>
    public static void AddIsland(this SceneObject view)
    {
        view.Tile("island;water", -640, -256, 5, 3, 256);
        for (int i = 0; i < Columns * Rows; i++)
        {
            int column = i % Columns, row = i / Columns;
            string shore = (row == 0 ? "n" : row == Rows - 1 ? "s" : "") + (column == 0 ? "w" : column == Columns - 1 ? "e" : "");
            view.Glue($"island;jade_grass_{(shore == "" ? "full" : shore)}", X(column), Y(row), Cell / 63);
        }
        Stand("island;palm", 0.7f, 1.9f).Add<Sway>();
        Stand("island;statue", 4.9f, 1.7f);
        Stand("island;palm", 9.2f, 2.1f).Add<Sway>();
        Stand("island;bush", 7.5f, 1.5f);
        Stand("island;cross", 2.7f, 1.9f).Add<Pulse>();
        foreach (var (index, color) in Shared.Colors._Flags.Index())
            Stand("island;flag", 0.9f + 0.88f * index, 2.9f + index * 2 % 3 * 0.5f).Get<SpriteRenderer>()!.Tinted(color);

        SceneObject Stand(string picture, float column, float row) => view.Glue(picture, X(column), Y(row), 0.8f);
    }

    static float X(float column) => (column - Columns / 2f) * Cell;
    static float Y(float row) => (row - Rows / 2f) * Cell + Top;
}
