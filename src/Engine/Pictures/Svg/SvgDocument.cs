using System.Xml.Linq;
using SkiaSharp;

namespace Kroxy.Engine;

/// <summary>The text of an SVG file, from which single parts can be cut as pictures of their own.</summary>
sealed class SvgDocument
{
    readonly XElement m_pRoot;
    readonly Dictionary<string, XElement> m_vById = [];

    public SvgDocument(string file)
    {
        using var stream = File.OpenRead(file);
        m_pRoot = XElement.Load(stream);
        foreach (var element in m_pRoot.Descendants())
            if (element.Attribute("id") is { } id) m_vById.TryAdd(id.Value, element);
        Parts = [.. m_pRoot.Elements().Where(element => element.Attribute("data-part") is not null)];
    }

    /// <summary>A puppet's parts from back to front.</summary>
    public List<XElement> Parts { get; }

    /// <summary>The element that an attribute names, as in <c>href="#id"</c> or <c>fill="url(#id)"</c>.</summary>
    public XElement? Target(XAttribute? link) => link?.Value switch
    {
        ['#', .. var id] when link.Name.LocalName == "href" => m_vById.GetValueOrDefault(id),
        ['u', 'r', 'l', '(', '#', .. var id, ')'] => m_vById.GetValueOrDefault(id),
        _ => null,
    };

    /// <summary>A document that shows this box at its natural size: of the whole picture, or of some parts alone.</summary>
    public string Cut(SKRect box, int[]? parts)
    {
        var cut = parts is null ? new XElement(m_pRoot) : Alone([.. parts.Select(index => Parts[index])]);
        cut.SetAttributeValue("width", box.Width);
        cut.SetAttributeValue("height", box.Height);
        cut.SetAttributeValue("viewBox", FormattableString.Invariant($"{box.Left} {box.Top} {box.Width} {box.Height}"));
        return cut.ToString(SaveOptions.DisableFormatting);
    }

    /// <summary>Takes along only the definitions that the parts use: parsing them is most of the cost of painting.</summary>
    XElement Alone(List<XElement> parts)
    {
        HashSet<XElement> used = [];
        foreach (var part in parts) Collect(part, used);
        var shown = parts.ConvertAll(part => new XElement(part));
        foreach (var part in shown) part.SetAttributeValue("display", null);
        var definitions = new XElement(m_pRoot.Name.Namespace + "defs", used.Except(parts.Descendants()));
        return new(m_pRoot.Name, m_pRoot.Attributes(), definitions, shown);
    }

    void Collect(XElement user, HashSet<XElement> used)
    {
        foreach (var attribute in user.DescendantsAndSelf().Attributes())
            if (Target(attribute) is { } target && used.Add(target)) Collect(target, used);
    }
}
