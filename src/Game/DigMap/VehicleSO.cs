namespace Kroxy.DigMap;

/// <summary>A vehicle to drive to the dig sites in.</summary>
public sealed class VehicleSO : Asset
{
    public enum eSpecialAbility { none, Dynamite, Scanner }

    public string _ID = "";
    public string _Name = "";
    public eSpecialAbility _SpecialAbility;
    public Sprite _VehicleParkSprite = null!;
    public int _Price;
    public int _PriceIncreaseDelta;

    /// <summary>Charges of its ability that one purchase brings.</summary>
    public int _AbilityNo = 10;

    /// <summary>In XP.</summary>
    public int _UnlockLevel;
}
