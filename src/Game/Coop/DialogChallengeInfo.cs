using static Kroxy.Framework.ContractSO.cReward;

namespace Kroxy.Coop;

/// <summary>How the player's team is doing: the time left, the rewards, and who has broken how many stones.</summary>
public sealed class DialogChallengeInfo : TDialog
{
    /// <summary>The player is done with the challenge, and free for the next one.</summary>
    public static QelEvent EventChallengeFinished;

    /// <summary>The player looks for another team.</summary>
    public static QelEvent EventTeamLeft;

    public static QelEvent<ChallengeTaskItem> EventButtonCollectRewardPressed;

    public IntVariable _StonesNo = null!;
    public CurrencyVariable _GemsNo = null!;
    public ChallengeVariable _CurrentChallenge = null!;
    public Text _ContractNameText = null!, _RoomNameText = null!, _TimeText = null!, _ProgressBarValue = null!;

    /// <summary>The team's stones, and before them the player's own.</summary>
    public Image _ProgressBar = null!, _ProgressBarYou = null!;

    /// <summary>Says that the time is up, where the time left stood.</summary>
    public SceneObject _FinishedRoot = null!;

    public SceneObject _TimeRoot = null!, _TasksRoot = null!, _PlayersRoot = null!, _Waiting = null!;

    /// <summary>
    /// Leaves the team while its time runs, once it is known which rewards have to come along. Whoever comes back to it finds
    /// their stones there.
    /// </summary>
    public SceneObject _RestartButton = null!;

    public RaceNames _Names = null!;
    public Template<ChallengeTaskItem> _TaskFactory = null!;
    public Template<ChallengePlayerItem> _CoopItemFactory = null!;
    public Template _EmptyCoopItemFactory = null!;

    readonly NetTransporterContainer m_pTransporterContainer = new();
    TeamReport? m_pTeam;
    DateTime m_dueTime;
    bool m_TimeOver;

    static SaveFile Save => SaveGame.File;

    ContractSO Contract => _CurrentChallenge.Value!;

    /// <summary>For a team that is known already. Otherwise the services are asked.</summary>
    public void InitDialog(TeamReport team) => ShowTeam(m_pTeam = team);

    public override void ShowDialog()
    {
        base.ShowDialog();
        if (_CurrentChallenge.Value is null) HideDialog();
        else Init();
    }

    /// <summary>
    /// Closing ends a challenge whose time is up, but only once the player has seen the team: a reward may still wait there, and
    /// the best member's pickaxe.
    /// </summary>
    public void OnCloseButton()
    {
        bool pending = Save._ChallengeTaskStatus.ContainsValue((int)eStatus.completed);
        if (m_pTeam is not null && m_TimeOver && !pending)
        {
            Save.LeaveTeam();
            ForgetStones();
            EventChallengeFinished.FastInvoke();
        }
        HideDialog();
    }

    public void OnRestartButton()
    {
        foreach (var task in _TasksRoot.GetAllInChildren<ChallengeTaskItem>()) task.onCollectButton();   // or it would be lost
        Save.DropTeam();
        ForgetStones();
        EventTeamLeft.FastInvoke();
    }

    public override void CloseDialog() => OnCloseButton();

    protected override void OnDestroyed()
    {
        m_pTransporterContainer.OnDestroyed();
        base.OnDestroyed();
    }

    void Init()
    {
        _ContractNameText.Value = LocalizationManager.singleton[Contract._Name];
        _RoomNameText.Value = Save._ChallengeRoomID ?? "";
        m_dueTime = UtilTime.LoadUTC(Save._ChallengeDueTime);
        m_TimeOver = m_dueTime < TimeManager.NowUTC;
        _FinishedRoot.SetActive(m_TimeOver);
        _TimeRoot.SetActive(!m_TimeOver);
        _RestartButton.SetActive(m_pTeam is not null);
        if (!m_TimeOver) CallEvery(0, 1, ShowTimeLeft);
        if (m_pTeam is not null) return;
        ShowProgress(goal: Contract._Rewards[0]._Goal);
        m_pTransporterContainer.Add(CoopReport.AskForTeam(Object, EvTeamReported));
    }

