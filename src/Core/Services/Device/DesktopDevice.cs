/*
 * Finds the player's region, opens addresses and shows notifications by starting the system's own
 * programs. Open and Notify both go through Start, which watches the program briefly; only Open
 * passes a failure callback, so a notification that fails is at most logged. The region comes from
 * the system's locale names and is kept after the first read.
 */
using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Security;
using System.Text.RegularExpressions;

namespace Kroxy.Services;

/// <summary>The player's computer. Texts reach other programs as separate arguments, never through a shell.</summary>
public sealed partial class DesktopDevice : IDevice
{
    const string GameName = "Kroxy Park";

    static readonly TimeSpan OpenerPatience = TimeSpan.FromSeconds(5);

    /// <summary>
    /// The first locale with a region wins: "zh-Hans-CN" gives "CN", while "C" or an unset variable
    /// falls through to the next, and finally to "US".
    /// </summary>
    public string Region => field ??= Locales().Select(locale => RegionOfLocale().Match(locale ?? ""))
        .FirstOrDefault(match => match.Success)?.Groups[1].Value ?? "US";

    public void Open(Uri address) => Start(
        new(address.IsFile ? address.LocalPath : address.AbsoluteUri) { UseShellExecute = true },
        failed: () => Device.CouldNotOpen(address));

    public bool CanNotify => !OperatingSystem.IsWindows();

    public void Notify(string title, string body)
    {
        if (title == "") title = GameName;
        if (OperatingSystem.IsMacOS())
        {
            const string show = "display notification (item 2 of texts) with title (item 1 of texts)";
            Start(new("osascript", ["-e", "on run texts", "-e", show, "-e", "end run", "--", title, body]));
        }
        else
        {
            string icon = ContentFiles.PathOf("art/title/app_icon.svg");
            // The body is read as markup with backslash escapes, so "a<b" is sent as "a&lt;b" and
            // each backslash is doubled.
            string markup = SecurityElement.Escape(body).Replace(@"\", @"\\");
            Start(new("notify-send", ["--app-name", GameName, "--icon", icon, "--", title, markup]));
        }
    }

    /// <summary>The system's opener says at once, by its exit code, when it knows no program.</summary>
    static void Start(ProcessStartInfo program, Action? failed = null) => MainThread.Aside(() =>
    {
        try
        {
            using var process = Process.Start(program);
            // No process, or one still running when the patience ends, counts as success. A
            // non-zero exit code or a Win32Exception goes on to the callback.
            if (process is null || !process.WaitForExit(OpenerPatience) || process.ExitCode == 0) return;
        }
        catch (Win32Exception failure) { Log.Once(LogLevel.Warning, $"Device -> {failure.Message}"); }
        if (failed is not null) MainThread.Post(failed);
    });

    /// <summary>The game runs without culture data, so it asks the system for its locale's name.</summary>
    static IEnumerable<string?> Locales()
    {
        if (!OperatingSystem.IsWindows())
            return new[] { "LC_ALL", "LC_ADDRESS", "LANG" }.Select(Environment.GetEnvironmentVariable);
        char[] name = new char[85];
        // The returned length includes the closing null, hence the minus one; a failure returns 0,
        // which Max turns into an empty name.
        return [new string(name, 0, Math.Max(0, GetUserDefaultLocaleName(name, name.Length) - 1))];
    }

    [DllImport("kernel32", CharSet = CharSet.Unicode)]
    static extern int GetUserDefaultLocaleName([Out] char[] name, int length);

    [GeneratedRegex(@"[_-]([A-Z]{2})\b")]
    private static partial Regex RegionOfLocale();
}
