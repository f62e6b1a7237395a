using System.Runtime.CompilerServices;
using System.Xml.Linq;
using SkiaSharp;
using static Kroxy.Engine.SvgGeometry;

namespace Kroxy.Engine;

/// <summary>Measures what a group of an SVG file covers, strokes and shadows included, without painting it.</summary>
static class SvgBounds
{
    /// <summary>A blur has faded to nothing after so many standard deviations.</summary>
    const float BlurReach = 3;

    /// <summary>The bounds, with a clear pixel all round for smooth edges; empty if the group draws nothing.</summary>
    public static SKRect Of(XElement group, SvgDocument document) => Grown(Measure(group, document, stroke: 1), 1.5f);

    static SKRect Measure(XElement element, SvgDocument document, float stroke)
    {
        RuntimeHelpers.EnsureSufficientExecutionStack();   // a group may hold itself
        stroke = Number(element, "stroke-width", stroke);
        var box = document.Target(element.Attribute("clip-path")) is { } clip ? Measure(clip, document, 0)
            : document.Target(element.Attribute("href")) is { } used ? Measure(used, document, stroke)
            : element.HasElements
                ? element.Elements().Select(child => Measure(child, document, stroke)).Aggregate(Union)
            : Shape(element, stroke);
        if (document.Target(element.Attribute("filter"))?.Elements().FirstOrDefault() is { } blur)
            box = Grown(box, BlurReach * Number(blur, "stdDeviation"));
        return box.IsEmpty ? SKRect.Empty : MatrixOf(element.Attribute("transform")).MapRect(box);
    }

    static SKRect Shape(XElement shape, float stroke)
    {
        if (shape.Name.LocalName is "g" or "clipPath") return SKRect.Empty;
        using var outline = OutlineOf(shape);
        return SKRect.Inflate(outline.TightBounds, stroke / 2, stroke / 2);
    }

    static SKRect Grown(SKRect box, float margin) => box.IsEmpty ? box : SKRect.Inflate(box, margin, margin);
    static SKRect Union(SKRect a, SKRect b) => a.IsEmpty ? b : b.IsEmpty ? a : SKRect.Union(a, b);
}
