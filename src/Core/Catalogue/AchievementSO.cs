namespace Kroxy.Catalogue;

/// <summary>An achievement.</summary>
public sealed class AchievementSO : Asset
{
    public enum eType
    {
        none, FirstCombine, SpiecesNumber, Income, TrashNumber, DinoLevel, GamesNumber,
        Arena, ArenaLeague, GoldsStatuesNo, CommingSoon,
    }

    public string _ID = "";

    /// <summary>Groups count from 1 and are done in order; the index is its place within its group.</summary>
    public int _GroupID, _GroupIndex;

    public eType _Type;
    public string _Header = "";

    /// <summary>The id of a text in which "{0}" is the number to reach and "{1}" the species.</summary>
    public string _Description = "";

    public int _CoinsReward, _BillsReward;
    public int _XPReward = 1;

    /// <summary>The number to reach.</summary>
    public int _DescriptionValue = 5;

    /// <summary>The goal's stamp while it is open, and once it is reached.</summary>
    public Sprite _TypeSprite = null!, _TypeSpriteReached = null!;

    public DinosaurSO? _Dino;
    public LocationSO[] _Locations = [];
}
