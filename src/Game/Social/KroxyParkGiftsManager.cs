using Kroxy.Wire;

namespace Kroxy.Social;

/// <summary>Brings the gifts that friends have left into the park, and has the services agree before one is opened.</summary>
public sealed class KroxyParkGiftsManager : Component
{
    const string SeenSendersKey = "SAVED_GIFTS_IDS";
    const int NoSuchGift = 1;

    public static QelEvent<KroxyParkGiftsManager> EventLoadGiftsSuccess, EventLoadGiftsFailed;

    /// <summary>The gift is the player's: its reward is in the purse, and to be shown.</summary>
    public static QelEvent<KroxyParkGiftsManager, ParkGift> EventGiftCollected;

    public Template<ParkGift> _ParkGift = null!;

    /// <summary>The least seconds between two questions for gifts.</summary>
    public float _MinTimeBtwDataDowloads = 10;

    public CurrencyVariable _NumXP = null!;

    /// <summary>Opens the world arena, and with it the way to friends.</summary>
    public KroxyTutorial_Multiplayer _FirstFriends = null!;

    /// <summary>What each like adds to the coins.</summary>
    public float _RewardMultiplier = 1;

    readonly NetTransporterContainer m_pTransporterContainer = new();
    RequestRepeater m_pAsking = null!;
    double m_fLastTimeDownloaded = double.NegativeInfinity;
    bool m_bIsDownloadingData;

    /// <summary>Below so much XP nobody brings gifts.</summary>
    public int _ActiveNumXP => _FirstFriends.UnlockXP;

    /// <summary>How many lie in the park.</summary>
    public int NumGifts { get; set; }

    /// <summary>One of the gifts is from a friend whom the player has not been told of yet.</summary>
    public bool HasNewGift { get; set; }

    /// <summary>
    /// Every place for a gift, in the order of the cells. None between two parks, when an answer may still come in from the last.
    /// </summary>
    public static IEnumerable<KroxyParkCellObject_GiftSlot> Slots => !KroxyParkManager.IsSingletonCreated ? []
        : KroxyParkManager.singleton.GetAllCells().SelectMany(cell => cell._GiftSlots).OfType<KroxyParkCellObject_GiftSlot>();

    static IEnumerable<string> SeenSenders
    {
        get => Preferences.GetString(Backend.KeyHere(SeenSendersKey)).Split(';');
        set => Preferences.SetString(Backend.KeyHere(SeenSendersKey), string.Join(';', value));
    }

    static IEnumerable<string> Senders => Slots.Where(slot => slot.HasGift).Select(slot => $"{slot.Gift!.PlayerID}").Distinct();

    public static KroxyParkCellObject_GiftSlot? FindSlotByID(string? id) => Slots.FirstOrDefault(slot => slot.ID == id);

    /// <summary>Puts a gift on its place, if this park has it.</summary>
    public void Show(FriendlyGiftNetworkData gift) => FindSlotByID(gift._GiftID)?.SetGift(_ParkGift, gift);

    protected override void OnCreated()
    {
        m_pAsking = Object.Add(new RequestRepeater(AskForGifts));
        KroxyParkManager.EventInitAfterCells.Listen(this, Init);
    }

    protected override void OnDestroyed() => m_pTransporterContainer.OnDestroyed();

    void Init(KroxyParkManager park)
    {
        if (KroxySpectatorManager.SpectatorMode) return;
        ParkGift.EventPressed.Listen(this, EvGiftPressed);
        KroxyTopPanelGift.EventPressed.Listen(this, MarkSendersSeen);
        KroxyParkManager.EventParkEnabled.Listen(this, _ => CheckGiftsOnServer());
        KroxyParkManager.EventCellAdded.Listen(this, (_, _, _) => CheckGiftsOnServer());   // one may wait for its place
        HerokuFriends.EventFriendVisitedPark.Listen(this, (_, visit) =>
        {
            if (visit == HerokuFriends.VisitParkState.Finished) CheckGiftsOnServer();
        });
        HerokuFriends.EventGetFriendsSuccess.Listen(this, _ => CheckGiftsOnServer());   // also after the line was down
        CheckGiftsOnServer();
    }

