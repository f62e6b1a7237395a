namespace Kroxy.Engine;

/// <summary>Where the game keeps what it writes. A folder exists once somebody has asked for it.</summary>
public static class UserFolder
{
    public const string DefaultProfile = "default";

    const string ProfilesName = "profiles";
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
    public static string Profile(string name)
    {
        string folder = PlaceOf(name);
        MakeProfiles();
        return Directory.CreateDirectory(folder).FullName;
    }

    /// <summary>Where a player's folder is to be, whether it can be made or not.</summary>
    public static string PlaceOf(string profile) => IsProfileName(profile)
        ? Path.Combine(m_strRoot, ProfilesName, profile.ToLowerInvariant())
        : throw new ArgumentException(
            $"A profile's name has 1 to {LongestName} letters, digits, '-' or '_'; \"{profile}\" will not do.");

    public static bool IsProfileName(string name) =>
        name.Length is > 0 and <= LongestName && name.All(letter => char.IsLetterOrDigit(letter) || letter is '-' or '_');

    // A save holds the player's age, and the folder above may be one that existed before the game and is open to all.
    static void MakeProfiles()
    {
        string folder = Folder(ProfilesName);
        if (!OperatingSystem.IsWindows() && File.GetUnixFileMode(folder) != OwnerOnly) File.SetUnixFileMode(folder, OwnerOnly);
    }
}
