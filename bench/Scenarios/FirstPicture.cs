/*
 * Times how long a new process takes to show its first picture. Without arguments, Run starts this
 * same program again with "title" or "plain" and waits for its line of output; with one of these
 * words, it is the process that shows the picture and writes the line.
 */
using System.Diagnostics;
using Raylib_cs;

namespace Kroxy.Bench;

/// <summary>From the start of a process to the title's sign standing whole in its window, with a cold and a warm cache.</summary>
sealed class FirstPicture : Scenario
{
    public override void Run(string[] arguments)
    {
        if (arguments is ["plain"]) ShowPlainWindow();
        else if (arguments is ["title"]) ShowTitle();
        else
        {
            Directory.Delete(UserFolder.Cache, recursive: true);
            Report("cold cache", SecondsFor("title"), "s");
            Report("warm cache", MedianSecondsFor("title"), "s", atMost: 1);
            Report("empty window in plain Raylib", MedianSecondsFor("plain"), "s");
        }
    }

    /// <summary>
    /// The middle one of five runs, so one or two slow starts do not count.
    /// </summary>
    static double MedianSecondsFor(string what) => Enumerable.Range(0, 5).Select(_ => SecondsFor(what)).Order().ElementAt(2);

    /// <summary>The other process writes a line when its picture is up.</summary>
    static double SecondsFor(string what)
    {
        var watch = Stopwatch.StartNew();
        using var process = Process.Start(new ProcessStartInfo(Executable, [nameof(FirstPicture), what])
        { RedirectStandardOutput = true })!;
        if (process.StandardOutput.ReadLine() is null) throw new InvalidOperationException("The picture never came.");
        // Read before waiting for the exit, so closing the window is not timed.
        double seconds = watch.Elapsed.TotalSeconds;
        process.WaitForExit();
        return seconds;
    }

    void ShowTitle()
    {
        var canvas = Canvas.On(new("Title"));
        foreach (Sprite picture in (string[])["title;loading", "title;sign"])
            canvas.Add(picture.Name).Add(new SpriteRenderer { Sprite = picture, PixelsPerUnit = 1, Centered = true });
        canvas.Add(new Text { Value = "Loading" });
        AwaitPictures();
        Console.WriteLine("shown");
    }

    static void ShowPlainWindow()
    {
        // Raylib logs to standard output, where its first line would be taken for the signal that
        // the picture is up.
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitWindow(Screen.Width, Screen.Height, "Plain");
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.White);
        Raylib.EndDrawing();
        Console.WriteLine("shown");
        Raylib.CloseWindow();
    }
}
