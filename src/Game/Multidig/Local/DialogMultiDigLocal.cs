namespace Kroxy.Multidig;

/// <summary>The door to the island behind the portal: on one day it sells a dig, on the next the end of the wait.</summary>
public sealed class DialogMultiDigLocal : TDialog
{
    public static QelEvent EventStartMultidigLocal;
    public static QelEvent<DialogMultiDigLocal> EventSpeedUpPressed;

    public GameplaySO _GamePlay = null!;

    /// <summary>The portal, which counts the visits.</summary>
    public LocationSO _Location = null!;

    /// <summary>One is shown on days for digging, one once there is no bone left to dig for, and one on days of rest.</summary>
    public SceneObject _InGameRoot = null!, _DugUpRoot = null!, _WatingRoot = null!;
    public IslandTicket _Ticket = null!;
    public PriceTag _FFPrice = null!;
    public Text _Name = null!, _TimeText = null!;
    public Image _ProgressBar = null!;

    /// <summary>Shows an island in the banner.</summary>
    public Action<MultiDigIslandSO> _ShowIsland = null!;

    MultiDigIslandSO? m_CurrentIsland;
    LocalIslandCycle m_pToday;
    bool m_RunMultiDig;

    public int SpeedUpPrice => _GamePlay.MinutesToBills(Maths.Ceiling(TimeLeft / 60f));

    /// <summary>The seconds of rest that are left; a day for digging cannot be skipped.</summary>
    public int TimeLeft => LocalIslandCycle.Now is { IsActive: false } today ? today.SecondsLeft : 0;

    static SaveFile.cMultiDigLocal Record => SaveGame.File.MultidigLocal;

    int PickaxesLeft => LocalIslandDig.Knows(m_pToday) ? Record._PickaxesLeftNo : 0;

    /// <summary>Nobody pays for land without a bone.</summary>
    bool IsDugUp => LocalIslandDig.Knows(m_pToday) && LocalIslandDig.ReadMap(m_CurrentIsland!).IsDugUp(PickaxesLeft);

    public override void ShowDialog()
    {
        m_RunMultiDig = false;
        Init();
        CallEvery(0, 1, UpdateTime);
        base.ShowDialog();
    }

    public void OnStarDig()
    {
        UpdateTime();
        if (IsHiding || m_CurrentIsland is null || !m_pToday.IsActive || IsDugUp) return;
        Record._MapReady = LocalIslandDig.Knows(m_pToday);
        Record._IslandIndex = m_pToday.Level;
        SaveGame.File._MultidigLocalZeroTimerPlayed = m_pToday.Days;

        if (!_Ticket._Price.TryPay()) return;
        if (!Record._MapReady) LocalIslandDig.Renew(m_CurrentIsland);
        if (Record._PickaxesLeftNo == 0) Record._PickaxesLeftNo = IIslandDig.PickaxesInSet;
        SaveGame.File._LocationVisitCounter.Add(_Location._ID, 1);
        SaveGame.Save();
        m_RunMultiDig = true;
        HideDialog();
    }

    /// <summary>The hidden explorer's present: a new island, and no fee.</summary>
    public void OnStarTobbel()
    {
        if (m_CurrentIsland is null) return;
        LocalIslandDig.Renew(m_CurrentIsland);
        SaveGame.Save();
        m_RunMultiDig = true;
        HideDialog();
    }

    public void OnBuyNext()
    {
        if (m_CurrentIsland is null) return;
        if (_FFPrice.Price.IsAffordable) EventSpeedUpPressed.FastInvoke(this);
        else Price.EventNoGems.FastInvoke();
    }

    /// <summary>The rest of the wait has been paid for.</summary>
    public void ConfirmSpeedUpPressed()
    {
        LocalIslandCycle.Now.Skip();
        Record._MapReady = false;
        Init();
    }

    protected override void EvEndHiding(ObjectInOutGroup? group)
    {
        base.EvEndHiding(group);
        if (m_RunMultiDig) EventStartMultidigLocal.FastInvoke();
    }

    void Init()
    {
        m_pToday = LocalIslandCycle.Now;
        m_CurrentIsland = _GamePlay.GetMultiDigLocalIsland(m_pToday.Level);
        if (m_CurrentIsland is null) return;
        bool isDugUp = m_pToday.IsActive && IsDugUp;
        _InGameRoot.SetActive(m_pToday.IsActive && !isDugUp);
        _DugUpRoot.SetActive(isDugUp);
        _WatingRoot.SetActive(!m_pToday.IsActive);
        _Name.Value = LocalizationManager.singleton[m_CurrentIsland._Name];
        _ShowIsland(m_CurrentIsland);
        ShowTime();
    }

    void UpdateTime()
    {
        var now = LocalIslandCycle.Now;
        if (now.Days != m_pToday.Days) Init();
        m_pToday = now;
        ShowTime();
    }

    void ShowTime()
    {
        _TimeText.Value = UtilTime.FormatClock(m_pToday.SecondsLeft);
        _ProgressBar.Fill = (float)m_pToday.Seconds / LocalIslandCycle.SecondsPerDay;
        _Ticket.Show(PickaxesLeft);
        _FFPrice.Show(new(Gems: SpeedUpPrice));
    }
}
