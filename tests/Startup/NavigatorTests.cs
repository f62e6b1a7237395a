/*
 * Checks journeys between the park and the other screens through the real scene loading. The
 * constructor opens the park from a seeded save and starts noting finished fades in m_vNews. A
 * test then sets off by a tap, an event or a direct call to KroxyParkFader, and hands over to
 * ExpectAt, which waits for the arrival and compares loaded scenes, curtain, input and music with
 * what the place demands. ExpectNewsOf compares the whole of m_vNews, so a test that uses it in a
 * loop must empty the list before setting off.
 */
namespace Kroxy.Tests.Startup;

/// <summary>Journeys from a grown park.</summary>
public sealed class NavigatorTests : ParkTest
{
    /// <summary>
    /// Finished fades in the order they were raised, written as "in" or "out" and the journey, such
    /// as "in ParkToArena". It grows over the whole test, so later checks either clear it or look
    /// at its tail.
    /// </summary>
    readonly List<string> m_vNews = [];

    public NavigatorTests()
    {
        // The save has to lie ready before the park scene opens, since the park is set up from it.
        SampleSaves.Seed("sample-grown");
        Opening.Scene(KroxyParkManager.SceneName);
        Until(() => Park.InitCompleted);
        Host.Run(0.5f);
        Loader.EventLoaderCompleted.FastInvoke();   // starts the music
        // Subscribed after the park has settled, so fades that finished during the opening are not
        // in the list.
        KroxyParkFader.EventFadeInCompleted += journey => m_vNews.Add($"in {journey}");
        KroxyParkFader.EventFadeOutCompleted += journey => m_vNews.Add($"out {journey}");
    }

    /// <summary>
    /// Joins the names of the audible music clips. Two tracks at once give a text such as "dig and
    /// park", which equals no name from MusicAt, so a track that fails to fade out makes ExpectAt
    /// fail.
    /// </summary>
    static string Music => string.Join(" and ", Speakers.Voices
        .Where(voice => voice.Volume > 0 && voice.Clip.Address.StartsWith("music/")).Select(voice => voice.Clip.Name));

    /// <summary>
    /// Also finds inactive objects, takes the first of several and throws if there is none.
    /// </summary>
    static T The<T>() where T : Component => Scenes.FindAll<T>(includeInactive: true)[0];
    /// <summary>
    /// Except works on sets: it removes the two permanent scenes and would also merge two loaded
    /// scenes of the same name into one entry. The loading order is kept, and ExpectAt relies on
    /// it.
    /// </summary>
    static string[] LoadedPlaces => [.. Scenes.Loaded.Select(scene => scene.Name).Except(["System", "Common"])];

    [WorldFact]
    public void A_scene_entered_from_the_map_may_choose_where_the_iris_opens()
    {
        // The replaced scene does nothing but set the position while it is being built. If the
        // journey wrote its own position after loading, the last assertion would find that one
        // instead of (100, 200).
        Scenes.ReplaceBuilder(Place.SpecialDigSite.SceneName, _ => Shared.CircleScreenPos.Value = new(100, 200));
        Travel(Place.DigSiteSelector);
        Travel(Place.SpecialDigSite);
        Assert.Equal(new(100, 200), Shared.CircleScreenPos.Value);
    }

