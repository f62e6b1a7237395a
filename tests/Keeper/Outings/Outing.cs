namespace Kroxy.Tests.Keeper;

/// <summary>A visit to a house of the park, or to what a button leads to: the way there, the stay, and the way home.</summary>
abstract class Outing(Hands hands, Manners manners) : IOuting
{
    public virtual float Pull => 0;

    /// <summary>The house may stand in a column that is asleep.</summary>
    public virtual bool IsOpen => Door is { } door && IsUp(door);

    protected Hands Hands => hands;
    protected Random Luck => hands.Luck;

    /// <summary>Where the player is during the stay.</summary>
    protected abstract Place Place { get; }

    /// <summary>What is tapped in the park.</summary>
    protected virtual SceneObject? Door => Scenes.Find($"Door{Place}");

    bool IsThere => Places.Current == Place && KroxyParkFader.Underway is null;

    public override string ToString() => $"{Place}";

    public bool Go()
    {
        bool isDone = Knock() && Enter() && Stay();
        return manners.GoHome() && isDone;
    }

    /// <summary>From the tap on the door until the screen is open, and has been looked over.</summary>
    protected virtual bool Enter() => Arrives();

    protected bool Arrives()
    {
        bool isThere = hands.Until(() => IsThere, seconds: 15);
        hands.Wait(0.7f);
        return isThere;
    }

    protected abstract bool Stay();

    /// <summary>Taps it as soon as it can be reached; false if that takes too long.</summary>
    protected bool Tap(string path, float patience = 5) => Soon(() => hands.Tap(path), patience);

    /// <summary>For buttons of which there are several, most of them out of reach.</summary>
    protected bool TapAny(string button, float patience = 5) =>
        Soon(() => hands.Tap(Scenes.FindAll<Button>().Where(it => it.Object.Name == button)), patience);

    /// <summary>Tries a few times a second, as people do.</summary>
    protected bool Soon(Func<bool> attempt, float patience = 5)
    {
        for (; patience >= 0; patience -= 0.1f)
        {
            if (Input.Enabled && attempt()) return true;
            hands.Wait(0.1f);
        }
        return false;
    }

    static bool IsUp(SceneObject thing) =>
        thing.Get<KroxyParkCell>() is not null || (thing.IsActiveSelf && (thing.Parent is not { } parent || IsUp(parent)));

    /// <summary>The mentor may have something to say on the way.</summary>
    bool Knock()
    {
        for (int tries = 0; tries < 3 && Door is { } door; tries++)
        {
            bool isHere = door.GetInParents<KroxyParkCell>() is not { } cell || hands.WalkTo(cell);
            if (isHere && Soon(() => hands.Tap(Door), patience: 2)) return true;
            if (!manners.GoHome()) return false;
        }
        return false;
    }
}
