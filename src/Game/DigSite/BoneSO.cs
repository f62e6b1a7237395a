namespace Kroxy.DigSite;

/// <summary>One bone of one species.</summary>
public sealed class BoneSO : Asset
{
    public string _ID = "";
    public eDinoID _DinoID;

    /// <summary>The cells that it covers on an island.</summary>
    public int _Width, _Height, _WidthBig, _HeightBig;

    /// <summary>May be found as an epic bone.</summary>
    public bool _MeBeEpic;

    /// <summary>Its picture, cut from the skeleton of its species.</summary>
    public string _SpritePath = "";

    /// <summary>How it lies on the workshop's truck, and how it hangs in the hand until it nears its place.</summary>
    public float _ReconstructionTruckScale = 1, _ReconstructionTruckRotation = -36, _ReconstructionRotation;

    /// <summary>As large as in the skeleton: show it with its aspect kept.</summary>
    public Sprite Sprite => _SpritePath;
}
