namespace Kroxy.Engine;

/// <summary>
/// Plays the game from a script, the same way in the window and without one. Its seconds are counted in steps of the
/// game, so a slow machine changes nothing. When the script ends or fails, the game is asked to quit.
/// </summary>
public sealed class Visit
{
    public const string Commands = """
          wait SECONDS               key escape|enter|...       clock +90s|+15m|+2h|+3d|friday
          tap POINT                  type TEXT                  shot FILE
          drag POINT POINT SECONDS   wheel or twist NOTCHES     pause, resume, kill, quit
          press POINT                expect PATH visible|hidden|text "TEXT"
          move POINT                 until PATH visible|hidden|text "TEXT" [SECONDS]
          release [POINT]            while PATH visible|hidden ROUNDS ... end
          play FILE                  tell NAME, hear NAME       # a remark
          "while" repeats the lines up to its "end", so often at most; "play" reads the lines of a file beside the visit.
          A POINT is "X Y" in pixels from the lower left of 750 x 1334, or a PATH such as DialogExitGame/ButtonNo,
          maybe with "plus X Y" after it. Beside the middle of a broad window, X is negative or beyond 750.
          "tell" leaves the clipboard's text, under a name, to another game of the same data folder; "hear" waits for it there,
          up to two minutes, and takes it to its own clipboard. So two games play together, each with a visit of its own.
          A tap on a PATH waits up to 5 seconds until it can reach the object; a tap on "X Y" hits whatever is there.
        """;

    readonly IEnumerable<VisitScript.Act> m_vActs;
    readonly Action<string> m_pSaveShot;
    readonly IEnumerator<Wait> m_pPlay;
    VisitLine? m_pLine;

    /// <summary>Reads the whole script, and throws a <see cref="VisitException"/> at its first mistake.</summary>
    public Visit(IEnumerable<string> script, Action<string> saveShot, Func<string, string[]>? readFile = null)
    {
        m_pSaveShot = saveShot;
        m_vActs = new VisitScript(new VisitActions(saveShot), readFile).Read(script);
        m_pPlay = Play().GetEnumerator();
        Log.Written += EvLogged;
    }

    /// <summary>Where a picture goes when the last line has been played.</summary>
    public string? LastPicture { get; init; }

    /// <summary>Where the picture of a failure goes.</summary>
    public string? FailurePicture { get; init; }

    /// <summary>
    /// The line that failed and what was there instead; none while all is well. An exception in the game fails it too.
    /// </summary>
    public string? Failure { get; private set; }

    /// <summary>A host calls this after every step, also while the game is paused.</summary>
    public void Advance()
    {
        if (!App.WantsToQuit && !m_pPlay.MoveNext()) App.Quit();
    }

    /// <summary>Plays to the end without a window.</summary>
    public void PlayOn(HeadlessHost host)
    {
        while (!App.WantsToQuit)
        {
            host.Step();
            Advance();
        }
    }

    IEnumerable<Wait> Play()
    {
        foreach (var (line, steps) in m_vActs.TakeWhile(_ => Failure is null))
        {
            m_pLine = line;
            using var step = steps.GetEnumerator();
            while (Failure is null && Take(step)) yield return step.Current;
        }
        if ((Failure is null ? LastPicture : FailurePicture) is { } file) Log.Guard(() => m_pSaveShot(file), nameof(Visit));
    }

    bool Take(IEnumerator<Wait> step)
    {
        try
        {
            return step.MoveNext();
        }
        catch (Exception failure) when (failure is VisitException or IOException or UnauthorizedAccessException)
        {
            Fail(failure.Message);
            return false;
        }
    }

    void EvLogged(LogLine line)
    {
        if (line.Level == LogLevel.Exception) Fail(line.Text);
    }

    void Fail(string reason) => Failure ??= m_pLine?.Mistake(reason.TrimEnd('.')).Message ?? $"its start: {reason}";
}
