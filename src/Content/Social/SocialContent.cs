namespace Kroxy.Content;

/// <summary>Friends and their gifts.</summary>
public sealed class SocialContent : RoomContent
{
    public override Component Routes => new SocialRoutes();

    public static void Signpost(KroxyParkCell cell, Vector2 plot) =>
        cell.Door(Place.SpectatorPark, "path;signpost", plot, scale: 0.9f);

    public static void GiftBox(KroxyParkCell cell, Vector2 plot) =>
        cell.Thing("buildings;gift2", plot.X, plot.Y, scale: 0.55f).OpeningLater();
}
