/*
 * Plays digs from start to finish with taps, drags and interruptions, and checks the field, the
 * purse and both the live and the stored save. A test usually starts a dig, asks Rebury for a
 * field that meets its condition, then acts and lets the game run until the effect is due. Objects
 * picked from the field belong to the present burial, so they have to be looked up after Rebury.
 * Waiting times matter as much as the actions, because several checks fall deliberately before or
 * after an animation ends.
 */
using static Kroxy.DigSite.KroxyDigSiteObject_Bone;
using static Kroxy.Mentor.KroxyTutorialSO;

[assembly: Kroxy.Tests.ChangingLabel("DialogDigSiteExit/Window/Title", "ID_DIG_EXIT_TITLE.*", "")]

namespace Kroxy.Tests.DigSite;

/// <summary>Whole digs, played with the pointer.</summary>
public sealed class DigPlayTests : DigTest
{
    /// <summary>
    /// Leaves out negative entries and returns a new list, so a test can remove from it without
    /// touching the save.
    /// </summary>
    static List<int> QueueIn(SaveFile save) => save.GetLocationDinoQueue("beach")._Queue.FindAll(entry => entry >= 0);

    [WorldFact]
    public void A_full_box_moves_its_bone_from_the_queue_to_the_chest_in_one_save_and_the_rest_stays_queued()
    {
        StartDig();
        Pickaxes.SetValue(9);
        // The queue has to be copied before the box is filled, since filling it changes the save.
        var (box, queued) = (Boxes[0], QueueIn(Live));
        Fill(box);

        // Takes out a single occurrence; another copy of the same bone stays queued.
        queued.Remove(box.Bone._Entry);
        // No step lies between filling the box and reading the stored save, so chest and queue
        // must have been written by then.
        Assert.Equal(1, Stored.GetBoneChest("Dino5").GetBonesNo(box.Bone._Bone._ID));
        Assert.Equal(queued.Order(), QueueIn(Stored).Order());

        Open("ButtonExit", "DialogDigSiteExit");
        Assert.Single(Find("DialogDigSiteExit/Haul").Children);
        Assert.False(Find("DialogDigSiteExit/Begun").IsActive);
        Tap("DialogDigSiteExit/ButtonPark");
        UntilIn(Place.Park);
        // Back in the park the raw queue is compared, so negative entries must be gone from it as
        // well.
        Assert.Equal(queued.Order(), Stored.GetLocationDinoQueue("beach")._Queue.Order());
        Assert.Equal((1, 21), (Stored.GetBoneChest("Dino5").GetAllBonesNo(), Stored._GamesNoCounter));
    }

    [WorldFact]
    public void The_first_press_only_digs_and_one_quick_stroke_digs_all_that_it_crosses()
    {
        StartDig();
        var coins = Buried<KroxyDigSiteObject_Collectable>().First(thing => !CellOf(thing).HasStone);
        var middle = CellOf(coins).Area.Center;
        Assert.True(Site._Piasek.Covers(middle));
        // The first tap clears the sand and leaves the purse at 500, the second picks up the
        // coins, and the third must add nothing.
        Host.Tap(middle);
        Assert.Equal((500, false), (Shared.Coins.RealValue, Site._Piasek.Covers(middle)));
        Host.Tap(middle);
        Host.Tap(middle);
        Assert.Equal(500 + coins._ItemsNo, Shared.Coins.RealValue);

        // Two rows further on, wrapped at six, is never the row of the coins, so the hole already
        // dug stays separate from the stroke.
        int row = (coins.DigSitePosition.Y + 2) % 6;
        float y = Site.CellAt(new(0, row))!.Area.Center.Y;
        // The whole width is crossed in one frame, so the cells between the two ends must be dug
        // along the line, not at sampled points.
        Host.Drag(new(20, y), new(730, y), 1 / 60f);
        Assert.All(Site.Cells, cell => Assert.Equal(cell.DigSitePosition.Y == row || cell.Area.Contains(middle), cell.isDigged));
    }

