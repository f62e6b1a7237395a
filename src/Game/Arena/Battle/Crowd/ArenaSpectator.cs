namespace Kroxy.Arena;

/// <summary>One of the crowd: finds a seat, cheers, and between battles goes out for a snack now and then.</summary>
public sealed class ArenaSpectator : Component
{
    public enum EState { SEARCHING_SEAT, SITTING, FURY, GOING_OUT, STAYING_OUT, RETURNING_TO_SEAT }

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

    public void Init(ArenaSpectatorsManager crowd)
    {
        (m_pCrowd, Bench, m_pGrumble) = (crowd, crowd.GetRandomFreeBench(), Dice.Pick(_AngryClips));
        (Transform.Position, m_fSpeed) = (crowd.GetRandomInitPostion(), Draw(_MinMaxSpeed));
        _Puppet.Figure = Dice.Pick(_HumanSprites);
        _Puppet.Transform.Scale = new(1, Draw(_HumanHeight));
    }

    public void EnterToArena() => StartRoutine(Visit());

    public void Cheer()
    {
        if (State == EState.SITTING) StartRoutine(Jump());
    }

    protected override void Tick() => _AngryFace.SetActive(Time.Real < m_fAngryUntil);

    static float Draw(RangedFloat range) => Dice.Range(range.minValue, range.maxValue);

    IEnumerator<Wait> Visit()
    {
        yield return Wait.For(GoTo(Bench));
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
            do yield return Wait.Seconds(Dice.Range(_MinMaxTimeGoingOut.Min, _MinMaxTimeGoingOut.Max));
            while (State != EState.SITTING || m_pCrowd.IsBattleRunning);
            yield return Wait.For(FetchSnack());
        }
    }

    IEnumerator<Wait> FetchSnack()
    {
        State = EState.GOING_OUT;
        yield return Wait.For(GoToAisle(m_pCrowd._Aisle.Y));
        yield return Wait.For(Walk(m_pCrowd.GetRandomInitPostion()));
        State = EState.STAYING_OUT;
        yield return Wait.RealSeconds(_TimeStayingOut);
        (_Item.Sprite, State) = (m_pCrowd.GetRandomHumanItem(), EState.RETURNING_TO_SEAT);
        yield return Wait.For(GoTo(Bench));
    }

    IEnumerator<Wait> Jump()
    {
        State = EState.FURY;
        yield return Wait.Seconds(Draw(_MinMaxDelayFuryReaction));
        _Puppet.Play("cheer");
        yield return Wait.Seconds(Draw(_MinMaxActiveTimeFuryReaction));
        SitDown();
    }

    void SitDown()
    {
        State = EState.SITTING;
        Face(m_pCrowd._Aisle);
        _Puppet.Play("sit");
        _Puppet.NormalizedTime = Dice.Value;
    }

    /// <summary>Nobody climbs over a board: every other row is reached by the aisle.</summary>
    IEnumerator<Wait> GoTo(ArenaSpectatorBench bench)
    {
        var seat = bench.Transform.Position;
        if (MathF.Abs(Transform.Position.Y - seat.Y) > 0.01f) yield return Wait.For(GoToAisle(seat.Y));
        Object.Sorting = bench._Sorting;
        yield return Wait.For(Walk(seat));
    }

    IEnumerator<Wait> GoToAisle(float height)
    {
        var aisle = m_pCrowd._Aisle + new Vector2(Dice.Range(-0.3f, 0.3f), 0);
        yield return Wait.For(Walk(aisle with { Y = MathF.Max(aisle.Y, Transform.Position.Y) }));
        Object.Sorting = new(SortingLayers.Zoo, ByHeight: true);
        yield return Wait.For(Walk(aisle with { Y = height }));
    }

    IEnumerator<Wait> Walk(Vector2 to)
    {
        Face(to);
        _Puppet.Keep("run");
        for (var at = Transform.Position; at != to; Transform.Position = at = Maths.MoveTowards(at, to, m_fSpeed * Time.Delta))
            yield return Wait.NextFrame;
    }

    void Face(Vector2 point) =>
        _Puppet.Transform.Scale = _Puppet.Transform.Scale with { X = point.X > Transform.Position.X ? -1 : 1 };
}
