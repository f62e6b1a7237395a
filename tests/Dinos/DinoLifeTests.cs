/*
 * Watches dinosaurs that are left alone: strolling, healing, turning, sparring, roaring and
 * running away. Visit loads a cage, with a callback to alter the saved records before they are
 * used, and LineUp sets the places. Healing goes by the device's clock, which the tests move with
 * Time.Device.Advance, while movement needs frames from Host. Events of the cage are started by
 * hand where waiting for them would leave the outcome to chance.
 */
using ELookDir = Kroxy.Dinos.KroxyParkCageDino.ELookDir;

namespace Kroxy.Tests.Dinos;

/// <summary>What dinosaurs do when nobody holds them.</summary>
public sealed class DinoLifeTests : CageDinoTest
{
    [WorldTheory]
    [InlineData(eDinoID.Dino1)]
    [InlineData(eDinoID.Dino9)]
    public void A_full_cage_strolls_within_its_bounds_without_making_garbage(eDinoID species)
    {
        Visit(species, [1, 1, 2, 3, 4, 5, 6]);
        var starts = Dinos.Select(dino => dino.LocalPosition).ToArray();
        // Half a minute of ordinary life goes first, so that memory allocated once on first use is
        // not counted.
        Host.Run(30);

        long garbage = 0;
        for (int frame = 0; frame < 3600; frame++)
        {
            // The two readings enclose only the updates of the walking dinosaurs and count this
            // thread alone. What Host.Step and the assertions allocate stays out of the sum.
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int i = 0; i < Dinos.Count; i++)
                if (Dinos[i].FSM.State is FSMDinoStateWalking) Dinos[i].FSM.Update(Time.Delta);
            garbage += GC.GetAllocatedBytesForCurrentThread() - before;
            Host.Step();
            // The margin of 0.001 allows for rounding at the border.
            Assert.All(Dinos, dino => Assert.True(dino.WalkingArea.Grown(0.001f).Contains(dino.LocalPosition)));
        }

