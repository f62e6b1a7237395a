namespace Kroxy.Content;

/// <summary>The prize wheel.</summary>
public sealed class LotteryContent : RoomContent
{
    public override Component Routes => new LotteryRoutes();

    public static void House(KroxyParkCell cell, Vector2 plot) =>
        cell.Door(Place.Lottery, "buildings;prize-wheel", plot, scale: 0.85f);
}
