using SkiaSharp;

namespace Kroxy.Engine;

/// <summary>The margins of a picture that keep their size when it is stretched, in pixels.</summary>
public readonly record struct Slice(float Left, float Top, float Right, float Bottom);

/// <summary>A picture. Its measures are known at once; its pixels are painted in the background when they are wanted.</summary>
public sealed class Sprite : IShared
{
    public const int FinestDetail = 3;

    const float SketchDetail = 1 / 8f;

    readonly Action<SKCanvas> m_pPaint;
    Sprite?[]? m_vFiner;

    /// <summary>A picture that code paints, on any thread, in pixels with y down from the picture's origin.</summary>
    public Sprite(string name, Rect bounds, Action<SKCanvas> paint, Slice slice = default) =>
        (Name, Bounds, m_pPaint, Slice) = (name, bounds, paint, slice);

    /// <summary>Plain white, to be tinted and stretched.</summary>
    public static Sprite White { get; } = new("white", new(0, 0, 4, 4), canvas => canvas.Clear(SKColors.White));

    /// <summary>Stands in for a picture that is missing or broken, and cannot be overlooked.</summary>
    public static Sprite Placeholder { get; } = new("placeholder", new(0, 0, 96, 96), PaintPlaceholder);

    public string Name { get; }

    /// <summary>What the picture covers, in pixels from its origin, y up.</summary>
    public Rect Bounds { get; }

    public Vector2 Size => Bounds.Size;
    public Slice Slice { get; }

    /// <summary>The file it is painted from, together with its other parts; none if code paints it.</summary>
    internal Artwork? Artwork { get; init; }

    /// <summary>How many pixels are painted for each of the sprite's own.</summary>
    internal float Detail { get; private init; } = 1;

    /// <summary>The same picture with fewer pixels, which shows until this one is painted.</summary>
    internal Sprite? Coarse { get; private set; }

    /// <summary>
    /// A coarse copy that takes next to no memory, of a picture that can come into view faster than it is painted.
    /// </summary>
    internal Sprite Sketch => Coarse ??= Copy(Artwork?.Copy("sketch"), SketchDetail);

    /// <summary>Where its pixels are; none until it is painted.</summary>
    internal AtlasCell? Cell { get; set; }

    /// <summary>The job that is painting it just now.</summary>
    internal PaintJob? Job { get; set; }

    /// <summary>The frame in which it was last drawn or ordered.</summary>
    internal long LastWanted { get; set; }

    /// <summary>Lets content write "sheet;name" wherever a sprite is wanted.</summary>
    public static implicit operator Sprite(string address) => Pictures.Get(address);

    /// <summary>A new picture of others, from back to front; each matrix leads from that one's pixels to the new one's.</summary>
    public static Sprite Compose(string name, Rect bounds, params (Sprite Sprite, Matrix3x2 Place)[] layers) =>
        new(name, bounds, canvas =>
        {
            foreach (var (sprite, place) in layers)
            {
                using var restore = new SKAutoCanvasRestore(canvas);
                canvas.Concat(new SKMatrix(place.M11, -place.M21, place.M31, -place.M12, place.M22, -place.M32, 0, 0, 1));
                sprite.Paint(canvas);
            }
        });

    /// <summary>The same picture with the same measures, which stays sharp when it is shown so many times as large.</summary>
    public Sprite Finer(int detail)
    {
        detail = Math.Min(detail, FinestDetail);
        if (detail <= 1) return this;
        m_vFiner ??= new Sprite?[FinestDetail + 1];
        if (m_vFiner[detail] is null) Refine(Artwork?.Sprites ?? [this], Artwork?.Copy($"detail{detail}"), detail);
        return m_vFiner[detail]!;
    }

    public override string ToString() => Name;

    internal void Paint(SKCanvas canvas) => m_pPaint(canvas);

    /// <summary>Paints it stretched over so many pixels from the canvas's corner.</summary>
    internal void PaintOver(SKCanvas canvas, int width, int height)
    {
        canvas.Scale(width / MathF.Max(Size.X, 0.01f), height / MathF.Max(Size.Y, 0.01f));
        canvas.Translate(-Bounds.Left, Bounds.Top);
        Paint(canvas);
    }

    /// <summary>Covers the whole canvas with a crossed-out magenta sheet.</summary>
    internal static void PaintPlaceholder(SKCanvas canvas)
    {
        canvas.ResetMatrix();
        canvas.Clear(SKColors.Magenta);
        var box = canvas.DeviceClipBounds;
        using var ink = new SKPaint { Color = SKColors.Black, StrokeWidth = 4, IsAntialias = true };
        canvas.DrawLine(box.Left, box.Top, box.Right, box.Bottom, ink);
        canvas.DrawLine(box.Left, box.Bottom, box.Right, box.Top, ink);
    }

    /// <summary>What is painted together is refined together.</summary>
    static void Refine(List<Sprite> sprites, Artwork? artwork, int detail)
    {
        foreach (var coarse in sprites)
            (coarse.m_vFiner ??= new Sprite?[FinestDetail + 1])[detail] = coarse.Copy(artwork, detail, coarse);
    }

    Sprite Copy(Artwork? artwork, float detail, Sprite? coarse = null)
    {
        Sprite copy = new(Name, Bounds, m_pPaint, Slice) { Artwork = artwork, Detail = detail, Coarse = coarse };
        artwork?.Sprites.Add(copy);
        return copy;
    }
}
