namespace Kroxy.Street;

/// <summary>Gathers coins by itself, also while the game is closed, and offers them in a bubble.</summary>
public class ObjectUpgradableTypeIncome
    : TObjectUpgradableType<ObjectUpgradableTypeIncomeData, ObjectUpgradableTypeIncomeDataContainer>
{
    public static QelEvent<ObjectUpgradableTypeIncome> EventObjectIncomePressed, EventButtonCollectIncomePressed;

    public CurrencyVariable _CoinsNo = null!;
    public ObjectInOutGroup _BankFaderGroup = null!;
    public SceneObject _BankFull = null!;
    public Text _NumCoinsInTheBank = null!;
    public Sprite? _SellingObjectMiniature;

    /// <summary>The seconds after a collection before the bubble comes back.</summary>
    public float _WaitTimeToShowButton = 10;

    float m_fTimerWaitTimeToShowButton;
    DateTime m_pGatheredUntil;

    /// <summary>With its fraction; below 0 after a collection, which rounds up.</summary>
    public float CurrentIncome { get; private set; }

    /// <summary>What the bank has room for; the rest waits here.</summary>
    public int CollectableIncome => Math.Min(Income, _CoinsNo.Room);

    int Income => Maths.Ceiling(CurrentIncome);

    public float GetIncome(int level) => _Upgrades[level]?._Income ?? 0;
    public int GetMaxCoins(int level) => Maths.Round(_Upgrades[level]?._MaxValue ?? 0);

    /// <summary>What a sale is said to bring; nothing before the first upgrade.</summary>
    public int GetObjectValue(int level) =>
        level < 1 ? 0 : _Upgrades[level]?._DropCoin?.Prototype.GetInChildren<KroxyParkDropItem>()?._Value ?? 0;

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        string since = SaveGame.File.GetUpgradableTypeExitDate(_Id);
        m_pGatheredUntil = UtilTime.LoadTime(since);
        if (since == "") NoteEmptied();
        Gather();
    }

    public override void EvObjectPressed()
    {
        base.EvObjectPressed();
        EventObjectIncomePressed.FastInvoke(this);
    }

    public void EvBtnBankPressed()
    {
        Gather();
        int coins = CollectableIncome;
        if (Income < 1 || _CoinsNo.LacksRoomFor(1)) return;
        m_fTimerWaitTimeToShowButton = 0;
        CurrentIncome -= coins;
        _CoinsNo.Give(coins, ParkManager.ParkToScreenPoint(_NumCoinsInTheBank.Transform.Position), behindDialogs: true);
        NoteEmptied();
        SaveGame.Save();
        EventButtonCollectIncomePressed.FastInvoke(this);
        Gather();
    }

    /// <summary>What was earned up to now, was earned at the old rate.</summary>
    public override void Upgrade()
    {
        Gather();
        base.Upgrade();
    }

    public void OnCellBecameActive() => Gather();

    protected override void InitObject()
    {
        base.InitObject();
        m_fTimerWaitTimeToShowButton = _WaitTimeToShowButton;
        _BankFaderGroup.SetStateOut();
        ShowIncome();
    }

    protected override void EvEndHidingToUpgrade()
    {
        base.EvEndHidingToUpgrade();
        if (UpgradeIndex <= 1) m_fTimerWaitTimeToShowButton = 0;
    }

    /// <summary>What it holds was earned at the old rate, and must not be paid at the new one after the next start.</summary>
    protected override void EvStartUpgrade()
    {
        NoteEmptied();
        base.EvStartUpgrade();
    }

    protected override void EvEndShowingFromUpgrade() => ShowIncome();

    protected override void Tick()
    {
        m_fTimerWaitTimeToShowButton += Time.UnscaledDelta;
        Gather();
    }

    /// <summary>Notes the time since which the booth has earned what is left in it.</summary>
    void NoteEmptied()
    {
        float secondsLeft = CurrentIncome > 0 ? CurrentIncome / CurrentUpgradeData._Income : 0;
        SaveGame.File.SetUpgradableTypeExitDate(_Id, UtilTime.SaveTime(TimeManager.Now.AddSeconds(-secondsLeft)));
    }

    /// <summary>Earns for all the time since the last call, in which its cell may have slept, the game or the computer.</summary>
    void Gather()
    {
        float seconds = (float)Math.Max(0, (TimeManager.Now - m_pGatheredUntil).TotalSeconds);
        m_pGatheredUntil = TimeManager.Now;
        CurrentIncome = MathF.Min(CurrentIncome + CurrentUpgradeData._Income * seconds, CurrentUpgradeData._MaxValue);
        ShowIncome();
    }

    void ShowIncome()
    {
        var level = CurrentUpgradeData;
        bool full = CurrentIncome >= level._MaxValue;
        Enabled = level._Income > 0 && !full;
        _BankFull.SetActive(full);

        bool due = full || m_fTimerWaitTimeToShowButton >= _WaitTimeToShowButton;
        _BankFaderGroup.StartTransition(Income > 0 && due && _Swap?.IsSwapping != true);
        if (Income > 0) _NumCoinsInTheBank.SetGrouped(Income);
    }
}
