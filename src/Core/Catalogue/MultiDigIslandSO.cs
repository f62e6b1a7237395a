namespace Kroxy.Catalogue;

/// <summary>An island of the digging race: its size in cells and what is buried on it.</summary>
public sealed class MultiDigIslandSO : Asset
{
    public string _ID = "";
    public string _Name = "";
    public int _Width, _Height;
    public int _DeconNo, _CoinsNo, _PiggysNo;
    public MultiDigSkinSO _Skin = null!;
    public DinosaurSO? _Dinosaur;
    public (int Min, int Max) _MinMaxExtraBones;

    /// <summary>The cells that the painted path crosses: one can dig there, but no bush stands in the way.</summary>
    public int[] _Path = [];
}
