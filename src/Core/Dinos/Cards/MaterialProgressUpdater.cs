namespace Kroxy.Dinos;

/// <summary>Reveals a picture from the ground up, from the moment it is first shown.</summary>
public sealed class MaterialProgressUpdater : Component
{
    /// <summary>Without one, that of its own object.</summary>
    public Image? _Image;

    public float _Duration;
    public Curve _AnimationCurve = Curve.EaseInOut;

    /// <summary>A species that is rebuilt for the first time appears in this colour, and keeps its own a secret.</summary>
    public bool _IsFirstTime;

    public Color _FirstTimeColor = Color.White;

    float m_progress;

    protected override void OnStarted()
    {
        _Image ??= Object.Get<Image>();
        _Image?.FillMethod = FillMethod.Vertical;
        _Image?.Fill = 0;
    }

    protected override void Tick()
    {
        if (m_progress >= _Duration || _Image is null) return;
        m_progress = MathF.Min(m_progress + Time.Delta, _Duration);
        _Image.Fill = _AnimationCurve.Evaluate(m_progress / _Duration);
        _Image.Color = _IsFirstTime ? _FirstTimeColor : Color.White;
    }
}
