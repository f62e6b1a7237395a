using System.Collections.Concurrent;

namespace Kroxy.Engine;

public enum LogLevel { Info, Warning, Error, Exception }

public readonly record struct LogLine(LogLevel Level, string Text, string Stack = "");

/// <summary>The game's diary. A line reads "Class -> what happened". Any thread may write.</summary>
public static class Log
{
    static readonly ConcurrentDictionary<string, bool> m_vSaid = [];

    /// <summary>Raised on the main thread for every line.</summary>
    public static event Action<LogLine>? Written;

    public static TextWriter Output { get; set; } = Console.Error;

    /// <summary>Lines below this level are not printed; <see cref="Written"/> still gets them.</summary>
    public static LogLevel Threshold { get; set; } = LogLevel.Warning;

    public static void Info(string text) => Write(new(LogLevel.Info, text));
    public static void Warning(string text) => Write(new(LogLevel.Warning, text));
    public static void Error(string text) => Write(new(LogLevel.Error, text));

    /// <summary>Writes a line only the first time it comes up.</summary>
    public static void Once(LogLevel level, string text)
    {
        if (m_vSaid.TryAdd(text, true)) Write(new(level, text));
    }

    public static void Exception(Exception failure, object? where = null) =>
        Write(new(LogLevel.Exception, $"{where ?? "Engine"} -> {failure.GetType().Name}: {failure.Message}", failure.ToString()));

    /// <summary>
    /// For whoever reads along. A closed terminal, a file on a full disk or no error output at all is no reason to stop playing.
    /// </summary>
    public static void Print(string text)
    {
        try { Output.WriteLine(text); }
        catch (Exception) { }   // the system has many ways to say so
    }

    /// <summary>Runs a callback or an event's listeners; false if one failed, which is logged and stops no other.</summary>
    public static bool Guard(Action? callback, object? where = null)
    {
        bool sound = true;
        foreach (var listener in Delegate.EnumerateInvocationList(callback))
        {
            try { listener(); }
            catch (Exception failure)
            {
                Exception(failure, where);
                sound = false;
            }
        }
        return sound;
    }

    /// <summary>The same for an event that tells its listeners something.</summary>
    internal static void Guard<T>(Action<T>? listeners, T news, object where)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try { listener(news); }
            catch (Exception failure) { Exception(failure, where); }
        }
    }

    static void Write(LogLine line)
    {
        if (line.Level >= Threshold) Print($"[{line.Level}] {line.Text}\n{line.Stack}".TrimEnd());
        if (MainThread.IsCurrent) Written?.Invoke(line);
        else MainThread.Post(() => Written?.Invoke(line));
    }
}
