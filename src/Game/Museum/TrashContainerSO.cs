namespace Kroxy.Museum;

/// <summary>Every kind of find, in the order of the collection book.</summary>
public sealed class TrashContainerSO : Asset
{
    /// <summary>Gems for a completed row of four.</summary>
    public int _TrashLineReward = 4;

    public TrashSO[] _Items = [];

    public TrashSO? Item(string? id) => Array.Find(_Items, item => item._ID == id);
}
