namespace Kroxy.Content;

/// <summary>The shop, its offers and the ads.</summary>
public sealed class ShopContent : RoomContent
{
    public override Component Routes => new ShopRoutes();
}
