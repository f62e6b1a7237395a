namespace Kroxy.ArenaOnline;

/// <summary>What a completed run has earned. It is owed in the save from the win until this dialog grants it.</summary>
public sealed class DialogTournamentReward : RewardReveal
{
    public static QelEvent EventBtnClosePressed;

    public Rewards _Rewards = null!;
    public ExpeditionSO _SelectedExpedtion = null!;

    static int Owed { get => SaveGame.File._TournamentOwedRewards; set => SaveGame.File._TournamentOwedRewards = value; }

    public static bool IsOwed => SaveGame.IsSaveExists && Owed > 0 && !KroxySpectatorManager.SpectatorMode;

    /// <summary>Saves it together with the win.</summary>
    public static void Promise()
    {
        Owed++;
        SaveGame.Save();
    }

    /// <summary>Grants one of the owed rewards, which the dialog then shows.</summary>
    public void InitDialog()
    {
        Owed--;
        Present(_Rewards.Grant(_SelectedExpedtion, filling: true));
    }

    protected override void OnReturned() => EventBtnClosePressed.FastInvoke();
}
