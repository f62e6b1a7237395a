/*
 * Plays the whole game from screen to screen, raises the events that lead to dialogs and notes
 * which dialogs fail to come. The tables pair a dialog's name with an action; the actions run
 * later, in CheckAll, and so find their objects on the screen that is current then. Two further
 * tests show sample dialogs one by one, to press their crosses and to see what is drawn over the
 * mentor. Failures gather in m_vMissing and are asserted once at the end.
 */
namespace Kroxy.Tests.UI;

/// <summary>
/// The events that open a dialog, raised on the screen where they belong, and the cross that closes it. Dialogs that close at
/// once without the right moment, such as a cure for a healthy dinosaur, are opened in the tests of their rooms.
/// </summary>
public sealed class RouteTests : GameTest
{
    /// <summary>
    /// Height of the strip at the top of the screen that the drawing test leaves out. Whatever has
    /// its middle within it may lie over a dialog.
    /// </summary>
    const float CountersHeight = 108;

    static DialogManager Manager => DialogManager.singleton;

    /// <summary>
    /// Collects complaints in place of asserting at once, so that one long run names the dialogs
    /// that fail and not just the first.
    /// </summary>
    readonly List<string> m_vMissing = [];

    [WorldFact]
    public void Every_event_opens_its_dialog()
    {
        // The shift is the distance from now to 12 October of the same year. It has to come before
        // the boot, so that the park is built on that day.
        Time.Device.Shift(new DateTime(Time.Device.Now.Year, 10, 12) - Time.Device.Now);   // the cake comes for the birthday
        BootIntoPark(SampleSaves.Huge());
        Host.Run(1);
        // These three tables need no journey: the boot ends in the park, and they are checked
        // there before the first trip.
        CheckAll(CommonRows());
        CheckAll(ParkRows());
        CheckAll(CompanyRows());
        // A screen comes with a function for its rows, which is called on arrival. The way back to
        // the park at the end gives the next screen the same starting point, and the park's cages
        // are at hand again for the lair.
        foreach (var (place, rows) in Screens())
        {
            // The three digs are reached by way of the selector, so that stop comes first.
            if (place is Place.SpecialDigSite or Place.DigSite or Place.MultidigLocal) Travel(Place.DigSiteSelector);
            // The lair belongs to a cage, so the button of the first cage is pressed before the
            // journey there.
            if (place == Place.DinoLair) Park.GetAllCages()[0].OnButtonLairPressed();
            Travel(place);
            CheckAll(rows());
            Travel(Place.Park);
        }
        AssertNone(m_vMissing);
    }

    [WorldFact]
    public void Every_dialog_goes_when_its_cross_is_pressed()
    {
        BootIntoPark(SampleSaves.Grown());
        int pressed = 0;
        // A dialog is shown with sample content, closed by its cross if it has one, and then
        // removed at once, so that the next one starts on an empty stage.
        foreach (string name in Opening.DialogNames)
        {
            Dialogs.ShowSample(name);
            var dialog = Manager[name]!;
            Until(() => dialog.Visible);
            // The pattern fails for a cross that is missing as well as for one that is switched
            // off, and such dialogs are passed over.
            if (dialog.Object.Find("Window/ButtonClose") is { IsActive: true } cross)
            {
                cross.Get<Button>()!.Press();
                pressed++;
                // Being destroyed or being on its way out both count as closed. Whether the dialog
                // is alive is asked first, because it may be gone right after the press.
                if (dialog.IsAlive && !dialog.IsHiding) m_vMissing.Add($"{name} stays.");
            }
            dialog.HideDialogNow();
            Host.Step();
        }
        AssertNone(m_vMissing);
        // If the path of the cross changed, the loop would find none and pass without having
        // tested a thing; this catches that.
        Assert.NotEqual(0, pressed);
    }

