namespace Kroxy.Arena;

/// <summary>All that a side brings to a round, whether it comes from the timing bar, from dice or over the wire.</summary>
public readonly record struct AttackValues(int Damage, int Defense = 0, int CriticalHits = 0, int FuryHits = 0);

/// <summary>What one line of the timing bar has collected.</summary>
public readonly record struct ArenaHitData(ArenaHitData.EAttackType _AttackType, int _HitValue)
{
    public enum EAttackType { DAMAGE, DEFENSE }
}
