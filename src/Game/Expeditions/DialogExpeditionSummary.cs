namespace Kroxy.Expeditions;

/// <summary>What an expedition has brought home, or what a quiz pays.</summary>
public sealed class DialogExpeditionSummary : RewardReveal
{
    public static QelEvent EventBtnClosePressed;

    /// <summary>Short, long, epic: the one that has brought the haul hovers beside it.</summary>
    public SceneObject[] _Helicopters = [];

    public LocalizationText _Title = null!;

    public void InitDialog(Expedition expedition)
    {
        _Helicopters[(int)expedition._Type].SetActive(true);
        InitDialog(expedition.Haul);
    }

    /// <summary>For rewards that have just been granted.</summary>
    public void InitDialog(IEnumerable<Reward> rewards) => Present(rewards);

    /// <summary>For a prize that no helicopter has brought.</summary>
    public void InitDialog(IEnumerable<Reward> rewards, string titleId)
    {
        _Title.SetTextID(titleId);
        Present(rewards);
    }

    protected override void OnReturned() => EventBtnClosePressed.FastInvoke();
}
