using System.Text;

namespace Kroxy.ArenaOnline;

/// <summary>All that a player's opponent learns of the player and of the team.</summary>
public sealed class ArenaNetworkDataBattleSettings
{
    /// <summary>Far more than any honest team needs.</summary>
    const int LargestPack = 16 << 10, LargestText = 64 << 10;

    /// <summary>By place; an empty one holds nothing.</summary>
    public List<ArenaNetworkDataDino?> _SelectedDinos = [];

    public string _PlayerName = "";
    public int _PlayerRating;

    /// <summary>Both games draw the luck of this player's cards from it.</summary>
    public int _RandomSeed;

    /// <summary>Empty if it is nobody's business.</summary>
    public string _SystemRegion = "";

    public int _PlayerXP, _PlayerCurrentBattleValue, _PlayerMaxBattleValue;
    public int _PlayerNumCrowns, _PlayerNumGoldenPickaxe, _PlayerTotalNumTotems;
    public List<string> _SelectedCards = [];
    public bool _TotemPerkExtraHealth, _TotemPerkExtraPower, _TotemPerkExtraDefense;

    /// <summary>None if the bytes are damaged, or unpack to more than a team can be.</summary>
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

    public byte[] Pack() => Lzf.Compress(Encoding.UTF8.GetBytes(Json.Write(this)));
}

/// <summary>One dinosaur of a team, as it travels.</summary>
public sealed class ArenaNetworkDataDino
{
    /// <summary>From 0.</summary>
    public int _Level;

    public eDinoID _DinoID;
    public bool _IsSpecial;
    public int _NumTotems, _TotalNumTotems;
    public float _BoostTime;
    public int _BoostExtraValuePower, _BoostExtraValueHP, _BoostExtraValueDefense, _BoostExtraValueSpeed;

    /// <summary>What it wears, by the number of the piece's type.</summary>
    public Dictionary<string, string> _Decorations = [];
}
