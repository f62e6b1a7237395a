using System.Text;

namespace Kroxy.Engine;

/// <summary>What the keys do to a line of text and its caret.</summary>
sealed class LineEditor
{
    public string Line { get; private set; } = "";
    public int Caret { get; private set; }
    public bool IsAllSelected { get; private set; }

    // A character beyond the basic plane takes two places, and the caret never stands between them.
    int Before => Math.Max(0, Caret - (Caret > 1 && char.IsLowSurrogate(Line[Caret - 1]) ? 2 : 1));
    int After => Caret + (Caret < Line.Length && char.IsHighSurrogate(Line[Caret]) ? 2 : 1);

    public void Reset(string line)
    {
        Line = line;
        MoveTo(line.Length);
    }

    public void MoveTo(int index) => (Caret, IsAllSelected) = (Math.Clamp(index, 0, Line.Length), false);

    public void SelectAll() => (Caret, IsAllSelected) = (Line.Length, Line.Length > 0);

    /// <summary>Puts in at the caret what is allowed and fits.</summary>
    public void Insert(string text, int limit, bool digitsOnly)
    {
        foreach (var rune in text.EnumerateRunes())
        {
            if (Rune.IsControl(rune) || digitsOnly && rune.Value is < '0' or > '9') continue;
            if (IsAllSelected) Reset("");
            if (limit > 0 && Line.Length + rune.Utf16SequenceLength > limit) return;
            Line = Line.Insert(Caret, rune.ToString());
            Caret += rune.Utf16SequenceLength;
        }
    }

    /// <summary>Takes this step's keys; false if there were none for it.</summary>
    public bool ReadKeys(int limit, bool digitsOnly)
    {
        bool any = Input.Typed.Length > 0;
        Insert(Input.Typed, limit, digitsOnly);
        while (Take(Key.Backspace)) Erase(Before, Caret);
        while (Take(Key.Delete)) Erase(Caret, Math.Min(After, Line.Length));
        while (Take(Key.Left)) MoveTo(IsAllSelected ? 0 : Before);
        while (Take(Key.Right)) MoveTo(After);
        if (Take(Key.Home)) MoveTo(0);
        if (Take(Key.End)) MoveTo(Line.Length);
        if (Take(Key.SelectAll)) SelectAll();
        if (Take(Key.Copy)) Clipboard.Text = Line;
        if (Take(Key.Paste)) Insert(Clipboard.Text.Trim(), limit, digitsOnly);
        return any;

        bool Take(Key key) => Input.Take(key) && (any = true);
    }

    void Erase(int from, int to)
    {
        Line = IsAllSelected ? "" : Line.Remove(from, to - from);
        MoveTo(from);
    }
}
