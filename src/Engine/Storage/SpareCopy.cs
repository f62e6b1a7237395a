using System.Diagnostics.CodeAnalysis;
using Microsoft.Data.Sqlite;

namespace Kroxy;

/// <summary>
/// Opens an SQLite file that has a copy beside it. A damaged one is set aside, and the copy takes its place. The services are
/// built with this class too.
/// </summary>
static class SpareCopy
{
    const string Ending = ".spare";
    const int Error = 1, ReadOnly = 8, Corrupt = 11, NotADatabase = 26;

    // A file whose head names a later form than SQLite knows is an error to it, or can only be read.
    static readonly int[] Damages = [Error, ReadOnly, Corrupt, NotADatabase];

    /// <summary>Where the copy is damaged too, an empty file is begun.</summary>
    /// <param name="read">Opens a file; it throws where that makes no sense, and begins an empty one where there is none.</param>
    public static T Open<T>(string path, Func<string, T> read, Action<string> complain, out bool wasRestored)
    {
        wasRestored = false;
        if (TryRead(path, read, complain, out var sound)) return sound;
        if (File.Exists(path + Ending))
        {
            Replace(path, draft => File.Copy(path + Ending, draft));
            wasRestored = TryRead(path, read, complain, out sound);
        }
        return wasRestored ? sound! : read(path);
    }

    /// <summary>Copies the whole file.</summary>
    public static void Keep(SqliteConnection database) => Replace(database.DataSource + Ending, draft =>
    {
        using var command = new SqliteCommand("VACUUM INTO $file", database);
        command.Parameters.AddWithValue("$file", draft);
        command.ExecuteNonQuery();
    });

    /// <summary>For a check of the file that has failed.</summary>
    public static SqliteException Damage() => new("The file is damaged.", Corrupt);

    /// <summary>
    /// False if the file is damaged; it is set aside then. Where there is a copy there has been a file, so one that is gone, or
    /// was cut to nothing, is damaged as well: SQLite would begin a new one.
    /// </summary>
    static bool TryRead<T>(string path, Func<string, T> read, Action<string> complain, [MaybeNullWhen(false)] out T sound)
    {
        var file = new FileInfo(path);
        // One that may not be written is sound all the same: this throws, and nobody takes it for damaged.
        if (file.Exists) file.Open(FileMode.Open, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete).Dispose();
        try
        {
            if (file is { Exists: true, Length: > 0 } || !File.Exists(path + Ending))
            {
                sound = read(path);
                return true;
            }
        }
        catch (Exception failure) when (IsDamage(failure)) { }
        string aside = SetAside(path);
        complain(file.Exists ? $"the file is damaged and was set aside as {aside}" : "the file is gone, so its copy steps in");
        sound = default;
        return false;
    }

    static bool IsDamage(Exception failure) => failure is InvalidOperationException
        || (failure is SqliteException { SqliteErrorCode: var code } && Damages.Contains(code));

    /// <summary>
    /// Whole or not at all: a game that dies here finds the old file or the copy again. A draft that fills the disk makes room
    /// again, which the park needs more.
    /// </summary>
    static void Replace(string path, Action<string> write)
    {
        string draft = path + "-draft";
        File.Delete(draft);
        try
        {
            write(draft);
            File.Move(draft, path, overwrite: true);
        }
        finally { File.Delete(draft); }
    }

    static string SetAside(string path)
    {
        string aside = $"{path}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmss-fffffff}";
        // "Overwrite" has it moved or fail, but never copied: that would go on until the disk is full.
        foreach (string ending in (string[])["", "-wal", "-shm"])
            if (File.Exists(path + ending)) File.Move(path + ending, aside + ending, overwrite: true);
        return aside;
    }
}
