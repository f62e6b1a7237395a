using System.Runtime.InteropServices;
using SkiaSharp;

namespace Kroxy.Engine;

/// <summary>
/// A sprite's pixels, premultiplied, ready to be copied into a page: its edge is repeated into a gutter and its smaller
/// mipmap levels come with it, so that however small it is drawn, no neighbour shines through and no seam opens.
/// </summary>
/// <remarks>
/// The pixels lie outside of the managed heap: they are megabytes that live for a moment, and would have the whole heap
/// collected several times for each screen. Whoever has copied them disposes of the painting.
/// </remarks>
sealed unsafe class Painting : IDisposable
{
    public const int Levels = 4;

    /// <summary>The pixels that become one on the smallest level. Cells begin and end on multiples of it.</summary>
    public const int Grain = 1 << Levels - 1;

    public const int Gutter = Grain / 2;

    const int LongestSide = 4096 - Grain;

    uint* m_pPixels;

    /// <summary>Room for a sprite's pixels, still clear.</summary>
    public Painting(Sprite sprite, int scale)
    {
        (Sprite, Scale) = (sprite, scale);
        (Width, Height) = (Side(sprite.Size.X), Side(sprite.Size.Y));
        m_pPixels = (uint*)NativeMemory.AllocZeroed((nuint)StartOf(Levels), sizeof(uint));

        int Side(float length) => (int)Math.Clamp(MathF.Ceiling(length * scale * sprite.Detail), 1, LongestSide);
    }

    public Sprite Sprite { get; }
    public int Scale { get; }
    public int Width { get; }
    public int Height { get; }

    /// <summary>The width with the gutter.</summary>
    public int CellWidth => WithGutter(Width);

    public int CellHeight => WithGutter(Height);

    public int Area => CellWidth * CellHeight;

    /// <summary>The bytes of the largest level; <see cref="Finish"/> makes the others from them.</summary>
    public Span<byte> Bytes => MemoryMarshal.AsBytes(Pixels(0));

    /// <summary>The rows of the cell on a level, from the top down.</summary>
    public Span<uint> Pixels(int level) => new(m_pPixels + StartOf(level), Area >> 2 * level);

    /// <summary>Paints the sprite; if that fails, a placeholder, and the answer is false.</summary>
    public bool Paint()
    {
        if (App.IsShuttingDown) return false;   // nobody will see it
        nint corner = (nint)(m_pPixels + Gutter * CellWidth + Gutter);
        using var surface =
            SKSurface.Create(new(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul), corner, CellWidth * 4);
        var canvas = surface.Canvas;
        try
        {
            Sprite.PaintOver(canvas, Width, Height);
            return true;
        }
        catch (Exception failure)
        {
            if (Sprite.Artwork is { } artwork) artwork.ReportBroken(failure);
            else Log.Once(LogLevel.Error, $"Pictures -> \"{Sprite}\" cannot be painted: {failure.Message}");
            canvas.RestoreToCount(1);
            Sprite.PaintPlaceholder(canvas);
            return false;
        }
    }

    /// <summary>Fills the gutter and the smaller levels.</summary>
    public void Finish()
    {
        FillGutter();
        for (int level = 1; level < Levels; level++) Halve(Pixels(level - 1), Pixels(level), CellWidth >> level);
    }

    public void Dispose()
    {
        NativeMemory.Free(m_pPixels);
        m_pPixels = null;
    }

    /// <summary>Where a level begins: behind the larger ones, each of which has four times as many pixels as the next.</summary>
    int StartOf(int level) => (4 * Area - (4 * Area >> 2 * level)) / 3;

    static int WithGutter(int length) => (length + 2 * Gutter + Grain - 1) / Grain * Grain;

    void FillGutter()
    {
        for (int y = Gutter; y < Gutter + Height; y++)
        {
            var row = Row(y);
            row[..Gutter].Fill(row[Gutter]);
            row[(Gutter + Width)..].Fill(row[Gutter + Width - 1]);
        }
        for (int y = 0; y < Gutter; y++) Row(Gutter).CopyTo(Row(y));
        for (int y = Gutter + Height; y < CellHeight; y++) Row(Gutter + Height - 1).CopyTo(Row(y));

        Span<uint> Row(int y) => Pixels(0).Slice(y * CellWidth, CellWidth);
    }

    /// <summary>Averages squares of four, two colour channels at a time.</summary>
    static void Halve(Span<uint> large, Span<uint> small, int smallWidth)
    {
        const uint Even = 0x00ff00ff, Half = 0x00020002;
        for (int row = 0; row < small.Length; row += smallWidth)
            for (int x = 0; x < smallWidth; x++)
            {
                int above = 4 * row + 2 * x, below = above + 2 * smallWidth;
                uint a = large[above], b = large[above + 1], c = large[below], d = large[below + 1];
                uint redBlue = (a & Even) + (b & Even) + (c & Even) + (d & Even) + Half;
                uint greenAlpha = (a >> 8 & Even) + (b >> 8 & Even) + (c >> 8 & Even) + (d >> 8 & Even) + Half;
                small[row + x] = redBlue >> 2 & Even | (greenAlpha >> 2 & Even) << 8;
            }
    }
}
