namespace Kroxy.Wire;

/// <summary>A file with secrets, which only the user who runs the game can read.</summary>
public static class OwnersFile
{
    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    /// <summary>Writes the file, whole or not at all, unless it is there already.</summary>
    public static void Make(string path, Action<Stream> write)
    {
        if (File.Exists(path)) return;
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        string folder = Path.GetDirectoryName(path)!;
        Directory.CreateDirectory(folder);
        if (!OperatingSystem.IsWindows())
        {
            File.SetUnixFileMode(folder, OwnerOnly | UnixFileMode.UserExecute);
            options.UnixCreateMode = OwnerOnly;
        }

        string draft = $"{path}.{Guid.NewGuid():N}";
        using (var file = new FileStream(draft, options))
        {
            write(file);
            file.Flush(flushToDisk: true);
        }
        try { File.Move(draft, path); }
        catch (IOException) when (File.Exists(path)) { File.Delete(draft); }   // another game was faster; its file holds
    }
}
