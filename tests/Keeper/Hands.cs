namespace Kroxy.Tests.Keeper;

/// <summary>
/// A player's eyes and hands: they find things on the screen, and tap, carry, type and walk. Nothing is touched that could not
/// be touched with a mouse. What they do goes into the diary.
/// </summary>
sealed partial class Hands(HeadlessHost host, int seed = 1)
{
    static readonly Vector2[] Aims =
        [new(0, 0), new(0, 40), new(0, 120), new(0, -40), new(60, 60), new(-60, 60), new(0, 220), new(90, 0), new(-90, 0)];

    static readonly Vector2[] Spots = [new(0.5f, 0.5f), new(0.5f, 0.2f), new(0.5f, 0.8f), new(0.15f, 0.5f), new(0.85f, 0.5f)];

    public Random Luck { get; } = new(seed);

    public List<string> Diary { get; } = [];

    /// <summary>The park, once it is built.</summary>
    public static KroxyParkManager? Park =>
        KroxyParkManager.IsSingletonCreated && KroxyParkManager.singleton is { InitCompleted: true } park ? park : null;

    /// <summary>The dialog on top.</summary>
    public static TDialog? Dialog =>
        DialogManager.IsSingletonCreated ? DialogManager.singleton.OpenedDialogs.LastOrDefault() : null;

    public static int Column => Park?._ParkCamera.DestParkPosition.X ?? 0;

    /// <summary>The park takes input, and nobody wants anything from the player.</summary>
    public static bool IsParkCalm => Places.Current == Place.Park && TutorialSteps.IsParkCalm
        && Park!._ParkCamera is { IsFree: true, IsTransitioning: false };

    /// <summary>The screen takes input, and no dialog lies over it.</summary>
    public static bool IsFree => KroxyParkFader.Underway is null && KroxyGameInput.IsActive && Dialog is null;

    public void Note(string what) =>
        Diary.Add($"{Time.Device.GetUtcNow():MM-dd HH:mm:ss} {Places.Current} {Column} {Dialog?.Object.Name}: {what}");

    /// <summary>Lets the game run on.</summary>
    public void Wait(float seconds) => host.Run(seconds);

    /// <summary>Takes time that the game need not run through.</summary>
    public void Dawdle(float seconds) => Time.Device.Advance(TimeSpan.FromSeconds(seconds));

    /// <summary>Lets the game run until it is so; false if it is not in time. What is asked may also be a tap.</summary>
    public bool Until(Func<bool> condition, float seconds = 10)
    {
        for (int left = (int)(seconds * Time.StepsPerSecond); !condition(); left--)
        {
            if (left <= 0) return false;
            host.Step();
        }
        return true;
    }

    /// <summary>What has this path, if it is on the screen.</summary>
    public static SceneObject? Seen(string path) =>
        Scenes.Find(path) is { IsActive: true } thing && Screen.Shown.Contains(Screen.PointOf(thing)) ? thing : null;

    /// <summary>The first of its kind, also where the park is asleep.</summary>
    public static T? The<T>() where T : Component => Scenes.FindAll<T>(includeInactive: true).FirstOrDefault();

    /// <summary>Where the pointer reaches a thing past all that lies in front of it.</summary>
    public static Vector2? WayTo(Component thing)
    {
        if (!thing.IsAlive || !thing.Object.IsActive) return null;
        foreach (var point in PointsOn(thing))
            if (Screen.Shown.Contains(point) && Stage.Pick(point) is { } hit
                && (hit.GetInParents<IPointerClick>() == thing || hit.GetInParents<IPointerDown>() == thing)) return point;
        return null;
    }

    static IEnumerable<Vector2> PointsOn(Component thing)
    {
        if (thing.Object.Get<Collider>() is { } area && thing.Object.GetInParents<Canvas>() is null && Camera.Main is { } eye)
            foreach (var spot in Spots) yield return eye.WorldToScreen(area.WorldBounds.At(spot));
        foreach (var aim in Aims) yield return Screen.PointOf(thing.Object) + aim;
    }

    public void Tap(Vector2 point) => host.Tap(point);

