/*
 * Walks once through a text and fills the caller's list with letters, which TextLayout then breaks
 * and places. Marks add no letters, except for icons; they change the static boldness and colours
 * that apply to what follows. Read resets both first, so an unclosed mark ends with its text, and
 * two calls must not overlap. Found icons stay from text to text.
 */
using System.Text;

namespace Kroxy.Engine;

/// <summary>Turns a written text into letters, following its marks. What is no mark it knows is shown as it stands.</summary>
static class TextMarks
{
    /// <summary>The side of an icon's square, as a fraction of the text's size.</summary>
    public const float IconSize = 1.3f;

    /// <summary>Chinese and Japanese write these as wide as a character; the game's own font has them for the others.</summary>
    const string SharedWithHan = "“”…";

    /// <summary>
    /// The innermost open colour lies on top; closing it brings back the one around it.
    /// </summary>
    static readonly Stack<Color> m_vColors = [];
    static readonly Dictionary<string, Sprite> m_vIcons = [];
    static bool m_bBold;

    public static void Read(ReadOnlySpan<char> text, TextStyle style, bool markup, List<Letter> letters)
    {
        letters.Clear();
        m_vColors.Clear();
        m_bBold = false;
        bool isTurkish = (style.Language ?? Font.Language) == "tr";
        for (int i = 0, length; i < text.Length; i += length)
        {
            // Both brackets count: "<b>" gives 2 + 1 = 3, which leaves "b" for Follow. Without a
            // '>', IndexOf gives -1 and the length is 0.
            length = markup && text[i] == '<' ? text[i..].IndexOf('>') + 1 : 0;
            if (length > 0 && Follow(text.Slice(i + 1, length - 2), i, letters)) continue;
            // Sets the length anew, to 1 or 2, so of a refused mark only the '<' is taken here and
            // the rest is read as ordinary letters.
            Rune.DecodeFromUtf16(text[i..], out var rune, out length);
            if (style.Capitals) rune = Capital(rune, isTurkish);
            var font = Font.Of(m_bBold ? FontWeight.ExtraBold : style.Weight, style.Family, style.Language);
            if (rune.Value == '\r') continue;
            bool amongHan = SharedWithHan.Contains((char)rune.Value) && text.ContainsAnyInRange('぀', '鿿');
            // A line feed stays in the list without a glyph, because TextLayout ends a line at it.
            var glyph = Rune.IsControl(rune) ? null : font.GlyphOf(rune.Value, amongHan);
            var letter = LetterOf(rune, i, glyph, m_bBold ? style.Emphasis : null, letters);
            if (letter.IsSpace && IsWithinNumber(text, i)) letter.Character = Letter.FirmSpace;
            letters.Add(letter);
        }
    }

    /// <summary>As in "132 504", which stays on one line.</summary>
    static bool IsWithinNumber(ReadOnlySpan<char> text, int index) =>
        index > 0 && index + 1 < text.Length && char.IsAsciiDigit(text[index - 1]) && char.IsAsciiDigit(text[index + 1]);

    /// <summary>
    /// One rune for one; the invariant rules alone would leave 'ı' and 'ß' as they are.
    /// </summary>
    static Rune Capital(Rune letter, bool isTurkish) => letter.Value switch
    {
        'i' when isTurkish => new('İ'),
        'ı' => new('I'),
        'ß' => new('ẞ'),
        _ => Rune.ToUpperInvariant(letter),
    };

    /// <summary>
    /// False for an unknown mark or an unreadable colour. One "/b" ends boldness, however many "b"
    /// came before.
    /// </summary>
    static bool Follow(ReadOnlySpan<char> mark, int index, List<Letter> letters)
    {
        if (mark is "b" or "/b") m_bBold = mark is "b";
        else if (mark is "/color") m_vColors.TryPop(out _);
        else if (mark.StartsWith("color=") && Color.TryParse(mark[6..].Trim('"'), out var color)) m_vColors.Push(color);
        else if (mark.StartsWith("icon=")) letters.Add(new() { Icon = IconNamed(mark[5..]), Advance = IconSize, Index = index });
        else return false;
        return true;
    }

    /// <summary>
    /// A marked colour wins over the emphasis. Kerning is kept by the right letter of a pair, even
    /// across marks, so that a line's first letter can go without it.
    /// </summary>
    static Letter LetterOf(Rune rune, int index, Glyph? glyph, Color? color, List<Letter> before)
    {
        var letter = new Letter { Character = rune.Value, Index = index, Color = color, Glyph = glyph };
        if (m_vColors.TryPeek(out var marked)) letter.Color = marked;
        if (glyph is null) return letter;
        letter.Advance = glyph.Advance;
        if (before is [.., var left]) letter.Kerning = Kerning.Between(left.Character, rune.Value);
        return letter;
    }

    /// <summary>"coin" is short for "icons;coin".</summary>
    static Sprite IconNamed(ReadOnlySpan<char> name)
    {
        var icons = m_vIcons.GetAlternateLookup<ReadOnlySpan<char>>();
        if (icons.TryGetValue(name, out var icon)) return icon;
        return icons[name] = name.Contains(';') ? name.ToString() : $"icons;{name}";
    }
}
