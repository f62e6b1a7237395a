/*
 * Holds the current choice of offers and tells the screens when it changes. Init works out
 * everything anew: it continues or starts the regular offer, checks the two seasons, and picks a
 * dragon. One routine then waits for the regular offer to end, ends it and calls Init again. The
 * other calls to Init come from events: a ready park or a corrected clock may start an offer,
 * while a purchase only refreshes the choice. The lists and flags for the shop are derived from
 * OnOffer and the selected offers.
 */
namespace Kroxy.Shop;

/// <summary>Decides which offers the player sees: one regular, those of the season, and one dragon.</summary>
public sealed class KroxyInAppSpecialOfferManager : Component
{
    /// <summary>What is on offer, or what of it the player has seen, may have changed.</summary>
    public static QelEvent<KroxyInAppSpecialOfferManager> EventInitCompleted;

    public CurrencyVariable _GemsNo = null!, _XPNo = null!;
    public BoolVariable _SpecialEventWinterEnabled = null!, _SpecialEventHalloweenEnabled = null!;
    public InAppSpecialOfferContainerSO _SpecialOffers = null!, _SpecialOffersDragons = null!;
    public InAppSpecialOfferSO _SpecialOfferHalloween = null!, _SpecialOfferChristmas = null!;

    Routine? m_pEndTimer;
    /// <summary>
    /// True while no regular offer runs, whatever the seasons and dragons do. Only then may an
    /// enabled park or a change of gems or XP start one.
    /// </summary>
    bool m_bWaitsForOffer;

    /// <summary>The manager of the park's offers. Screens that replace the park have none, and their shop no offers.</summary>
    public static KroxyInAppSpecialOfferManager? Current { get; private set; }

    public InAppSpecialOfferSO? SelectedSpecialOffer { get; private set; }
    public InAppSpecialOfferSO? SelectedSpecialOfferDragon { get; private set; }
    public bool SpecialOfferHalloweenAvailable { get; private set; }
    public bool SpecialOfferChristmasAvailable { get; private set; }
    public bool SpecialOfferDragonAvailable => SelectedSpecialOfferDragon is not null;
    public bool AnySpecialOfferActive => OnOffer.Any();

    /// <summary>
    /// Seen means seen since the latest start, so an offer that starts again is news again.
    /// </summary>
    public bool HasNews => OnOffer.Any(static offer => !offer.IsSeen(SaveGame.File));

    /// <summary>
    /// Built anew at each reading; OfType drops the empty places.
    /// </summary>
    public IEnumerable<InAppSpecialOfferSO> OnOffer => new[]
    {
        SelectedSpecialOffer,
        SpecialOfferHalloweenAvailable ? _SpecialOfferHalloween : null,
        SpecialOfferChristmasAvailable ? _SpecialOfferChristmas : null,
        SelectedSpecialOfferDragon,
    }.OfType<InAppSpecialOfferSO>();

    /// <summary>Looks at all offers again. The one that runs goes on; only if there is none may the next begin.</summary>
    public void Init(bool startSpecialOffer)
    {
        // Leaves the choice as it was and raises no event.
        if (KroxySpectatorManager.SpectatorMode) return;
        SelectedSpecialOffer = startSpecialOffer
            ? _SpecialOffers.StartSpecialOffer(TimeManager.Now, SaveGame.File)
            : _SpecialOffers.GetRunning(TimeManager.Now, SaveGame.File);
        SpecialOfferHalloweenAvailable = IsInSeason(_SpecialOfferHalloween, _SpecialEventHalloweenEnabled);
        SpecialOfferChristmasAvailable = IsInSeason(_SpecialOfferChristmas, _SpecialEventWinterEnabled);
        // The dragon is only picked here, not started: CouldStart writes nothing to the save. Its
        // shop card calls StartIAP later.
        SelectedSpecialOfferDragon = Array.Find(_SpecialOffersDragons._SpecialOffers, CouldStart);

        // The old routine must go first, or two would run and each would end an offer.
        m_pEndTimer?.Stop();
        m_pEndTimer = SelectedSpecialOffer is { } running ? StartRoutine(DelayRefreshSpecialOffer(running)) : null;
        m_bWaitsForOffer = SelectedSpecialOffer is null;
        // Raised last, so that listeners read the finished choice.
        EventInitCompleted.FastInvoke(this);
    }

