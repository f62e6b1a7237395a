namespace Kroxy.Content;

/// <summary>Column -5: the bank, the coin plants and the prize wheel.</summary>
static class SavingsColumn
{
    public static void Furnish(KroxyParkCell cell)
    {
        var (back, front) = cell.TwoPlots(backOn: 1);
        SavingsHouses.Bank(cell, back);
        LotteryContent.House(cell, front);
        SavingsHouses.CoinTree(cell, -2, 3.65f);
        SavingsHouses.CoinFlower(cell, 0.25f, 0.75f);
    }
}