    void CheckGiftsOnServer()
    {
        if (_NumXP.RealValue >= _ActiveNumXP && HerokuSessionManager.HerokuId > 0) m_pAsking.Begin();
    }

    /// <summary>What comes too soon after the last question is asked a little later.</summary>
    void AskForGifts()
    {
        if (m_bIsDownloadingData || Time.Real - m_fLastTimeDownloaded < _MinTimeBtwDataDowloads) return;
        (m_fLastTimeDownloaded, m_bIsDownloadingData) = (Time.Real, true);
        m_pAsking.Done();
        Ask<PlayerId, ParkGifts>("getGiftsData", new(HerokuSessionManager.HerokuId), answer =>
        {
            m_bIsDownloadingData = false;
            if (answer is not null) EvLoadGiftsSuccess(answer.Gifts ?? []);
            else
            {
                m_pAsking.Begin();
                EventLoadGiftsFailed.FastInvoke(this);
            }
        });
    }

    void EvLoadGiftsSuccess(ParkGiftRecord[] listed)
    {
        foreach (var gift in listed)
        {
            Show(new(gift.Id ?? "", gift.Fid, gift.Al ?? ""));
            // One that no park can show would never be found, and would take the room of another.
            if (FindSlotByID(gift.Id) is null && !PlacesToCome.Have(gift.Id, KroxyParkManager.singleton))
                Claim(gift.Fid, gift.Id, _ => { });
        }
        foreach (var gift in AskedGifts.All) Show(gift);
        CountGifts();
        if (listed.Length == 0) SeenSenders = [];
    }

    void CountGifts()
    {
        (NumGifts, HasNewGift) = (Slots.Count(slot => slot.HasGift), Senders.Except(SeenSenders).Any());
        EventLoadGiftsSuccess.FastInvoke(this);
    }

    void MarkSendersSeen() => SeenSenders = Senders;

    /// <summary>One at a time, since each has a dialog to itself.</summary>
    void EvGiftPressed(ParkGift gift)
    {
        if (Slots.Any(slot => slot.Gift is { IsCollecting: true })) return;
        gift.IsCollecting = true;
        AskedGifts.Add(gift);
        Claim(gift.PlayerID, gift.ID, answer =>
        {
            gift.IsCollecting = false;
            if (answer is null || KroxySpectatorManager.SpectatorMode) return;   // it stays, for another try
            AskedGifts.Remove(gift);
            if (answer.Err == 0) Open(gift);
            else if (answer.Err == NoSuchGift)
            {
                FindSlotByID(gift.ID)?.Clear();
                CountGifts();
            }
        });
    }

    void Claim(int sender, string? place, Action<CollectedGift?> hear) => Ask(
        "collectGift", new GiftClaim(HerokuSessionManager.HerokuId, sender, place, HerokuSessionManager.ProfileGUID), hear);

    void Open(ParkGift gift)
    {
        FindSlotByID(gift.ID)?.CollectGift();
        NumGifts--;
        MarkSendersSeen();
        gift.Pay(perCoin: 1 + _RewardMultiplier * Price.Purse._Likes.RealValue);
        EventGiftCollected.FastInvoke(this, gift);
    }

    /// <summary>Hands on the league's answer, or none.</summary>
    void Ask<TQuestion, TAnswer>(string destination, TQuestion question, Action<TAnswer?> hear) where TAnswer : class =>
        m_pTransporterContainer.Add(NetTransporter.SendDataLeague(destination, Envelope.Write(question), (request, ok, body) =>
        {
            m_pTransporterContainer.Remove(request);
            hear(TNetTransporter.Read<TAnswer>(ok, body));
        }));
}
