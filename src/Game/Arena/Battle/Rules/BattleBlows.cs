namespace Kroxy.Arena;

/// <summary>How a blow is struck, and how much of it gets through.</summary>
public static class BattleBlows
{
    public enum EAttackID { MISS_1 = 1, MISS_2, MISS_3, NORMAL, MINI_FURY, FURY_1, FURY_2, FURY_3 }

    /// <summary>A full fury needs a fury hit on every line.</summary>
    public static EAttackID Fury(int furyHits, int lines) => EAttackID.MINI_FURY + (furyHits == lines ? lines : 0);

    /// <summary>The first way of missing whose threshold the luck does not pass.</summary>
    public static EAttackID Miss(float[] thresholds, float luck) =>
        (EAttackID)Math.Clamp(Array.FindIndex(thresholds, threshold => threshold >= luck) + 1, 1, 3);

    /// <summary>The two lasting defences leave at least 1; only the shield can take it all.</summary>
    public static int ThroughDefense(int damage, int flat, int percent, int shield)
    {
        int left = Math.Max(1, damage - flat);
        left = Math.Max(1, left - Maths.Round(percent / 100f * left));
        return Math.Clamp(left - shield, 0, damage);
    }
}
