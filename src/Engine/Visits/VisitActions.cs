/*
 * Turns one line of a visit into a sequence of steps that the game walks through frame by frame.
 * Read takes the words off the line at once, so mistakes in the wording surface while reading,
 * whereas the input, waiting and checks happen as the sequence is enumerated. Points and questions
 * are kept as functions and asked at that time, so a sequence walked again in a loop looks
 * everything up afresh. Commands end in Do, Drag, Await or Idle, and lengths in seconds become
 * counts of frames through Steps.
 */
using System.Diagnostics;

namespace Kroxy.Engine;

/// <summary>What the lines of a visit do. An action hands the game one step for everything it yields.</summary>
sealed class VisitActions(Action<string> saveShot)
{
    /// <summary>
    /// In seconds: for "until" without a number, for a tap on a named object, and for "hear".
    /// </summary>
    const float UsualPatience = 30, TapPatience = 5, PatienceWithOthers = 120;

    /// <summary>Reads a line now; what it does happens as the result is walked through.</summary>
    public IEnumerable<Wait> Read(VisitLine line) => line.Word("a command") switch
    {
        "wait" => Idle(line.Number("a number of seconds")),
        "tap" => AwaitReach(line.NextPath).Concat(Tap(line.Point())),
        "drag" => Drag(line.Point(), line.Point(), line.Number("a number of seconds")),
        "press" => Do(at => Input.Press(at), line.Point()),
        "move" => Do(Input.Move, line.Point()),
        "release" => Do(Input.Release, line.HasMore ? line.Point() : () => Input.Pointer.Position),
        "wheel" => Do(notches => Input.Wheel(notches), line.Number("a number of notches")),
        "twist" => Do(notches => Input.Wheel(notches, twist: true), line.Number("a number of notches")),
        "key" => Do(key => Input.Strike(key), line.Key()),
        "type" => Do(Input.Type, line.Rest("a text")),
        "clock" => Do(span => Time.Device.Advance(span()), line.Span()),
        "pause" => Do(App.Pause, true),
        "resume" => Do(App.Pause, false),
        "shot" => Do(saveShot, line.Word("a file name")),
        "expect" => Await(ReadQuestion(line), 0),
        "until" => Await(ReadQuestion(line), line.HasMore ? line.Number("a number of seconds") : UsualPatience),
        "tell" => Do(Notes.Leave, line.Word("a name")),
        "hear" => Hear(line.Word("a name")),
        "kill" => Do(Kill),
        "quit" => Do(App.Quit),
        var unknown => throw line.Mistake($"there is no command \"{unknown}\""),
    };

    /// <summary>A question is answered with what is wrong, or with none.</summary>
    public static Func<string?> ReadQuestion(VisitLine line)
    {
        string path = line.Word("a path");
        // Words are taken in order, path first. An unknown kind fails here, before the question is
        // ever asked.
        switch (line.Word("visible, hidden or text"))
        {
            case "visible": return () => Sight.Visible(path);
            case "hidden": return () => Sight.Hidden(path);
            case "text":
                string wanted = line.Word("a text");
                return () => Sight.Reads(path, wanted);
            case var unknown: throw line.Mistake($"\"{unknown}\" should be visible, hidden or text");
        }
    }

    static IEnumerable<Wait> Await(Func<string?> whatIsWrong, float seconds)
    {
        // Asks before each frame and ends at the first null. If Steps gives 3, it asks up to four
        // times with three frames between, and the fourth wrong answer throws. With 0, as for
        // "expect", the first wrong answer throws.
        for (int left = Steps(seconds); whatIsWrong() is { } wrong; left--)
            yield return left > 0 ? Wait.NextFrame : throw new VisitException(wrong);
    }

    /// <summary>Like a person, a visit lets a dialog arrive before it taps a button by name.</summary>
    static IEnumerable<Wait> AwaitReach(string? path) => path is null ? [] : Await(() => Sight.Reachable(path), TapPatience);

    static IEnumerable<Wait> Tap(Func<Vector2> point) => Drag(point, point, 0);

    static IEnumerable<Wait> Drag(Func<Vector2> start, Func<Vector2> end, float seconds)
    {
        // Both places are looked up once, before the press, so an object that moves during the
        // drag is not followed.
        var (from, to) = (start(), end());
        Input.Press(from);
        yield return Wait.NextFrame;
        // Zero steps skip the loop, which makes a tap: press, one frame, release, one frame.
        for (int i = 1, steps = Steps(seconds); i <= steps; i++)
        {
            // The cast avoids whole-number division. Four steps give 0.25, 0.5, 0.75 and 1, so the
            // last move lands on the end point.
            Input.Move(Vector2.Lerp(from, to, (float)i / steps));
            yield return Wait.NextFrame;
        }
        Input.Release(to);
        yield return Wait.NextFrame;
    }

    static IEnumerable<Wait> Hear(string name) =>
        Await(() => Notes.Take(name) ? null : $"nobody has told \"{name}\"", PatienceWithOthers);

    static IEnumerable<Wait> Idle(float seconds) => Enumerable.Repeat(Wait.NextFrame, Steps(seconds));

    /// <summary>
    /// The point is looked up when the step runs, not when the line is read.
    /// </summary>
    static IEnumerable<Wait> Do(Action<Vector2> report, Func<Vector2> point) => Do(() => report(point()));

    static IEnumerable<Wait> Do<T>(Action<T> action, T value) => Do(() => action(value));

    static IEnumerable<Wait> Do(Action action)
    {
        // Runs when the first step is asked for; the frame after it lets the game respond before
        // the next line.
        action();
        yield return Wait.NextFrame;
    }

    static void Kill()
    {
        Preferences.Flush();   // saves nothing new; but a visit's seconds may pass faster than the disk follows
        Log.Warning("Visit -> Killed, as the visit asks.");
        Process.GetCurrentProcess().Kill();
    }

    /// <summary>
    /// Negative seconds become 0, since Enumerable.Repeat throws on a negative count.
    /// </summary>
    static int Steps(float seconds) => Math.Max(0, Maths.Round(seconds * Time.StepsPerSecond));
}
