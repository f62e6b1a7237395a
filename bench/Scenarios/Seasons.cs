/*
 * Lets a ParkKeeper play day after day without a window and prints its progress beside the rows of
 * a Python simulation. Run asks Foretell for those rows, has Begin set up clock, dice, test server
 * and game, then calls Live once a day until the days are over or the keeper is stuck. Errors from
 * the log gather in m_vErrors meanwhile. Tell writes them out with the diary and reports both
 * kinds of failure, also after an early end.
 */
using System.Diagnostics;
using Kroxy.Content;
using Kroxy.Tests;
using Kroxy.Tests.Keeper;

namespace Kroxy.Bench;

/// <summary>
/// A casual player's first three months in the real game, beside what the simulation of the economy foretells. It takes some
/// minutes, needs no window, and keeps the player's diary. Another number of days, and another seed, can be given.
/// </summary>
sealed class Seasons : Scenario
{
    /// <summary>
    /// Shared by the heading, the keeper's rows and the simulation's. A row with fewer than eight
    /// values makes the formatting throw.
    /// </summary>
    const string Columns = "{0,4}  {1,-11}{2,4}{3,7}{4,8}{5,9}{6,10}  {7}";

    /// <summary>
    /// The days that get a row. The last is also the length of a run without arguments, so it must
    /// stay the greatest.
    /// </summary>
    static readonly int[] Days = [1, 4, 7, 14, 30, 60, 90];

    readonly List<string> m_vErrors = [];

    public override void Run(string[] arguments)
    {
        int days = arguments.Length > 0 ? int.Parse(arguments[0]) : Days[^1];
        int seed = arguments.Length > 1 ? int.Parse(arguments[1]) : 1;
        var foretold = Foretell(days);
        var keeper = Begin(seed);
        Console.WriteLine(Columns, "day", "", "XP", "kinds", "likes", "a dig", "purse", "open by then");
        HashSet<string> seen = [];
        for (int day = 1; day <= days && keeper.Stuck is null; day++)
        {
            keeper.Live();
            string opened = string.Join(", ", Open().Where(seen.Add).ToList());
            // The last day is shown even if it is not listed: a run of 10 days prints days 1, 4, 7
            // and 10.
            if (!Days.Contains(day) && day != days) continue;
            Console.WriteLine(Columns, day, "keeper", Shared.XP.RealValue, SaveGame.File._Cages.Count, Shared.Likes.RealValue,
                keeper.Digging.NewestSite.GetPrice(), Shared.Coins.MaxValue, opened);
            // A day that the simulation does not know gives null and no row. Its values fill the
            // columns from the third on.
            if (foretold.GetValueOrDefault(day) is { } row) Console.WriteLine(Columns, ["", "simulation", .. row]);
        }
        Tell(keeper);
    }

    ParkKeeper Begin(int seed)
    {
        var autumn = new DateTimeOffset(2025, 10, 13, 7, 0, 0, TimeSpan.Zero);   // three months that bring pumpkins and Santa
        var host = new HeadlessHost(autumn);
        Screen.WindowSize = new(1920, 1080);
        Dice.Source = new Random(seed);
        // Listening starts before the content is registered and the game opened, so errors of the
        // start count too.
        Log.Written += line =>
        {
            if (line.Level >= LogLevel.Error) m_vErrors.Add($"{line.Text}\n{line.Stack}");
        };
        var server = new TestServer();
        UserFolder.Root = server.Options.Folder;
        GameContent.Register();
        Preferences.SetInt(ParentalControl.AgeKey, 30);
        RodoUI.AgreementSigned = true;
        PenFriend.WriteTo(server);
        Opening.Game();
        return new ParkKeeper(host, seed);
    }

    static IEnumerable<string> Open() =>
        Shared.Gameplay._Lokacje.Where(site => Shared.XP.RealValue >= site._UnlockXP).Select(site => site._ID);

    /// <summary>By day, what the columns show; empty where the simulation cannot be run.</summary>
    static Dictionary<int, object[]> Foretell(int days)
    {
        const string Script = "content/balance/simulate.py";
        // Climbs from the program's folder towards the root. Above the root GetDirectoryName gives
        // null, which ends the search and leaves the table without a simulation.
        string? folder = AppContext.BaseDirectory;
        while (folder is not null && !File.Exists(Path.Combine(folder, Script))) folder = Path.GetDirectoryName(folder);
        if (folder is null) return [];
        string[] command = [Path.Combine(folder, Script), "--curve", $"{days}"];
        try
        {
            using var simulation = Process.Start(new ProcessStartInfo("python3", command) { RedirectStandardOutput = true })!;
            string[] rows = simulation.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
            // Each line is a day and its values, parted by tabs: "30", a tab and the rest become
            // key 30 with the rest as its row. A heading or a repeated day would throw here.
            return rows.Select(row => row.Split('\t')).ToDictionary(row => int.Parse(row[0]), row => row[1..].ToArray<object>());
        }
        catch (System.ComponentModel.Win32Exception) { return []; }
    }

    void Tell(ParkKeeper keeper)
    {
        string diary = Path.Combine(AppContext.BaseDirectory, "seasons.txt");
        // Overwrites the diary of an earlier run. The errors follow the keeper's entries, each
        // with its stack.
        File.WriteAllLines(diary, [.. keeper.Diary, .. m_vErrors]);
        Console.WriteLine($"\nScreens met: {string.Join(", ", keeper.Sights.Met)}");
        Console.WriteLine($"\nNot met: {string.Join(", ", keeper.Sights.Missed)}");
        Console.WriteLine($"\nThe diary is in {diary}.");
        Report("errors in the log", m_vErrors.Count, "", atMost: 0);
        Report("stuck", keeper.Stuck is null ? 0 : 1, keeper.Stuck ?? "", atMost: 0);
    }
}
