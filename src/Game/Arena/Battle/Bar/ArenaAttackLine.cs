namespace Kroxy.Arena;

/// <summary>One line of the timing bar: its ranges, the marks of the taps on it, and the bubble with what it is worth.</summary>
public sealed class ArenaAttackLine : Component
{
    public ArenaRangeStrip _PowerRangesAttackSlot = null!;

    /// <summary>Underlines what the marker has passed.</summary>
    public Image _FillAttackSlot = null!;

    public Color _InitFillLineColor = Color.White;
    public ObjectInOutGroup _Activated = null!;
    public ParticleSystem _FxActivated = null!;

    /// <summary>As many as a line can take taps.</summary>
    public ObjectInOutGroup[] _HitMarkers = [];

    /// <summary>Says in the empty bubble's place how many taps the line takes, if that is more than one.</summary>
    public Text _NumHits = null!;

    public ObjectInOutGroup _Bubble = null!;
    public Image _AttackTypeIcon = null!;
    public Sprite _AttackTypeIconDamage = null!, _AttackTypeIconDefense = null!;
    public Text _CollectedPowerValue = null!;
    public float _CollectedPowerInitScale = 1, _CollectedPowerMaxScale = 1;

    /// <summary>Trails behind the bubble while it flies.</summary>
    public ParticleSystem _FxCollected = null!;

    public float _FlightSeconds = 0.45f;

    int m_nHits;
    float m_fFlown;
    Vector2 m_vFrom, m_vTo;

    public bool IsFlying { get; private set; }

    public Vector2 PointAt(float pathPos) =>
        _PowerRangesAttackSlot.Transform.ToWorld(_PowerRangesAttackSlot.Transform.Rect.At(new(pathPos, 0.5f)));

    /// <summary>Leaves only the ranges, in the shade.</summary>
    public void Init(ArenaDinoSettings.LevelSettings level)
    {
        _PowerRangesAttackSlot._Ranges = level._PowerRanges;
        _NumHits.Set(level._NumHitsPerAttack);
        _NumHits.Enabled = level._NumHitsPerAttack > 1;
        (m_nHits, _FillAttackSlot.Fill, _FillAttackSlot.Color, IsFlying) = (0, 0, _InitFillLineColor, false);
        _Activated.SetStateOut();
        _Bubble.SetStateOut();
        _Bubble.Transform.AnchoredPosition = default;
        foreach (var mark in _HitMarkers) mark.SetStateOut();
    }

    public void Activate()
    {
        _Activated.StartTransitionIn();
        _FxActivated.Play();
    }

    public void ShowHit(ArenaHitData hit, int most, float pathPos, Color color)
    {
        var mark = _HitMarkers[m_nHits++ % _HitMarkers.Length];
        mark.Transform.Position = PointAt(pathPos);
        mark.Replay();
        _FillAttackSlot.Color = color;

        _Bubble.SetStateOut();
        if (hit._HitValue < 1) return;
        _CollectedPowerValue.Set(hit._HitValue);
        _AttackTypeIcon.Sprite =
            hit._AttackType == ArenaHitData.EAttackType.DAMAGE ? _AttackTypeIconDamage : _AttackTypeIconDefense;
        _AttackTypeIcon.Transform.Scale =
            new(Maths.Lerp(_CollectedPowerInitScale, _CollectedPowerMaxScale, (float)hit._HitValue / Math.Max(most, 1)));
        _Bubble.StartTransitionIn();
    }

    public void FlyTo(Vector2 point)
    {
        (m_vFrom, m_vTo, m_fFlown, IsFlying) = (_Bubble.Transform.Position, point, 0, true);
        _FxCollected.Play();
    }

    protected override void Tick()
    {
        if (!IsFlying) return;
        m_fFlown = Maths.Clamp01(m_fFlown + Time.Delta / _FlightSeconds);
        _Bubble.Transform.Position = m_vFrom + (m_vTo - m_vFrom) * new Vector2(m_fFlown * m_fFlown, Maths.SmoothStep(m_fFlown));
        _FxCollected.Transform.Position = _Bubble.Transform.Position;
        IsFlying = m_fFlown < 1;
        if (!IsFlying) _Bubble.SetStateOut();
    }
}
