namespace Kroxy.Social;

/// <summary>A Dino ID while it is typed: "#ab-cdef-0123", with its dashes as soon as their turn comes.</summary>
static class DinoIdEntry
{
    public const int Length = 10;

    /// <summary>The digits in a text, as many as an id has. Who deletes a dash means the digit before it.</summary>
    public static string DigitsOf(string text, string before)
    {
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
}
