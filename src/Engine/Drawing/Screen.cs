namespace Kroxy.Engine;

/// <summary>The one screen the game sees, whatever the window's size: pixels from the lower left corner.</summary>
public static class Screen
{
    public const int Width = 750, Height = 1334;

    public static readonly Vector2 Size = new(Width, Height);
    public static readonly Vector2 Center = Size / 2;
    public static readonly Rect Rect = new(Vector2.Zero, Size);

    /// <summary>The window's own pixels. A game without a window has one that just holds the screen.</summary>
    public static Vector2 WindowSize { get; set; } = Size;

    /// <summary>The whole window in the screen's pixels: beside the screen, X is negative or beyond the width.</summary>
    public static Rect Window
    {
        get
        {
            var screen = Desk.PlaceOfScreen(WindowSize);
            float zoom = Height / screen.Height;
            return new(-screen.Min * zoom, WindowSize * zoom);
        }
    }

    /// <summary>What the world fills: the screen, or the whole of a broad window.</summary>
    public static Rect Shown => Camera.Main is { FillsWindow: true } && Window is var all && all.Height < Height + 1 ? all : Rect;

    /// <summary>Where the middle of an object appears, be it in the world or on a canvas.</summary>
    public static Vector2 PointOf(SceneObject shown)
    {
        var middle = shown.Transform.ToWorld(shown.Transform.Rect.Center);
        return shown.GetInParents<Canvas>() is null && Camera.Main is { } camera ? camera.WorldToScreen(middle) : middle;
    }
}
