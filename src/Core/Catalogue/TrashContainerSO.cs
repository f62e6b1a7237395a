namespace Kroxy.Catalogue;

/// <summary>Every kind of find, in the order of the collection book.</summary>
public sealed class TrashContainerSO : Asset
{
    public const int LineLength = 4;

    /// <summary>Gems for a completed row of four.</summary>
    public int _TrashLineReward = 4;
    public TrashSO[] _Items = [];

    /// <summary>The everyday kinds in rows of four; the last may be shorter, and then pays nothing.</summary>
    public IEnumerable<TrashSO[]> Lines => _Items.Where(item => item is { NumModifiers: 0, IsKeepsake: false }).Chunk(LineLength);

    /// <summary>Whether some row can be traded for gems.</summary>
    public bool IsAnyLineComplete => Lines.Any(line => CountHeld(line) == LineLength);

    /// <summary>Of how many of these kinds the player holds at least one.</summary>
    public static int CountHeld(TrashSO[] line) => line.Count(item => SaveGame.File.CollectableGet(item._ID) > 0);

    public TrashSO? Item(string? id) => Array.Find(_Items, item => item._ID == id);

    public TrashSO[] GetSpecialItems() => Array.FindAll(_Items, item => item.NumModifiers > 0);
}
