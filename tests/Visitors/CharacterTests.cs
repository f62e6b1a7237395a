/*
 * Follows the park's special characters through their errands: tasks given, finished and paid,
 * walks to a new dinosaur and back, and a mascot cheering a family. A test usually enters a crowd
 * with a prepared save, raises a game event or changes a shared value, and then reads the
 * character's marker, state or position. Talk plays one whole conversation and returns only when
 * the game takes input again, so that several can follow each other. Many steps depend on the one
 * before, since a task moves from new to in progress to completed and collected.
 */
using static Kroxy.Visitors.ProfessorTasks.EMiniAchievementStatus;

namespace Kroxy.Tests.Visitors;

/// <summary>The professor, the policeman and Santa.</summary>
public sealed class CharacterTests : CrowdTest
{
    /// <summary>
    /// Looks at each marker's own active flag, so a marker counts even when an object above it is
    /// hidden. The result is empty when no marker is on, and two at once give two names, so a
    /// comparison with one name also proves that it is alone.
    /// </summary>
    static string Marker(Component bearer) => string.Join(" ", bearer.Object.GetAllInChildren<Bob>(includeInactive: true)
        .Where(it => it.Object.IsActiveSelf).Select(it => it.Object.Name));

    [WorldFact]
    public void The_professors_task_counts_from_the_first_reading_and_is_paid_once()
    {
        var park = SampleSaves.Grown();
        var task = Economy.All<MiniAchievementSO>()[0];
        (park.Save._MiniAchievementID, park.Save._MiniAchievementVariableValue) = (task._ID, 1);
        EnterCrowd(open: false, park);
        var professor = The<KroxyHumanProfessor>();
        Assert.Equal("NewTask", Marker(professor));
        Talk(professor, "DialogMiniAchievements");
        // The save started the task at 1, yet the first reading sets it to 0: progress made before
        // the player knew of the task does not count. The second reading, further down, must leave
        // the value alone.
        Assert.Equal((0, "InProgress"), (task.TaskValue, Marker(professor)));

        task.Inc(1);
        Talk(professor, "DialogMiniAchievements");
        Assert.Equal(1, task.TaskValue);
        // Together with the 1 counted above this goes one past the quantity, so the task must also
        // count as completed when the goal is overshot.
        task.Inc(task._TaskQuantity);
        Assert.Equal((COMPLETED, "Completed"), (professor.Tasks.MiniAchievementStatus, Marker(professor)));

        int gems = Shared.Gems.RealValue;
        Talk(professor, "DialogMiniAchievements");
        Assert.Equal((gems + task._Reward, COLLECTED), (Shared.Gems.RealValue, professor.Tasks.MiniAchievementStatus));
        // The index counts from 0, so 1 leads to the text that ends in 2. That line is said once,
        // and the next talk gets the busy line instead.
        Assert.Equal(1, SaveGame.File._ProfesorTalkIndex);
        Assert.Equal(LocalizationManager.singleton.GetText("ID_PROFESSOR_TALK_2"), Talk(professor, "DialogMentor"));
        Assert.Equal(LocalizationManager.singleton.GetText("ID_PROFESSOR_BUSY_2"), Talk(professor, "DialogMentor"));
    }

    [WorldTheory]
    [InlineData(5)]
    [InlineData(0)]
    [InlineData(null)]
    public void Whoever_ran_to_a_far_dinosaur_is_back_at_his_post_when_the_player_looks_elsewhere(int? column)
    {
        EnterCrowd(open: false, SampleSaves.Huge());
        var (cage, professor, policeman) = (Park.GetAllCages().Last(), The<KroxyHumanProfessor>(), The<KroxyHumanPoliceman>());
        LookAt(cage.GlobalPosition);
        KroxyParkCell_Cage.EventNewDinoDiscovered.FastInvoke(cage, cage.ActiveDinos[0]);
        Until(() => professor is { CurrentState: FSMHumanStateWalkingToNavPoint, IsInView: true });

        if (column is { } there) Eye.MoveToParkCellNow(new(there));
        else Travel(Place.DinoBestiary);
        // A single step is far too short for the walk back from the last cage, so the characters
        // must be placed at their posts and not sent there on foot. A null column leaves the park
        // altogether instead of moving the camera within it.
        Host.Step();
        Assert.Equal(Entrance, professor.Route.CurrentNavPoint!.Cell);
        Assert.Contains(policeman.Route.CurrentNavPoint, policeman._NavPoints);
        if (column is null) Travel(Place.Park);
        Talk(professor, "DialogMiniAchievements");
    }

