using Microsoft.Data.Sqlite;

namespace Kroxy.Engine;

/// <summary>A profile's SQLite file, held by one game at a time and written off the main thread.</summary>
sealed class PreferenceFile : IDisposable
{
    public const string Name = "preferences.db";

    const int Corrupt = 11;
    const int NotADatabase = 26;

    readonly FileStream m_pClaim;
    readonly SqliteConnection m_pDatabase;
    readonly Dictionary<string, object?> m_vUnwritten = [];
    Task m_pWriting = Task.CompletedTask;

    PreferenceFile(FileStream claim, SqliteConnection database) => (m_pClaim, m_pDatabase) = (claim, database);

    /// <summary>None if another game holds the folder. A damaged file is set aside, and an empty one takes its place.</summary>
    public static PreferenceFile? Open(string folder, out Dictionary<string, object> values)
    {
        values = [];
        if (Claim(folder) is not { } claim) return null;
        string path = Path.Combine(folder, Name);
        try
        {
            return new(claim, Read(path, values));
        }
        catch (SqliteException failure) when (failure.SqliteErrorCode is Corrupt or NotADatabase)
        {
            Log.Warning($"Preferences -> the file is damaged and was set aside as {SetAside(path)}");
            values.Clear();
            return new(claim, Read(path, values));
        }
    }

    /// <summary>Queues changes that belong together; a missing value deletes its key.</summary>
    public void Write(Dictionary<string, object?> changes) =>
        m_pWriting = m_pWriting.ContinueWith(_ => Store(changes), TaskScheduler.Default);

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
        catch (IOException) when (File.Exists(path))
        {
            return null;
        }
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
