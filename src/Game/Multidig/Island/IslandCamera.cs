namespace Kroxy.Multidig;

/// <summary>
/// The eye over an island. It has all of it in view, whatever the window; the wheel takes it nearer, and then it follows finger
/// and arrow keys.
/// </summary>
public sealed class IslandCamera : Component
{
    /// <summary>The width of a window that has room for the controls beside the island, and what is then left above it.</summary>
    const float Broad = 1950, Margin = 44;

    /// <summary>From the middle of the screen to its upper edge, in units.</summary>
    const float Lowest = 9;

    /// <summary>The share of the way left that it covers in a second.</summary>
    const float FollowRate = 10;

    /// <summary>Two cells a stroke.</summary>
    static readonly (Key Key, Vector2 Way)[] Strokes =
        [(Key.Left, new(-3, 0)), (Key.Right, new(3, 0)), (Key.Up, new(0, 3)), (Key.Down, new(0, -3))];

    public Camera _Camera = null!;

    /// <summary>The pixels that the controls take below the island and, unless the window is broad, above it.</summary>
    public float _FootRoom, _HeadRoom;

    // 0 sees all of the island, and 1 is as near as it gets; the way is from where it sees most.
    float m_fNearness;
    Vector2 m_vWay;

    /// <summary>The island and the surf around it.</summary>
    public Rect Island
    {
        get;
        set
        {
            field = value;
            _Camera.HalfHeight = Height;
            Transform.Position = Target;
        }
    }

    public static bool IsBroad => Screen.Shown.Width > Broad;

    Rect Free => Rect.Between(
        Screen.Shown.Min + new Vector2(0, _FootRoom), Screen.Shown.Max - new Vector2(0, IsBroad ? Margin : _HeadRoom));
    float Highest => MathF.Max(Island.Width / Free.Width, Island.Height / Free.Height) * Screen.Height / 2;
    float Height => Maths.Lerp(Highest, MathF.Min(Lowest, Highest), m_fNearness);

    /// <summary>The more is in view, the less there is to look for beside it.</summary>
    Rect Room => Rect.Around(default, Island.Size * (1 - Height / Highest));

    Vector2 Target => Island.Center + m_vWay - (Free.Center - Screen.Center) * (2 * Height / Screen.Height);

    /// <summary>Moves by a way on the screen.</summary>
    public void Drag(Vector2 way) => Move(-way / _Camera.PixelsPerUnit);

    protected override void OnShown() => Gestures.Pinched += EvPinched;
    protected override void OnHidden() => Gestures.Pinched -= EvPinched;

    protected override void Tick()
    {
        foreach (var (key, way) in Strokes)
            if (KroxyGameInput.IsActive && !DialogManager.IsAnyOpen && Input.Take(key)) Move(way);
        float step = Time.Delta * FollowRate;
        Transform.Position = Vector2.Lerp(Transform.Position, Target, step);
        _Camera.HalfHeight = Maths.Lerp(_Camera.HalfHeight, Height, step);
    }

    void Move(Vector2 way) => m_vWay = Room.Clamp(m_vWay + way);

    // A wheel has no fingers to lift, so the view stays where it leaves it.
    void EvPinched(float spread)
    {
        if (!KroxyGameInput.IsActive || Highest <= Lowest) return;
        m_fNearness = Maths.Clamp01((Highest - Height / spread) / (Highest - Lowest));
        Move(default);
    }
}
