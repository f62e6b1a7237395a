using Microsoft.Data.Sqlite;

namespace Kroxy.Engine;

/// <summary>A profile's SQLite file, held by one game at a time and written off the main thread.</summary>
sealed class PreferenceFile : IDisposable
{
    public const string Name = "preferences.db";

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
            var (database, stored) = SpareCopy.Open(path, Read, text => Log.Warning($"Preferences -> {text}"), out bool restored);
            values = stored;
            return new(claim, database) { WasRestored = restored };
        }
        catch (Exception failure) when (failure is SqliteException or IOException or UnauthorizedAccessException)
        {
            claim.Dispose();
            throw new IOException($"The saves in {folder} cannot be opened ({failure.Message.TrimEnd('.')}).", failure);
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

    static FileStream? Claim(string folder)
    {
        try { return HeldFile.TryTake(Path.Combine(folder, "in-use.lock")); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            throw new IOException($"The folder {folder} cannot be written, so nothing could be saved.", failure);
        }
    }

    static (SqliteConnection Database, Dictionary<string, object> Values) Read(string path)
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
            if (command.ExecuteScalar() is not "ok") throw SpareCopy.Damage();
            command.CommandText = "SELECT key, value FROM preferences";
            using var rows = command.ExecuteReader();
            Dictionary<string, object> values = [];
            while (rows.Read()) values[rows.GetString(0)] = FromColumn(rows.GetValue(1));
            return (database, values);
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

    void StoreSpare()
    {
        try { SpareCopy.Keep(m_pDatabase); }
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
