using System.Xml.Linq;

namespace Kroxy.Engine;

/// <summary>An SVG file with its named elements, and the parts that a puppet consists of.</summary>
sealed class SvgDocument
{
    readonly Dictionary<string, XElement> m_vById = [];

    public SvgDocument(string file)
    {
        using var stream = File.OpenRead(file);
        Root = XElement.Load(stream);
        foreach (var element in Root.Descendants())
            if (element.Attribute("id") is { } id) m_vById.TryAdd(id.Value, element);
        Parts = [.. Root.Elements().Where(element => element.Attribute("data-part") is not null)];
    }

    public XElement Root { get; }

    /// <summary>A puppet's parts from back to front.</summary>
    public List<XElement> Parts { get; }

    /// <summary>The element that an attribute names, as in <c>href="#id"</c> or <c>fill="url(#id)"</c>.</summary>
    public XElement? Target(XAttribute? link) => link?.Value switch
    {
        ['#', .. var id] when link.Name.LocalName == "href" => m_vById.GetValueOrDefault(id),
        ['u', 'r', 'l', '(', '#', .. var id, ')'] => m_vById.GetValueOrDefault(id),
        _ => null,
    };
}
