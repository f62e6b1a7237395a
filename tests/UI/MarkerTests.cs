/*
 * Checks when a marker at the edge of the top panel appears, when it calls with an alert, where a
 * tap on it leads and what makes it go. A test prepares a save through Open, lets the host run,
 * and then moves the view, taps, or raises the game's events directly, as the game's own objects
 * would. Shows and Reads look at parts below TopPanel, and LookOf sums up a marker as calling,
 * staying or gone.
 */
namespace Kroxy.Tests.UI;

/// <summary>The markers and power-up badges at the sides of the top panel.</summary>
public sealed class MarkerTests : HudTest
{
    [WorldFact]
    public void The_box_marker_leads_to_the_box_and_goes_when_it_is_opened()
    {
        Open(park => park.Boxed(eDinoID.Dino7, 1));
        var cage = Park.GetAllCages().Single(cage => cage.HasDinoBox);
        Tap("MarkerCageBox");
        // The tap starts a flight, so both the place and the end of the transition are awaited.
        // With the box in view its marker has nothing to lead to and hides.
        Until(() => Eye.ParkPosition == cage.ParkPosition && !Eye.IsTransitioning);
        Host.Run(1);
        Assert.False(Shows("MarkerCageBox"));

        Eye.MoveToParkCell(new(0));
        // Away from the box the marker is back, but without its alert, since the player has now
        // seen the box.
        Assert.Equal((true, false), (Shows("MarkerCageBox"), Shows("MarkerCageBox/Alert")));
        // The event is raised without a step after it, so the marker has to go within the call.
        KroxyParkCell_Cage.EventDinoBoxPressed.FastInvoke(cage);
        Assert.False(Shows("MarkerCageBox"));
    }

    [WorldFact]
    public void What_has_opened_calls_by_name_until_the_player_was_there()
    {
        EnterPark(SampleSaves.Named("party"));
        Host.Run(1);
        // The pointer only hovers here; the name has to appear without a press.
        Input.Move(Screen.PointOf(Find("MarkerOpening/Button")));
        Host.Run(1);
        Assert.Equal("Dino disco", Find("IconLabels/Words").Get<Text>()!.Value);

        Tap("MarkerOpening/Button");
        // Waiting for X above 0 as well keeps the wait from ending before the flight has begun.
        Until(() => Eye is { IsTransitioning: false, ParkPosition.X: > 0 });
        Assert.False(Find("IconLabels/Paper").IsActive);
        Assert.IsType<KroxyParkCell_RaveParty>(Park.GetCell(Eye.ParkPosition));
        Assert.True(Park.GetTutorial(KroxyTutorialSO.eTutorialID.RaveParty).IsActive);   // it waits for the DJ, who is away
        // The jump home shows that the visit is remembered: out of sight of the disco, the marker
        // still stays away.
        Eye.MoveToParkCellNow(default);
        Assert.False(Shows("MarkerOpening"));
    }

    [WorldFact]
    public void An_old_park_has_seen_what_it_has_and_whatever_opens_later_calls_once()
    {
        // With three more cages and a visit noted for each dig site, nothing in this park is new,
        // so nothing may call.
        Open(park =>
        {
            foreach (var id in (eDinoID[])[eDinoID.Dino1, eDinoID.Dino2, eDinoID.Dino3]) park.Cage(id, 1);
            foreach (var site in Shared.Gameplay._Lokacje) park.Save._LocationVisitCounter.Set(site._ID, 1);
        });
        Assert.False(Shows("MarkerOpening"));

        var fifth = Shared.Gameplay.GetDino(eDinoID.Dino7)!;   // behind it stands a booth
        DinoDeliveries.OrderCage(fifth)._UnderConstructionTime = UtilTime.SaveTime(TimeManager.Now.AddDays(1));
        Park.Deliveries.Deliver(fifth, new());
        Shared.ArenaRank.Earn(4);
        Shared.XP.Earn(38);
        // Dig sites are unlocked together with a noted visit, so that they do not call and the
        // markers left come from the rest of the progress.
        foreach (var site in Shared.Gameplay._Lokacje)
        {
            SaveGame.File.UnlockLocation(site._ID);
            SaveGame.File._LocationVisitCounter.Set(site._ID, 1);
        }
        // The openings are expected in this order of columns, one for each round. Moving a cell
        // away and back gives the marker a fresh look at the park before the tap. Where there is a
        // house, it is tapped a little beside its point and Escape closes what came up; the last
        // stop has none and ends the round early.
        foreach (var (column, house) in ((int, string?)[])[(-1, "Hangar/garage"), (-6, "DoorArena/Open/House"), (6, null)])
        {
            Eye.MoveToParkCellNow(new(1));
            Eye.MoveToParkCellNow(default);
            Host.Run(1);
            Tap("MarkerOpening/Button");
            Host.Run(3);
            Assert.Equal(column, Eye.ParkPosition.X);
            if (house is null) continue;
            Host.Tap(Screen.PointOf(Find(house)) + new Vector2(-40, 120));
            Host.Run(1);
            Host.Press(Key.Escape);
            Host.Run(1);
        }
        // Entering the park once more must not bring back calls that were answered.
        EnterPark(null);
        Host.Run(1);
        Assert.False(Shows("MarkerOpening"));
    }

