namespace Kroxy.Social;

/// <summary>A place on a cell for a friend's gift. All parks are built by the same rules, so both players know it.</summary>
public sealed class KroxyParkCellObject_GiftSlot : KroxyParkCellObject
{
    public string _IDPostfix = "";

    public string ID => (Cell?.GiftSlotPrefixID ?? "<Cell_Prefix_ID>") + _IDPostfix;

    public ParkGift? Gift { get; private set; }

    public bool HasGift => Gift is not null;

    /// <summary>A gift that lies here already stays.</summary>
    public void SetGift(Template<ParkGift> template, FriendlyGiftNetworkData gift)
    {
        if (HasGift) return;
        Gift = template.Instantiate(Object);
        Gift.Init(gift);
    }

    /// <summary>The gift opens, and is gone from here.</summary>
    public void CollectGift()
    {
        Gift?.Collect();
        Gift = null;
    }

    /// <summary>Removes the gift without its reward.</summary>
    public void Clear()
    {
        Gift?.Hide();
        Gift = null;
    }
}
