/*
 * Each setter stores its value in the save before it raises the matching static SaveFile event, so
 * listeners that read the save already see the new value. In spectator mode the setters return
 * early: nothing is stored and no event is raised.
 */
namespace Kroxy.Save;

/// <summary>What a save knows of the online arena and its tournaments. A friend's save is never changed.</summary>
public static class SaveArena
{
    extension(SaveFile save)
    {
        public (int Lowest, int Highest) GetArenaMultiplayerRatingLeagueRange() =>
            (save._ArenaMultiplayerLeagueRange[0], save._ArenaMultiplayerLeagueRange[1]);

        public void SetArenaMultiplayerRating(int rating, (int Lowest, int Highest) leagueRange)
        {
            if (KroxySpectatorManager.SpectatorMode) return;
            save._ArenaMultiplayerRating = rating;
            // The best rating only rises: with a best of 1200, a new rating of 1100 leaves it at
            // 1200.
            save._ArenaMultiplayerBestRating = Math.Max(save._ArenaMultiplayerBestRating, rating);
            // The order matters, as the getter reads index 0 as the lowest and index 1 as the
            // highest.
            save._ArenaMultiplayerLeagueRange = [leagueRange.Lowest, leagueRange.Highest];
            SaveFile.EventArenaMultiplayerRatingChanged.FastInvoke(rating);
        }

        /// <summary>Only a later tournament replaces the current one; it starts without wins.</summary>
        public void SetArenaTournametID(int id)
        {
            // With tournament 7 stored, 7 or 5 changes nothing and keeps the wins; 8 is stored and
            // resets them.
            if (KroxySpectatorManager.SpectatorMode || id <= save._TournamentID) return;
            save._TournamentID = id;
            save.SetArenaTournametWins(0);
        }

        public void SetArenaTournametWins(int wins)
        {
            if (!KroxySpectatorManager.SpectatorMode)
                SaveFile.EventArenaTournametWinsChanged.FastInvoke(save._NumTournamentWins = wins);
        }

        public void SetGoldenPickaxe(int count)
        {
            if (!KroxySpectatorManager.SpectatorMode)
                SaveFile.EventNumGoldenPickaxeChanged.FastInvoke(save._NumGoldenPickaxe = count);
        }
    }
}
