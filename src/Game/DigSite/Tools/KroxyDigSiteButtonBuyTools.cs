namespace Kroxy.DigSite;

/// <summary>
/// Offers new pickaxes when the last is spent and a stone still hides something worth a gem: once in a dig, and not in the very
/// first.
/// </summary>
public sealed class KroxyDigSiteButtonBuyTools : Component
{
    public static QelEvent<KroxyDigSiteButtonBuyTools> EventPressed;

    public KroxyDigSiteManager _DigSite = null!;
    public ObjectInOutGroup _InOut = null!;
    public IntVariable _PickaxeNo = null!;
    public KroxyTutorialSO _TutorialIntro = null!;

    bool m_bBuyUsed;

    public bool IsUseful => _PickaxeNo.Value == 0 && !m_bBuyUsed && _TutorialIntro.IsCompleted
        && _DigSite.Cells.Exists(static cell => cell is { NeedsPickaxe: true, HidesTreasure: true });

    public void OnPointerClick()
    {
        if (_InOut.IsTransitioning) return;
        _InOut.StartTransitionOut();
        EventPressed.FastInvoke(this);
    }

    protected override void OnCreated()
    {
        _PickaxeNo.onValueChanged.Listen(this, _ => Refresh());
        KroxyDigSiteButtonExit.EventPressed.Listen(this, _InOut.StartTransitionOut);
        DialogDigSiteExit.EventButtonCancelPressed.Listen(this, Refresh);
        DialogDigSiteBuyTools.EventBtnNoThanksPressed.Listen(this, Refresh);
        DialogDigSiteBuyTools.EventBtnBuyPressed.Listen(this, _ => m_bBuyUsed = true);
        AdsManager.EventRewardedAdFailed.Listen(this, Refresh);
        AdsManager.EventRewardedAdSkipped.Listen(this, Refresh);
        AdsManager.EventRewardedAdFinished.Listen(this, () => m_bBuyUsed = true);
    }

    // A charge may break the last stone.
    protected override void Tick()
    {
        if (_InOut.IsInState(ObjectInOutGroup.EState.IN) && !IsUseful) _InOut.StartTransitionOut();
    }

    void Refresh() => _InOut.StartTransition(IsUseful);
}
