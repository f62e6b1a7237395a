namespace Kroxy.Engine;

/// <summary>Cuts off whatever its object and the children show or offer to the pointer outside of its rectangle.</summary>
public sealed class Mask : Component, IDrawScope
{
    internal static Rect Narrowed(in DrawState state, Transform window) =>
        state.Clip.Intersection(window.Rect.Transformed(window.Matrix * state.View));

    void IDrawScope.Apply(ref DrawState state) => state.Clip = Narrowed(state, Transform);
}
