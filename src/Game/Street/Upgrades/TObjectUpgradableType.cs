/*
 * Init takes the level from the save and loads its model under _Root. Upgrade raises and saves the
 * level at once, then EvStartUpgrade leads to EvEndHidingToUpgrade, where the model is replaced
 * and EventObjectUpgraded raised. Subclasses hook into these steps by overriding them and calling
 * the base.
 */
namespace Kroxy.Street;

/// <summary>A thing in the park that goes through levels, each with a model of its own. Its dialog takes the price.</summary>
public abstract class TObjectUpgradableType<TData, TList> : Component
    where TData : ObjectUpgradableTypeData where TList : TAssetsContainer<TData>
{
    /// <summary>
    /// Static members of a generic class exist once per set of type arguments, so listeners hear
    /// objects of their own TData and TList alone.
    /// </summary>
    public static QelEvent<TObjectUpgradableType<TData, TList>> EventObjectPressed, EventObjectUpgraded;

    /// <summary>The key in the save.</summary>
    public string _Id = "";

    public SceneObject _Root = null!;
    public TList _Upgrades = null!;

    /// <summary>Without one, the model changes at once.</summary>
    public BuildingSwap? _Swap;

    public KroxyParkManager ParkManager { get; private set; } = null!;
    public KroxyParkCell Cell { get; private set; } = null!;
    public int UpgradeIndex { get; private set; }
    public int MaxUpgradeIndex => _Upgrades.Count - 1;
    public bool IsMaxUpgraded => UpgradeIndex == MaxUpgradeIndex;
    public TData CurrentUpgradeData => _Upgrades[UpgradeIndex]!;
    /// <summary>
    /// The price is stored with the level it leads to, hence the + 1; where there is no such data
    /// it is 0.
    /// </summary>
    public int CurrentUpgradePrice => GetUpgradePrice(UpgradeIndex + 1);

    protected SceneObject? CurrentObject { get; private set; }

    public int GetUpgradePrice(int level) => _Upgrades[level]?._UpgradePrice ?? 0;
    public string GetObjectName(int level) => _Upgrades[level] is { } data ? LocalizationManager.singleton[data._LIDName] : "";
    public Sprite? GetObjectMiniature(int level) => _Upgrades[level]?.LoadMiniature();

    public virtual void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        (ParkManager, Cell) = (parkManager, cell);
        // Levels run from 0 to Count - 1, so a saved 9 becomes 4 in a list of five. An empty list
        // makes Math.Clamp throw.
        UpgradeIndex = Math.Clamp(SaveGame.File.GetUpgradableTypeLevel(_Id), 0, MaxUpgradeIndex);
        InitObject();
    }

    public virtual void EvObjectPressed() => EventObjectPressed.FastInvoke(this);

    /// <summary>The new level is in the save at once; the model follows.</summary>
    public virtual void Upgrade()
    {
        if (IsMaxUpgraded) return;
        // Raised before it is written: from level 2, 3 is saved. CurrentUpgradeData is the new
        // level from here on, while the old model still stands.
        SaveGame.File.SetpgradableTypeLevel(_Id, ++UpgradeIndex);
        EvStartUpgrade();
    }

    protected virtual void InitObject()
    {
        // The old model goes first, so that two never stand under _Root together.
        Destroy(CurrentObject);
        CurrentObject = CurrentUpgradeData.LoadObject(_Root);
    }

    protected virtual void EvStartUpgrade()
    {
        // Without a swap the first step runs at once and EvEndShowingFromUpgrade is not called.
        if (_Swap is null) EvEndHidingToUpgrade();
        else _Swap.PlayAfterDialog(EvEndHidingToUpgrade, EvEndShowingFromUpgrade);
    }

    protected virtual void EvEndHidingToUpgrade()
    {
        InitObject();
        // Raised after InitObject, so that listeners find the new model in place.
        EventObjectUpgraded.FastInvoke(this);
    }

    protected virtual void EvEndShowingFromUpgrade() { }
}
