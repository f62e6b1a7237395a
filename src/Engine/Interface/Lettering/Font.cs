using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Kroxy.Engine;

/// <summary>Open Sans in one weight, helped out by the system's fonts for the scripts it lacks.</summary>
public sealed class Font
{
    static readonly Dictionary<FontWeight, Font> m_vFonts = [];
    static readonly Feature[] NoLigatures = [Feature.Parse("-liga")];

    readonly Dictionary<int, Glyph> m_vGlyphs = [];
    readonly Dictionary<(int, int), float> m_vKerning = [];
    readonly List<SKFont> m_vFaces;
    readonly HarfBuzzSharp.Font m_pShaper;
    readonly FontWeight m_eWeight;

    Font(FontWeight weight)
    {
        var typeface = SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "fonts", $"OpenSans-{weight}.ttf"));
        using var file = typeface.OpenStream().ToHarfBuzzBlob();
        using var face = new Face(file, 0);
        m_pShaper = new(face);
        m_pShaper.SetScale(Glyph.Em, Glyph.Em);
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

    /// <summary>How much farther apart two neighbours stand than their widths say, as a fraction of the size.</summary>
    internal float Kerning(Glyph left, Glyph right)
    {
        if (left.Face != m_vFaces[0] || right.Face != m_vFaces[0]) return 0;
        if (m_vKerning.TryGetValue((left.Character, right.Character), out float known)) return known;

        using var pair = new HarfBuzzSharp.Buffer();
        pair.AddUtf32([left.Character, right.Character]);
        pair.GuessSegmentProperties();
        m_pShaper.Shape(pair, NoLigatures);
        int closer = pair.Length != 2 ? 0
            : pair.GlyphPositions[0].XAdvance - m_pShaper.GetHorizontalGlyphAdvance(pair.GlyphInfos[0].Codepoint);
        return m_vKerning[(left.Character, right.Character)] = (float)closer / Glyph.Em;
    }

    static SKFont Sized(SKTypeface typeface) => new(typeface, Glyph.Em) { Hinting = SKFontHinting.None, LinearMetrics = true };

    SKFont FaceFor(int character)
    {
        foreach (var face in m_vFaces)
            if (face.ContainsGlyph(character)) return face;

        using var style = new SKFontStyle((int)m_eWeight, (int)SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);
        if (SKFontManager.Default.MatchCharacter("sans-serif", style, [Language], character) is not { } found)
            return m_vFaces[0];
        m_vFaces.Add(Sized(found));
        return m_vFaces[^1];
    }
}
