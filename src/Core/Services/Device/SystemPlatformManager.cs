using System.Globalization;
using System.Text.RegularExpressions;

namespace Kroxy.Services;

/// <summary>Knows the operating system, and withdraws the reminders whenever the player turns to the game again.</summary>
public sealed class SystemPlatformManager : TSingleton<SystemPlatformManager>
{
    public static string SystemName => OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";

    public static float SystemVersion => GetSystemVersion(Environment.OSVersion.VersionString);

    /// <summary>The first number in the text, with one point at most: 8.1 for "8.1.0", and 0 if there is none.</summary>
    public static float GetSystemVersion(string description) =>
        float.TryParse(Regex.Match(description, @"[0-9]+(\.[0-9]*)?").Value, CultureInfo.InvariantCulture, out float version)
            ? version
            : 0;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (IsSingleton) DontDestroyOnLoad();
    }

    protected override void OnAppFocused(bool focused)
    {
        if (focused) NotificationsManager.CancelAllNotifications();
    }
}
