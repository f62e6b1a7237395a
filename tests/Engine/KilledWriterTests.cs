/*
 * Kills a process at random moments while it stores numbers, and checks that the file holds one
 * complete frame. The test starts this same assembly as a child process, whose Main writes and
 * reports numbers until it is killed. KillAndLook then compares the last number reported with what
 * the file contains.
 */
using System.Diagnostics;

namespace Kroxy.Tests.Engine;

public sealed class KilledWriterTests : IDisposable
{
    readonly DirectoryInfo m_pHome = Directory.CreateTempSubdirectory("kroxy-");

    public void Dispose() => m_pHome.Delete(recursive: true);

    [Fact]
    public Task A_game_killed_while_it_writes_keeps_its_last_completed_frame() =>
        Task.WhenAll(Enumerable.Range(0, 4).Select(lane => Task.Factory.StartNew(() =>
        {
            // Each lane has a profile of its own, so no two writers share a file; its 25 kills
            // follow each other on the same file.
            for (int kill = 0; kill < 25; kill++) KillAndLook($"player{lane}");
        }, TaskCreationOptions.LongRunning)));

    /// <summary>The process that gets killed: counts on in two keys for ever, and says each number once it is stored.</summary>
    internal static void Main(string[] words)
    {
        if (words is not [var home, var profile]) return;
        UserFolder.Root = home;
        if (!Preferences.Open(profile)) return;
        // Goes on from the stored number, and ends after 10000 in case nobody kills it.
        for (int number = Preferences.GetInt("number") + 1, last = number + 10000; number < last; number++)
        {
            Preferences.SetInt("number", number);
            Preferences.SetString("park", Park(number));
            Preferences.Flush();
            // Said only after Flush, so a number that was read is surely stored.
            Console.WriteLine(number);
        }
    }

    /// <summary>
    /// Makes the frame large, so that a kill has a good chance to fall into the writing.
    /// </summary>
    static string Park(int number) => string.Concat(Enumerable.Repeat($"{number},", 20000));

    void KillAndLook(string profile)
    {
        string[] words = [typeof(KilledWriterTests).Assembly.Location, m_pHome.FullName, profile];
        string dotnet = Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet";
        using var writer = Process.Start(new ProcessStartInfo(dotnet, words) { RedirectStandardOutput = true })!;
        // Waits for the first number, so that at least one frame is complete before the kill.
        string said = writer.StandardOutput.ReadLine() + "\n";
        Thread.Sleep(Random.Shared.Next(20));
        writer.Kill();
        writer.WaitForExit();
        // The last piece is empty or a line cut short, so the one before it counts: "5\n6\n7"
        // gives 6.
        int completed = int.Parse((said + writer.StandardOutput.ReadToEnd()).Split('\n')[^2]);

        using var file = PreferenceFile.Open(Path.Combine(m_pHome.FullName, "profiles", profile), out var values);

        Assert.NotNull(file);
        int number = (int)values["number"];
        // One more is allowed, because the kill can fall between storing a number and saying it.
        Assert.InRange(number, completed, completed + 1);
        // Both keys must come from the same frame, never one new and one old.
        Assert.Equal(Park(number), values["park"]);
    }
}
