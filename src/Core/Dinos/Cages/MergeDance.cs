namespace Kroxy.Dinos;

/// <summary>Doubles of two merging dinosaurs: they spring apart, whirl around each other and vanish into a light.</summary>
public sealed class MergeDance : Component
{
    const float Turns = 1.5f;

    // By the progress of the merge. Nothing happens in its last tenth: that is the held breath before the burst.
    static readonly Curve Whirl = new(new(0.12f, 0), new(0.86f, 1, 3.2f, 3.2f));
    static readonly Curve Apart = Curve.Through((0.15f, 1), (0.5f, 0.85f), (0.86f, 0));
    static readonly Curve Size = Curve.Through((0.4f, 1), (0.7f, 0.7f), (0.86f, 0));
    static readonly Curve Light = Curve.Through((0, 0.5f), (0.55f, 1.1f), (0.8f, 1.7f), (0.9f, 0.5f), (1, 0.4f));

    public KroxyParkMergingDinoFX _Effect = null!;

    /// <summary>What they are drawn into.</summary>
    public Transform _Light = null!;

    /// <summary>Kept on the screen along with the two when they merge at the cage's edge.</summary>
    public Transform _Bar = null!;

    readonly List<Dancer> m_vDancers = [];
    Vector2 m_vInward, m_vLightPlace;
    float m_fRadius;

    public void Begin()
    {
        var (held, partner) = _Effect.MergeData;
        bool heldIsRight = held.Position.X > partner.Position.X;
        AddDancer(held, heldIsRight ? 1 : -1);
        AddDancer(partner, heldIsRight ? -1 : 1);

        float x = held.LocalPosition.X, reach = MathF.Max(0, held.Cage._MoveQuadSize.X - 2 * m_fRadius);
        m_vInward = new(Math.Clamp(x, -reach, reach) - x, 0);
        m_vLightPlace = _Light.LocalPosition;
        _Bar.LocalPosition += m_vInward;
        Animate();
    }

    protected override void Animate()
    {
        float progress = _Effect.Progress, entered = Curve.EaseOut.Evaluate(_Effect._ProgressBarInOut.NormalizedTime);
        if (progress >= 1)
        {
            Object.SetActive(false);
            return;
        }
        _Light.LocalPosition = m_vLightPlace + m_vInward * Apart.Evaluate(progress);
        _Light.Scale = new(Light.Evaluate(progress) * entered);
        foreach (var dancer in m_vDancers) Move(dancer, progress, entered);
    }

    void AddDancer(KroxyParkCageDino dino, int side)
    {
        var original = dino.Object.GetInChildren<DinoFigure>(includeInactive: true)!;
        var figure = DinoFigure.Make(dino.DinoData, dino.Level, Object, dino.IsSpecial)!;
        float scale = MathF.Abs(original.Transform.WorldScale.Y);
        figure._Puppet.Play("happy");
        m_fRadius = Math.Clamp(figure.Bounds.Width * scale * 0.55f, 0.65f, 1.3f);
        m_vDancers.Add(new(figure, Transform.ToLocal(original.Transform.Position), scale, side));
    }

    void Move(Dancer dancer, float progress, float entered)
    {
        var (depth, across) = float.SinCosPi(2 * Turns * Whirl.Evaluate(progress));
        var orbit = new Vector2(across, 0.3f * depth) * (dancer.Side * m_fRadius * Apart.Evaluate(progress));
        float scale = dancer.Scale * Size.Evaluate(progress);
        var figure = dancer.Figure;
        var feet = _Light.LocalPosition + orbit - new Vector2(0, MathF.Min(figure.Bounds.Height * scale / 2, m_vLightPlace.Y));
        figure.Transform.LocalPosition = Maths.Lerp(dancer.Start, feet, entered);
        figure.Transform.Scale = new(scale);
        figure.FacesRight = across * dancer.Side < 0;
        figure.Object.Sorting = new(SortingLayers.Spotlight, depth * dancer.Side < 0 ? 2 : 1);
    }

    /// <param name="Side">1 for the one that begins on the right, -1 for the other.</param>
    sealed record Dancer(DinoFigure Figure, Vector2 Start, float Scale, int Side);
}
