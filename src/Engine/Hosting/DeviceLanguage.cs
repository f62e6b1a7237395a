/*
 * Finds the language code of the player's system. The first read of Code asks Windows, macOS or
 * the environment variables for a locale name, cuts it down with CodeOf and keeps the result; a
 * value set beforehand is used instead.
 */
using System.Runtime.InteropServices;

namespace Kroxy.Engine;

/// <summary>The language of the player's computer. The game runs without culture data, so it asks the system itself.</summary>
public static class DeviceLanguage
{
    const string CoreFoundation = "/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation";
    const uint Utf8 = 0x08000100;
    const int LongestName = 85;

    /// <summary>
    /// The first one that is set and not empty wins, so the order matters.
    /// </summary>
    static readonly string[] LocaleVariables = ["LANGUAGE", "LC_ALL", "LC_MESSAGES", "LANG"];

    /// <summary>The ISO 639 code in lower case, without region or script: "pt" for "pt_BR.UTF-8".</summary>
    public static string Code { get => field ??= CodeOf(AskSystem()); set; }

    /// <summary>
    /// Stops at the first character that is not an ASCII letter, be it a separator or the zeros
    /// that pad a native buffer. Null gives an empty code.
    /// </summary>
    internal static string CodeOf(string? locale) =>
        string.Concat((locale ?? "").TakeWhile(char.IsAsciiLetter)).ToLowerInvariant();

    static string? AskSystem() =>
        OperatingSystem.IsWindows() ? AskWindows()
        : OperatingSystem.IsMacOS() ? AskMac()
        : LocaleVariables.Select(Environment.GetEnvironmentVariable).FirstOrDefault(value => !string.IsNullOrEmpty(value));

    /// <summary>
    /// The string keeps the buffer's trailing zeros, which CodeOf cuts off. If the call fails, the
    /// buffer stays zero and the code comes out empty.
    /// </summary>
    static string AskWindows()
    {
        char[] name = new char[LongestName];
        LCIDToLocaleName(GetUserDefaultUILanguage(), name, name.Length, 0);
        return new string(name);
    }

    /// <summary>
    /// The array comes from a Copy function and must be released here. The name in it is only
    /// borrowed, so it is copied out before the release and not released itself. An empty array
    /// leaves the buffer zero.
    /// </summary>
    static string AskMac()
    {
        byte[] name = new byte[LongestName];
        nint languages = CFLocaleCopyPreferredLanguages();
        if (CFArrayGetCount(languages) > 0) CFStringGetCString(CFArrayGetValueAtIndex(languages, 0), name, name.Length, Utf8);
        CFRelease(languages);
        return System.Text.Encoding.UTF8.GetString(name);
    }

    [DllImport("kernel32")]
    static extern ushort GetUserDefaultUILanguage();

    [DllImport("kernel32", CharSet = CharSet.Unicode)]
    static extern int LCIDToLocaleName(uint locale, [Out] char[] name, int length, uint flags);

    [DllImport(CoreFoundation)]
    static extern nint CFLocaleCopyPreferredLanguages();

    [DllImport(CoreFoundation)]
    static extern nint CFArrayGetCount(nint array);

    [DllImport(CoreFoundation)]
    static extern nint CFArrayGetValueAtIndex(nint array, nint index);

    [DllImport(CoreFoundation)]
    static extern byte CFStringGetCString(nint text, [Out] byte[] buffer, nint length, uint encoding);

    [DllImport(CoreFoundation)]
    static extern void CFRelease(nint value);
}
