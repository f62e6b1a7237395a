using System.Text;

namespace Kroxy.ArenaOnline;

/// <summary>All that a player's opponent learns of the player and of the team.</summary>
public sealed class ArenaNetworkDataBattleSettings
{
    /// <summary>No honest team needs more.</summary>
    const int LargestPack = 16 << 10, LargestText = 64 << 10, MostDinos = 6, MostCards = 3, LongestName = 100;

    /// <summary>By place; an empty one holds nothing.</summary>
    public List<ArenaNetworkDataDino?> _SelectedDinos = [];

    public string _PlayerName = "";
    public int _PlayerRating;

    /// <summary>The seed from which both games draw the luck of this player's cards.</summary>
    public int _RandomSeed;

    /// <summary>Empty if it is nobody's business.</summary>
    public string _SystemRegion = "";

    public int _PlayerXP, _PlayerCurrentBattleValue, _PlayerMaxBattleValue;
    public int _PlayerNumCrowns, _PlayerNumGoldenPickaxe, _PlayerTotalNumTotems;
    public List<string> _SelectedCards = [];
    public bool _TotemPerkExtraHealth, _TotemPerkExtraPower, _TotemPerkExtraDefense;

    /// <summary>Null if the bytes are damaged, or unpack to more than a team can be.</summary>
    public static ArenaNetworkDataBattleSettings? Unpack(byte[]? packed)
    {
        if (packed is not { Length: > 0 and <= LargestPack }) return null;
        try
        {
            byte[] text = Lzf.Decompress(packed, LargestText);
            return Json.Read<ArenaNetworkDataBattleSettings>(Encoding.UTF8.GetString(text));
        }
        catch (InvalidDataException)
        {
            return null;
        }
    }

    /// <summary>Whether a player could have all this. What is only shown need not be true.</summary>
    public bool IsPossible(GameplaySO gameplay) =>
        _SelectedDinos is { Count: <= MostDinos } and [null, ..] && _SelectedDinos.Exists(dino => dino is not null)
        && _SelectedDinos.TrueForAll(dino => dino is null || dino.IsPossible(gameplay))
        && _SelectedCards.Count <= MostCards && !_SelectedCards.Contains(null!) && _PlayerName is { Length: <= LongestName }
        && _SystemRegion is not null && Math.Min(_PlayerXP, _PlayerRating) >= 0
        && Math.Min(_PlayerCurrentBattleValue, _PlayerNumCrowns) >= 0;

    public byte[] Pack() => Lzf.Compress(Encoding.UTF8.GetBytes(Json.Write(this)));
}
