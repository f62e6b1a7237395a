namespace Kroxy.Multidig;

/// <summary>
/// The door to the digging race: it waits for the race with the player, sells the way in and the way back, and has the results.
/// </summary>
public sealed class DialogMultiDig : TDialog
{
    /// <summary>What the player finds there; the last three pass by themselves.</summary>
    public enum eStatus { none, no_helicopter, not_connected, in_game, game_over, asking, joining, failed }

    /// <summary>The player has a seat, and the dialog is gone.</summary>
    public static QelEvent EventStartMultidig;

    const float SecondsBeforeJoin = 0.5f, SecondsOfFailure = 2;

    public GameplaySO _Gameplay = null!;
    public RaceNames _Names = null!;

    /// <summary>One for each status.</summary>
    public SceneObject[] _Roots = [];

    public Text _RaceName = null!;

    /// <summary>Shows the island in the banner.</summary>
    public Action<MultiDigIslandSO> _ShowIsland = null!;

    /// <summary>Holds the time that is left to dig.</summary>
    public SceneObject _TimeRoot = null!;

    /// <summary>Says who digs there, and the flags of all seats, of which those that are taken show.</summary>
    public Text _Diggers = null!;
    public SceneObject[] _Flags = [];

    /// <summary>How long it is until the digging begins, and until it ends.</summary>
    public Text _WaitTimeText = null!, _TimeText = null!;
    public Image _WaitingProgressBar = null!;

    /// <summary>Flies along the bar.</summary>
    public Transform _WaitingHeli = null!;

    public IslandTicket _JoinTicket = null!, _ResumeTicket = null!;
    public MultiDigPlayerUI _PlayerEntryFactory = null!;

    /// <summary>Shown until the results are there.</summary>
    public SceneObject _NetBlocker = null!;

    RaceLine m_pLine = null!;
    MultiDigIslandSO? m_pSelectedIsland;
    eStatus m_Status;
    int m_nSecondsShown;
    bool m_bRunMultiDig;

    public override void ShowDialog()
    {
        MultiDigServer.UpdateMultidigData(bForce: true);   // meanwhile others may have come, or dug up the last bone
        Enter(StatusNow());
        base.ShowDialog();
    }

    public override void CloseDialog() => HideDialog();

    public void OnJoinMulti() => TryJoin(eStatus.not_connected, _JoinTicket);
    public void OnResumeMulti() => TryJoin(eStatus.in_game, _ResumeTicket);

    protected override void OnCreated()
    {
        base.OnCreated();
        m_pLine = new(Object);
        MultiDigServer.EventUpdateMultidigDataFailed.Listen(this, () => Enter(eStatus.failed));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        m_pLine.HangUp();
    }

    protected override void Tick()
    {
        if (m_Status <= eStatus.asking && StatusNow() is var now && now != m_Status) Enter(now);
        ShowTime();
    }

    protected override void EvEndHiding(ObjectInOutGroup? group)
    {
        base.EvEndHiding(group);
        if (m_bRunMultiDig) EventStartMultidig.FastInvoke();
    }

    /// <summary>Who comes back asks for a seat too, and gets the old one: nobody pays for an island out of reach.</summary>
    void TryJoin(eStatus offer, IslandTicket ticket)
    {
        if (m_pSelectedIsland is not { _Dinosaur: not null } island || m_Status != offer || StatusNow() != offer) return;
        if (ticket.Price.IsAffordable) StartRoutine(Join(island, ticket.Price));
        else ticket.Price.TryPay();   // which shows where coins are to be had
    }

    eStatus StatusNow()
    {
        if (!MultiDigServer.m_Updated) return eStatus.asking;
        if (MultiDigServer.m_AliveTime <= 0) return eStatus.none;
        bool isSigned = MultiDigServer.IsSignedToEvent;
        bool isDugUp = RaceTicket.PickaxesLeft == 0 ? MultiDigServer.IsDugUp : m_pSelectedIsland is { } island
            && MultiDigServer.m_MovesNo >= island._Width * island._Height - island._DeconNo;
        if (MultiDigServer.m_ActiveTime <= 0 || isDugUp) return isSigned ? eStatus.game_over : eStatus.none;
        if (MultiDigServer.m_WaitingTime > 0) return eStatus.no_helicopter;
        return isSigned ? eStatus.in_game : eStatus.not_connected;
    }