    [WorldFact]
    public void Every_door_leads_to_its_screen_and_back()
    {
        // The place is read from the object's name without its first four characters, so the rest
        // must match a member of Place exactly or Enum.Parse throws. The list is finished before
        // the first journey and holds plain values, so it does not depend on door objects
        // outliving the park.
        var doors = Scenes.FindAll<KroxyParkCellObject>(includeInactive: true)
            .Where(door => door is KroxyParkCellObject_Minigame or KroxyParkCellObject_DinoBestiary)
            .Select(door => (door.Cell.ParkPosition, door.Object.Name, Enum.Parse<Place>(door.Object.Name[4..]))).ToList();
        foreach (var (position, name, place) in doors)
        {
            Eye.MoveToParkCellNow(position);
            m_vNews.Clear();
            Tap($"{name}/Board");
            ExpectAt(place);
            // The two mines are left through the crate and the pause dialog, the other screens by
            // their own back button.
            bool isMine = place is Place.Superminer or Place.Superdrill;
            Tap(isMine ? "ButtonCrate" : $"Screen{place}/ButtonBack");
            if (isMine)
            {
                UntilDialog(nameof(DialogDungeonPause));
                Host.Run(1);
                Tap("DialogDungeonPause/ButtonPark");
            }
            ExpectAt(Place.Park);

            // The way back must end at the door that was used, not at the place where the park
            // opens.
            Assert.Equal(position, Eye.ParkPosition);
            ExpectNewsOf(place);
        }

        // Leaves from a cell other than the gate and returns by way of two screens, so the
        // position must survive a journey that does not touch the park.
        Eye.MoveToParkCellNow(new(-1));
        Tap("ButtonGo");
        ExpectAt(Place.DigSiteSelector);
        KroxyParkFader.GoTo(Place.MultidigLocal);
        ExpectAt(Place.MultidigLocal);
        KroxyParkFader.GoTo(Place.Park);
        ExpectAt(Place.Park);
        Assert.Equal(new(-1), Eye.ParkPosition);
    }

    [WorldFact]
    public void Every_event_that_sets_off_leads_there_and_back()
    {
        // A method group such as The<KroxyParkCellObject_Vehicle>().OnButtonClick looks up its
        // object now, while the list is built, and keeps it. These entries therefore have to run
        // while that park still stands. The lambdas look theirs up when called, which the ways
        // back need because their screens are not loaded yet. Two events may lead to one place, as
        // with Incubator and Multiplayer.
        List<(Place Place, Action Go, Action Back)> ways =
        [
            (Place.DigSiteSelector, The<KroxyParkCellObject_Vehicle>().OnButtonClick,
                () => Only<KroxyDigSiteSelector_ButtonBack>().OnPointerClick()),
            (Place.Collectables, () => KroxyParkCellObject_Collectables.EventPressed.FastInvoke(),
                () => KroxyCollectablesPage.EventButtonBackPressed.FastInvoke()),
            (Place.DinoBestiary, () => KroxyParkCellObject_DinoBestiary.EventPressed.FastInvoke(null!),
                () => KroxyDinoBestiaryPage.EventButtonBackPressed.FastInvoke()),
            (Place.Expeditions, The<KroxyParkCellObject_Expedition>().OnButtonClick, () => Only<KroxyExpeditionPage>().Close()),
            (Place.Reconstruction, The<KroxyParkCellObject_Crate>().OnPointerClick,
                () => Only<KroxyReconstructionPage>().onBackButton()),
            (Place.Incubator, () => KroxyParkCellObject_Incubator.EventPressed.FastInvoke(),
                () => KroxyIncubatorPage.EventButtonBackPressed.FastInvoke()),
            (Place.Incubator, () => KroxyParkCellObject_Egg.EventAnimCollectCompleted.FastInvoke(null!),
                () => KroxyIncubatorPage.EventButtonBackPressed.FastInvoke()),
            (Place.Multidig, () => DialogMultiDig.EventStartMultidig.FastInvoke(),
                () => DialogMultidigExit.EventButtonReturnToParkPressed.FastInvoke()),
            (Place.SpectatorPark, () => KroxyParkFader.GoTo(Place.SpectatorPark),
                () => UISpectatorManager.EventButtonBackPressed.FastInvoke()),

            (Place.Arena, () => DialogSelectBattleArena.EventButtonGoToBattleArenaPressed.FastInvoke(null!),
                () => ArenaButtonBackToPark.EventButtonPressed.FastInvoke()),
            (Place.Multiplayer, () => KroxyParkCellObject_ArenaMultiplayer.EventPressed.FastInvoke(new(default)),
                () => ArenaNetworkButtonBackToPark.EventButtonPressed.FastInvoke()),
            (Place.Multiplayer, () => DialogTournamentInfo.EventButtonJoinPressed.FastInvoke(),
                () => ArenaNetworkButtonBackToPark.EventButtonPressed.FastInvoke()),
            (Place.PhotoBooth, () => KroxyParkCellObject_PhotoBooth.EventPressed.FastInvoke(null!),
                () => PhotoBoothButtonBack.EventButtonPressed.FastInvoke()),
            (Place.Lottery, () => KroxyParkCellObject_Lottery.EventButtonPressed.FastInvoke(null!),
                () => LotteryButtonBackToPark.EventButtonPressed.FastInvoke()),
            (Place.DinoLair, () => Park.GetAllCages()[0].OnButtonLairPressed(),
                () => DinoHomeButtonBack.EventButtonPressed.FastInvoke()),
            (Place.MinigameCorrectDinoShadow, () => DialogParkSpecialEvent.EventButtonClosePressed.FastInvoke(
                Economy.All<ZooEventsSO>().First(running => running.HasMinigame)), () => KroxyParkFader.GoTo(Place.Park)),
        ];
        foreach (var (place, go, back) in ways)
        {
            m_vNews.Clear();
            go();
            ExpectAt(place);
            // Dialogs that greet the player are put away before the way back is taken. The copy by
            // ToList keeps the loop intact when hiding one changes the list of open dialogs.
            foreach (var greeting in DialogManager.singleton.OpenedDialogs.ToList()) greeting.HideDialogNow();
            back();
            ExpectAt(Place.Park);
            ExpectNewsOf(place);
        }
    }