    [WorldTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_is_awaited_at_his_post_has_not_far_to_come(bool hasSetOff)
    {
        EnterCrowd(open: false, SampleSaves.Huge());
        var (cage, professor) = (Park.GetAllCages().Last(), The<KroxyHumanProfessor>());
        LookAt(cage.GlobalPosition);
        KroxyParkCell_Cage.EventNewDinoDiscovered.FastInvoke(cage, cage.ActiveDinos[0]);
        // Covers both moments at which the player may look away: with the professor already inside
        // the cage, or straight after the event. Either way he must belong to the entrance by the
        // time his figure shows there.
        if (hasSetOff) Until(() => cage.IsInCellRect(professor.Position));
        Eye.MoveToParkCellNow(new(0));
        Until(() => professor._Root.IsActiveSelf);
        Assert.Equal(Entrance, professor.Route.CurrentNavPoint!.Cell);
    }

    [WorldFact]
    public void The_professor_asks_for_a_rating_at_the_next_threshold_and_only_once()
    {
        var park = SampleSaves.Grown();
        park.Save._MiniAchievementID = "";
        EnterCrowd(open: false, park);
        var professor = The<KroxyHumanProfessor>();
        Assert.Equal((1, ""), (Preferences.GetInt("RateUsIndex"), Marker(professor)));
        // The index is 1, so this is the threshold he waits for next. Reaching it is not enough:
        // the first round trip leaves him without a marker, and it appears only on the second,
        // after BeInStore. Being asked moves the index to 2, so this threshold cannot ask again.
        Shared.XP.Init(professor._RateUsXP[1], int.MaxValue);
        Travel(Place.DinoBestiary);
        Travel(Place.Park);
        Assert.Equal("", Marker(professor));
        BeInStore();
        Travel(Place.DinoBestiary);
        Travel(Place.Park);
        Assert.Equal("RateUs", Marker(professor));

        int asked = 0;
        KroxyHumanProfessor.EventRateUsPressed += _ => asked++;
        TapOn(professor);
        Assert.Equal((1, 2, ""), (asked, Preferences.GetInt("RateUsIndex"), Marker(professor)));
    }

    [WorldFact]
    public void The_policeman_asks_for_a_better_bank_and_pays_for_it_once()
    {
        var park = new SamplePark(xp: 4, coins: 0, gems: 0);
        park.Cage(eDinoID.Dino5, 1);
        EnterCrowd(open: false, park);
        var policeman = The<KroxyHumanPoliceman>();
        Assert.Equal("", Marker(policeman));
        Shared.XP.Add(1, 1);
        Assert.Equal("NewTask", Marker(policeman));
        Talk(policeman, "DialogPoliceman");
        Assert.Equal("InProgress", Marker(policeman));

        // The level is written before the event is raised, so that whoever listens already finds
        // the better bank in the save.
        SaveGame.File._BankLevel = 1;
        KroxyParkCellObject_Bank.EventUpgradeCompleted.FastInvoke(The<KroxyParkCellObject_Bank>());
        Assert.Equal("Completed", Marker(policeman));
        TapOn(policeman);
        Until(() => IsOpen("DialogPoliceman") && Find("DialogPoliceman/ButtonCollect").IsActive);
        // Escape, the tap and one more talk follow each other, and each could try to collect. The
        // save began with 0 gems, so the 2 at the end are all that the three paid out together.
        Host.Press(Key.Escape);
        Tap("DialogPoliceman/ButtonCollect");
        Host.Run(1);
        Talk(policeman, "DialogPoliceman");
        Assert.Equal((2, ""), (Shared.Gems.RealValue, Marker(policeman)));
    }

    [WorldFact]
    public void Santa_comes_with_the_XP_and_his_marker_follows_the_candies()
    {
        RemoteSettings.Apply("""{"Winter2020": true}""");
        EnterCrowd(park: new SamplePark(xp: 7, coins: 0, gems: 0));
        var santa = The<KroxyHumanSanta>();
        Assert.False(santa.Object.IsActiveSelf || LiveEventsContent.SantaAvailable.Value);
        Shared.XP.Add(1, 1);
        // He appears at 8 XP, and the test looks for him after a round trip that enters the park
        // again.
        Travel(Place.DinoBestiary);
        Travel(Place.Park);
        Assert.Equal((true, "NewTask"), (santa.Object.IsActiveSelf && LiveEventsContent.SantaAvailable.Value, Marker(santa)));

        SaveGame.File._SantaInProgress2020 = true;
        Shared.Candy.Add(4, 4);
        Assert.Equal("InProgress", Marker(santa));
        Shared.Candy.Add(1, 1);
        Assert.Equal("Completed", Marker(santa));
        // A level equal to the number of levels lies past the last one. It is written straight
        // into the save, so the marker is refreshed by hand. "None" is the name of a marker
        // object, unlike the empty string for no marker at all.
        SaveGame.File._SantaLevel2020 = santa._SantaManager._Levels.Length;
        santa.UpdateMarker();
        Assert.Equal("None", Marker(santa));
    }

    [WorldFact]
    public void The_very_first_dinosaur_brings_the_janitor_the_professor_the_policeman_and_two_to_the_gate()
    {
        var park = new SamplePark(xp: 0, coins: 0, gems: 0);
        park.Cage(eDinoID.Dino5, 1);
        park.Save._TutorialCompleted.RemoveAll(id => id is "Intro" or "TicketBooth");
        park.Store();
        Opening.Scene(KroxyParkManager.SceneName);
        Until(() => Park.InitCompleted);
        var (cage, professor) = (Park.GetCage(0)!, The<KroxyHumanProfessor>());
        KroxyParkManager.EventIntroCompleted.FastInvoke(Park);
        Assert.False(Park.IsParkOpen || Everybody.Any() || professor.Interactable || professor._Root.IsActiveSelf);

        KroxyParkCell_Cage.EventNewDinoDiscovered.FastInvoke(cage, cage.ActiveDinos[0]);
        Assert.Equal(2, Crowd.NumActiveHumans);
        // The three need not cheer at the same moment, so the condition below strikes each one off
        // once it has been seen cheering inside the cage. It therefore changes the set whenever it
        // is evaluated, and it holds only when the professor can also be tapped.
        HashSet<KroxyHuman> yetToCheer = [The<KroxyHumanJanitor>(), professor, The<KroxyHumanPoliceman>()];
        Until(() =>
        {
            Time.Scale = 1;   // whatever the mentor has to say meanwhile
            yetToCheer.RemoveWhere(human => human.CurrentState is FSMHumanStateHappyNewDino && cage.IsInCellRect(human.Position));
            return yetToCheer.Count == 0 && professor is { Interactable: true, _Root.IsActiveSelf: true };
        });
    }

    [WorldFact]
    public void The_mascot_cheers_up_the_children_in_the_queue()
    {
        EnterCrowd(open: false, SampleSaves.Huge());
        var (mascot, family) = (The<KroxyHumanMascot>(), Crowd.ActiveHumans.First(human => human.HasAnyChilds));
        // Resting without end keeps the mascot from walking, so its distance is what the test
        // sets: first half a unit outside its range, then right beside the family.
        mascot.FSM.Rest(float.PositiveInfinity);
        mascot.Position = family.Position + new Vector2(mascot._MascotRange + 0.5f, 0);
        // Waits longer than an icon lasts, so that moods from before the mascot was moved have
        // faded and cannot pass for its work.
        Host.Run(family._Settings._IconActiveTime + 1);
        Assert.False(Host.RunUntil(() => family.Childs[0]._Figure._Mood.Icon is not null, seconds: 6));
        mascot.Position = family.Position;
        Until(() => family.Childs.All(child => child._Figure._Mood.Icon is not null), seconds: 6);
    }

    /// <summary>Taps a character, hears it out and presses the button that comes; returns the longest thing it said.</summary>
    string Talk(KroxyHuman character, string dialog)
    {
        TapOn(character);
        // The text must have finished appearing, or the longest one read below could be cut short.
        Until(() => IsOpen(dialog) && DialogManager.singleton[dialog] is TDialogNPCTalk { IsTextAnimating: false }, what: dialog);
        var open = DialogManager.singleton[dialog]!;
        string said = open.Object.GetAllInChildren<Text>().MaxBy(text => text.Value.Length)!.Value;
        Host.Run(0.3f);
        Host.Tap(Screen.PointOf(((TDialogNPCTalk)open)._ObjectsToShow[0]));
        // Waits for the input as well as for the dialog, because a tap on the next character would
        // be lost while the game takes none.
        Until(() => DialogManager.singleton.NumOpenedDialogs == 0 && KroxyGameInput.IsActive);
        Host.Run(0.5f);
        return said;
    }
}
