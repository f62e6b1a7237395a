/*
 * Runs one spectator as a routine with no end of its own: Visit brings it in, looks for a bench
 * that is still free on arrival, then alternates between sitting and GoOut. Cheer starts a second
 * routine beside it, and State keeps the two apart, since both a cheer and a departure need
 * SITTING. Init has to come before EnterToArena, because the routine uses the crowd and the bench
 * chosen there.
 */
namespace Kroxy.Arena;

/// <summary>One of the crowd: finds a seat, cheers, and between battles goes out for a snack now and then.</summary>
public sealed class ArenaSpectator : Component
{
    /// <summary>As far as a handbag swings.</summary>
    const float Reach = 0.55f;

    public enum EState { SEARCHING_SEAT, SITTING, FURY, GOING_OUT, STAYING_OUT, REATUNING_TO_SEAT }

    public Puppet _Puppet = null!;
    public PuppetPiece _Item = null!;
    public SceneObject _AngryFace = null!;
    public string[] _HumanSprites = [];
    public AudioClip[] _AngryClips = [];

    public RangedFloat _MinMaxActiveTimeFuryReaction = new(1, 2), _MinMaxDelayFuryReaction = new(0.1f, 0.2f);
    public RangedFloat _HumanHeight = new(0.9f, 1.1f), _MinMaxSpeed = new(2.2f, 3.2f);
    public (int Min, int Max) _MinMaxTimeGoingOut = (30, 180);
    public float _TimeStayingOut = 2, _DelayHideAngryFace = 1;

    ArenaSpectatorsManager m_pCrowd = null!;
    AudioClip? m_pGrumble;
    float m_fSpeed;
    double m_fAngryUntil;

    public EState State { get; private set; }
    public ArenaSpectatorBench Bench { get; private set; } = null!;

    /// <summary>Who is back from a snack cheers the very next blow, fury or not.</summary>
    public bool IsEager { get; private set; }

    Vector2 Here => Transform.Position;
    Vector2 Gate => m_pCrowd.Beside(Here, m_pCrowd._Gate);
    Vector2 Edge => m_pCrowd.Beside(Here, m_pCrowd._Edge);

    public void Init(ArenaSpectatorsManager crowd)
    {
        (m_pCrowd, Bench, m_pGrumble) = (crowd, crowd.GetRandomFreeBench(), Dice.Pick(_AngryClips));
        Transform.Position = crowd.GetRandomInitPostion(near: Bench.Transform.Position);
        m_fSpeed = _MinMaxSpeed.GetRangeRandom();
        _Puppet.Figure = Dice.Pick(_HumanSprites);
        _Puppet.Transform.Scale = new(1, _HumanHeight.GetRangeRandom());
    }

    public void EnterToArena() => StartRoutine(Visit());

    public void Cheer()
    {
        if (State == EState.SITTING) StartRoutine(DelayStartFuryReaction());
    }

    protected override void Tick() => _AngryFace.SetActive(Time.Real < m_fAngryUntil);

    IEnumerator<Wait> Visit()
    {
        yield return Wait.For(ComeIn());
        // A bench is claimed only on arrival, so another spectator may have taken it during the
        // walk; hence the test after each walk.
        while (Bench.Occupied)
        {
            (Bench, m_fAngryUntil) = (m_pCrowd.GetRandomFreeBench(), Time.Real + _DelayHideAngryFace);
            KroxySfxManager.PlaySfx(m_pGrumble);
            yield return Wait.For(GoTo(Bench));
        }
        (Bench.Occupied, m_fAngryUntil) = (true, 0);

        while (true)
        {
            SitDown();
            // If the time runs out during a battle or a cheer, a whole new wait is drawn, 30 to
            // 180 seconds by default; the spectator doesn't leave as soon as the battle ends.
            do yield return Wait.Seconds(Dice.Range(_MinMaxTimeGoingOut.Min, _MinMaxTimeGoingOut.Max));
            while (State != EState.SITTING || m_pCrowd.IsBattleRunning);
            yield return Wait.For(GoOut());
        }
    }

