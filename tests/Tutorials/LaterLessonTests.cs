/*
 * Tests the lessons that come up after the first hour, each in a park built for it. Most begin
 * with Before, which strikes the named lessons off the completed list so that they can start, then
 * add what makes them due: dinos, finds, game counts or currency. EnterPark opens the park, and
 * Swipe or Travel brings the player to where the lesson waits. Hear then waits for the mentor's
 * words and presses through them, while HasArrow tells when the spotlight part has begun.
 * AssertFree at the end shows that camera, time and park are given back.
 */
using static Kroxy.Mentor.KroxyTutorialSO;

namespace Kroxy.Tests.Tutorials;

/// <summary>The lessons after the first hour: each holds the player only until it is learnt.</summary>
public sealed class LaterLessonTests : LessonTest
{
    /// <summary>
    /// Looked up again at each use, so it follows the park of the moment. The null check is waived:
    /// a test must have put a cage into the park first.
    /// </summary>
    static KroxyParkCell_Cage Cage => Park.GetCage(0)!;

    /// <summary>
    /// The arrow stands beside the thing it points at, so the tap goes 70 lower in Y than the
    /// arrow's own point. Wait for HasArrow first.
    /// </summary>
    void TapArrow() => Host.Tap(Screen.PointOf(Find("TutorialArrow (copy)")) - new Vector2(0, 70));

