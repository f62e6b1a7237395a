namespace Kroxy.Engine;

/// <summary>Where the game keeps what it writes. A folder exists once somebody has asked for it.</summary>
public static class UserFolder
{
    public const string DefaultProfile = "default";

    const int LongestName = 40;
    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;

    static string m_strRoot = Environment.GetEnvironmentVariable("KROXY_HOME") is { Length: > 0 } home
        ? Path.GetFullPath(home)
        : Path.Combine(
            Environment.GetFolderPath(
                Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            "KroxyPark");

    /// <summary>The installation's folder: in the user's data folder, unless KROXY_HOME or code names another.</summary>
    public static string Root
    {
        get => OperatingSystem.IsWindows() ? Directory.CreateDirectory(m_strRoot).FullName
            : Directory.CreateDirectory(m_strRoot, OwnerOnly).FullName;
        set => m_strRoot = Path.GetFullPath(value);
    }

    /// <summary>For what can be made again.</summary>
    public static string Cache => Folder("cache");

    public static string Folder(string name) => Directory.CreateDirectory(Path.Combine(Root, name)).FullName;

    /// <summary>One player's folder. Names that differ only in case are the same player, on every system.</summary>
    public static string Profile(string name) => IsProfileName(name)
        ? Directory.CreateDirectory(Path.Combine(Profiles(), name.ToLowerInvariant())).FullName
        : throw new ArgumentException(
            $"A profile's name has 1 to {LongestName} letters, digits, '-' or '_'; \"{name}\" will not do.");

    public static bool IsProfileName(string name) =>
        name.Length is > 0 and <= LongestName && name.All(letter => char.IsLetterOrDigit(letter) || letter is '-' or '_');

    // A save holds the player's age, and the folder above may be one that existed before the game and is open to all.
    static string Profiles()
    {
        string folder = Folder("profiles");
        if (!OperatingSystem.IsWindows() && File.GetUnixFileMode(folder) != OwnerOnly) File.SetUnixFileMode(folder, OwnerOnly);
        return folder;
    }
}
