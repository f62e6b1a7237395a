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
}