    [WorldFact]
    public void A_thing_can_be_dragged_out_of_the_field_but_a_stroke_spends_no_pickaxe()
    {
        StartDig();
        Rebury(() => Buried<KroxyDigSiteObject_Collectable>().Exists(thing => !CellOf(thing).HasStone));
        var coins = Buried<KroxyDigSiteObject_Collectable>().First(thing => !CellOf(thing).HasStone);
        // Both cells are cleared of sand first, so the drag meets the thing or the stone itself.
        // The coins arrive, but the stone costs none of the three pickaxes.
        foreach (var cell in new[] { CellOf(coins), Site.Cells.First(cell => cell.HasStone) })
        {
            cell.Dig();
            Host.Drag(cell.Area.Center, cell.Area.Center - new Vector2(0, 200), 0.1f);
        }
        Assert.Equal((500 + coins._ItemsNo, 3), (Shared.Coins.RealValue, Pickaxes.Value));
    }

    [WorldFact]
    public void Only_sand_rasps_and_none_is_left_as_a_thread_along_the_frame()
    {
        StartDig();
        var (pit, rasp) = (Site._Piasek.Area, Site._DigPage._PiasekManager._DigSfx);
        Assert.True(Stroke(pit.Bottom + 76) > 0.2f);
        // Samples lie one unit inside the bottom edge, where a stroke through the lowest row could
        // leave a thin strip of sand.
        Assert.All(Enumerable.Range(1, 64), step => Assert.False(Site._Piasek.Covers(pit.Min + new Vector2(10 * step, 1))));

        // With the sand gone everywhere, the same kind of stroke must be silent.
        Site.Cells.ForEach(Site.PiasekDig);
        Host.Run(2);
        Assert.Equal(0, Stroke(pit.Bottom + 3.5f * 130), tolerance: 0.01);

        // Returns the loudest volume met along the way, so that a short sound between two steps
        // still counts.
        float Stroke(float y)
        {
            float loudest = 0;
            Input.Press(new(10, y));
            for (float x = 10; x < 740; x += 10)
            {
                Host.Step();
                Input.Move(new(x, y));
                loudest = MathF.Max(loudest, rasp.Volume);
            }
            Input.Release(Input.Pointer.Position);
            Host.Step();
            return loudest;
        }
    }

    [WorldFact]
    public void A_carried_part_goes_back_whatever_interrupts_and_a_decoy_fits_nowhere()
    {
        StartDig();
        // Two distinct values of IsTrueBone among the free parts mean that at least one real part
        // and one decoy can be lifted.
        Rebury(() => Buried<KroxyDigSiteObject_Bone>().Where(part => !part.isUnderStone)
            .DistinctBy(part => part.IsTrueBone).Count() == 2);
        var parts = Buried<KroxyDigSiteObject_Bone>();
        // Each of these ends a carry in a different way: a release away from the boxes, a key, a
        // pause of the app and a dialog opened over the dig.
        Action[] interruptions =
        [
            () => Input.Release(new(375, 200)),
            () => Host.Press(Key.Escape),
            () => { App.Pause(true); App.Pause(false); },
            RouteTo.Settings.Open,
        ];

        var decoy = parts.First(part => part is { IsTrueBone: false, isUnderStone: false });
        Lift(decoy);
        Host.Run(2);
        // Sweeps along the boxes in steps of 50, five frames each. The decoy must still be dragged
        // at the end, so no box has drawn it in.
        foreach (float x in Enumerable.Range(0, 15).Select(step => 50f * step))
        {
            Input.Move(new(x, 1110));
            Host.Step(5);
        }
        Assert.Equal(eBoneState.Drag, decoy.State);
        Input.Release(Input.Pointer.Position);

        // A part under a stone cannot be lifted at all, and its state never leaves none.
        var pinned = parts.First(part => part.isUnderStone);
        Host.Step();
        Lift(pinned);
        Assert.Equal(eBoneState.none, pinned.State);
        Input.Release(Input.Pointer.Position);

        var free = parts.First(part => part is { IsTrueBone: true, isUnderStone: false });
        // Taken before the first lift, so that small errors of repeated returns would add up
        // against it.
        var home = free.Transform.Position;
        foreach (var interrupt in interruptions)
        {
            Host.Run(1);
            Lift(free);
            Assert.Equal(eBoneState.Drag, free.State);
            interrupt();
            Host.Run(1.5f);
            Assert.Equal(eBoneState.none, free.State);
            Assert.True(Vector2.Distance(home, free.Transform.Position) < 0.1f);
            // Apart from the first interruption the pointer is still down at this point, so the
            // part has to return without waiting for the release.
            Input.Release(Input.Pointer.Position);
        }
    }