    [WorldFact]
    public void A_door_out_of_sight_fades_to_black_instead_of_closing_an_iris_on_it()
    {
        var door = Scenes.FindAll<KroxyParkCellObject_Minigame>(includeInactive: true)
            .First(door => door._Destination == Place.Superminer);
        // The eye has not been moved to this door, unlike in the test of the doors. Underway is
        // read straight after the click, because it is null again once the journey is over.
        door.OnButtonClick();
        Assert.Equal(Fade.Black, KroxyParkFader.Underway!.Fade);
        ExpectAt(Place.Superminer);
    }

    [WorldFact]
    public void Neither_a_dialog_nor_the_mentor_gives_input_back_during_a_journey()
    {
        KroxyParkFader.GoTo(Place.DigSiteSelector);
        // Opened in the middle of the journey. Hiding it and calling the mentor are both moments
        // at which input could be handed back too early, so input is checked around them, and
        // comes back after the journey.
        var dialog = DialogManager.singleton.ShowDialog("DialogExitGame")!;
        Host.Run(0.5f);
        Assert.False(KroxyGameInput.IsActive);
        DialogManager.singleton.HideDialog(dialog);
        DialogManager.ShowMentor("ID_PARK_NAME");
        Assert.False(KroxyGameInput.IsActive);
        Until(() => KroxyParkFader.Underway is null && KroxyGameInput.IsActive, 10);
    }

    [WorldFact]
    public void Whoever_waits_in_the_dark_gets_an_egg_to_look_at()
    {
        var curtain = Only<Curtain>();
        curtain.Choose(Fade.Black);
        // Shuts at once, so the dark begins here. The egg is missing after 0.4 seconds and there
        // after 0.8, so its delay lies in between and short journeys do not show it.
        curtain.CloseNow();
        Host.Run(0.4f);
        Assert.False(curtain._Egg.Object.IsActive);
        Host.Run(0.4f);
        Assert.True(curtain._Egg.Object.IsActive);
        curtain.Open(0.2f);
        Host.Run(0.4f);
        Assert.False(curtain._Egg.Object.IsActive);
    }

    [WorldFact]
    public void A_second_request_is_refused_or_waits_until_it_can_be_met()
    {
        // The result tells whether a request was accepted. While the way to the Incubator is
        // underway, the same place and another place are refused, but the cage construction is
        // accepted and waits for the park.
        Assert.True(KroxyParkFader.GoTo(Place.Incubator));
        Assert.False(KroxyParkFader.GoTo(Place.Incubator));
        Assert.False(KroxyParkFader.GoTo(Place.Arena));
        Assert.True(KroxyParkFader.Go(Journeys.CageConstruction));
        ExpectAt(Place.Incubator);
        // Two entries are the fades of the way there, which proves that the waiting journey has
        // not started on the Incubator.
        Assert.Equal(2, m_vNews.Count);

        KroxyParkFader.GoTo(Place.Park);
        ExpectAt(Place.Park);
        // Entries 0 and 1 are the way there, 2 and 3 the way back, so the journey that waited
        // begins at 4.
        Assert.Equal(["in CageConstruction", "out CageConstruction"], m_vNews[4..]);

        // A fast travel stays in the park, so a journey to a screen may queue behind it. Asking
        // for that screen again is refused even with different luggage.
        KroxyParkFader.Go(Journeys.FastTravel);
        Assert.True(KroxyParkFader.GoTo(Place.DinoBestiary));
        Assert.False(KroxyParkFader.GoTo(Place.DinoBestiary, luggage: new TotemNews()), "It is the same way.");
    }

