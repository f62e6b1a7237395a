using SkiaSharp;

namespace Kroxy.Engine;

/// <summary>The shape of one character, and its white pictures: one for each size step and outline that was asked for.</summary>
sealed class Glyph(Font font, SKFont face, int character)
{
    /// <summary>The size at which faces are measured.</summary>
    public const int Em = 2048;

    static readonly int[] Steps = [14, 18, 22, 24, 26, 28, 30, 32, 36, 40, 44, 48, 56, 64, 80, 96, 128, 192];

    readonly Dictionary<(int Step, float Outline), Sprite?> m_vPictures = [];

    public Font Font => font;
    public SKFont Face => face;

    /// <summary>The glyph's width, as a fraction of the size.</summary>
    public float Advance { get; } = face.MeasureText(char.ConvertFromUtf32(character)) / Em;

    /// <summary>The size at which letters are painted to be shown at this one.</summary>
    public static int StepFor(float size)
    {
        foreach (int step in Steps)
            if (step >= size) return step;
        return Steps[^1];
    }

    /// <summary>The picture, grown by an outline (a fraction of the size); none for a blank.</summary>
    public Sprite? Picture(int step, float outline)
    {
        if (m_vPictures.TryGetValue((step, outline), out var known)) return known;
        var picture = m_vPictures[(step, outline)] = Make(step, outline * step);

        // Numbers change while they are watched, so each digit has the next one painted before it is missed.
        if (character is < '0' or > '9') return picture;
        if (font.GlyphOf(character == '9' ? '0' : character + 1).Picture(step, outline) is { } next) Pictures.Order([next]);
        return picture;
    }

    Sprite? Make(int step, float outline)
    {
        if (face.GetGlyphPath(face.GetGlyph(character)) is not { IsEmpty: false } shape) return null;
        float scale = (float)step / Em;
        var ink = SKMatrix.CreateScale(scale, scale).MapRect(shape.Bounds);
        var box = Rect.Between(new(ink.Left, -ink.Bottom), new(ink.Right, -ink.Top)).Grown(outline + 1.5f);
        var bounds = Rect.Between(Vector2.Round(box.Min), Vector2.Round(box.Max));

        return new($"letter {character} at {step}", bounds, canvas =>
        {
            using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
            canvas.Scale(scale);
            canvas.DrawPath(shape, paint);
            (paint.Style, paint.StrokeWidth) = (SKPaintStyle.Stroke, 2 * outline / scale);
            if (outline > 0) canvas.DrawPath(shape, paint);
        });
    }
}
