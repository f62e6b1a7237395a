namespace Kroxy.Content;

/// <summary>Battles against other players.</summary>
public sealed class ArenaOnlineContent : RoomContent
{
    public override Component Routes => new ArenaOnlineRoutes();

    public override void Register() => OnlineBattle.Register();

    public static void House(KroxyParkCell cell, Vector2 plot) =>
        cell.Door(Place.Multiplayer, "buildings;online-arena", plot, scale: 0.72f);
}
