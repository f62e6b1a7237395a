/*
 * Builds the sliding puzzle's screen and fills the fields of its PuzzleManager with cells, clock,
 * print and start button. The tray gets two grids of the same measure: the hollows, which are only
 * pictures, and over them the empty cells that the manager receives. Both take their dimension
 * from the puzzle settings.
 */
namespace Kroxy.Content;

/// <summary>A table with the tray of tiles on it; the clock and a small print of the picture lie below.</summary>
static class PuzzleScene
{
    const float TraySide = 720, TrayY = 690, FootY = 1200;

    static PuzzleSettingsSO Settings => Economy.One<PuzzleSettingsSO>();

    static readonly Template<PuzzleElement> Tile = new("PuzzleElement", root =>
    {
        // Made first, because the element refers to it and the group's transition drives it.
        var mover = root.Fill().Add(new ObjectInOutTranslate { _Anim = Curve.EaseOut });
        root.Add<HitArea>();
        root.Add(new PuzzleElement
        {
            _Group = root.Add<Group>(), _Mover = mover,
            _MoverGroup = root.Add(new ObjectInOutGroup { _TimeInOut = 0.16f }).Drives(mover),
            _Rim = root.AddPicture("Rim", "puzzle;tile").Fill().Object.AddInOut(0.7f).Fades(Curve.Linear),
        });
    });

    public static void Build(Scene scene)
    {
        scene.Add("Camera").Add(new Camera { FillsWindow = true });
        var screen = scene.AddScreen(Place.Puzzle);
        var puzzle = screen.Add(Economy.Fill(new PuzzleManager
        {
            _PuzzleSettings = Settings, _PuzzleElementTemplate = Tile, _SfxSlide = "sfx/games/puzzle_slide",
        }));
        screen.AddGround("Wood", Color.Rgb(0xe8b47a));
        screen.Add("Table").Fill().Add(new Panorama { Sprite = "puzzle;table" });

        var tray = screen.Add("Tray").Sized(TraySide).At(Anchor.Top, 0, -TrayY);
        foreach (var hollow in AddCells(tray, "Hollow")) hollow.AddPicture("Picture", "puzzle;gap").Fill();
        puzzle._Cells = AddCells(tray, "Cell");

        var foot = screen.AddRow("Foot").At(Anchor.Top, 0, -FootY);
        // Medals take their places from left to right in this order, so gold comes first here,
        // while the quizzes begin with bronze.
        puzzle._Timer = foot.AddClock(medals: [3, 2, 1]);
        puzzle._Timer._CountsUp = true;

        // The print and the start button take turns.
        var corner = foot.Add("Corner").Sized(290, 236);
        var print = corner.AddCard("Print", 236, 236).Turned(-4);
        puzzle._Model = print.AddIcon("Model", null, 0).Fill(24);
        puzzle._ModelInOut = print.AddInOut().Grows(print).StartsOut();
        corner.AddStart(puzzle, width: 290);
        screen.AddHead(Place.Puzzle, Hue.Green);
    }

    /// <summary>
    /// Cells count from the bottom left, along each row and then upwards, and their position in the
    /// array is the index that the manager sees. With 3 by 3 cells a side is 240, and cell 5 is in
    /// column 2, row 1, with its centre at (600, 360).
    /// </summary>
    static SceneObject[] AddCells(SceneObject tray, string name)
    {
        var (width, height) = Settings._Dimension;
        var size = new Vector2(TraySide / width, TraySide / height);
        return [.. Enumerable.Range(0, width * height).Select(cell => tray.Add($"{name}{cell}").Sized(size.X, size.Y)
            .At(Anchor.BottomLeft, (cell % width + 0.5f) * size.X, (cell / width + 0.5f) * size.Y))];
    }
}
