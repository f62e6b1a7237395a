using System.Runtime.InteropServices;

namespace Kroxy.Engine;

/// <summary>Breaks letters into lines, shrinks them until they fit and places them; again only when something changed.</summary>
sealed class TextLayout
{
    /// <summary>The height of a capital as a fraction of the size. Lines are centred by it.</summary>
    public const float CapHeight = 0.714f;

    /// <summary>Longer passages simply fill their lines.</summary>
    const int MostEvenLines = 8;

    /// <summary>The widths that letters take before a text counts as too long, as shares of their own.</summary>
    static readonly float[] Widths = [1, 0.95f, 0.9f, 0.85f];

    readonly List<Letter> m_vLetters = [];
    readonly List<(int End, float Width)> m_vLines = [];
    Frame? m_pFrame;
    float m_fLineHeight;

    public readonly record struct Frame(
        Rect Rect, float Size, float MinSize, TextAlign Align, VerticalAlign Vertical, bool Wrap, bool Narrows)
    {
        /// <summary>Where lines hold on to the rectangle.</summary>
        public float Hold => Rect.Left + Rect.Width * (int)Align / 2;

        /// <summary>The room that narrower letters have, in their own measure.</summary>
        public Frame For(float width) =>
            this with { Rect = new(Hold + (Rect.Left - Hold) / width, Rect.Bottom, Rect.Width / width, Rect.Height) };

        public Frame Wide(float width) => this with { Rect = Rect with { Size = new(width, Rect.Height) } };
    }

    public Span<Letter> Letters => CollectionsMarshal.AsSpan(m_vLetters);
    public int LineCount => m_vLines.Count;
    public float Size { get; private set; }
    public Vector2 Preferred { get; private set; }
    public bool Fits { get; private set; }

    /// <summary>From the letters' places to the object's coordinates, if they had to be made narrower.</summary>
    public Matrix3x2? Narrowing { get; private set; }

    /// <summary>A rectangle that nothing of the text leaves.</summary>
    public Rect Bounds { get; private set; }

    /// <summary>Where the last line ends.</summary>
    public float End { get; private set; }

    public void Read(ReadOnlySpan<char> text, TextStyle style, bool markup)
    {
        TextMarks.Read(text, style, markup, m_vLetters);
        (m_fLineHeight, m_pFrame) = (style.LineHeight, null);
    }

    public void Fit(in Frame frame)
    {
        if (frame == m_pFrame) return;
        (m_pFrame, Size, Narrowing) = (frame, frame.Size, null);
        Fits = Break(frame, out float width);
        Preferred = new Vector2(width, LinesByPhrase(frame) * m_fLineHeight) * Size;
        while (!Fits && frame.MinSize > 0 && Size > frame.MinSize)
        {
            Size = MathF.Max(frame.MinSize, MathF.Floor(Size * 0.97f));
            Fits = Break(frame, out width);
        }
        if (!Fits && frame is { Narrows: true, Rect.Width: > 0 }) Narrow(frame);
        else Place(frame, (Fits && frame.Wrap && LineCount is > 1 and <= MostEvenLines ? EvenOut(frame) : width) * Size);
    }

    /// <summary>The lines it takes; one more than needed, if that keeps all phrases whole.</summary>
    int LinesByPhrase(in Frame frame)
    {
        int needed = LineCount;
        if (!frame.Wrap || needed is 1 or > MostEvenLines) return needed;
        var endless = frame with { Rect = new(frame.Rect.Left, frame.Rect.Bottom, frame.Rect.Width, 0) };
        int lines = Break(endless, out _, byPhrase: true) && LineCount == needed + 1 ? LineCount : needed;
        Break(frame, out _);
        return lines;
    }

    /// <summary>Breaks anew into lines of like length, and between phrases if there is room for that.</summary>
    float EvenOut(in Frame frame)
    {
        bool byPhrase = frame.Rect.Height > 0 && Break(frame, out _, byPhrase: true);
        Break(frame, out float widest, byPhrase);
        var (lines, tooNarrow, enough) = (LineCount, widest * Size / 2, widest * Size);
        while (enough - tooNarrow > 2)
        {
            float between = (tooNarrow + enough) / 2;
            if (Break(frame.Wide(between), out _, byPhrase) && LineCount == lines) enough = between;
            else tooNarrow = between;
        }
        Break(frame.Wide(enough), out widest, byPhrase);
        return widest;
    }

