using Kroxy.Wire;
using static Kroxy.ArenaOnline.QelNetworkManager;
using static Kroxy.ArenaOnline.QelNetworkManager.EBattleDisconnectType;

namespace Kroxy.ArenaOnline;

// How a battle ends: fought out, or because somebody has gone. The first of these to happen settles it.
public sealed partial class ArenaNetworkManager
{
    const int FramesToFindTheNetwork = 5;

    [LocalizationID] public string _LIDOpponentLeftBattle = "", _LIDInternetProblem = "";
    [LocalizationID] public string _LIDDisconnectedFromServer = "", _LIDServerNotResponding = "", _LIDTeamRefused = "";

    /// <summary>The player has left this battle, and has not come back in time.</summary>
    public bool WasOnApplicationPause { get; private set; }

    /// <summary>For the result: why the battle ended before it was over. Empty if it was.</summary>
    public string SummaryExtraMessage { get; private set; } = "";

    /// <summary>For the makers: the team's next blow decides.</summary>
    public void ForceWin() => _PlayerDinosManager.ForceWin();

    /// <summary>For the makers: the result of a loss, without a fight.</summary>
    public void ForceLost() => _Flow.End(winner: _EnemyAIDinosManager);

    protected override void OnAppPaused(bool paused)
    {
        if (!paused && IsBattleActive && IsBotActive) StartRoutine(CheckInternetConnectioForBot());
    }

    protected override void OnAppFocused(bool focused)
    {
        if (focused && IsBattleActive && IsBotActive) StartRoutine(CheckInternetConnectioForBot());
    }

    void ListenForTheEnd()
    {
        _Flow.EventBattleCompleted.Listen(this, EvBattleCompleted);
        ArenaNetworkPlayer.EventInitForBattleFailed.Listen(this, _ => EvTeamRefused());
        EventPlayerLeftRoom.Listen(this, _ => WinAfterRound(_LIDOpponentLeftBattle, "EnemyLeft", ENEMY_PLAYER_LEFT));
        EventWasAway.Listen(this, EvWasAway);
        EventDisconnected.Listen(this, (_, cause) => EvLocalPlayerDisconnetced(cause));
        ArenaNetworkButtonBackToPark.EventButtonPressed.Listen(this, () => ReturnToPark(afterResult: false));
        DialogMultiplayerSummary.EventBtnBackToSaurvalePressed.Listen(this, () => ReturnToPark(afterResult: true));
        DialogTournamentSummary.EventBtnBackToSaurvalePressed.Listen(this, () => ReturnToPark(afterResult: true));
        DialogMultiplayerSummary.EventBtnFightAgainPressed.Listen(this, EvBtnFightAgainPressed);
        DialogTournamentSummary.EventBtnFightAgainPressed.Listen(this, EvBtnFightAgainPressed);
    }

    /// <summary>The computer steps in, and the result says why.</summary>
    void EvTeamRefused()
    {
        SummaryExtraMessage = LocalizationManager.singleton[_LIDTeamRefused];
        _Network.GiveUp("Team refused");
    }

    void EvWasAway()
    {
        if (!IsBattleActive) return;
        WasOnApplicationPause = true;
        if (!IsBotActive) _Network.Disconnect("AppPause");
        else EndEarly(won: false, _LIDDisconnectedFromServer, "AppPause.Bot.Disconnected", DISCONNECTED_ON_APP_PAUSE);
    }

    void EvBattleCompleted(BattleSide winner)
    {
        if (!IsBattleActive) return;
        bool won = winner == _PlayerDinosManager;
        Note(won ? "Won" : "Lost");
        IsBattleActive = false;
        _Network.EndSearch();
        SettleRating(won);
        _PlayerDinosManager.SaveResult(won, amongFriends: IsFriendlyBattle);
        if (won && !IsFriendlyBattle) SaveGame.File._ArenaMultiplayerLostStrike = 0;
        if (!won && IsMultiplayerBattle) SaveGame.File._ArenaMultiplayerLostStrike++;
        if (IsTournamentBattle) SettleTournament(won);
        else ArenaPrize.Promise(OnlineResult.Of(this, won).TotalCoins);
        if (won) MoveBattleValue(_WinDeltaBattleValue);
        SaveGame.Save();
        QelAnalytics.Custom(won ? "Arena.Win" : "Arena.Lost");
        (won ? EventPlayerWon : EventPlayerLost).FastInvoke(this);
        _EnenyAIBot.EvStopNetworkBot();
        WasOnApplicationPause = false;
    }

