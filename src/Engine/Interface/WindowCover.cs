namespace Kroxy.Engine;

/// <summary>Lays a piece of interface over the whole window, also over the desk beside the screen.</summary>
public sealed class WindowCover : Component, IDrawScope
{
    void IDrawScope.Apply(ref DrawState state) => state.Clip = Screen.Window;

    protected override void Arrange()
    {
        var window = Screen.Window;
        (Transform.Size, Transform.Position) = (window.Size, window.Center);
    }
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
