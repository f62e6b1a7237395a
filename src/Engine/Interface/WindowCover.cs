namespace Kroxy.Engine;

/// <summary>Lays a piece of interface over the whole window, also over the desk beside the screen.</summary>
public sealed class WindowCover : Component, IDrawScope
{
    /// <summary>For what hides one screen until the next is there: a frame that both of them have stays in view.</summary>
    public bool SparesFrame { get; set; }

    Rect Place => SparesFrame && Screen.IsNarrow ? Screen.Rect : Screen.Window;

    void IDrawScope.Apply(ref DrawState state) => state.Clip = Place;

    protected override void Arrange() => (Transform.Size, Transform.Position) = (Place.Size, Place.Center);
}

/// <summary>Lets an object's parts reach beyond the frame of the screen, up to the window's edges.</summary>
public sealed class Unframed : Component, IDrawScope
{
    void IDrawScope.Apply(ref DrawState state) => state.Clip = Screen.Window;
}

/// <summary>Keeps an object's parts within the frame, also among others that reach beyond it.</summary>
public sealed class Framed : Component, IDrawScope
{
    void IDrawScope.Apply(ref DrawState state) => state.Clip = Screen.Shown;
}

/// <summary>Holds on to the edges of what the world fills: the screen, or a broad window.</summary>
public sealed class ShownBounds : Component
{
    protected override void Arrange()
    {
        var shown = Screen.Shown;
        (Transform.Size, Transform.Position) = (shown.Size, shown.Center);
    }
}
