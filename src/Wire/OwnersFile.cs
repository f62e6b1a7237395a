namespace Kroxy.Wire;

/// <summary>A file with secrets, which only the user who runs the game can read.</summary>
public static class OwnersFile
{
    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;
    const UnixFileMode OwnersFolder = OwnerOnly | UnixFileMode.UserExecute;

    /// <summary>Writes the file, whole or not at all, unless it is there already. Nobody else can look into its folder.</summary>
    public static void Make(string path, Action<Stream> write)
    {
        string folder = Path.GetDirectoryName(path)!;
        Directory.CreateDirectory(folder);
        // Also for a file that was brought here by hand, as an invitation is.
        SetMode(folder, OwnersFolder);
        if (File.Exists(path))
        {
            SetMode(path, OwnerOnly);
            return;
        }

        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = OwnerOnly;
        string draft = $"{path}.{Guid.NewGuid():N}";
        using (var file = new FileStream(draft, options))
        {
            write(file);
            file.Flush(flushToDisk: true);
        }
        try { File.Move(draft, path); }
        catch (IOException) when (File.Exists(path)) { File.Delete(draft); }   // another game was faster; its file holds
    }

    static void SetMode(string path, UnixFileMode mode)
    {
        if (!OperatingSystem.IsWindows() && File.GetUnixFileMode(path) != mode) File.SetUnixFileMode(path, mode);
    }
}
