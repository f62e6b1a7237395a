namespace Kroxy.Engine;

/// <summary>
/// The top of a piece of interface: a rectangle as large as the screen, below which one unit is one pixel. While it is
/// disabled, nothing on it is drawn or tapped.
/// </summary>
public sealed class Canvas : Component, IDrawScope
{
    /// <summary>Where a canvas lies unless it is told otherwise: above the whole world.</summary>
    public const int DefaultLayer = 100;

    /// <summary>Turns an object at the top of a scene into a canvas.</summary>
    public static SceneObject On(SceneObject root, Sorting? sorting = null)
    {
        root.Sorting = sorting ?? new(DefaultLayer);
        root.Transform.Size = Screen.Size;
        root.Transform.Position = Screen.Center;
        return root.Add<Canvas>().Object;
    }

    void IDrawScope.Apply(ref DrawState state) => (state.View, state.OnCanvas) = (Matrix3x2.Identity, true);
}
