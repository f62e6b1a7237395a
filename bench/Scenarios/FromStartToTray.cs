using System.ComponentModel;
using System.Diagnostics;

namespace Kroxy.Bench;

/// <summary>
/// The game itself, as a player starts it with the largest park: how long until Play appears, and what it takes while it is
/// minimised. Another build of it can be named, such as a published one.
/// </summary>
sealed class FromStartToTray : Scenario
{
    const int Starts = 5;

    const string Visit = """
        until StartScreen/ButtonPlay visible
        tell play
        tap StartScreen/ButtonPlay
        until Title hidden
        until Curtain hidden
        wait 2
        pause
        wait 1
        tell minimised
        wait 60
        """;

    static readonly TimeSpan Watched = TimeSpan.FromSeconds(10);

    public override void Run(string[] arguments)
    {
        string game = arguments.FirstOrDefault((string)AppContext.GetData("Game")!);
        Directory.Delete(UserFolder.Cache, recursive: true);   // the very first start has everything to paint
        var seconds = Enumerable.Range(0, Starts).Select(_ => Play(game, SecondsToPlay)).ToList();
        Report("until Play, the very first start", seconds[0], "s", atMost: 2);
        Report("until Play, median", seconds.Order().ElementAt(Starts / 2), "s", atMost: 2);
        Report("of a core while minimised", Play(game, ShareOfCore), "%", atMost: 2);
    }

    static double Play(string game, Func<Process, double> measure)
    {
        string visit = Path.Combine(UserFolder.Root, "start.visit");
        File.WriteAllText(visit, Visit);
        var start = new ProcessStartInfo(game, ["--profile", "sample-huge", "--play", visit]);
        start.Environment["KROXY_HOME"] = UserFolder.Root;
        Directory.Delete(UserFolder.Folder("notes"), recursive: true);   // what an earlier game has told
        using var process = Start(start);
        try { return measure(process); }
        finally
        {
            process.Kill();
            process.WaitForExit();
        }
    }

    static Process Start(ProcessStartInfo game)
    {
        try { return Process.Start(game)!; }
        catch (Win32Exception)
        {
            throw new FileNotFoundException($"There is no game at {game.FileName}. Name another one after {nameof(FromStartToTray)}.");
        }
    }

    static double SecondsToPlay(Process game)
    {
        var watch = Stopwatch.StartNew();
        Hear(game, "play");
        return watch.Elapsed.TotalSeconds;
    }

    static double ShareOfCore(Process game)
    {
        Hear(game, "minimised");
        game.Refresh();
        var before = game.TotalProcessorTime;
        Thread.Sleep(Watched);
        game.Refresh();
        return 100 * (game.TotalProcessorTime - before) / Watched;
    }

    /// <summary>Waits until the visit has told something.</summary>
    static void Hear(Process game, string name)
    {
        string note = Path.Combine(UserFolder.Folder("notes"), name);
        while (!File.Exists(note))
        {
            if (game.HasExited) throw new InvalidOperationException($"The game has ended with exit code {game.ExitCode}.");
            Thread.Sleep(5);
        }
    }
}
