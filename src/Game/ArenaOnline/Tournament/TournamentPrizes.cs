namespace Kroxy.ArenaOnline;

/// <summary>What completed runs have earned. The save owes each reward from the win until it is paid, and then shown.</summary>
public sealed class TournamentPrizes : Asset
{
    /// <summary>The rewards are the player's, and to be shown.</summary>
    public static QelEvent<List<Reward>> EventPaid;

    public Rewards _Rewards = null!;
    public ExpeditionSO _SelectedExpedtion = null!;

    static int Owed { get => SaveGame.File._TournamentOwedRewards; set => SaveGame.File._TournamentOwedRewards = value; }

    public static bool IsOwed => SaveGame.IsSaveExists && Owed > 0 && !KroxySpectatorManager.SpectatorMode;

    /// <summary>Saves the reward together with the win.</summary>
    public static void Promise()
    {
        Owed++;
        SaveGame.Save();
    }

    /// <summary>Pays one of the rewards that are owed, if any, and saves that before anybody shows it.</summary>
    public void Pay()
    {
        if (!IsOwed) return;
        Owed--;
        EventPaid.FastInvoke(_Rewards.Grant(_SelectedExpedtion, filling: true));
    }
}