    [WorldTheory]
    [InlineData("MarkerEgg", -2)]
    [InlineData("MarkerTraining", -3)]
    public void What_waits_in_the_save_calls_the_player_to_its_place(string marker, int column)
    {
        Open(park =>
        {
            if (marker == "MarkerEgg") park.Save._Eggs._Eggs.Add(new() { _EggID = "egg", _DinoID = "Dino5" });
            else park.Save._Cages["Dino5"]._Dinos[0]._TrainingCompletedDate = UtilTime.SaveTime(TimeManager.Now.AddDays(-1));
        });
        // Exactly one other button may be there, which shows both that the right marker came and
        // that its neighbours kept quiet.
        Assert.Single(Find("TopPanel/Markers").GetAllInChildren<Button>(), button =>
            !button.Object.Path.Contains("Offer") && !button.Object.Path.Contains("Opening"));   // there always is an offer, and a site
        Tap(marker);
        Host.Run(2);
        // At the place itself the marker hides, but the egg or the trained dinosaur is still
        // waiting, so it returns as soon as the view goes home.
        Assert.Equal((column, false), (Eye.ParkPosition.X, Shows($"{marker}/Look")));
        Eye.MoveToParkCell(new(0));
        Assert.True(Shows($"{marker}/Look"));
    }

    [WorldFact]
    public void While_a_lesson_holds_the_view_whoever_leads_away_rests_in_the_shade()
    {
        Open(park => park.Boxed(eDinoID.Dino7, 1));
        // While the spotlight is on, the marker that would move the view is shaded and its tap
        // does nothing, but the offer and the settings stay lit. Disabling the panel shades those
        // as well. The panel is enabled again after the spotlight has ended, so that neither
        // reason for shade is left.
        using (Spotlight.On(Find("Hangar/garage")))
        {
            Host.Run(1);
            Assert.Equal((false, true, true), (IsLit("MarkerCageBox"), IsLit("MarkerOffer"), IsLit("Settings")));
            Tap("MarkerCageBox");
            Host.Run(1);
            Assert.Equal(default, Eye.ParkPosition);

            KroxyTopPanel.SetEnabled(false);
            Host.Run(1);
            Assert.Equal((false, false, false), (IsLit("MarkerCageBox"), IsLit("MarkerOffer"), IsLit("Settings")));
        }
        KroxyTopPanel.SetEnabled(true);
        Host.Run(1);
        Assert.Equal((true, true, true), (IsLit("MarkerCageBox"), IsLit("MarkerOffer"), IsLit("Settings")));

        // Shade is a tint on the button's group, so plain white means lit.
        static bool IsLit(string button) => Find($"TopPanel/{button}").Get<Group>()!.Tint == Color.White;
    }

