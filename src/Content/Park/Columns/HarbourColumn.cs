namespace Kroxy.Content;

/// <summary>Column -7: the tournament and the ferry to the islands.</summary>
static class HarbourColumn
{
    public static void Furnish(KroxyParkCell cell)
    {
        var (back, front) = cell.TwoPlots(backOn: 1);
        TournamentsContent.House(cell, back);
        MultidigContent.House(cell, front);
        cell.Grove(side: -1, "habitats;sand1", "habitats;sand3");
        cell.Thing("path;bench", -1.4f, -0.5f, scale: 0.85f);
    }
}
