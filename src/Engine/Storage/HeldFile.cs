namespace Kroxy;

/// <summary>
/// A file that stands for a right which one program has at a time. The system takes it back however the program ends. The
/// services are built with this class too.
/// </summary>
static class HeldFile
{
    // What Linux, macOS and Windows say of a file that another program holds.
    static readonly int[] SharingViolations = [11, 35, unchecked((int)0x80070020), unchecked((int)0x80070021)];

    /// <summary>Null if another program holds it.</summary>
    public static FileStream? TryTake(string path, FileAccess access = FileAccess.ReadWrite, FileShare share = FileShare.None)
    {
        try { return new(path, FileMode.OpenOrCreate, access, share); }
        catch (IOException failure) when (IsHeld(failure)) { return null; }
    }

    /// <summary>Whether a file could not be opened because another program holds it.</summary>
    public static bool IsHeld(Exception failure) => SharingViolations.Contains(failure.HResult);
}
