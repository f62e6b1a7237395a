namespace Kroxy.Engine;

public enum TextAlign { Left, Center, Right }

public enum VerticalAlign { Top, Middle, Bottom }

/// <summary>
/// Letters in its object's rectangle, or around its point if that is empty. Sizes are pixels: in the world, scale the object
/// by 0.01. It knows the marks &lt;b&gt;, &lt;color=#rrggbb&gt; and &lt;icon=name&gt;. Its colour is that of the letters' faces.
/// </summary>
public sealed class Text : Renderer
{
    /// <summary>A slow machine draws one in so many steps, and a text that was seen so lately has its letters.</summary>
    const int StepsToForget = 20;

    readonly TextLayout m_pLayout = new();
    long m_nSeen = -StepsToForget;
    string? m_strValue;
    string? m_strReadFor;

    /// <summary>Setting it also sets <see cref="Size"/> and <see cref="Renderer.Color"/>.</summary>
    public TextStyle Style
    {
        get;
        set => (field, Size, Color, m_strReadFor) = (value, value.Size, value.Color, null);
    } = new(32, Color.White);

    public string Value
    {
        get => m_strValue ??= new(Characters, 0, Length);
        set
        {
            Set(value);
            m_strValue = value;
        }
    }

    public float Size { get; set; } = 32;

    /// <summary>The size down to which it shrinks to fit its rectangle; 0 if it never does.</summary>
    public float MinSize { get; set; }

    /// <summary>If it is too long even at its smallest size, its letters grow a little narrower, or it wraps.</summary>
    public bool Narrows { get; set; }

    public TextAlign Align { get; set; } = TextAlign.Center;
    public VerticalAlign VerticalAlign { get; set; } = VerticalAlign.Middle;
    public bool Wrap { get; set; }

    /// <summary>Off shows marks as they are written: for whatever players have typed.</summary>
    public bool Markup { get; set => (field, m_strReadFor) = (value, null); } = true;

    /// <summary>Shows only so many characters, each where it stands in the whole text.</summary>
    public int MaxVisible { get; set; } = int.MaxValue;

    /// <summary>The characters and icons, without the marks.</summary>
    public int CharacterCount => Layout.Letters.Length;

    public int LineCount => Layout.LineCount;

    /// <summary>The size after shrinking.</summary>
    public float FittedSize => Layout.Size;

    /// <summary>False if, even after shrinking, it leaves its rectangle or a word had to be cut.</summary>
    public bool Fits => Layout.Fits;

    /// <summary>What it needs without shrinking; if it wraps, at its present width.</summary>
    public Vector2 PreferredSize => Layout.Preferred;

    char[] Characters { get; set; } = [];
    int Length { get; set; }

    TextLayout Layout
    {
        get
        {
            if (m_strReadFor != Font.Language) m_pLayout.Read(Characters.AsSpan(0, Length), Style, Markup);
            m_strReadFor = Font.Language;
            m_pLayout.Fit(new(Transform.Rect, Size, MinSize, Align, VerticalAlign, Wrap, Narrows));
            return m_pLayout;
        }
    }

    /// <summary>Sets the text without making a string.</summary>
    public void Set(ReadOnlySpan<char> text)
    {
        if (text.SequenceEqual(Characters.AsSpan(0, Length))) return;
        if (text.Length > Characters.Length) Characters = new char[text.Length + 16];
        text.CopyTo(Characters);
        (Length, m_strValue, m_strReadFor) = (text.Length, null, null);
    }

    /// <summary>Shows a number without making a string.</summary>
    public void Set(long number, ReadOnlySpan<char> format = default)
    {
        Span<char> digits = stackalloc char[64];
        number.TryFormat(digits, out int length, format);
        Set(digits[..length]);
    }

    /// <summary>Shows a number with its digits in threes, "12 480", without making a string.</summary>
    public void SetGrouped(long number)
    {
        Span<char> digits = stackalloc char[32];
        number.TryFormat(digits, out int length, "N0", System.Globalization.CultureInfo.InvariantCulture);
        digits.Replace(',', ' ');
        Set(digits[..length]);
    }

    /// <summary>The same digits, to be put among words.</summary>
    public static string Grouped(long number) =>
        number.ToString("N0", System.Globalization.CultureInfo.InvariantCulture).Replace(',', ' ');

    public override void Draw(DrawList list)
    {
        if (Length == 0 || !list.Shows(Layout.Bounds)) return;
        var letters = m_pLayout.Letters;
        bool comesIntoView = Time.Frame - m_nSeen >= StepsToForget;
        if (comesIntoView && !TextPainter.HasAll(letters, Style, m_pLayout.Size)) return;   // it comes whole or not at all
        m_nSeen = Time.Frame;
        if (m_pLayout.Narrowing is { } narrowing) list.Matrix = narrowing * list.Matrix;
        TextPainter.Draw(list, letters[..Math.Clamp(MaxVisible, 0, letters.Length)], Style, m_pLayout.Size, Color);
    }

    public override void ListSprites(ICollection<Sprite> sprites) => TextPainter.List(sprites, Layout.Letters, Style, FittedSize);

    /// <summary>Where a caret stands before the character at an index, along its line.</summary>
    internal float EdgeOf(int index)
    {
        foreach (ref readonly var letter in Layout.Letters)
            if (letter.Index >= index) return letter.Position.X;
        return m_pLayout.End;
    }

    /// <summary>The middle height of the line on which a caret stands before the character at an index.</summary>
    internal float LineOf(int index)
    {
        if (LineCount == 1) return Transform.Rect.Center.Y;
        var letters = Layout.Letters;
        int after = 0;
        while (after < letters.Length - 1 && letters[after].Index < index) after++;
        return letters[after].Position.Y + TextLayout.CapHeight * FittedSize / 2;
    }

    /// <summary>The index of the gap between characters that is nearest to a point of a one-line text.</summary>
    internal int IndexAt(float x)
    {
        foreach (ref readonly var letter in Layout.Letters)
            if (x < letter.Position.X + letter.Advance * m_pLayout.Size / 2) return letter.Index;
        return Length;
    }
}
