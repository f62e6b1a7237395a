/*
 * Plays the tutorials as a newcomer would and disturbs them on the way with restarts, stray taps,
 * odd window sizes and an empty purse. Play is the engine: it asks the Newcomer for the next move,
 * writes it in the diary and makes it, until a goal is met. The first time that a step comes up, a
 * test can put its own action in place of the move. AssertHeard then searches the diary for the
 * mentor's words, so it has to follow Play. Tests of later lessons start from a sample park whose
 * list of completed tutorials they adjust before booting.
 */
using Kroxy.Tests.Keeper;
using static Kroxy.Mentor.KroxyTutorialSO;

namespace Kroxy.Tests.Tutorials;

/// <summary>From the title to the open museum on a new profile: whatever happens at a step, the next one comes.</summary>
public sealed class FirstHourTests : GameTest
{
    /// <summary>
    /// Seconds without a move: after 4 the player may wander, and after 20 Play gives up.
    /// </summary>
    const float Patience = 4, MostWaiting = 20;
    /// <summary>
    /// Catches a player who keeps moving without getting anywhere. It counts the diary's lines,
    /// which add up over all calls of Play in a test.
    /// </summary>
    const int MostMoves = 1500;

    /// <summary>
    /// The first six are also checked for their order; the last three just have to be done in the
    /// end.
    /// </summary>
    static readonly eTutorialID[] FirstHour =
    [
        eTutorialID.Intro, eTutorialID.VeloBox, eTutorialID.TicketBooth, eTutorialID.AchievementButton, eTutorialID.SecondGo,
        eTutorialID.RebuildPark, eTutorialID.ConnectDinos, eTutorialID.FirstAchievement, eTutorialID.FirstItem,
    ];

    readonly List<string> m_vDiary = [];

    /// <summary>
    /// Made at first use and then kept, so IsHasty, once set, holds for the rest of the test.
    /// </summary>
    Newcomer Player => field ??= new(Host);

    static bool IsDone(eTutorialID id) => SaveGame.File.isTutorialCompleted(id);
    /// <summary>
    /// The completed flags are not enough: the park must have come to rest as well.
    /// </summary>
    static bool IsThrough() => FirstHour.All(IsDone) && TutorialSteps.IsParkCalm;

    [WorldFact]
    public void The_lessons_come_in_order_and_the_top_panel_piece_by_piece()
    {
        BootIntoPark();
        List<string> revealed = [];
        // Notes the parts that are newly visible at each step. Likes, Gems and Coins are looked up
        // in the reverse of their expected order, so if they appeared together they would be noted
        // the wrong way round and fail below.
        Play(IsThrough, () => revealed.AddRange(((string[])["Settings", "XP", "Likes", "Gems", "Coins"])
            .Where(part => Find($"TopPanel/{part}").IsActive).Except(revealed).ToList()));
        Assert.Equal(["Coins", "Gems", "Likes", "Settings", "XP"], revealed);
        Assert.Equal(FirstHour[..6].Select(id => $"{id}"), SaveGame.File._TutorialCompleted.Take(6));
        Assert.Equal(("Alex", 4, 1),
            (SaveGame.File._PlayerName, SaveGame.File._GamesNoCounter, SaveGame.File.GetSelectableTypeIndex("gate")));
    }

    [WorldTheory]
    [InlineData(1)]
    [InlineData(2)]
    public void Escape_stray_taps_and_double_taps_lead_nobody_astray(int seed)
    {
        // A fixed seed repeats the same taps, so a failure can be played again. The second seed
        // also changes the size of the window.
        var luck = new Random(seed);
        if (seed == 2) Screen.WindowSize = new(1920, 1080);
        BootIntoPark();
        Player.IsHasty = true;
        Play(IsThrough, () =>
        {
            Host.Press(Key.Escape);
            for (int tap = 0; tap < 4; tap++)
            {
                Host.Run(0.3f * luck.NextSingle());
                var point = Screen.Shown.At(new(luck.NextSingle(), luck.NextSingle()));
                // Taps inside the exit and settings dialogs are left out, because there a stray
                // tap could really end the game or change a setting.
                if (Stage.Pick(point)?.GetInParents<TDialog>() is not (DialogExitGame or DialogSettings)) Host.Tap(point);
            }
        });
    }