    [WorldTheory]
    [InlineData(Place.Arena)]
    [InlineData(Place.Incubator)]
    public void A_screen_that_cannot_be_loaded_leads_back_to_the_park(Place place)
    {
        // The exception is thrown while the scene is built, in the middle of the journey. ExpectAt
        // then demands a complete return, with light, input and music, not merely the park scene.
        Scenes.ReplaceBuilder(place.SceneName, _ => throw new InvalidOperationException("No scenery"));
        KroxyParkFader.GoTo(place);
        ExpectAt(Place.Park);
        ExpectError("No scenery");
    }

    [WorldFact]
    public void A_park_that_cannot_be_loaded_leads_to_the_loading_screen()
    {
        // The Arena takes the place of the park, so the way back has to build the park scene anew
        // and meets the builder that throws.
        KroxyParkFader.GoTo(Place.Arena);
        ExpectAt(Place.Arena);
        // An empty loading screen does nothing by itself, so the test can find it standing there.
        Scenes.ReplaceBuilder(Loader.SceneName, _ => { });
        Scenes.ReplaceBuilder(KroxyParkManager.SceneName, _ => throw new InvalidOperationException("No scenery"));
        KroxyParkFader.GoTo(Place.Park);
        Until(() => Scenes.IsLoaded(Loader.SceneName) && KroxyGameInput.IsActive, 5);
        ExpectError("No scenery");
    }

    [WorldFact]
    public void Escape_travels_to_the_gate_and_there_offers_to_save_and_quit()
    {
        Eye.MoveToParkCellNow(new(-10));
        Host.Press(Key.Escape);
        // Read directly after the key press, while the journey from cell -10 to the gate at 0 is
        // still underway.
        Assert.Same(Journeys.FastTravel, KroxyParkFader.Underway);
        ExpectAt(Place.Park);
        Assert.Equal(new(0), Eye.ParkPosition);

        Host.Press(Key.Escape);
        Host.Run(1);
        string before = SaveGame.GetSaveData();
        // Changes the state after the copy was taken. The stored data can differ at the end only
        // if quitting has saved.
        Shared.Coins.Add(777, 0);
        Tap("DialogExitGame/ButtonYes");
        Until(() => App.WantsToQuit, 2);
        Assert.NotEqual(before, SaveGame.GetSaveData());
    }

    [WorldFact]
    public void A_rebuilt_dinosaur_comes_home_behind_a_white_fade_and_the_next_is_dark_again()
    {
        KroxyParkFader.GoTo(Place.Reconstruction);
        ExpectAt(Place.Reconstruction);
        // The curtain uses this one image for both colours, which is why the colour has to be set
        // again for the next journey.
        var (cage, sheet) = (Park.GetCage(1)!, Only<Curtain>()._BlackImage);
        var dino = cage.SaveData.CreateDino(cage.SaveData._DinoID!, level: 1);

        KroxyReconstructionPage.EventDinoCompleted.FastInvoke(false, cage.DinoData, dino);
        Assert.Equal(Color.White, sheet.Color);
        // The eye must be free as well, since it is still led to the cage after the fade.
        Until(() => KroxyParkFader.Underway is null && KroxyGameInput.IsActive && Eye.IsFree);

        ExpectAt(Place.Park);
        Assert.Equal(cage.ParkPosition, Eye.ParkPosition);
        Assert.NotNull(Stored.FindZooDino(dino._GUID));
        KroxyParkFader.GoTo(Place.Incubator);
        Assert.Equal(Palette.Night, sheet.Color);
    }

