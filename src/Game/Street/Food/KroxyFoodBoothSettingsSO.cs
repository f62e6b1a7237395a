namespace Kroxy.Street;

/// <summary>One kind of food booth.</summary>
public sealed class KroxyFoodBoothSettingsSO : KroxyCageSpecialSettingsSO
{
    /// <summary>The keys of the booth, its decorations and its statue in the save.</summary>
    public string _Id = "", _DecorationsPostfix = "", _StatueID = "";

    public ObjectUpgradableTypeIncomeDataContainer _Upgrades = null!;
    public Sprite _SellingFoodHand = null!, _SellingFoodHead = null!, _SellingFoodBooth = null!;
    public Sprite _SellingObjectMiniature = null!;

    /// <summary>Real seconds for one portion.</summary>
    public float _FoodProductionTime = 1;
}
