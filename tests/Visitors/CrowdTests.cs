/*
 * Drives the crowd of a sample park through a simulated host and checks how visitors queue, eat,
 * flee, cheer, dance and leave. Tests that need a park load one through EnterCrowd; what must hold
 * from the start, such as a save entry or the window size, is set before that call. They then
 * raise game events, tap, or place visitors of their own, and let Host or Until move time on where
 * the outcome needs it.
 */
namespace Kroxy.Tests.Visitors;

/// <summary>Visitors come, look, buy, take fright and go.</summary>
public sealed class CrowdTests : CrowdTest
{
    static KroxyParkCell_FoodBooth Booth => Park.GetFoodBooth(0)!;
    static int Coins => Park.Object.GetAllInChildren<KroxyParkDropItem>().Count;

    [WorldFact]
    public void The_queue_waits_at_the_closed_gate_and_streams_in_when_the_booth_opens_it()
    {
        // A closed park dates the last booth click three days back, so the visitors found now are
        // the queue before the gate.
        EnterCrowd(open: false);
        // Copied to a list, so that later arrivals neither join the checks nor raise queue.Count,
        // which the last line takes as its base.
        var queue = Crowd.ActiveHumans.ToList();
        Host.Run(30);
        Assert.Equal(Park.NumCages, Crowd.NumActiveHumans);
        Assert.All(queue, human => Assert.InRange(human.Position.Y, 0.2f, 4.2f));
        Assert.Equal([true, false, true, false], queue.Take(4).Select(human => human.CanDropCoins));

        Entrance._TicketBooth._IncomeButton._OnClick.Invoke();
        // Waiting visitors stood at a Y of 0.2 to 4.2, so a Y below zero shows that each of them
        // has passed the gate.
        Until(() => queue.TrueForAll(human => human.Position.Y < 0), seconds: 20);
        Assert.Equal(0, ((KroxyNavPoint_OpenGate)Entrance._HumansSpawnPoint).NumWaitingHumans);
        Until(() => Crowd.NumActiveHumans > queue.Count);
    }

    [WorldFact]
    public void Every_point_of_every_cell_leads_on_and_can_reach_the_way_out()
    {
        EnterCrowd(park: SampleSaves.Huge());
        Assert.Equal(Maths.Round(Crowd.MaxNumHumansInPark * 0.85f), Crowd.NumActiveHumans);
        // Points with these three names are exempt: they need not lead to the way out.
        var points = Park.Object.GetAllInChildren<KroxyNavPoint>(includeInactive: true)
            .Where(point => point.Object.Name is not ("Beat" or "Way home" or "Professor's post")).ToList();
        // The search runs backwards from the goal: a pass adds the points with a successor already
        // in the set, until a pass adds none. With A to B to the goal, the first pass adds B, the
        // second A, and the third ends the loop. FindAll finishes before UnionWith starts, so the
        // set does not change while it is read.
        HashSet<KroxyNavPoint> leadOut = [Entrance._HumansEnterPoint];
        for (int known = 0; known < leadOut.Count;)
        {
            known = leadOut.Count;
            leadOut.UnionWith(points.FindAll(point => Following(point).Any(leadOut.Contains)));
        }
        AssertNone(points.Where(point => point.Cell is null || !leadOut.Contains(point)).Select(point => point.Object.Path));

        // A link into the next cell counts beside the point's own successors; without a next cell,
        // the last arm applies. An exit point is followed through _ExitPoints instead.
        static IEnumerable<KroxyNavPoint> Following(KroxyNavPoint point) => point switch
        {
            KroxyNavPoint_InOutCell { NextCellNavPoint: { } beyond } => [beyond, .. point._NextPoints],
            KroxyNavPoint_ExitPark exit => exit._ExitPoints,
            _ => point._NextPoints,
        };
    }

