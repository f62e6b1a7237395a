namespace Kroxy.Engine;

/// <summary>
/// Chooses by flags, numbers and triggers which clip a <see cref="ClipPlayer"/> or a <see cref="Puppet"/> plays.
/// Disabled, it holds the picture; with its object switched off, it begins anew, but keeps its parameters.
/// </summary>
public sealed class Animator : Component
{
    readonly Dictionary<string, int> m_vParameters = [];
    string? m_sState;

    public event Action<string>? StateEntered;

    /// <summary>Raised exactly once for each state that was entered, whatever ended it, short of being destroyed.</summary>
    public event Action<string>? StateExited;

    public AnimatorController? Controller
    {
        get;
        set
        {
            Leave();
            field = value;
            if (IsShown) Begin();
        }
    }

    /// <summary>What shows the clips. Unless it is set, the first one that turns up on the object or below it.</summary>
    public IClipPlayer? Player
    {
        get => field is Component { IsAlive: true } ? field : null;
        set
        {
            Player?.IsDriven = false;
            field = value;
            if (m_sState is not null) PlayClip();
        }
    }

    public float Speed { get; set; } = 1;

    /// <summary>Goes on while game time stands still.</summary>
    public bool UnscaledTime { get; set; }

    public string? State => m_sState;

    public bool GetBool(string name) => GetInt(name) != 0;
    public int GetInt(string name) => m_vParameters.GetValueOrDefault(name);
    public void SetBool(string name, bool value) => SetInt(name, value ? 1 : 0);
    public void SetInt(string name, int value) => m_vParameters[name] = value;

    /// <summary>A trigger stays set until a way uses it up or it is reset.</summary>
    public void SetTrigger(string name) => SetInt(name, 1);

    public void ResetTrigger(string name) => SetInt(name, 0);

    /// <summary>Enters a state at once, from its start.</summary>
    public void Play(string state)
    {
        if (Controller?.TryGetClip(state, out _) != true)
        {
            Log.Once(LogLevel.Error, $"{this} has no state \"{state}\".");
            return;
        }
        Leave();
        if (m_sState is not null) return;   // a listener has chosen a state of its own
        m_sState = state;
        PlayClip();
        StateEntered?.Invoke(state);
    }

    /// <summary>Takes the way that is open, if any, and lets time pass at once.</summary>
    public void Advance(float seconds)
    {
        Begin();
        if (OpenWay() is { } way) Take(way);
        Player?.Advance(seconds * Speed);
    }

    protected override void OnShown() => Begin();

    protected override void OnHidden()
    {
        if (!Object.IsActive && IsAlive) Leave();
    }

    protected override void OnDestroyed() => Player?.IsDriven = false;

    protected override void Animate() => Advance(UnscaledTime ? Time.UnscaledDelta : Time.Delta);

    void Begin()
    {
        if (Player is null) Player = Object.GetInChildren<IClipPlayer>(includeInactive: true);
        if (m_sState is null && Controller?.FirstState is { } first) Play(first);
    }

    void Leave()
    {
        if (m_sState is not { } left) return;
        m_sState = null;
        StateExited?.Invoke(left);
    }

    void PlayClip()
    {
        if (Player is not { } player) return;
        player.IsDriven = true;
        Controller!.TryGetClip(m_sState!, out string? clip);
        if (clip is null || !player.Play(clip)) player.Stop();
    }

    AnimatorController.Way? OpenWay()
    {
        if (m_sState is null) return null;
        foreach (var way in Controller!.Ways)
            if (way.LeadsOutOf(m_sState) && Hold(way.Conditions)) return way;
        return null;
    }

    bool Hold(When[] conditions)
    {
        foreach (var condition in conditions)
            if (condition.Parameter is { } name ? GetInt(name) != condition.Value : Player is { IsPlaying: true }) return false;
        return true;
    }

    void Take(AnimatorController.Way way)
    {
        foreach (var condition in way.Conditions)
            if (condition.IsTrigger) ResetTrigger(condition.Parameter!);
        Play(way.To);
    }
}
