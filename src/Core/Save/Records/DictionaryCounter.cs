namespace Kroxy.Save;

public sealed partial class SaveGame
{
    /// <summary>Counts by name, and the highest total they ever had.</summary>
    public sealed class cDictionaryCounter
    {
        public OrderedDictionary<string, int> _Items = [];
        public int _MaxSumAll;

        public int Count => _Items.Count;
        // Sum() would throw on overflow, amid a save.
        public int SumAll => _Items.Values.Aggregate(0, (sum, count) => sum + count);

        public int Get(string key) => _Items.GetValueOrDefault(key);
        public void Set(string key, int value) => _Items[key] = value;

        /// <summary>The change may be negative, and may take the count below 0.</summary>
        public void Add(string key, int change)
        {
            Set(key, Get(key) + change);
            _MaxSumAll = Math.Max(_MaxSumAll, SumAll);
        }

        /// <summary>Stops at 0.</summary>
        public void Remove(string key, int change) => Set(key, Math.Max(Get(key) - change, 0));

        public void Remove(string key) => _Items.Remove(key);

        /// <summary>The keys of which this counter has more than the other.</summary>
        public List<string> calculateSubList(cDictionaryCounter other) =>
            [.. _Items.Keys.Where(key => Get(key) > other.Get(key))];
    }
}