    /// <summary>
    /// Who is cut off loses, but nobody loses by a fault of the services. These also carry the presence channel, whose silence
    /// therefore says nothing of the player's own connection.
    /// </summary>
    void EvLocalPlayerDisconnetced(string cause)
    {
        if (!IsBattleActive || IsBotActive) return;
        QelAnalytics.Custom($"Arena.Disconnected.Cause.{cause}");
        if (WasOnApplicationPause)
            EndEarly(won: false, _LIDDisconnectedFromServer, "Disconnected.AppPause", DISCONNECTED_ON_APP_PAUSE);
        else if (!SystemManager.IsConnected)
            EndEarly(won: false, _LIDInternetProblem, "Disconnected.NoInternet", NO_INTERNET);
        else
            WinAfterRound(_LIDServerNotResponding, "Disconnected.ConnectionLost", DISCONNECTED_SERVER_PROBLEM);
    }

    /// <summary>
    /// Blows that both games know of fall first. They may be the last, and an opponent whose game is a little ahead has won by
    /// them and gone.
    /// </summary>
    void WinAfterRound(string textId, string news, EBattleDisconnectType type)
    {
        StartRoutine(Win());

        IEnumerator<Wait> Win()
        {
            while (IsBattleActive && _Flow.IsRoundDecided) yield return Wait.NextFrame;
            EndEarly(won: true, textId, news, type);
        }
    }

    /// <summary>The network may take a moment to come back with the player.</summary>
    IEnumerator<Wait> CheckInternetConnectioForBot()
    {
        yield return Wait.Frames(FramesToFindTheNetwork);
        if (IsBotActive && !SystemManager.IsConnected)
            EndEarly(won: false, _LIDInternetProblem, "AppPause.Bot.NoInternet", NO_INTERNET);
    }

    void EndEarly(bool won, string textId, string news, EBattleDisconnectType type)
    {
        if (!IsBattleActive) return;
        SummaryExtraMessage = LocalizationManager.singleton[textId];
        Note(news);
        var report = new BattleReport(LocalPlayerID, IsBotActive, (int)type, SystemManager.IsConnected);
        _Flow.End(winner: won ? _PlayerDinosManager : _EnemyAIDinosManager);
        QelAnalytics.Custom($"Arena.{(won ? "Win" : "Lost")}.{news}");
        Report("ev_battleEscaped", report);
    }

    static void Report(string destination, BattleReport report) =>
        NetTransporter.SendDataAnalytics(destination, Envelope.Write(report), callback: null);

    void EvBtnFightAgainPressed()
    {
        InitArena(again: true);
        _Flow.EnterArena();
        TellOfNewDivision();
        EventBtnFightAgainPressed.FastInvoke();
    }

    /// <summary>Once, on whichever way the player leaves the result.</summary>
    void TellOfNewDivision()
    {
        if (_LeagueSettings.GetDivision(PrevEloRating) != _LeagueSettings.GetDivision(CurrentEloRating))
            EventLeagueChanged.FastInvoke(this);
        PrevEloRating = CurrentEloRating;
    }

    void ReturnToPark(bool afterResult)
    {
        EventReturnToParkPressed.FastInvoke(afterResult);
        if (afterResult) TellOfNewDivision();
        SaveGame.Save();
        StartRoutine(KroxyParkFader.GoAfterDialogs(this, Place.Park, paid: afterResult && IsMultiplayerBattle));
    }
}
