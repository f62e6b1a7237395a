/*
 * Ties SaveGame to a timer, pause and quit, the covered screen around a visit, and the
 * leaderboard's answer; OnCreated registers the handlers, and pause and quit share one flag.
 */
namespace Kroxy.Save;

/// <summary>The moments at which the game saves or swaps its save without being asked by a feature.</summary>
sealed class SaveOccasions : Component
{
    /// <summary>
    /// With these two values the timed saves fall at 30, 930, 1830 and so on.
    /// </summary>
    const float FirstTimedSave = 30;
    const float BetweenTimedSaves = 900;

    bool m_bSavedForPause;

    protected override void OnCreated()
    {
        CallEvery(FirstTimedSave, BetweenTimedSaves, SaveGame.SaveAndUpload);
        // Listens before it asks, so that the answer finds its handler.
        HerokuLeaderboards.EventLoadScoreSuccess.Listen(this, EvLoadScoreSuccess);
        HerokuLeaderboards.GetScore(HerokuSessionManager.HerokuId);
        HerokuSessionManager.EventPostOnApplicationPause.Listen(this, EvPostOnApplicationPause);
        KroxyParkFader.WhenCovered(this, Place.Park, Place.SpectatorPark, EvVisitBegins);
        KroxyParkFader.WhenCovered(this, Place.SpectatorPark, Place.Park, EvVisitEnds);
        HerokuSessionManager.EventRestartRequested.Listen(this, SaveGame.singleton._TutorialsContainer.StopAllTutorials);
    }

    // Closing the window is a pause first. A second upload would leave with no time for its answer.
    protected override void OnAppQuit()
    {
        if (m_bSavedForPause) SaveGame.Save();
        else SaveGame.SaveAndUpload();
    }

    void EvPostOnApplicationPause(bool paused)
    {
        // Resuming clears the flag, so a later quit uploads again.
        m_bSavedForPause = paused;
        if (paused) SaveGame.SaveAndUpload();
    }

    void EvVisitBegins()
    {
        // KroxySpectatorManager.Begin must have written the own park before Load replaces the live
        // save.
        SaveGame.singleton._TutorialsContainer.StopAllTutorials();
        SaveGame.singleton.Load();
        SaveGame.singleton.LoadDressRoom();
    }

    void EvVisitEnds()
    {
        SaveGame.singleton.LoadOwn();
        // Follows LoadOwn, so that listeners find the own save live.
        SaveGame.EventFadeInFromSpectatorParkToParkCompleted.FastInvoke(SaveGame.singleton);
    }

    void EvLoadScoreSuccess(int herokuId, int score, (int Lowest, int Highest) leagueRange, int crowns)
    {
        // Another player's score must not replace the own rating.
        if (herokuId != HerokuSessionManager.HerokuId || !SaveGame.IsSaveExists) return;
        SaveGame.File.SetArenaMultiplayerRating(score, leagueRange);
        SaveGame.File.SetArenaTournametWins(crowns);
    }
}
