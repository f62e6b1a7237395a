using Microsoft.Data.Sqlite;

namespace Kroxy.Server;

/// <summary>The services' SQLite file. One thread uses it at a time; statements name their values $1, $2 and so on.</summary>
public sealed class Database : IDisposable
{
    readonly SqliteConnection m_pConnection;
    readonly Lock m_pTurn = new();

    internal Database(string file)
    {
        m_pConnection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        m_pConnection.Open();
        Run("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA foreign_keys = ON");
        Together(() => Run(Schema.Tables));
    }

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

    /// <summary>Several statements that happen whole or not at all, with nobody in between.</summary>
    public T Together<T>(Func<T> work)
    {
        lock (m_pTurn)
        {
            using var transaction = m_pConnection.BeginTransaction();
            var result = work();
            transaction.Commit();
            return result;
        }
    }

    public void Dispose()
    {
        lock (m_pTurn) m_pConnection.Dispose();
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
