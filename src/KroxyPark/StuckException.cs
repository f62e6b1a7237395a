namespace Kroxy;

/// <summary>The park cannot be opened, for a reason that its player can do something about.</summary>
/// <param name="message">For scripts and the log.</param>
/// <param name="textId">What the player reads.</param>
sealed class StuckException(string message, string textId) : Exception(message)
{
    public const string OpenAlready = "ID_STUCK_OPEN";

    /// <summary>In bytes. Less has no room for another save.</summary>
    const int LeastRoom = 1 << 20;

    /// <summary>What Linux and macOS, and what Windows say of a disk that takes nothing, full or not.</summary>
    const int ReadOnlyDisk = 30, WriteProtected = unchecked((int)0x80070013);

    public string TitleId => textId == OpenAlready ? "ID_STUCK_OPEN_TITLE" : "ID_SAVE_UNOPENED_TITLE";
    public string TextId => textId;

    /// <summary>Whoever starts a second game can start it in another way.</summary>
    public int ExitCode => textId == OpenAlready ? 2 : 1;

    /// <summary>For a folder in which nothing can be saved.</summary>
    public static StuckException NothingSaved(Exception failure, string folder) =>
        new(failure.Message, !IsRefusal(failure.GetBaseException()) && IsFull(folder) ? "ID_STUCK_FULL" : "ID_STUCK_LOCKED");

    static bool IsRefusal(Exception failure) =>
        failure is UnauthorizedAccessException or IOException { HResult: ReadOnlyDisk or WriteProtected };

    /// <summary>Asks the disk itself, as it has many ways to fail when it is full.</summary>
    static bool IsFull(string folder)
    {
        var place = new DirectoryInfo(folder);
        while (!place.Exists && place.Parent is not null) place = place.Parent;
        if (OperatingSystem.IsWindows()) place = place.Root;
        try { return new DriveInfo(place.FullName).AvailableFreeSpace < LeastRoom; }
        catch (Exception unknown) when (unknown is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return false;
        }
    }
}
