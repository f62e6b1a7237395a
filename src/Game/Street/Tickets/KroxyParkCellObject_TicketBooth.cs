/*
 * Init restores the till, the hours and the level from the save, then starts selling unless the
 * booth has yet to be built. From there a timer calls UpdateBoothState, which opens or closes the
 * park by the clock and adds the coins earned since the last count to the till. A tap on the
 * bubble collects what the bank can take and begins new hours; a closed park then rings for a
 * moment before OpenPark opens the gate. TicketSales keeps the hours and TicketBoothLook shows the
 * result. Timers may stop and restart freely, because earnings come from the clock and not from
 * the number of ticks.
 */
namespace Kroxy.Street;

/// <summary>Lets the visitors in and earns the park's steady coins. Emptying its till opens the park for another while.</summary>
public sealed class KroxyParkCellObject_TicketBooth : KroxyParkCellObject
{
    public static QelEvent<KroxyParkCellObject_TicketBooth> EventBoothPressed, EventParkOpened, EventConstructionCompleted;
    public static QelEvent<KroxyParkCellObject_TicketBooth, int> EventButtonCollectPressed;

    public CurrencyVariableContainer _Currency = null!;

    /// <summary>The till, which the save keeps with the hours that it was counted for.</summary>
    public CurrencyVariable _CoinsNoInBooth = null!;

    public GameplaySO _Gameplay = null!;
    public BoolVariable _ParkIsOpen = null!;
    public PowerUpSO _PowerUpIncome = null!;
    public TicketBoothSO _TicketBoothSettings = null!;
    public TicketBoothLook _Look = null!;
    public TicketBoothConstruction _Construction = null!;
    public KroxyParkButton _BoothButton = null!, _IncomeButton = null!;
    public float _UpdateTime = 10, _DelayOpenPark = 2;
    public int _NumCoinsForSfxBigCoins = 500;
    public AudioClip? _SfxBigCoins, _SfxSmallCoins;

    /// <summary>
    /// While m_enumOpenPark is set the alarm rings: the park counts as closed, but UpdateBoothState
    /// leaves that state alone and further taps do not ring again.
    /// </summary>
    Routine? m_enumUpdateBooth, m_enumOpenPark;
    /// <summary>
    /// Set by the first StartSelling, so that a cell that wakes up does not start the sales of a
    /// booth still to be built.
    /// </summary>
    bool m_bSelling;

    public int ActivityTime => Sales.ActivityTime;
    public bool IsUpdating => m_enumUpdateBooth is not null;

    public bool ParkIsOpen
    {
        get => _ParkIsOpen.Value;
        set
        {
            _ParkIsOpen.Value = value;
            _Look.ShowOpen(value);
        }
    }

    public int Level
    {
        get;
        set
        {
            // The clamped level goes back into the save: with 5 levels, 7 becomes 4 in both
            // places. Level 0 leaves the picture as it is.
            field = SaveGame.File._TicketBoothLevel = Math.Clamp(value, 0, _TicketBoothSettings.NumUpgrades - 1);
            Sales.ActivityTime = _TicketBoothSettings[field].ActivityTime;
            if (field > 0) _Look.ShowBuilding(_TicketBoothSettings[field].BuildingSprite);
        }
    }

