namespace Kroxy.Catalogue;

/// <summary>A kind of find for the collection book. One with a modifier is special: it gives a bonus while it is held.</summary>
public sealed class TrashSO : Asset
{
    public string _ID = "";
    public string _SpriteResourcePath = "";

    /// <summary>Only special finds have a name of their own.</summary>
    public string? _LIDName;
    public string _LIDDescription = "";

    /// <summary>Who holds this many finds no more of them.</summary>
    public int _MaxNum = 100;
    public TrashModifier[] _Modifiers = [];

    public Sprite Sprite => _SpriteResourcePath;
    public int NumModifiers => _Modifiers.Length;

    /// <summary>Found only once, to open something in the park; it is never traded for gems.</summary>
    public bool IsKeepsake => _MaxNum == 1 && NumModifiers == 0;
}

/// <summary>A bonus that grows with every find of a kind that the player holds.</summary>
public sealed class TrashModifier
{
    public FloatVariable _Variable = null!;
    public float _ValuePerItem = 1;

    /// <summary>What the book calls the bonus, and the form of its value, such as "+{0}%".</summary>
    [LocalizationID] public string _BestiaryDescription = "";
    public string _BesiaryValue = "{0}";
}

/// <summary>What one dig location offers of one kind of find.</summary>
public sealed class cTrashTuple()
{
    public TrashSO _Item = null!;
    public int _Number;

    /// <summary>The location that the find was taken from, once it is handed out as a reward.</summary>
    public string? _ItemLocation;

    public cTrashTuple(cTrashTuple other) : this() =>
        (_Item, _Number, _ItemLocation) = (other._Item, other._Number, other._ItemLocation);
}
