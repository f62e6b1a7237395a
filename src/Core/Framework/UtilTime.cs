using System.Globalization;

namespace Kroxy.Framework;

/// <summary>Dates as they are stored, and durations as countdowns show them.</summary>
public static class UtilTime
{
    /// <summary>Room enough for any clock.</summary>
    public const int ClockLength = 24;

    /// <summary>Reads "10/10/2018 4:05:09 PM" on every computer; the form is part of the save.</summary>
    public static string SaveTime(DateTime date) => DateText.American(date);

    /// <summary>The game's now for an empty or unreadable text.</summary>
    public static DateTime LoadTime(string? text) => string.IsNullOrEmpty(text) ? TimeManager.Now : Parse(text, TimeManager.Now);

    /// <summary>A date of the services', in UTC; their now for an empty or unreadable text.</summary>
    public static DateTime LoadUTC(string? text) => DateText.Read(text)?.ToUniversalTime() ?? TimeManager.NowUTC;

    /// <summary>Whether a stored date is set and has been reached.</summary>
    public static bool HasCome(string? date) => !string.IsNullOrEmpty(date) && LoadTime(date) <= TimeManager.Now;

    /// <summary>0 once the date has come.</summary>
    public static float SecondsUntil(DateTime date) => (float)Math.Max(0, (date - TimeManager.Now).TotalSeconds);

    public static void SaveTimeToPrefs(string key, DateTime date) => Preferences.SetString(key, SaveTime(date));

    public static DateTime LoadTimeFromPrefs(string key, DateTime fallback) =>
        Parse(Preferences.GetString(key, SaveTime(fallback)), fallback);

    public static DateTime LoadTimeFromPrefs(string key) => LoadTimeFromPrefs(key, TimeManager.Now);

    public static TimeSpan GetPassedTimeFromPrefsSinceLastTime(string key) => TimeManager.Now - LoadTimeFromPrefs(key);

    public static TimeSpan GetPassedTime(DateTime previous, DateTime next) => next - previous;

    /// <summary>The computer's date and time, not the game's, as fourteen digits.</summary>
    public static string GetTimeStamp() => Time.Device.Now.ToString("yyyyMMddHHmmss", CultureInfo.InvariantCulture);

    public static string FormatTime(int seconds) => $"{seconds:D2}s";
    public static string FormatTime(int minutes, int seconds) => $"{minutes:D2}m {seconds:D2}s";
    public static string FormatTime(int hours, int minutes, int seconds) => $"{hours:D2}h {minutes:D2}m {seconds:D2}s";

    public static string FormatTime(int days, int hours, int minutes, int seconds) =>
        $"{days:D2}d {hours:D2}h {minutes:D2}m {seconds:D2}s";

    public static string FormatTime_MHD(int days, int hours, int minutes) => $"{days:D2}d {hours:D2}h {minutes:D2}m";
    public static string FormatTime_MH(int hours, int minutes) => $"{hours:D2}h {minutes:D2}m";

    /// <summary>Reads "01h 05m 09s".</summary>
    public static string FormatClock(int totalSeconds) => new(WriteClock(totalSeconds, stackalloc char[ClockLength]));

    /// <summary>The same without making a string, for a countdown that is shown in every frame.</summary>
    public static ReadOnlySpan<char> WriteClock(int totalSeconds, Span<char> room)
    {
        CalcTime(totalSeconds, out int hours, out int minutes, out int seconds);
        room.TryWrite($"{hours:D2}h {minutes:D2}m {seconds:D2}s", out int length);
        return room[..length];
    }

    /// <summary>For a countdown that has no value yet, or has just ended.</summary>
    public static string FormatTimeUnknown_HMS() => "00d 00m 00s";

    public static void CalcTime(int totalSeconds, out int days, out int hours, out int minutes, out int seconds)
    {
        days = totalSeconds / 86400;
        CalcTime(totalSeconds % 86400, out hours, out minutes, out seconds);
    }

    public static void CalcTime(int totalSeconds, out int hours, out int minutes, out int seconds)
    {
        hours = totalSeconds / 3600;
        CalcTime(totalSeconds % 3600, out minutes, out seconds);
    }

    public static void CalcTime(int totalSeconds, out int minutes, out int seconds) =>
        (minutes, seconds) = Math.DivRem(totalSeconds, 60);

    static DateTime Parse(string text, DateTime fallback)
    {
        if (DateText.TryRead(text, out var date)) return date;
        Log.Warning($"Nie udało sie wczytywanie date wyjscia = \"{text}\" is not a date.");
        return fallback;
    }
}
