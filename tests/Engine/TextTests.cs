/*
 * Lays out short texts on a label of a given width and checks characters, lines, fitted size and
 * edges. `Make` gives every text a canvas and label of its own. Where the place of a break
 * matters, the text is first measured on one line and then wrapped in slightly less, so that it
 * must break somewhere.
 */
namespace Kroxy.Tests.Engine;

/// <summary>Marks, line breaks and shrinking to fit.</summary>
public sealed class TextTests : WorldTest
{
    readonly DrawList m_pList = new();

    /// <summary>
    /// An icon counts as one character, and so does the dinosaur, though it takes two chars in the
    /// string. The unknown `&lt;i&gt;` and the unclosed colour stay as written, which makes 20.
    /// </summary>
    [WorldTheory]
    [InlineData("a<b>b</b><color=#ff0000>c</color><icon=coin>", true, 4)]
    [InlineData("1 < 2 <i> <color=red", true, 20)]
    [InlineData("<b>Rex</b>", false, 10)]
    [InlineData("🦖!", true, 2)]
    public void Only_known_marks_disappear(string written, bool markup, int characters) =>
        Assert.Equal(characters, Make(new() { Value = written, Markup = markup }).CharacterCount);

    [WorldTheory]
    [InlineData("one two", 400, 1)]
    [InlineData("one\ntwo", 400, 2)]
    [InlineData("one two three", 100, 3)]
    [InlineData("WWWWWW", 70, 3)]
    public void Lines_break_where_they_must(string written, float width, int lines) =>
        Assert.Equal(lines, Make(new() { Value = written, Wrap = true }, width).LineCount);

    [WorldTheory]
    [InlineData("ja", "わあ", "い。")]
    [InlineData("ja", "はい", "人気")]
    [InlineData("ja", "ねえ", "掘り出す")]
    [InlineData("ja", "私が", "あたためても")]
    [InlineData("zh-CN", "听说", "我们了。")]
    [InlineData("zh-CN", "我们去", "看看")]
    public void A_line_begins_neither_with_a_full_stop_nor_within_a_word(string language, string first, string second)
    {
        Font.Language = language;
        float whole = Make(new() { Value = first + second }).PreferredSize.X;
        // Ten less than the whole length forces a break. As the text is aligned left, the first
        // character of `second` has the same edge as character 0 only if a line begins with it.
        var text = Make(new() { Value = first + second, Wrap = true, Align = TextAlign.Left }, whole - 10);
        Assert.Equal(text.EdgeOf(0), text.EdgeOf(first.Length));
    }

    [WorldFact]
    public void Quotes_are_as_wide_as_the_Chinese_characters_between_them()
    {
        Font.Language = "zh-CN";
        if (!Font.Of(FontWeight.Bold).GlyphOf('好').Face.ContainsGlyph('好')) return;   // not every computer has them
        Assert.Equal(WidthOf("好好好"), WidthOf("“好”"), 1f);
        // Around a Latin letter the quotes must stay narrow.
        Assert.True(WidthOf("“a”") < WidthOf("好好"));

        float WidthOf(string words) => Make(new() { Value = words }).PreferredSize.X;
    }

    [WorldTheory]
    [InlineData("Who knows what lies ", "under the other stones")]
    [InlineData("これでひと安心。", "お客さんも大よろこび")]
    [InlineData("ヘリを今すぐ", "呼びもどすよ")]
    public void A_text_a_little_too_long_breaks_near_its_middle_and_between_phrases(string first, string second)
    {
        float whole = Make(new() { Value = first + second }).PreferredSize.X;
        var text = Make(new() { Value = first + second, Wrap = true, Align = TextAlign.Left }, whole - 10);
        // `Make` leaves the label without height; here it gets 100, with the width unchanged.
        text.Transform.Size = new(whole - 10, 100);
        Assert.Equal(text.EdgeOf(0), text.EdgeOf(first.Length));
    }

    /// <summary>
    /// A text that must break inside a word does not fit, however many lines it has. The grouped
    /// number counts as one word, unlike the three English words.
    /// </summary>
    [WorldTheory]
    [InlineData("Pachycephalosaurus", false)]
    [InlineData("132 504 000", false)]
    [InlineData("パキケファロサウルス", false)]
    [InlineData("one two three", true)]
    public void A_text_does_not_fit_if_a_word_is_cut(string written, bool fits) =>
        Assert.Equal(fits, Make(new() { Value = written, Wrap = true }, 100).Fits);

    [WorldFact]
    public void A_long_word_shrinks_instead_of_breaking()
    {
        var text = Make(new() { Value = "Pachycephalosaurus", Wrap = true, MinSize = 10 }, 200);
        // The same word does not fit a width of 100 above; with `MinSize` set, it gives up size
        // rather than its single line.
        Assert.Equal(1, text.LineCount);
        Assert.InRange(text.FittedSize, 16, 22);
    }

    [WorldFact]
    public void A_counting_number_allocates_nothing()
    {
        var text = Make(new());
        // The first round shows every number once, so whatever is made on first use exists before
        // the measuring starts.
        for (int i = 0; i < 1000; i++) Show(i);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 1000; i++) Show(i);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        // The last number is 999: three digits, three quads, so earlier drawings do not pile up in
        // the list.
        Assert.Equal(3, m_pList.Quads.Length);

        void Show(int number)
        {
            text.Set(number);
            Stage.Draw(m_pList);
        }
    }

    [WorldFact]
    public void A_copy_keeps_the_words_and_then_goes_its_own_way()
    {
        var text = Make(new() { Style = new(40, Color.Black), Value = "Rex" });
        var copy = Copier.Copy(text);
        // Changed only after the copying, so the copy would show "Bob" if it shared its words with
        // the first.
        text.Value = "Bob";
        Assert.Equal(("Rex", 40, 3), (copy.Value, copy.Size, copy.CharacterCount));
    }

    /// <summary>
    /// The width of 0 will do for texts that do not wrap, as they are measured by `PreferredSize`
    /// or their characters. The text itself is returned, already on its label.
    /// </summary>
    static Text Make(Text text, float width = 0)
    {
        var label = Canvas.On(new("Canvas")).Add("Label");
        label.Transform.Size = new(width, 0);
        return label.Add(text);
    }
}