    [WorldFact]
    public void A_dialog_that_comes_up_hides_whatever_lies_below_it()
    {
        BootIntoPark(SampleSaves.Grown());
        Host.Run(3);   // or XP would still be flying
        // The mentor is left out because she is the cover that is laid over the other dialogs.
        foreach (string name in Opening.DialogNames.Except(["DialogMentor"]))
        {
            Show(name);
            Show("DialogMentor");
            // The stage is drawn into a list, in the order of painting, so what comes later in it
            // lies on top.
            DrawList picture = new();
            Stage.Draw(picture);
            // Invisible quads are dropped. A and C are opposite corners, so half the sum of their
            // Y is the middle of the quad, and it must lie below the strip of the counters.
            var seen = picture.Quads.ToArray().Where(quad => quad.Color.A > 0
                && (quad.Points.A.Y + quad.Points.C.Y) / 2 < Screen.Height - CountersHeight);
            // Reading from the end, this takes what was painted after the mentor's bubble, and so
            // lies over it. If no bubble was drawn, the walk goes through the whole picture and
            // the first sprite that is no letter is reported.
            var overMentor = seen.Reverse().TakeWhile(quad => quad.Sprite.Name != "ui;bubble").Select(quad => quad.Sprite.Name);
            // Letters are allowed there, since they are the mentor's own words. Another sprite
            // must come from the dialog that should be hidden, and the topmost one is named in the
            // complaint.
            if (overMentor.FirstOrDefault(sprite => !sprite.StartsWith("letter")) is { } sprite) m_vMissing.Add($"{name}: {sprite}");
            // The cover goes first and the dialog under it second, followed by a step before the
            // next pair.
            Manager["DialogMentor"]!.HideDialogNow();
            Manager[name]!.HideDialogNow();
            Host.Step();
        }
        AssertNone(m_vMissing);

        // Shows the sample and then completes its entrance at once, so that the picture is not
        // taken in the middle of an animation. The two steps let the layout and the order of
        // drawing follow.
        void Show(string name)
        {
            Dialogs.ShowSample(name);
            Manager.ShowDialogNow(Manager[name]!);
            Host.Step(2);
        }
    }

    /// <summary>
    /// Dialogs that are raised in the park but have no need of its buildings. A name may stand in
    /// several rows, because several events lead to the same dialog and each way is checked.
    /// Building the table raises nothing; a lambda runs when CheckAll reaches its row. Rows with
    /// FromAnother or AfterAnother need a second dialog, open or just closed, for their event to
    /// work.
    /// </summary>
    static IEnumerable<(string Dialog, Action Raise)> CommonRows() =>
    [
        ("DialogMentor", () => DialogManager.ShowMentor("ID_MENTOR_HELP")),
        ("DialogMentor", () => DialogManager.ShowMentor(["One", "Two"])),
        ("DialogOffline", DialogManager.ShowOffline),
        ("DialogNoInternetConnection", DialogManager.ShowNoInternetConnection),
        ("DialogSettings", () => KroxyTopPanelSettings.EventPressed.FastInvoke()),
        ("DialogConfirmChangeName", () => DialogSettings.EventButtonChangeNamePressed.FastInvoke()),
        ("DialogEnterName", () => DialogConfirmChangeName.EventButtonConfirmPressed.FastInvoke()),
        ("DialogEnterName", () => KroxyTutorial_Intro.EventShowDialogEnterPlayerName.FastInvoke()),
        ("DialogEnterAge", () => DialogSettings.EventButtonChangeAgePressed.FastInvoke()),
        ("DialogConfirmChangeAge", () => DialogEnterAge.EventEnterAgeCompleted.FastInvoke(21)),
        ("DialogChangeLanguage", () => DialogSettings.EventButtonChangeLanguagePressed.FastInvoke()),
        ("DialogCredits", () => DialogSettings.EventButtonCreditsPressed.FastInvoke()),
        ("DialogPrivacy", () => DialogSettings.EventButtonPrivacyPressed.FastInvoke()),
        ("DialogIAPShop", () => KroxyTopPanelCoins.EventPressed.FastInvoke()),
        ("DialogIAPShop", () => KroxyTopPanelGems.EventPressed.FastInvoke()),
        ("DialogIAPShop", () => KroxyTopPanelSpecialOffer.EventPressed.FastInvoke()),
        ("DialogIAPShop", () => Price.EventNoCoins.FastInvoke()),
        ("DialogIAPShop", () => Price.EventNoGems.FastInvoke()),
        ("DialogIAPShop", () => DialogInfo.EventButtonGoToShopPressed.FastInvoke()),
        ("DialogIAPShop", () => AfterAnother(() => DialogPreIAPShop.EventButtonYesPressed.FastInvoke())),
        ("DialogAchievements", () => KroxyTopPanelXp.EventPressed.FastInvoke()),
        ("DialogChallengeSignIn", () => KroxyTopPanelChallenge.EventButtonPressed.FastInvoke()),
        ("DialogInfo", () => FromAnother("DialogIAPShop", () =>
            DialogIAPShop_PiggyBank.EventButtonInfoPressed.FastInvoke(The<DialogIAPShop_PiggyBank>(), "ID_OK", false))),
        ("DialogParkGiftInfo", () => KroxyTopPanelGift.EventPressed.FastInvoke()),
        ("DialogInfo", () => KroxyTopPanelPowerUp.EventPressed.FastInvoke(The<KroxyTopPanelPowerUp>())),
        ("DialogParkSpecialEvent", () => KroxyTopPanelEvent.EventPressed.FastInvoke(Event)),
        ("DialogParkSpecialEventCompleted", () => KroxyParkSpecialEventsManager.EventSpecialEventCompleted.FastInvoke(Event)),
        ("DialogIAPShopDragonChest", () => QelInAppGameSpecific.EventSpecialOfferPurchased.FastInvoke(Chest)),
        ("DialogIAPShopSpecialOffertReward", () => DialogIAPShopDragonChest.EventDragonChestPressed.FastInvoke(Chest)),
    ];

