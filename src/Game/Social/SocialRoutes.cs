namespace Kroxy.Social;

/// <summary>The dialogs of friends and gifts, and the events that open them.</summary>
public sealed class SocialRoutes : Component
{
    public static readonly Route ParkGiftInfo = new("DialogParkGiftInfo") { Excuse = "ID_MENTOR_LATER" };
    public static readonly Route ParkGiftReward = new("DialogParkGiftReward");
    public static readonly Route GiftSuccess = new("DialogGiftSuccess");
    public static readonly Route MaxGifts = new("DialogMaxGifts");
    public static readonly Route AddFriends = new("DialogAddFriends") { AfterNextHide = true };
    public static readonly Route RemoveFriend = new("DialogRemoveFriend");
    public static readonly Route FriendlyBattle = new("DialogFriendlyBattle");

    protected override void OnCreated()
    {
        KroxyTopPanelGift.EventPressed.Listen(this, ParkGiftInfo.Open);
        KroxyParkGiftsManager.EventGiftCollected.Listen(this, _ => ParkGiftReward.Open());
    }
}
