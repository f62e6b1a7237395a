/*
 * Holds the table of routes, each a dialog's name together with the way it is to be opened.
 * DialogRouter and TutorialsRoutes tie events to these routes and call Open, or the typed Open
 * where the dialog must first be given data through InitDialog. A route may carry an Excuse, a
 * Delay, AfterNextHide or LeavesInputOn. Variants of a dialog are copies made with "with", which
 * keep whatever they do not replace. Static fields are initialised from top to bottom, so a route
 * must stand above the variants that copy it.
 */
namespace Kroxy.UI;

/// <summary>
/// Every dialog that an event leads to. The <see cref="DialogRouter"/> connects them; the way to a dialog that the game
/// lacks ends in one line of the log.
/// </summary>
public static class RouteTo
{
    /// <summary>
    /// In seconds. The half second is shared by both endings of the shadow minigame and by
    /// QuizSummary, so a change to it moves all three.
    /// </summary>
    const float DelayToShowDialogExpeditionSummary = 1.8f, DelayToShowDialogCorrectLevelSummary = 0.5f;
    /// <summary>
    /// Both are 1 second but serve different routes: the first the summary of ArenaManager's
    /// battles, the second those of multiplayer and tournament.
    /// </summary>
    const float DelayShowArenaDialogSummary = 1, DelayShowGameCompleted = 1;

    // Everywhere
    public static readonly Route Mentor = new("DialogMentor");
    /// <summary>
    /// A press on a power-up's badge leads here, and DialogRouter hands InitDialog the type of that
    /// power-up. The name here and the type argument there must go on meaning the same dialog.
    /// </summary>
    public static readonly Route Info = new("DialogInfo");
    public static readonly Route InfoPiggyBank = new("DialogInfo_PiggyBank");
    public static readonly Route Notifications = new("DialogNotifications");
    public static readonly Route Offline = new("DialogOffline");
    public static readonly Route NoInternetConnection = new("DialogNoInternetConnection");
    public static readonly Route SaveCompare = new("DialogSaveCompare");

    // Settings
    public static readonly Route Settings = new("DialogSettings");
    public static readonly Route ConfirmChangeName = new("DialogConfirmChangeName");
    /// <summary>
    /// Reached from two sides: the intro tutorial opens it with changeName false, and a confirmed
    /// change of name in the settings with true. A setting added here affects both.
    /// </summary>
    public static readonly Route EnterName = new("DialogEnterName");
    public static readonly Route EnterAge = new("DialogEnterAge");
    /// <summary>
    /// Follows EnterAge, whose completed event carries the age that InitDialog receives here.
    /// </summary>
    public static readonly Route ConfirmChangeAge = new("DialogConfirmChangeAge");
    public static readonly Route ChangeLanguage = new("DialogChangeLanguage");
    public static readonly Route Credits = new("DialogCredits");
    public static readonly Route Privacy = new("DialogPrivacy");

    // Shop
    public static readonly Route Shop = new("DialogIAPShop") { Excuse = "ID_MENTOR_SHOP_LATER" };
    /// <summary>
    /// The same dialog as Shop with another Excuse, for the event that coins have run out. Anything
    /// else set on Shop is copied, which is why Shop has to be initialised first.
    /// </summary>
    public static readonly Route ShopForCoins = Shop with { Excuse = "ID_MENTOR_NO_COINS" };
    public static readonly Route ShopForGems = Shop with { Excuse = "ID_MENTOR_NO_GEMS" };
    /// <summary>
    /// Keeps Shop's own Excuse, ID_MENTOR_SHOP_LATER. DialogRouter.AfterNextHide waits for
    /// whichever dialog finishes hiding next, so this variant belongs where one is about to close.
    /// </summary>
    public static readonly Route ShopAfterPrompt = Shop with { AfterNextHide = true };
    public static readonly Route IAPShopDragonChest = new("DialogIAPShopDragonChest");
    public static readonly Route IAPShopSpecialOffertReward = new("DialogIAPShopSpecialOffertReward");