    [WorldFact]
    public void In_a_broad_window_nobody_gets_ahead_by_what_stands_beside()
    {
        Screen.WindowSize = new(3840, 1080);
        BootIntoPark();
        Play(IsThrough, () =>
        {
            // Union drops the second mention of a thing that answers to both clicks and presses,
            // so it is tapped once.
            var things = Scenes.FindAll<IPointerClick>().Union<object>(Scenes.FindAll<IPointerDown>()).Cast<Component>();
            // The list is fixed before the first tap, since tapping can add or remove things while
            // the loop runs.
            foreach (var thing in things.Where(IsBeside).ToList())
            {
                // An earlier tap may have destroyed this thing, left the park or covered it, so
                // all three are checked again right before use.
                if (!thing.IsAlive || Places.Current != Place.Park || Hands.WayTo(thing) is not { } point) continue;
                m_vDiary.Add($"next door, {thing.Object}");
                // Something next door may be within reach while the view can move freely. If it
                // can be reached while a lesson holds the view, the player could get ahead of the
                // lesson.
                Assert.True(Eye.MovementActive, $"{thing.Object} can be clicked during a lesson.");
                Host.Tap(point);
                Host.Run(0.3f);
            }
        });
        Assert.Equal(FirstHour[..6].Select(id => $"{id}"), SaveGame.File._TutorialCompleted.Take(6));

        // A thing that belongs to no park cell, such as a button on the screen, does not count as
        // beside.
        static bool IsBeside(Component thing) => thing.Object.GetInParents<KroxyParkCell>() is { HasFocus: false };
    }

    [WorldFact]
    public void A_game_that_ends_before_the_first_dinosaur_begins_anew_and_remembers_the_name()
    {
        BootIntoPark();
        Play(() => IsDone(eTutorialID.Intro), () =>
        {
            // May still be null at the steps before the name is entered; the restart must then
            // leave it so.
            string? name = SaveGame.File._PlayerName;
            Restart();
            // Coins, gems and cages are back at the start, and the name alone has survived.
            Assert.Equal((150, 15, 0, name),
                (Shared.Coins.RealValue, Shared.Gems.RealValue, SaveGame.File._Cages.Count, SaveGame.File._PlayerName));
        });
        Assert.Equal("Alex", SaveGame.File._PlayerName);

        Restart();
        // Once the intro is done a restart no longer starts anew: the first dinosaur is still
        // there.
        Assert.Single(SaveGame.File._Cages);
    }

    [WorldFact]
    public void A_game_that_ends_at_any_later_step_goes_on_from_there()
    {
        BootIntoPark();
        Play(() => IsDone(eTutorialID.Intro));
        Play(IsThrough, () =>
        {
            Restart();
            Assert.True(IsDone(eTutorialID.Intro));
            // Fills the purse up to 50 and takes nothing away: 30 coins get 20 more, 70 get none.
            Shared.Coins.Add(Math.Max(0, 50 - Shared.Coins.RealValue), 0);   // each dig that is cut short has cost its fare
        });
    }

    /// <summary>
    /// Each row gives the lessons already done, the state of the first dinosaur and the words that
    /// must be heard, in that order. A dinosaur still at its building site adds the line about a
    /// nap before the others.
    /// </summary>
    [WorldTheory]
    [InlineData("Intro", "site", "love a nap", "Look at that face", "ticket booth")]
    [InlineData("Intro", "box", "Look at that face", "ticket booth")]
    [InlineData("Intro", "cage", "Look at that face", "ticket booth")]
    [InlineData("Intro,TicketBooth", "site", "love a nap", "Look at that face", "goals")]
    [InlineData("Intro,TicketBooth,AchievementButton", "box", "Look at that face", "the <b>gate</b>")]
    public void Nothing_else_is_taught_before_the_first_dinosaur_is_met(string done, string home, params string[] words)
    {
        var park = new SamplePark(xp: 0, coins: 100, gems: 5);
        // The switch is used for its effect on the park, and its result is dropped.
        _ = home switch
        {
            "site" => park.BuildingSite(eDinoID.Dino5),
            "box" => park.Boxed(eDinoID.Dino5, 1),
            _ => park.Cage(eDinoID.Dino5, 1),
        };
        park.Save._TutorialCompleted = [.. done.Split(',')];
        BootIntoPark(park);
        Play(() => IsDone(eTutorialID.RebuildPark));
        AssertHeard(words);
    }

