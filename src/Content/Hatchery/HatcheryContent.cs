namespace Kroxy.Content;

/// <summary>Eggs and the incubator.</summary>
public sealed class HatcheryContent : RoomContent
{
    public override Component Routes => new HatcheryRoutes();

    public override void Register()
    {
        Economy.Finish<EggSO>((egg, row) => Paint(egg, row.Note("picture")));
    }

    public override void AddToPark(KroxyParkManager park)
    {
        park.Object.Add(new KroxyEggsManager { _GameplaySO = Shared.Gameplay });
        park.Object.Add(new EggLaying { _EggTemplate = CageEgg.Template });
    }

    public static void House(KroxyParkCell cell, Vector2 plot)
    {
        var incubator = cell.Door(Place.Incubator, "buildings;incubator", plot, scale: 0.76f);
        Scenery.Put(incubator, "eggs;spotted", 0, 1.05f, scale: 0.36f).Add(new Sway { Degrees = 6, Period = 1.6f });
    }

    static void Paint(EggSO egg, string picture)
    {
        egg._EggDigSprite = egg._EggIncubatorSprite = egg._EggIncubatorProgressSprite = picture;
        (egg._EggCageSprite, egg._EggIncubatorReadySprite) = ($"{picture}_nest", $"{picture}_cracked");
        (egg._EggIncubatorBigOpen, egg._EggBackSprite) = ($"{picture}_front", $"{picture}_back");
        egg._EggLidSprite = $"{picture}_top";
    }
}
