using static Kroxy.Arena.ArenaHitData;

namespace Kroxy.Arena;

/// <summary>The player's side: it collects its round on the timing bar.</summary>
public sealed class ArenaDinosManager_Player : BattleSide
{
    public QelEvent<ArenaDinoPowerRange> EventAttackUIPressed, EventMarkerReachedTop;

    public ArenaAttackUI _AttackUI = null!;

    /// <summary>Real seconds between two lines, and at least between two taps.</summary>
    public float _DelayBtwAttacks = 0.1f, _DelayBtwHits = 0.1f;

    readonly TimingRound m_pRound = new();
    double m_fLastHitTime = double.NegativeInfinity, m_fNextLineAt = double.PositiveInfinity;

    public override void Init(IReadOnlyList<ArenaManagerDinoData?> row)
    {
        base.Init(row);
        _AttackUI.Hide();
    }

    /// <summary>A tap counts only while the marker runs.</summary>
    public void Tap(EAttackType kind)
    {
        if (_AttackUI.GetCurrentPowerRange() is not { } range || Time.Real - m_fLastHitTime < _DelayBtwHits) return;
        m_fLastHitTime = Time.Real;

        var (dino, line, guards) = (SelectedDino, m_pRound.Lines.Count, kind == EAttackType.DEFENSE);
        m_pRound.Tap(kind, guards ? dino.BaseDefense : dino.CurrentPower, range, _AttackUI.PathPos);
        _AttackUI.ShowHit(m_pRound.Running, most: guards ? dino.TotalDefense : dino.TotalPower);
        if (m_pRound.Lines.Count > line) EndLine();
        EventAttackUIPressed.FastInvoke(range);
    }

    public override IEnumerator<Wait> ShowCollected()
    {
        var marks = SelectedDino._Marks;
        yield return Wait.For(_AttackUI.FlyValues(m_pRound.Lines, marks._CollectedPower.Object, marks._CollectedDefense.Object));
        marks.ShowCollected(m_pRound.Values);
    }

    protected override void Collect(ArenaDino dino)
    {
        m_pRound.Begin(dino.NumAttacksPerRound, dino.ArenaDinoLevelSettings._NumHitsPerAttack);
        _AttackUI.Init(dino);
        _AttackUI.Activate(line: 0);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        EventDinoEndMovingToFrontLine.Listen(this, _AttackUI.Init);
        EventDinoKilled.Listen(this, _ => _AttackUI.Hide());
        _AttackUI._Marker.EventMovingUpCompleted.Listen(this, EvMarkerEndMovingUp);
    }

    protected override void Tick()
    {
        if (Time.Real < m_fNextLineAt) return;
        m_fNextLineAt = double.PositiveInfinity;
        _AttackUI.Activate(m_pRound.Lines.Count);
    }

    void EvMarkerEndMovingUp()
    {
        var (dino, top) = (SelectedDino, SelectedDino.PowerRanges._PowerRangeTop);
        m_pRound.RunOut(dino.BasePower, top);
        _AttackUI.ShowHit(m_pRound.Running, most: dino.TotalPower);
        EndLine();
        EventMarkerReachedTop.FastInvoke(top);
    }

    void EndLine()
    {
        _AttackUI._Marker.StopMoving();
        if (m_pRound.IsComplete) Ready(m_pRound.Values);
        else m_fNextLineAt = Time.Real + _DelayBtwAttacks;
    }
}
