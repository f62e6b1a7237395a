namespace Kroxy.Engine;

/// <summary>Copies every line of the log into a file while it is open. The file of the run before is kept beside it.</summary>
public sealed class LogFile : IDisposable
{
    /// <summary>An error that repeats every frame must not fill the disk.</summary>
    const int MostLines = 20_000;

    readonly StreamWriter m_pFile;
    int m_nLines;

    public LogFile(string path)
    {
        if (File.Exists(path)) File.Move(path, Path.ChangeExtension(path, "previous.log"), overwrite: true);
        m_pFile = new StreamWriter(path) { AutoFlush = true };
        Log.Written += Write;
    }

    public void Dispose()
    {
        Log.Written -= Write;
        try { m_pFile.Dispose(); }
        catch (IOException) { }   // a full disk again, and what is to be said of that is about the park
    }

    void Write(LogLine line)
    {
        if (++m_nLines > MostLines) return;
        try { m_pFile.WriteLine($"{Time.Device.Now:HH:mm:ss.fff} [{line.Level}] {line.Text}\n{line.Stack}".TrimEnd()); }
        catch (IOException) { m_nLines = MostLines; }   // a full disk is no reason to stop playing
    }
}
