namespace Kroxy.Street;

/// <summary>An earning booth with portions on its counter, one on each child of its model's "SlotsRoot".</summary>
public abstract class FoodCounter : ObjectUpgradableTypeIncome
{
    IReadOnlyList<SceneObject> m_vFoodSlots = [];

    public int MaxNumFoods => m_vFoodSlots.Count;
    public bool HasFood => CurrentNumFood > 0;

    public int CurrentNumFood
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, MaxNumFoods);
            for (int i = 0; i < MaxNumFoods; i++) m_vFoodSlots[i].SetActive(i < field);
        }
    }

    /// <summary>The cooking, while there is any.</summary>
    protected Routine? Production { get; set; }

    /// <summary>Sells a portion. The customer pays by the level that is returned, even if none was left.</summary>
    public ObjectUpgradableTypeIncomeData GetFoodData()
    {
        if (!HasFood) return CurrentUpgradeData;
        CurrentNumFood--;
        Production ??= StartProduction();
        return CurrentUpgradeData;
    }

    protected abstract Routine StartProduction();

    protected void StopProduction()
    {
        Production?.Stop();
        Production = null;
    }

    protected override void InitObject()
    {
        StopProduction();
        base.InitObject();
        m_vFoodSlots = CurrentObject?.Find("SlotsRoot")?.Children ?? [];
        CurrentNumFood = MaxNumFoods;
    }
}

/// <summary>
/// Spare: the game uses <see cref="KroxyParkCellObject_FoodBooth"/>. A counter that stands by itself, outside a food
/// booth's cell. It cooks one portion after a sale, no more.
/// </summary>
public sealed class ParkFoodBooth : FoodCounter
{
    public static QelEvent<ParkFoodBooth> EventInitialized, EventUpgraded;

    public Sprite? _SellingFoodHand, _SellingFoodHead, _SellingFoodBooth;
    public float _FoodProductionTime = 1;

    public Template? TakeFood() => GetFoodData()._DropCoin;

    protected override Routine StartProduction() => CallAfter(_FoodProductionTime, () =>
    {
        Production = null;
        CurrentNumFood++;
    });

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
}
