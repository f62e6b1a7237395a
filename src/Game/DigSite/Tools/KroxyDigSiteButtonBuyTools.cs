namespace Kroxy.DigSite;

/// <summary>Offers new pickaxes when the last is spent: once in a dig, and not in the very first.</summary>
public sealed class KroxyDigSiteButtonBuyTools : Component
{
    public static QelEvent EventPressed;

    public ObjectInOutGroup _InOut = null!;
    public IntVariable _PickaxeNo = null!;
    public KroxyTutorialSO _TutorialIntro = null!;

    bool m_bBuyUsed;

    public void OnPointerClick()
    {
        if (_InOut.IsTransitioning) return;
        _InOut.StartTransitionOut();
        EventPressed.FastInvoke();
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

    void Refresh() => _InOut.StartTransition(_PickaxeNo.Value == 0 && !m_bBuyUsed && _TutorialIntro.IsCompleted);
}