    void ForgetStones()
    {
        _StonesNo.SetValue(0);
        SaveGame.Save();
    }

    void ShowTimeLeft()
    {
        int left = Math.Max(0, (int)(m_dueTime - TimeManager.NowUTC).TotalSeconds);
        UtilTime.CalcTime(left, out int days, out int hours, out int minutes, out int seconds);
        _TimeText.Value = UtilTime.FormatTime(days, hours, minutes, seconds);
    }

    void ShowProgress(int goal)
    {
        int stones = m_pTeam?.Stones ?? 0;
        _ProgressBar.Fill = Maths.InverseLerp(0, goal, stones);
        _ProgressBarYou.Fill = Maths.InverseLerp(0, goal, _StonesNo.Value);
        _ProgressBarValue.Value = $"{stones}/{goal}";
    }

    void EvTeamReported(TNetTransporter request, bool ok, string? body)
    {
        m_pTransporterContainer.Remove(request);
        m_pTeam = TeamReport.Read(ok, body);
        if (m_pTeam is not null)
        {
            ShowTeam(m_pTeam);
            return;
        }
        DialogManager.ShowNoInternetConnection();
        HideDialog();
    }

    void ShowTeam(TeamReport team)
    {
        _Waiting.SetActive(false);
        _RestartButton.SetActive(!m_TimeOver);
        if (team.Members.FirstOrDefault(IsLocalPlayer) is { } me) _StonesNo.SetValue(Math.Max(_StonesNo.Value, me.Stones));
        int reached = Contract._Rewards.Count(reward => reward._Goal <= team.Stones);
        int goal = Contract._Rewards[Math.Min(reached, Contract._Rewards.Length - 1)]._Goal;
        ShowProgress(goal);
        ShowTasks(team.Stones);
        ShowPlayers(team.Members, team.Members.Count < 2 ? goal : team.Stones);
        bool isBest = IsLocalPlayer(team.Members.FirstOrDefault());
        if (m_TimeOver) AwardPickaxe(isWon: isBest && reached == Contract._Rewards.Length);
    }

    void ShowTasks(int stones)
    {
        foreach (var (index, reward) in Contract._Rewards.Index())
        {
            var task = _TaskFactory.Instantiate(_TasksRoot, name: $"Task{index + 1}");
            task.Inject(reward, index, stones);
            task.EventCollectedReward.Listen(this, EvRewardCollected);
        }
    }

    void ShowPlayers(IReadOnlyList<TeamReport.Member> members, int goal)
    {
        foreach (var member in members)
        {
            bool isMe = IsLocalPlayer(member);
            _CoopItemFactory.Instantiate(_PlayersRoot).Inject(isMe, _Names.Shown(member.Alias, isMe), member.Stones, goal);
        }
        for (int place = members.Count; place < Contract._MaxCoop; place++) _EmptyCoopItemFactory.Instantiate(_PlayersRoot);
    }

    static bool IsLocalPlayer(TeamReport.Member? member) => member?.Id == Save._ChallengeUserID;

    /// <summary>The best of a team that has reached everything holds it until the next challenge ends.</summary>
    static void AwardPickaxe(bool isWon)
    {
        int held = isWon ? 1 : 0;
        if (Save.NumGoldenPickaxe == held) return;
        HerokuLeaderboards.ReportScoreChange(0, 0, held - Save.NumGoldenPickaxe);
        Save.SetGoldenPickaxe(held);
        SaveGame.Save();
    }

    void EvRewardCollected(ChallengeTaskItem task)
    {
        Save.NotePaid(task.Index);
        _GemsNo.Give(task.Task._Reward, Screen.PointOf(task._RewardValueText.Object));
        SaveGame.Save();
        EventButtonCollectRewardPressed.FastInvoke(task);
    }
}
