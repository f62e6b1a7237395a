namespace Kroxy.Shop;

/// <summary>Leads to the shop while it has an offer, with a mark for one that the player has not been told of.</summary>
public sealed class KroxyTopPanelSpecialOffer : KroxyTopPanelButton
{
    public static QelEvent EventPressed;

    public ObjectInOutGroup _InOut = null!;
    public SceneObject _Marker = null!;

    public void Init(KroxyInAppSpecialOfferManager offers)
    {
        _InOut.StartTransition(offers.AnySpecialOfferActive);
        if (!offers.AnySpecialOfferActive) return;
        var news = offers.OnOffer.FirstOrDefault(offer => offer._ID != SaveGame.File._SpecialOfferIAP_LastActive);
        if (news is not null) SaveGame.File._SpecialOfferIAP_LastActive = news._ID;
        _Marker.SetActive(news is not null);
    }

    public override void OnPointerDown()
    {
        _Marker.SetActive(false);
        EventPressed.FastInvoke();
    }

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
