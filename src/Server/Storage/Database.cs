using Microsoft.Data.Sqlite;

namespace Kroxy.Server;

/// <summary>The services' SQLite file. One thread uses it at a time; statements name their values $1, $2 and so on.</summary>
public sealed class Database : IDisposable
{
    /// <summary>More than are ever given between two copies.</summary>
    const int IdsLeftOut = 1000;

    readonly SqliteConnection m_pConnection;
    readonly Action<string> m_pComplain;
    readonly Lock m_pTurn = new();
    bool m_bTogether;

    Database(string file, Action<string> complain)
    {
        string address = new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString();
        (m_pConnection, m_pComplain) = (new(address), complain);
    }

    /// <summary>The file was damaged, and this is its copy: it does not know the latest.</summary>
    internal bool WasRestored { get; private set; }

    /// <summary>
    /// For a damaged file its copy steps in, and for a damaged copy an empty file: the games still have their parks. Whoever has
    /// come since the copy was made is a stranger to it, so nobody else may get their id.
    /// </summary>
    internal static Database Open(string file, Action<string> complain)
    {
        try
        {
            var database = SpareCopy.Open(file, path => Read(path, complain), Warn, out bool wasRestored);
            database.WasRestored = wasRestored;
            if (wasRestored) database.LeaveOutIds();
            return database;
        }
        catch (SqliteException failure) { throw new IOException($"{file}: {failure.Message}", failure); }

        void Warn(string text) => complain($"Database -> {text}");
    }

    /// <summary>An empty one that leaves no file.</summary>
    internal static Database InMemory() => Read(":memory:", static _ => { });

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

    /// <summary>Copies everything, for the day on which the file is damaged. The others need not wait for it.</summary>
    internal void KeepSpare()
    {
        try
        {
            using var reader = new SqliteConnection(m_pConnection.ConnectionString);
            reader.Open();
            SpareCopy.Keep(reader);
        }
        catch (Exception failure) when (failure is SqliteException or IOException or UnauthorizedAccessException)
        {
            m_pComplain($"Database -> cannot keep a spare: {failure.Message}");
        }
    }

    public void Dispose()
    {
        lock (m_pTurn) m_pConnection.Dispose();
    }

    /// <summary>Also in tables that had no row yet, of which SQLite keeps no count.</summary>
    void LeaveOutIds() => Run($"""
        INSERT INTO sqlite_sequence SELECT name, 0 FROM sqlite_schema
            WHERE sql LIKE '%AUTOINCREMENT%' AND name NOT IN (SELECT name FROM sqlite_sequence);
        UPDATE sqlite_sequence SET seq = seq + {IdsLeftOut};
        """);

    static Database Read(string file, Action<string> complain)
    {
        var database = new Database(file, complain);
        try
        {
            database.m_pConnection.Open();
            database.Run("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA foreign_keys = ON");
            int version = database.Number("PRAGMA user_version");
            database.Run($"PRAGMA user_version = {version}");   // fails if nothing could ever be written
            if (database.Rows(row => row.GetString(0), "PRAGMA quick_check(1)") is not ["ok"]) throw SpareCopy.Damage();
            return database;
        }
        catch
        {
            database.Dispose();
            throw;
        }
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
