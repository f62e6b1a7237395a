using static Kroxy.Arena.ArenaHitData;

namespace Kroxy.Arena;

/// <summary>The sums of one round on the timing bar: taps fill a line, and so many lines make the round.</summary>
public sealed class TimingRound
{
    readonly List<ArenaHitData> m_vLines = new(capacity: 3);
    int m_nNumLines, m_nHitsPerLine, m_nHits, m_nOpenDamage, m_nOpenDefense;

    /// <summary>Those that are closed; their number is the index of the open one.</summary>
    public IReadOnlyList<ArenaHitData> Lines => m_vLines;

    /// <summary>Of the closed lines.</summary>
    public AttackValues Values { get; private set; }

    public bool IsComplete => m_vLines.Count >= m_nNumLines;

    public void Begin(int lines, int hitsPerLine)
    {
        (m_nNumLines, m_nHitsPerLine, Values) = (lines, hitsPerLine, default);
        m_nHits = m_nOpenDamage = m_nOpenDefense = 0;
        m_vLines.Clear();
    }

    /// <summary>
    /// Returns what the tap is worth. A line closes with the kind of its last tap; what it has of the other kind waits for the
    /// next line that closes with that.
    /// </summary>
    public int Tap(EAttackType kind, int strength, ArenaDinoPowerRange range, float pathPos)
    {
        int value = Maths.Round(Maths.Lerp(0, strength, range.GetPowerLerp(pathPos)) * range._PowerMultiplier);
        if (kind == EAttackType.DEFENSE) m_nOpenDefense += value;
        else AddDamage(value, range);
        if (++m_nHits >= m_nHitsPerLine) CloseLine(kind);
        return value;
    }

    /// <summary>The marker has run out: the line closes with a weak blow, and its defence is lost.</summary>
    public int RunOut(int basePower, ArenaDinoPowerRange top)
    {
        int value = Maths.Round(top._PowerMultiplier * basePower);
        (m_nOpenDamage, m_nOpenDefense) = (m_nOpenDamage + value, 0);
        CloseLine(EAttackType.DAMAGE);
        return value;
    }

    void AddDamage(int value, ArenaDinoPowerRange range)
    {
        m_nOpenDamage += value;
        if (range._FuryAttack) Values = Values with { FuryHits = Values.FuryHits + 1 };
        else if (range._PowerMultiplier > 1) Values = Values with { CriticalHits = Values.CriticalHits + 1 };
    }

    void CloseLine(EAttackType kind)
    {
        ref int open = ref kind == EAttackType.DAMAGE ? ref m_nOpenDamage : ref m_nOpenDefense;
        m_vLines.Add(new(kind, open));
        Values = kind == EAttackType.DAMAGE
            ? Values with { Damage = Values.Damage + open }
            : Values with { Defense = Values.Defense + open };
        open = m_nHits = 0;
    }
}
