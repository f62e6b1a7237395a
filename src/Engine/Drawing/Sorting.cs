namespace Kroxy.Engine;

/// <summary>
/// A place in the one order in which everything is drawn and tapped, world and interface alike: by layer, then by order,
/// then, if <paramref name="ByHeight"/>, whatever stands lower in front, and last as the objects follow in the tree.
/// </summary>
public readonly record struct Sorting(int Layer, int Order = 0, bool ByHeight = false);

/// <summary>Keeps an object and its children together in the order: their own sortings count only among themselves.</summary>
public sealed class SortingGroup : Component
{
    /// <summary>Lifts the group to another place for a while; without it, the group lies at its object's sorting.</summary>
    public Sorting? Override { get; set; }

    /// <summary>What its children inherit, wherever it is lifted.</summary>
    internal Sorting Inner { get; set; }
}
