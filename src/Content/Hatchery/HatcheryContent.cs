namespace Kroxy.Content;

/// <summary>Eggs and the incubator.</summary>
public sealed class HatcheryContent : RoomContent
{
    public override Component Routes => new HatcheryRoutes();

    public override void Register()
    {
        Economy.Finish<EggSO>((egg, row) => egg._EggCageSprite = row.Note("picture"));
    }

    public static void House(KroxyParkCell cell, Vector2 plot)
    {
        var incubator = cell.Door(Place.Incubator, "buildings;incubator", plot, scale: 0.76f);
        Scenery.Put(incubator, "eggs;spotted", 0, 1.05f, scale: 0.36f).Add(new Sway { Degrees = 6, Period = 1.6f });
    }
}
