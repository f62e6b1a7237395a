using SkiaSharp;

namespace Kroxy.Engine;

/// <summary>The margins of a picture that keep their size when it is stretched, in pixels.</summary>
public readonly record struct Slice(float Left, float Top, float Right, float Bottom);

/// <summary>A picture. Its measures are known at once; its pixels are painted in the background when they are wanted.</summary>
public sealed class Sprite : IShared
{
    readonly Action<SKCanvas> m_pPaint;

    /// <summary>A picture that code paints, on any thread, in pixels with y down from the picture's origin.</summary>
    public Sprite(string name, Rect bounds, Action<SKCanvas> paint, Slice slice = default) =>
        (Name, Bounds, m_pPaint, Slice) = (name, bounds, paint, slice);

    /// <summary>Plain white, to be tinted and stretched.</summary>
    public static Sprite White { get; } = new("white", new(0, 0, 4, 4), canvas => canvas.Clear(SKColors.White));

    public string Name { get; }

    /// <summary>What the picture covers, in pixels from its origin, y up.</summary>
    public Rect Bounds { get; }

    public Vector2 Size => Bounds.Size;
    public Slice Slice { get; }

    /// <summary>Lets content write "sheet;name" wherever a sprite is wanted.</summary>
    public static implicit operator Sprite(string address) => Pictures.Get(address);

    public override string ToString() => Name;

    internal void Paint(SKCanvas canvas) => m_pPaint(canvas);
}
