namespace Kroxy.Engine;

/// <summary>
/// A short film of objects, written as keys that begin with their time in seconds:
/// <c>new Clip("Open").Move(door, (0, 0, 0), (0.4f, 1, 0)).Turn(door, (0, 0), (0.4f, -90)).At(0.4f, lair.OnOpened)</c>.
/// In a copy of the objects it moves and calls the copies.
/// </summary>
public sealed class Clip(string name, float length = 0) : ITimeline
{
    readonly List<Track> m_vTracks = [];
    readonly List<(float Time, Action Call)> m_vMarkers = [];
    readonly List<Sprite> m_vSprites = [];

    public string Name => name;

    /// <summary>Seconds: as given, or up to the last key or marker if that is later.</summary>
    public float Length { get; private set; } = length;

    public bool Loop { get; set; }
    public float Speed { get; set; } = 1;

    /// <summary>The pictures that its frames show.</summary>
    public IReadOnlyList<Sprite> Sprites => m_vSprites;

    int ITimeline.MarkerCount => m_vMarkers.Count;

    public Clip Looping()
    {
        Loop = true;
        return this;
    }

    /// <summary>The place in the parent; for a piece of interface, the way from its anchors.</summary>
    public Clip Move(SceneObject target, params (float Time, float X, float Y)[] keys) =>
        Add(place => target.Transform.AnchoredPosition = place, Points(keys), Maths.LerpUnclamped);

    /// <summary>
    /// Moves what comes from beyond the edge of the screen, or goes there. In a broad window its way is so much longer, and
    /// nobody sees where it begins or ends.
    /// </summary>
    public Clip Cross(SceneObject target, params (float Time, float X, float Y)[] keys)
    {
        float left = keys.Min(key => key.X), right = keys.Max(key => key.X);
        return Add(place => target.Transform.AnchoredPosition = place with { X = AcrossWindow(target, place.X, left, right) },
            Points(keys), Maths.LerpUnclamped);
    }

    public Clip Turn(SceneObject target, params (float Time, float Degrees)[] keys) =>
        Set(degrees => target.Transform.Rotation = degrees, keys);

    public Clip Scale(SceneObject target, params (float Time, float Scale)[] keys) =>
        Set(scale => target.Transform.Scale = new(scale), keys);

    /// <summary>Scales width and height each by itself.</summary>
    public Clip Stretch(SceneObject target, params (float Time, float X, float Y)[] keys) =>
        Add(scale => target.Transform.Scale = scale, Points(keys), Maths.LerpUnclamped);

    public Clip Fade(Renderer target, params (float Time, float Alpha)[] keys) => Set(alpha => target.Alpha = alpha, keys);
    public Clip Fade(Group target, params (float Time, float Alpha)[] keys) => Set(alpha => target.Alpha = alpha, keys);

    public Clip Tint(Renderer target, params (float Time, Color Color)[] keys) =>
        Add(color => target.Color = color, keys, Color.Lerp);

    public Clip Active(SceneObject target, params (float Time, bool Active)[] keys) => Step(target.SetActive, keys);

    public Clip Frames(SpriteRenderer target, params (float Time, Sprite Sprite)[] keys) =>
        Frames(sprite => target.Sprite = sprite, keys);

    /// <summary>Frames for anything else that shows a picture.</summary>
    public Clip Frames(Action<Sprite> show, params (float Time, Sprite Sprite)[] keys)
    {
        m_vSprites.AddRange(keys.Select(key => key.Sprite));
        return Step(show, keys);
    }

    /// <summary>Sets any number, eased from key to key.</summary>
    public Clip Set(Action<float> set, params (float Time, float Value)[] keys) => Add(set, keys, Maths.LerpUnclamped);

    /// <summary>Sets any value, held from key to key.</summary>
    public Clip Step<T>(Action<T> set, params (float Time, T Value)[] keys) => Add(set, keys, null);

    /// <summary>Gives the track before it another way from key to key than easing in and out.</summary>
    public Clip Eased(Curve curve)
    {
        m_vTracks[^1].Ease = curve;
        return this;
    }

    /// <summary>A marker: the call is made exactly once in every pass, however long the frame was.</summary>
    public Clip At(float time, Action call)
    {
        m_vMarkers.Insert(m_vMarkers.FindLastIndex(marker => marker.Time <= time) + 1, (time, call));
        Length = MathF.Max(Length, time);
        return this;
    }

    /// <summary>Puts everything as it is at a moment of the clip; no marker is called.</summary>
    public void Sample(float time)
    {
        foreach (var track in m_vTracks) track.Apply(time);
    }

    float ITimeline.TimeOfMarker(int index) => m_vMarkers[index].Time;

    internal Action CallOfMarker(int index) => m_vMarkers[index].Call;

    /// <summary>The farther out, the farther it is stretched: in the middle of the screen all is as ever.</summary>
    static float AcrossWindow(SceneObject target, float x, float left, float right)
    {
        if (x == 0 || Camera.Main is not { } camera || Screen.Shown.Width < Screen.Width + 1) return x;
        float side = MathF.Sign(x), share = x / (x < 0 ? left : right), origin = target.Transform.Parent?.Position.X ?? 0;
        float beyond = (camera.View.Width - camera.ViewWidth) / 2 + side * (camera.View.Center.X - origin);
        return x + side * MathF.Max(beyond, 0) * share * share;
    }

    static (float, Vector2)[] Points((float Time, float X, float Y)[] keys) =>
        [.. keys.Select(key => (key.Time, new Vector2(key.X, key.Y)))];

    Clip Add<T>(Action<T> set, (float Time, T Value)[] keys, Func<T, T, float, T>? mix)
    {
        Length = MathF.Max(Length, keys.Max(key => key.Time));
        m_vTracks.Add(new Track<T>(set, [.. keys.OrderBy(key => key.Time)], mix));
        return this;
    }
}