    /// <summary>
    /// These events start from buildings and people of the park. Where an event carries its sender,
    /// The finds it in the running scene, so the table works only while the park is loaded and its
    /// save is grown enough to hold such an object. Some rows share an event's target: the review
    /// dialog, for example, is reached from the professor and from a collected gift.
    /// </summary>
    static IEnumerable<(string Dialog, Action Raise)> ParkRows() =>
    [
        ("DialogHangar", () => KroxyParkCellObject_Hangar.EventPressed.FastInvoke(The<KroxyParkCellObject_Hangar>())),
        ("DialogDinoBank", () => KroxyParkCellObject_Bank.EventButtonPressed.FastInvoke(The<KroxyParkCellObject_Bank>())),
        ("DialogGoldTotems", () => KroxyParkCellObject_CageTotems.EventPressed.FastInvoke(The<KroxyParkCellObject_CageTotems>())),
        ("DialogCageStats", () => KroxyParkCell_Cage.EventInfoBoardPressed.FastInvoke(Park.GetAllCages()[0])),
        ("DialogTicketBooth", () =>
            KroxyParkCellObject_TicketBooth.EventBoothPressed.FastInvoke(The<KroxyParkCellObject_TicketBooth>())),
        ("DialogUpgradeObject", () =>
            ObjectUpgradableTypeIncome.EventObjectIncomePressed.FastInvoke(The<ObjectUpgradableTypeIncome>())),
        ("DialogSelectDecoration", () => ObjectSelectableType.EventObjectPressed.FastInvoke(The<ObjectSelectableType>())),
        ("DialogTrainingDinoSelector", () =>
            KroxyParkCellObject_TrainingCamp.EventPressed.FastInvoke(The<KroxyParkCellObject_TrainingCamp>())),
        ("DialogTrainingCampCancel", () => DialogTrainingCamp.EventButtonCancelPressed.FastInvoke()),
        ("DialogRaveParty", () =>
            KroxyParkCell_RaveParty.EventDjPressed.FastInvoke(The<KroxyParkCell_RaveParty>(), The<KroxyParkCellObject_Dj>())),
        ("DialogRaveDinoSelector", () =>
            KroxyParkCellObject_RaveSlot.EventPressed.FastInvoke(The<KroxyParkCellObject_RaveSlot>())),
        ("DialogDailyGift", () => KroxyParkManager.EventDailyGift.FastInvoke(Park)),
        ("DialogMiniAchievements", () => KroxyHumanProfessor.EventActiveTaskPressed.FastInvoke(The<KroxyHumanProfessor>())),
        ("DialogRateUs", () => KroxyHumanProfessor.EventRateUsPressed.FastInvoke(The<KroxyHumanProfessor>())),
        ("DialogRateUs", () => AskForReviewManager.EventDeveloperGiftCollected.FastInvoke()),
        ("DialogPoliceman", () => KroxyHumanPoliceman.EventPressed.FastInvoke()),
        ("DialogSanta", () => KroxyHumanSanta.EventPressed.FastInvoke(null!)),
        ("DialogAnniversary", () =>
            SpecialEventAnniversaryPlayer.EventCakePressed.FastInvoke(The<SpecialEventAnniversaryPlayer>())),
        ("DialogEventTobbelCompleted", () => KroxyParkTobbelManager.EventCompleted.FastInvoke(The<KroxyParkTobbelManager>())),
        ("DialogArenaLocked", () => KroxyParkCellObject_Arena.EventPressedLocked.FastInvoke()),
        ("DialogSelectBattleArena", () => KroxyParkCellObject_Arena.EventPressed.FastInvoke()),
        ("DialogDinoSelector", () => KroxyParkCellObject_Arena.EventDinoSelectorPressed.FastInvoke()),
    ];

