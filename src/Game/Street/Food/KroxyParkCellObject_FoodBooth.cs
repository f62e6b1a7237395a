/*
 * Gives a food booth its kind and keeps its counter stocked. Init picks the settings by the
 * booth's place in the park, and a sale in FoodCounter calls StartProduction if nothing is
 * cooking. Production holds the running routine and is null otherwise, which is how sales and the
 * park's disabling and enabling know whether to start or stop one.
 */
namespace Kroxy.Street;

/// <summary>The building of a food booth. It cooks until its counter is full again, also while nobody looks.</summary>
public sealed class KroxyParkCellObject_FoodBooth : FoodCounter
{
    public static QelEvent<KroxyParkCellObject_FoodBooth> EventInitialized, EventFoodBoothPressed;

    /// <summary>The next level is bought; and its building stands.</summary>
    public static QelEvent<KroxyParkCellObject_FoodBooth> EventUpgraded, EventAnimUpgradeCompleted;

    public KroxyFoodBoothSettingsSO SelectedSettings { get; private set; } = null!;
    public Sprite SellingFoodHand => SelectedSettings._SellingFoodHand;
    public Sprite SellingFoodHead => SelectedSettings._SellingFoodHead;

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        // The park counts a special cell only once it stands, so the count is this one's place among them.
        var all = parkManager._SpecialCagesSettings;
        // Booths beyond the list get its last kind: with 3 kinds, the counts 0, 1, 2 and 5 give
        // the indexes 0, 1, 2 and 2. The list needs at least one entry.
        SelectedSettings = (KroxyFoodBoothSettingsSO)all[Math.Min(parkManager.NumSpecialCages, all.Count - 1)]!;
        (_Id, _Upgrades) = (SelectedSettings._Id, SelectedSettings._Upgrades);
        _SellingObjectMiniature = SelectedSettings._SellingObjectMiniature;
        base.Init(parkManager, cell);
        KroxyParkManager.EventParkDisabled.Listen(this, EvParkDisabled);
        KroxyParkManager.EventParkEnabled.Listen(this, EvParkEnabled);
    }

    public override void EvObjectPressed()
    {
        base.EvObjectPressed();
        EventFoodBoothPressed.FastInvoke(this);
    }

    protected override Routine StartProduction() => ParkManager.StartRoutine(DelayToProduceFood());

    protected override void InitObject()
    {
        base.InitObject();
        EventInitialized.FastInvoke(this);
    }

    protected override void EvStartUpgrade()
    {
        base.EvStartUpgrade();
        EventUpgraded.FastInvoke(this);
    }

    protected override void EvEndShowingFromUpgrade()
    {
        base.EvEndShowingFromUpgrade();
        EventAnimUpgradeCompleted.FastInvoke(this);
    }

    IEnumerator<Wait> DelayToProduceFood()
    {
        // The count is read again after each wait, so a sale in the meantime only makes the loop
        // run longer.
        for (; CurrentNumFood < MaxNumFoods; CurrentNumFood++)
            yield return Wait.RealSeconds(SelectedSettings._FoodProductionTime);
        // If this stayed set, the next sale would take the ended routine for a running one and
        // start no cooking.
        Production = null;
    }

    void EvParkDisabled(KroxyParkManager park)
    {
        // The portion in the making counts as finished at once: 2 of 5 become 3, and EvParkEnabled
        // cooks on from there. With nothing cooking, nothing is added.
        if (Production is null) return;
        StopProduction();
        CurrentNumFood++;
    }

    void EvParkEnabled(KroxyParkManager park)
    {
        if (CurrentNumFood < MaxNumFoods) Production ??= StartProduction();
    }
}
