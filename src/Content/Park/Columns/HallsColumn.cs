/*
 * Furnishes one column with the museum at the back and the bestiary in front.
 */
namespace Kroxy.Content;

/// <summary>Column -4: the museum and the bestiary.</summary>
static class HallsColumn
{
    public static void Furnish(KroxyParkCell cell)
    {
        var (back, front) = cell.TwoPlots(backOn: -1);
        MuseumContent.House(cell, back);
        // Moved slightly right and down from its plot.
        DinosContent.Bestiary(cell, front + new Vector2(0.15f, -0.1f));
        cell.Thing("path;bench", 1.4f, -0.5f, scale: 0.85f);
        cell.Grove(side: 1, "habitats;sand1", "habitats;sand2");
    }
}
