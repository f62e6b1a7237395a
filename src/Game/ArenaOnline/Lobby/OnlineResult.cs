namespace Kroxy.ArenaOnline;

/// <summary>How a battle against another player has ended.</summary>
/// <param name="Coins">What the league pays.</param>
/// <param name="ExtraCoins">What each card adds to that.</param>
/// <param name="Message">Why it ended early, if it did.</param>
public sealed record OnlineResult(
    bool Won, bool IsFriendly, int Coins, IReadOnlyList<int> ExtraCoins, int PrevRating, int Rating, string Message)
{
    public int DeltaRating => Rating - PrevRating;
    public int TotalCoins => Coins + ExtraCoins.Sum();

    /// <summary>Of the battle just over. A friendly one is only for the honour.</summary>
    public static OnlineResult Of(ArenaNetworkManager arena, bool won)
    {
        bool friendly = QelNetworkManager.IsFriendlyBattle;
        var league = arena.CurrentLeagueSettings;
        var (least, tillShare) = won
            ? (league._CoinsForWin, league._TillShareForWin)
            : (league._CoinsForLost, league._TillShareForLost);
        int coins = friendly ? 0 : Math.Max(least, Maths.Round(tillShare * TicketIncome.FullTill()));
        List<int> extraCoins = [];
        if (!friendly) arena._CardsContainerPlayer.EvArenaNetworkDlgSummaryInit(ref coins, won, ref extraCoins);
        return new(won, friendly, coins, extraCoins, arena.PrevEloRating, arena.CurrentEloRating, arena.SummaryExtraMessage);
    }
}
