namespace Kroxy.Framework;

/// <summary>A shared set of live things, in the order they joined.</summary>
public abstract class RuntimeSet<T> : Asset
{
    public readonly List<T> Items = [];
    public Action<T>? onItemAdded, onItemRemoved;
    public Action? onListChanged;

    public int Length => Items.Count;
    public T this[int index] => Items[index];

    public void Add(T thing)
    {
        if (Items.Contains(thing)) return;
        Items.Add(thing);
        onItemAdded?.Invoke(thing);
        onListChanged?.Invoke();
    }

    public void Remove(T thing)
    {
        if (!Items.Remove(thing)) return;
        onItemRemoved?.Invoke(thing);
        onListChanged?.Invoke();
    }

    /// <summary>Empties the set without a word to the listeners.</summary>
    public void Clear() => Items.Clear();
}

/// <summary>Spare: the game uses plain lists. A shared set of areas.</summary>
public sealed class RectSet : RuntimeSet<Rect>;

/// <summary>Spare: the game uses plain lists. A shared set of places.</summary>
public sealed class TransformSet : RuntimeSet<Transform>
{
    public Vector2 RandomPosition => Length > 0 ? Dice.Pick(Items).Position : default;
}
