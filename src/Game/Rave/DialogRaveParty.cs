namespace Kroxy.Rave;

/// <summary>A word with the DJ: pay for a song, stop it, or see how long he is still away.</summary>
public sealed class DialogRaveParty : TDialog
{
    /// <summary>The seconds from Sunday to Friday, which the bar spans.</summary>
    const float TIME_BTW_DJ = 432_000;

    /// <summary>True to start the party, false to stop it.</summary>
    public static QelEvent<bool> EventButtonPartyPressed;

    /// <summary>Gems.</summary>
    public int _SongCost = 1;

    public SceneObject _StateDjActive = null!, _StateDjNotActive = null!;
    public SceneObject _PartyActiveRoot = null!, _PartyNotActiveRoot = null!, _PartyNoDinos = null!;

    /// <summary>In place of the offer: without visitors a song would be paid for nothing.</summary>
    public SceneObject _ParkClosedRoot = null!;
    public Puppet _Dj = null!;
    public PriceTag _Price = null!;
    public Image _WaitingProgressBar = null!;
    public Text _TextWaitingTime = null!;

    DateTime m_pArrival;
    int m_nTimeLeft = -1;

    public void InitDialog(KroxyParkCell_RaveParty party, KroxyParkCellObject_Dj dj)
    {
        _Dj.Figure = dj._DjRenderer.Figure;
        Describe(dj.IsActive, party.IsPartyActive, party.HasSelectedAnyDino);
    }

    public void Describe(bool djPresent, bool partying, bool hasDancers)
    {
        _StateDjActive.SetActive(djPresent);
        _StateDjNotActive.SetActive(!djPresent);
        _PartyActiveRoot.SetActive(partying);
        bool isClosed = KroxyParkManager.IsSingletonCreated && !KroxyParkManager.singleton.IsParkOpen;
        _ParkClosedRoot.SetActive(!partying && hasDancers && isClosed);
        _PartyNotActiveRoot.SetActive(!partying && hasDancers && !isClosed);
        _PartyNoDinos.SetActive(!partying && !hasDancers);
        _Price.Show(new(Gems: _SongCost));
        (m_pArrival, Enabled) = (TimeManager.Now + KroxyParkCellObject_Dj.TimeToArrival(TimeManager.WallClock), !djPresent);
        Tick();
    }

    public void OnStartPartyButton()
    {
        if (!_Price.TryPay()) return;
        SaveGame.File._RaveSongGems = _SongCost;
        SaveGame.Save();
        Answer(start: true);
    }

    public void OnStopPartyButton() => Answer(start: false);

    public override void CloseDialog() => HideDialog();

    protected override void OnCreated()
    {
        base.OnCreated();
        KroxyParkCell_RaveParty.EventStopParty.Listen(this, EvPartyStopped);
    }

    protected override void Tick()
    {
        float left = UtilTime.SecondsUntil(m_pArrival);
        _WaitingProgressBar.Fill = 1 - left / TIME_BTW_DJ;
        if (m_nTimeLeft == Maths.Ceiling(left)) return;
        UtilTime.CalcTime(m_nTimeLeft = Maths.Ceiling(left), out int days, out int hours, out int minutes, out int seconds);
        _TextWaitingTime.Value = UtilTime.FormatTime(days, hours, minutes, seconds);
    }

    void Answer(bool start)
    {
        HideDialog();
        EventButtonPartyPressed.FastInvoke(start);
    }

    /// <summary>Nothing is left to stop, and a price in that button's place would be paid by accident.</summary>
    void EvPartyStopped(KroxyParkCell_RaveParty party, bool completed)
    {
        if (Visible) HideDialog();
    }
}
