using System.Xml;
using System.Xml.Linq;
using SkiaSharp;
using static Kroxy.Engine.SvgGeometry;

namespace Kroxy.Engine;

/// <summary>An SVG file, read either as one sprite or as the parts of a puppet, which are then painted together.</summary>
sealed class Artwork
{
    readonly string m_strAddress, m_strFile;
    readonly WeakReference<SvgDocument?> m_pDocument = new(null);
    string m_strReading = "";

    Artwork(string address, string file) => (m_strAddress, m_strFile) = (address, file);

    public List<Sprite> Sprites { get; } = [];

    /// <summary>The name under which its pixels are cached.</summary>
    public string CacheName => m_strAddress.Replace(';', '.') + m_strReading;

    /// <summary>Held weakly: all parts are painted from one reading, and afterwards it is only ballast.</summary>
    SvgDocument Document
    {
        get
        {
            if (!m_pDocument.TryGetTarget(out var document)) m_pDocument.SetTarget(document = new(m_strFile));
            return document;
        }
    }

    /// <summary>
    /// Null if there is no such file. Addresses also come from saves, so they may hold nothing that leads elsewhere.
    /// </summary>
    public static Artwork? At(string address)
    {
        if (address.Split(';') is not [var sheet, var name] || !IsPlain(sheet) || !IsPlain(name)) return null;
        string file = ContentFiles.PathOf(Path.Combine("art", sheet, name + ".svg"));
        return File.Exists(file) ? new(address, file) : null;

        static bool IsPlain(string word) =>
            word.Length > 0 && word.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-');
    }

    public Stream Open() => File.OpenRead(m_strFile);

    /// <summary>Reads no further than the first tag, which has the measures.</summary>
    public Sprite ReadWhole()
    {
        try
        {
            using var svg = XmlReader.Create(File.OpenRead(m_strFile), new() { CloseInput = true });
            svg.MoveToContent();
            if (Numbers(svg["viewBox"]) is not [var x, var y, > 0 and var width, > 0 and var height])
                throw new FormatException("It has no viewBox.");
            var slice = Numbers(svg["data-slice"]) is [var left, var top, var right, var bottom]
                ? new Slice(left, top, right, bottom)
                : default;
            return AddSprite(m_strAddress, SKRect.Create(x, y, width, height), slice, parts: null);
        }
        catch (Exception failure) when (IsUnreadable(failure))
        {
            ReportBroken(failure);
            return Sprite.Placeholder;
        }
    }

    public List<PuppetPart> ReadParts()
    {
        m_strReading = ".parts";
        try
        {
            var document = Document;
            return [.. document.Parts.Select((part, index) => ReadPart(document, part, index))];
        }
        catch (Exception failure) when (IsUnreadable(failure))
        {
            ReportBroken(failure);
            return [new("body", "root", default, Sprite.Placeholder)];
        }
    }

    /// <summary>A puppet's parts of these names as one picture, lying as in the whole; null if it has none of them.</summary>
    public Sprite? ReadCutout(IReadOnlyList<PuppetPart> puppet, string[] names)
    {
        int[] parts = [.. puppet.Index().Where(part => part.Item.Sprite is not null && names.Contains(part.Item.Name))
            .Select(part => part.Index)];
        if (parts.Length == 0) return null;
        m_strReading = $".{string.Join('-', parts)}";
        var bounds = parts.Select(part => puppet[part].Sprite!.Bounds).Aggregate((all, one) => all.Union(one));
        var box = SKRect.Create(bounds.Left, -bounds.Top, bounds.Width, bounds.Height);
        return AddSprite($"{m_strAddress}/{string.Join('+', names)}", box, default, parts);
    }

    /// <summary>For copies of its sprites in another size, which have a place of their own in the cache.</summary>
    public Artwork Copy(string size) => new(m_strAddress, m_strFile) { m_strReading = $"{m_strReading}.{size}" };

    public void ReportBroken(Exception failure) =>
        Log.Once(LogLevel.Error, $"Pictures -> The picture \"{m_strAddress}\" is broken: {failure.Message}");

    PuppetPart ReadPart(SvgDocument document, XElement part, int index)
    {
        string name = (string)part.Attribute("data-part")!;
        var pivot = Numbers((string?)part.Attribute("data-pivot")) is [var x, var y] ? new Vector2(x, -y) : default;
        var box = SKRectI.Ceiling(SvgBounds.Of(part, document), outwards: true);
        var sprite = box.Width > 0 ? AddSprite($"{m_strAddress}/{name}", box, default, [index]) : null;
        return new(name, (string?)part.Attribute("data-parent") ?? "root", pivot, sprite);
    }

    Sprite AddSprite(string name, SKRect box, Slice slice, int[]? parts)
    {
        var bounds = new Rect(box.Left, -box.Bottom, box.Width, box.Height);
        Sprites.Add(new(name, bounds, canvas => Paint(canvas, box, parts), slice) { Artwork = this });
        return Sprites[^1];
    }

    void Paint(SKCanvas canvas, SKRect box, int[]? parts)
    {
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.ClipRect(box);
        new SvgPainter(Document, canvas).Paint(parts);
    }

    static bool IsUnreadable(Exception failure) =>
        failure is XmlException or FormatException or IOException or UnauthorizedAccessException
            or InsufficientExecutionStackException;
}
