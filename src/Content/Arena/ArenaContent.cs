namespace Kroxy.Content;

/// <summary>Battles against the computer.</summary>
public sealed class ArenaContent : RoomContent
{
    public override Component Routes => new ArenaRoutes();

    public override void Register()
    {
        Economy.Finish<EmoticonContainerSO>(emoticons => emoticons._Emoticons = Economy.All<EmoticonSO>());
    }

    public static void House(KroxyParkCell cell, Vector2 plot) =>
        cell.Door(Place.Arena, "buildings;arena", plot, scale: 0.62f);
}
