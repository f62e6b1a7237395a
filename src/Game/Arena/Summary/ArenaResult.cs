namespace Kroxy.Arena;

/// <summary>How a battle against the computer has ended. The wins are those in its arena, this one included.</summary>
public readonly record struct ArenaResult(ArenaBattleSettings Arena, int Wins, bool Won)
{
    public bool IsArenaCompleted => Won && Arena.IsArenaCompleted(Wins);

    /// <summary>The last win of an arena pays gems, every other coins.</summary>
    public int Coins => Won && !IsArenaCompleted ? Arena.GetRewardForBattle(Wins) : 0;

    public int Gems => IsArenaCompleted ? Arena.GetRewardForArenaCompleted() : 0;
}
