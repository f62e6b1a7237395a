using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Kroxy.Engine.Desktop;

/// <summary>A box of the system's own, for what has to be said where the game's window cannot open.</summary>
public static class SystemBox
{
    const uint ErrorIcon = 0x10, InFront = 0x10000;

    /// <summary>Returns when the player has read it, and at once where the system has no such box.</summary>
    public static void Show(string title, string text)
    {
        if (OperatingSystem.IsWindows()) MessageBox(0, text, title, ErrorIcon | InFront);
        else _ = Programs(title, text).Any(IsThere);
    }

    /// <summary>What desktops bring along for this. The texts are separate arguments, and never pass through a shell.</summary>
    static ProcessStartInfo[] Programs(string title, string text) => OperatingSystem.IsMacOS()
        ?
        [
            new("osascript",
                ["-e", "on run texts", "-e", "display alert (item 1 of texts) message (item 2 of texts) as critical",
                "-e", "end run", "--", title, text]),
        ]
        :
        [
            new("zenity", ["--error", "--no-markup", "--width=400", "--title", title, "--text", text]),
            new("kdialog", ["--title", title, "--error", text]),
            new("xmessage", ["-center", "-title", title, text]),
        ];

    static bool IsThere(ProcessStartInfo program)
    {
        try
        {
            using var box = Process.Start(program);
            box?.WaitForExit();
            return true;
        }
        catch (Win32Exception) { return false; }
    }

    [DllImport("user32", EntryPoint = "MessageBoxW", CharSet = CharSet.Unicode)]
    static extern int MessageBox(nint owner, string text, string title, uint kind);
}
