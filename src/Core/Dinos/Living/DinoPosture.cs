namespace Kroxy.Dinos;

/// <summary>
/// Carries the figure of a dinosaur in its cage: sizes it, turns it over like the paper it is, lets it dangle from the
/// player's hand and fall from it, and keeps its shadow on the ground. The object's own position is the figure's grip.
/// </summary>
public sealed class DinoPosture : Component
{
    const float TurnsPerSecond = 7, Gravity = 22, GrowthPerSecond = 0.12f;

    /// <summary>The pendulum: how hard it swings back, how soon it calms down, and its degrees for each unit a second.</summary>
    const float Stiffness = 70, Damping = 6.5f, Lean = 5, MaxLean = 38;

    public DinoSizes _Sizes = null!;

    /// <summary>A swimmer has no ground to stand on: its position is the middle of its body.</summary>
    public bool _Floats;

    public SpriteRenderer? _ShadowSprite;

    public SortingGroup _Order = null!;
    public Template<ParticleSystem> _FxLanding = null!;

    KroxyParkCageDino? m_pDino;
    DinoGaze m_pGaze = null!;
    Vector2 m_vPrevPosition;
    float m_fSide, m_fHang, m_fFall, m_fSwing, m_fSwingSpeed;

    public float FigureScale { get; private set; } = 1;

    /// <summary>The side of a square as large as the body.</summary>
    public float Girth { get; private set; } = 1;

    /// <summary>The body at rest, around the dinosaur's position.</summary>
    public Rect Body { get; private set; }

    /// <summary>How far it must keep from the edges of the cage to be seen whole.</summary>
    public Vector2 Margin => new(Body.Right, _Floats ? Body.Top : 0);

    /// <summary>How far above the dinosaur's position the hand holds it when it is not lifted.</summary>
    public float GripHeight => Body.Bottom + Grip.Y;

    /// <summary>How high the hand has lifted it. Once let go, it falls.</summary>
    public float Lift { get; set; }

    /// <summary>How high it is in a hop of its own, which moves nothing but the picture.</summary>
    public float Hop { get; set; }

    /// <summary>Degrees by which the whole body noses upward.</summary>
    public float Pitch { get; set; }

    /// <summary>What its head follows.</summary>
    public KroxyParkCageDino? Watched { get; set; }

    Vector2 Grip => m_pDino!.Figure.Measures._Grip * FigureScale;
    float WantedSide => m_pDino!.LookDirection == KroxyParkCageDino.ELookDir.RIGHT ? -1 : 1;

    public void Init(KroxyParkCageDino dino)
    {
        (m_pDino, m_pGaze) = (dino, new(dino));
        dino.Figure.Object.Add<DinoTouchArea>();
        Resize(_Sizes.ScaleOf(dino));
        m_fSide = WantedSide;
        Place();
    }

    /// <summary>Puts an effect at the body's feet, as large as the body needs it.</summary>
    public ParticleSystem? Surround(Template<ParticleSystem>? template)
    {
        var effect = template?.Instantiate(m_pDino!._DinoRoot.Object);
        effect?.Transform.LocalPosition = new(0, Body.Bottom);
        effect?.Transform.Scale = new(MathF.Sqrt(Girth));
        return effect;
    }

    /// <summary>Lets the dinosaur give at the knees, and the dust fly.</summary>
    public void Land()
    {
        m_pDino!._Animator.Perform("land");
        _FxLanding.Instantiate(m_pDino.Object.Parent, m_pDino.Position).Transform.Scale = new(Girth * 0.8f);
    }

    protected override void OnHidden() => (Lift, m_fHang, m_fSwing, m_fSwingSpeed) = (0, 0, 0, 0);

    protected override void LateTick()
    {
        if (m_pDino is null) return;
        bool held = m_pDino._Animator.Grabbed;
        m_fSide = Maths.MoveTowards(m_fSide, WantedSide, 2 * TurnsPerSecond * Time.Delta);
        m_fHang = Maths.Lerp(m_fHang, held ? 1 : 0, 14 * Time.Delta);
        _Order.Override = held ? new Sorting(SortingLayers.Dragged) : null;
        Resize(Maths.MoveTowards(FigureScale, _Sizes.ScaleOf(m_pDino), FigureScale * GrowthPerSecond * Time.Delta));
        Fall(held);
        Swing(held);
        m_pGaze.Follow(Watched);
        Place();
    }

    void Resize(float scale)
    {
        var figure = m_pDino!.Figure;
        var size = figure.Measures._Size * scale;
        (FigureScale, Girth) = (scale, MathF.Sqrt(size.X * size.Y));
        Body = new(new(-size.X / 2, _Floats ? -size.Y / 2 : 0), size);
        figure.Transform.Scale = new(scale);
        figure.Transform.LocalPosition = -Grip;
    }

    void Fall(bool held)
    {
        m_fFall = held || Lift <= 0 ? 0 : m_fFall + Gravity * Time.Delta;
        if (m_fFall == 0) return;
        Lift = MathF.Max(0, Lift - m_fFall * Time.Delta);
        if (Lift == 0) Land();
    }

    void Swing(bool held)
    {
        float speed = (m_pDino!.Position.X - m_vPrevPosition.X) / Time.UnscaledDelta;
        float rest = held ? Math.Clamp(-speed * Lean, -MaxLean, MaxLean) : 0;
        m_vPrevPosition = m_pDino.Position;
        m_fSwingSpeed += ((rest - m_fSwing) * Stiffness - m_fSwingSpeed * Damping) * Time.Delta;
        m_fSwing += m_fSwingSpeed * Time.Delta;
    }

    void Place()
    {
        // In the hand the grip is right above the dinosaur's position; on the ground, the middle of the body is.
        float gripFromMiddle = (Grip.X - m_pDino!.Figure.Bounds.Center.X * FigureScale) * m_fSide;
        Transform.LocalPosition = new(gripFromMiddle * (1 - m_fHang), GripHeight + Lift + Hop);
        Transform.Rotation = m_fSwing * m_fHang - Pitch * m_fSide;
        Transform.Scale = new(MathF.Abs(m_fSide) < 0.1f ? 0.1f : m_fSide, 1);

        float nearness = 1 - (Lift + Hop + m_pDino._DinoRoot.LocalPosition.Y) / 7;
        _ShadowSprite?.Alpha = MathF.Max(0.2f, nearness);
        _ShadowSprite?.Transform.Scale = new Vector2(Body.Width * 0.7f, Girth * 0.85f) * MathF.Max(0, nearness);
        _ShadowSprite?.Transform.LocalPosition = new(-gripFromMiddle * m_fHang, 0);
    }
}