    // Cages and dinosaurs
    public static readonly Route CageStats = new("DialogCageStats");
    public static readonly Route DinoCard = new("DialogDinoCard");
    public static readonly Route GoldTotems = new("DialogGoldTotems");
    public static readonly Route LockedDinoDecoration = new("DialogLockedDinoDecoration");
    public static readonly Route SpeedUpDino = new("DialogSpeedUpDino");
    /// <summary>
    /// Opened by a press on an injured dinosaur. The router drops the event's argument, so the
    /// dialog is not told through the route which dinosaur it was.
    /// </summary>
    public static readonly Route SpeedUpSaurvale = new("DialogSpeedUpSaurvale") { Excuse = "ID_MENTOR_RESTING" };
    public static readonly Route SpeedUpEgg = new("DialogSpeedUpEgg");

    // Buildings
    public static readonly Route TicketBooth = new("DialogTicketBooth");
    public static readonly Route DinoBank = new("DialogDinoBank");
    public static readonly Route Hangar = new("DialogHangar");
    public static readonly Route UpgradeObject = new("DialogUpgradeObject");
    public static readonly Route SelectDecoration = new("DialogSelectDecoration");
    public static readonly Route RaveParty = new("DialogRaveParty");
    public static readonly Route RaveDinoSelector = new("DialogRaveDinoSelector");
    public static readonly Route TrainingCamp = new("DialogTrainingCamp");
    public static readonly Route TrainingCampCancel = new("DialogTrainingCampCancel");
    public static readonly Route TrainingDinoSelector = new("DialogTrainingDinoSelector");
    public static readonly Route TrainingCompleted = new("DialogTrainingCompleted");
    public static readonly Route SpeedUpExpedition = new("DialogSpeedUpExpedition");
    /// <summary>
    /// At 1.8 seconds this is the longest delay in the table. QuizSummary copies this route, so a
    /// setting added here reaches the quiz as well, apart from the Delay.
    /// </summary>
    public static readonly Route ExpeditionSummary =
        new("DialogExpeditionSummary") { Delay = DelayToShowDialogExpeditionSummary };

    // Goals, gifts and guests
    public static readonly Route Achievements = new("DialogAchievements") { Excuse = "ID_MENTOR_ACHIEVEMENTS_LATER" };
    public static readonly Route MiniAchievements = new("DialogMiniAchievements");
    public static readonly Route DailyGift = new("DialogDailyGift");
    public static readonly Route ChallengeSignIn = new("DialogChallengeSignIn");
    public static readonly Route ChallengeInfo = new("DialogChallengeInfo");
    /// <summary>
    /// ChallengeInfo opened behind another dialog's exit. Where no dialog is closing, use
    /// ChallengeInfo itself, or the opening stays queued until some later dialog hides.
    /// </summary>
    public static readonly Route ChallengeInfoAfterSignIn = ChallengeInfo with { AfterNextHide = true };
    /// <summary>
    /// Shares its Excuse, ID_MENTOR_LATER, with ParkGiftInfo, so a change to that text shows up for
    /// both.
    /// </summary>
    public static readonly Route ParkSpecialEvent = new("DialogParkSpecialEvent") { Excuse = "ID_MENTOR_LATER" };
    public static readonly Route ParkSpecialEventCompleted = new("DialogParkSpecialEventCompleted");
    public static readonly Route EventTobbelCompleted = new("DialogEventTobbelCompleted");
    public static readonly Route Anniversary = new("DialogAnniversary");
    public static readonly Route Policeman = new("DialogPoliceman");
    public static readonly Route Santa = new("DialogSanta");
    public static readonly Route RateUs = new("DialogRateUs");

    // Friends
    public static readonly Route ParkGiftInfo = new("DialogParkGiftInfo") { Excuse = "ID_MENTOR_LATER" };
    public static readonly Route ParkGiftReward = new("DialogParkGiftReward");
    public static readonly Route GiftSuccess = new("DialogGiftSuccess");
    public static readonly Route MaxGifts = new("DialogMaxGifts");
    public static readonly Route ArenaRankings = new("DialogArenaRankings");
    public static readonly Route ArenaRankingsAgain = ArenaRankings with { AfterNextHide = true };
    /// <summary>
    /// Unlike the shop or the rankings, this dialog has no variant without AfterNextHide: a caller
    /// has to have a dialog on its way out.
    /// </summary>
    public static readonly Route AddFriends = new("DialogAddFriends") { AfterNextHide = true };
    public static readonly Route RemoveFriend = new("DialogRemoveFriend");
    public static readonly Route FriendlyBattle = new("DialogFriendlyBattle");
    public static readonly Route SeasonChanged = new("DialogSeasonChanged");

