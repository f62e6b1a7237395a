namespace Kroxy.Shop;

/// <summary>Offers in the order of their priority, of which one runs at a time.</summary>
public sealed class InAppSpecialOfferContainerSO : Asset
{
    /// <summary>The preference with the id of an offer whose looks the entrance takes when it is next set up.</summary>
    public const string PP_INIT_DECORATIONS = "InitSpecialDecorations";

    public static QelEvent<InAppSpecialOfferSO> EventSpecialOfferStarted, EventSpecialOfferEnded;

    /// <summary>Raised when a purchase is shown, which is a moment after it was recorded.</summary>
    public static QelEvent<InAppSpecialOfferSO> EventSpecialOfferPurchased;

    public InAppSpecialOfferSO[] _SpecialOffers = [];

    public InAppSpecialOfferSO? GetSpecialOffer(string? id) => Array.Find(_SpecialOffers, offer => offer._ID == id);
    public InAppSpecialOfferSO? GetActiveSpecialOffer(SaveFile save) => GetSpecialOffer(save._SpecialOfferIAP_Active);

    /// <summary>The offer that has started and has time left.</summary>
    public InAppSpecialOfferSO? GetRunning(DateTime now, SaveFile save) =>
        GetActiveSpecialOffer(save) is { } offer && (offer.IsActive = offer.UpdateIAP(now, save) > 0) ? offer : null;

    /// <summary>The running offer; otherwise the first that can start.</summary>
    public InAppSpecialOfferSO? StartSpecialOffer(DateTime now, SaveFile save)
    {
        if (GetRunning(now, save) is { } running) return running;
        if (Array.Find(_SpecialOffers, offer => offer.StartIAP(now, save)) is not { } started) return null;
        save._SpecialOfferIAP_Active = started._ID;
        started.UpdateIAP(now, save);
        EventSpecialOfferStarted.FastInvoke(started);
        return started;
    }

    public void SetSpecialOfferEnded(InAppSpecialOfferSO offer, SaveFile save)
    {
        save._SpecialOfferIAP_Active = "";
        offer.EvSpecialOfferEnded(save);
        EventSpecialOfferEnded.FastInvoke(offer);
    }

    /// <summary>Another offer that is running goes on.</summary>
    public void SetSpecialOfferPurchased(InAppSpecialOfferSO offer, SaveFile save)
    {
        if (save._SpecialOfferIAP_Active == offer._ID) save._SpecialOfferIAP_Active = "";
        offer.EvSpecialOfferPurchased(save);
    }
}