    [WorldFact]
    public void Digging_again_lays_out_a_fresh_site_and_starting_the_puzzle_keeps_its_scene()
    {
        Tour(Place.DigSiteSelector, Place.DigSite);
        // Scenes are compared by identity: digging again must give another scene object, while
        // PuzzleStart further down must keep the same one although it fades in and out too.
        var site = Scenes.Active;
        Tour(Place.DigSite);
        Assert.NotSame(site, Scenes.Active);
        Assert.Equal(["in DigSiteToDigSite", "out DigSiteToDigSite"], m_vNews[^2..]);

        Tour(Place.Park, Place.Puzzle);
        var puzzle = Scenes.Active;
        KroxyParkFader.Go(Journeys.PuzzleStart);
        ExpectAt(Place.Puzzle);
        Assert.Same(puzzle, Scenes.Active);
        Assert.Equal(["in PuzzleStart", "out PuzzleStart"], m_vNews[^2..]);
    }

    [WorldFact]
    public void A_friends_park_can_be_crossed_by_fast_travel()
    {
        Tour(Place.SpectatorPark);
        Eye.FastTravelTo(8);
        ExpectAt(Place.SpectatorPark);
        // ExpectAt does not look at the eye, so its arrival at cell 8 is awaited separately.
        Until(() => Eye.ParkPosition == new GridPoint(8), 3);
    }

    [WorldFact]
    public void The_lair_is_told_who_lives_in_the_cage_and_leads_back_to_it()
    {
        Eye.MoveToParkCellNow(new(1));
        Host.Run(1);
        var cage = Park.GetCell<KroxyParkCell_Cage>(new(1))!;
        // Noted before leaving, to be compared with the shared values that the lair reads.
        var (first, count) = (cage.GetDinoActive(0)!.GUID, cage.NumDinosActive);
        cage.OnButtonLairPressed();
        ExpectAt(Place.DinoLair);
        Assert.Equal((first, count), (Shared.DinoLairDinoGUID.Value, Shared.DinoLairCageDinosGUID.Count));

        Host.Press(Key.Escape);
        ExpectAt(Place.Park);
        Assert.Equal(new(1), Eye.ParkPosition);
    }

    /// <summary>Everybody has been told once of each part of the way there and back.</summary>
    void ExpectNewsOf(Place place) =>
        Assert.Equal([$"in ParkTo{place}", $"out ParkTo{place}", $"in {place}ToPark", $"out {place}ToPark"], m_vNews);

    void Tour(params Place[] places)
    {
        foreach (var place in places)
        {
            // A refused request fails here at once instead of as a timeout in ExpectAt.
            Assert.True(KroxyParkFader.GoTo(place));
            ExpectAt(place);
        }
    }

    /// <summary>
    /// Waits for the scene first, then gives the curtain and the music time to finish, then waits
    /// for input. Checking earlier would meet two tracks or a half-open curtain.
    /// </summary>
    void ExpectAt(Place place)
    {
        UntilIn(place);
        Host.Run(1.5f);
        Until(() => KroxyGameInput.IsActive, what: $"{place} takes input");   // some screens first show the player round
        // The park stays loaded beneath some screens and has to come first, because the comparison
        // minds the order. For such a screen the result is the park scene followed by its own.
        string[] below = place.LiesOverPark || place == Place.SpectatorPark ? [KroxyParkManager.SceneName] : [];
        Assert.Equal([.. below, place.SceneName], LoadedPlaces);
        Assert.True(The<Curtain>().IsOpen, $"{place} is in the dark.");
        // Where the park is replaced there is none to ask. Elsewhere it must rest under a screen
        // that lies over it, and run otherwise.
        if (!place.ReplacesPark) Assert.Equal(!place.LiesOverPark, Park.IsParkEnabled);
        Assert.Equal(MusicAt(place), Music);
    }

    /// <summary>
    /// The named places come before the HasTune arm and so keep their own track even if they have a
    /// tune; whatever is left plays the park's music.
    /// </summary>
    static string MusicAt(Place place) => place switch
    {
        Place.DigSite or Place.Multidig or Place.MultidigLocal => "dig",
        Place.SpecialDigSite or Place.Superminer or Place.Superdrill => "mine",
        Place.Arena or Place.Multiplayer => "arena_prepare",
        Place.Lottery or Place.DinoLair => "dress_up",
        _ when place.HasTune => "minigame",
        _ => "park",
    };
}