    /// <summary>Taps the first of these that can be reached; false if none can.</summary>
    public bool Tap(IEnumerable<object> things)
    {
        foreach (var thing in things.OfType<Component>())
            if (WayTo(thing) is { } point)
            {
                Note($"taps {thing.Object.Parent?.Name}/{thing.Object.Name}");
                host.Tap(point);
                return true;
            }
        return false;
    }

    /// <summary>Taps a thing, or whatever of it takes taps; false if it cannot be reached.</summary>
    public bool Tap(SceneObject? thing) => thing is { IsAlive: true }
        && Tap(thing.GetAllInChildren<IPointerClick>().Union<object>(thing.GetAllInChildren<IPointerDown>()));

    public bool Tap(Component? thing) => thing is { IsAlive: true } && Tap(thing.Object);

    /// <summary>Taps what has this path, or only its last part; false if it cannot be reached.</summary>
    public bool Tap(string path) => Tap(Seen(path));

    public void Press(Key key) => host.Press(key);

    public void Type(string text)
    {
        Input.Type(text);
        host.Step();
    }

    public void Drag(Vector2 from, Vector2 to, float seconds) => host.Drag(from, to, seconds);

    /// <summary>Takes hold of a thing, follows a goal that may move, and lets go there.</summary>
    public void Carry(Vector2 from, Func<Vector2> goal, float seconds)
    {
        Input.Press(from);
        host.Step();
        for (int step = 1, steps = (int)(seconds * Time.StepsPerSecond); step <= steps; step++)
        {
            Input.Move(Vector2.Lerp(from, goal(), Math.Min(1, 1.25f * step / steps)));
            host.Step();
        }
        Input.Release(Input.Pointer.Position);
        host.Step();
    }

    /// <summary>Walks along the park, column by column; false if something comes between.</summary>
    public bool WalkTo(int column)
    {
        for (int step = 0; step < 60 && Column != column; step++)
        {
            if (Park is null || Dialog is not null) return false;
            host.Press(Column > column ? Key.Left : Key.Right);
            host.Run(0.1f);
        }
        return Column == column && Until(() => Park is not { _ParkCamera.IsTransitioning: true }, 3);
    }

    /// <summary>Walks to a cell, and taps something there.</summary>
    public bool TapIn(KroxyParkCell cell, Component? thing) => WalkTo(cell.ParkPosition.X) && Tap(thing);

    public bool TapIn(KroxyParkCellObject? thing) => thing is not null && TapIn(thing.Cell, thing);

    /// <summary>Waits for a dialog to be shown; false if it does not come.</summary>
    public bool Sees<T>() where T : TDialog => Until(() => Dialog is T { IsActive: true }, 5);

    /// <summary>Walks to where a thing of the park stands, also if it is out of view.</summary>
    public bool WalkTo(Component thing) => WalkTo(Maths.Round(thing.Transform.Position.X / KroxyCameraPark.CELL_SIZE_X));

    /// <summary>Turns the wheel over a list until a thing in it is in view; false if it stays out.</summary>
    public bool ScrollTo(SceneObject thing)
    {
        if (thing.GetInParents<ScrollView>() is not { } list) return true;
        Input.Move(Screen.PointOf(list.Object));
        for (int turns = 0; turns < 60; turns++)
        {
            var (way, room) = (Screen.PointOf(thing) - Screen.PointOf(list.Object), list.Transform.Size / 2);
            if (list.Horizontal ? MathF.Abs(way.X) < room.X - 60 : MathF.Abs(way.Y) < room.Y - 60) return true;
            Input.Wheel((list.Horizontal ? way.X > 0 : way.Y < 0) ? -2 : 2);
            host.Run(0.25f);
        }
        return false;
    }

    /// <summary>Moves the map of dig sites until a place on it can be tapped.</summary>
    public bool ScrollMapTo(KroxyDigSiteSelector_Location place)
    {
        for (int turns = 0; turns < 80 && WayTo(place._Button) is null; turns++)
        {
            host.Press(Screen.PointOf(place.Object).Y > Screen.Center.Y ? Key.Up : Key.Down);
            host.Run(0.2f);
        }
        return WayTo(place._Button) is not null;
    }
}
