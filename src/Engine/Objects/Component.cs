namespace Kroxy.Engine;

/// <summary>
/// A piece of looks or behaviour on a <see cref="SceneObject"/>. Fields that content sets begin with "_" and go into
/// copies; fields that begin with "m_" are the component's own state and start fresh.
/// </summary>
public abstract class Component
{
    static long m_nLastOrder;

    List<Routine>? m_vRoutines;
    Action? m_pFarewells;
    bool m_bCreated, m_bStarted, m_bDestroyed, m_bFinished;

    public SceneObject Object { get; private set; } = null!;
    public Transform Transform => Object.Transform;

    /// <summary>Off stops <see cref="Tick"/> and drawing; routines, subscriptions and presses go on.</summary>
    public bool Enabled
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            RefreshShown();
        }
    } = true;

    /// <summary>False from the moment the component or its object is destroyed.</summary>
    public bool IsAlive => !m_bDestroyed && Object.IsAlive;

    /// <summary>True between <see cref="OnShown"/> and <see cref="OnHidden"/>.</summary>
    public bool IsShown { get; private set; }

    internal long Order { get; private set; }
    internal Abilities Abilities { get; private set; }

    /// <summary>The phases in whose lists the component stands.</summary>
    internal Abilities Enlisted { get; set; }

    /// <summary>Runs once, inside the call that first makes the object active.</summary>
    protected virtual void OnCreated() { }

    /// <summary>Runs once, in a later frame than <see cref="OnCreated"/>, before the first <see cref="Tick"/>.</summary>
    protected virtual void OnStarted() { }

    /// <summary>"Enabled and object active" became true.</summary>
    protected virtual void OnShown() { }

    /// <summary>"Enabled and object active" became false, or the component is about to be removed.</summary>
    protected virtual void OnHidden() { }

    /// <summary>Runs every step while shown.</summary>
    protected virtual void Tick() { }

    /// <summary>Runs every step after the routines: for whatever plays animations.</summary>
    protected virtual void Animate() { }

    /// <summary>Runs every step after the animations.</summary>
    protected virtual void LateTick() { }

    /// <summary>Runs last in every step, when nothing moves any more: for whatever lays things out.</summary>
    protected virtual void Arrange() { }

    /// <summary>Runs exactly once for every component that was created. The place to unsubscribe.</summary>
    protected virtual void OnDestroyed() { }

    protected virtual void OnAppPaused(bool paused) { }
    protected virtual void OnAppFocused(bool focused) { }
    protected virtual void OnAppQuit() { }

    /// <summary>Runs a routine up to its first wait at once; on an inactive object, as soon as that is active.</summary>
    public Routine StartRoutine(IEnumerator<Wait> steps) => Own(new Routine(this, steps, isCall: false));

    /// <summary>Ends this component's routines; delayed and repeating calls go on.</summary>
    public void StopAllRoutines() => Stop(calls: false);

    /// <summary>Calls once after some seconds of game time, also if the object is inactive by then.</summary>
    public Routine CallAfter(float delay, Action call) => Own(new Routine(this, Calls(call, delay, null), isCall: true));

    /// <summary>Calls again and again, by game time, until it is cancelled or the component destroyed.</summary>
    public Routine CallEvery(float firstDelay, float interval, Action call) =>
        Own(new Routine(this, Calls(call, firstDelay, interval), isCall: true));

    /// <summary>Ends this component's delayed and repeating calls.</summary>
    public void CancelCalls() => Stop(calls: true);

    /// <summary>Has something undone after <see cref="OnDestroyed"/>, also if the component was never created.</summary>
    public void WhenDestroyed(Action undo) => m_pFarewells += undo;

    /// <summary>Runs <see cref="OnStarted"/> now if it has not run yet.</summary>
    public void StartNow()
    {
        if (m_bStarted || !m_bCreated || !IsAlive) return;
        m_bStarted = true;
        Run(static component => component.OnStarted());
    }

    /// <inheritdoc cref="SceneObject.Destroy"/>
    public static void Destroy(SceneObject? doomed) => doomed?.Destroy();

    /// <summary>Removes one component at the end of the frame; its object stays.</summary>
    public static void Destroy(Component? doomed)
    {
        if (doomed is not { IsAlive: true }) return;
        doomed.m_bDestroyed = true;
        Lifecycle.Bury(doomed);
    }

    public override string ToString() => $"{GetType().Name} on {Object?.Path}";

    internal void AttachTo(SceneObject owner)
    {
        if (Object is not null) throw new InvalidOperationException($"{this} cannot be added twice.");
        Object = owner;
        Order = ++m_nLastOrder;
        owner.Abilities |= Abilities = AbilityTable.Of(GetType());
    }

    internal void Create()
    {
        if (m_bCreated || !IsAlive) return;
        m_bCreated = true;
        Run(static component => component.OnCreated());
    }

    internal void RefreshShown()
    {
        if (!m_bCreated) return;
        SetShown(Enabled && Object.IsActive && (IsAlive || IsShown));
        for (int i = 0; i < m_vRoutines?.Count && Object.IsActive && IsAlive; i++)
            if (m_vRoutines[i].Begin()) i = -1;   // its first step may have changed the list
    }

    internal void Finish()
    {
        if (m_bFinished) return;
        m_bFinished = true;
        SetShown(false);
        if (m_bCreated) Run(static component => component.OnDestroyed());
        Log.Guard(m_pFarewells, this);
        StopAllRoutines();
        CancelCalls();
    }

    internal void Forget(Routine routine) => m_vRoutines?.Remove(routine);

    internal void RunPhase(Abilities phase)
    {
        switch (phase)
        {
            case Abilities.Ticks: Tick(); break;
            case Abilities.Animates: Animate(); break;
            case Abilities.LateTicks: LateTick(); break;
            case Abilities.Arranges: Arrange(); break;
        }
    }

    internal void TellPaused(bool paused) => Tell(component => component.OnAppPaused(paused));
    internal void TellFocused(bool focused) => Tell(component => component.OnAppFocused(focused));
    internal void TellQuit() => Tell(static component => component.OnAppQuit());

    void Tell(Action<Component> news)
    {
        if (m_bCreated && IsAlive) Run(news);
    }

    void SetShown(bool shown)
    {
        if (shown == IsShown) return;
        IsShown = shown;
        if (shown) Lifecycle.Enlist(this);
        Run(shown ? static component => component.OnShown() : static component => component.OnHidden());
    }

    void Run(Action<Component> callback)
    {
        try { callback(this); }
        catch (Exception failure) { Log.Exception(failure, this); }
    }

    Routine Own(Routine routine)
    {
        (m_vRoutines ??= []).Add(routine);
        if (!IsAlive) routine.Stop();
        else if (Object.IsActive || routine.IsCall) routine.Begin();
        return routine;
    }

    void Stop(bool calls)
    {
        for (int i = (m_vRoutines?.Count ?? 0) - 1; i >= 0; i--)
            if (i < m_vRoutines!.Count && m_vRoutines[i].IsCall == calls) m_vRoutines[i].Stop();
    }

    IEnumerator<Wait> Calls(Action call, float firstDelay, float? interval)
    {
        yield return Wait.Seconds(firstDelay);
        while (true)
        {
            try { call(); }
            catch (Exception failure) { Log.Exception(failure, this); }
            if (interval is not { } pause) yield break;
            yield return Wait.Seconds(pause);
        }
    }
}
