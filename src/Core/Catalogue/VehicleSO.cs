namespace Kroxy.Catalogue;

/// <summary>A vehicle to drive to the dig sites in.</summary>
public sealed class VehicleSO : Asset
{
    public enum eSpecialAbility { none, Dynamite, Scanner }

    public string _ID = "";
    [LocalizationID] public string _Name = "", _Description = "";
    public eSpecialAbility _SpecialAbility;

    /// <summary>From the side, for the park and for the garage's list; and from the front, for the map.</summary>
    public Sprite _VehicleParkSprite = null!, _VehicleUISprite = null!, _VehicleMapSprite = null!;

    /// <summary>The sign of its ability.</summary>
    public Sprite? _NewItemBadge;

    public int _Price;
    public int _PriceIncreaseDelta;

    /// <summary>Charges of its ability that one purchase brings. A vehicle without any is bought once and for all.</summary>
    public int _AbilityNo = 10;

    /// <summary>In XP.</summary>
    public int _UnlockLevel;

    /// <summary>The car in the park: an animator with the triggers "Start" and "Idle" and the state "Arrive".</summary>
    public Template<Animator> _VehicleTemplate = null!;

    /// <summary>Rises with every purchase, also of a vehicle that was used up since.</summary>
    public int Price => _Price + SaveGame.File._VehiclesBuyCounter.Get(_ID) * _PriceIncreaseDelta;

    public int Charges => SaveGame.File._VehiclesAbilityCounter.Get(_ID);
    public bool IsOwned => SaveGame.File.isVehicleAvailable(_ID);

    /// <summary>The vehicle that the player drives; the first of the list until they choose one.</summary>
    public static VehicleSO Selected(GameplaySO gameplay)
    {
        var vehicle = gameplay.GetVehicle(SaveGame.File._SelectedVehicleID) ?? gameplay._Vehicles[0];
        SaveGame.File.SelectVehicle(vehicle._ID);
        return vehicle;
    }
}
