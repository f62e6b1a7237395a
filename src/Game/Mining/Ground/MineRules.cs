namespace Kroxy.Mining;

/// <summary>How rocks behave in a stage, and who digs there.</summary>
/// <param name="SlipperyRocks">Things slide off rocks, and blasts push them.</param>
/// <param name="HasAvatar">A miner or a drill works the ground, and a tap on sand digs nothing.</param>
public readonly record struct MineRules(
    bool SlipperyRocks, bool SandHitByRockBecameWeak, bool RockHitBottomDestroyed, bool GravityActive, bool HasAvatar)
{
    public bool BlastPushesRocks => SlipperyRocks || !GravityActive && !HasAvatar;
}

/// <summary>What can strike a cell and the things in it.</summary>
public enum EMineHit { Item, Blast, Radar, Laser, Miner, Drill }
