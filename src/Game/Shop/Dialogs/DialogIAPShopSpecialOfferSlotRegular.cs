namespace Kroxy.Shop;

/// <summary>The card of the running offer. It counts down, and goes when the time is up.</summary>
public sealed class DialogIAPShopSpecialOfferSlotRegular : Component
{
    public QelEvent<InAppSpecialOfferSO> EventButtonPressed;

    public Text _SpecialOfferTimeLeft = null!, _SpecialOfferPrice = null!, _SpecialOfferDescription = null!;
    public Image _SpecialOfferMiniature = null!;
    public SceneObject _SpecialOfferPriceRoot = null!, _SpecialOfferFreeRoot = null!;

    public SceneObject _SpecialOfferRewardRoot = null!, _BonesRoot = null!;
    public Text _SpecialOfferRewardGems = null!, _Bones = null!;
    public Transform _SpecialOfferRewardGemsIcon = null!;

    long m_nSecondShown;

    public InAppSpecialOfferSO? Offer { get; private set; }

    public static string GetSpecialOfferFormattedTimeLeft(int totalSeconds)
    {
        UtilTime.CalcTime(totalSeconds, out int days, out int hours, out int minutes, out int seconds);
        return days > 0 ? UtilTime.FormatTime(days, hours, minutes, seconds) : UtilTime.FormatTime(hours, minutes, seconds);
    }

    /// <summary>Given none, the card goes.</summary>
    public void Show(InAppSpecialOfferSO? offer)
    {
        Object.SetActive((Offer = offer) is not null);
        if (offer is null) return;
        _SpecialOfferPriceRoot.SetActive(!offer._FreeOffer);
        _SpecialOfferFreeRoot.SetActive(offer._FreeOffer);
        _SpecialOfferPrice.Value = offer.PriceText;
        (_SpecialOfferMiniature.Sprite, _SpecialOfferDescription.Value) = (offer.Miniature, offer.Description);
        _SpecialOfferRewardRoot.SetActive(offer._AwardNumGems > 0);
        _SpecialOfferRewardGems.SetGrouped(offer._AwardNumGems);
        _BonesRoot.SetActive(offer.HasBones);
        _Bones.Set(offer._Bones.Length);
        UpdateSpecialOffer();
    }

    public void OnButtonPressed()
    {
        if (Offer is not null) EventButtonPressed.FastInvoke(Offer);
    }

    protected override void Tick()
    {
        if (TimeManager.Now.Ticks / TimeSpan.TicksPerSecond != m_nSecondShown) UpdateSpecialOffer();
    }

    void UpdateSpecialOffer()
    {
        m_nSecondShown = TimeManager.Now.Ticks / TimeSpan.TicksPerSecond;
        float left = Offer?.UpdateIAP(TimeManager.Now, SaveGame.File) ?? 0;
        if (left > 0) _SpecialOfferTimeLeft.Value = GetSpecialOfferFormattedTimeLeft(Maths.Ceiling(left));
        else Show(null);
    }
}
