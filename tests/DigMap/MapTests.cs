/*
 * Plays the dig site map from the park and checks which areas open, what entering them costs and
 * where the view ends up. A test shapes a SamplePark save first and then enters through OpenMap,
 * because the map takes its state from that save on arrival. Experience, visit counts and
 * completed lessons decide what is open, and several tests travel to the park and back to see what
 * is remembered. View and Map look up the live objects on each use, so they remain usable after
 * such a trip.
 */
namespace Kroxy.Tests.DigMap;

/// <summary>What is open on the map, what it costs, and how far one can look.</summary>
public sealed class MapTests : ParkTest
{
    static MapScrolling View => Only<MapScrolling>();
    static KroxyDigSiteSelector Map => Only<KroxyDigSiteSelector>();

    /// <summary>
    /// The fare to the beach is 15: 40 coins leave 25 despite the second tap, and 14 coins leave
    /// both place and purse unchanged.
    /// </summary>
    [WorldTheory]
    [InlineData(15, Place.DigSite, 0)]
    [InlineData(40, Place.DigSite, 25)]
    [InlineData(14, Place.DigSiteSelector, 14)]
    public void Two_taps_on_a_site_pay_once_and_a_short_purse_not_at_all(int coins, Place then, int left)
    {
        OpenMap(new SamplePark(xp: 0, coins, gems: 0));
        Tap("Area_beach/Site");
        Tap("Area_beach/Site");
        UntilArrival();
        Assert.Equal((then, left), (Places.Current, Shared.Coins.RealValue));
    }

    [WorldFact]
    public void A_lock_that_is_ready_takes_the_focus_opens_and_moves_the_clouds_on()
    {
        var park = new SamplePark(xp: 10, coins: 0, gems: 0);
        // With the meadow missing from the opened locations but enough experience for it, its lock
        // is ready to open on arrival.
        park.Save._Locations.Remove("meadow");
        // No time may pass here, since the button back to the park is checked while it is still
        // hidden by the opening.
        OpenMap(park, seconds: 0);
        Assert.False(Map._ButtonBackToPark.Visible);
        Host.Run(4);
        Assert.True(Map._ButtonBackToPark.Visible && Find("Area_meadow/Site/New").IsActive);
        Assert.Equal(Screen.Center.Y, Screen.PointOf(Find("Area_meadow")).Y, tolerance: 3);

        // Three long pulls drive the view past its limit, where it may overshoot by the extra drag
        // offset at most. Once released, it settles with the cloud line of the next lock at the
        // screen's edge.
        for (int pull = 0; pull < 3; pull++) Host.Drag(new(60, 1000), new(60, 100), 0.3f);
        Assert.InRange(View.Y, View.MaxPosY, View.MaxPosY + View._ExtraDragOffsetY);
        Host.Run(3);
        Assert.Equal(Screen.Height, Screen.PointOf(Find("Lock_jungle/CloudLine")).Y, tolerance: 3);

        // The mark for a new site lasts for one visit to the map, so a trip to the park and back
        // clears it.
        Travel(Place.Park);
        Travel(Place.DigSiteSelector);
        Assert.False(Find("Area_meadow/Site/New").IsActive);
    }

    [WorldFact]
    public void Stars_won_on_the_map_open_lock_and_mine_when_the_dialog_has_gone()
    {
        OpenMap(new SamplePark(xp: 12, coins: 0, gems: 0));
        Tap("TopPanel/XP");
        Host.Run(1);
        // Experience rises from 12 to 17 under an open dialog. Three seconds pass without any
        // opening, which shows that the map waits for the dialog to close.
        Shared.XP.Add(5, 5);
        Host.Run(3);
        Assert.False(Find("Area_jungle/Site").IsActive || Find("Area_meadow/Mine/Open").IsActive);
        Host.Press(Key.Escape);
        Host.Run(4);
        Assert.True(Find("Area_jungle/Site/Open").IsActive && Find("Area_meadow/Mine/Open").IsActive && KroxyGameInput.IsActive);
        Assert.Equal("portal", Map.LowestLock!._UnlockLocation._ID);
    }

    [WorldFact]
    public void A_mine_that_opens_later_than_its_area_is_announced_and_takes_the_focus()
    {
        var park = new SamplePark(xp: 10, coins: 0, gems: 0);
        park.Save._Locations.Remove("meadow");
        OpenMap(park, seconds: 4);
        Assert.True(Find("Area_meadow/Mine/Locked").IsActive);
        Travel(Place.Park);
        var marker = Only<KroxyParkCellObject_Vehicle>()._NewLocationMarker;
        // The mine needs visits as well as experience. With two visits each to beach and lagoon in
        // place, 12 experience is still too little and 13 brings up the marker.
        foreach (string seen in (string[])["beach", "lagoon"]) SaveGame.File._LocationVisitCounter.Set(seen, 2);
        Shared.XP.Add(2, 2);
        Assert.False(marker.IsActiveSelf);
        Shared.XP.Add(1, 1);
        Assert.True(marker.IsActiveSelf);

        Travel(Place.DigSiteSelector);
        Host.Run(4);
        Assert.True(Find("Area_meadow/Mine/New").IsActive && Find("Area_meadow/Parking/Car").IsActive);
        // Having seen the mine on the map is enough to put out the marker in the park.
        Travel(Place.Park);
        Assert.False(marker.IsActiveSelf);
    }

