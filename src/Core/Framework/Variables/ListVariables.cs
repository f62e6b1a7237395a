namespace Kroxy.Framework;

/// <summary>A shared array of texts.</summary>
public sealed class StringArrayVariable : Asset
{
    public QelEvent<string[]> EvValueChanged;
    public string[] _Value = [];

    public int Length => _Value.Length;
    public string this[int index] => _Value[index];

    public bool Contains(string value) => _Value.Contains(value);
    public void SetValue(string[] value) => EvValueChanged.FastInvoke(_Value = value);
    public void SetValue(StringArrayVariable value) => SetValue(value._Value);
}

/// <summary>A shared list of texts.</summary>
public sealed class StringListVariable : Asset
{
    public Action? onValueChanged;
    public readonly List<string> List = [];

    public int Count => List.Count;
    public string this[int index] => List[index];

    public void Add(string value)
    {
        List.Add(value);
        onValueChanged?.Invoke();
    }

    public void Clear()
    {
        List.Clear();
        onValueChanged?.Invoke();
    }
}

/// <summary>
/// Spare: the game uses an <see cref="IntVariable"/> for each counter. A shared array of counters; its event tells which
/// one was written.
/// </summary>
public sealed class IntArrayVariable : Asset
{
    public QelEvent<IntArrayVariable, int> EventValueChanged;
    public int[] _Values = [];

    public int Length => _Values.Length;

    public int this[int index]
    {
        get => _Values[index];
        set
        {
            _Values[index] = value;
            EventValueChanged.FastInvoke(this, index);
        }
    }
}

/// <summary>Spare: the game uses an <see cref="IntVariable"/> for each counter. Shared counters by name.</summary>
public sealed class DictionaryVariable : Asset
{
    public Dictionary<string, int> _Dictionary = [];
}

/// <summary>A shared list of any kind.</summary>
public abstract class GenericListVariable<T> : Asset
{
    public QelEvent<GenericListVariable<T>> EventValueChanged;

    readonly List<T> m_vList = [];

    public int Count => m_vList.Count;
    public T this[int index] => m_vList[index];

    public bool Contains(T item) => m_vList.Contains(item);
    public int IndexOf(T item) => m_vList.IndexOf(item);
    public T[] ToArray() => [.. m_vList];

    public void Add(T item) => AddRange([item]);

    public void AddRange(IEnumerable<T> collection)
    {
        m_vList.AddRange(collection);
        EventValueChanged.FastInvoke(this);
    }

    public void Remove(T item)
    {
        if (m_vList.Remove(item)) EventValueChanged.FastInvoke(this);
    }

    /// <summary>Empties the list without a word to the listeners.</summary>
    public void Clear() => m_vList.Clear();
}
