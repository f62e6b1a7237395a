/*
 * Turns the levels saved in a cage's record into heaps on its ground, and takes heaps away when
 * they merge or go into the bin. InitPoos first rolls what was left during the absence, then lays
 * out the record. The item states call GetItemToMerge, MergeItems and DisposeItem, while the heaps
 * themselves keep the record in step.
 */
namespace Kroxy.Dinos;

/// <summary>What lies on the ground of a cage: one heap for each level in its record.</summary>
public sealed class CageItems(KroxyParkCell_Cage cage)
{
    const int MAX_NUM_POO = 100, MostRolls = 4;

    readonly List<KroxyParkCageItem> m_vItems = [];

    public IReadOnlyList<KroxyParkCageItem> All => m_vItems;

    /// <summary>Adds to a record what its dinosaurs left while the player was away.</summary>
    public static void RollPoos(SaveFile.cDinoCage record, GameplaySO rules, float awayMinutes, int activeDinos)
    {
        // _PooTime is in seconds, the absence in minutes. With 600 seconds, 30 minutes away give 3
        // rolls, but only 2 if the cage holds two dinosaurs.
        int rolls = Math.Min(Maths.Round(MathF.Min(awayMinutes / (rules._PooTime / 60), MostRolls)), record._Dinos.Count);
        int specials = record.GetEpicDinoNo();

        // A special heap comes alone: the ordinary rolls are then skipped.
        if (rolls > 0 && specials > 0 && Dice.Value > rules._EpicPooChance + rules._EpicPooChanceExtraPerDino * specials)
            record._EpicPoos.Add(1);
        else
            for (int roll = 0; roll < rolls; roll++)
                if (Dice.Value <= rules._PooChance + rules._PooChanceExtraPerDino * activeDinos) record._Poos.Add(1);

        foreach (var levels in (List<int>[])[record._Poos, record._EpicPoos])
            if (levels.Count > MAX_NUM_POO) levels.RemoveRange(MAX_NUM_POO, levels.Count - MAX_NUM_POO);
    }

    internal void InitPoos()
    {
        if (cage.HasDinoBox) return;
        RollPoos(cage.SaveData, cage.ParkManager._Gameplay, cage.ParkManager.AwayMinutes, cage.NumDinosActive);
        foreach (int level in cage.SaveData._Poos) AddPoo(cage.DinoData._PooTemplate!, level);
        foreach (int level in cage.SaveData._EpicPoos) AddPoo(cage.DinoData._DiamondPooTemplate!, level);
    }

    /// <summary>One that another is flying onto is taken: it could be in the bin before a third arrives.</summary>
    internal KroxyParkCageItem? GetItemToMerge(KroxyParkCageItem held, float distance)
    {
        // The held item is itself grabbed, so it cannot find itself. Exact types keep ordinary and
        // special heaps apart, and the first match in the list wins, not the nearest.
        foreach (var item in m_vItems)
            if (item is { IsGrabbed: false, Interactable: true } && item.GetType() == held.GetType()
                && Vector2.Distance(item.ItemPosition, held.ItemPosition) < distance) return item;
        return null;
    }

    internal void MergeItems(KroxyParkCageItem onTheGround, KroxyParkCageItem grabbed)
    {
        // Reads the grabbed heap's level, so it must run before RemoveItem destroys that heap.
        onTheGround.EvItemConnected(grabbed);
        onTheGround.Interactable = true;
        RemoveItem(grabbed);
    }

    internal void DisposeItem(KroxyParkCageItem item)
    {
        item.EvItemDispossed();
        RemoveItem(item);
    }

    void AddPoo(Template template, int level)
    {
        var poo = template.Instantiate(cage._CageRoot.Object, name: $"Poo{m_vItems.Count + 1}").Get<KroxyParkCageItem_Poo>()!;
        poo.Init(cage.ParkManager, cage);
        poo.InitPoo(level);
        poo.EventItemGrabbed += cage.Grabs.EvGrabbedItem;
        m_vItems.Add(poo);
    }

    void RemoveItem(KroxyParkCageItem item)
    {
        m_vItems.Remove(item);
        item.Object.Destroy();
    }
}