    [WorldFact]
    public void A_family_pays_for_every_portion_and_who_is_called_away_frees_theirs()
    {
        // With the gate closed the park's own visitors wait outside, so the queue and the coins
        // counted below come from the test's visitors alone.
        EnterCrowd(open: false);
        Eye.MoveToParkCellNow(Booth.ParkPosition);
        var menu = Booth._ExtraNavPoints.OfType<KroxyNavPoint_FoodBooth>().First();
        int stock = Booth._FoodBooth.CurrentNumFood;
        // One buyer more than there are portions: with a stock of 3, four arrive, three are queued
        // and the fourth shows a sad icon.
        var buyers = Enumerable.Range(0, stock + 1).Select(_ => Visitor(menu)).ToList();
        Assert.Equal(stock, Booth.NumHumansInQueue);
        Assert.Contains(buyers[^1]._Figure._Mood.Icon, buyers[^1]._Settings._IconsSad);

        buyers[0].ComeToSee(Park.GetCage(0)!);
        Assert.Equal(stock - 1, Booth.NumHumansInQueue);
        // The first buyer has already given up a place, so releasing it a second time here would
        // take the count below zero.
        foreach (var buyer in buyers) buyer.DestroyHuman();
        Assert.Equal(0, Booth.NumHumansInQueue);

        var family = Visitor(menu, HumanKinds.Family);
        Until(() => family.HasItemInLeftHand);
        Assert.All(family.Childs, child => Assert.True(child.HasItemInLeftHand));
        // Each member pays one coin: a parent with two children leaves three.
        Assert.Equal((1 + family.Childs.Count, 0), (Coins, Booth.NumHumansInQueue));
        // Passing the same point again with food in hand must not put the family back in the
        // queue.
        menu.ProcessHuman(family);
        Assert.Equal(0, Booth.NumHumansInQueue);
    }

    [WorldFact]
    public void The_foot_that_carries_a_walker_stays_where_it_was_put()
    {
        EnterCrowd(open: false);
        var walker = Visitor(Entrance._NavPoints[0]);
        // The goal lies far enough off to keep the walker in its stride while the sole is
        // measured.
        walker.Route.DestPosition = walker.Position + new Vector2(9, 0);
        var puppet = walker._Figure._Front;
        float leg = Pictures.PartsOf(puppet.Figure!).Single(part => part.Name == "leg_near").Pivot.Y;
        Host.Run(1);
        // Both waits are needed to start at the beginning of a cycle. From 0.3 the first runs past
        // 0.5 and the second ends just after the wrap to 0; the second alone would return at 0.3
        // and measure only part of the step.
        Until(() => puppet.NormalizedTime % 1 > 0.5f);
        Until(() => puppet.NormalizedTime % 1 < 0.5f);

        List<float> soles = [];
        // The point one leg length below the pivot is the sole. Its X in the park is noted at each
        // step of the half cycle and may spread by 0.025 at most, though the body moves on.
        for (; puppet.NormalizedTime % 1 < 0.5f; Host.Step()) soles.Add(puppet.PositionOf("leg_near", new(0, -leg)).X);
        Assert.Equal("walk", puppet.Clip);
        Assert.InRange(soles.Max() - soles.Min(), 0, 0.025f);
    }

    [WorldFact]
    public void A_bigger_booth_draws_an_audience()
    {
        EnterCrowd();
        Eye.MoveToParkCellNow(Booth.ParkPosition);
        Host.Run(1);
        // The camera has to be at the booth before this, since the screen point depends on the
        // view.
        Host.Tap(Park.ParkToScreenPoint(Booth._FoodBooth.Transform.Position + new Vector2(0, 1.8f)));
        UntilDialog("DialogUpgradeObject");
        Tap("DialogUpgradeObject/ButtonUpgrade");
        Until(() => Everybody.Count(it => it.CurrentState is FSMHumanStateHappyNewDino && Booth.IsInCellRect(it.Position)) == 4);
    }

    [WorldFact]
    public void A_roar_drives_off_all_but_parents_and_a_double_tap_makes_a_walker_run()
    {
        EnterCrowd();
        var cage = Park.GetCage(0)!;
        Eye.MoveToParkCellNow(cage.ParkPosition);
        var single = Crowd.ActiveHumans.First(it => !it.HasAnyChilds);
        var parent = Crowd.ActiveHumans.First(it => it.HasAnyChilds);
        // Both are set down at the cage and handed to its viewing point, which spares the wait
        // until they walk there and gives the roar one visitor of each sort.
        foreach (var human in (KroxyHuman[])[single, parent])
        {
            human.Position = cage._NavPointViewArea.PositionForHuman;
            cage._NavPointViewArea.ProcessHuman(human);
        }
        Host.Step();
        DinoStateRunScareHumansSO.EventScaredHumans.FastInvoke(cage.ActiveDinos[0]);
        Assert.True(single is { CurrentState: FSMHumanStateWalking, VelocityDeltaScale: > 1 });
        Assert.IsType<FSMHumanStateCageView>(parent.CurrentState);
        Until(() => single is { VelocityDeltaScale: 1, CurrentState: FSMHumanStateWalking });

        TapOn(single);
        Host.Run(0.5f);
        Assert.Contains(single._Figure._Mood.Icon, single._Settings._IconsPressed);
        // The walker starts in the cell under the camera, so that TapOn can find it; the first tap
        // must leave its speed alone and the second raise it above 3.
        var walker = Visitor(Park.GetCell(Eye.ParkPosition)!._NavPoints[0]);
        TapOn(walker);
        Assert.Equal(1, walker.VelocityDeltaScale);
        TapOn(walker);
        Assert.True(walker.VelocityDeltaScale > 3);
    }

