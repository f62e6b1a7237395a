namespace Kroxy.Visitors;

/// <summary>
/// What is seen of a person. It watches how it is moved and acts accordingly: turns over like the paper it is, and walks or
/// runs just so fast that no foot slides. It fades in and out, since people come and go in plain view at the gate.
/// </summary>
public sealed class HumanFigure : Component
{
    const float FadeSeconds = 0.5f, TurnsPerSecond = 7;

    /// <summary>The legs' lengths that each gait covers in a second at its own pace, and the briskest pace of a walk.</summary>
    const float WalkStride = 2.52f, RunStride = 7, BriskWalk = 2;

    /// <summary>Whatever is faster, in units a second, has been put somewhere else.</summary>
    const float TopSpeed = 20;

    static readonly string[] Dances = ["dance_1", "dance_2", "dance_3"];

    /// <summary>Jumps and dances move this; the shadow stays on the ground.</summary>
    public Transform _Human = null!;

    public Transform _Shadow = null!;

    /// <summary>Two puppets on one object, of which one shows. Their pieces are the left and the right hand's load.</summary>
    public Puppet _Front = null!, _Back = null!;

    public Group _Group = null!;
    public HumanMood _Mood = null!;
    public BoxCollider? _Collider;

    /// <summary>The clip in which it spends every pause, if it has one of its own.</summary>
    public string? _Habit;

    Vector2 m_vPrevPosition;
    float m_fLegLength = 1, m_fSide = 1, m_fWantedSide = 1, m_fPosePace = 1;
    double m_fFadeBegin = double.MinValue;
    string? m_strPose;
    bool m_bVanishing;

    /// <summary>Units a second, as measured.</summary>
    public float Speed { get; private set; }

    public bool IsFrightened { get; set; }
    public bool ShowsBack { get => _Back.Enabled; set => (_Front.Enabled, _Back.Enabled) = (!value, value); }
    public Vector2 ShadowScale { set => _Shadow.Scale = value * (_Front.Bounds.Height * 0.42f); }
    public Sprite? LeftHand { get => _Front.Pieces[0].Sprite; set => _Front.Pieces[0].Sprite = _Back.Pieces[0].Sprite = value; }
    public Sprite? RightHand { get => _Front.Pieces[1].Sprite; set => _Front.Pieces[1].Sprite = _Back.Pieces[1].Sprite = value; }

    public void Wear(KroxyHumanGenderSO look)
    {
        (_Front.Figure, _Back.Figure, ShowsBack) = (look.Front.Name, look.Back.Name, false);
        var joints = Pictures.PartsOf(look.Front.Name).ToDictionary(part => part.Name, part => part.Pivot);
        m_fLegLength = joints["leg_near"].Y / _Front.PixelsPerUnit;
        foreach (var hand in _Front.Pieces.Concat(_Back.Pieces)) hand.Position = joints[hand.Part] * new Vector2(1, 0.56f);
        float height = _Front.Bounds.Top;
        _Mood.Transform.LocalPosition = new(0, height - 0.04f);
        _Collider?.Box = new(-0.36f, 0, 0.72f, height);
        ShadowScale = Vector2.One;
        Pictures.Order(Object);
    }

    /// <summary>The clip in which it stands still from now on; with none it just stands, or eats.</summary>
    public void Pose(string? clip, float pace = 1) => (m_strPose, m_fPosePace) = (clip, pace);

    /// <summary>The dances are written to two beats a second.</summary>
    public void Dance(int style, float beatsPerSecond) => Pose(Dances[style % Dances.Length], beatsPerSecond / 2);

    public void FadeIn() => (m_fFadeBegin, _Group.Alpha) = (Time.Unscaled, 0);

    /// <summary>Outlives its person by a moment.</summary>
    public void FadeOut(SceneObject? heir)
    {
        if (!IsShown) return;
        Object.SetParent(heir);
        (m_bVanishing, m_fFadeBegin, _Group.TakesPointer) = (true, Time.Unscaled, false);
    }

    protected override void OnShown()
    {
        m_vPrevPosition = Transform.Position;
        Sort(m_vPrevPosition);
    }

    protected override void LateTick()
    {
        var position = Transform.Position;
        if (Time.Delta > 0) Follow((position - m_vPrevPosition) / Time.Delta);
        m_vPrevPosition = position;
        Sort(position);
        Act(ShowsBack ? _Back : _Front);

        float faded = Maths.Clamp01((float)Math.Min(Time.Unscaled - m_fFadeBegin, 1) / FadeSeconds);
        _Group.Alpha = m_bVanishing ? 1 - faded : faded;
        if (m_bVanishing && faded >= 1) Destroy(Object);
    }

    // On the paving people are in front of the fences, on a lawn behind them.
    void Sort(Vector2 position) =>
        Object.Sorting = new(position.Y < 0 ? SortingLayers.Visitors : SortingLayers.Zoo, ByHeight: true);

    void Follow(Vector2 velocity)
    {
        if (velocity.Length() is var speed and < TopSpeed)
        {
            Speed = Maths.Lerp(Speed, speed, 20 * Time.Delta);
            if (MathF.Abs(velocity.X) > 0.15f) m_fWantedSide = velocity.X > 0 ? -1 : 1;
        }
        m_fSide = Maths.MoveTowards(m_fSide, m_fWantedSide, 2 * TurnsPerSecond * Time.Delta);
        _Front.Transform.Scale = new(MathF.Abs(m_fSide) < 0.1f ? 0.1f : m_fSide, 1);
    }

    void Act(Puppet puppet)
    {
        float walk = Speed / (WalkStride * m_fLegLength);
        var (clip, pace) =
            Speed < 0.06f ? (m_strPose ?? _Habit ?? (LeftHand is null ? "idle" : "eat"), m_fPosePace)
            : walk <= BriskWalk * (puppet.Clip == "walk" ? 1.1f : 0.9f) ? ("walk", walk)
            : (IsFrightened ? "scared_run" : "run", MathF.Min(Speed / (RunStride * m_fLegLength), 2.2f));
        puppet.Keep(clip);
        puppet.Speed = pace;
    }
}
