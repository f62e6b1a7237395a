namespace Kroxy.UI;

/// <summary>
/// Spare: the game sets the <see cref="ScrollView.Offset"/>. Brings one thing in a scroll view to its middle.
/// </summary>
public static class UIExtensions
{
    /// <summary>The upright box around a rectangle, in the coordinates of another object.</summary>
    public static Rect TransformBoundsTo(this Transform? source, Transform target) =>
        source is not null && Matrix3x2.Invert(target.Matrix, out var back)
            ? source.Rect.Transformed(source.Matrix * back)
            : default;

    /// <summary>Pixels as a share of the way the view can scroll on an axis (0 across, 1 up); 0 if it cannot.</summary>
    public static float NormalizeScrollDistance(this ScrollView view, int axis, float distance) =>
        view.Range[axis] > 0 ? distance / view.Range[axis] : 0;

    /// <summary>The horizontal position that would centre the target. Nothing is moved.</summary>
    public static float GetScrollCenterHorizontalNormalizedPos(this ScrollView view, Transform target) =>
        Centring(view, target, 0, view.HorizontalPosition);

    /// <summary>Scrolls up or down at once so that the target is as near the middle as it can get.</summary>
    public static void ScrollCenterVerticalNormalizedPos(this ScrollView view, Transform target) =>
        view.VerticalPosition = Centring(view, target, 1, view.VerticalPosition);

    static float Centring(ScrollView view, Transform target, int axis, float position)
    {
        var way = view.Transform.Rect.Center - target.TransformBoundsTo(view.Transform).Center;
        return Maths.Clamp01(position - view.NormalizeScrollDistance(axis, way[axis]));
    }
}
