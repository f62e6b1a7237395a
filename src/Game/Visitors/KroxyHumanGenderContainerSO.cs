namespace Kroxy.Visitors;

/// <summary>The looks of the famous guests.</summary>
public sealed class KroxyHumanGenderContainerSO : TAssetsContainer<KroxyHumanGenderSO_VIP>;

/// <summary>One famous guest.</summary>
public sealed class KroxyHumanGenderSO_VIP : Asset
{
    public string _ID = "";
    public string _SpriteAssetPathFront = "";
    public int _XPRequired;
}
