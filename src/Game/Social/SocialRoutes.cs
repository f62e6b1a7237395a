/*
 * Ties events of the social screens to the routes and park journeys that answer them, so that the
 * buttons and managers need not know which dialog follows. All listeners are set up once in
 * OnCreated, with those of the player card in ConnectPlayerCard. Dialogs that need data get it
 * through InitDialog as they are opened.
 */
namespace Kroxy.Social;

/// <summary>The way to a friend's park and back, and the dialogs of friends and gifts.</summary>
public sealed class SocialRoutes : Component
{
    public static readonly Route ParkGiftInfo = new("DialogParkGiftInfo");
    public static readonly Route ParkGiftReward = new("DialogParkGiftReward");
    public static readonly Route GiftSuccess = new("DialogGiftSuccess");
    public static readonly Route MaxGifts = new("DialogMaxGifts");
    public static readonly Route AddFriends = new("DialogAddFriends") { AfterNextHide = true };
    public static readonly Route FriendlyBattle = new("DialogFriendlyBattle");
    public static readonly Route RemoveFriend = new("DialogRemoveFriend");

    protected override void OnCreated()
    {
        // KroxyParkGiftsManager listens to the same press and marks the senders as seen; here it
        // only opens the dialog.
        KroxyTopPanelGift.EventPressed.Listen(this, ParkGiftInfo.Open);
        // The gift has been paid before this event is raised, so its Reward is already set when
        // the dialog receives it.
        KroxyParkGiftsManager.EventGiftCollected.Listen(this,
            (_, gift) => ParkGiftReward.Open<DialogParkGiftReward>(it => it.InitDialog(gift)));
        ButtonSendFriendlyGift.EventButtonSendGiftCompleted.Listen(this, GiftSuccess.Open);
        ButtonSendFriendlyGift.EventButtonMaxPressed.Listen(this, MaxGifts.Open);

        DialogArenaRankings.EventButtonAddFriendPressed.Listen(this, AddFriends.Open);
        DialogAddFriends.EventButtonClosePressed.Listen(this, LeagueRoutes.ArenaRankingsAgain.Open);
        ConnectPlayerCard();

        // The journey starts only once the friend's save has loaded; after a failure the player
        // stays and gets a message.
        KroxySpectatorManager.EventLoadingFriendSaveSuccess.Listen(this, () => KroxyParkFader.GoTo(Place.SpectatorPark));
        UISpectatorManager.EventButtonBackPressed.Listen(this, () => KroxyParkFader.GoTo(Place.Park));
        KroxySpectatorManager.EventLoadingFriendSaveFailed.Listen(this, () =>
        {
            // An answer means that the service was reached, so the mentor speaks about the park;
            // without one, the connection is named as the cause.
            if (SpectatorSave.IsAnswered) DialogManager.ShowMentor("ID_MENTOR_NO_FRIENDS_PARK");
            else DialogManager.ShowNoInternetConnection();
        });
    }

    void ConnectPlayerCard()
    {
        ArenaRankingSlot.EventSlotPressed.Listen(this, slot => OpenCard(slot.m_pHerokuScore));
        DialogArenaRankings.EventChallengeReceived.Listen(this, OpenCard);
        DialogFriendlyBattle.EventPressedNeedUpdate.Listen(this, ArenaOnlineRoutes.AskForUpdate);
        DialogFriendlyBattle.EventPressedUnderMaintnance.Listen(this, ArenaOnlineRoutes.ShowMaintenance);
        DialogFriendlyBattle.EventRemoveFriend.Listen(this,
            friend => RemoveFriend.Open<DialogRemoveFriend>(it => it.InitDialog(friend)));
        DialogFriendlyBattle.EventButtonVisitFriendPressed.Listen(this, KroxySpectatorManager.Visit);

        // A pressed ranking slot and a received challenge both end here, so the same card serves
        // both.
        static void OpenCard(HerokuLeaderboards.HerokuScore player) =>
            FriendlyBattle.Open<DialogFriendlyBattle>(it => it.InitDialog(player));
    }
}