    [WorldFact]
    public void A_part_hides_whatever_it_is_carried_over_and_falls_into_its_own_box_which_counts_only_when_full()
    {
        StartDig();
        var (wrong, right) = (Boxes[0], Boxes[^1]);
        // The last box must have grown to its size before parts can be tried on it.
        Until(() => right.Transform.WorldScale.X > 0.7f);
        KroxyDigSiteObject_Bone? part = null;
        // The condition also stores the part it finds. That part must suit the last box and not
        // the first, or a drop over the first would prove nothing.
        Rebury(() => (part = Buried<KroxyDigSiteObject_Bone>().Find(
            part => !part.isUnderStone && right.canPlace(part.Sprite) && !wrong.canPlace(part.Sprite))) is not null);
        var sprite = part!.Sprite;

        Lift(part);
        Input.Move(Find("ItemBox").Transform.Position);
        Host.Run(0.5f);
        DrawList picture = new();
        Stage.Draw(picture);
        // Quads are drawn in list order, so the last one lies on top of everything else.
        Assert.Equal(sprite, picture.Quads[^1].Sprite);

        Input.Move(wrong.Transform.Position);
        Host.Run(1);
        Assert.Equal(eBoneState.Drag, part.State);
        Input.Release(wrong.Transform.Position);
        // Although released over the wrong box, the part has to reach its own within a second; the
        // right box then refuses the same sprite because that slot is taken.
        Until(() => !part.IsAlive, seconds: 1);
        Assert.False(right.canPlace(sprite));
        Open("ButtonExit", "DialogDigSiteExit");
        // One part does not fill the box, so the dialog lists it as begun.
        Assert.True(Find("DialogDigSiteExit/Begun").IsActive);
    }

    [WorldFact]
    public void Stones_take_longer_as_pickaxes_run_out_and_one_gem_buys_one_refill()
    {
        StartDig(location: "lagoon");
        // Asks for exactly five stones of which the fourth hides a treasure. Three use up the
        // pickaxes and the fourth gives a reason to buy more.
        Rebury(() => Site.Cells.FindAll(cell => cell.HasStone) is [_, _, _, { HidesTreasure: true }, _]);
        var stones = Site.Cells.FindAll(cell => cell.HasStone);
        foreach (var (stone, seconds) in stones.Zip((float[])[1.8f, 2.8f, 3.8f]))
        {
            // This first tap digs the sand, and the clock starts just before the second, which
            // sets the pickaxe to work. The times grow by a second with each pickaxe spent: 1.8,
            // 2.8 and 3.8.
            Tap(stone);
            double start = Time.Game;
            Tap(stone);
            Until(() => !stone.HasStone);
            Assert.Equal(seconds, Time.Game - start, tolerance: 0.06);
        }
        Tap(stones[3]);
        // Four seconds exceed the longest breaking time, so a stone still standing was not being
        // broken.
        Host.Run(4);
        Assert.Equal((true, 0, 3), (stones[3].HasStone, Pickaxes.Value, Shared.StonesNo.Value));
        Assert.Equal(3, Economy.Named<FactoryReasource>("ROCK").Value);

        Open("ButtonBuyTools", "DialogDigSiteBuyTools");
        // Closing and reopening the dialog before buying makes sure that an earlier opening does
        // not add a second purchase.
        Host.Press(Key.Escape);
        Host.Run(1);
        Open("ButtonBuyTools", "DialogDigSiteBuyTools");
        int gems = Shared.Gems.RealValue;
        Tap("DialogDigSiteBuyTools/ButtonBuy");
        Tap("DialogDigSiteBuyTools/ButtonBuy");
        Host.Run(1);
        Assert.Equal((gems - 1, 3, true), (Shared.Gems.RealValue, Pickaxes.Value, ExitShows));
        Break(stones[3]);
        Pickaxes.SetValue(0);
        // One stone is still standing and the pickaxes are at 0, yet the button stays away after
        // the paid refill.
        Host.Run(1);
        Assert.False(Find("ButtonBuyTools").IsActive);
    }

