using Kroxy.Tests.Tutorials;

namespace Kroxy.Tests.Park;

/// <summary>A player without a plan or patience: each move begins while the last one may still be under way.</summary>
sealed partial class RandomPlayer(HeadlessHost host, int seed)
{
    /// <summary>From tall to as wide as two screens; the first is what the game is drawn for.</summary>
    public static readonly Vector2[] Windows = [Screen.Size, new(1920, 1080), new(1366, 768), new(3840, 1080), new(500, 1000)];

    static readonly Key[] CommonKeys = [Key.Escape, Key.Escape, Key.Enter, Key.Left, Key.Right];
    static readonly Vector2[] Aims = [new(0, 0), new(0, 40), new(0, 120), new(0, -40), new(60, 60), new(-60, 60)];

    readonly Random m_pLuck = new(seed);
    readonly Newcomer m_pPupil = new(host);
    readonly Dictionary<string, int> m_vTaps = [];

    /// <summary>What it has done, to retrace a failure by.</summary>
    public List<string> Diary { get; } = [];

    static KroxyParkManager? Park =>
        KroxyParkManager.IsSingletonCreated && KroxyParkManager.singleton is { InitCompleted: true } park ? park : null;

    static TDialog? Dialog => DialogManager.IsSingletonCreated ? DialogManager.singleton.OpenedDialogs.LastOrDefault() : null;
    static bool IsRestarting => Scenes.IsLoaded(Loader.SceneName) || Park is null && Places.Current == Place.Outside;

    /// <summary>In a broad window, the middle is touched the most.</summary>
    Vector2 Anywhere => Pick([Screen.Rect, Screen.Shown]).At(new(m_pLuck.NextSingle(), m_pLuck.NextSingle()));

    public void Move()
    {
        if (Dialog is { IsActive: false } && m_pLuck.Next(4) > 0) host.Run(0.5f);   // on its way, it takes no taps
        Action[] whims =
        [
            TapAnywhere, Watch, Swipe, Drag, Roll, StrikeKey, Flurry, HoldOn, HoldAndBeDisturbed, Resize, Minimise,
            LetTimePass, LetTimePass,
        ];
        Action[] work = Places.Current switch
        {
            _ when Dialog is { } dialog => Answers(dialog),
            _ when Pastime is { } pastime && m_pLuck.Next(4) > 0 => [pastime],
            Place.Park => [TapSomething, TapSomething, Seek, Seek, Call, Call, Call, Chase, Walk, GoDigging, Merge, Carry, Obey],
            Place.DigSite => [DigUp, DigUp, DigUp, DigUp, BreakStones, Scratch, Carry, TapSomething, Obey],
            Place.Reconstruction => [Assemble, Assemble, Carry, TapSomething],
            _ => [TapSomething, TapSomething, TapSomething, Carry, Obey],
        };
        Do(Pick(m_pLuck.Next(4) == 0 ? whims : work));
        if (m_pLuck.Next(8) == 0) Do(Flurry);
        if (KroxyParkFader.Underway is not null && m_pLuck.Next(8) == 0) Do(Minimise);
        host.Run(Pick([0, 0.05f, 0.2f, 0.5f, 0.5f, 1.5f]));
    }

    /// <summary>Says how old it is, and reads or does not read the terms.</summary>
    public void Agree()
    {
        Do(Pick<Action>([TapSomething, TapSomething, Drag, Watch]));
        host.Run(0.3f);
    }

    /// <summary>For a screen of forms.</summary>
    public void Tinker()
    {
        Do(Pick<Action>([TapSomething, TapSomething, Write, Drag]));
        host.Step(m_pLuck.Next(30));
    }

    /// <summary>One step toward the open park: by Escape, or as the screen asks; the desperate also try any button.</summary>
    public void HeadHome(bool desperate)
    {
        bool isAtExit = Dialog is DialogDigSiteExit or DialogMultidigExit or DialogMineHaul or DialogTournamentExit;
        if (isAtExit && (TapNamed("ButtonPark", "ButtonYes") || !desperate)) return;   // a rich haul is shown before its buttons
        else if (Dialog is null && Places.Current == Place.Lottery && TapNamed("ButtonStop")) return;
        else if (Dialog is null && Places.Current == Place.Incubator && m_pLuck.Next(2) == 0) Do(Hatch);
        else if (!desperate && Places.Current != Place.Park && Dialog is null) host.Press(Key.Escape);
        else if (!desperate) Do(Obey);
        else Do(Pick<Action>([Obey, TapSomething, TapSomething, Places.Current switch
        {
            Place.DigSite => DigUp,
            Place.Arena or Place.Multiplayer => Fight,   // nobody leaves a battle before its end
            _ => Carry,
        }]));
    }

    public void Note(string what) =>
        Diary.Add($"{Time.Frame} {Places.Current} {Park?._ParkCamera.DestParkPosition.X} {Dialog?.Object.Name}: {what}");

