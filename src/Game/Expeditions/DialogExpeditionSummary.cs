namespace Kroxy.Expeditions;

/// <summary>What an expedition has brought home, or what a quiz pays.</summary>
public sealed class DialogExpeditionSummary : RewardReveal
{
    public static QelEvent EventBtnClosePressed;

    public void InitDialog(Expedition expedition) => InitDialog(expedition.Haul);

    /// <summary>For rewards that have just been granted.</summary>
    public void InitDialog(IEnumerable<Reward> rewards) => Present(rewards);

    protected override void OnReturned() => EventBtnClosePressed.FastInvoke();
}