    [WorldFact]
    public void No_pickaxes_are_sold_for_stones_that_hide_nothing_worth_a_gem()
    {
        StartDig();
        Rebury(() => Site.Cells.Exists(cell => cell is { HasStone: true, HidesTreasure: true })
            && Site.Cells.Exists(cell => cell is { HasStone: true, HidesTreasure: false, HasPickableObject: true }));
        var stones = Site.Cells.FindAll(cell => cell is { HasStone: true, HidesTreasure: true });
        // Leaves one stone with a treasure, so that breaking it decides whether pickaxes are still
        // offered.
        stones[1..].ForEach(stone => stone.EvHitByExplosion(bPlaySfxDestroyed: false));
        Pickaxes.SetValue(0);
        Host.Run(1);
        Assert.True(Find("ButtonBuyTools").IsActive);
        Pickaxes.SetValue(1);
        Break(stones[0]);
        Host.Run(1);
        Assert.Equal((0, false), (Pickaxes.Value, Find("ButtonBuyTools").IsActive));
        // Stones remain, so the button is gone because of what they hide and not because the field
        // is clear.
        Assert.Contains(Site.Cells, cell => cell.HasStone);
    }

    [WorldFact]
    public void No_pickaxes_are_sold_for_a_stone_that_a_charge_is_about_to_break_however_quick_the_hand()
    {
        StartDig(Driver("dynamite_truck"));
        // The charge goes to the free cell 0, beside the stone on cell 1 that its blast will
        // reach.
        Rebury(() => !Site.Cells[0].HasStone && Site.Cells[1] is { HasStone: true, HidesTreasure: true });
        // The list is fixed before the first blast, because breaking stones changes the very
        // condition it is filtered by.
        foreach (var other in Site.Cells.Where(cell => cell.HasStone && cell != Site.Cells[1]).ToList())
            other.EvHitByExplosion(bPlaySfxDestroyed: false);
        Pickaxes.SetValue(0);
        Host.Run(1);
        Host.Drag(Screen.PointOf(Find("Dynamite")), Site.Cells[0].Area.Center, 1);
        // Taps at once after the drop. The stone still stands 1.5 seconds later, so the offer has
        // to end when the charge is placed and not when it goes off.
        Tap("ButtonBuyTools");
        Host.Run(1.5f);
        Assert.Equal((true, 0, false),
            (Site.Cells[1].HasStone, DialogManager.singleton.NumOpenedDialogs, Find("ButtonBuyTools").IsActive));
    }

    [WorldFact]
    public void Digging_again_is_paid_once_and_never_from_an_empty_purse()
    {
        StartDig();
        int price = Site.SelectedLocation.GetPrice();
        var first = Site;
        Open("ButtonExit", "DialogDigSiteExit");
        // The point is kept because the second tap must hit the same place even when the dialog is
        // already closing.
        var button = Screen.PointOf(Find("ButtonDigAgain"));
        Host.Tap(button);
        Host.Tap(button);
        Host.Press(Key.Escape);
        // Waits until the old dig is gone and the fade is over, as Site would otherwise still mean
        // the first one.
        Until(() => !first.IsAlive && KroxyParkFader.Underway is null);
        Assert.Equal((500 - price, 22, true), (Shared.Coins.RealValue, Live._GamesNoCounter, KroxyGameInput.IsActive));
        Assert.Equal(500, Stored._CoinsNo);   // a kill now would take the new dig too

        Shared.Coins.Init(price - 1, 1000);
        Open("ButtonExit", "DialogDigSiteExit");
        Tap("ButtonDigAgain");
        Host.Run(5);
        // One coin short, the exit dialog stays open with a second dialog above it, and no dig is
        // counted.
        Assert.Equal((price - 1, 22, 2),
            (Shared.Coins.RealValue, Live._GamesNoCounter, DialogManager.singleton.NumOpenedDialogs));
    }

