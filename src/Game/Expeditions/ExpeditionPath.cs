namespace Kroxy.Expeditions;

/// <summary>The dotted way to an island: out in the first half of a trip, and home in the second.</summary>
public sealed class ExpeditionPath : Component
{
    public RNS _Path = null!;
    public ObjectInOutGroup _Fader = null!;

    /// <summary>From home to the island.</summary>
    public ExpeditionPathDot[] _Dots = [];

    /// <summary>A glint that runs along the dots flown, one every so many seconds, and rests between two runs.</summary>
    public ParticleSystem _FxCompleted = null!;
    public float _TimeBtwDotFX = 0.1f, _WaitTimeAllDots = 1;

    /// <summary>Marks the last dot reached.</summary>
    public SceneObject _FXSelectedDot = null!;

    int m_nCurrent = -1, m_nGlints;
    float m_fGlintTimer;

    /// <summary>How far out the helicopter is, from 0 to 1, after this part of the trip.</summary>
    public static float DistanceAt(float t) => Maths.Clamp01(t <= 0.5f ? 2 * t : 1 - (t - 0.5f) * 2);

    public Vector2 GetPosition(float t) => _Path.GetPosition(DistanceAt(t));

    public void UpdateDistance(float t)
    {
        bool homeward = t > 0.5f;
        m_nCurrent = -1;
        for (int i = 0; i < _Dots.Length; i++)
        {
            bool reached = DistanceAt(t) >= _Dots[i]._Distance;
            if (reached) m_nCurrent = i;
            _Dots[i].Visible = reached || homeward;
            _Dots[i].IsCompleted = homeward && !reached;
        }
        _FXSelectedDot.SetActive(m_nCurrent >= 0);
        if (m_nCurrent >= 0) _FXSelectedDot.Transform.Position = _Dots[m_nCurrent].Transform.Position;
        Sweep(homeward);
    }

    void Sweep(bool homeward)
    {
        if ((m_fGlintTimer += Time.Delta) < _TimeBtwDotFX) return;
        int flown = homeward ? _Dots.Length - 1 - m_nCurrent : m_nCurrent + 1;
        if (m_nGlints >= flown)
        {
            (m_nGlints, m_fGlintTimer) = (0, -_WaitTimeAllDots);
            return;
        }
        _FxCompleted.Transform.Position = _Dots[homeward ? _Dots.Length - 1 - m_nGlints : m_nGlints].Transform.Position;
        _FxCompleted.Emit(1);
        (m_nGlints, m_fGlintTimer) = (m_nGlints + 1, 0);
    }
}

/// <summary>One dot of an <see cref="ExpeditionPath"/>.</summary>
public sealed class ExpeditionPathDot : Component
{
    /// <summary>Where on the path it lies, from 0 to 1.</summary>
    public float _Distance;

    public Image _Image = null!;
    public Color _ColorPointsNotCompleted = Color.White, _ColorPointsCompleted = Color.White;

    public bool Visible { set => Object.SetActive(value); }

    /// <summary>Passed on the way home too.</summary>
    public bool IsCompleted { set => _Image.Color = value ? _ColorPointsCompleted : _ColorPointsNotCompleted; }
}
