/*
 * Prepares parks in which a seasonal guest is due, taps on it as a player would and checks the
 * saved rewards. Festive supplies the park, InPark looks for a guest and TapTwice taps before the
 * first tap's effects can settle. Remote settings choose the season, and trips to another place
 * rebuild the park to show what is remembered. Rewards are read from the save first; the counters
 * on the screen catch up later.
 */
[assembly: ChangingLabel("DialogSanta/.*/Message", "ID_SANTA_([0-9]|ENOUGH|END)")]
[assembly: ChangingLabel("DialogParkSpecialEvent/.*/Message", "ID_EVENT_.*")]

namespace Kroxy.Tests.LiveEvents;

/// <summary>The explorer, Santa and the birthday cake come when they are due, and pay once.</summary>
public sealed class GuestTests : ParkTest
{
    /// <summary>
    /// Coins and gems start at zero, so the amounts saved later are the rewards themselves.
    /// </summary>
    static SamplePark Festive(int xp = 14)
    {
        var park = LiveEventsContent.Festive(new SamplePark(xp, coins: 0, gems: 0) { Save = { _BankLevel = 5 } });
        park.Cage(eDinoID.Dino5, 2);
        return park;
    }

    /// <summary>
    /// Includes what is switched off, since Santa can be present but inactive; null means that
    /// there is none at all.
    /// </summary>
    static T? InPark<T>() where T : class => Park.Object.GetInChildren<T>(includeInactive: true);

    /// <summary>
    /// The thing must stand in a park cell, and the view goes there before its point on the screen
    /// is taken. No step runs between the taps, so a reward that can be taken twice would show.
    /// </summary>
    void TapTwice(SceneObject thing)
    {
        Eye.MoveToParkCellNow(thing.GetInParents<KroxyParkCell>()!.ParkPosition);
        Host.Step(2);
        var point = Screen.PointOf(thing) + new Vector2(0, 40);
        Host.Tap(point);
        Host.Tap(point);
    }

    [WorldTheory]
    [InlineData(12, 2, true)]
    [InlineData(12, 1, false)]
    [InlineData(11, 9, false)]
    public void The_explorer_hides_from_twelve_stars_on_and_two_days_after_a_find(int xp, int daysSinceFind, bool hides)
    {
        var park = Festive(xp);
        // With 12 stars, a find two days ago lets him hide and one from yesterday does not; with
        // 11 stars even nine days are not enough.
        park.Save._TobbelDay = KroxyParkTobbelManager.Today - daysSinceFind;
        EnterPark(park);
        Assert.Equal(hides, LiveEventsContent.ExplorerSlot.Value != "");
    }

    [WorldTheory]
    [InlineData(false, "DialogEventTobbelCompleted", 20, 0)]
    [InlineData(true, "DialogEventTobbelPressed", 0, 9)]
    public void The_tenth_place_that_he_is_found_in_ends_the_hunt(bool onePlaceTwice, string dialog, int gems, int visited)
    {
        var park = Festive();
        // Repeating a place leaves eight different ones among the nine visited. The new find makes
        // nine, so the hunt goes on without gems; with nine different ones it is the tenth, which
        // pays 20 and empties the list.
        if (onePlaceTwice) park.Save.m_vTobbelVisitedSlots[7] = park.Save.m_vTobbelVisitedSlots[8];
        EnterPark(park);
        TapTwice(Find("Explorer (copy)"));
        // Read straight after the taps: the gems are saved before the dialog is up, so closing the
        // game there would not lose them.
        Assert.Equal((gems, visited), (Stored._BillsNo, Stored.m_vTobbelVisitedSlots.Count));
        UntilDialog(dialog);
        Host.Press(Key.Escape);
        Host.Run(4);
        Assert.Equal(gems, Shared.Gems.CounterValue);

        // The trip rebuilds the park, which must not bring him back after the find.
        Travel(Place.DinoBestiary);
        Travel(Place.Park);
        Assert.Null(Scenes.Find("Explorer (copy)"));
    }

    [WorldFact]
    public void A_find_on_the_map_counts_too()
    {
        EnterPark(new SamplePark(xp: 0, coins: 0, gems: 0));
        // Puts him in a place on the map and keeps its name, to compare with the one that is
        // saved.
        string hideout = LiveEventsContent.ExplorerSlot.Value = LiveEventsContent.ExplorerMapSlots[0];
        Travel(Place.DigSiteSelector);
        Host.Tap(Screen.PointOf(Find("Explorer (copy)")) + new Vector2(-10, 30));
        UntilDialog("DialogEventTobbelPressed");
        Assert.Equal([hideout], Stored.m_vTobbelVisitedSlots);
    }

    [WorldTheory]
    [InlineData("Winter2020", true, false)]
    [InlineData("Halloween2020", false, true)]
    [InlineData("Summer", false, false)]
    public void Ornaments_and_Santa_keep_to_their_season(string season, bool winter, bool pumpkins)
    {
        // With two dollar signs only double braces insert a value, so the outer ones stay as JSON:
        // {"Summer": true}.
        RemoteSettings.Apply($$"""{"{{season}}": true}""");
        EnterPark(Festive());
        Host.Run(7);
        // Flakes, an active Santa and a present go together; a season that is neither of the two
        // brings none of them, nor a pumpkin.
        Assert.Equal((winter, winter, winter, pumpkins), (Scenes.Find("Flakes") is { IsActive: true },
            InPark<KroxyHumanSanta>()!.Object.IsActiveSelf, InPark<XMasGift>() is not null, Scenes.Find("pumpkin") is not null));
    }