    [WorldTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_new_dinosaur_draws_visitors_from_out_of_sight_or_else_the_staff(bool open)
    {
        EnterCrowd(open);
        var cage = Park.GetCage(1)!;
        Eye.MoveToParkCellNow(cage.ParkPosition);
        Host.Step(2);
        var view = Park.MainCamera.View;
        // Listed before the event is raised, because the event may move visitors at once. No step
        // runs until the check, so the view is still the same and a visitor put inside it, or
        // within half a unit of it, is caught.
        var unseen = Everybody.Where(human => !view.Contains(human.Position)).ToList();
        KroxyParkCell_Cage.EventNewDinoDiscovered.FastInvoke(cage, cage.ActiveDinos[0]);
        Assert.All(unseen, human => Assert.False(view.Grown(0.5f).Contains(human.Position)));

        // Visitors need not cheer at the same moment, so a hundred samples are gathered in a set,
        // which counts each of them once.
        HashSet<KroxyHuman> cheered = [];
        for (int step = 0; step < 100; step++, Host.Run(0.1f))
            cheered.UnionWith(Park.Object.GetAllInChildren<KroxyHuman>()
                .Where(human => human.CurrentState is FSMHumanStateHappyNewDino));
        // The names are sorted before they are compared, so both lists have to be in alphabetical
        // order.
        string[] expected = open ? ["Visitor", "Visitor", "Visitor", "Visitor"] : ["Janitor", "Mascot", "Policeman", "Professor"];
        Assert.Equal(expected, cheered.Select(human => human.Object.Name).Order());
        var professor = The<KroxyHumanProfessor>();
        Until(() => professor.Position == professor._InitNavPoint.Position && professor._Root.IsActiveSelf, seconds: 40);
    }

    [WorldTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_player_who_has_swiped_next_door_sees_nobody_pop_up_or_vanish(bool open)
    {
        EnterCrowd(open);
        var (cage, view) = (Park.GetCage(0)!, Park.MainCamera.View);
        var places = Crowd.Object.GetAllInChildren<KroxyHuman>().ToDictionary(human => human, human => human.Position);
        for (int step = 0; step < 24 * Time.StepsPerSecond; step++)
        {
            // Raised at 0, 8 and 16 seconds of the 24, so later calls meet visitors who are still
            // busy with an earlier one.
            if (step % (8 * Time.StepsPerSecond) == 0)
                KroxyParkCell_Cage.EventNewDinoDiscovered.FastInvoke(cage, cage.ActiveDinos[0]);
            Host.Step();
            // More than half a unit in one step is a leap, not a walk. It may only start out of
            // view, and end out of view or with the figure almost transparent.
            foreach (var (human, before) in places.Where(it => Vector2.Distance(it.Key.Position, it.Value) > 0.5f))
                Assert.False(view.Contains(before) || (view.Contains(human.Position) && human._Figure._Group.Alpha > 0.1f),
                    $"{human} leaps from {before} to {human.Position}.");
            // Overwriting the value of an existing key leaves this enumeration valid in current
            // .NET; adding a key here would break it.
            foreach (var human in places.Keys) places[human] = human.Position;
        }
    }

    [WorldFact]
    public void After_a_lesson_the_welcome_waits_until_the_mentor_has_spoken_and_is_for_the_last_dinosaur()
    {
        var park = SampleSaves.Grown();
        // The lesson must be open in the save before the park is entered, so that its completion
        // below comes as news to the crowd.
        park.Save._TutorialCompleted.Remove(nameof(KroxyTutorialSO.eTutorialID.FirstSpecialDino));
        EnterCrowd(park: park);
        List<KroxyParkCell_Cage> welcomed = [];
        KroxyHumanManager.EventNewDinoDiscovered += (_, cage, _) => welcomed.Add(cage);
        Crowd._TutorialFirstSpecialDino.EvTutorialCompleted();
        foreach (var cage in Park.GetAllCages().Take(2))
            KroxyParkCell_Cage.EventNewDinoDiscovered.FastInvoke(cage, cage.ActiveDinos[0]);
        // No step runs between the two discoveries and this dialog, so no welcome can slip in
        // before the mentor speaks. Afterwards only the second cage is welcomed: the later
        // discovery replaces the earlier.
        DialogManager.ShowMentor("ID_MENTOR_NEW_DAY");
        Host.Run(4);
        Assert.Empty(welcomed);
        Host.Press(Key.Escape);
        Until(() => welcomed.Count > 0);
        Assert.Equal([Park.GetCage(1)!], welcomed);
    }

    [WorldTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_party_calls_dancers_without_children_who_pay_only_if_it_plays_to_its_end(bool completed)
    {
        EnterCrowd(park: SampleSaves.Huge());
        var party = The<KroxyParkCell_RaveParty>();
        Eye.MoveToParkCellNow(party.ParkPosition);
        Host.Step(2);
        party.StartParty();
        Host.Run(10);
        var dancers = Everybody.Where(human => human.CurrentState is FSMHumanStateRaveParty).ToList();
        Assert.True(dancers.Count >= Crowd._RavePartyMaxNumHumansPerDino);
        foreach (var figure in dancers.Select(dancer => dancer._Figure))
            Assert.StartsWith("dance", (figure.ShowsBack ? figure._Back : figure._Front).Clip);
        Assert.DoesNotContain(dancers, dancer => dancer.HasAnyChilds);

        // A dancer who is gone must not pay: with ten dancers, nine are left and drop 45 items.
        // The latecomer joins just before the end and must not be left in the party state.
        dancers[0].DestroyHuman();
        int coins = Shared.Coins.RealValue;
        var late = Visitor(party._NavPointPartyScene);
        party.StopParty(completed);
        Assert.Equal(completed, Shared.Coins.RealValue > coins);   // the player may leave at once
        Host.Run(4);
        int dropped = Park.Object.GetAllInChildren<KroxyParkDropItem>().Count(it => party.IsInCellRect(it.Transform.Position));
        Assert.Equal(completed ? 5 * (dancers.Count - 1) : 0, dropped);
        Assert.DoesNotContain(Everybody.Append(late), human => human.CurrentState is FSMHumanStateRaveParty);
    }

    [WorldTheory]
    [InlineData(0, 0)]
    [InlineData(25, 10)]
    [InlineData(26, 26)]
    [InlineData(500, 78)]
    public void What_visitors_drop_grows_with_the_XP(int xp, int set)
    {
        // A set is known by its lowest XP: 25 still gives the set from 10, and 26 the one that
        // starts there.
        Shared.XP.Init(xp, int.MaxValue);
        Assert.Equal(set, Economy.Named<KroxyHumanSettingsSO>("adult").GetDropItems()!._MinXp);
    }

    [WorldFact]
    public void In_a_broad_window_only_what_is_near_the_middle_is_heard()
    {
        Screen.WindowSize = new(1920, 1080);
        EnterCrowd();
        Assert.Equal((true, true, true), At(0));
        // One cell from the middle the visitor is still in view, but neither the voice nor the
        // coin may sound.
        Assert.Equal((true, false, false), At(Cells.Width));

        (bool Seen, bool Voice, bool Coin) At(float x)
        {
            var human = Crowd.ActiveHumans[0];
            (human.Position, human.IsVisible) = (new(x, -1), true);
            // Sounds of the start or of an earlier call would otherwise count as played here.
            Sounds.Started.Clear();
            bool seen = human.IsInView;
            human.PlayMoodScared();
            KroxyParkDropItem.Drop(ParkDrops.Named("coin_10"), new(x, 3), spread: 0.1f);
            Host.Step(2);
            return (seen, Played(human.GenderSettings._SfxScared), Played("sfx/currency/coin_land_2"));
        }

        bool Played(params AudioClip[] clips) => Sounds.Started.Exists(voice => clips.Contains(voice.Clip));
    }
}
