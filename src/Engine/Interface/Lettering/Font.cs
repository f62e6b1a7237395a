using SkiaSharp;

namespace Kroxy.Engine;

/// <summary>Open Sans or an installed family in one weight, helped out by other fonts for the scripts it lacks.</summary>
public sealed class Font
{
    public const string OwnFamily = "Open Sans";

    static readonly Dictionary<(FontWeight, string?, string), Font> m_vFonts = [];

    /// <summary>The system's fonts for the scripts that Open Sans lacks, in bold like most texts.</summary>
    static Dictionary<string, Task<SKFont?>>? m_vSystemFaces;

    readonly Dictionary<(int, bool), Glyph> m_vGlyphs = [];
    readonly List<SKFont> m_vFaces;
    readonly FontWeight m_eWeight;
    readonly string m_strLanguage;

    Font(FontWeight weight, string? family, string language)
    {
        var typeface = SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "fonts", $"OpenSans-{weight}.ttf"));
        m_vFaces = [Sized(typeface)];
        (m_eWeight, m_strLanguage) = (weight, language);
        if (family is not null && SKFontManager.Default.MatchFamily(family, SystemStyle) is { } installed)
            m_vFaces.Insert(0, Sized(installed));
    }

    /// <summary>The families of this computer that have letters, by the alphabet. There may be none.</summary>
    public static IReadOnlyList<string> InstalledFamilies => field ??=
        [.. SKFontManager.Default.FontFamilies.Distinct().Where(HasLetters).Order(StringComparer.OrdinalIgnoreCase)];

    /// <summary>
    /// Whose letters the game's texts have: "ja", "zh-CN" and "ko" draw the characters they share differently, and in "tr" the
    /// capital of an i has a dot too.
    /// </summary>
    public static string Language { get; set; } = "ja";

    // System fonts often come in regular and bold only, and bold words must still stand out from the lightest weight.
    SKFontStyle SystemStyle => m_eWeight == FontWeight.SemiBold ? SKFontStyle.Normal : SKFontStyle.Bold;

    /// <summary>
    /// Has other threads find and open the system's fonts for Japanese, Korean and Chinese, which would take half a frame when
    /// the first letter is needed.
    /// </summary>
    public static void FindSystemFaces() => m_vSystemFaces ??= new()
    {
        ["ja"] = MainThread.Aside(() => Find("ja", SKFontStyle.Bold, '日')),
        ["ko"] = MainThread.Aside(() => Find("ko", SKFontStyle.Bold, '한')),
        ["zh-CN"] = MainThread.Aside(() => Find("zh-CN", SKFontStyle.Bold, '简')),
    };

    public static bool IsInstalled(string family) =>
        InstalledFamilies.Contains(family) && SKFontManager.Default.MatchFamily(family) is not null;

    // macOS asks the family, not the language, which of the shapes to take; all others do it the other way round.
    static string SystemFamily(string language) => !OperatingSystem.IsMacOS() ? "sans-serif" : language switch
    {
        "zh-CN" => "PingFang SC",
        "ko" => "Apple SD Gothic Neo",
        _ => "Hiragino Sans",
    };

    static bool HasLetters(string family)
    {
        using var typeface = SKFontManager.Default.MatchFamily(family);
        using var font = new SKFont(typeface);
        if (typeface is null || !font.ContainsGlyphs("Aa.lx")) return false;
        // Some fonts draw symbols or Greek in place of letters and do not say so: a full stop is no dot there, or an x is tall.
        return Height(".") < Height("l") / 2 && Height("x") < Height("l") * 1.1f;

        float Height(string letter)
        {
            font.MeasureText(letter, out var bounds);
            return bounds.Height;
        }
    }

    internal static Font Of(FontWeight weight, string? family = null, string? language = null)
    {
        language ??= Language;
        var key = (weight, family, language);
        return m_vFonts.TryGetValue(key, out var font) ? font : m_vFonts[key] = new(weight, family, language);
    }

    /// <param name="amongHan">Takes a stop or a quotation mark from the font of the Chinese characters around it.</param>
    internal Glyph GlyphOf(int character, bool amongHan = false) => m_vGlyphs.TryGetValue((character, amongHan), out var glyph)
        ? glyph
        : m_vGlyphs[(character, amongHan)] = new(this, FaceFor(amongHan ? '。' : character), character);

    static SKFont Sized(SKTypeface typeface) => new(typeface, Glyph.Em) { Hinting = SKFontHinting.None, LinearMetrics = true };

    SKFont FaceFor(int character)
    {
        foreach (var face in m_vFaces)
            if (face.ContainsGlyph(character)) return face;

        var found = m_eWeight != FontWeight.SemiBold ? m_vSystemFaces?.GetValueOrDefault(m_strLanguage)?.Result : null;
        if (found?.ContainsGlyph(character) != true) found = Find(m_strLanguage, SystemStyle, character);
        if (found is null) return m_vFaces[0];
        m_vFaces.Add(found);
        return found;
    }

    static SKFont? Find(string language, SKFontStyle style, int character)
    {
        var typeface = SKFontManager.Default.MatchCharacter(SystemFamily(language), style, [language], character);
        if (typeface is null) return null;
        var face = Sized(typeface);
        face.ContainsGlyph(character);   // opens the file
        return face;
    }
}