    IEnumerator<Wait> GoOut()
    {
        State = EState.GOING_OUT;
        yield return Wait.For(Walk(Gate with { Y = Here.Y }, Gate));
        Object.Sorting = new(SortingLayers.Zoo, ByHeight: true);
        yield return Wait.For(Walk(Edge, m_pCrowd.GetRandomInitPostion(near: Here)));
        State = EState.STAYING_OUT;
        yield return Wait.RealSeconds(_TimeStayingOut);
        (_Item.Sprite, State) = (m_pCrowd.GetRandomHumanItem(), EState.REATUNING_TO_SEAT);
        yield return Wait.For(ComeIn());
        IsEager = true;
    }

    /// <summary>
    /// State turns to FURY before the first wait, so further cheers are ignored and Visit can't
    /// send the spectator out until SitDown.
    /// </summary>
    IEnumerator<Wait> DelayStartFuryReaction()
    {
        (State, IsEager) = (EState.FURY, false);
        yield return Wait.Seconds(_MinMaxDelayFuryReaction.GetRangeRandom());
        _Puppet.Play("cheer");
        yield return Wait.Seconds(_MinMaxActiveTimeFuryReaction.GetRangeRandom());
        SitDown();
    }

    void SitDown()
    {
        State = EState.SITTING;
        Face(m_pCrowd._Middle);
        _Puppet.Play("sit");
        _Puppet.NormalizedTime = Dice.Value;
    }

    IEnumerator<Wait> ComeIn()
    {
        yield return Wait.For(Walk(Edge, Gate));
        yield return Wait.For(GoTo(Bench));
    }

    /// <summary>Spectators climb over no board: every other row, and the other stand, is reached from its outer end.</summary>
    IEnumerator<Wait> GoTo(ArenaSpectatorBench bench)
    {
        var seat = bench.Transform.Position;
        var gate = m_pCrowd.Beside(seat, m_pCrowd._Gate);
        // From Y 2 to a seat at Y 3, the spectator walks out to the gate's X at Y 2, is set down
        // there at Y 3 and walks in. A seat in the same row behind the same gate is reached
        // directly.
        if (MathF.Abs(Here.Y - seat.Y) > 0.01f || gate != Gate)
        {
            yield return Wait.For(Walk(Gate with { Y = Here.Y }));
            Transform.Position = gate with { Y = seat.Y };
        }
        // Only now, after the jump: on the way out the spectator is still drawn with its old
        // sorting.
        Object.Sorting = bench._Sorting;
        yield return Wait.For(Walk(seat));
    }

    IEnumerator<Wait> Walk(params Vector2[] way)
    {
        _Puppet.Keep("run");
        foreach (var to in way)
        {
            Face(to.X);
            // The exact comparison relies on MoveTowards landing on the target itself. A way of no
            // length takes no frame.
            for (var at = Here; at != to; Transform.Position = at = Maths.MoveTowards(at, to, m_fSpeed * Time.Delta))
            {
                TurnAtEdge();
                yield return Wait.NextFrame;
            }
        }
        // TurnAtEdge narrows X alone, so Y still holds the full size to return to.
        Transform.Scale = new(Transform.Scale.Y);
    }

    /// <summary>A narrow window ends before the tower: who leaves it turns edge-on, as paper can, and is not cut off.</summary>
    void TurnAtEdge()
    {
        var view = Camera.Main!.View;
        float room = Math.Min(Here.X - view.Left, view.Right - Here.X);
        // With 0.275 left to the nearer side of the view the figure has half its width, with 0.55
        // or more all of it, and outside the view none.
        Transform.Scale = Transform.Scale with { X = Transform.Scale.Y * Maths.Clamp01(room / Reach) };
    }

    void Face(float x) => _Puppet.Transform.Scale = _Puppet.Transform.Scale with { X = x > Here.X ? -1 : 1 };
}
