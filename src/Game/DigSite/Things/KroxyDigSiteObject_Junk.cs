namespace Kroxy.DigSite;

/// <summary>A find for the museum, or one more pickaxe.</summary>
public sealed class KroxyDigSiteObject_Junk : DigSiteFind
{
    /// <summary>A find is in the save; a find or a pickaxe has landed in the item box.</summary>
    public static QelEvent<KroxyDigSiteObject_Junk> EventItemCollected, EventItemCollectCompleted;

    public IntVariable _KilofNo = null!;

    public TrashSO TrashData { get; private set; } = null!;

    public override bool IsTreasure => !IsPickaxe;

    bool IsPickaxe => TrashData == m_pDigSiteManager._ExtraPickaxeTrash;

    public void AttachJunk(TrashSO kind) => (TrashData, _Image.Sprite) = (kind, kind.Sprite);

    protected override void Collect()
    {
        if (IsPickaxe) return;
        var save = SaveGame.File;
        _CollectedItemsSet.AddItem(TrashData.Sprite, 1, first_time: !save.isDiscoveredID(TrashData._ID), Color.White);
        save._NextTrashEvent = Dice.Range(_Gameplay._NextSpecialItemMin, _Gameplay._NextSpecialItemMax);
        save.CollectableAdd(TrashData._ID, m_pDigSiteManager.SelectedLocation._ID, 1);
        EventItemCollected.FastInvoke(this);
        SaveGame.Save();
    }

    protected override void EvArrived()
    {
        if (IsPickaxe) _KilofNo.ApplyChange(1);
        EventItemCollectCompleted.FastInvoke(this);
    }
}
