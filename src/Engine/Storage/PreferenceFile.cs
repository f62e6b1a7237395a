using Microsoft.Data.Sqlite;

namespace Kroxy.Engine;

/// <summary>A profile's SQLite file, held by one game at a time and written off the main thread.</summary>
sealed class PreferenceFile : IDisposable
{
    public const string Name = "preferences.db";

    const string SpareEnding = ".spare";
    const int Error = 1, ReadOnly = 8, Corrupt = 11, NotADatabase = 26;

    // A file whose head names a later form than SQLite knows is an error to it, or can only be read.
    static readonly int[] Damages = [Error, ReadOnly, Corrupt, NotADatabase];

    // What Linux, macOS and Windows say of a file that another process holds.
    static readonly int[] SharingViolations = [11, 35, unchecked((int)0x80070020), unchecked((int)0x80070021)];

    readonly FileStream m_pClaim;
    readonly SqliteConnection m_pDatabase;
    readonly Dictionary<string, object?> m_vUnwritten = [];
    Task m_pWriting = Task.CompletedTask;
    volatile bool m_bFailing;

    PreferenceFile(FileStream claim, SqliteConnection database) => (m_pClaim, m_pDatabase) = (claim, database);

    /// <summary>The file was damaged, and the values are those of its spare.</summary>
    public bool WasRestored { get; private init; }

    /// <summary>The disk has refused the last write.</summary>
    public bool IsFailing => m_bFailing;

    /// <summary>Null if another game holds the folder. A damaged file is set aside, and its spare takes its place.</summary>
    /// <exception cref="IOException">The folder cannot be used.</exception>
    public static PreferenceFile? Open(string folder, out Dictionary<string, object> values)
    {
        values = [];
        if (Claim(folder) is not { } claim) return null;
        string path = Path.Combine(folder, Name);
        try
        {
            if (ReadIfSound(path, values) is { } sound) return new(claim, sound);
            if (File.Exists(path + SpareEnding)) BringInSpare(path);
            return new(claim, ReadIfSound(path, values) ?? Read(path, values)) { WasRestored = values.Count > 0 };
        }
        catch (Exception failure) when (failure is SqliteException or IOException or UnauthorizedAccessException)
        {
            claim.Dispose();
            throw new IOException($"The saves in {folder} cannot be opened ({failure.Message.TrimEnd('.')}).");
        }
    }

    /// <summary>Queues changes that belong together; a missing value deletes its key.</summary>
    public void Write(Dictionary<string, object?> changes) =>
        m_pWriting = m_pWriting.ContinueWith(_ => Store(changes), TaskScheduler.Default);

    /// <summary>Queues a copy of the whole file, as it is after the changes queued so far.</summary>
    public void KeepSpare() => m_pWriting = m_pWriting.ContinueWith(_ => StoreSpare(), TaskScheduler.Default);

    public void Flush() => m_pWriting.Wait();

    public void Dispose()
    {
        Write([]);   // a last try for whatever the disk refused
        Flush();
        m_pDatabase.Dispose();
        m_pClaim.Dispose();
    }

