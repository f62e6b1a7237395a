using System.Xml.Linq;
using SkiaSharp;
using static Kroxy.Engine.SvgGeometry;

namespace Kroxy.Engine;

/// <summary>How a shape is drawn. What an element does not say itself comes from the group around it.</summary>
readonly record struct SvgStyle()
{
    /// <summary>A colour, "none" or a gradient; black if nobody says.</summary>
    public XAttribute? Fill { get; init; }

    public XAttribute? Stroke { get; init; }
    public float StrokeWidth { get; init; } = 1;
    public SKStrokeCap Cap { get; init; }
    public SKStrokeJoin Join { get; init; }
    public float[] Dashes { get; init; } = [];
    public float Opacity { get; init; } = 1;

    /// <summary>The blur that makes a shadow soft.</summary>
    public XAttribute? Filter { get; init; }

    public bool IsFilled => Fill is not { Value: "none" };
    public bool IsStroked => StrokeWidth > 0 && Stroke is not (null or { Value: "none" });

    public SvgStyle Within(XElement element)
    {
        var style = this;
        foreach (var attribute in element.Attributes())
            style = attribute.Name.LocalName switch
            {
                "fill" => style with { Fill = attribute },
                "stroke" => style with { Stroke = attribute },
                "stroke-width" => style with { StrokeWidth = Number(element, "stroke-width") },
                "stroke-linecap" => style with { Cap = Enum.Parse<SKStrokeCap>(attribute.Value, ignoreCase: true) },
                "stroke-linejoin" => style with { Join = Enum.Parse<SKStrokeJoin>(attribute.Value, ignoreCase: true) },
                "stroke-dasharray" => style with { Dashes = Numbers(attribute.Value) },
                "opacity" => style with { Opacity = style.Opacity * Number(element, "opacity") },
                "filter" => style with { Filter = attribute },
                _ => style,
            };
        return style;
    }
}
