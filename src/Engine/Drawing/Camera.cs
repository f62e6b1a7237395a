namespace Kroxy.Engine;

/// <summary>The eye on the world. Of several shown cameras, the one shown last looks.</summary>
public sealed class Camera : Component
{
    static readonly List<Camera> m_vShown = [];

    public static Camera? Main => m_vShown.Count > 0 ? m_vShown[^1] : null;

    /// <summary>How many units lie between the left and the right edge of the screen.</summary>
    public float ViewWidth { get; set; } = 6.16f;

    /// <summary>Units from the middle of the screen to its upper edge.</summary>
    public float HalfHeight
    {
        get => ViewWidth * Screen.Height / Screen.Width / 2;
        set => ViewWidth = value * 2 * Screen.Width / Screen.Height;
    }

    public Color Background { get; set; } = Color.Rgb(0xfffdf2);

    /// <summary>A bit for each <see cref="SceneObject.Layer"/> that can be tapped; 0 leaves only the interface.</summary>
    public int PointerMask { get; set; } = ~0;

    /// <summary>The picture of the world trembles by up to so many units to either side; the camera stays.</summary>
    public Vector2 Shake { get; set; }

    public float PixelsPerUnit => Screen.Width / ViewWidth;

    /// <summary>In a broad window, the world goes on to both sides of the screen.</summary>
    public bool FillsWindow { get; set; }

    /// <summary>The part of the world that is seen.</summary>
    public Rect View => Main == this ? Behind(Screen.Shown) : Middle;

    /// <summary>The part of the world behind the screen. What lies beside it in a broad window is seen, but not heard.</summary>
    public Rect Middle => Behind(Screen.Rect);

    /// <summary>From the world to the screen.</summary>
    public Matrix3x2 Matrix => Matrix3x2.CreateScale(PixelsPerUnit) with { Translation = WorldToScreen(Jolt) };

    /// <summary>Two quick waves that never fall into step.</summary>
    Vector2 Jolt => Shake * new Vector2(MathF.Sin(Time.Frame * 1.9f), MathF.Sin(Time.Frame * 2.7f));

    public Vector2 WorldToScreen(Vector2 world) => (world - Transform.Position) * PixelsPerUnit + Screen.Center;
    public Vector2 ScreenToWorld(Vector2 screen) => (screen - Screen.Center) / PixelsPerUnit + Transform.Position;

    Rect Behind(Rect part) => Rect.Between(ScreenToWorld(part.Min), ScreenToWorld(part.Max));

    protected override void OnShown() => m_vShown.Add(this);
    protected override void OnHidden() => m_vShown.Remove(this);
}
