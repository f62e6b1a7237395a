namespace Kroxy.Content;

/// <summary>The garage and the map of dig sites.</summary>
public sealed class DigMapContent : RoomContent
{
    /// <summary>The charges that the selected vehicle has left.</summary>
    public static IntVariable VehicleAbilityNo => Named<IntVariable>();

    /// <summary>The island behind the portal, and whether it can be dug on.</summary>
    public static IntVariable PortalTarget => Named<IntVariable>();
    public static BoolVariable PortalActive => Named<BoolVariable>();

    public override Component Routes => new DigMapRoutes();

    public override void Register()
    {
        Economy.Finish<VehicleSO>(GarageCars.Finish);
        HangarLook.Register();
        MapScene.Register();
    }

    public override void Furnish(SamplePark sample)
    {
        var (save, gameplay) = (sample.Save, Shared.Gameplay);
        save._Vehicles.Add(gameplay._DefaultVehicle._ID);
        save.SelectVehicle(gameplay._DefaultVehicle._ID);
        foreach (string site in save._Locations) save._LocationVisitCounter.Set(site, 2);
    }
}
