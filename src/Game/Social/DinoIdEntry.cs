using System.Text.RegularExpressions;

namespace Kroxy.Social;

/// <summary>A Dino ID while it is typed: "#ab-cdef-0123", with its dashes as soon as their turn comes.</summary>
static partial class DinoIdEntry
{
    public const int Length = 10;

    /// <summary>
    /// The digits in a text, as many as an id has. A whole invitation may be pasted, and its words have such letters too, so an id
    /// with all its dashes comes first; of two it is the one that came last. Who deletes a dash means the digit before it.
    /// </summary>
    public static string DigitsOf(string text, string before)
    {
        if (Whole().Match(text) is { Success: true } id) text = id.Value;
        string digits = string.Concat(text.ToLowerInvariant().Where(char.IsAsciiHexDigitLower).Take(Length));
        bool deletesDash = before.EndsWith('-') && text == before[..^1];
        return deletesDash && digits != "" ? digits[..^1] : digits;
    }

    public static string Format(string digits)
    {
        if (digits.Length > 5) digits = digits.Insert(6, "-");
        if (digits.Length > 1) digits = digits.Insert(2, "-");
        return $"#{digits}";
    }

    [GeneratedRegex(@"\b[0-9a-f]{2}-[0-9a-f]{4}-[0-9a-f]{4}", RegexOptions.IgnoreCase | RegexOptions.RightToLeft)]
    private static partial Regex Whole();
}
