/*
 * Takes the player from the offer of a challenge to membership in a team, in two requests. The
 * typed name is tested first, and the answer decides whether the question shows its join or its
 * create side; taking the challenge then sends the same name with the player's details. Both
 * requests go through Send, which blocks taps until the answer is there. Only an accepted join
 * with time left changes the save, after which an event leads on to the team's dialog.
 */
using Kroxy.Wire;

namespace Kroxy.Coop;

/// <summary>Tells of a new challenge, and takes the name of a team: one that is there is joined, another founded.</summary>
public sealed class DialogChallengeSignIn : TDialog
{
    const int LongestName = 16;
    const float NoticeSeconds = 1;

    public static QelEvent EventButtonTakeChallengePressed;

    public IntVariable _StonesNo = null!;
    public ChallengeVariable _CurrentChallenge = null!;
    public Text _ContractNameText = null!, _TimeToCompleteText = null!, _MaxCoopText = null!, _ChallengeFullPrize = null!;
    public InputField _InputField = null!;
    public RaceNames _Names = null!;

    /// <summary>Keeps taps away while the services are asked or a notice stands.</summary>
    public SceneObject _Block2 = null!;

    public SceneObject _Spinner = null!, _RoomFull = null!, _TimeOut = null!;

    /// <summary>Asks whether to join the team or to found it, in place of the offer.</summary>
    public SceneObject _JCRoomRoot = null!;

    public SceneObject _OfferRoot = null!;

    public SceneObject _JoinRoot = null!, _CreateRoot = null!;
    public Text[] _TeamName = [];
    /// <summary>
    /// Matched by index with _TeamName; Zip stops at the shorter array, so a label without an id
    /// keeps its old text.
    /// </summary>
    [LocalizationID] public string[] _LIDTeamName = [];

    readonly NetTransporterContainer m_pTransporterContainer = new();

    /// <summary>
    /// Read anew for the test, the join and the save, so the text must not change between a request
    /// and its answer. A name of nothing but spaces counts as empty.
    /// </summary>
    string TypedName => _InputField.Value.Trim();

    public override void ShowDialog()
    {
        base.ShowDialog();
        if (_CurrentChallenge.Value is { } contract) Init(contract);
        else HideDialog();
    }

    public void OnTestRoomButton()
    {
        if (TypedName == "") _InputField.Focus();
        else Send("Coop_TestRoom", new CoopTeam(CoopReport.ChallengeID, TypedName), ShowTeam);
    }

    public void OnJCBack() => ShowQuestion(false);

    public void OnTakeChallengeButton()
    {
        var contract = _CurrentChallenge.Value!;
        // Only a proposal: what gets saved is the due time in the answer. With 90 minutes to
        // complete, a player who joins at 12:00 UTC sends 13:30.
        string due = UtilTime.SaveTime(TimeManager.NowUTC.AddMinutes(contract._MinutesToComplete));
        Send("Coop_JoinCreateRoom", new CoopJoin(CoopReport.ChallengeID, TypedName, HerokuSessionManager.DinoId,
            _Names.Mine, due, contract._MaxCoop, StonesNo: 0, SaveGame.File._ChallengeNextHash), EvJoined);
    }

    public void Close() => HideDialog();
    public override void CloseDialog() => Close();

    protected override void OnDestroyed()
    {
        m_pTransporterContainer.OnDestroyed();
        base.OnDestroyed();
    }

    /// <summary>"2h" for 90 minutes, "45m" for 45.</summary>
    static string TimeToComplete(int minutes) => minutes > 60 ? $"{(minutes + 59) / 60}h" : $"{minutes}m";

    void Init(ContractSO contract)
    {
        // A notice or block from an earlier showing must not cover the fresh offer.
        foreach (var piece in (SceneObject[])[_Block2, _RoomFull, _TimeOut]) piece.SetActive(false);
        OnJCBack();
        _ContractNameText.Value = LocalizationManager.singleton[contract._Name];
        _TimeToCompleteText.Value = TimeToComplete(contract._MinutesToComplete);
        _MaxCoopText.Value = $"{contract._MaxCoop}";
        _ChallengeFullPrize.Value = $"{contract._Rewards.Sum(reward => reward._Reward)}";
        _InputField.CharacterLimit = LongestName;
        _InputField.Value = "";
    }

    void ShowQuestion(bool shown)
    {
        _JCRoomRoot.SetActive(shown);
        _OfferRoot.SetActive(!shown);
    }

    /// <summary>Taps wait for the answer, and always come back.</summary>
    void Send<T>(string destination, T message, Action<string> answered)
    {
        _Block2.SetActive(true);
        _Spinner.SetActive(true);
        m_pTransporterContainer.Add(NetTransporterNew.Post(destination, Envelope.Write(message), Object, (request, ok, body) =>
        {
            m_pTransporterContainer.Remove(request);
            // Unblocked before the answer is handled, so a handler that shows a notice has to
            // block again itself.
            _Block2.SetActive(false);
            _Spinner.SetActive(false);
            if (TNetTransporter.IsAccepted(ok, body)) answered(body);
            else DialogManager.ShowNoInternetConnection();
        }));
    }

    void ShowTeam(string answer)
    {
        foreach (var (label, id) in _TeamName.Zip(_LIDTeamName))
            label.Value = LocalizationManager.singleton.Format(id, TypedName);
        // Any other accepted answer keeps the offer in view, with both sides of the question off.
        ShowQuestion(answer is "0" or "1");
        _JoinRoot.SetActive(answer == "1");
        _CreateRoot.SetActive(answer == "0");
    }

    /// <summary>Only a team that has taken the player in is remembered.</summary>
    void EvJoined(string answer)
    {
        var joined = TNetTransporter.Read<CoopJoined>(true, answer);
        if (joined?.Status == "FULL") StartRoutine(ShowNotice(_RoomFull));
        // Also ends the FULL case, whose notice is already running, and an answer that could not
        // be read.
        if (joined?.Status != "OK") return;
        // A team can be joined after its time has run out; it is then not saved.
        if (UtilTime.LoadUTC(joined.Due_time) <= TimeManager.NowUTC)
        {
            StartRoutine(ShowNotice(_TimeOut));
            return;
        }
        SaveGame.File.JoinTeam(TypedName, joined.Due_time!, _CurrentChallenge.Value!);
        // Drops the count from an earlier team. Whoever returns to a team gets their stones back
        // in DialogChallengeInfo, which keeps the larger of this and the reported number.
        _StonesNo.SetValue(0);
        SaveGame.Save();
        // Must come before HideDialog: CoopRoutes answers with a route marked AfterNextHide, which
        // waits for that hide.
        EventButtonTakeChallengePressed.FastInvoke();
        HideDialog();
    }

    IEnumerator<Wait> ShowNotice(SceneObject notice)
    {
        _Block2.SetActive(true);
        notice.SetActive(true);
        yield return Wait.UnscaledSeconds(NoticeSeconds);
        notice.SetActive(false);
        _Block2.SetActive(false);
        OnJCBack();
    }
}
