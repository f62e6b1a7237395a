namespace Kroxy.Engine;

/// <summary>
/// The states of an <see cref="Animator"/> and the ways between them; the first state is where it begins:
/// <c>new AnimatorController().State("Idle", "idle").State("Walk", "walk").Switch("Idle", "Walk", "Move")</c>.
/// </summary>
public sealed class AnimatorController : IShared
{
    /// <summary>As the start of a way: from whichever state.</summary>
    public const string Any = "*";

    readonly OrderedDictionary<string, string?> m_vClips = [];

    internal List<Way> Ways { get; } = [];
    internal string? FirstState => m_vClips.Count > 0 ? m_vClips.GetAt(0).Key : null;

    /// <summary>A state that plays the clip of its own name, or another.</summary>
    public AnimatorController State(string name, string? clip = null)
    {
        m_vClips[name] = clip ?? name;
        return this;
    }

    /// <summary>A state in which nothing plays.</summary>
    public AnimatorController Still(string name)
    {
        m_vClips[name] = null;
        return this;
    }

    /// <summary>A way that is taken when all its conditions hold; of several, the one written first.</summary>
    public AnimatorController Go(string from, string to, params When[] conditions)
    {
        Ways.Add(new(from, to, conditions));
        return this;
    }

    /// <summary>Goes to a state while a flag is on, and back when it is off.</summary>
    public AnimatorController Switch(string off, string on, string flag) =>
        Go(off, on, When.On(flag)).Go(on, off, When.Off(flag));

    /// <summary>A state named like the trigger that starts it from anywhere; it plays its clip and goes on to another.</summary>
    public AnimatorController Once(string trigger, string clip, string then) =>
        State(trigger, clip).Go(Any, trigger, When.Trigger(trigger)).Go(trigger, then, When.Ended);

    internal bool TryGetClip(string state, out string? clip) => m_vClips.TryGetValue(state, out clip);

    internal sealed record Way(string From, string To, When[] Conditions)
    {
        public bool IsTriggered { get; } = Conditions.Any(condition => condition.IsTrigger);

        /// <summary>Only a trigger starts a state anew: a flag that stays on would do so in every step.</summary>
        public bool LeadsOutOf(string state) => From == state || From == Any && (To != state || IsTriggered);
    }
}

/// <summary>A condition of a way between two states of an <see cref="AnimatorController"/>.</summary>
public readonly record struct When(string? Parameter, int Value, bool IsTrigger = false)
{
    /// <summary>The state's clip has played to its end.</summary>
    public static When Ended => default;

    public static When On(string flag) => new(flag, 1);
    public static When Off(string flag) => new(flag, 0);

    /// <summary>The trigger is set; taking the way uses it up.</summary>
    public static When Trigger(string name) => new(name, 1, IsTrigger: true);
}