    [WorldFact]
    public void A_power_up_counts_down_and_leaves()
    {
        Open();
        var discount = Economy.Named<PowerUpSO>("DigCost");
        discount.StartPowerup();
        Host.Run(2.5f);
        // About twenty minutes less two and a half seconds leaves 19m 5 and some digit, so the
        // last digit is left open.
        Assert.StartsWith("19m 5", Reads("PowerUpDigCost/Timer"));
        // Moving the device clock shows that the countdown is taken from the time of day and not
        // from the frames that have passed.
        Time.Device.Advance(TimeSpan.FromMinutes(20));
        Host.Run(1.5f);
        Assert.Equal(("--:--:--", false), (Reads("PowerUpDigCost/Timer"), Shows("PowerUpDigCost/Look")));
    }

    [WorldFact]
    public void A_cage_that_was_finished_overnight_calls_the_player()
    {
        // The building time ran out an hour before the park was entered, so no event announces it
        // during play and the marker has to find it by itself.
        Open(park => park.BuildingSite(eDinoID.Dino3)._UnderConstructionTime = UtilTime.SaveTime(TimeManager.Now.AddHours(-1)));
        Until(() => Shows("MarkerCageBox/Alert"), seconds: 3);
        Assert.Equal(2, Find("MarkerCageBox").Get<KroxyTopPanelCageBox>()!.ParkPosition.X);
    }

    [WorldFact]
    public void A_park_event_keeps_its_exclamation_mark_until_it_is_asked_about()
    {
        Open();
        ZooEventsSO hunt = new(), quiz = new();
        List<ZooEventsSO> asked = [];
        // Disposing drops the listeners there are, so it must come before the test adds its own.
        KroxyTopPanelEvent.EventPressed.Dispose();   // no dialog in the way
        KroxyTopPanelEvent.EventPressed += asked.Add;

        KroxyParkSpecialEventsManager.EventSpecialEventActivated.FastInvoke(hunt, false);
        Assert.Equal("calls", LookOf("MarkerEvent"));
        Tap("MarkerEvent");
        // The flag tells whether the player has already asked about the event: false brings the
        // exclamation mark, true leaves the plain marker.
        KroxyParkSpecialEventsManager.EventSpecialEventActivated.FastInvoke(hunt, true);
        Assert.Equal("stays", LookOf("MarkerEvent"));

        KroxyParkSpecialEventsManager.EventSpecialEventDeactivated.FastInvoke(hunt);
        // The list at the end holds the hunt once, so this second tap must not have been reported.
        Tap("MarkerEvent");   // too late: it is on its way out
        Assert.Equal("gone", LookOf("MarkerEvent"));
        KroxyParkSpecialEventsManager.EventSpecialEventActivated.FastInvoke(quiz, false);
        Assert.Equal("calls", LookOf("MarkerEvent"));
        Assert.Equal([hunt], asked);
    }

    [WorldFact]
    public void The_gift_marker_stays_until_the_last_gift_is_collected()
    {
        Open();
        var gifts = new KroxyParkGiftsManager();
        // A successful load with no gifts in it must not bring up the marker.
        KroxyParkGiftsManager.EventLoadGiftsSuccess.FastInvoke(gifts);
        Assert.Equal("gone", LookOf("MarkerGift"));

        (gifts.NumGifts, gifts.HasNewGift) = (2, true);
        KroxyParkGiftsManager.EventLoadGiftsSuccess.FastInvoke(gifts);
        Assert.Equal("calls", LookOf("MarkerGift"));
        DialogParkGiftInfo.EventButtonClosePresse.FastInvoke();
        // Two gifts become one, and the marker stays; one becomes none, and it goes.
        foreach (string look in (string[])["stays", "gone"])
        {
            gifts.NumGifts--;
            KroxyParkGiftsManager.EventGiftCollected.FastInvoke(gifts, new());
            Assert.Equal(look, LookOf("MarkerGift"));
        }
    }

    /// <summary>
    /// Half a second lets the marker's own animation settle. The alert is asked about first,
    /// because a marker that shows both counts as calling.
    /// </summary>
    string LookOf(string marker)
    {
        Host.Run(0.5f);
        return Shows($"{marker}/Alert") ? "calls" : Shows($"{marker}/Look") ? "stays" : "gone";
    }
}
