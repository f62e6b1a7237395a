namespace Kroxy.Catalogue;

/// <summary>One bone of one species.</summary>
public sealed class BoneSO : Asset
{
    public string _ID = "";
    public eDinoID _DinoID;

    /// <summary>The cells that it covers on an island.</summary>
    public int _Width, _Height, _WidthBig, _HeightBig;

    /// <summary>The shapes that it may be buried in, where it is particular about that.</summary>
    public ContainerSO[]? _Containers;

    /// <summary>The resource path of the box in which its parts are put together.</summary>
    public string _BoneBoxAsset = "";

    /// <summary>May be found as an epic bone.</summary>
    public bool _MeBeEpic;

    /// <summary>The bone's picture, cut from the skeleton of its species.</summary>
    public string _SpritePath = "";

    /// <summary>How it lies on the workshop's truck, and how it hangs in the hand until it nears its place.</summary>
    public float _ReconstructionTruckScale = 1, _ReconstructionTruckRotation = -36, _ReconstructionRotation;

    /// <summary>As large as in the skeleton: show it with its aspect kept.</summary>
    public Sprite Sprite => _SpritePath;

    /// <summary>The cells that it covers, row after row.</summary>
    public XYOffset[] GetOffsets() => XYOffset.Block(_Width, _Height);

    public XYOffset[] GetOffsetsBig() => XYOffset.Block(_WidthBig, _HeightBig);

    public bool CanFit(ContainerSO container) => _Containers?.Contains(container) == true;
}
