/*
 * Places the wardrobe on the left back plot and the booth on the right front one, as TwoPlots lays
 * them out for -1, with a grove opposite the wardrobe.
 */
namespace Kroxy.Content;

/// <summary>Column -8: the wardrobe and the photo booth.</summary>
static class StudiosColumn
{
    public static void Furnish(KroxyParkCell cell)
    {
        var (back, front) = cell.TwoPlots(backOn: -1);
        DinoHomeContent.Wardrobe(cell, back);
        PhotoBoothContent.House(cell, front);
        cell.Thing("path;bench", 1.4f, -0.5f, scale: 0.85f);
        cell.Grove(side: 1, "habitats;meadow1", "habitats;meadow3");
    }
}
