namespace Kroxy.ArenaOnline;

/// <summary>Shows what a completed run has brought. All of it is the player's already.</summary>
public sealed class DialogTournamentReward : RewardReveal
{
    public static QelEvent EventBtnClosePressed;

    public void InitDialog(IEnumerable<Reward> rewards) => Present(rewards);

    protected override void OnReturned() => EventBtnClosePressed.FastInvoke();
}
