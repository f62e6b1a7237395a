namespace Kroxy.Wire;

/// <summary>A file with secrets, which only the user who runs the game can read.</summary>
public static class OwnersFile
{
    const string CopyEnding = ".spare";
    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;
    const UnixFileMode OwnersFolder = OwnerOnly | UnixFileMode.UserExecute;

    /// <summary>
    /// What the file holds, which is made first if there is none. Beside it lies a copy that steps in for a damaged or lost file.
    /// The damaged one is set aside, as somebody may have written in it by hand.
    /// </summary>
    /// <param name="parse">Returns none if the contents are damaged.</param>
    /// <param name="complain">Hears of a copy that has stepped in.</param>
    /// <exception cref="InvalidDataException">The copy is damaged too. Both stay, as others may know these secrets.</exception>
    public static T Open<T>(string path, Action<Stream> write, Func<byte[], T?> parse, Action<string>? complain) where T : class
    {
        string copy = path + CopyEnding;
        if (File.Exists(path) || !File.Exists(copy)) Make(path, write);
        var (own, spare) = (Read(path), Read(copy));
        if (own is not null && parse(own) is { } sound)
        {
            if (spare is null || !own.AsSpan().SequenceEqual(spare)) Try(() => Replace(copy, file => file.Write(own)));
            return sound;
        }
        if (spare is null || parse(spare) is not { } kept)
            throw new InvalidDataException(
                $"{path} cannot be used, and neither can its copy. Mend one of them, or delete both to have new ones made.");
        complain?.Invoke($"{path} cannot be used, so its copy steps in. If it was damaged, it lies beside it.");
        string aside = $"{path}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmss-fffffff}";
        if (own is not null) Try(() => File.Move(path, aside, overwrite: true));
        if (!File.Exists(path)) Try(() => Replace(path, file => file.Write(spare)));   // or else another program holds it
        return kept;
    }

    /// <summary>Writes the file, whole or not at all, unless it is there already. Nobody else can look into its folder.</summary>
    public static void Make(string path, Action<Stream> write)
    {
        string folder = Path.GetDirectoryName(path)!;
        Directory.CreateDirectory(folder);
        // Also for a file that was brought here by hand, as an invitation is.
        SetMode(folder, OwnersFolder);
        if (File.Exists(path)) SetMode(path, OwnerOnly);
        else Write(path, write, overwrite: false);
    }

    /// <summary>Writes the file, whole or not at all, in the place of any other.</summary>
    public static void Replace(string path, Action<Stream> write) => Write(path, write, overwrite: true);

    static void Write(string path, Action<Stream> write, bool overwrite)
    {
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = OwnerOnly;
        string draft = $"{path}.{Guid.NewGuid():N}";
        try
        {
            using (var file = new FileStream(draft, options))
            {
                write(file);
                file.Flush(flushToDisk: true);
            }
            File.Move(draft, path, overwrite);
        }
        catch (IOException) when (!overwrite && File.Exists(path)) { }   // another game was faster; its file holds
        finally { File.Delete(draft); }
    }

    static byte[]? Read(string path)
    {
        byte[]? contents = null;
        Try(() => contents = File.ReadAllBytes(path));
        return contents;
    }

    /// <summary>For what the next start can do as well.</summary>
    static void Try(Action work)
    {
        try { work(); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { }
    }

    static void SetMode(string path, UnixFileMode mode)
    {
        if (!OperatingSystem.IsWindows() && File.GetUnixFileMode(path) != mode) File.SetUnixFileMode(path, mode);
    }
}
