namespace Kroxy.Tests;

/// <summary>
/// The base of tests that need the engine; mark them <c>[WorldFact]</c> or <c>[WorldTheory]</c>.
/// An error in the log that the test has not asked for fails it, and so does a component that forgets to unsubscribe.
/// </summary>
public abstract class WorldTest : IDisposable
{
    readonly List<LogLine> m_vErrors = [];
    readonly ForgottenListeners m_pForgotten = new();

    protected WorldTest()
    {
        Assert.True(Time.Frame == 0 && !App.IsShuttingDown, "A world test needs [WorldFact] or [WorldTheory].");
        Host = new HeadlessHost(new DateTimeOffset(2025, 6, 2, 12, 0, 0, TimeSpan.Zero));
        Dice.Source = new Random(1);
        DeviceLanguage.Code = "en";
        Speakers.Device = Sounds;
        Log.Output = TextWriter.Null;
        Log.Written += line =>
        {
            if (line.Level >= LogLevel.Error) m_vErrors.Add(line);
        };
    }

    protected HeadlessHost Host { get; }

    /// <summary>What the game has played.</summary>
    protected RecordingSoundDevice Sounds { get; } = new();

    /// <summary>The save that the game would find if it were killed now.</summary>
    protected static SaveFile Stored => SaveUtils.CoLocalSave!;

    public virtual void Dispose()
    {
        App.Shutdown();
        Assert.True(MainThread.WaitForJobs(TimeSpan.FromSeconds(30)),
            "The game has ended, but not what it has left to another thread.");
        Assert.True(m_vErrors.Count == 0, Errors());
        m_pForgotten.AssertNone();
        GC.SuppressFinalize(this);
    }

    /// <summary>Asserts that errors with this text were logged, forgives them, and says how many there were.</summary>
    protected int ExpectError(string text)
    {
        int count = m_vErrors.RemoveAll(line => line.Text.Contains(text));
        Assert.True(count > 0, $"No error says \"{text}\".\n{Errors()}");
        return count;
    }

    /// <summary>Plays on until the condition holds, and fails if it does not in time.</summary>
    protected void Until(Func<bool> condition, float seconds = 30,
        [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(condition))] string what = "") =>
        Assert.True(Host.RunUntil(condition, seconds), $"After {seconds} s still not: {what}\n{Errors()}");

    /// <summary>Plays on until no journey is underway.</summary>
    protected void UntilArrival() => Until(() => KroxyParkFader.Underway is null);

    protected void UntilIn(Place place) =>
        Until(() => Places.Current == place && KroxyParkFader.Underway is null, what: $"in {place}");

    /// <summary>Asserts that there are no faults, and lists those that there are.</summary>
    protected static void AssertNone(IEnumerable<string> faults) =>
        Assert.True(!faults.Any(), string.Join("\n", faults.Distinct()));

    protected static SceneObject Find(string path) =>
        Scenes.Find(path) ?? throw new InvalidOperationException($"There is no {path}.");

    /// <summary>The one component of this kind in all scenes.</summary>
    protected static T Only<T>() where T : Component => Scenes.FindAll<T>().Single();

    /// <summary>Taps where the object is, and so hits whatever lies in front there.</summary>
    protected void Tap(string path) => Host.Tap(Screen.PointOf(Find(path)));

    /// <summary>Taps, and gives whatever comes or goes a second to do so.</summary>
    protected void TapAndWait(string path)
    {
        Tap(path);
        Host.Run(1);
    }

    /// <summary>Whether the dialog of this name is fully shown.</summary>
    protected static bool IsOpen(string dialog) =>
        DialogManager.IsSingletonCreated && DialogManager.singleton[dialog] is { IsActive: true };

    protected void UntilDialog(string name, float seconds = 30) => Until(() => IsOpen(name), seconds, what: name);

    protected T UntilDialog<T>(float seconds = 30) where T : TDialog
    {
        UntilDialog(typeof(T).Name, seconds);
        return (T)DialogManager.singleton[typeof(T).Name]!;
    }

    string Errors() => string.Join("\n", m_vErrors.Take(5).Select(line => $"{line.Text}\n{line.Stack}"));
}
