namespace Kroxy.Arena;

/// <summary>One of the arenas in which the player fights the computer.</summary>
public sealed class ArenaBattleSettings : Asset
{
    /// <summary>A dinosaur that the player may meet here.</summary>
    public sealed class EnemyDino
    {
        public DinosaurSO _Dino = null!;
        public int _Level;
    }

    public int _UnlockXP, _NumWinsToComplete;
    public int _RewardNumCoinsForWin, _RewardExtraNumCoinsForWin, _RewardNumGemsForCompletedArena;
    public float _MinRankModificator, _MaxRankModificator;
    public EnemyDino[] _EnemyDinos = [];
    public string _ResourceMiniature = "";

    public Sprite? LoadMiniature() => _ResourceMiniature;
    public Sprite? LoadCrownCompleted() => "icons;crown_gold";
    public Sprite? LoadCrownNotCompleted() => "icons;crown_empty";
    public int GetRewardForBattle(int wins) => _RewardNumCoinsForWin + Math.Max(wins - 1, 0) * _RewardExtraNumCoinsForWin;
    public int GetRewardForArenaCompleted() => _RewardNumGemsForCompletedArena;
    public bool IsArenaCompleted(int wins) => wins >= _NumWinsToComplete;
    public bool IsLastBattleInArena(int wins) => wins + 1 == _NumWinsToComplete;
}

/// <summary>The arenas in order. The player's rank counts all wins, of which each arena takes its stretch.</summary>
public sealed class ArenaBattleSettingsContainer : TAssetsContainer<ArenaBattleSettings>
{
    public int GetBaseRank(int index) => _Items.Take(index).Sum(arena => arena._NumWinsToComplete);
    public int GetNumArenasCompleted(int rank) => _Items.TakeWhile(arena => (rank -= arena._NumWinsToComplete) >= 0).Count();
}
