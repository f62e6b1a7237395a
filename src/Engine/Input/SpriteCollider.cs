using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Kroxy.Engine;

/// <summary>The shape of a picture, as a coarse grid of where it has paint.</summary>
public sealed class SpriteCollider : Collider
{
    const int Cells = 32, LeastAlpha = 48;

    static readonly ConditionalWeakTable<Sprite, bool[]> Masks = [];

    public Sprite Sprite { get; set; } = Sprite.White;

    /// <summary>What the picture is stretched over, in the object's coordinates.</summary>
    public Rect Box { get; set; } = Rect.Around(default, Vector2.One);

    public override Rect Bounds => Box;

    /// <summary>Row by row from below; painted when it is first needed, once for each sprite.</summary>
    bool[] Mask => Masks.GetValue(Sprite, Paint);

    public override bool Covers(Vector2 point)
    {
        if (!Box.Contains(point)) return false;
        var cell = Vector2.Min((point - Box.Min) / Box.Size * Cells, new(Cells - 1));
        return Mask[(int)cell.Y * Cells + (int)cell.X];
    }

    /// <summary>Whether the middle of any painted cell lies in the other.</summary>
    internal bool Reaches(Collider other)
    {
        if (!Matrix3x2.Invert(other.Transform.Matrix, out var back)) return false;
        var (mask, toOther) = (Mask, Transform.Matrix * back);
        for (int cell = 0; cell < mask.Length; cell++)
            if (mask[cell] && other.Covers(Vector2.Transform(MiddleOf(cell), toOther))) return true;
        return false;
    }

    protected override Vector2 Nearest(Vector2 point)
    {
        if (Covers(point)) return point;
        var (mask, nearest) = (Mask, Box.Center);
        float least = float.MaxValue;
        for (int cell = 0; cell < mask.Length; cell++)
            if (mask[cell] && Vector2.DistanceSquared(MiddleOf(cell), point) is var way && way < least)
                (least, nearest) = (way, MiddleOf(cell));
        return nearest;
    }

    Vector2 MiddleOf(int cell) => Box.At(new Vector2(cell % Cells + 0.5f, cell / Cells + 0.5f) / Cells);

    static bool[] Paint(Sprite sprite)
    {
        using var bitmap = new SKBitmap(Cells, Cells);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        sprite.PaintOver(canvas, Cells, Cells);
        return [.. Enumerable.Range(0, Cells * Cells)
            .Select(cell => bitmap.GetPixel(cell % Cells, Cells - 1 - cell / Cells).Alpha >= LeastAlpha)];
    }
}
