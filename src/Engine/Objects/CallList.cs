namespace Kroxy.Engine;

/// <summary>What content wires to a press, and copies keep: <c>button._Pressed.Add(dialog.OnCloseButton)</c>.</summary>
public sealed class CallList
{
    Action? m_pCalls;

    public void Add(Action call) => m_pCalls += call;
    public void Clear() => m_pCalls = null;
    public void Invoke() => m_pCalls?.Invoke();
}

/// <summary>A <see cref="CallList"/> whose calls are given a value.</summary>
public sealed class CallList<T>
{
    Action<T>? m_pCalls;

    public void Add(Action<T> call) => m_pCalls += call;
    public void Invoke(T value) => m_pCalls?.Invoke(value);
}
