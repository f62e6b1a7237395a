using Microsoft.Data.Sqlite;

namespace Kroxy.Server;

/// <summary>The services' SQLite file. One thread uses it at a time; statements name their values $1, $2 and so on.</summary>
public sealed class Database : IDisposable
{
    const int Error = 1, ReadOnly = 8, Corrupt = 11, NotADatabase = 26;

    // A file whose head names a later form than SQLite knows is an error to it, or can only be read.
    static readonly int[] Damages = [Error, ReadOnly, Corrupt, NotADatabase];

    readonly SqliteConnection m_pConnection;
    readonly Lock m_pTurn = new();
    bool m_bTogether;

    Database(string file) =>
        m_pConnection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());

    /// <summary>A damaged file is set aside, and an empty one takes its place: the games still have their parks.</summary>
    internal static Database Open(string file, Action<string> complain)
    {
        if (TryOpen(file) is { } sound) return sound;
        string aside = $"{file}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmss-fff}";
        foreach (string ending in (string[])["", "-wal", "-shm"])
            if (File.Exists(file + ending)) File.Move(file + ending, aside + ending);
        complain($"Database -> the file is damaged and was set aside as {aside}");
        return TryOpen(file) ?? throw new IOException($"{file} cannot be made.");
    }

    /// <summary>An empty one that leaves no file.</summary>
    internal static Database InMemory() => TryOpen(":memory:")!;

    /// <summary>Runs a statement and says how many rows it changed.</summary>
    public int Run(string sql, params object[] values) => Use(sql, values, command => command.ExecuteNonQuery());

    public List<T> Rows<T>(Func<SqliteDataReader, T> read, string sql, params object[] values) => Use(sql, values, command =>
    {
        using var reader = command.ExecuteReader();
        List<T> rows = [];
        while (reader.Read()) rows.Add(read(reader));
        return rows;
    });

    /// <summary>The first column of the first row; 0 without one.</summary>
    public int Number(string sql, params object[] values) => Rows(row => row.GetInt32(0), sql, values).FirstOrDefault();

    /// <summary>Statements that happen whole or not at all, with nobody in between; also as part of other such work.</summary>
    public T Together<T>(Func<T> work)
    {
        lock (m_pTurn)
        {
            if (m_bTogether) return work();
            using var transaction = m_pConnection.BeginTransaction();
            m_bTogether = true;
            try
            {
                var result = work();
                transaction.Commit();
                return result;
            }
            finally { m_bTogether = false; }
        }
    }

    public void Dispose()
    {
        lock (m_pTurn) m_pConnection.Dispose();
    }

    static Database? TryOpen(string file)
    {
        var database = new Database(file);
        try
        {
            database.m_pConnection.Open();
            database.Run("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA foreign_keys = ON");
            int version = database.Number("PRAGMA user_version");
            database.Run($"PRAGMA user_version = {version}");   // fails if nothing could ever be written
            if (database.Rows(row => row.GetString(0), "PRAGMA quick_check(1)") is ["ok"]) return database;
        }
        catch (SqliteException failure)
        {
            database.Dispose();
            if (!Damages.Contains(failure.SqliteErrorCode) || new FileInfo(file).IsReadOnly)
                throw new IOException($"{file}: {failure.Message}");
        }
        database.Dispose();
        return null;
    }

    T Use<T>(string sql, object[] values, Func<SqliteCommand, T> execute)
    {
        lock (m_pTurn)
        {
            using var command = m_pConnection.CreateCommand();
            command.CommandText = sql;
            for (int i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"${i + 1}", values[i]);
            return execute(command);
        }
    }
}
