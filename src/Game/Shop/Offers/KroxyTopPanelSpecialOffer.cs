namespace Kroxy.Shop;

/// <summary>Leads to the shop while it has an offer, with a mark for one that the player has not seen there.</summary>
public sealed class KroxyTopPanelSpecialOffer : KroxyTopPanelButton
{
    public static QelEvent EventPressed;

    public ObjectInOutGroup _InOut = null!;
    public SceneObject _Marker = null!;

    public void Init(KroxyInAppSpecialOfferManager offers)
    {
        _InOut.StartTransition(offers.AnySpecialOfferActive);
        _Marker.SetActive(offers.HasNews);
    }

    public override void OnPointerDown() => EventPressed.FastInvoke();

    protected override void OnCreated()
    {
        base.OnCreated();
        KroxyInAppSpecialOfferManager.EventInitCompleted.Listen(this, Init);
    }
}

/// <summary>The place of a promotion. None is running, so nothing brings it in.</summary>
public sealed class KroxyTopPanelPromo : KroxyTopPanelButton
{
    public SceneObject _Marker = null!;

    public override void OnPointerDown() => Log.Info("KroxyTopPanelPromo -> OnPointerDown");
}
