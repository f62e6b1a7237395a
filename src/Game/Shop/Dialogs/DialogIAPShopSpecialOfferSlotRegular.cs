/*
 * Shows the running offer with its contents, its price or free sign, and a countdown. Show fills
 * the card once; after that each Tick only asks the offer for its time through UpdateIAP and
 * rewrites the clock. At zero the card calls Show(null), which clears Offer and hides it.
 */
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

    public InAppSpecialOfferSO? Offer { get; private set; }

    /// <summary>Writes into the room given, so that the countdown makes no strings.</summary>
    public static ReadOnlySpan<char> GetSpecialOfferFormattedTimeLeft(int totalSeconds, Span<char> room)
    {
        UtilTime.CalcTime(totalSeconds, out int days, out int hours, out int minutes, out int seconds);
        // The room must hold the day part even if it is cut off afterwards. For 3725 seconds the
        // text is "00d 01h 02m 05s", and the slice drops the first four characters to give "01h
        // 02m 05s".
        room.TryWrite($"{days:D2}d {hours:D2}h {minutes:D2}m {seconds:D2}s", out int length);
        return room[(days > 0 ? 0 : "00d ".Length)..length];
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
        // Writes the time at once instead of leaving the old text until the first Tick; an offer
        // already over hides the card again here.
        UpdateSpecialOffer();
    }

    public void OnButtonPressed()
    {
        if (Offer is not null) EventButtonPressed.FastInvoke(Offer);
    }

    protected override void Tick() => UpdateSpecialOffer();

    void UpdateSpecialOffer()
    {
        // Rounding up shows 0.2 seconds as 01s, so a running offer does not read zero. Show(null)
        // returns before it gets back here, which ends the mutual calls.
        float left = Offer?.UpdateIAP(TimeManager.Now, SaveGame.File) ?? 0;
        if (left > 0) _SpecialOfferTimeLeft.Set(GetSpecialOfferFormattedTimeLeft(Maths.Ceiling(left), stackalloc char[32]));
        else Show(null);
    }
}
