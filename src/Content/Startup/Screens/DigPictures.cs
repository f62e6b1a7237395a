/*
 * Paints the island race picture onto a sheet, back to front: water, grass, things on the grass,
 * then the flags. Race picks the skin and adds the flags, while Island lays the tiles, choosing
 * each grass piece by its place in the grid.
 */
namespace Kroxy.Content;

/// <summary>The pictures of the islands.</summary>
static class DigPictures
{
    public static void Race(SceneObject sheet)
    {
        Island(sheet, "tropic");
        // Flags zigzag to the right: index 0 lands at (250, 640), 1 at (340, 770), 2 at (430,
        // 640).
        foreach (var (index, color) in Shared.Colors._Flags.Index())
            sheet.Glue("island;flag", 250 + 90 * index, 640 + index % 2 * 130, 1.2f).Get<SpriteRenderer>()!.Tinted(color);
    }

    static void Island(SceneObject sheet, string skin)
    {
        const int Columns = 6, Rows = 7;
        sheet.Tile("island;water", 0, 0, 3, 6, 256);
        for (int row = 0; row < Rows; row++)
            for (int column = 0; column < Columns; column++)
            {
                // Names the shore by compass: the first row and column give "nw", row 3 in the
                // last column gives "e", and inner tiles give "", which becomes "full" below.
                string shore = (row == 0 ? "n" : row == Rows - 1 ? "s" : "")
                    + (column == 0 ? "w" : column == Columns - 1 ? "e" : "");
                // Tiles lie 96 apart, from 87 to 567 across and 300 to 876 down. A new skin needs
                // a piece for all nine names.
                sheet.Glue($"island;{skin}_grass_{(shore == "" ? "full" : shore)}", 87 + 96 * column, 300 + 96 * row, 1.515f);
            }
        sheet.Glue("island;palm", 200, 470, 1.7f).Add<Sway>();
        sheet.Glue("island;hut", 520, 490, 1.7f);
        sheet.Glue("island;bush", 360, 440, 1.1f);
        sheet.Glue("island;rock", 180, 760, 1.1f);
        sheet.Glue("island;cross", 370, 880, 1.3f).Add<Pulse>();
        sheet.Glue("island;palm", 560, 890, 1.5f).Add<Sway>();
        sheet.Glue("island;crab", 210, 900).Add(new Bob { Reach = new(14, 0) });
        sheet.Glue("island;boat", 520, 1060, 1.3f).Add(new Sway { Degrees = 5 });
    }
}
