/*
 * Shows one of four views, chosen from the tournament's timer and the saved crowns, and keeps its
 * clock running. Init chooses the view whenever the dialog is shown or new tournament data
 * arrives. Between those, UpdateTime runs once a second and touches only the view that m_eStatus
 * names. The crowns follow their own event from the save.
 */
namespace Kroxy.ArenaOnline;

/// <summary>The notice at the tent: when the tournament opens or closes, the player's crowns, and the way in.</summary>
public sealed class DialogTournamentInfo : TDialog
{
    public enum eStatus { none, waiting, in_game, game_over }

    public static QelEvent EventButtonJoinPressed;

    /// <summary>What is shown in each status.</summary>
    public SceneObject _EmptyRoot = null!, _WaitingRoot = null!, _IngameRoot = null!, _GameOverRoot = null!;

    public Image _WaitingProgressBar = null!;
    public Text _WaitTimeText = null!, _InGameTimeText = null!;

    public SceneObject _NumTournamentWinsRoot = null!;
    public Text _NumTournamentWinsCrown = null!, _NumTournamentWinsDescr = null!;

    /// <summary>Takes the number of crowns.</summary>
    public string _LIDDescription = "";

    eStatus m_eStatus;

    static MultiDigServer.EventTimer? Timer => MultiDigServer.TournametTimer;

    public override void ShowDialog()
    {
        // Init runs at every showing, since time has passed and crowns may have changed since the
        // last one.
        base.ShowDialog();
        Init();
    }

    public void Close() => HideDialog();

    public void EvButtonJoinPressed()
    {
        QelAnalytics.Custom("Park.Tournament.Start");
        EventButtonJoinPressed.FastInvoke();
        HideDialog();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SaveFile.EventArenaTournametWinsChanged.Listen(this, ShowCrowns);
        // The tap that opened the dialog may have asked for the times, and their answer comes only now.
        MultiDigServer.EventUpdateTournamentDataCompleted.Listen(this, Init);
        CallEvery(1, 1, UpdateTime);
    }

    void Init()
    {
        ShowStatus(StatusNow());
        ShowCrowns(SaveGame.File.NumTournamentWins);
        UpdateTime();
    }

    /// <summary>
    /// The order decides: without a timer there is nothing to show, whatever the crowns; waiting
    /// comes before active. Once neither holds, a timer that is still alive or at least one crown
    /// gives game_over, so a winner still sees the result after the timer has died.
    /// </summary>
    static eStatus StatusNow() =>
        Timer is not { } timer ? eStatus.none
        : timer.IsWaiting ? eStatus.waiting
        : timer.IsActive ? eStatus.in_game
        : timer.IsAlive || SaveGame.File.NumTournamentWins > 0 ? eStatus.game_over
        : eStatus.none;

    void ShowStatus(eStatus status)
    {
        m_eStatus = status;
        _EmptyRoot.SetActive(status == eStatus.none);
        _WaitingRoot.SetActive(status == eStatus.waiting);
        _IngameRoot.SetActive(status == eStatus.in_game);
        _GameOverRoot.SetActive(status == eStatus.game_over);
    }

    /// <summary>
    /// The other two views have no clock. The status is waiting or in_game only after StatusNow has
    /// found a timer.
    /// </summary>
    void UpdateTime()
    {
        if (m_eStatus == eStatus.waiting) UpdateStateWaiting(Timer!);
        else if (m_eStatus == eStatus.in_game) UpdateStateActive(Timer!);
    }

    void UpdateStateWaiting(MultiDigServer.EventTimer timer)
    {
        if (timer.SecondsToStart < 0)
        {
            // The start has passed, so the status is chosen anew instead of showing a negative
            // time.
            Init();
            return;
        }
        // The bar fills as the start comes nearer: with 600 seconds of waiting in all and 150
        // left, it stands at 1 - 0.25 = 0.75.
        _WaitingProgressBar.Fill = 1 - Maths.InverseLerp(0, timer._TotalWaitingTime, timer.SecondsToStart);
        _WaitTimeText.Value = UtilTime.FormatClock(timer.SecondsToStart);
    }

    void UpdateStateActive(MultiDigServer.EventTimer timer)
    {
        if (timer.IsActive) _InGameTimeText.Value = UtilTime.FormatClock(timer.SecondsToEnd);
        else ShowStatus(eStatus.none);
    }

    void ShowCrowns(int crowns)
    {
        // Without crowns the whole block is hidden, so its texts are never seen with a zero.
        _NumTournamentWinsRoot.SetActive(crowns > 0);
        _NumTournamentWinsCrown.Set(crowns);
        _NumTournamentWinsDescr.Value = LocalizationManager.singleton.Format(_LIDDescription, crowns);
    }
}
