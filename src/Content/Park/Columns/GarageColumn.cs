namespace Kroxy.Content;

/// <summary>Column -1: the garage, its car and the crates of bones.</summary>
static class GarageColumn
{
    public static void Furnish(KroxyParkCell cell)
    {
        cell.Drive(-0.75f, length: 2.2f, width: 0.9f);
        cell.Door(Place.DigSiteSelector, "buildings;garage", new(-0.4f, 2), scale: 0.92f);
        WorkshopContent.Crates(cell, new(1.95f, 0.55f));
        cell.Plant(kind: 3, 2.6f, 2.9f);
        cell.Plant(kind: 7, -2.6f, 0.45f, scale: 0.8f);

        var jeep = Cells.Spot(cell.Object, "Jeep", -0.6f, -0.75f);
        var vehicle = jeep.Add("Vehicle").Add(new Puppet { Figure = "buildings;jeep", PixelsPerUnit = 100 });
        var fumes = Particles.Puffs with { Size = (0.4f, 0.65f) };
        var exhaust = Effects.Stream(vehicle.Object.Add("Exhaust").At(1.3f, 0.3f), fumes, 14);
        (exhaust.PlayOnShow, exhaust.DestroyWhenDone, exhaust.WorldSpace) = (false, false, true);
        cell.Leads(jeep, Place.DigSiteSelector, vehicle.Bounds)._SfxClick = null;
        jeep.Add(new ParkJeep { _Vehicle = vehicle, _Exhaust = exhaust, _SfxStart = "sfx/park/vehicle_start" });
    }
}
