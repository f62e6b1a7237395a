// "dotnet run --project bench" runs every scenario; "dotnet run --project bench -- MovingSprites" runs one.
// "broad" before the name, or alone, measures in the broadest window that the world still fills.
// The exit code is 1 if a goal was missed. "dotnet publish bench -o artifacts/ahead" makes one that is compiled ahead, as the
// game is for its players.
using System.Runtime;
using Kroxy.Bench;
using Kroxy.Engine.Desktop;

var scenarios = typeof(Scenario).Assembly.GetTypes()
    .Where(type => type.IsSubclassOf(typeof(Scenario))).OrderBy(type => type.Name);

Scenario.IsBroad = args is ["broad", ..];
if (Scenario.IsBroad) args = args[1..];

// Each in a process of its own: none finds the scenes, statics or pictures of another.
// The seasons measure the player's progress, not the machine, and take minutes: they are only played when asked for.
if (args.Length == 0) return scenarios.Where(type => type != typeof(Seasons)).Max(type => Scenario.RunApart(type.Name));

if (scenarios.FirstOrDefault(type => type.Name == args[0]) is not { } chosen)
{
    Console.Error.WriteLine($"The scenarios are: {string.Join(", ", scenarios.Select(type => type.Name))}.");
    return 2;
}

try
{
    // A collection in the background would end in some later frame, and count there as thousands of bytes.
    GCSettings.LatencyMode = GCLatencyMode.Batch;
    UserFolder.Root = Path.Combine(AppContext.BaseDirectory, "home");
    using var scenario = (Scenario)Activator.CreateInstance(chosen)!;
    scenario.Run(args[1..]);
    return scenario.MissedAGoal ? 1 : 0;
}
catch (Exception failure) when (failure is NoWindowException or FileNotFoundException)
{
    Console.Error.WriteLine(failure.Message);
    return 2;
}
