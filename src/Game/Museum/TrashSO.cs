namespace Kroxy.Museum;

/// <summary>A kind of find for the collection book.</summary>
public sealed class TrashSO : Asset
{
    public string _ID = "";
    public string _SpriteResourcePath = "";

    /// <summary>Who holds this many finds no more of them.</summary>
    public int _MaxNum = 100;

    public TrashModifier[] _Modifiers = [];

    /// <summary>Empty for a find without a name of its own.</summary>
    public string LIDName { get; set; } = "";

    public Sprite Sprite => _SpriteResourcePath;
}

/// <summary>A bonus that grows with every find of a kind that the player holds.</summary>
public sealed class TrashModifier
{
    public FloatVariable _Variable = null!;
    public float _ValuePerItem = 1;
}

/// <summary>What one dig location offers of one kind of find.</summary>
public sealed class cTrashTuple
{
    public TrashSO _Item = null!;
    public int _Number;

    /// <summary>The location that the find was taken from, once it is handed out as a reward.</summary>
    public string? _ItemLocation;
}
