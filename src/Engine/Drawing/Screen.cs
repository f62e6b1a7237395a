namespace Kroxy.Engine;

/// <summary>The one screen the game sees, whatever the window's size: pixels from the lower left corner.</summary>
public static class Screen
{
    public const int Width = 750, Height = 1334;

    public static readonly Vector2 Size = new(Width, Height);
    public static readonly Vector2 Center = Size / 2;
    public static readonly Rect Rect = new(Vector2.Zero, Size);

    /// <summary>Where the middle of an object appears, be it in the world or on a canvas.</summary>
    public static Vector2 PointOf(SceneObject shown)
    {
        var middle = shown.Transform.ToWorld(shown.Transform.Rect.Center);
        return shown.GetInParents<Canvas>() is null && Camera.Main is { } camera ? camera.WorldToScreen(middle) : middle;
    }
}