    /// <summary>
    /// Made at first use, since a property initialiser cannot read the instance's other fields, and
    /// then kept, because it holds the running hours.
    /// </summary>
    internal TicketSales Sales => field ??= new(_Gameplay, _Currency._Likes);

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        _CoinsNoInBooth.Init(SaveGame.File._TicketBoothTill, int.MaxValue);
        Sales.Resume();
        Level = SaveGame.File._TicketBoothLevel;
        ParkIsOpen = false;
        _Look._IncomeInOut.SetStateOut();
        DialogTicketBooth.EventUpgraded.Listen(this, EvUpgraded);
        TimeManager.EventServerTimeUpdated.Listen(this, EvServerTimeUpdated);
        // A booth still to be built stops here; its construction calls StartSelling later.
        if (_Construction.Init(this)) return;
        Level = Math.Max(Level, 1);   // a booth that stands has opening hours, whatever the save says
        StartSelling();
    }

    /// <summary>What the bank has room for; the rest waits in the till.</summary>
    public int Collectable => Math.Min(_CoinsNoInBooth.RealValue, _Currency._Coins.Room);

    public int CalcSecondsToClose() => Sales.SecondsToClose;

    public void OnButtonClicked() => EventBoothPressed.FastInvoke(this);

    public void OnButtonCollectPressed()
    {
        // Counts up to this moment first, since Begin below sets the count back to 0 and uncounted
        // seconds would be lost.
        UpdateBoothState();
        int coins = Collectable;
        bool reopens = !ParkIsOpen && m_enumOpenPark is null;
        if (coins > 0) Collect(coins);
        else if (!reopens) _Currency._Coins.LacksRoomFor(_CoinsNoInBooth.RealValue);
        if (coins > 0 || reopens)
        {
            // Collecting restarts the full hours even in an open park. With 300 coins in the till
            // and room for 120, 120 are paid, 180 stay and the hours begin anew.
            Sales.Begin(TimeManager.Now);
            SaveGame.Save();
            StartUpdate();
        }
        if (reopens) m_enumOpenPark = StartRoutine(DelayOpenPark());
        ShowIncome();
    }

    public override void CellOnBecameActive()
    {
        if (m_bSelling) StartSelling();
    }

    public override void CellOnBecameDisabled()
    {
        // Finishes a pending opening at once. StopUpdate comes after it, because OpenPark may
        // start the timer again.
        if (m_enumOpenPark is not null) OpenPark();
        StopUpdate();
    }

    internal void StartSelling()
    {
        m_bSelling = true;
        UpdateBoothState();
        if (ParkIsOpen) StartUpdate();
    }

    internal void OpenGate()
    {
        // The state is set before the event, so that listeners already find the park open.
        ParkIsOpen = true;
        _Look.WakeCashier();
        EventParkOpened.FastInvoke(this);
    }

    void Collect(int coins)
    {
        Fill(-coins);
        SaveGame.File.AddDayIncome(coins);
        KroxySfxManager.PlayOnceSfx(coins < _NumCoinsForSfxBigCoins ? _SfxSmallCoins : _SfxBigCoins);
        _Currency._Coins.Give(coins, ParkManager.ParkToScreenPoint(_Look._IncomeValue.Transform.Position));
        EventButtonCollectPressed.FastInvoke(this, coins);
    }

    /// <summary>The save always knows what lies in the till.</summary>
    void Fill(int coins)
    {
        _CoinsNoInBooth.ApplyChange(coins, coins);
        SaveGame.File._TicketBoothTill = _CoinsNoInBooth.RealValue;
    }

    void UpdateBoothState()
    {
        // The last second still counts as open. If an upgrade raises 3600 seconds to 7200 when
        // 5000 have passed, 2200 are left and the closed park opens again.
        bool open = Sales.SecondsToClose >= 0;
        if (open != ParkIsOpen && m_enumOpenPark is null)
        {
            // Longer hours can open a closed park too, and the queue at the gate must hear of it.
            if (open && ParkManager.InitCompleted) OpenGate();
            else ParkIsOpen = open;
        }
        Fill(Sales.Count(_PowerUpIncome));
        ShowIncome();
    }

    // The bubble is also the only way to open a closed park, so there it stays even when the till is empty.
    void ShowIncome() => _Look.ShowIncome(_CoinsNoInBooth.RealValue, invites: !ParkIsOpen && m_enumOpenPark is null);

    IEnumerator<Wait> DelayOpenPark()
    {
        _Look.Ring();
        yield return Wait.Seconds(_DelayOpenPark);
        OpenPark();
    }

    void OpenPark()
    {
        // Cleared first, so that from here on UpdateBoothState may change the state again.
        // OpenGate then also hides the alarm clock, through ParkIsOpen.
        m_enumOpenPark = null;
        StartUpdate();
        OpenGate();
    }

    void StartUpdate()
    {
        // Stopping first keeps a single timer and starts its interval afresh. A sleeping cell gets
        // none; CellOnBecameActive comes back for it.
        StopUpdate();
        if (Cell.IsCellActive) m_enumUpdateBooth = CallEvery(_UpdateTime, _UpdateTime, UpdateBoothState);
    }

    void StopUpdate()
    {
        m_enumUpdateBooth?.Stop();
        m_enumUpdateBooth = null;
    }

    void EvServerTimeUpdated()
    {
        if (!IsUpdating) return;
        UpdateBoothState();
        StartUpdate();
    }

    void EvUpgraded(DialogTicketBooth dialog)
    {
        _Look._IncomeInOut.StartTransitionOut();
        StopUpdate();
        // The dialog has saved the level already. The booth takes it over in the first callback,
        // together with picture and hours, and sells again from the second.
        _Look._Swap.PlayAfterDialog(() => Level = SaveGame.File._TicketBoothLevel, StartSelling);
    }
}
