namespace Kroxy.DigSite;

/// <summary>An egg for the incubator.</summary>
public sealed class KroxyDigSiteObject_Egg : DigSiteFind
{
    /// <summary>The egg is in the egg bag; has landed in the item box.</summary>
    public static QelEvent<KroxyDigSiteObject_Egg> EventEggCollected, EventEggCollectCompleted;

    /// <summary>The find that an egg counts as for the tutorials.</summary>
    public TrashSO _Collectable = null!;

    DinosaurSO m_DinoInEgg = null!;

    public EggSO EggData { get; private set; } = null!;

    /// <summary>The egg's record in the egg bag, once it is collected.</summary>
    public SaveFile.cIncubatorEgg? EggSaveData { get; private set; }

    public void AttachEgg(EggSO kind, DinosaurSO species) =>
        (EggData, m_DinoInEgg, _Image.Sprite) = (kind, species, kind._EggDigSprite);

    protected override void Collect()
    {
        var save = SaveGame.File;
        _CollectedItemsSet.AddItem(EggData._EggDigSprite, 1, first_time: true, Color.White);
        save._NextEggEvent = Dice.Range(_Gameplay._NextDigEggMin, _Gameplay._NextDigEggMax);
        EggSaveData = save._Eggs.AddEgg(EggData._EggID, m_DinoInEgg._ID.ToString());
        save._EggCache = save._EggDinoCache = "";
        save.DiscoverID(EggData._EggID);
        EventEggCollected.FastInvoke(this);
        SaveGame.Save();
    }

    protected override void EvArrived() => EventEggCollectCompleted.FastInvoke(this);
}
