using static Kroxy.Arena.ArenaHitData;

namespace Kroxy.Arena;

/// <summary>The sums of one round on the timing bar: taps fill a line, and so many lines make the round.</summary>
public sealed class TimingRound
{
    readonly List<ArenaHitData> m_vLines = new(capacity: 3);
    int m_nNumLines, m_nHitsPerLine, m_nHits, m_nOpenDamage, m_nOpenDefense;

    /// <summary>The closed lines; their number is the index of the open one.</summary>
    public IReadOnlyList<ArenaHitData> Lines => m_vLines;

    /// <summary>Of the closed lines.</summary>
    public AttackValues Values { get; private set; }

    public bool IsComplete => m_vLines.Count >= m_nNumLines;

    /// <summary>What the last tap was worth, with the earlier ones of its kind that count towards the same line.</summary>
    public ArenaHitData Running { get; private set; }

    /// <summary>The last tap, or the marker's running out, was worth the product of these.</summary>
    public (int Strength, float Factor) LastHit { get; private set; }

    public void Begin(int lines, int hitsPerLine)
    {
        (m_nNumLines, m_nHitsPerLine, Values) = (lines, hitsPerLine, default);
        m_nHits = m_nOpenDamage = m_nOpenDefense = 0;
        m_vLines.Clear();
    }

    /// <summary>
    /// A line closes with the kind of its last tap; what it has of the other kind waits for the next that closes with that.
    /// </summary>
    public void Tap(EAttackType kind, int strength, ArenaDinoPowerRange range, float pathPos)
    {
        int value = Maths.Round(Maths.Lerp(0, strength, range.GetPowerLerp(pathPos)) * range._PowerMultiplier);
        LastHit = (strength, range.GetPowerLerp(pathPos) * range._PowerMultiplier);
        if (kind == EAttackType.DEFENSE) m_nOpenDefense += value;
        else AddDamage(value, range);
        Running = new(kind, kind == EAttackType.DEFENSE ? m_nOpenDefense : m_nOpenDamage);
        if (++m_nHits >= m_nHitsPerLine) CloseLine();
    }

    /// <summary>The marker has run out: the line closes with a weak blow, and its defence is lost.</summary>
    public void RunOut(int basePower, ArenaDinoPowerRange top)
    {
        Running = new(EAttackType.DAMAGE, m_nOpenDamage + Maths.Round(top._PowerMultiplier * basePower));
        (LastHit, m_nOpenDefense) = ((basePower, top._PowerMultiplier), 0);
        CloseLine();
    }

    void AddDamage(int value, ArenaDinoPowerRange range)
    {
        m_nOpenDamage += value;
        if (range._FuryAttack) Values = Values with { FuryHits = Values.FuryHits + 1 };
        else if (range._PowerMultiplier > 1) Values = Values with { CriticalHits = Values.CriticalHits + 1 };
    }

    void CloseLine()
    {
        m_vLines.Add(Running);
        m_nHits = 0;
        if (Running._AttackType == EAttackType.DAMAGE)
            (Values, m_nOpenDamage) = (Values with { Damage = Values.Damage + Running._HitValue }, 0);
        else
            (Values, m_nOpenDefense) = (Values with { Defense = Values.Defense + Running._HitValue }, 0);
    }
}
