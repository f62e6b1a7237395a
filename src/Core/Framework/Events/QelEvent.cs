/*
 * Gives typed fronts, one for each count of values, to a Listeners object that keeps the
 * delegates, their order and the cursor of a raise. That object is made on the first subscription,
 * so an event that nobody has joined is one null reference and reads as empty. Copies of a struct
 * made after that share the list, while copies made before do not, which is why += has to store
 * the returned struct. FastInvoke and SafeInvoke move the same cursor through First and Next, so a
 * raise of either kind nested in another ends the outer one.
 */
namespace Kroxy.Framework;

/// <summary>
/// The event through which the parts of the game talk: a field that needs no set-up. A listener is added at most once,
/// and listeners may add, remove and raise while it is being raised. The kinds below carry one to five values.
/// </summary>
public struct QelEvent : IFresh
{
    /// <summary>
    /// Null until the first AddEvent, Listen or Next. On a readonly field those calls would act on
    /// a copy, and the list they make would be lost with it.
    /// </summary>
    Listeners<Action>? m_pListeners;

    public readonly bool HasListeners => NumListeners > 0;
    /// <summary>
    /// Routines waiting on Next count too, as each holds a listener until its cue is over.
    /// </summary>
    public readonly int NumListeners => m_pListeners?.Count ?? 0;

    /// <summary>
    /// The operand is a copy, so a list made here reaches the field only through the assignment in
    /// +=. Once there is a list, even a plain ev + listener changes ev, since both share it.
    /// </summary>
    public static QelEvent operator +(QelEvent ev, Action listener) => ev.AddEvent(listener);
    public static QelEvent operator -(QelEvent ev, Action? listener) => ev.RemoveEvent(listener);

    /// <summary>
    /// Works in place, so a call on a field needs no assignment. Adding a listener again leaves it
    /// at its old place in the order.
    /// </summary>
    public QelEvent AddEvent(Action listener)
    {
        (m_pListeners ??= new()).Add(listener);
        return this;
    }

    /// <summary>Subscribes for as long as the owner lives: it needs no line to unsubscribe.</summary>
    public void Listen(Component owner, Action listener) => (m_pListeners ??= new()).Add(listener, owner);

    /// <summary>For a routine to wait for: it goes on inside the next raise, and no longer listens when it ends.</summary>
    public Cue Next() => (m_pListeners ??= new()).Await<bool>(hear => () => hear(true), null);

    /// <summary>
    /// Delegates are equal by method and target, so naming the same method of the same object again
    /// finds the one that was added. An unknown or null listener changes nothing.
    /// </summary>
    public readonly QelEvent RemoveEvent(Action? listener)
    {
        m_pListeners?.Remove(listener);
        return this;
    }

    /// <summary>Calls the listeners in the order they were added; a failure ends the raise and reaches the caller.</summary>
    public readonly void FastInvoke()
    {
        // The cursor steps on before each call, so a listener can remove itself, and one removed
        // ahead of its turn is not called. With A, B and C, a listener D added by B still hears
        // this raise; added by C, the last, it waits for the next, as the cursor has already run
        // out.
        for (var listener = m_pListeners?.First(); listener is not null; listener = m_pListeners!.Next()) listener();
    }

    /// <summary>Like <see cref="FastInvoke"/>, but skips destroyed listeners and only logs failures.</summary>
    public readonly void SafeInvoke() => m_pListeners?.CallGuarded(listener => listener());

    /// <summary>
    /// Empties the list but keeps it, so the event can be used again, and copies that share the
    /// list are emptied too. A raise under way ends after the current listener.
    /// </summary>
    public readonly void Dispose() => m_pListeners?.Clear();
}

/// <inheritdoc cref="QelEvent"/>
public struct QelEvent<T> : IFresh
{
    Listeners<Action<T>>? m_pListeners;

    public readonly bool HasListeners => NumListeners > 0;
    public readonly int NumListeners => m_pListeners?.Count ?? 0;

    public static QelEvent<T> operator +(QelEvent<T> ev, Action<T> listener) => ev.AddEvent(listener);
    public static QelEvent<T> operator -(QelEvent<T> ev, Action<T>? listener) => ev.RemoveEvent(listener);

    public QelEvent<T> AddEvent(Action<T> listener)
    {
        (m_pListeners ??= new()).Add(listener);
        return this;
    }

    /// <inheritdoc cref="QelEvent.Listen"/>
    public void Listen(Component owner, Action<T> listener) => (m_pListeners ??= new()).Add(listener, owner);

    /// <inheritdoc cref="QelEvent.Next"/>
    public Cue<T> Next(Func<T, bool>? wanted = null) => (m_pListeners ??= new()).Await(hear => hear, wanted);

    public readonly QelEvent<T> RemoveEvent(Action<T>? listener)
    {
        m_pListeners?.Remove(listener);
        return this;
    }