    /// <summary>
    /// The same pair arrives once boxed and once already loose in the cage; only the boxed pair
    /// needs a tap and a landing before the mentor speaks.
    /// </summary>
    [WorldTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void Twins_hold_the_camera_until_they_are_merged(bool inBox)
    {
        // Two dinos of the same level 1 are a pair that can be merged, which is what makes this
        // lesson due.
        var park = Before(eTutorialID.ConnectDinos);
        _ = inBox ? park.Boxed(eDinoID.Dino5, 1, 1) : park.Cage(eDinoID.Dino5, 1, 1);
        EnterPark(park);
        Swipe(1);
        if (inBox)
        {
            Host.Tap(Screen.PointOf(Cage._CageRoot.Object));
            Host.Run(1.8f);
            Assert.Null(Mentor);   // they are given time to land
        }
        Hear("Twins");
        // Both would work in a free park: the swipe would lead to column 0 and the tap would open
        // a dialog. The pair (1, 0) below proves that neither got through.
        Swipe(-1);
        Tap("InfoBoard");
        Host.Run(1);
        Assert.Equal((1, 0), (Eye.DestParkPosition.X, DialogManager.singleton.NumOpenedDialogs));
        // Fetched before the merge, so that afterwards this very object can be asked whether it is
        // gone.
        var finger = Find("TutorialMergeFinger (copy)");

        Cage.MergeDinos(Cage.GetDinoActive(0)!, Cage.GetDinoActive(1)!);
        Hear("grow up");
        Assert.True(IsDone(eTutorialID.ConnectDinos) && !finger.IsAlive);
        AssertFree();
    }

    [WorldFact]
    public void Two_lessons_that_are_due_in_one_cage_take_turns()
    {
        // One cage makes both lessons due: six dinos fill it for ReleaseDino, and the one gold
        // calls for FirstTotem.
        var park = Before(eTutorialID.ReleaseDino, eTutorialID.FirstTotem);
        park.Cage(eDinoID.Dino5, 1, 2, 3, 4, 5, 6)._GoldsNo = 1;
        EnterPark(park);
        Swipe(1);
        Until(() => HasArrow);
        // The totem lesson goes first and shows its arrow without a word from the mentor, so an
        // open mentor here would mean that the other lesson had cut in.
        Assert.Null(Mentor);
        TapArrow();
        UntilDialog("DialogGoldTotems");
        // Opening the totem dialog completes the first lesson while the second is still undone;
        // that one may speak only after Escape has closed the dialog.
        Assert.Equal((true, false), (IsDone(eTutorialID.FirstTotem), IsDone(eTutorialID.ReleaseDino)));
        Host.Press(Key.Escape);

        Hear("full house");
        Until(() => HasArrow);
        TapArrow();
        UntilDialog("DialogCageStats");
        Host.Press(Key.Escape);
        AssertFree();
        Assert.True(IsDone(eTutorialID.ReleaseDino));
    }

    /// <summary>
    /// The flag says whether the words come again at home. ReleaseDino repeats them after the
    /// journey, while MapItem1 goes straight on to its arrow.
    /// </summary>
    [WorldTheory]
    [InlineData(eTutorialID.ReleaseDino, "full house", true)]
    [InlineData(eTutorialID.MapItem1, "expedition", false)]   // its house is in view already
    public void A_lesson_that_a_journey_interrupts_is_taught_after_it(eTutorialID id, string words, bool twice)
    {
        var park = Before(id);
        park.Cage(eDinoID.Dino5, 1, 2, 3, 4, 5, 6);
        // Only MapItem1 is a lesson about a find, so only that case needs the game count and the
        // find in the save. For ReleaseDino the lookup gives null and the six dinos are enough.
        if (Shared.Tutorials.GetTutorial<KroxyTutorial_UnlockPlaceByCollectable>(id) is { } find)
        {
            park.Save._GamesNoCounter = find._NumGamesToActivate;
            park.Save._Trashe.Add(find._Collectable._ID, 1);
        }
        EnterPark(park);
        if (id == eTutorialID.ReleaseDino) Swipe(1);
        Until(() => Mentor is not null);
        KroxyParkFader.GoTo(Place.Puzzle);   // as when a friend calls
        // The place may change before the curtain is through, so both are awaited; otherwise the
        // next journey could be asked for while this one is underway.
        Until(() => Places.Current == Place.Puzzle && KroxyParkFader.Underway is null);
        Hear(words);
        KroxyParkFader.GoTo(Place.Park);
        Until(() => Places.Current == Place.Park && KroxyParkFader.Underway is null);
        if (twice) Hear(words);
        Until(() => HasArrow);
    }

    /// <summary>
    /// With 20 gems both lessons run to their end. With none, the first is still told, but the
    /// upgrade shows no arrow, leaves the player free and stays undone.
    /// </summary>
    [WorldTheory]
    [InlineData(20)]
    [InlineData(0)]
    public void The_food_booth_is_explained_and_upgraded_by_whoever_can_pay(int gems)
    {
        var park = Before(eTutorialID.FoodBoothFirstTime, eTutorialID.FoodBoothUpgrade);
        park.Save._BillsNo = gems;
        foreach (var species in Shared.Gameplay._Dinozaury.Take(5)) park.Cage(species._ID, 1);
        EnterPark(park);
        Swipe(6);
        Hear("hungry");
        if (gems > 0)
        {
            Until(() => HasArrow);
            // The tap lands 150 higher in Y than the booth's own point, not on that point itself.
            Host.Tap(Screen.PointOf(Park.GetFoodBooth(0)!._FoodBooth.Object) + new Vector2(0, 150));
            UntilDialog("DialogUpgradeObject");
            Host.Press(Key.Escape);
            // Comes after Escape on purpose: the upgrade button must still be there to be tapped.
            Tap("ButtonUpgrade");
            Hear("Delicious");
        }
        AssertFree();
        Assert.Equal(gems > 0, IsDone(eTutorialID.FoodBoothUpgrade));
    }

    [WorldFact]
    public void A_lesson_that_a_dialog_keeps_waiting_lights_the_booth_of_the_park_that_is_there_by_then()
    {
        var park = Before(eTutorialID.FoodBoothUpgrade);
        foreach (var species in Shared.Gameplay._Dinozaury.Take(5)) park.Cage(species._ID, 1);
        EnterPark(park);
        // Five columns at rest, then a sixth press with only 0.1 seconds to run where Swipe gives
        // 0.5, so the dialog opens while the camera is still moving.
        Swipe(5);
        Host.Press(Key.Right);
        Host.Run(0.1f);
        DialogManager.singleton.ShowDialog("DialogExitGame");   // while the camera is on its way
        Host.Run(1);
        DialogManager.singleton["DialogExitGame"]!.HideDialog();
        // The round trip comes before the lesson has shown its arrow, so the arrow awaited below
        // has to belong to the park after the return.
        Travel(Place.Puzzle);
        Travel(Place.Park);
        Until(() => HasArrow);
    }

    [WorldFact]
    public void A_click_next_door_leads_to_the_lesson_that_waits_there_and_then_next_door_has_to_wait()
    {
        var park = Before(eTutorialID.FirstTotem);
        park.Cage(eDinoID.Dino5, 2)._GoldsNo = 1;
        EnterPark(park);
        // Both are found from column 0; the wide window of LessonTest shows the neighbouring cell,
        // so the board can be tapped without a swipe.
        var (board, booth) = (Find("CageDino5/InfoBoard"), Find("TicketBooth"));
        Host.Tap(Screen.PointOf(board));
        Until(() => HasArrow);
        Host.Tap(Screen.PointOf(booth));
        Host.Run(1);
        // The camera has gone to column 1 with the first tap. The booth is now the neighbour, and
        // tapping it must neither move the camera nor open a dialog.
        Assert.Equal((1, 0), (Eye.ParkPosition.X, DialogManager.singleton.NumOpenedDialogs));

        TapArrow();
        UntilDialog("DialogGoldTotems");
        Host.Press(Key.Escape);
        AssertFree();
        // The same tap that was ignored during the lesson works now, which shows that the lesson
        // was what held it back.
        Host.Tap(Screen.PointOf(booth));
        UntilDialog("DialogTicketBooth");
    }

    [WorldFact]
    public void A_gate_that_is_bought_during_a_lesson_does_not_carry_the_camera_off()
    {
        var park = Before(eTutorialID.FirstTotem);
        park.Cage(eDinoID.Dino5, 2)._GoldsNo = 1;
        EnterPark(park);
        Swipe(1);
        Until(() => HasArrow);
        InAppSpecialOfferContainerSO.EventSpecialOfferPurchased.FastInvoke(Economy.Named<InAppSpecialOfferSO>("golden_gate"));
        // Three seconds give the camera time to leave if the purchase were to send it off.
        Host.Run(3);
        Assert.Equal(1, Eye.DestParkPosition.X);
        // Proves that the purchase was really carried out; without this the camera could have
        // stayed merely because nothing happened.
        Assert.NotEqual(0, SaveGame.File.GetSelectableTypeIndex("gate"));
    }

    [WorldFact]
    public void A_gate_whose_payment_comes_late_does_not_stop_the_lesson_that_has_begun()
    {
        var park = Before(eTutorialID.MapItem1);
        park.Save._GamesNoCounter = 7;
        park.Save._Trashe.Add("map_short", 1);
        EnterPark(park);
        // The purchase must fall after the lesson has begun but before its words are heard, so
        // this waits for the lesson and not for the mentor.
        Until(() => TutorialSteps.IsLessonOn);
        InAppSpecialOfferContainerSO.EventSpecialOfferPurchased.FastInvoke(Economy.Named<InAppSpecialOfferSO>("golden_gate"));
        Assert.NotEqual(0, SaveGame.File.GetSelectableTypeIndex("gate"));
        Hear("expedition");
        Until(() => HasArrow);
    }

    [WorldTheory]
    [InlineData(false, "Not one more coin")]
    [InlineData(true, "piggy bank")]
    public void A_full_counter_is_remarked_on_once_when_it_shows_so(bool piggy, string words)
    {
        EnterPark(Before(eTutorialID.DinoBankFull, eTutorialID.PiggyMax));
        var counter = piggy ? Shared.Piggy : Shared.Coins;
        // The two amounts are given separately. Filling only the first brings no remark; the
        // second, what the counter shows, does.
        counter.Add(1_000_000, 0);
        Assert.Null(Mentor);
        counter.Add(0, 1_000_000);
        Hear(words);
        // Dropping by five and filling up again passes the limit a second time, and the mentor
        // must stay silent.
        counter.Dec(5, 5);
        counter.Add(5, 5);
        AssertFree();
        // Both lessons were open, so this also shows that a full counter completes its own lesson
        // and leaves the other's alone.
        Assert.Equal((!piggy, piggy), (IsDone(eTutorialID.DinoBankFull), IsDone(eTutorialID.PiggyMax)));
    }

    /// <summary>
    /// The last value is the place reached after the tap on the arrow. The training camp has no
    /// place of its own here, so the player stays in the park.
    /// </summary>
    [WorldTheory]
    [InlineData(eTutorialID.FirstItem, "museum", Place.Collectables)]
    [InlineData(eTutorialID.MapItem1, "expedition", Place.Expeditions)]
    [InlineData(eTutorialID.TrainingCamp, "training camp", Place.Park)]
    [InlineData(eTutorialID.FirstEgg, "incubator", Place.Incubator)]
    public void A_find_of_an_earlier_game_opens_its_house_and_the_first_tap_ends_the_spotlight(
        eTutorialID id, string words, Place behindDoor)
    {
        var find = Shared.Tutorials.GetTutorial<KroxyTutorial_UnlockPlaceByCollectable>(id)!;
        var park = Before(id);
        park.Cage(eDinoID.Dino5, 2);
        park.Save._GamesNoCounter = find._NumGamesToActivate;
        park.Save._Trashe.Add(find._Collectable._ID, 1);
        EnterPark(park);
        Hear(words);
        // Completion comes with the arrow, not with the words: undone here, then done and unlocked
        // two lines on, while the camera is still held.
        Assert.False(IsDone(id));
        Until(() => HasArrow);
        Assert.True(IsDone(id) && find._UnlockVariable!.Value && !Eye.IsFree);

        TapArrow();
        Host.Run(3);
        Assert.Equal((behindDoor, false), (Places.Current, Spotlight.IsAnyOn));
    }

    /// <summary>
    /// Both limits must be met: 13 digs with 5 XP and 14 digs with 4 XP each miss by one, and 14
    /// with 5 just suffices.
    /// </summary>
    [WorldTheory]
    [InlineData(13, 5, false)]
    [InlineData(14, 4, false)]
    [InlineData(14, 5, true)]
    public void A_piggy_that_is_owned_already_counts_once_the_player_is_far_enough(int digs, int xp, bool opens)
    {
        var park = new SamplePark(xp, coins: 0, gems: 0) { Save = { _GamesNoCounter = digs } };
        park.Save._TutorialCompleted.Remove(nameof(eTutorialID.Piggy));
        park.Save._Trashe.Add("piggy", 1);
        EnterPark(park);
        Assert.Equal((opens, opens), (IsDone(eTutorialID.Piggy), Shared.PiggyUnlocked.Value));
    }

    [WorldTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_second_site_is_explained_when_its_clouds_have_gone_unless_the_player_has_too(bool hasty)
    {
        var park = Before(eTutorialID.SecondLocation);
        // Only the first location is left, so the second is still to be opened.
        park.Save._Locations.RemoveRange(1, park.Save._Locations.Count - 1);
        park.Save._XPNum = park.Save._ProcessedXPNum = 5;
        // Takes out nine entries from index 5 on and keeps the first five. The list must hold at
        // least 14, or RemoveRange throws.
        park.Save._UnlockedAchievementsIDs.RemoveRange(5, 9);
        EnterPark(park);
        Travel(Place.DigSiteSelector);
        if (hasty)
        {
            // The lesson counts as done before its words are spoken. A player who goes on at that
            // moment is not followed by the mentor.
            Until(() => IsDone(eTutorialID.SecondLocation));
            Travel(Place.DigSite);
            Assert.Null(Mentor);
            return;
        }
        Hear("dig site");
        Until(() => HasArrow);
        Assert.True(IsDone(eTutorialID.SecondLocation) && KroxyGameInput.IsActive);
    }

    [WorldFact]
    public void A_bank_that_runs_full_on_the_way_out_is_explained_after_the_curtain()
    {
        EnterPark(Before(eTutorialID.DinoBankFull));
        Assert.True(KroxyParkFader.GoTo(Place.DigSiteSelector));
        // The coins run full while the curtain is still underway, so the lesson falls due in the
        // middle of a journey.
        Shared.Coins.Add(Shared.Coins.MaxValue, Shared.Coins.MaxValue);
        Until(() => Mentor is not null);
        Assert.Null(KroxyParkFader.Underway);
        Hear("bank");
    }

    [WorldFact]
    public void Only_a_special_hatchling_is_admired_and_only_at_home()
    {
        var park = Before(eTutorialID.FirstSpecialDino);
        park.Cage(eDinoID.Dino5, 2)._CurrentLevel = 3;
        EnterPark(park);
        // The plain hatchling comes first, to show that it does not use up the lesson for the
        // special one.
        foreach (bool special in (bool[])[false, true])
        {
            Travel(Place.Incubator);
            KroxyIncubatorPage.EventButtonCollectPressed.FastInvoke(
                new(new() { _EggID = "plain", _DinoID = "Dino5", _Special = special }, Shared.Gameplay), null);
            Host.Run(3);
            // At the incubator the special one is already marked as done, yet the mentor is
            // silent; her words wait for the park.
            Assert.Equal((special, null), (IsDone(eTutorialID.FirstSpecialDino), Mentor));
            Travel(Place.Park);
            if (special) Hear("sparkles");
            AssertFree();
        }
    }

    [WorldFact]
    public void The_dance_floor_is_explained_at_the_first_sight_of_its_DJ()
    {
        // The XP is exactly at the unlock level, so only the DJ is still missing.
        var park = new SamplePark(xp: Shared.Gameplay._RavePartyUnlockLevel, coins: 0, gems: 0);
        park.Save._TutorialCompleted.Remove(nameof(eTutorialID.RaveParty));
        EnterPark(park);
        Swipe(1);
        AssertFree();
        Swipe(-1);
        // Set while the camera is away, so that the swipe back is the first sight. The second
        // visit below must stay quiet.
        RaveContent.DjPresent.Value = true;
        Swipe(1);
        Hear("dance floor");
        Swipe(-1);
        Swipe(1);
        AssertFree();
    }

    [WorldTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_mask_opens_the_lairs_and_leads_into_the_first_even_from_a_gate_that_was_bought_on_the_way(bool buysGate)
    {
        var park = Before(eTutorialID.DressRoom);
        park.Save._GamesNoCounter = 24;
        park.Cage(eDinoID.Dino5, 2);
        EnterPark(park);
        Travel(Place.DigSiteSelector);
        Travel(Place.DigSite);
        // Raises the event of a collected item instead of digging for it. Inactive objects are
        // searched too, and Single fails unless exactly one piece of junk is the mask.
        KroxyDigSiteObject_Junk.EventItemCollected.FastInvoke(
            Scenes.FindAll<KroxyDigSiteObject_Junk>(includeInactive: true).Single(find => find.TrashData?._ID == "mask"));
        // The unlock is saved at once, before the mentor has said anything.
        Assert.True(SaveGame.File._DressRoomUnlocked);
        Hear("mask");
        if (buysGate)
        {
            Tap("TopPanel/Coins");
            UntilDialog("DialogIAPShop");
        }
        Travel(Place.Park);
        if (buysGate)
        {
            // The purchase arrives in the park while the shop may still cover it; the lair lesson
            // must nevertheless speak and take the camera to column 1.
            InAppSpecialOfferContainerSO.EventSpecialOfferPurchased.FastInvoke(Economy.Named<InAppSpecialOfferSO>("golden_gate"));
            Host.Press(Key.Escape);
        }
        Hear("lair");
        Until(() => HasArrow);
        Assert.Equal(1, Eye.DestParkPosition.X);
        TapArrow();
        Until(() => Places.Current == Place.DinoLair && KroxyGameInput.IsActive);
        Assert.True(SaveGame.File._DressRoomUnlocked && !Spotlight.IsAnyOn);
    }
}
