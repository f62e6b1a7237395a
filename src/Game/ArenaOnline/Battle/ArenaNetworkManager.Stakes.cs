using static Kroxy.ArenaOnline.QelNetworkManager;

namespace Kroxy.ArenaOnline;

// What a battle costs and earns: the rating, the battle value, and the wins of a tournament.
public sealed partial class ArenaNetworkManager
{
    public MultiplayerLeagueSettingsContainer _LeagueSettings = null!;

    /// <summary>A lost battle's points are taken when it begins, so that they are gone however it is left.</summary>
    public int _DeltaRankingOnPlayerWin = 10, _DeltaRankingOnPlayerLost = 6;

    /// <summary>How far below that of the best dinosaur the player's battle value may lie, and what a win adds to it.</summary>
    public int _InitDeltaBattleValue = -20, _WinDeltaBattleValue = 2;

    public int _NumTournamentBattles = 5;

    int m_nStake;

    /// <summary>The rating before the battle.</summary>
    public int PrevEloRating { get; private set; }

    public int CurrentEloRating
    {
        get => SaveGame.File.ArenaMultiplayerRating;
        private set => SaveGame.File.SetArenaMultiplayerRating(value, SaveGame.File.GetArenaMultiplayerRatingLeagueRange());
    }

    public MultiplayerLeagueSettings CurrentLeagueSettings => _LeagueSettings.GetSettings(CurrentEloRating);
    public int PlayerBattleValueCurrent => SaveGame.File._ArenaMultiplayerCurrentBattleValue;

    /// <summary>The battle value of the player's best dinosaur.</summary>
    public int PlayerBattleValueMax { get; private set; }

    public int PlayerBattleValueLeague => CurrentLeagueSettings._BattleValue;

    /// <summary>Battles won in a row in this tournament, and how many they were before the last battle.</summary>
    public int NumTournamentsBattlesWon { get; set; }

    public int PrevNumTournamentsBattlesWon { get; set; }
    public bool IsTournamentCompleted => NumTournamentsBattlesWon >= _NumTournamentBattles;

    /// <summary>Only battles against strangers count.</summary>
    void ChargeRating()
    {
        PrevEloRating = CurrentEloRating;
        m_nStake = IsMultiplayerBattle ? Math.Min(_DeltaRankingOnPlayerLost, PrevEloRating) : 0;
        MoveRating(-m_nStake);
    }

    /// <summary>By what has changed hands, not by the rating before: a season may have ended meanwhile.</summary>
    void SettleRating(bool won)
    {
        if (won && IsMultiplayerBattle) MoveRating(m_nStake + _DeltaRankingOnPlayerWin);
        EventEloRankingChanged.FastInvoke(this, CurrentEloRating, PrevEloRating);
    }

    void MoveRating(int change)
    {
        if (change == 0) return;
        CurrentEloRating += change;
        HerokuLeaderboards.ReportScoreChange(change, 0, 0);
    }

    void SettleTournament(bool won)
    {
        PrevNumTournamentsBattlesWon = NumTournamentsBattlesWon;
        NumTournamentsBattlesWon = won ? NumTournamentsBattlesWon + 1 : 0;
        if (!IsTournamentCompleted) return;
        SaveGame.File.SetArenaTournametWins(SaveGame.File.NumTournamentWins + 1);
        HerokuLeaderboards.ReportScoreChange(0, 1, 0);
        TournamentPrizes.Promise();
    }

    /// <summary>With one dinosaur there is nothing to compare, and no limit.</summary>
    void InitBattleValue()
    {
        if (Book.All.Count < 2) return;
        foreach (var dino in Book.All) dino.InitPerks(_PerksContainer);
        PlayerBattleValueMax = (int)Book.All.Max(dino => dino.GetBattleValue());
        MoveBattleValue(0);
    }

    void MoveBattleValue(int change)
    {
        int lowest = Math.Max(Math.Max(0, PlayerBattleValueMax + _InitDeltaBattleValue), PlayerBattleValueLeague);
        int highest = Math.Max(PlayerBattleValueMax, PlayerBattleValueLeague);
        SaveGame.File._ArenaMultiplayerCurrentBattleValue = Math.Clamp(PlayerBattleValueCurrent + change, lowest, highest);
    }
}
