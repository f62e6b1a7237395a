namespace Kroxy.Dinos;

/// <summary>
/// While a dinosaur is carried, all in its cage wear their levels. Those it could merge with glow, and the one that it
/// would merge with outshines them.
/// </summary>
public sealed class DinoMergeHint : Component
{
    const float TwinLight = 0.6f, BystanderSize = 0.72f, StepsPerSecond = 6;

    public Group _Glow = null!, _Badge = null!;
    public Text _Level = null!;
    public Color _TwinColor;

    float m_fLight, m_fBadge;

    public bool Glows => m_fLight > 0;

    KroxyParkCageDino Dino => field ??= Object.Get<KroxyParkCageDino>()!;

    protected override void LateTick()
    {
        var held = Dino is { IsActive: true, Cage: { } cage } ? cage.CarriedDino : null;
        if (held is null && m_fBadge == 0 && m_fLight == 0) return;

        bool isTwin = held is not null && Dino.Cage.CanMerge(held, Dino);
        Shine(Dino.SelectedToMerge ? 1 : isTwin ? TwinLight : 0);
        Wear(held is null ? 0 : Dino.SelectedToMerge ? 1.3f : isTwin || held == Dino ? 1 : BystanderSize);
    }

    void Shine(float wanted)
    {
        m_fLight = Maths.MoveTowards(m_fLight, wanted, StepsPerSecond * Time.Delta);
        _Glow.Object.SetActive(Glows);
        _Glow.Alpha = m_fLight / TwinLight;
        _Glow.Transform.LocalPosition = Dino.SpriteBounds.Center;
        _Glow.Transform.Scale = new(Dino._Posture.Girth * (0.25f + 0.6f * m_fLight));
        _Glow.Transform.Rotation += 80 * m_fLight * Time.Delta;
    }

    void Wear(float size)
    {
        m_fBadge = Maths.MoveTowards(m_fBadge, size, StepsPerSecond * Time.Delta);
        _Level.Set(Dino.Level);
        _Badge.Object.SetActive(m_fBadge > 0);
        _Badge.Tint = Color.Lerp(Color.White, _TwinColor, Maths.InverseLerp(BystanderSize, 1, m_fBadge));
        _Badge.Transform.Scale = new(m_fBadge);

        // On the haunch, where it hides no face and stays with one that lies down.
        _Badge.Transform.Position = Dino.Figure.Transform.ToWorld(Dino.Figure.Bounds.At(new(0.8f, 0.3f)));
    }
}
