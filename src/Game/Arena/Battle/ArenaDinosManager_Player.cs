/*
 * Gathers the player's round line by line and saves what the battle did to the team. Collect
 * begins the round and starts the first line; taps and a marker that runs out both feed Round and
 * show the hit. EndLine then either hands the finished values to Ready or sets the moment at which
 * Tick starts the next line. All delays are in real time, so slow motion does not stretch them.
 */
using static Kroxy.Arena.ArenaHitData;

namespace Kroxy.Arena;

/// <summary>The player's side: it collects its round on the timing bar.</summary>
public sealed class ArenaDinosManager_Player : BattleSide
{
    public QelEvent<ArenaDinoPowerRange> EventAttackUIPressed, EventMarkerReachedTop;

    public ArenaAttackUI _AttackUI = null!;

    /// <summary>Real seconds between two lines, and at least between two taps.</summary>
    public float _DelayBtwAttacks = 0.1f, _DelayBtwHits = 0.1f;

    /// <summary>
    /// The start values let the first tap through and mean that no line is waiting.
    /// </summary>
    double m_fLastHitTime = double.NegativeInfinity, m_fNextLineAt = double.PositiveInfinity;

    public TimingRound Round { get; } = new();

    public override bool AreValuesFlying => _AttackUI.AreValuesFlying;

    public override void Halt()
    {
        base.Halt();
        // Without this, a line already scheduled would still start after the halt.
        m_fNextLineAt = double.PositiveInfinity;
        _AttackUI.Hide();
    }

    /// <summary>A tap counts only while the marker runs.</summary>
    public void Tap(EAttackType kind)
    {
        // With a delay of 0.1, a tap at 5.00 counts, one at 5.06 is dropped, and one at 5.12
        // counts again.
        if (_AttackUI.GetCurrentPowerRange() is not { } range || Time.Real - m_fLastHitTime < _DelayBtwHits) return;
        m_fLastHitTime = Time.Real;

        // The count of lines is taken before the tap, because its growth is the sign that this tap
        // finished the line.
        var (dino, line, guards) = (SelectedDino, Round.Lines.Count, kind == EAttackType.DEFENSE);
        float pathPos = _AttackUI._Marker.SeenPathPos;
        Round.Tap(kind, guards ? dino.BaseDefense : dino.CurrentPower, range, pathPos);
        _AttackUI.ShowHit(Round.Running, most: guards ? dino.TotalDefense : dino.TotalPower, pathPos);
        if (Round.Lines.Count > line) EndLine(pathPos);
        EventAttackUIPressed.FastInvoke(range);
    }

    public void ForceWin()
    {
        const int decidingPower = 1000;
        // All three are needed: taps use CurrentPower, a marker that runs out uses BasePower, and
        // TotalPower is the most that the display reckons with.
        foreach (var dino in _Dinos) dino.BasePower = dino.CurrentPower = dino.TotalPower = decidingPower;
    }

    /// <summary>The team counts as beaten until it has won.</summary>
    public void SaveAsKilled()
    {
        foreach (var dino in _Dinos.Where(dino => dino.CanFight)) dino.SaveAsKilled();
    }

    /// <summary>Only those who still stand after a win are fit, and stay in the team. A friend's blows hurt nobody.</summary>
    public void SaveResult(bool won, bool amongFriends = false)
    {
        // If places 0 and 2 stand after a win and 1 has fallen, 0 and 2 are saved as alive and 1
        // is forgotten. After a loss all are forgotten, unless among friends. A place without data
        // is forgotten in any case.
        foreach (var (place, dino) in _Dinos.Index())
            if (dino.Data is not null && (amongFriends || (won && dino.CanFight))) dino.SaveAsAlive();
            else TeamBook.Forget(place);
    }

    public override void FlyValues() =>
        _AttackUI.FlyValues(Round.Lines, Marks._RootCollectedPower.Object, Marks._RootCollectedDefense.Object);

    protected override void Collect(ArenaDino dino)
    {
        Round.Begin(dino.NumAttacksPerRound, dino.ArenaDinoLevelSettings._NumHitsPerAttack);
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
        // The count of finished lines is also the index of the next: after the first line it is 1.
        _AttackUI.Activate(Round.Lines.Count);
    }

    void EvMarkerEndMovingUp()
    {
        var (dino, top) = (SelectedDino, SelectedDino.PowerRanges._PowerRangeTop);
        Round.RunOut(dino.BasePower, top);
        _AttackUI.ShowHit(Round.Running, most: dino.TotalPower, pathPos: 1);
        // Unlike a tap, which may leave the line running, reaching the top ends it at once.
        EndLine(pathPos: 1);
        EventMarkerReachedTop.FastInvoke(top);
    }

    void EndLine(float pathPos)
    {
        _AttackUI._Marker.StopMoving();
        _AttackUI._Marker.Place(pathPos);
        if (Round.IsComplete) Ready(Round.Values);
        else m_fNextLineAt = Time.Real + _DelayBtwAttacks;
    }
}
