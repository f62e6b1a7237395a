using System.Globalization;

namespace Kroxy.Engine;

/// <summary>Dates as they are stored: two fixed patterns that no system's culture data can change.</summary>
public static class DateText
{
    /// <summary>7/1/2018 1:05:09 PM</summary>
    public static string American(DateTime date) => date.ToString("M/d/yyyy h:mm:ss tt", CultureInfo.InvariantCulture);

    /// <summary>07/01/2018 13:05:09</summary>
    public static string Invariant(DateTime date) => date.ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture);

    /// <summary>Reads either pattern, with any kind of space in it, and ISO dates too.</summary>
    public static bool TryRead(string? text, out DateTime date) => DateTime.TryParse(
        text?.Replace('\u202f', ' ').Replace('\u00a0', ' '),
        CultureInfo.InvariantCulture, DateTimeStyles.AllowWhiteSpaces, out date);

    /// <summary>The date, or none if the text is not one.</summary>
    public static DateTime? Read(string? text) => TryRead(text, out var date) ? date : null;
}
