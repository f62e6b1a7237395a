namespace Kroxy.DigSite;

/// <summary>New pickaxes for a gem, or for watching an ad.</summary>
public sealed class DialogDigSiteBuyTools : DialogToolsOffer
{
    /// <summary>The player has paid this many gems.</summary>
    public static QelEvent<int> EventBtnBuyPressed;
    public static QelEvent EventBtnWatchAdPressed, EventBtnWatchAdPressedButNoAds, EventBtnNoThanksPressed;

    KroxyDigSiteButtonBuyTools? m_pButton;

    protected override bool IsUseful => m_pButton is not { IsUseful: false };

    public void InitDialog(KroxyDigSiteButtonBuyTools button) => m_pButton = button;

    protected override void EvBought() => EventBtnBuyPressed.FastInvoke(_BuyPriceGems);
    protected override void EvAdChosen() => EventBtnWatchAdPressed.FastInvoke();
    protected override void EvDeclined() => EventBtnNoThanksPressed.FastInvoke();
    protected override void EvAdGone() => EventBtnWatchAdPressedButNoAds.FastInvoke();
}
