/*
 * Furnishes one column of the row with the online arena at the back and the other arena in front.
 */
namespace Kroxy.Content;

/// <summary>Column -6: the two arenas.</summary>
static class ArenasColumn
{
    public static void Furnish(KroxyParkCell cell)
    {
        var (back, front) = cell.TwoPlots(backOn: -1);
        ArenaOnlineContent.House(cell, back);
        ArenaContent.House(cell, front);
        // Side 1 is opposite the back plot at -1; change both together.
        cell.Grove(side: 1, "habitats;clay1", "habitats;clay3");
        cell.Thing("path;bin", 0.2f, -0.35f, scale: 0.8f);
    }
}