    /// <summary>What has to do with other players.</summary>
    static IEnumerable<(string Dialog, Action Raise)> CompanyRows() =>
    [
        ("DialogMultiplayerLocked", () => KroxyParkCellObject_ArenaMultiplayer.EventPressedLocked.FastInvoke()),
        ("DialogMultiplayerLocked", () => KroxyParkCellObject_ArenaMultiplayer.EventPressedNeedUpdate.FastInvoke()),
        ("DialogMultiplayerLocked", () => KroxyParkCellObject_ArenaMultiplayer.EventPressedUnderMaintnance.FastInvoke()),
        ("DialogMultiplayerLocked", () => DialogFriendlyBattle.EventPressedNeedUpdate.FastInvoke()),
        ("DialogMultiplayerLocked", () => DialogFriendlyBattle.EventPressedUnderMaintnance.FastInvoke()),
        ("DialogArenaRankings", () => KroxyParkCellObject_ArenaMultiplayer.EventButtonRankingsressed.FastInvoke()),
        ("DialogAddFriends", () => AfterAnother(() => DialogArenaRankings.EventButtonAddFriendPressed.FastInvoke())),
        ("DialogArenaRankings", () => AfterAnother(() => DialogAddFriends.EventButtonClosePressed.FastInvoke())),
        ("DialogFriendlyBattle", () => DialogArenaRankings.EventChallengeReceived.FastInvoke(new() { _HerokuID = 7 })),
        ("DialogFriendlyBattle", () =>
            ArenaRankingSlot.EventSlotPressed.FastInvoke(new() { m_pHerokuScore = new() { _HerokuID = 7 } })),
        ("DialogRemoveFriend", () => DialogFriendlyBattle.EventRemoveFriend.FastInvoke(7)),
        ("DialogGiftSuccess", () => ButtonSendFriendlyGift.EventButtonSendGiftCompleted.FastInvoke()),
        ("DialogMaxGifts", () => ButtonSendFriendlyGift.EventButtonMaxPressed.FastInvoke()),
        ("DialogEmoticonsSelector", () => KroxyParkCellObject_ArenaMultiplayer.EventButtonEmoticonsPressed.FastInvoke()),
        ("DialogTournamentInfo", () => KroxyParkCellObject_ArenaTournament.EventPressed.FastInvoke()),
        ("DialogTournamentLocked", () => KroxyParkCellObject_ArenaTournament.EventPressedLocked.FastInvoke()),
        ("DialogTournamentLocked", () => KroxyParkCellObject_ArenaTournament.EventPressedNeedUpdate.FastInvoke()),
        ("DialogTournamentLocked", () => KroxyParkCellObject_ArenaTournament.EventPressedUnderMaintnance.FastInvoke()),
        ("DialogMultiDig", () => KroxyParkCellObject_Multidig.EventPressed.FastInvoke()),
        ("DialogMultidigLocked", () => KroxyParkCellObject_Multidig.EventPressedLocked.FastInvoke()),
        ("DialogMultidigLocked", () => KroxyParkCellObject_Multidig.EventPressedNeedUpdate.FastInvoke()),
        ("DialogMultidigLocked", () => KroxyParkCellObject_Multidig.EventPressedUnderMaintnance.FastInvoke()),
    ];

