/*
 * Turns SVG attribute text into numbers, matrices and paths for the code that measures and paints
 * pictures. It keeps no state: OutlineOf and MatrixOf get their values through Number and Numbers,
 * which both end in Parse. A malformed number, or an element or transform outside the supported
 * set, raises a FormatException, which Artwork's reading methods turn into a placeholder.
 */
using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;

namespace Kroxy.Engine;

/// <summary>Reads the numbers, transforms and outlines of SVG elements.</summary>
static class SvgGeometry
{
    public static float Number(XElement element, string name, float usual = 0) =>
        element.Attribute(name) is { } set ? Parse(set.Value) : usual;

    /// <summary>
    /// Null or blank text gives an empty array, so callers detect a missing attribute by matching
    /// on the length.
    /// </summary>
    public static float[] Numbers(string? text) =>
        Array.ConvertAll((text ?? "").Split([' ', ','], StringSplitOptions.RemoveEmptyEntries), Parse);

    /// <summary>The shape that an element draws. It belongs to the caller.</summary>
    public static SKPath OutlineOf(XElement shape)
    {
        // A missing rx falls back to r, and a missing ry to the horizontal radius: a circle with
        // r="5" gets 5 and 5.
        float across = Number(shape, "rx", Number(shape, "r")), down = Number(shape, "ry", across);
        float x = Number(shape, "cx"), y = Number(shape, "cy");
        // An ellipse is a rounded box whose radii are half its sides: cx 10 and r 4 span 6 to 14
        // with corners of 4.
        var outline = shape.Name.LocalName switch
        {
            "path" => SKPath.ParseSvgPathData((string?)shape.Attribute("d")) ?? throw new FormatException("A path is broken."),
            "rect" => Rounded(SKRect.Create(
                Number(shape, "x"), Number(shape, "y"), Number(shape, "width"), Number(shape, "height"))),
            "circle" or "ellipse" => Rounded(new(x - across, y - down, x + across, y + down)),
            var other => throw new FormatException($"A picture cannot have the element \"{other}\"."),
        };
        var rule = shape.Attribute("fill-rule") ?? shape.Attribute("clip-rule");
        outline.FillType = rule is { Value: "evenodd" } ? SKPathFillType.EvenOdd : SKPathFillType.Winding;
        return outline;

        SKPath Rounded(SKRect box)
        {
            using var builder = new SKPathBuilder();
            builder.AddRoundRect(box, across, down);
            return builder.Detach();
        }
    }

    public static SKMatrix MatrixOf(XAttribute? transform)
    {
        var matrix = SKMatrix.Identity;
        const StringSplitOptions Tidily = StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries;
        // Each step is put before the matrix so far, so the last one written acts first:
        // "translate(3,4) scale(2)" takes (1,1) to (2,2), then to (5,6). Cutting at ")" leaves
        // "translate(3,4" and "scale(2".
        foreach (string step in transform?.Value.Split(')', Tidily) ?? [])
            matrix = matrix.PreConcat((step.Split('(')[0].Trim(' ', ','), Numbers(step.Split('(')[^1])) switch
            {
                ("translate", [var x]) => SKMatrix.CreateTranslation(x, 0),
                ("translate", [var x, var y]) => SKMatrix.CreateTranslation(x, y),
                ("scale", [var both]) => SKMatrix.CreateScale(both, both),
                ("scale", [var x, var y]) => SKMatrix.CreateScale(x, y),
                ("rotate", [var degrees]) => SKMatrix.CreateRotationDegrees(degrees),
                ("rotate", [var degrees, var x, var y]) => SKMatrix.CreateRotationDegrees(degrees, x, y),
                ("matrix", [var a, var b, var c, var d, var x, var y]) => new SKMatrix(a, c, x, b, d, y, 0, 0, 1),
                _ => throw new FormatException($"A picture cannot have the transform \"{step})\"."),
            });
        return matrix;
    }

    static float Parse(string number) => float.Parse(number, CultureInfo.InvariantCulture);
}