    /// <summary>Tries narrower letters, then more lines. A line that still does not fit is squeezed into its frame.</summary>
    void Narrow(in Frame frame)
    {
        for (int attempt = 0; attempt < 2 * Widths.Length; attempt++)
        {
            float share = Widths[attempt % Widths.Length];
            var wider = frame.For(share) with { Wrap = frame.Wrap || attempt >= Widths.Length };
            if (!(Fits = Break(wider, out float width))) continue;
            PlaceNarrowed(frame, share, width);
            return;
        }
        Break(frame.For(Widths[^1]), out float widest);
        PlaceNarrowed(frame, MathF.Min(1, frame.Rect.Width / (widest * Size)), widest);
    }

    void PlaceNarrowed(in Frame frame, float share, float widest)
    {
        Place(frame.For(share), widest * Size);
        Narrowing = Matrix3x2.CreateScale(share, 1, new(frame.Hold, 0));
    }

    /// <summary>Makes the lines for the present size; false if they leave the frame or a word had to be cut.</summary>
    bool Break(in Frame frame, out float widest, bool byPhrase = false)
    {
        var room = frame.Rect.Size / Size + new Vector2(0.001f);
        float limit = frame.Wrap && frame.Rect.Width > 0 ? room.X : float.MaxValue;
        bool wordsWhole = true;
        m_vLines.Clear();
        widest = 0;
        for (int first = 0; first < m_vLetters.Count || LineCount == 0; first = m_vLines[^1].End)
        {
            m_vLines.Add(LineFrom(first, limit, byPhrase, ref wordsWhole));
            widest = MathF.Max(widest, m_vLines[^1].Width);
        }
        return wordsWhole && (frame.Rect.Width <= 0 || widest <= room.X)
            && (frame.Rect.Height <= 0 || (LineCount - 1) * m_fLineHeight + 1 <= room.Y);
    }

    (int End, float Width) LineFrom(int first, float limit, bool byPhrase, ref bool wordsWhole)
    {
        var letters = Letters;
        (int End, float Width)? lastBreak = null, breakWithinWord = null;
        float pen = 0, inked = 0;
        for (int i = first; i < letters.Length; i++)
        {
            ref var letter = ref letters[i];
            if (letter.Character == '\n') return (i + 1, inked);
            if (i > first && letter.MayBreakAfter(letters[i - 1]) && (!byPhrase || letter.BeginsPhraseAfter(letters[i - 1])))
            {
                if (letter.GoesOnWith(letters[i - 1])) breakWithinWord = (i, inked);
                else lastBreak = (i, inked);
            }
            pen += letter.Advance + (i > first ? letter.Kerning : 0);
            if (letter.IsSpace) continue;
            if (pen > limit && i > first)
            {
                lastBreak ??= breakWithinWord;
                wordsWhole &= lastBreak is not null;
                return lastBreak ?? (i, inked);
            }
            inked = pen;
        }
        return (letters.Length, inked);
    }

    void Place(in Frame frame, float widest)
    {
        float pitch = m_fLineHeight * Size, height = LineCount * pitch;
        float across = (int)frame.Align / 2f;
        float top = frame.Rect.Top - (frame.Rect.Height - height) * (int)frame.Vertical / 2;
        Bounds = new Rect(frame.Rect.Left + (frame.Rect.Width - widest) * across, top - height, widest, height).Grown(Size / 2);

        int first = 0;
        foreach (var (end, width) in m_vLines)
        {
            float left = frame.Rect.Left + (frame.Rect.Width - width * Size) * across;
            var pen = Vector2.Round(new(left, top - (pitch + CapHeight * Size) / 2));
            for (int i = first; i < end; i++)
            {
                ref var letter = ref Letters[i];
                if (i > first) pen.X += letter.Kerning * Size;
                letter.Position = pen;
                pen.X += letter.Advance * Size;
            }
            (first, End) = (end, pen.X);
            top -= pitch;
        }
    }
}