    /// <summary>
    /// Pairs a place with a function that makes its rows. The same event can lead to different
    /// dialogs, depending on what it carries: for the trash items, boot with false brings the
    /// mentor, crystalball with true the plain info, and ring with true the piggy bank's info. A
    /// new screen that is reached by way of another one also needs its stop in the loop of the
    /// first test.
    /// </summary>
    static IEnumerable<(Place, Func<IEnumerable<(string Dialog, Action Raise)>>)> Screens() =>
    [
        (Place.DigSiteSelector, () =>
        [
            ("DialogInfo", () => KroxyDigSiteSelector_LockedArea.EventPressed.FastInvoke(null!)),
            ("DialogInfo", () => KroxyDigSiteSelector_Location.EventPressedLocked.FastInvoke(null!)),
            ("DialogMultiDigLocal", () => KroxyDigSiteSelector_LocationPortal.EventPressed.FastInvoke(null!)),
        ]),
        (Place.DigSite, () =>
        [
            ("DialogDigSiteBuyTools", () => KroxyDigSiteButtonBuyTools.EventPressed.FastInvoke(null!)),
            ("DialogDigSiteExit", () => KroxyDigSitePage.EventButtonExitPressed.FastInvoke(The<KroxyDigSitePage>())),
        ]),
        (Place.SpecialDigSite, () =>
        [
            ("DialogDungeonTutorial", () => DungeonTutorial.EventShowTutorial.FastInvoke()),
            ("DialogDungeonPause", () => MineDig.EventCratePressed.FastInvoke(The<MineDig>())),
        ]),
        (Place.MultidigLocal, () =>
        [
            ("DialogMultidigExit", () => IslandPage.EventButtonExitPressed.FastInvoke(The<IslandPage>())),
        ]),
        (Place.Collectables, () =>
        [
            ("DialogMentor", () => TrashBestiaryItem.EventPressed.FastInvoke(Economy.Named<TrashSO>("boot"), false)),
            ("DialogInfo", () => TrashBestiaryItem.EventPressed.FastInvoke(Economy.Named<TrashSO>("crystalball"), true)),
            ("DialogInfo_PiggyBank", () => TrashBestiaryItem.EventPressed.FastInvoke(Economy.Named<TrashSO>("ring"), true)),
        ]),
        (Place.DinoBestiary, () =>
        [
            ("DialogDinoCard", () => DinoBestiaryCard.EventPressed.FastInvoke(The<DinoBestiaryCard>())),
            ("DialogInfo", () => DinoBestiaryPage_TotemSlot.EventPressed.FastInvoke(The<DinoBestiaryPage_TotemSlot>())),
        ]),
        (Place.Reconstruction, () =>
        [
            ("DialogSellBones", () =>
                KroxyReconstructionSellingBones.EventPressed.FastInvoke(The<KroxyReconstructionSellingBones>())),
        ]),
        (Place.Incubator, () =>
        [
            ("DialogSpeedUpEgg", () => IncubatorDevice.EventButtonSpeedUpPressed.FastInvoke(The<IncubatorDevice>())),
        ]),
        (Place.Expeditions, () =>
        [
            ("DialogSpeedUpExpedition", () => ExpeditionManager.EventBtnSpeedUpExpeditionPressed.FastInvoke(Trip)),
            ("DialogExpeditionSummary", () => KroxyExpeditionPage.EventCollectExpeditionPressed.FastInvoke(Trip)),
            ("DialogNotifications", () => KroxyExpeditionPage.EventBtnNotificationsPressed.FastInvoke()),
        ]),
        (Place.Arena, () =>
        [
            ("DialogArenaTutorial", () => ArenaTutorial.EventShowTutorial.FastInvoke()),
            ("DialogDinoSelector", () => ArenaDinosSelector.EventSlotPressed.FastInvoke(0, The<ArenaManager>())),
            ("DialogArenaSummary", () => ArenaManager.EventPlayerWon.FastInvoke(The<ArenaManager>())),
            ("DialogArenaSummary", () => ArenaManager.EventPlayerLost.FastInvoke(The<ArenaManager>())),
        ]),
        (Place.Multiplayer, () =>
        [
            ("DialogDinoSelector", () => ArenaNetworkDinosSelector.EventSlotPressed.FastInvoke(0, Battle)),
            ("DialogSelectorBattleCards", () => ArenaNetworkBattleCardsSelector.EventSlotPressed.FastInvoke(0, Battle, null)),
            ("DialogTournamentExit", () => ArenaNetworkButtonBackToPark.EventButtonPressedNeedConfirm.FastInvoke()),
            ("DialogMultiplayerLeague", () => ArenaNetworkManager.EventLeagueChanged.FastInvoke(Battle)),
            ("DialogMultiplayerMatchMaker", () => ArenaNetworkButtonStartBattle.EventButtonEndHiding.FastInvoke()),
            ("DialogMultiplayerSummary", () => ArenaNetworkManager.EventPlayerWon.FastInvoke(Battle)),
            ("DialogMultiplayerSummary", () => ArenaNetworkManager.EventPlayerLost.FastInvoke(Battle)),
            ("DialogTournamentLastChance", () => DialogTournamentSummary.EventLastChance.FastInvoke()),
            ("DialogTournamentReward", () => TournamentPrizes.EventPaid.FastInvoke([new(1, "icons;gem", Reward.EType.BILLS)])),
        ]),
        (Place.PhotoBooth, () =>
        [
            ("DialogPhotoBoothErase", () => PhotoBoothButtonClear.EventButtonPressed.FastInvoke()),
            ("DialogPhotoBoothShare", () => PhotoBoothCamera.EventScreenshotEnd.FastInvoke("booth;bg_beach", "Photo.png")),
        ]),
        (Place.DinoLair, () =>
        [
            ("DialogLockedDinoDecoration", () =>
                DinoHomeMenuSelector_DecorationBtn.EventLockedDecorationPressed.FastInvoke(null!)),
        ]),
        (Place.MinigameCorrectDinoShadow, () =>
        [
            ("DialogMinigameShadowsCompleted", () => CorrectDinoShadowManager.EventMinigameCompleted.FastInvoke(Shadows)),
            ("DialogMinigameShadowsFailed", () => CorrectDinoShadowManager.EventMinigameFailed.FastInvoke(Shadows)),
        ]),
    ];

