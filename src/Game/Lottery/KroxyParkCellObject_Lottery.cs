namespace Kroxy.Lottery;

/// <summary>The wheel in the park. It comes for one day in every few, with a free spin.</summary>
public sealed class KroxyParkCellObject_Lottery : KroxyParkCellObject, IOpensOneDay
{
    public static QelEvent<KroxyParkCellObject_Lottery> EventButtonPressed;

    public SceneObject _Root = null!;
    /// <summary>Stands in its place on all other days.</summary>
    public SceneObject _RootClosed = null!;
    /// <summary>Says how much XP it takes, until the player has it.</summary>
    public SceneObject _Needs = null!;
    public Vector3Variable _ParkFaderCircleScreenPos = null!;
    public string _LIDNewDayActiveToday = "ID_MENTOR_LOTTERY_TODAY";
    /// <summary>Decided once at the start of the game, and not saved.</summary>
    public BoolVariable _FreeSpin = null!, _Visible = null!;
    public IntVariable _NumSpins = null!;
    public GameplaySO _GamePlay = null!;
    public CurrencyVariable _XpNo = null!;
    public OpeningSeal _Seal = null!;

    public bool IsAvailable => _XpNo.RealValue >= _GamePlay._LotteryUnlockLevel;

    /// <summary>Only on days on which the wheel turns.</summary>
    public OpeningSeal? Seal =>
        SaveGame.File.HasOpened(Object.Name, open: IsAvailable ? 1 : 0) && _Root.IsActiveSelf ? _Seal : null;

    /// <summary>The day of the last free spin, or the last morning on which the wheel was announced.</summary>
    public static int SavedCurrentDay { get => SaveGame.File._LotteryDay; set => SaveGame.File._LotteryDay = value; }

    /// <summary>The day for which a free spin was announced and is still to be had; 0 if there is none.</summary>
    public static int PromisedDay
    {
        get => Preferences.GetInt("LotteryPromisedDay");
        set => Preferences.SetInt("LotteryPromisedDay", value);
    }

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        if (parkManager.CheckNewDay) InitNewDay(parkManager);
        UpdateStatus();
        KroxyParkManager.EventParkEnabled.Listen(this, _ => UpdateStatus());
    }

    public void OnClicked()
    {
        QelAnalytics.Custom("Lottery.Enter");
        SaveGame.File.NoteVisit(Object.Name, open: 1);
        _ParkFaderCircleScreenPos.Value = ParkManager.ParkToScreenPoint(_Root.Get<Collider>()!.WorldBounds.Center);
        EventButtonPressed.FastInvoke(this);
    }

    void InitNewDay(KroxyParkManager park)
    {
        int today = TimeManager.GetDaysCounter();
        bool isOn = RemoteSettings.GetBool("LotteryActive") && TimeManager.IsTimeUpdated && !TimeManager.IsOffline && IsAvailable;
        bool isDue = today == PromisedDay || today - SavedCurrentDay > RemoteSettings.GetInt("LotteryDelayDays", 6);
        _FreeSpin.Value = isOn && isDue;
        _Visible.Value = _FreeSpin.Value || (isOn && today == SavedCurrentDay);
        if (_FreeSpin.Value) _NumSpins.SetValue(0);
        if (!_Visible.Value || !park.IsNewDay) return;
        park.InsertNewDayText(0, LocalizationManager.singleton[_LIDNewDayActiveToday]);
        SavedCurrentDay = today;
        if (_FreeSpin.Value) PromisedDay = today;
    }

    void UpdateStatus()
    {
        _Root.SetActive(IsAvailable && _Visible.Value);
        _RootClosed.SetActive(!_Root.IsActiveSelf);
        _Needs.SetActive(!IsAvailable);
    }
}