    // The system takes the lock back when the process dies, so a killed game never keeps its player out.
    static FileStream? Claim(string folder)
    {
        string path = Path.Combine(folder, "in-use.lock");
        try
        {
            return new(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            if (SharingViolations.Contains(failure.HResult)) return null;
            throw new IOException($"The folder {folder} cannot be written, so nothing could be saved.");
        }
    }

    /// <summary>
    /// Null if the file is damaged; it is set aside then. A profile with a spare has had a file, so one that is gone, or was cut
    /// to nothing, is damaged as well: SQLite would begin a new one.
    /// </summary>
    static SqliteConnection? ReadIfSound(string path, Dictionary<string, object> values)
    {
        var file = new FileInfo(path);
        try
        {
            if (file is { Exists: true, Length: > 0 } || !File.Exists(path + SpareEnding)) return Read(path, values);
        }
        catch (Exception failure) when (failure is InvalidOperationException
            || (failure is SqliteException { SqliteErrorCode: var code } && Damages.Contains(code) && !file.IsReadOnly))
        {
            values.Clear();
        }
        Log.Warning($"Preferences -> the file is damaged and was set aside as {SetAside(path)}");
        return null;
    }

    /// <summary>Whole or not at all: a game that dies here finds the spare again.</summary>
    static void BringInSpare(string path)
    {
        string draft = path + "-draft";
        File.Copy(path + SpareEnding, draft, overwrite: true);
        File.Move(draft, path);
    }

    static SqliteConnection Read(string path, Dictionary<string, object> values)
    {
        var database = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        try
        {
            database.Open();
            using var command = database.CreateCommand();
            command.CommandText = """
                PRAGMA journal_mode = WAL;
                PRAGMA synchronous = FULL;
                CREATE TABLE IF NOT EXISTS preferences (key TEXT PRIMARY KEY NOT NULL, value NOT NULL);
                """;
            command.ExecuteNonQuery();
            command.CommandText = "DELETE FROM preferences WHERE false";   // fails if nothing could ever be written
            command.ExecuteNonQuery();
            command.CommandText = "PRAGMA integrity_check(1)";
            if (command.ExecuteScalar() is not "ok") throw new SqliteException("The file is damaged.", Corrupt);
            command.CommandText = "SELECT key, value FROM preferences";
            using var rows = command.ExecuteReader();
            while (rows.Read()) values[rows.GetString(0)] = FromColumn(rows.GetValue(1));
            return database;
        }
        catch
        {
            database.Dispose();
            throw;
        }
    }

    static object FromColumn(object value) => value switch
    {
        long whole => (int)whole,
        double real => (float)real,
        _ => value,
    };

    static string SetAside(string path)
    {
        string aside = $"{path}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmss-fff}";
        foreach (string ending in (string[])["", "-wal", "-shm"])
            if (File.Exists(path + ending)) File.Move(path + ending, aside + ending);
        return aside;
    }

    // What a full disk refused stays in the queue: later changes never reach the file without it.
    void Store(Dictionary<string, object?> changes)
    {
        foreach (var (key, value) in changes) m_vUnwritten[key] = value;
        if (m_vUnwritten.Count == 0) return;
        try
        {
            using var transaction = m_pDatabase.BeginTransaction();
            foreach (var (key, value) in m_vUnwritten) StoreOne(key, value);
            transaction.Commit();
            m_vUnwritten.Clear();
        }
        catch (SqliteException failure)
        {
            Log.Once(LogLevel.Error, $"Preferences -> cannot write: {failure.Message}");
        }
        m_bFailing = m_vUnwritten.Count > 0;
    }

    // The old spare stays until the new one is whole.
    void StoreSpare()
    {
        string spare = m_pDatabase.DataSource + SpareEnding, draft = spare + "-draft";
        try
        {
            File.Delete(draft);
            using var command = new SqliteCommand("VACUUM INTO $file", m_pDatabase);
            command.Parameters.AddWithValue("$file", draft);
            command.ExecuteNonQuery();
            File.Move(draft, spare, overwrite: true);
        }
        catch (Exception failure) when (failure is SqliteException or IOException or UnauthorizedAccessException)
        {
            Log.Once(LogLevel.Warning, $"Preferences -> cannot keep a spare: {failure.Message}");
        }
    }

    void StoreOne(string key, object? value)
    {
        using var command = m_pDatabase.CreateCommand();
        command.Parameters.AddWithValue("$key", key);
        if (value is null or float.NaN)   // SQLite has no way to keep "not a number"
        {
            command.CommandText = "DELETE FROM preferences WHERE key = $key";
        }
        else
        {
            command.CommandText = "INSERT OR REPLACE INTO preferences VALUES ($key, $value)";
            command.Parameters.AddWithValue("$value", value);
        }
        command.ExecuteNonQuery();
    }
}