    /// <summary>
    /// This and the properties below are worked out anew at each use. They must not be turned into
    /// fields, because the objects belong to the screen that is current when a row is raised.
    /// </summary>
    static ZooEventsSO Event => Economy.All<ZooEventsSO>()[0];
    static InAppSpecialOfferSO Chest => ShopContent.Dragons._SpecialOffers[0];
    /// <summary>
    /// Takes the first expedition of the manager, so the save must bring at least one.
    /// </summary>
    static Expedition Trip => ExpeditionManager.singleton._Expeditions[0];
    static ArenaNetworkManager Battle => The<ArenaNetworkManager>();
    static CorrectDinoShadowManager Shadows => The<CorrectDinoShadowManager>();

    /// <summary>
    /// Inactive objects count too, since a building may be switched off and still be the sender of
    /// an event. If there is none, the index fails and ends the test with an exception, where a
    /// dialog that does not open would merely be noted.
    /// </summary>
    static T The<T>() where T : Component => Scenes.FindAll<T>(includeInactive: true)[0];

    /// <summary>
    /// Leaves the first dialog open under the one that the event brings; Clear removes both before
    /// the next row. The dialog has to be shown first, because the action looks for an object
    /// inside it.
    /// </summary>
    static void FromAnother(string dialog, Action raise)
    {
        Manager.ShowDialog(dialog);
        raise();
    }

    /// <summary>Some dialogs open when the one with their button has gone.</summary>
    static void AfterAnother(Action raise)
    {
        // The order matters: the event is raised while the dialog is still open, and hiding it
        // afterwards gives the signal that the waiting one needs. Any dialog would do, and this
        // one needs no content from the row.
        var dialog = Manager.ShowDialog("DialogPrivacy")!;
        raise();
        dialog.HideDialogNow();
    }

    /// <summary>
    /// Clears before each row, so that a dialog left from the row before cannot pass for the new
    /// one. A row has five seconds, which leaves room for delays and entrances. The complaint names
    /// the screen and what is open instead, and the last Clear leaves the stage empty for the
    /// journey that may follow.
    /// </summary>
    void CheckAll(IEnumerable<(string Dialog, Action Raise)> rows)
    {
        foreach (var (dialog, raise) in rows)
        {
            Clear();
            raise();
            if (!Host.RunUntil(() => IsOpen(dialog), 5))
                m_vMissing.Add($"{dialog} does not open on {Places.Current} over {string.Join(", ", Manager.OpenedDialogs)}.");
        }
        Clear();
    }

    void Clear()
    {
        // The list is copied, because hiding takes dialogs out of the one that is being walked
        // through.
        foreach (var dialog in Manager.OpenedDialogs.ToList())
        {
            (dialog as DialogCredits)?.Close();   // which brings the top panel back
            dialog.HideDialogNow();
        }
        // An empty stage is not enough: a delayed route can still hold the input, and the next
        // event must not be raised before it is free again.
        Until(() => Manager.NumOpenedDialogs == 0 && KroxyGameInput.IsActive, seconds: 5);
    }

    /// <summary>
    /// Starts the journey and waits until the place is reached, then gives the new screen another
    /// second, so that its objects are there before rows look for them.
    /// </summary>
    void Travel(Place place)
    {
        KroxyParkFader.GoTo(place);
        UntilIn(place);
        Host.Run(1);
    }
}
