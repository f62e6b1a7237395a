namespace Kroxy.Framework;

/// <summary>An asset that lists other assets. Adding and removing make a new array, so a loop over the old one is safe.</summary>
public class TAssetsContainer<T> : Asset where T : Asset
{
    public T[] _Items = [];

    public int Count => _Items.Length;

    /// <summary>Out of range it reads as none and ignores a write.</summary>
    public T? this[int index]
    {
        get => Has(index) ? _Items[index] : null;
        set
        {
            if (Has(index)) _Items[index] = value!;
        }
    }

    public bool Contains(T? item) => Array.IndexOf(_Items, item) >= 0;

    public void Add(T? item)
    {
        if (item is not null) _Items = [.. _Items, item];
    }

    public void AddRange(IEnumerable<T>? collection)
    {
        if (collection is not null) _Items = [.. _Items, .. collection];
    }

    public bool Remove(T? item)
    {
        int index = Array.IndexOf(_Items, item);
        RemoveAt(index);
        return index >= 0;
    }

    public void RemoveAt(int index)
    {
        if (Has(index)) RemoveRange(index, 1);
    }

    public void RemoveRange(int index, int count) => _Items = [.. _Items[..index], .. _Items[(index + count)..]];
    public void RemoveNullItems() => _Items = [.. _Items.OfType<T>()];
    public void RemoveDuplicates() => _Items = [.. _Items.Distinct()];
    public void Clear() => _Items = [];

    bool Has(int index) => index >= 0 && index < Count;
}