        Assert.Equal(0, garbage);
        int strolled = Dinos.Index().Count(it => it.Item.LocalPosition != starts[it.Index]);
        // With seven dinosaurs at least four must have moved from where they started.
        Assert.True(strolled > Dinos.Count / 2, "One of them may well doze all the while, but not most.");
    }

    [WorldFact]
    public void An_injured_dinosaur_heals_in_real_time_even_out_of_sight()
    {
        Shared.Gameplay.GetDino(eDinoID.Dino1)!._ArenaKilledPauseTime = 200;
        Visit(eDinoID.Dino1, [3], cage => cage._Dinos[0]._ArenaRebornTime = UtilTime.SaveTime(TimeManager.Now.AddMinutes(10)));
        var dino = Dinos[0];
        dino.Object.SetActive(false);
        // Nine of the ten minutes pass while the object is inactive, so no update can have counted
        // them. The remaining minute below completes the ten.
        Time.Device.Advance(TimeSpan.FromMinutes(9));
        dino.ActivateDinoToIdleState();
        LineUp(0);
        Assert.True(dino.IsInjured);

        Time.Device.Advance(TimeSpan.FromMinutes(1));
        // One frame is enough to notice that the date has passed. The date is then emptied in the
        // record too, so the next load finds no injury.
        Host.Step();
        Assert.Equal((false, ""), (dino.IsInjured, dino.SaveData._ArenaRebornTime));
        Assert.IsType<FSMDinoStateFirstDay>(dino.FSM.State);
    }

    [WorldFact]
    public void A_press_on_an_injured_dinosaur_is_reported_and_does_not_lift_it()
    {
        Visit(eDinoID.Dino1, [3], cage => cage._Dinos[0]._ArenaRebornTime = UtilTime.SaveTime(TimeManager.Now.AddMinutes(10)));
        LineUp(0);
        KroxyParkCageDino? pressed = null;
        KroxyParkCageDino.EventInjuredPressed.Dispose();
        KroxyParkCageDino.EventInjuredPressed += dino => pressed = dino;

        Grab(Dinos[0]);

        // The press reaches the handler with the dinosaur that was pressed, but the hand stays
        // empty.
        Assert.Equal((Dinos[0], false), (pressed, Dinos[0].IsGrabbed));
    }

    /// <summary>
    /// Text that is no date and a date long past end alike: the dinosaur is healthy and the record
    /// is emptied.
    /// </summary>
    [WorldTheory]
    [InlineData("tomorrow, perhaps")]
    [InlineData("1/1/2020 1:00:00 PM")]
    public void A_healing_date_that_is_past_or_unreadable_is_cleared(string date)
    {
        Visit(eDinoID.Dino1, [3], cage => cage._Dinos[0]._ArenaRebornTime = date);

        Assert.Equal((false, ""), (Dinos[0].IsInjured, Dinos[0].SaveData._ArenaRebornTime));
    }

    [WorldFact]
    public void A_record_of_a_level_without_a_figure_is_left_out()
    {
        SaveGame.EventSaveLoaded += save => save._Cages["Dino1"]._Dinos[1]._Level = 7;   // after the load, which would mend it
        Visit(eDinoID.Dino1, [1, 2]);

        Assert.Single(Dinos);
        // The record that is left out is reported with this error, and the other dinosaur still
        // appears.
        ExpectError("InitDino Failed");
    }

    [WorldTheory]
    [InlineData(0.04f, ELookDir.RIGHT)]
    [InlineData(0.11f, ELookDir.LEFT)]
    public void It_turns_only_after_a_real_step_back(float back, ELookDir expected)
    {
        Visit(eDinoID.Dino1, [1]);
        Dinos[0].LookDirection = ELookDir.RIGHT;

        // The dinosaur is moved back by hand and no frame runs. A step of 0.04 keeps it facing
        // right, while 0.11 turns it, so small jitters do not flip the figure.
        Dinos[0].Position -= new Vector2(back, 0);
        Dinos[0].UpdateLookDir();

        Assert.Equal(expected, Dinos[0].LookDirection);
    }

    /// <summary>
    /// The first is always level 2. Level 3 at a distance of 4 spars; level 4 is too strong, a
    /// distance of 2 is too close, and 2 upward is too far out of line.
    /// </summary>
    [WorldTheory]
    [InlineData(3, 4, 0.5f, true)]
    [InlineData(4, 4, 0, false)]
    [InlineData(3, 2, 0, false)]
    [InlineData(3, 3, 2, false)]
    public void Well_matched_plant_eaters_side_by_side_butt_heads(int level, float across, float up, bool spar)
    {
        Visit(eDinoID.Dino1, [2, level]);
        // Both start on the same spot, so the offset added next is exactly the distance between
        // them.
        LineUp(-2, -2);
        Dinos[1].LocalPosition += new Vector2(across, up);

        Cage._EventOnFocus!.ProcessEvent(Cage);

        Assert.All(Dinos, dino => Assert.Equal(spar, dino.FSM.State is FSMDinoStateAttackDino));
        Until(() => Dinos.All(dino => dino.FSM.State is FSMDinoStateIdle), 2);
        float noseToNose = (Dinos[0].SpriteBounds.Width + Dinos[1].SpriteBounds.Width) / 2;
        // They meet when their centres are half the sum of their widths apart: widths of 2 and 3
        // would give 2.5. Pairs that never sparred are not measured.
        if (spar) Assert.Equal(noseToNose, Dinos[1].Position.X - Dinos[0].Position.X, 0.5f);
    }

    [WorldFact]
    public void A_hunter_roars_at_a_crowd_but_not_twice_in_a_row()
    {
        Visit(eDinoID.Dino2, [4]);
        int scares = 0;
        DinoStateRunScareHumansSO.EventScaredHumans += _ => scares++;
        Time.Device.Advance(TimeSpan.FromSeconds(30));

        // The expected number is a running total. Without watchers nothing happens, the first ten
        // bring one roar, and ten more bring none because the last roar is too recent.
        foreach (var (watchers, expected) in new[] { (0, 0), (10, 1), (10, 1) })
        {
            for (int i = 0; i < watchers; i++) Cage.HumanSpectatorStart(Cage._NavPointViewArea);
            Cage._EventOnFocus!.CellOnGotFocus(Cage);
            Host.Run(4);
            Assert.Equal(expected, scares);
        }
    }

    [WorldFact]
    public void An_escaped_dinosaur_is_caught_by_a_tap_and_comes_home()
    {
        Visit(eDinoID.Dino2, [3]);
        var (dino, carrier) = (Dinos[0], Cage.Object.Add("Carrier").Transform);
        carrier.LocalPosition = new(-1, 1);
        // Being caught does not bring it home by itself; the handler has to complete the escape,
        // which the test does at once.
        dino.EventDinoRunawayCaptured += caught => caught.EvDinoRunawayCompleted();

        dino.StartEventRunaway(carrier);
        Assert.Empty(Dinos);
        Host.Tap(PointOn(dino));

        Assert.Equal([dino], Dinos);
        // It returns to the root of the cage and not to where it was caught.
        Assert.Equal(Cage._CageRoot.Position, dino.Position);
    }
}
