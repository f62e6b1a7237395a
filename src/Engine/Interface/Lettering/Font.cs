using SkiaSharp;

namespace Kroxy.Engine;

/// <summary>Open Sans in one weight, helped out by the system's fonts for the scripts it lacks.</summary>
public sealed class Font
{
    static readonly Dictionary<FontWeight, Font> m_vFonts = [];

    readonly Dictionary<int, Glyph> m_vGlyphs = [];
    readonly List<SKFont> m_vFaces;
    readonly FontWeight m_eWeight;

    Font(FontWeight weight)
    {
        var typeface = SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "fonts", $"OpenSans-{weight}.ttf"));
        m_vFaces = [Sized(typeface)];
        m_eWeight = weight;
    }

    /// <summary>"ja", "zh-Hans" or "ko": they draw the characters they share differently. Holds for texts set later.</summary>
    public static string Language
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            m_vFonts.Clear();
        }
    } = "ja";

    internal static Font Of(FontWeight weight) =>
        m_vFonts.TryGetValue(weight, out var font) ? font : m_vFonts[weight] = new(weight);

    internal Glyph GlyphOf(int character) => m_vGlyphs.TryGetValue(character, out var glyph)
        ? glyph
        : m_vGlyphs[character] = new(this, FaceFor(character), character);

    static SKFont Sized(SKTypeface typeface) => new(typeface, Glyph.Em) { Hinting = SKFontHinting.None, LinearMetrics = true };

    SKFont FaceFor(int character)
    {
        foreach (var face in m_vFaces)
            if (face.ContainsGlyph(character)) return face;

        // System fonts often come in regular and bold only, and bold words must still stand out from the lightest weight.
        var style = m_eWeight == FontWeight.SemiBold ? SKFontStyle.Normal : SKFontStyle.Bold;
        if (SKFontManager.Default.MatchCharacter("sans-serif", style, [Language], character) is not { } found)
            return m_vFaces[0];
        m_vFaces.Add(Sized(found));
        return m_vFaces[^1];
    }
}