    /// <summary>The one button that ends the game.</summary>
    static bool IsTaboo(Vector2 point) => Stage.Pick(point) is { } hit
        && hit.GetInParents<TDialog>() is DialogExitGame && hit.GetInParents<Button>()?.Object.Name == "ButtonYes";

    static Vector2? WayTo(Component thing) => Aims.Select(aim => (Vector2?)(Screen.PointOf(thing.Object) + aim))
        .FirstOrDefault(point => Screen.Shown.Contains(point!.Value) && Stage.Pick(point.Value) is { } hit
            && (hit.GetInParents<IPointerClick>() == thing || hit.GetInParents<IPointerDown>() == thing));

    static string NameOf(Component thing) => $"{thing.Object.Parent?.Name}/{thing.Object.Name}";

    float Staleness(Component thing) => (1 + m_vTaps.GetValueOrDefault(NameOf(thing))) * Between(0.2f, 1);
    float Between(float min, float max) => min + (max - min) * m_pLuck.NextSingle();
    T Pick<T>(IReadOnlyList<T> choices) => choices[m_pLuck.Next(choices.Count)];

    /// <summary>One of these that the pointer can reach; what has been touched least has the best chance.</summary>
    Vector2? Reach(IEnumerable<object> things)
    {
        foreach (var thing in things.Cast<Component>().OrderBy(Staleness))
            if (WayTo(thing) is { } point)
            {
                Touch(thing);
                return point;
            }
        return null;
    }

    void Touch(Component thing)
    {
        m_vTaps[NameOf(thing)] = m_vTaps.GetValueOrDefault(NameOf(thing)) + 1;
        Diary[^1] += $" {NameOf(thing)}";
    }

    void Do(Action move)
    {
        Note(move.Method.Name);
        move();
    }

    void Stroke(Vector2 from, Vector2 way, float seconds)
    {
        if (!IsTaboo(from)) host.Drag(from, from + way, seconds);
    }

    void TapAnywhere() => Stroke(Anywhere, default, 0);
    void Swipe() => Stroke(Anywhere, new(Pick([-600, -100, -100, 100, 600]), 0), Between(0.05f, 0.2f));
    void Drag() => Stroke(Anywhere, new(Between(-600, 600), Between(-600, 600)), Between(0.1f, 1));
    void StrikeKey() => host.Press(Pick(m_pLuck.Next(4) == 0 ? Enum.GetValues<Key>() : CommonKeys));
    void Watch() => host.Run(Pick([2, 3, 12]));

    void Roll()
    {
        Input.Move(Reach(Scenes.FindAll<IPointerWheel>()) ?? Anywhere);
        for (int turns = m_pLuck.Next(1, 6); turns > 0; turns--)
        {
            host.Step();
            Input.Wheel(Between(-3, 3), twist: m_pLuck.Next(4) == 0);
        }
        host.Step();
    }

    void Resize()
    {
        Screen.WindowSize = Pick(Windows);
        host.Step();
    }

    void LetTimePass()
    {
        if (m_pLuck.Next(3) > 0) Time.Device.Advance(TimeSpan.FromMinutes(Pick([1, 20, 600])));
        else Time.Device.Shift(TimeSpan.FromMinutes(Pick([-20, -1500, -4500, 1500])));
    }

    void TapSomething()
    {
        if (Reach(Scenes.FindAll<IPointerClick>().Union<object>(Scenes.FindAll<IPointerDown>())) is not { } point) return;
        for (int taps = Pick([1, 1, 2]); taps > 0; taps--) Stroke(point, default, 0);
    }

    /// <summary>Finds the few frames between a tap and the hold that it leads to.</summary>
    void Flurry()
    {
        for (int moves = 0; moves < 4 && !IsRestarting; moves++)
        {
            Do(Pick<Action>([TapSomething, TapSomething, TapSomething, StrikeKey]));
            host.Step(m_pLuck.Next(12));
        }
    }

    void HoldOn()
    {
        IEnumerable<object> things = m_pLuck.Next(2) == 0 ? Scenes.FindAll<LongPress>() : Scenes.FindAll<IPointerDown>();
        if (Reach(things) is { } point) Stroke(point, default, seconds: 1.2f);
    }

    void HoldAndBeDisturbed()
    {
        var point = Reach(Scenes.FindAll<IPointerCarry>()) ?? Anywhere;
        if (IsTaboo(point)) return;
        Input.Press(point);
        host.Step();
        Input.Move(point + new Vector2(Between(-400, 400), Between(-200, 200)));
        host.Run(0.3f);
        Do(Pick<Action>([StrikeKey, Minimise, Resize, LetTimePass]));
        host.Run(Between(0, 1.2f));
        Input.Release(Input.Pointer.Position);
        host.Step();
    }

    void Minimise()
    {
        App.Pause(true);
        host.Step();
        Time.Device.Advance(TimeSpan.FromSeconds(Pick([2, 2, 2, 30, 30, 200, 200, 3600])));
        App.Pause(false);
        host.Step();   // a long absence restarts the game before anybody can lift a finger
    }
}
