namespace Kroxy.Multidig;

/// <summary>The eye over an island. It follows finger and arrow keys, and the wheel takes it higher to see more.</summary>
public sealed class IslandCamera : Component
{
    /// <summary>From the middle of the screen to its upper edge, in units.</summary>
    public const float Lowest = 12, Highest = 20;

    /// <summary>The share of the way left that it covers in a second.</summary>
    const float FollowRate = 10;

    /// <summary>Two cells a stroke.</summary>
    static readonly (Key Key, Vector2 Way)[] Strokes =
        [(Key.Left, new(-3, 0)), (Key.Right, new(3, 0)), (Key.Up, new(0, 3)), (Key.Down, new(0, -3))];

    public Camera _Camera = null!;

    float m_fHeight = Lowest;
    Vector2 m_vTarget;

    /// <summary>How far the middle of the view can be moved from the lowest height.</summary>
    public Rect Bounds
    {
        get;
        set
        {
            field = value;
            Transform.Position = m_vTarget = value.Center;
        }
    }

    /// <summary>The more is in view, the less there is to look for beside it.</summary>
    Rect Room => Rect.Around(Bounds.Center, Bounds.Size * MathF.Pow(Lowest / m_fHeight, 2));

    /// <summary>Moves by a way on the screen.</summary>
    public void Drag(Vector2 way) => m_vTarget = Room.Clamp(m_vTarget - way / _Camera.PixelsPerUnit);

    protected override void OnShown() => Gestures.Pinched += EvPinched;
    protected override void OnHidden() => Gestures.Pinched -= EvPinched;

    protected override void Tick()
    {
        foreach (var (key, way) in Strokes)
            if (KroxyGameInput.IsActive && Input.Take(key)) m_vTarget = Room.Clamp(m_vTarget + way);
        float step = Time.Delta * FollowRate;
        Transform.Position = Vector2.Lerp(Transform.Position, m_vTarget, step);
        _Camera.HalfHeight = Maths.Lerp(_Camera.HalfHeight, m_fHeight, step);
    }

    // A wheel has no fingers to lift, so the view stays where it leaves it.
    void EvPinched(float spread)
    {
        if (!KroxyGameInput.IsActive) return;
        m_fHeight = Math.Clamp(m_fHeight / spread, Lowest, Highest);
        m_vTarget = Room.Clamp(m_vTarget);
    }
}
