/*
 * Walks the element tree and draws it on the given canvas. The style travels down as a value, each
 * element adding its own attributes, while transforms, clips and layers live on the canvas and are
 * undone when the element's Paint call returns. Opacity and blur are used up once: by a layer in
 * AsOne for groups and for shapes with both fill and stroke, otherwise by Draw's own paint.
 */
using System.Runtime.CompilerServices;
using System.Xml.Linq;
using SkiaSharp;
using static Kroxy.Engine.SvgGeometry;

namespace Kroxy.Engine;

/// <summary>
/// Paints the SVG that the game's pictures are made of: shapes and groups with gradients, clips, and a blur for shadows.
/// A library that knows all of SVG would take four times as long.
/// </summary>
sealed class SvgPainter(SvgDocument document, SKCanvas canvas)
{
    /// <summary>Paints the whole picture, or only some of a puppet's parts.</summary>
    public void Paint(int[]? parts)
    {
        // The root's attributes count even when only some parts are painted; the parts are drawn
        // in the order of their indices.
        var style = new SvgStyle().Within(document.Root);
        foreach (var element in parts?.Select(index => document.Parts[index]) ?? document.Root.Elements()) Paint(element, style);
    }

    void Paint(XElement element, SvgStyle inherited)
    {
        RuntimeHelpers.EnsureSufficientExecutionStack();   // a group may hold itself
        // Definitions are drawn only where a link leads to them through Target.
        if (element.Name.LocalName == "defs") return;
        var style = inherited.Within(element);
        // Disposal also closes any layer that AsOne opens below, and only then is that layer
        // blended into the picture.
        using var restore = new SKAutoCanvasRestore(canvas);
        // This precedes the clip, so that the clip lies in the element's own coordinates.
        canvas.Concat(MatrixOf(element.Attribute("transform")));
        if (document.Target(element.Attribute("clip-path")) is { } clip) Clip(clip);
        // The linked element inherits this style, with opacity and filter still to be applied.
        if (document.Target(element.Attribute("href")) is { } used) Paint(used, style);
        else if (element.Name.LocalName == "g")
        {
            style = AsOne(style);
            foreach (var child in element.Elements()) Paint(child, style);
        }
        else Draw(element, style.IsFilled && style.IsStroked ? AsOne(style) : style);
    }

    /// <summary>Has all that follows drawn on a sheet of its own, if that is to be blurred or seen through as a whole.</summary>
    SvgStyle AsOne(SvgStyle style)
    {
        // Without a layer, overlapping children, or a stroke over its fill, would show through
        // each other.
        if (style is { Opacity: 1, Filter: null }) return style;
        // Only the alpha of this colour matters when the layer is blended.
        using var paint = new SKPaint { Color = Veiled(SKColors.Black, style.Opacity) };
        if (BlurOf(style) is var blur and > 0) paint.ImageFilter = SKImageFilter.CreateBlur(blur, blur);
        canvas.SaveLayer(paint);
        // Reset, or the contents would be faded and blurred a second time.
        return style with { Opacity = 1, Filter = null };
    }

    void Clip(XElement clip)
    {
        // A clip must hold exactly one child, either a shape or a link to one.
        var shape = clip.Elements().Single();
        using var outline = OutlineOf(document.Target(shape.Attribute("href")) ?? shape);
        canvas.ClipPath(outline, antialias: true);
    }

    void Draw(XElement shape, SvgStyle style)
    {
        using var outline = OutlineOf(shape);
        using var paint = new SKPaint { IsAntialias = true };
        // A blur is left here only for a shape with a single ink; with two, AsOne has taken it
        // already.
        if (BlurOf(style) is var blur and > 0) paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        if (style.IsFilled) DrawIn(style.Fill);
        if (!style.IsStroked) return;
        (paint.IsStroke, paint.StrokeWidth, paint.StrokeCap, paint.StrokeJoin) = (true, style.StrokeWidth, style.Cap, style.Join);
        if (style.Dashes.Length > 0) paint.PathEffect = SKPathEffect.CreateDash(style.Dashes, 0);
        DrawIn(style.Stroke);

        void DrawIn(XAttribute? ink)
        {
            using var gradient = document.Target(ink) is { } stops ? GradientOf(stops, outline.TightBounds) : null;
            // Null clears the fill's gradient before a plain stroke is drawn with the same paint.
            paint.Shader = gradient;
            // With a gradient, only the alpha has an effect; a fill that nobody set is black.
            paint.Color = Veiled(gradient is null && ink is not null ? SKColor.Parse(ink.Value) : SKColors.Black, style.Opacity);
            canvas.DrawPath(outline, paint);
        }
    }

    float BlurOf(SvgStyle style) =>
        document.Target(style.Filter)?.Elements().Single() is { } blur ? Number(blur, "stdDeviation") : 0;

    static SKShader GradientOf(XElement gradient, SKRect box)
    {
        var matrix = MatrixOf(gradient.Attribute("gradientTransform"));
        // By default the coordinates are fractions of the shape's box: with left 10 and width 20,
        // 0.5 lands at 20. The gradient's own transform acts first, within those fractions.
        if (gradient.Attribute("gradientUnits") is not { Value: "userSpaceOnUse" })
            matrix = new SKMatrix(box.Width, 0, box.Left, 0, box.Height, box.Top, 0, 0, 1).PreConcat(matrix);
        XElement[] stops = [.. gradient.Elements()];
        var colors = Array.ConvertAll(stops,
            stop => Veiled(SKColor.Parse((string?)stop.Attribute("stop-color")), Number(stop, "stop-opacity", 1)));
        // Offsets are plain fractions such as 0.5; a percent sign would fail to parse.
        float[] offsets = Array.ConvertAll(stops, stop => Number(stop, "offset"));
        return gradient.Name.LocalName == "radialGradient"
            ? SKShader.CreateRadialGradient(new(At("cx", 0.5f), At("cy", 0.5f)), At("r", 0.5f),
                colors, offsets, SKShaderTileMode.Clamp, matrix)
            : SKShader.CreateLinearGradient(new(At("x1", 0), At("y1", 0)), new(At("x2", 1), At("y2", 0)),
                colors, offsets, SKShaderTileMode.Clamp, matrix);

        float At(string name, float usual) => Number(gradient, name, usual);
    }

    /// <summary>
    /// An opacity of 0.5 becomes alpha 128.
    /// </summary>
    static SKColor Veiled(SKColor color, float opacity) => color.WithAlpha((byte)MathF.Round(opacity * 255));
}
