/*
 * Furnishes one column with the drill at the back, the mine in front and a grove opposite the
 * drill.
 */
namespace Kroxy.Content;

/// <summary>Column -11: the drill and the mine.</summary>
static class MinesColumn
{
    public static void Furnish(KroxyParkCell cell)
    {
        var (back, front) = cell.TwoPlots(backOn: 1);
        SuperminerContent.Drill(cell, back);
        SuperminerContent.Mine(cell, front);
        cell.Grove(side: -1, "habitats;ash1", "habitats;ash3");
    }
}
