namespace Kroxy.Content;

/// <summary>The garage and the map of dig sites.</summary>
public sealed class DigMapContent : RoomContent
{
    public override Component Routes => new DigMapRoutes();

    public override void Register()
    {
        Economy.Finish<VehicleSO>((vehicle, row) => vehicle._VehicleParkSprite = row.Note("picture"));
    }
}
