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
}

/// <summary>The arenas in order. The player's rank counts all wins, of which each arena takes its stretch.</summary>
public sealed class ArenaBattleSettingsContainer : TAssetsContainer<ArenaBattleSettings>
{
    public int GetNumArenasCompleted(int rank) => _Items.TakeWhile(arena => (rank -= arena._NumWinsToComplete) >= 0).Count();
}
