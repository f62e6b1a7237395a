using System.Globalization;
using System.Text.RegularExpressions;

namespace Kroxy.Engine;

/// <summary>A visit cannot be read, or did not find what it expected.</summary>
public sealed class VisitException(string message) : Exception(message);

/// <summary>One line of a visit, read word by word. Words in double quotes may hold spaces; "#" begins a remark.</summary>
sealed partial class VisitLine(int number, string text)
{
    readonly Queue<string> m_vWords = new(Words().Matches(text)
        .TakeWhile(word => !word.Value.StartsWith('#'))
        .Select(word => word.Groups["word"].Value.Replace("\\\"", "\"").Replace("\\n", "\n")));

    public bool HasMore => m_vWords.Count > 0;

    /// <summary>The next word, left in its place, unless it is a number.</summary>
    public string? NextPath => m_vWords.TryPeek(out string? word) && !IsNumber(word, out _) ? word : null;

    /// <summary>Reads the next word if it is this one.</summary>
    public bool Takes(string word) => m_vWords.TryPeek(out string? next) && next == word && m_vWords.TryDequeue(out _);

    public string Word(string wanted) => m_vWords.TryDequeue(out string? word) ? word : throw Mistake($"{wanted} is missing");

    public float Number(string wanted) =>
        Word(wanted) is var word && IsNumber(word, out float value) ? value : throw Mistake($"\"{word}\" is not {wanted}");

    /// <summary>All remaining words as one text.</summary>
    public string Rest(string wanted)
    {
        string rest = Word(wanted);
        while (HasMore) rest += " " + m_vWords.Dequeue();
        return rest;
    }

    /// <summary>Two numbers, or the path of an object, which is looked for when its turn comes.</summary>
    public Func<Vector2> Point()
    {
        string first = Word("a point or a path");
        if (!IsNumber(first, out float x))
        {
            var beside = Takes("plus") ? new Vector2(Number("a number of pixels"), Number("a number of pixels")) : default;
            return () => Sight.PointOf(first) + beside;
        }
        var point = new Vector2(x, Number("a height in pixels"));
        return () => point;
    }

    /// <summary>A span such as "+90s", "+15m", "+2h" or "+3d", or the time until noon of the next "friday".</summary>
    public Func<TimeSpan> Span()
    {
        string word = Word("a span such as +2h");
        if (word.All(char.IsLetter) && Enum.TryParse(word, ignoreCase: true, out DayOfWeek day))
            return () => UntilNoonOf(day, Time.Device.Now);
        int unit = word.LastOrDefault() switch { 's' => 1, 'm' => 60, 'h' => 3600, 'd' => 86400, _ => 0 };
        if (unit == 0 || !IsNumber(word[..^1], out float count) || count is < 0 or > 1e6f)
            throw Mistake($"\"{word}\" is not a span such as +90s, +15m, +2h or +3d");
        return () => TimeSpan.FromSeconds((double)count * unit);
    }

    public Key Key() => Word("a key") is var word && Enum.TryParse(word, ignoreCase: true, out Key key) && Enum.IsDefined(key)
        ? key
        : throw Mistake($"there is no key \"{word}\", only {string.Join(", ", Enum.GetNames<Key>()).ToLowerInvariant()}");

    public VisitException Mistake(string what) => new($"line {number} ({text.Trim()}): {what}.");

    static TimeSpan UntilNoonOf(DayOfWeek day, DateTime now) => now.Date.AddDays((day - now.DayOfWeek + 6) % 7 + 1.5) - now;

    static bool IsNumber(string word, out float value) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out value) && float.IsFinite(value);

    [GeneratedRegex("""
        "(?<word>(\\"|[^"])*)"|(?<word>\S+)
        """)]
    private static partial Regex Words();
}
