namespace Kroxy.Catalogue;

/// <summary>
/// The look of an island. Its holes have 13 pictures, in the order of a mine's rims: a frame read row by row, with the plain
/// ground in its middle, and the inner corners.
/// </summary>
public sealed class MultiDigSkinSO : Asset
{
    public Color _WaterColor;

    /// <summary>The seconds that a blow of the pickaxe takes: sand gives way sooner than rock.</summary>
    public float _DigTime = 0.7f;

    /// <summary>What may stand on it.</summary>
    public Sprite[] _DecorationSprites = [];

    /// <summary>Holes in the land.</summary>
    public Sprite[] _Dug = [];
}
