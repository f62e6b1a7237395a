namespace Kroxy.Street;

/// <summary>One level of something that can be upgraded.</summary>
public class ObjectUpgradableTypeData : Asset
{
    public string _LIDName = "";

    /// <summary>The gems that it costs to reach this level from the one before.</summary>
    public int _UpgradePrice = 1;

    public string _ResourceMiniature = "", _ResourceObjectPath = "";

    public Sprite? LoadMiniature() => ResourcesExtension.LoadSprite(_ResourceMiniature);
    public SceneObject? LoadObject(SceneObject parent) =>
        ResourcesExtension.LoadAsset<Template>(_ResourceObjectPath)?.Instantiate(parent);
}

/// <summary>One level of something that earns coins by itself.</summary>
public sealed class ObjectUpgradableTypeIncomeData : ObjectUpgradableTypeData
{
    /// <summary>Coins a second, and the most that it holds.</summary>
    public float _Income = 1, _MaxValue = 5;

    /// <summary>What a customer leaves behind.</summary>
    public Template? _DropCoin;
}

/// <summary>The levels, from the one that everything starts at.</summary>
public sealed class ObjectUpgradableTypeIncomeDataContainer : TAssetsContainer<ObjectUpgradableTypeIncomeData>;