    [WorldFact]
    public void A_star_that_lands_behind_the_credits_is_shown_after_them_in_a_window_of_any_size()
    {
        var park = new SamplePark(xp: 1, coins: 100, gems: 0);
        park.Save._TutorialCompleted = ["Intro", "TicketBooth"];
        park.Cage(eDinoID.Dino5, 1);
        BootIntoPark(park);
        bool flies = false;
        // Marks the moment when the star sets off, so that Play stops while it is still in flight.
        KroxyTutorial_AchievementButton.EventEmitXP += () => flies = true;
        Play(() => flies);
        TopPanelCues.SendAway();
        // The star lands within these four seconds, while the top panel is away.
        Host.Run(4);
        TopPanelCues.CallBack();
        Host.Run(1);
        var way = FromStarToFinger();
        Screen.WindowSize = new(1920, 1080);
        Host.Run(1);
        // Compares the finger's distance from the panel and not its place on the screen, since
        // both move when the window changes. One unit is allowed for rounding.
        Assert.Equal(0, Vector2.Distance(way, FromStarToFinger()), 1f);
        Play(() => IsDone(eTutorialID.AchievementButton));

        Vector2 FromStarToFinger() => Screen.PointOf(Find("TutorialFinger (copy)")) - Screen.PointOf(Find("TopPanel/XP"));
    }

    [WorldFact]
    public void Whoever_has_no_fare_for_the_second_dig_can_leave_the_map()
    {
        // Three coins do not pay for the dig, so the button back to the park must not be blocked
        // by the lesson.
        var park = new SamplePark(xp: 0, coins: 3, gems: 0);
        park.Save._TutorialCompleted = ["Intro", "TicketBooth", "AchievementButton"];
        park.Cage(eDinoID.Dino5, 1);
        BootIntoPark(park);
        Play(() => Places.Current == Place.DigSiteSelector && KroxyGameInput.IsActive);
        Host.Run(1);
        Tap("ButtonBack");
        Until(() => Places.Current == Place.Park);
    }

    [WorldFact]
    public void Whoever_strolls_off_to_the_mine_finds_the_arrow_at_the_jeep_again()
    {
        var park = new SamplePark(xp: 0, coins: 100, gems: 0);
        park.Save._TutorialCompleted = ["Intro", "TicketBooth", "AchievementButton"];
        park.Cage(eDinoID.Dino5, 1);
        BootIntoPark(park);
        WalkToArrow();
        foreach (var place in (Place[])[Place.Superminer, Place.Park])
        {
            Assert.True(KroxyParkFader.GoTo(place));
            // Waits until the change of place is over before the next one is asked for.
            Until(() => KroxyParkFader.Underway is null);
        }
        // The first walk has shown that the arrow was there before the trip, so this one proves
        // that it is put up again.
        WalkToArrow();

        void WalkToArrow()
        {
            Until(() => TutorialSteps.IsParkCalm);
            KroxyParkManager.singleton._ParkCamera.MoveToParkCell(new(-1), 0.3f);
            Until(() => Scenes.Find("TutorialArrow (copy)") is { IsActive: true });
        }
    }

    [WorldFact]
    public void Whoever_has_dug_the_purse_empty_still_gets_the_new_gate()
    {
        var park = new SamplePark(xp: 0, coins: 0, gems: 0);
        park.Save._TutorialCompleted = ["Intro", "TicketBooth", "AchievementButton", "SecondGo"];
        park.Cage(eDinoID.Dino5, 1);
        BootIntoPark(park);
        Play(() => IsDone(eTutorialID.RebuildPark));
        // Looks every tenth of a second until the mentor's dialog is the topmost one. The lesson
        // already counts as done at this point, but the player's input must stay off until she
        // speaks.
        for (Host.Step(); DialogManager.singleton.OpenedDialogs is not [.., DialogMentor]; Host.Run(0.1f))
            Assert.False(KroxyGameInput.IsActive, "The player can leave before the mentor's last words about the gate.");
        Play(() => TutorialSteps.IsParkCalm);
    }