    // Arena
    public static readonly Route ArenaLocked = new("DialogArenaLocked");
    public static readonly Route ArenaTutorial = new("DialogArenaTutorial");
    public static readonly Route SelectBattleArena = new("DialogSelectBattleArena");
    public static readonly Route DinoSelector = new("DialogDinoSelector");
    public static readonly Route SelectorBattleCards = new("DialogSelectorBattleCards");
    public static readonly Route EmoticonsSelector = new("DialogEmoticonsSelector");
    public static readonly Route EmoticonsConfirm = new("DialogEmoticonsConfirm");
    /// <summary>
    /// A win and a loss in ArenaManager both lead here. It is the only route that sets
    /// LeavesInputOn, the counterpart of a delay in DialogRouter that does not hold the input.
    /// </summary>
    public static readonly Route ArenaSummary =
        new("DialogArenaSummary") { Delay = DelayShowArenaDialogSummary, LeavesInputOn = true };
    public static readonly Route MultiplayerLocked = new("DialogMultiplayerLocked");
    public static readonly Route MultiplayerMatchMaker = new("DialogMultiplayerMatchMaker");
    public static readonly Route MultiplayerLeague = new("DialogMultiplayerLeague");
    /// <summary>
    /// Waits 1 second like ArenaSummary, but leaves LeavesInputOn at its default.
    /// </summary>
    public static readonly Route MultiplayerSummary = new("DialogMultiplayerSummary") { Delay = DelayShowGameCompleted };
    public static readonly Route TournamentLocked = new("DialogTournamentLocked");
    public static readonly Route TournamentInfo = new("DialogTournamentInfo");
    public static readonly Route TournamentExit = new("DialogTournamentExit");
    public static readonly Route TournamentLastChance = new("DialogTournamentLastChance");
    public static readonly Route TournamentReward = new("DialogTournamentReward");
    public static readonly Route TournamentSummary = new("DialogTournamentSummary") { Delay = DelayShowGameCompleted };

    // Digging
    public static readonly Route DigSiteBuyTools = new("DialogDigSiteBuyTools");
    public static readonly Route DigSiteExit = new("DialogDigSiteExit");
    public static readonly Route SellBones = new("DialogSellBones");
    public static readonly Route DungeonTutorial = new("DialogDungeonTutorial");
    public static readonly Route DungeonPause = new("DialogDungeonPause");
    public static readonly Route DungeonNoTools = new("DialogDungeonNoTools");
    public static readonly Route DungeonSummary = new("DialogDungeonSummary");
    public static readonly Route MultiDig = new("DialogMultiDig");
    public static readonly Route MultiDigLocal = new("DialogMultiDigLocal");
    public static readonly Route MultidigLocked = new("DialogMultidigLocked");
    public static readonly Route MultidigExit = new("DialogMultidigExit");
    public static readonly Route SpeedUpMultidigLocal = new("DialogSpeedUpMultidigLocal");

    // Small games
    public static readonly Route LotteryReward = new("DialogLotteryReward");
    public static readonly Route PhotoBoothErase = new("DialogPhotoBoothErase");
    public static readonly Route PhotoBoothShare = new("DialogPhotoBoothShare");
    /// <summary>
    /// Has no dialog of its own: it opens DialogExpeditionSummary after 0.5 seconds where
    /// ExpeditionSummary takes 1.8. Moved above that route, it would copy a field that is not yet
    /// set.
    /// </summary>
    public static readonly Route QuizSummary = ExpeditionSummary with { Delay = DelayToShowDialogCorrectLevelSummary };
    public static readonly Route MinigameShadowsCompleted =
        new("DialogMinigameShadowsCompleted") { Delay = DelayToShowDialogCorrectLevelSummary };
    /// <summary>
    /// Keeps the same half second as the completed minigame, so that winning and losing have one
    /// rhythm.
    /// </summary>
    public static readonly Route MinigameShadowsFailed =
        new("DialogMinigameShadowsFailed") { Delay = DelayToShowDialogCorrectLevelSummary };
}
