/*
 * Refuses an empty list with an exception of its own before anything is drawn, then leaves the
 * choice to Dice.
 */
namespace Kroxy.Framework;

/// <summary>Random picks from a list that must not be empty.</summary>
public static class ShuffleListExtensions
{
    public static T RandomItem<T>(this IReadOnlyList<T> list) =>
        list.Count > 0 ? Dice.Pick(list) : throw new IndexOutOfRangeException("Cannot select a random item from an empty list");

    public static T RemoveRandom<T>(this IList<T> list)
    {
        if (list.Count == 0) throw new IndexOutOfRangeException("Cannot remove a random item from an empty list");
        int index = Dice.Range(0, list.Count);
        var item = list[index];
        // Goes by index, since removing by value would take the first equal entry.
        list.RemoveAt(index);
        return item;
    }
}