    [WorldTheory]
    [InlineData(eTutorialID.FirstEgg, false, "the <b>incubator</b>")]
    [InlineData(eTutorialID.MapItem1, false, "an <b>expedition</b>")]
    [InlineData(eTutorialID.Piggy, false)]
    [InlineData(eTutorialID.MapItem3, false)]
    [InlineData(eTutorialID.DressRoom, false, "wardrobe")]
    [InlineData(eTutorialID.DressRoom, true, "wardrobe")]
    public void A_later_find_is_dug_up_once_even_if_the_game_ends_right_after_or_rests(
        eTutorialID id, bool rests, params string[] wordsAtHome)
    {
        var find = Shared.Tutorials.GetTutorial<KroxyTutorial_DigSiteCollectable>(id)!;
        // The counter of games starts right at the find's threshold, so the next dig can bring it.
        var park = new SamplePark(xp: 23, coins: 500, gems: 9) { Save = { _GamesNoCounter = find._NumGamesToActivate } };
        park.Save._TutorialCompleted.Remove($"{id}");
        // The wardrobe is locked just for its own lesson. There the check at the end proves that
        // it was opened; in the other rows it shows that it stayed open.
        park.Save._DressRoomUnlocked = id != eTutorialID.DressRoom;
        park.Cage(eDinoID.Dino5, 2);
        BootIntoPark(park);
        Assert.True(KroxyParkFader.GoTo(Place.DigSiteSelector) && KroxyParkFader.GoTo(Place.DigSite));
        // Stops as soon as the find is picked up, before it has been brought home or explained.
        Play(() => find.IsCollectableCollected);
        if (rests) StayAway(TimeSpan.FromHours(2));
        else Restart();
        Play(() => IsDone(id));
        // Exactly one: the find was neither lost by the break nor dug up a second time.
        Assert.Equal((1, Place.Park), (SaveGame.File.CollectableGet(find._Collectable._ID), Places.Current));
        Assert.True(SaveGame.File._DressRoomUnlocked);
        AssertHeard(wordsAtHome);
    }

    [WorldTheory]
    [InlineData(eTutorialID.ArenaUnlock, "tussle")]
    [InlineData(eTutorialID.ArenaMultiplayerUnlock, "World Arena")]
    [InlineData(eTutorialID.ArenaTournament, "tent")]
    public void Whoever_leaves_while_the_mentor_opens_a_house_of_battles_hears_her_the_next_time(eTutorialID id, string words)
    {
        var park = new SamplePark(xp: 30, coins: 0, gems: 0);
        park.Save._TutorialCompleted.Remove($"{id}");
        park.Cage(eDinoID.Dino5, 2);
        BootIntoPark(park);
        // She must be the sole open dialog, so the restart comes while she is still speaking.
        Until(() => DialogManager.singleton.OpenedDialogs is [DialogMentor { IsActive: true }]);
        Restart();
        Play(() => IsDone(id));
        // The diary is written by Play, which ran after the restart, so words from the first,
        // interrupted talk cannot count.
        AssertHeard(words);
    }

    /// <summary>What the mentor has said, in this order.</summary>
    void AssertHeard(params string[] words)
    {
        int at = 0;
        foreach (string part in words)
        {
            // The search goes on from the last entry found and includes it, so two parts may stand
            // in one entry, but a part that came earlier than its predecessor is not found and
            // gives -1.
            at = m_vDiary.FindIndex(at, step => step.Contains(part));
            Assert.True(at >= 0, $"\"{part}\" is missing in:\n{string.Join("\n", m_vDiary)}");
        }
    }

    /// <summary>Leaves without saving.</summary>
    new void Restart()
    {
        HerokuSessionManager.RestartGame();
        Host.Step(2);
        PressPlay();
    }

    /// <summary>Something else may happen first, the first time that each step comes up.</summary>
    void Play(Func<bool> goal, Action? atEachStep = null)
    {
        // A step is replaced by atEachStep just the first time its name comes up. When it comes up
        // again the move itself is made, so even an action that restarts the game at every step
        // gets to the goal.
        HashSet<string> met = [];
        for (float idle = 0; !goal(); idle += 0.2f)
        {
            Assert.True(idle < MostWaiting && m_vDiary.Count < MostMoves,
                $"Stuck after:\n{string.Join("\n", m_vDiary.TakeLast(12))}");
            // Wander is asked when Look has had nothing to offer for more than four seconds. If
            // both give null, the loop simply waits.
            if ((Player.Look() ?? (idle > Patience ? Player.Wander() : null)) is { } move)
            {
                // Written before the move is made, so the diary also holds steps that atEachStep
                // replaced, and a failure shows the step that led to it.
                m_vDiary.Add(move.Name);
                (met.Add(move.Name) && atEachStep is not null ? atEachStep : move.Make)();
                idle = 0;
            }
            Host.Run(0.2f);
        }
    }
}