    [WorldFact]
    public void A_question_that_comes_up_while_the_dig_shows_what_was_missed_is_answered_before_the_way_home()
    {
        StartDig();
        Open("ButtonExit", "DialogDigSiteExit");
        Tap("DialogDigSiteExit/ButtonPark");
        RouteTo.Info.Open();
        // Twelve seconds are allowed for the trip home to go off on its own; it must wait until
        // the question is closed.
        Host.Run(12);
        Assert.Equal(Place.DigSite, Places.Current);
        Host.Press(Key.Escape);
        UntilIn(Place.Park);
    }

    [WorldFact]
    public void The_very_first_dig_is_left_only_with_every_box_full_and_then_always()
    {
        StartDig();
        // Removing the lesson and initialising the tutorial again makes the next dig the very
        // first one.
        Live._TutorialCompleted.Remove(nameof(eTutorialID.Intro));
        Shared.Tutorials[eTutorialID.Intro].Init();
        Travel(Place.DigSite);
        UntilDialog<DialogMentor>().HideDialog();
        Until(() => Scenes.Find("HandMovingSand (copy)") is not null);
        Assert.Equal(3, Site.Cells.Count(cell => cell.HasStone));
        var queued = QueueIn(Live);

        foreach (var box in Boxes)
        {
            // The check runs before each box is filled, so the exit must stay hidden even with one
            // box left.
            Assert.False(ExitShows);
            Fill(box);
        }
        Assert.Null(Scenes.Find("HandMovingSand (copy)"));
        // A dialog opened and closed over the finished dig must not take the exit away again.
        RouteTo.Settings.Open();
        Host.Run(1);
        Host.Press(Key.Escape);
        Host.Run(1);
        Open("ButtonExit", "DialogDigSiteExit");
        Assert.Equal((true, false, false), (Shows("FullDino"), Shows("ButtonDigAgain"), Shows("ButtonClose")));
        // Compared without sorting: the first dig must leave the queue as it is, order included.
        Assert.Equal(queued, QueueIn(Live));

        static bool Shows(string name) => Find($"DialogDigSiteExit/{name}").IsActive;
    }

    [WorldTheory]
    [InlineData(eTutorialID.FirstItem)]
    [InlineData(eTutorialID.FirstEgg)]
    public void A_tutorial_s_find_lies_open_and_whoever_would_leave_it_is_told_so(eTutorialID tutorial)
    {
        StartDig(Digger(tutorial));
        // Of the buried finds exactly one lies without a stone, which is the one the tutorial is
        // about.
        var find = Assert.Single(Buried<DigSiteFind>(), find => !CellOf(find).HasStone);
        Host.Run(1);
        // Trying to leave brings up the mentor instead of the exit dialog, and the player stays in
        // the dig.
        Host.Press(Key.Escape);
        UntilDialog<DialogMentor>().HideDialog();
        Host.Run(1);
        Assert.Equal((Place.DigSite, 0), (Places.Current, DialogManager.singleton.NumOpenedDialogs));

        // One tap is enough because no sand covers the find, and the stored save already holds it
        // at that moment.
        Tap(CellOf(find));
        Assert.Equal(1, tutorial == eTutorialID.FirstEgg ? Stored._Eggs.getCount() : Stored.CollectableGet("tooth"));
        Host.Run(1);
        // A mentor dialog may or may not follow the find, so it is hidden if present.
        DialogManager.singleton["DialogMentor"]?.HideDialog();
        Until(() => ExitShows && !find.IsAlive, seconds: 5);
        Open("ButtonExit", "DialogDigSiteExit");
        Assert.False(Find("ButtonDigAgain").IsActive);
    }