    [WorldFact]
    public void A_mine_is_paid_once_and_the_way_back_ends_at_the_garage()
    {
        var park = new SamplePark(xp: 13, coins: 2000, gems: 0) { Save = { SelectedLocationID = "meadow" } };
        park.Save._LocationVisitCounter.Set("mine_meadow", 2);
        OpenMap(park);
        var mine = Find("Area_meadow/Mine").Get<KroxyDigSiteSelector_LocationSpecial>()!;
        // The price is read before the taps, and the mine must take it once although it is tapped
        // twice. The visit counter likewise goes from 2 to 3, not 4.
        int left = 2000 - mine.Location.GetPrice();
        Tap("Area_meadow/Mine");
        Tap("Area_meadow/Mine");
        UntilArrival();
        Assert.Equal((Place.SpecialDigSite, left), (Places.Current, Shared.Coins.RealValue));
        Assert.Equal(("mine_meadow", 3), (SaveGame.File.SelectedLocationID, mine.NumLocationVisited));

        Travel(Place.Park);
        // Cell -1 is the garage, where the view lands after a trip to a mine or the portal.
        Assert.Equal((-1, left), (Eye.ParkPosition.X, Shared.Coins.RealValue));
    }

    [WorldFact]
    public void The_portal_marks_a_wanted_species_and_is_remembered_once_its_island_is_entered()
    {
        var park = new SamplePark(xp: 20, coins: 50, gems: 0) { Save = { SelectedLocationID = "jungle" } };
        OpenMap(park);
        var portal = Find("Area_portal/Site").Get<KroxyDigSiteSelector_LocationPortal>()!;
        Assert.False(portal.IsAchievementLocation);
        // The portal counts as wanted while it is active, until its target is set to 7. Setting
        // the values directly avoids waiting for them to change.
        portal._PortalActive.Value = true;
        Assert.True(portal.IsAchievementLocation);
        portal._PortalTarget.Value = 7;
        Assert.False(portal.IsAchievementLocation);

        Travel(Place.MultidigLocal);
        Assert.Equal(("portal", 50), (SaveGame.File.SelectedLocationID, Shared.Coins.RealValue));
        Travel(Place.Park);
        Assert.Equal(-1, Eye.ParkPosition.X);
        Assert.True(Find("ButtonGo").IsActive);
    }

    /// <summary>
    /// The limit is the beach's fare of 15: whoever can pay it is kept on the map, and whoever has
    /// 14 may go back.
    /// </summary>
    [WorldTheory]
    [InlineData(15, Place.DigSiteSelector)]
    [InlineData(14, Place.Park)]
    public void Before_the_second_lesson_only_a_player_without_the_fare_may_turn_back(int coins, Place then)
    {
        var park = new SamplePark(xp: 0, coins, gems: 0);
        park.Save._TutorialCompleted.RemoveAll(lesson => lesson is "AchievementButton" or "SecondGo");
        OpenMap(park);
        Host.Press(Key.Escape);
        UntilArrival();
        Assert.Equal(then, Places.Current);
    }

    [WorldFact]
    public void The_explorer_is_found_once_and_a_held_sign_shows_its_skeleton()
    {
        EnterPark(new SamplePark(xp: 0, coins: 0, gems: 0));
        // The slot must be chosen before travelling, so that the map finds the explorer's place
        // when it is set up.
        LiveEventsContent.ExplorerSlot.Value = LiveEventsContent.ExplorerMapSlots[0];
        int finds = 0;
        KroxyDigSiteSelector_TobbelSlot.EventTobbelPressed += _ => finds++;
        Travel(Place.DigSiteSelector);
        Host.Run(2);

        // The pointer is held down here, not tapped. The skeleton exists and the view ignores
        // input until the release.
        Input.Press(Screen.PointOf(Find("Area_beach/Sign2")));
        Host.Run(0.5f);
        Assert.True(Find("SkeletonDino1 (copy)").IsActive && !View.TakesInput);
        Input.Release(Input.Pointer.Position);
        Host.Run(0.5f);
        Assert.True(Scenes.Find("SkeletonDino1 (copy)") is null && View.TakesInput);

        Tap("Hideout0");
        Tap("Hideout0");
        Assert.Equal(1, finds);
    }

    /// <summary>
    /// Gives the map time to finish its opening moves; pass 0 to look at it before they run.
    /// </summary>
    void OpenMap(SamplePark park, float seconds = 2)
    {
        EnterPark(park);
        Travel(Place.DigSiteSelector);
        Host.Run(seconds);
    }
}
