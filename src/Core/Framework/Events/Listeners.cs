namespace Kroxy.Framework;

/// <summary>
/// The listeners of one <see cref="QelEvent"/>, with a cursor that lets them change during a raise without a copy.
/// </summary>
sealed class Listeners<T> where T : Delegate
{
    readonly LinkedList<T> m_vEvents = [];
    readonly Dictionary<T, LinkedListNode<T>> m_vEventsDictionary = [];
    LinkedListNode<T>? m_pNextInvokeNode;
    int m_nRaises;

    public int Count => m_vEvents.Count;

    public void Add(T listener)
    {
        if (!m_vEventsDictionary.ContainsKey(listener)) m_vEventsDictionary[listener] = m_vEvents.AddLast(listener);
    }

    public void Add(T listener, Component owner)
    {
        Add(listener);
        owner.WhenDestroyed(() => Remove(listener));
    }

    /// <summary>Listens until a raise brings a wanted value. The raise that may be under way does not count.</summary>
    public Cue<TValue> Await<TValue>(Func<Action<TValue>, T> asListener, Func<TValue, bool>? wanted)
    {
        var (cue, underWay) = (new Cue<TValue>(), m_nRaises);
        var listener = asListener(value =>
        {
            if (m_nRaises != underWay && wanted?.Invoke(value) != false) cue.Give(value);
        });
        Add(listener);
        cue.WhenOver(() => Remove(listener));
        return cue;
    }

    public void Remove(T? listener)
    {
        if (listener is null || !m_vEventsDictionary.Remove(listener, out var node)) return;
        if (node == m_pNextInvokeNode) m_pNextInvokeNode = node.Next;
        m_vEvents.Remove(node);
    }

    public void Clear()
    {
        m_vEvents.Clear();
        m_vEventsDictionary.Clear();
        m_pNextInvokeNode = null;
    }

    /// <summary>Begins a raise. One begun inside another uses up the cursor, so the outer one ends with it.</summary>
    public T? First()
    {
        m_nRaises++;
        m_pNextInvokeNode = m_vEvents.First;
        return Next();
    }

    public T? Next()
    {
        var node = m_pNextInvokeNode;
        m_pNextInvokeNode = node?.Next;
        return node?.Value;
    }

    public void CallGuarded(Action<T> call)
    {
        for (var listener = First(); listener is not null; listener = Next())
        {
            if (listener.Target is null or Component { IsAlive: false } or SceneObject { IsAlive: false })
            {
                Log.Warning($"{Describe(listener)} -> Target Equals Null!");
                continue;
            }
            try { call(listener); }
            catch (Exception failure) { Log.Error($"{Describe(listener)} -> Exception = {failure.Message}"); }
        }
    }

    static string Describe(T listener) =>
        $"Error Invoke -> {listener.Method.Name} -> Type = {(listener.Target?.GetType() ?? listener.Method.DeclaringType)?.Name}";
}