    [WorldFact]
    public void Decorations_come_down_at_the_start_and_at_new_settings_unless_winter_lets_them_stay()
    {
        EnterPark();
        // Of the three, only the winter with random choice may keep its ornament through the
        // start.
        Halloween[] seasons = [new Halloween(), new Winter(), new Winter { _UseRandom = true }];
        foreach (var season in seasons)
        {
            (season._TutorialIntro, season._Items) = (Park._TutorialIntro, [Park.Object.Add("Ornament")]);
            Park.Object.Add(season);
        }
        Host.Step();
        Assert.Equal([false, false, true], seasons.Select(season => season._Items[0].IsActive));

        // The ornament is put up again by hand, so its disappearance is due to the new settings,
        // even though they name its own season.
        seasons[0]._Items[0].SetActive(true);
        RemoteSettings.Apply("""{"Halloween2020": true}""");
        Assert.False(seasons[0]._Items[0].IsActive);
    }

    [WorldFact]
    public void Santas_present_waits_where_he_left_it_and_pays_once()
    {
        RemoteSettings.Apply("""{"Winter2020": true}""");
        EnterPark(Festive());
        Until(() => InPark<XMasGift>() is not null);
        // The path tells where the present hangs in the scene. The object itself cannot be
        // compared, because the trip rebuilds the park.
        string place = InPark<XMasGift>()!.Object.Path;
        Travel(Place.Arena);
        Travel(Place.Park);
        Assert.Equal(place, InPark<XMasGift>()!.Object.Path);

        TapTwice(InPark<XMasGift>()!.Object);
        int likes = Shared.Likes.RealValue;
        // The present holds either coins or gems, not both, and which one varies. With 7 likes the
        // coins would be 70, 105 or 140.
        Assert.Contains((Stored._CoinsNo, Stored._BillsNo),
            ((int, int)[])[(10 * likes, 0), (15 * likes, 0), (20 * likes, 0), (0, 3), (0, 5), (0, 8)]);
        Host.Run(4);
        Assert.Equal((Stored._CoinsNo, Stored._BillsNo), (Shared.Coins.CounterValue, Shared.Gems.CounterValue));
        Assert.Null(InPark<XMasGift>());

        Assert.False(SantaVisit.IsGiftDue);
        Time.Device.Advance(TimeSpan.FromHours(12));
        Host.Run(1);
        Assert.True(SantaVisit.IsGiftDue);
    }

    [WorldFact]
    public void Santa_takes_the_candies_of_one_level_and_keeps_the_change()
    {
        EnterPark(Festive());
        for (int visit = 0; visit < 2; visit++)
        {
            // The first visit has 7 candies for a price of 5, which leaves 2, gives 5 gems and
            // raises the level to 1. The second finds 2 of the 10 now needed and changes none of
            // these.
            LiveEventsRoutes.Santa.Open<DialogSanta>(it => it.InitDialog());
            UntilDialog("DialogSanta");
            var dialog = Find("DialogSanta").Get<DialogSanta>()!;
            var (progress, text) = visit == 0 ? ("7/5", "ID_SANTA_ENOUGH") : ("2/10", "ID_SANTA_2");
            Assert.Equal((progress, LocalizationManager.singleton[text]),
                (dialog._Progress.Value, dialog._Description.Value));
            // The second press follows at once and must not take another 5 candies or pay again.
            Host.Press(Key.Escape);
            Host.Press(Key.Escape);
            Host.Run(1);
            Assert.Equal((2, 5, 1, visit == 1),
                (Shared.Candy.RealValue, Stored._BillsNo, Stored.SantaLevel2020, SaveGame.File._SantaInProgress2020));
            if (DialogManager.singleton.NumOpenedDialogs > 0) Host.Press(Key.Escape);
        }
    }

    [WorldTheory]
    [InlineData(1, 9, true)]
    [InlineData(1, 8, false)]
    [InlineData(2, 9, false)]
    public void The_cake_comes_in_its_year_and_has_gems_once(int year, int xp, bool comes)
    {
        RemoteSettings.Apply($$"""{"AnniversaryYear": {{year}}}""");
        EnterPark(Festive(xp));
        Host.Run(4);
        Assert.Equal(comes, InPark<SpecialEventAnniversaryPlayer>() is not null);
        if (!comes) return;

        Travel(Place.Arena);
        Travel(Place.Park);
        // Looked up only after the return, since the cake from before the trip belongs to the old
        // park.
        var cake = InPark<SpecialEventAnniversaryPlayer>()!;
        TapTwice(cake._InOutCake.Object);
        UntilDialog("DialogAnniversary");
        Tap("ButtonCollect");
        Tap("ButtonCollect");
        Host.Run(1);
        // After two taps on the button, the cake is tapped again: the gems stay at 20 and no
        // dialog opens.
        TapTwice(cake._InOutCake.Object);
        Host.Run(1);
        Assert.Equal((20, 1, 0), (Stored._BillsNo, Stored._AnniversaryCollected, DialogManager.singleton.NumOpenedDialogs));
    }
}
