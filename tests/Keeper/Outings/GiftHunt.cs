namespace Kroxy.Tests.Keeper;

/// <summary>A gift that a friend has left somewhere in the park; the first time, the news of it.</summary>
sealed class GiftHunt(Hands hands, Manners manners) : Outing(hands, manners)
{
    public override float Pull => 4;
    public override bool IsOpen => Gift is not null;

    protected override Place Place => Place.Park;
    protected override SceneObject? Door =>
        Scenes.FindAll<KroxyTopPanelGift>() is [{ _Marker.IsActive: true } news] ? news.Object : Gift?.Object;

    static ParkGift? Gift => KroxyParkGiftsManager.Slots.FirstOrDefault(slot => slot.HasGift)?.Gift;

    protected override bool Stay() =>
        Hands.Until(() => Hands.Dialog is DialogParkGiftInfo { IsActive: true } or DialogParkGiftReward { IsActive: true });
}