    /// <summary>The shop is open.</summary>
    public void NoteSeen()
    {
        foreach (var offer in OnOffer) offer.NoteSeen(SaveGame.File);
        EventInitCompleted.FastInvoke(this);
    }

    protected override void OnCreated()
    {
        Current = this;
        KroxyParkManager.EventInitCompleted.Listen(this, _ => Init(true));
        DialogIAPShopSpecialOfferSlotChristmas.EventPurchasedDecorations.Listen(this, () => Init(false));
        DialogIAPShopSpecialOfferSlotHalloween.EventPurchasedDecorations.Listen(this, () => Init(false));
        QelInAppGameSpecific.EventSpecialOfferPurchased.Listen(this, _ => Init(false));
        KroxyParkManager.EventParkEnabled.Listen(this, EvParkEnabled);
        TimeManager.EventServerTimeUpdated.Listen(this, EvServerTimeUpdated);
        _GemsNo.EventRealValueChanged.Listen(this, EvValueChanged);
        _XPNo.EventRealValueChanged.Listen(this, EvValueChanged);
    }

    protected override void OnDestroyed()
    {
        // A newer manager may have registered before this one is destroyed, and must stay.
        if (Current == this) Current = null;
    }

    /// <summary>
    /// Does not ask for the offer's own time or requirements: the season's switch, the unlocked
    /// photo booth and an unsold record decide.
    /// </summary>
    static bool IsInSeason(InAppSpecialOfferSO offer, BoolVariable season) =>
        season.Value && SaveGame.File._PhotoBoothUnlocked && SaveGame.File.GetSpecialOfferData(offer._ID)._Available;

    /// <summary>
    /// Does not look at the clock. A periodic offer still in its pause passes here, yet StartIAP
    /// refuses it, so a match does not promise a start.
    /// </summary>
    static bool CouldStart(InAppSpecialOfferSO offer) => !offer.IsActive && offer.GetCanStartIAP(SaveGame.File);

    void EvParkEnabled(KroxyParkManager park)
    {
        if (m_bWaitsForOffer) Init(true);
    }

    /// <summary>A clock that was ahead and is put right brings back the offer of that hour.</summary>
    void EvServerTimeUpdated()
    {
        // GetRunning returns null for an offer whose time is over but leaves its id in the save.
        // That difference shows here that there may be an offer to resume.
        if (SelectedSpecialOffer != _SpecialOffers.GetActiveSpecialOffer(SaveGame.File)) Init(true);
    }

    void EvValueChanged(CurrencyVariable currency)
    {
        if (!m_bWaitsForOffer) return;
        // Tests first, so that a change of gems or XP that opens no offer causes no full Init and
        // no event.
        if (_SpecialOffers._SpecialOffers.Concat(_SpecialOffersDragons._SpecialOffers).Any(CouldStart)) Init(true);
    }

    IEnumerator<Wait> DelayRefreshSpecialOffer(InAppSpecialOfferSO running)
    {
        // Init has just had ActiveTime refreshed, so adding it to the present gives the end. An
        // offer with only requirements has 1 here, so all offers are weighed again after a second.
        yield return TimeManager.Until(TimeManager.Now.AddSeconds(running.ActiveTime));
        // Cleared before Init, which would otherwise stop the very routine that is calling it.
        m_pEndTimer = null;
        // Must come before Init: it empties the active id in the save, so that the search for the
        // next offer begins without this one.
        _SpecialOffers.SetSpecialOfferEnded(running, SaveGame.File);
        Init(true);
    }
}