    [WorldTheory]
    [InlineData("dynamite_truck", "Dynamite")]
    [InlineData("radar_van", "Radar")]
    public void A_charge_flies_back_from_the_wrong_place_and_breaks_the_stone_on_which_it_is_dropped(string vehicle, string tool)
    {
        StartDig(Driver(vehicle));
        // Cell 0 is free for a wrong drop or a neighbouring tap, cell 1 takes the charge, cell 6
        // must outlast it, and cell 2 gives the radar a true bone.
        Rebury(() => !Site.Cells[0].HasStone && Site.Cells[1].HasStone && Site.Cells[6].HasStone && Site.Cells[2].HasTrueBone);
        bool isRadar = tool == "Radar";

        // The radar is refused on a cell without a stone, while the dynamite is dropped outside
        // the field. Either way the charge must still be counted.
        Host.Drag(Screen.PointOf(Find(tool)), isRadar ? Site.Cells[0].Area.Center : new(375, 1250), 1);
        Host.Run(3);
        Assert.Equal((1, true), (Live._VehiclesAbilityCounter.Get(vehicle), Site.Cells[1].HasStone));

        Host.Drag(Screen.PointOf(Find(tool)), Site.Cells[1].Area.Center, 1);
        Host.Run(0.5f);
        // Taps during the work of the charge must not spend a pickaxe. An offset of 64 lies just
        // inside a cell 130 wide.
        for (int taps = 0; taps < 2; taps++) Host.Tap(Site.Cells[isRadar ? 1 : 0].Area.Center + new Vector2(64, -64));   // a corner
        Host.Run(3.2f);
        Assert.Equal((false, true, 3), (Site.Cells[1].HasStone, Site.Cells[6].HasStone, Pickaxes.Value));
        // That was the last charge, so the selection falls back to the jeep and the tool
        // disappears.
        Assert.Equal(("jeep", false), (Live._SelectedVehicleID, Find(tool).IsActive));
        Assert.Equal(isRadar, Scenes.Find("FXPing (copy)") is not null);
    }

    [WorldFact]
    public void The_radar_flies_back_from_a_stone_that_a_pickaxe_is_breaking()
    {
        StartDig(Driver("radar_van"));
        var stone = Site.Cells.First(cell => cell.HasStone);
        Pickaxes.SetValue(1);
        // The pickaxe is still at work while the radar is dragged over for a second. The stone
        // breaks through the pickaxe, and the charge is kept.
        Tap(stone);
        Host.Drag(Screen.PointOf(Find("Radar")), stone.Area.Center, 1);
        Until(() => !stone.HasStone);
        Assert.Equal((1, true), (Live._VehiclesAbilityCounter.Get("radar_van"), Find("Radar").IsActive));
    }

    [WorldFact]
    public void What_lies_under_a_stone_is_had_when_that_is_gone_and_an_idle_player_is_shown_a_part()
    {
        StartDig();
        Rebury(() => Buried<KroxyDigSiteObject_Piggy>().Count == 1);
        Break(CellOf(Buried<KroxyDigSiteObject_Piggy>()[0]));
        Assert.Equal(1, Shared.Piggy.RealValue);

        Rebury(() => Buried<KroxyDigSiteObject_Junk>().Count == 1
            && Site.Cells.Exists(cell => cell is { HasTrueBone: true, isBlocked: false }));
        var pickaxe = Buried<KroxyDigSiteObject_Junk>()[0];
        Break(CellOf(pickaxe));
        Tap(CellOf(pickaxe));
        // Two broken stones leave 3 - 2 = 1. The found pickaxe is added when its object has flown
        // off, giving 2, and it does not count as haul.
        Assert.Equal(1, Pickaxes.Value);
        Until(() => !pickaxe.IsAlive);
        Assert.Equal((2, 0), (Pickaxes.Value, DigSiteContent.Haul.TotalItemsNo));

        // With every cell dug the player does nothing more, and within twelve seconds one true
        // part that is not under a stone must be enlarged as a hint.
        Site.Cells.ForEach(cell => cell.Dig());
        Until(() => Buried<KroxyDigSiteObject_Bone>().Exists(part => part.Transform.Scale.X > 1), seconds: 12);
        Assert.True(Buried<KroxyDigSiteObject_Bone>()
            .Single(part => part.Transform.Scale.X > 1) is { IsTrueBone: true, isUnderStone: false });
    }

    /// <summary>With one charge in the vehicle.</summary>
    static SamplePark Driver(string vehicle)
    {
        var park = Digger();
        // Adds the vehicle and selects it in one step, so owned and selected cannot differ.
        park.Save._Vehicles.Add(park.Save._SelectedVehicleID = vehicle);
        park.Save._VehiclesAbilityCounter.Set(vehicle, 1);
        return park;
    }
}
