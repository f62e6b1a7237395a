namespace Kroxy.Engine;

/// <summary>Shows what a press would do: by the pointer's shape, and by lifting the thing under it a little.</summary>
public static class Hover
{
    const float MostGrowth = 0.06f, MostPixels = 16, LiftSeconds = 0.1f;

    static SceneObject? m_pHit, m_pHolder;
    static bool m_bCarrying;
    static double m_fSince;

    public static PointerShape Shape =>
        m_bCarrying ? PointerShape.Fist
        : Holder?.Get<IPointerShape>() is { } own ? own.Shape
        : Input.Pointer is { IsDown: true, HasMoved: true } ? PointerShape.Fist
        : Holder is null ? PointerShape.Arrow
        : CanBeCarried(Holder) ? PointerShape.Open
        : PointerShape.Hand;

    /// <summary>The object that is drawn larger just now, with all below it.</summary>
    public static SceneObject? Lifted => Input.Pointer.IsDown || Holder is not { } holder || !Lifts(holder) ? null : holder;

    static SceneObject? Holder => m_pHolder is { IsAlive: true, IsActive: true } ? m_pHolder : null;

    /// <summary>A press keeps the shape with which it began, wherever it goes.</summary>
    internal static void Over(SceneObject? hit, SceneObject? holder)
    {
        if (Input.Pointer.IsDown) return;
        if (holder != m_pHolder) m_fSince = Time.Unscaled;
        (m_pHit, m_pHolder) = (hit, holder);
    }

    internal static void Press() => m_bCarrying = CanBeCarried(Holder);
    internal static void Release() => m_bCarrying = false;

    /// <summary>Things in the world grow from their feet, and large ones by no more pixels than small ones.</summary>
    internal static Matrix3x2 Lift(in DrawState state)
    {
        var hit = m_pHit!;
        var area = hit.Get<Collider>()?.WorldBounds ?? hit.Transform.Rect.Transformed(hit.Transform.Matrix);
        var pixels = area.Transformed(state.View).Size;
        if (pixels.X >= Screen.Width) return state.View;
        float growth = MathF.Min(MostGrowth, MostPixels / MathF.Max(pixels.X, pixels.Y));
        growth *= Maths.SmoothStep(Maths.Clamp01((float)(Time.Unscaled - m_fSince) / LiftSeconds));
        var fixedPoint = state.OnCanvas ? area.Center : area.Center with { Y = area.Bottom };
        return Matrix3x2.CreateScale(1 + growth, fixedPoint) * state.View;
    }

    static bool CanBeCarried(SceneObject? holder) => holder?.Get<IPointerCarry>() is { CanBeCarried: true };

    static bool Lifts(SceneObject holder) => holder.Get<IPointerShape>() is null
        && (holder.Get<IPointerClick>() is not null || CanBeCarried(holder) || holder.GetInParents<Canvas>() is null);
}