    void Enter(eStatus status)
    {
        (m_Status, m_nSecondsShown) = (status, -1);
        foreach (var (index, root) in _Roots.Index()) root.SetActive(index == (int)status);
        _TimeRoot.SetActive(status is eStatus.not_connected or eStatus.in_game);
        _Diggers.Object.SetActive(_TimeRoot.IsActiveSelf);
        _Diggers.Value = DescribeDiggers();
        foreach (var (seat, flag) in _Flags.Index()) flag.SetActive(seat < MultiDigServer.Diggers.Count);
        m_pSelectedIsland = _Gameplay.GetMultiDigIsland(MultiDigServer._IslandID);
        if (m_pSelectedIsland is { } island)
        {
            _RaceName.Value = LocalizationManager.singleton.GetText(island._Name);
            _ShowIsland(island);
        }

        var save = SaveGame.File;
        if (status == eStatus.not_connected)
        {
            RaceTicket.KeepSeat();
            save._MultiDigRoomID = save._MultiDigRoomIndex = -1;
        }
        _JoinTicket.Show(pickaxesLeft: 0);
        _ResumeTicket.Show(RaceTicket.PickaxesLeft);
        if (status == eStatus.game_over) StartRoutine(ShowResults());
    }

    string DescribeDiggers()
    {
        int own = MultiDigServer.IsSignedToEvent ? SaveGame.File._MultiDigRoomIndex : -1;
        var others = MultiDigServer.Diggers.Where((_, seat) => seat != own).Select(name => _Names.Shown(name, isMe: false));
        string names = string.Join(", ", others);
        return names == "" ? LocalizationManager.singleton["ID_RACE_NOBODY"]
            : LocalizationManager.singleton.Format("ID_RACE_DIGGERS", names);
    }

    void ShowTime()
    {
        bool isWaiting = m_Status == eStatus.no_helicopter;
        int seconds = Math.Max(0, isWaiting ? MultiDigServer.m_WaitingTime : MultiDigServer.m_ActiveTime);
        if (m_nSecondsShown == seconds) return;
        m_nSecondsShown = seconds;
        _WaitTimeText.Value = _TimeText.Value = UtilTime.FormatClock(seconds);
        float waited = _WaitingProgressBar.Fill = 1 - Maths.Clamp01((float)seconds / MultiDigServer._TotalWaitingTime);
        _WaitingHeli.AnchorMin = _WaitingHeli.AnchorMax = new(waited, 0.5f);
    }

    IEnumerator<Wait> Join(MultiDigIslandSO island, Price price)
    {
        var ticket = new RaceTicket(island);
        Enter(eStatus.joining);
        yield return Wait.UnscaledSeconds(SecondsBeforeJoin);
        var answer = m_pLine.Ask("PlayerJoin", ticket.Request(_Names.Mine));
        yield return answer;
        if (IsHiding) yield break;   // the player has thought better of it
        if (ticket.TryTake(answer.Text, price))
        {
            SetOff();
            yield break;
        }
        if (StatusNow() == eStatus.game_over)
        {
            Enter(eStatus.game_over);   // somebody has just dug up the last bone
            yield break;
        }
        Enter(eStatus.failed);
        yield return Wait.UnscaledSeconds(SecondsOfFailure);
        HideDialog();
    }

    /// <summary>Saves before anything else can happen: the seat and its price belong together.</summary>
    void SetOff()
    {
        SaveGame.Save();
        m_bRunMultiDig = true;
        HideDialog();
    }

    IEnumerator<Wait> ShowResults()
    {
        var answer = m_pLine.Ask("GetRoomSetup");
        yield return answer;
        _NetBlocker.SetActive(false);
        if (RaceSetup.Read(answer.Text) is not { } setup)
        {
            Enter(eStatus.failed);
            yield break;
        }
        if (m_pSelectedIsland is { } island) RacePrizes.Collect(island, setup);
        foreach (var player in setup.Players.OrderByDescending(static player => player.BonesNo))
            Copier.Copy(_PlayerEntryFactory, _PlayerEntryFactory.Object.Parent, name: $"Player{player.Slot}")
                .Show(player, _Names.Shown(player.Alias, player.IsMe), player.BonesNo);
    }
}
