using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;

namespace Kroxy.Engine;

/// <summary>Measures what a group of an SVG file covers, strokes and shadows included, without painting it.</summary>
static class SvgBounds
{
    const int DeepestNesting = 64;

    /// <summary>A blur has faded to nothing after so many standard deviations.</summary>
    const float BlurReach = 3;

    /// <summary>The bounds, with a clear pixel all round for smooth edges; empty if the group draws nothing.</summary>
    public static SKRect Of(XElement group, SvgDocument document) => Grown(Measure(group, document, stroke: 1, depth: 0), 1.5f);

    public static float[] Numbers(string? text) =>
        Array.ConvertAll((text ?? "").Split([' ', ','], StringSplitOptions.RemoveEmptyEntries), Parse);

    static SKRect Measure(XElement element, SvgDocument document, float stroke, int depth)
    {
        if (depth > DeepestNesting) throw new FormatException("It refers to itself.");
        stroke = Number(element, "stroke-width", stroke);
        var box = document.Target(element.Attribute("clip-path")) is { } clip ? Measure(clip, document, 0, depth + 1)
            : document.Target(element.Attribute("href")) is { } used
                ? SKMatrix.CreateTranslation(Number(element, "x"), Number(element, "y"))
                    .MapRect(Measure(used, document, stroke, depth + 1))
            : element.HasElements
                ? element.Elements().Select(child => Measure(child, document, stroke, depth + 1)).Aggregate(Union)
            : Shape(element, stroke);
        if (document.Target(element.Attribute("filter"))?.Elements().FirstOrDefault() is { } blur)
            box = Grown(box, BlurReach * Numbers((string?)blur.Attribute("stdDeviation")).DefaultIfEmpty().Max());
        return box.IsEmpty ? SKRect.Empty : MatrixOf((string?)element.Attribute("transform") ?? "").MapRect(box);
    }

    static SKRect Shape(XElement shape, float stroke)
    {
        var center = new SKPoint(Number(shape, "cx"), Number(shape, "cy"));
        var radius = new SKSize(Number(shape, "rx", Number(shape, "r")), Number(shape, "ry", Number(shape, "r")));
        using var path = shape.Attribute("d") is { } outline ? SKPath.ParseSvgPathData(outline.Value) : null;
        SKRect? box = shape.Name.LocalName switch
        {
            "path" => path?.TightBounds,
            "rect" => SKRect.Create(Number(shape, "x"), Number(shape, "y"), Number(shape, "width"), Number(shape, "height")),
            "circle" or "ellipse" => SKRect.Create(center - radius, radius + radius),
            _ => null,
        };
        return box is { } found ? SKRect.Inflate(found, stroke / 2, stroke / 2) : SKRect.Empty;
    }

    static SKMatrix MatrixOf(string transform)
    {
        var matrix = SKMatrix.Identity;
        foreach (string step in transform.Split(')', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
            matrix = matrix.PreConcat((step.Split('(')[0].Trim(' ', ','), Numbers(step.Split('(')[^1])) switch
            {
                ("translate", [var x]) => SKMatrix.CreateTranslation(x, 0),
                ("translate", [var x, var y]) => SKMatrix.CreateTranslation(x, y),
                ("scale", [var both]) => SKMatrix.CreateScale(both, both),
                ("scale", [var x, var y]) => SKMatrix.CreateScale(x, y),
                ("rotate", [var degrees]) => SKMatrix.CreateRotationDegrees(degrees),
                ("rotate", [var degrees, var x, var y]) => SKMatrix.CreateRotationDegrees(degrees, x, y),
                ("matrix", [var a, var b, var c, var d, var x, var y]) => new SKMatrix(a, c, x, b, d, y, 0, 0, 1),
                _ => throw new FormatException($"A puppet cannot have the transform \"{step})\"."),
            });
        return matrix;
    }

    static SKRect Grown(SKRect box, float margin) => box.IsEmpty ? box : SKRect.Inflate(box, margin, margin);
    static SKRect Union(SKRect a, SKRect b) => a.IsEmpty ? b : b.IsEmpty ? a : SKRect.Union(a, b);
    static float Number(XElement element, string name, float usual = 0) =>
        element.Attribute(name) is { } set ? Parse(set.Value) : usual;
    static float Parse(string number) => float.Parse(number, CultureInfo.InvariantCulture);
}