    /// <summary>
    /// Suppose A, B and C listen, and B answers the value 1 by raising 2. All three hear 2, then
    /// the outer raise finds the cursor used up, so C never hears 1.
    /// </summary>
    public readonly void FastInvoke(T p)
    {
        for (var listener = m_pListeners?.First(); listener is not null; listener = m_pListeners!.Next()) listener(p);
    }

    /// <summary>
    /// The lambda captures p, which costs a closure that FastInvoke does without. A destroyed
    /// listener is skipped but stays in the list, so later guarded raises warn again until it is
    /// removed.
    /// </summary>
    public readonly void SafeInvoke(T p) => m_pListeners?.CallGuarded(listener => listener(p));

    /// <summary>
    /// Cues from Next lose their listener with the rest, so later raises no longer reach them.
    /// </summary>
    public readonly void Dispose() => m_pListeners?.Clear();
}

/// <inheritdoc cref="QelEvent"/>
public struct QelEvent<T1, T2> : IFresh
{
    Listeners<Action<T1, T2>>? m_pListeners;

    public readonly bool HasListeners => NumListeners > 0;
    public readonly int NumListeners => m_pListeners?.Count ?? 0;

    public static QelEvent<T1, T2> operator +(QelEvent<T1, T2> ev, Action<T1, T2> listener) => ev.AddEvent(listener);
    public static QelEvent<T1, T2> operator -(QelEvent<T1, T2> ev, Action<T1, T2>? listener) => ev.RemoveEvent(listener);

    /// <summary>
    /// Unlike Listen, this ties the listener to no owner: until it is removed or the event is
    /// disposed of, the list keeps its target in memory.
    /// </summary>
    public QelEvent<T1, T2> AddEvent(Action<T1, T2> listener)
    {
        (m_pListeners ??= new()).Add(listener);
        return this;
    }

    /// <inheritdoc cref="QelEvent.Listen"/>
    public void Listen(Component owner, Action<T1, T2> listener) => (m_pListeners ??= new()).Add(listener, owner);

    /// <inheritdoc cref="QelEvent.Next"/>
    public Cue<(T1, T2)> Next(Func<T1, T2, bool>? wanted = null) => (m_pListeners ??= new())
        .Await<(T1, T2)>(hear => (p1, p2) => hear((p1, p2)), it => wanted?.Invoke(it.Item1, it.Item2) != false);

    /// <summary>
    /// Removing never replaces the list, so calling this alone does as much as -= does.
    /// </summary>
    public readonly QelEvent<T1, T2> RemoveEvent(Action<T1, T2>? listener)
    {
        m_pListeners?.Remove(listener);
        return this;
    }

    /// <summary>
    /// When a listener throws, the cursor stays half-way and the later listeners are not called.
    /// The next raise sets it back to the first.
    /// </summary>
    public readonly void FastInvoke(T1 p1, T2 p2)
    {
        for (var listener = m_pListeners?.First(); listener is not null; listener = m_pListeners!.Next()) listener(p1, p2);
    }

    /// <summary>
    /// Each call is guarded by itself: if the second of three listeners throws, that is logged and
    /// the third still gets p1 and p2. A static method has no target, so it is skipped with a
    /// warning like a destroyed one.
    /// </summary>
    public readonly void SafeInvoke(T1 p1, T2 p2) => m_pListeners?.CallGuarded(listener => listener(p1, p2));

    public readonly void Dispose() => m_pListeners?.Clear();
}

/// <inheritdoc cref="QelEvent"/>
public struct QelEvent<T1, T2, T3> : IFresh
{
    Listeners<Action<T1, T2, T3>>? m_pListeners;

    public readonly bool HasListeners => NumListeners > 0;
    public readonly int NumListeners => m_pListeners?.Count ?? 0;

    public static QelEvent<T1, T2, T3> operator +(QelEvent<T1, T2, T3> ev, Action<T1, T2, T3> listener) => ev.AddEvent(listener);
    public static QelEvent<T1, T2, T3> operator -(QelEvent<T1, T2, T3> ev, Action<T1, T2, T3>? listener) =>
        ev.RemoveEvent(listener);

    public QelEvent<T1, T2, T3> AddEvent(Action<T1, T2, T3> listener)
    {
        (m_pListeners ??= new()).Add(listener);
        return this;
    }

    /// <inheritdoc cref="QelEvent.Listen"/>
    public void Listen(Component owner, Action<T1, T2, T3> listener) => (m_pListeners ??= new()).Add(listener, owner);

    /// <inheritdoc cref="QelEvent.Next"/>
    public Cue<(T1, T2, T3)> Next(Func<T1, T2, T3, bool> wanted) => (m_pListeners ??= new())
        .Await<(T1, T2, T3)>(hear => (p1, p2, p3) => hear((p1, p2, p3)), it => wanted(it.Item1, it.Item2, it.Item3));

    public readonly QelEvent<T1, T2, T3> RemoveEvent(Action<T1, T2, T3>? listener)
    {
        m_pListeners?.Remove(listener);
        return this;
    }

