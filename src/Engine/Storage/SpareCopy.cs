using System.Diagnostics;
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
    const int Error = 1, ReadOnly = 8, Corrupt = 11, CannotOpen = 14, NotADatabase = 26;

    /// <summary>Where the file's head names its form, and the last form that SQLite can write.</summary>
    const int FormAt = 18, LastForm = 2;

    const int MillisecondsBetweenTries = 20;

    /// <summary>A backup or a virus scanner is through with a file by then.</summary>
    static readonly TimeSpan PatienceWithOthers = TimeSpan.FromSeconds(6);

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
        for (var waited = Stopwatch.StartNew(); ; Thread.Sleep(MillisecondsBetweenTries))
        {
            try
            {
                // One that may not be written is sound all the same: this throws, and nobody takes it for damaged.
                if (file.Exists) file.Open(FileMode.Open, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete).Dispose();
                file.Refresh();   // who held it may have been writing it back, and had only emptied it at the first look
                if (file is { Exists: false } or { Length: 0 } && File.Exists(path + Ending)) break;
                sound = read(path);
                return true;
            }
            catch (Exception failure) when (IsDamage(failure, path)) { break; }
            catch (Exception failure) when (file.Exists && IsHeld(failure) && waited.Elapsed < PatienceWithOthers) { }
        }
        string aside = SetAside(path);
        complain(file.Exists ? $"the file is damaged and was set aside as {aside}" : "the file is gone, so its copy steps in");
        sound = default;
        return false;
    }

    static bool IsDamage(Exception failure, string path) => failure is InvalidOperationException
        || failure is SqliteException { SqliteErrorCode: Error or Corrupt or NotADatabase }
        || (failure is SqliteException { SqliteErrorCode: ReadOnly } && HasLaterForm(path));

    /// <summary>
    /// On Windows, whoever reads the file, or one that SQLite keeps beside it, can keep all others from writing or opening it. One
    /// that belongs to somebody else looks the same.
    /// </summary>
    static bool IsHeld(Exception failure) =>
        failure is SqliteException { SqliteErrorCode: ReadOnly or CannotOpen } || HeldFile.IsHeld(failure);

    /// <summary>
    /// SQLite can only read such a file, as it can a sound one that is held. If even the head cannot be read, this throws, which
    /// "when" takes for a no.
    /// </summary>
    static bool HasLaterForm(string path)
    {
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        file.Position = FormAt;
        return file.ReadByte() > LastForm;
    }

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
