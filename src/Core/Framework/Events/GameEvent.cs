namespace Kroxy.Framework;

/// <summary>An event that is an asset: whoever holds it can raise it, and content can wire listeners to it.</summary>
public sealed class GameEvent : Asset
{
    /// <summary>What code subscribes to; called after the listener components.</summary>
    public Action? _Actions;

    readonly List<GameEventListener> m_vListeners = [];

    /// <summary>Calls the listener components, the youngest first, and then <see cref="_Actions"/>.</summary>
    public void Raise()
    {
        for (int i = m_vListeners.Count - 1; i >= 0; i = Math.Min(i, m_vListeners.Count) - 1) m_vListeners[i].OnEventRaised();
        _Actions?.Invoke();
    }

    public void RegisterListener(GameEventListener listener)
    {
        if (!m_vListeners.Contains(listener)) m_vListeners.Add(listener);
    }

    public void UnregisterListener(GameEventListener listener) => m_vListeners.Remove(listener);
}

/// <summary>While shown, answers some <see cref="GameEvent"/>s with calls that content has wired.</summary>
public sealed class GameEventListener : Component
{
    public GameEvent?[] _Events = [];
    public CallList _Response = new();

    public void OnEventRaised() => _Response.Invoke();

    protected override void OnShown()
    {
        foreach (var gameEvent in _Events) gameEvent?.RegisterListener(this);
    }

    protected override void OnHidden()
    {
        foreach (var gameEvent in _Events) gameEvent?.UnregisterListener(this);
    }
}

/// <summary>
/// Spare: the game calls <see cref="GameEvent.Raise"/>. Lets a button or a marker raise a <see cref="GameEvent"/>.
/// </summary>
public sealed class GameEventRaiser : Component
{
    public GameEvent? _Event;

    public void Raise() => _Event?.Raise();
}
