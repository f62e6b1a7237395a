namespace Kroxy.Engine;

/// <summary>
/// The screen that the game is laid out on, whatever the window's size: pixels from the lower left corner. A broad window
/// goes on to both sides of it, where X is negative or beyond the width.
/// </summary>
public static class Screen
{
    public const int Width = 750, Height = 1334;

    public static readonly Vector2 Size = new(Width, Height);
    public static readonly Vector2 Center = Size / 2;
    public static readonly Rect Rect = new(Vector2.Zero, Size);

    /// <summary>More than a monitor of 32:9 shows. Beyond it the world ends, however flat a window is dragged.</summary>
    const float WorldWidth = 4800;

    /// <summary>The window's own pixels. A game without a window plays as if in one that just holds the screen.</summary>
    public static Vector2 WindowSize { get; set => field = Vector2.Max(value, Vector2.One); } = Size;

    /// <summary>The whole window.</summary>
    public static Rect Window
    {
        get
        {
            var screen = Desk.PlaceOfScreen(WindowSize);
            float zoom = Height / screen.Height;
            return new(-screen.Min * zoom, WindowSize * zoom);
        }
    }

    /// <summary>Whether the window is narrower than the screen, above and below which the desk is then always in view.</summary>
    public static bool IsNarrow => WindowSize.X / WindowSize.Y * (Height + 1) < Width;

    /// <summary>What the world fills: the screen, or a broad window.</summary>
    public static Rect Shown
    {
        get
        {
            if (Camera.Main is not { FillsWindow: true } || IsNarrow) return Rect;
            var window = Window;
            return window.Width <= WorldWidth ? window : Rect.Around(window.Center, window.Size with { X = WorldWidth });
        }
    }

    /// <summary>Where the middle of an object appears, be it in the world or on a canvas.</summary>
    public static Vector2 PointOf(SceneObject shown)
    {
        var middle = shown.Transform.ToWorld(shown.Transform.Rect.Center);
        return shown.GetInParents<Canvas>() is null && Camera.Main is { } camera ? camera.WorldToScreen(middle) : middle;
    }
}
