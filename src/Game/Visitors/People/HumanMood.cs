namespace Kroxy.Visitors;

/// <summary>The bubble over somebody's head. It swells from its tip, stays a while and shrinks away.</summary>
public sealed class HumanMood : Component
{
    const float PopSeconds = 0.25f;

    public SpriteRenderer _Icon = null!;

    /// <summary>Lies behind an icon that is no bubble itself, such as a snack.</summary>
    public SpriteRenderer _Bubble = null!;

    /// <summary>The sheet of the icons that are bubbles themselves.</summary>
    public string _Sheet = "";

    double m_fBegin, m_fEnd;

    public Sprite? Icon => Object.IsActiveSelf && Time.Game < m_fEnd ? _Icon.Sprite : null;

    public void Show(Sprite icon, float seconds)
    {
        _Bubble.Enabled = !icon.Name.StartsWith(_Sheet, StringComparison.Ordinal);
        _Icon.Sprite = icon;
        _Icon.PixelsPerUnit = MathF.Max(icon.Size.X, icon.Size.Y) / (_Bubble.Enabled ? 0.4f : 0.64f);
        (m_fBegin, m_fEnd, Transform.Scale) = (Time.Game, Time.Game + seconds, Vector2.Zero);
        Object.SetActive(true);
    }

    public void Hide() => Object.SetActive(false);

    protected override void LateTick()
    {
        float shown = (float)(Time.Game - m_fBegin), left = (float)(m_fEnd - Time.Game);
        Transform.Scale = new(Curve.Overshoot.Evaluate(MathF.Min(shown, left) / PopSeconds));
        if (left <= 0) Hide();
    }
}
