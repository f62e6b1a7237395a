namespace Kroxy.Catalogue;

/// <summary>One of the arenas in which the player fights the computer.</summary>
public sealed class ArenaBattleSettings : Asset
{
    /// <summary>A dinosaur that the player may meet here.</summary>
    public sealed class EnemyDinoSettings
    {
        public DinosaurSO _Dino = null!;
        public int _Level;
    }

    public int _UnlockXP, _NumWinsToComplete = 6;
    public int _RewardNumCoinsForWin = 100, _RewardExtraNumCoinsForWin, _RewardNumGemsForCompletedArena = 10;

    /// <summary>The computer's rating in the first and in the last battle.</summary>
    public float _MinRankModificator, _MaxRankModificator = 30;

    public EnemyDinoSettings[] _EnemyDinos = [];

    public Color _BattleArenaColor = Color.White;
    public string _ResourceMiniature = "";
    public string _ResourceCrownCompleted = "icons;crown_gold", _ResourceCrownNotCompleted = "icons;crown_empty";

    /// <summary>The whole backdrop; lists show a part of it.</summary>
    public Sprite LoadMiniature() => _ResourceMiniature;

    public Sprite LoadCrownCompleted() => _ResourceCrownCompleted;
    public Sprite LoadCrownNotCompleted() => _ResourceCrownNotCompleted;

    public int GetRewardForBattle(int wins) => _RewardNumCoinsForWin + Math.Max(wins - 1, 0) * _RewardExtraNumCoinsForWin;
    public int GetRewardForArenaCompleted() => _RewardNumGemsForCompletedArena;
    public bool IsArenaCompleted(int wins) => wins >= _NumWinsToComplete;
    public bool IsLastBattleInArena(int wins) => _NumWinsToComplete == wins + 1;

    public int GetBotRank(int wins) =>
        Maths.Round(Maths.Lerp(_MinRankModificator, _MaxRankModificator, (float)wins / Math.Max(_NumWinsToComplete - 1, 1)));

    /// <summary>
    /// The computer's row: the empty front spot, then some of the pool in its order. One seed always draws the same, with dice
    /// of its own, or whatever else is left to chance would repeat after every visit.
    /// </summary>
    public List<ArenaManagerDinoData?> DrawRow(int seed, int places)
    {
        var dice = new Random(seed);
        List<ArenaManagerDinoData?> row =
            [.. _EnemyDinos.Select(dino => new ArenaManagerDinoData(dino._Dino, dino._Level, null, 0))];
        do row.RemoveAt(dice.Next(row.Count));
        while (row.Count >= places);
        return [null, .. row];
    }
}

/// <summary>The arenas in order. The player's rank counts all wins, of which each arena takes its stretch.</summary>
public sealed class ArenaBattleSettingsContainer : TAssetsContainer<ArenaBattleSettings>
{
    public int GetBaseRank(int arenaIndex) => _Items.Take(arenaIndex).Sum(arena => arena._NumWinsToComplete);
    public int GetNumArenasCompleted(int rank) => _Items.TakeWhile(arena => (rank -= arena._NumWinsToComplete) >= 0).Count();

    /// <summary>Those that are won, and the next one if there is enough XP for it.</summary>
    public int GetNumOpen(int rank, int xp) =>
        Math.Min(GetNumArenasCompleted(rank) + 1, _Items.Count(arena => arena._UnlockXP <= xp));

    /// <summary>The wins that are still to be had with so much XP: an arena that is won stays shut.</summary>
    public int GetNumWinsLeft(int rank, int xp) => GetBaseRank(_Items.Count(arena => arena._UnlockXP <= xp)) - rank;
}