    /// <summary>
    /// Listeners get the values one after another. A struct is copied for each, but an object is
    /// shared, so later listeners see what earlier ones changed in it.
    /// </summary>
    public readonly void FastInvoke(T1 p1, T2 p2, T3 p3)
    {
        for (var listener = m_pListeners?.First(); listener is not null; listener = m_pListeners!.Next()) listener(p1, p2, p3);
    }

    public readonly void SafeInvoke(T1 p1, T2 p2, T3 p3) => m_pListeners?.CallGuarded(listener => listener(p1, p2, p3));

    public readonly void Dispose() => m_pListeners?.Clear();
}

/// <inheritdoc cref="QelEvent"/>
public struct QelEvent<T1, T2, T3, T4> : IFresh
{
    Listeners<Action<T1, T2, T3, T4>>? m_pListeners;

    /// <summary>
    /// False before the first subscription and again after the last removal, though the emptied
    /// list then remains.
    /// </summary>
    public readonly bool HasListeners => NumListeners > 0;
    public readonly int NumListeners => m_pListeners?.Count ?? 0;

    public static QelEvent<T1, T2, T3, T4> operator +(QelEvent<T1, T2, T3, T4> ev, Action<T1, T2, T3, T4> listener) =>
        ev.AddEvent(listener);
    public static QelEvent<T1, T2, T3, T4> operator -(QelEvent<T1, T2, T3, T4> ev, Action<T1, T2, T3, T4>? listener) =>
        ev.RemoveEvent(listener);

    public QelEvent<T1, T2, T3, T4> AddEvent(Action<T1, T2, T3, T4> listener)
    {
        (m_pListeners ??= new()).Add(listener);
        return this;
    }

    /// <inheritdoc cref="QelEvent.Listen"/>
    public void Listen(Component owner, Action<T1, T2, T3, T4> listener) => (m_pListeners ??= new()).Add(listener, owner);

    public readonly QelEvent<T1, T2, T3, T4> RemoveEvent(Action<T1, T2, T3, T4>? listener)
    {
        m_pListeners?.Remove(listener);
        return this;
    }

    /// <summary>
    /// Without a list, First is not called and gives null, so the loop is never entered.
    /// </summary>
    public readonly void FastInvoke(T1 p1, T2 p2, T3 p3, T4 p4)
    {
        for (var listener = m_pListeners?.First(); listener is not null; listener = m_pListeners!.Next())
            listener(p1, p2, p3, p4);
    }

    public readonly void SafeInvoke(T1 p1, T2 p2, T3 p3, T4 p4) =>
        m_pListeners?.CallGuarded(listener => listener(p1, p2, p3, p4));

    public readonly void Dispose() => m_pListeners?.Clear();
}

/// <summary>Spare: the game's own events carry four values at most. Otherwise like a <see cref="QelEvent"/>.</summary>
public struct QelEvent<T1, T2, T3, T4, T5> : IFresh
{
    Listeners<Action<T1, T2, T3, T4, T5>>? m_pListeners;

    public readonly bool HasListeners => NumListeners > 0;
    public readonly int NumListeners => m_pListeners?.Count ?? 0;

    public static QelEvent<T1, T2, T3, T4, T5> operator +(QelEvent<T1, T2, T3, T4, T5> ev, Action<T1, T2, T3, T4, T5> listener) =>
        ev.AddEvent(listener);
    public static QelEvent<T1, T2, T3, T4, T5> operator -(QelEvent<T1, T2, T3, T4, T5> ev,
        Action<T1, T2, T3, T4, T5>? listener) =>
        ev.RemoveEvent(listener);

    public QelEvent<T1, T2, T3, T4, T5> AddEvent(Action<T1, T2, T3, T4, T5> listener)
    {
        (m_pListeners ??= new()).Add(listener);
        return this;
    }

    /// <inheritdoc cref="QelEvent.Listen"/>
    public void Listen(Component owner, Action<T1, T2, T3, T4, T5> listener) => (m_pListeners ??= new()).Add(listener, owner);

    public readonly QelEvent<T1, T2, T3, T4, T5> RemoveEvent(Action<T1, T2, T3, T4, T5>? listener)
    {
        m_pListeners?.Remove(listener);
        return this;
    }

    /// <summary>
    /// Runs the listeners on the caller's stack and returns after the last, so what they change is
    /// in place when the caller goes on.
    /// </summary>
    public readonly void FastInvoke(T1 p1, T2 p2, T3 p3, T4 p4, T5 p5)
    {
        for (var listener = m_pListeners?.First(); listener is not null; listener = m_pListeners!.Next())
            listener(p1, p2, p3, p4, p5);
    }

    /// <summary>
    /// If a listener raises another event with FastInvoke and that fails, the failure passes up
    /// through the listener and is logged here under its name.
    /// </summary>
    public readonly void SafeInvoke(T1 p1, T2 p2, T3 p3, T4 p4, T5 p5) =>
        m_pListeners?.CallGuarded(listener => listener(p1, p2, p3, p4, p5));

    public readonly void Dispose() => m_pListeners?.Clear();
}
