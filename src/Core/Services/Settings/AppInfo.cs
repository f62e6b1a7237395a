using System.Globalization;
using Kroxy.Wire;

namespace Kroxy.Services;

/// <summary>The game's version, and what the services think of it.</summary>
public static class AppInfo
{
    public const string VersionText = Release.Version;

    public static float Version { get; } = Number(VersionText) ?? 0;

    public static bool IsServerUnderMaintnance() => RemoteSettings.GetInt("1UnderMaintnance_Android") > 0;

    /// <summary>Online play needs the current version.</summary>
    public static bool IsAppVersionUpToDate() =>
        RemoteVersion("1CurrentVersion_Android") is >= 0 and var current && Version >= current;

    /// <summary>The game is too old to be played at all.</summary>
    public static bool IsUpdateRequired() => Version < RemoteVersion("1MinVersion_Android");

    static float? RemoteVersion(string key) => Number(RemoteSettings.GetString(key, VersionText));

    static float? Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) ? number : null;
}
