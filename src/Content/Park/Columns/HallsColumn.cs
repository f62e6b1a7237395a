namespace Kroxy.Content;

/// <summary>Column -4: the museum and the bestiary.</summary>
static class HallsColumn
{
    public static void Furnish(KroxyParkCell cell)
    {
        var (back, front) = cell.TwoPlots(backOn: -1);
        MuseumContent.House(cell, back);
        DinosContent.Bestiary(cell, front);
        cell.Thing("path;bench", 1.4f, -0.5f, scale: 0.85f);
    }
}
