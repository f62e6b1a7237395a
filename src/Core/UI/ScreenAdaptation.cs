namespace Kroxy.UI;

/// <summary>
/// Spare: the game's <see cref="Screen"/> always has the same size. Fits its rectangle to the screen, less a small margin
/// at the bottom.
/// </summary>
public sealed class SetCanvasBounds : Component
{
    const float BottomMargin = 10;

    protected override void OnStarted() =>
        (Transform.AnchorMin, Transform.AnchorMax) = (new(0, BottomMargin / Screen.Height), Vector2.One);
}

/// <summary>
/// Spare: the game uses <see cref="Camera.FillsWindow"/>. Gives the camera on its object a fixed width of view. The
/// screen is always narrow, so none is ever added.
/// </summary>
public sealed class FixedWidthAspect : Component
{
    /// <summary>Half the width, in world units.</summary>
    public float _Coef = 3.0804f;

    protected override void OnCreated()
    {
        if (Enabled && Object.Get<Camera>() is { Enabled: true } camera) camera.ViewWidth = 2 * _Coef;
    }
}
