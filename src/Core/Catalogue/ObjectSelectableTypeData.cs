namespace Kroxy.Catalogue;

/// <summary>One look of a decoration. Saves know it by the asset's name.</summary>
public sealed class ObjectSelectableTypeData : Asset
{
    public string _LIDName = "";

    /// <summary>The look's place in the dialog.</summary>
    public int _DialogIndex;

    /// <summary>Whether the look comes only with an offer of the shop.</summary>
    public bool _UnlockableByIAP;

    public int _UnlockPriceBills, _UnlockPriceCoins, _UnlockXP;
    public string _ResourceMiniature = "", _ResourceObjectPath = "";

    public bool _PhotoBoothHasShadow = true;
    public Vector2 _PhotoBoothShadowScale = Vector2.One;
    public Vector2? _PhotoBoothShadowOffset;

    public string Name => LocalizationManager.singleton[_LIDName];
    public int UnlockXP => _UnlockableByIAP ? 0 : _UnlockXP;
    public Price Price => new(_UnlockPriceCoins, _UnlockPriceBills);

    public Sprite? LoadMiniature() => ResourcesExtension.LoadSprite(_ResourceMiniature);
    public SceneObject? LoadObject(SceneObject parent) =>
        ResourcesExtension.LoadAsset<Template>(_ResourceObjectPath)?.Instantiate(parent);
}

/// <summary>The looks among which a decoration chooses. Saves store an index into it.</summary>
public sealed class ObjectSelectableTypeDataContainer : Asset
{
    /// <summary>Shown until the player has chosen; it is not in the list.</summary>
    public ObjectSelectableTypeData? _InitObjectType;

    public ObjectSelectableTypeData[] _Types = [];

    public int NumTypes => _Types.Length;
    public ObjectSelectableTypeData? this[int index] => _Types.ElementAtOrDefault(index);

    public int GetTypeIndex(ObjectSelectableTypeData? look) => Array.IndexOf(_Types, look);
    public bool HasType(ObjectSelectableTypeData? look) => GetTypeIndex(look) >= 0;
}
