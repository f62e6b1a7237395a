namespace Kroxy.Engine;

/// <summary>A copy of every line of the log. The file of the run before is kept beside it.</summary>
public sealed class LogFile
{
    /// <summary>An error that repeats every frame must not fill the disk.</summary>
    const int MostLines = 20_000;

    readonly StreamWriter m_pFile;
    int m_nLines;

    /// <summary>The next game may start, and set this file aside, while this one is still ending.</summary>
    LogFile(string path)
    {
        var share = FileShare.ReadWrite | FileShare.Delete;
        m_pFile = new(new FileStream(path, FileMode.Create, FileAccess.Write, share)) { AutoFlush = true };
    }

    /// <summary>Writes as long as the program runs. A game whose log cannot be written plays without one.</summary>
    public static void Open(string path)
    {
        try
        {
            if (File.Exists(path)) File.Move(path, Path.ChangeExtension(path, "previous.log"), overwrite: true);
            Log.Written += new LogFile(path).Write;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"LogFile -> There is no log of this run: {failure.Message}");
        }
    }

    void Write(LogLine line)
    {
        if (++m_nLines > MostLines) return;
        try { m_pFile.WriteLine($"{Time.Device.Now:HH:mm:ss.fff} [{line.Level}] {line.Text}\n{line.Stack}".TrimEnd()); }
        catch (IOException) { m_nLines = MostLines; }   // a full disk is no reason to stop playing
    }
}
