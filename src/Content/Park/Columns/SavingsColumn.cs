namespace Kroxy.Content;

/// <summary>Column -5: the bank, the coin plants and the prize wheel.</summary>
static class SavingsColumn
{
    public static void Furnish(KroxyParkCell cell)
    {
        var (back, front) = cell.TwoPlots(backOn: 1);
        StreetContent.Bank(cell, back);
        MinigamesContent.Wheel(cell, front);
        cell.Thing("buildings;coin-tree-full", -1.9f, 3.1f, scale: 0.75f).Answering()
            .Add(new Sway { Degrees = 1, Period = 5 });
        cell.Thing("buildings;coin-flower-open", 0.2f, 1.2f, scale: 0.6f).Answering().Add<Sway>();
    }
}
