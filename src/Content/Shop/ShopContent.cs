namespace Kroxy.Content;

/// <summary>The shop, its offers and the ads.</summary>
public sealed class ShopContent : RoomContent
{
    public override Component Routes => new ShopRoutes();

    public override void Register()
    {
        Economy.Finish<AdsSettingsSO>(ads => ads._XPNo = Shared.XP);
        Cinema.Register();
    }

    /// <summary>Store and ads stay switched off until the player has agreed to the terms.</summary>
    public static void AddBelow(ParentalControl ageGate)
    {
        ageGate._AdsManager = ageGate.Object.Add(nameof(AdsManager), active: false).Add<AdsManager>().Object;
    }
}
