/*
 * Tests the miner who walks on fuel and digs with a drill that wears. The constructor enters the
 * mine before each test, so a test changes settings while a dig is already running. Draw replaces
 * the ground with a small map and starts him with full fuel and drill, then keys, taps or swipes
 * move him, and the map, both supplies and Dig.IsDungeonCompleted are compared. Later tests let
 * gas close in on him and check how the dig ends.
 */
[assembly: Kroxy.Tests.ChangingLabel("Counts/(Fuel|Drill)/Label", "ID_SUPERMINER_(FUEL|DRILL)", "100")]

namespace Kroxy.Tests.Superminer;

public sealed class MinerTests : SuperminerTest
{
    public MinerTests() => Enter(Place.Superminer);

    SuperminerPlayerMiner Miner => (SuperminerPlayerMiner)Player;

    /// <summary>
    /// A step costs 2 fuel, so three leave 94. Against ground the first R is a blow that wears the
    /// drill by 2 and the second is the step; O wears it by 4. Running into the edge, ! or gas
    /// costs nothing. In the fifth case O drops into the cell that was dug, and in the last gas
    /// sinks into the empty one.
    /// </summary>
    [WorldFact]
    public void Steps_cost_fuel_and_blows_wear_the_drill()
    {
        (string Before, string Keys, string After, int Fuel, int Drill)[] cases =
        [
            ("@../...", "RRD", ".../..@", 94, 100),
            ("@#", "LUD", "@#", 100, 100),
            ("@#", "RR", ".@", 98, 98),
            ("@O", "R", "@.", 100, 96),
            (".O/@#", "R", "../@O", 100, 98),
            ("@!", "R", "@!", 100, 100),
            ("@g/#.", "R", "@g/#g", 100, 100),
        ];
        foreach (var (before, keys, after, fuel, drill) in cases)
        {
            Draw(before);
            Steer(keys);
            // Gives falling things and gas time to come to rest before the drawing is compared.
            Host.Run(1);
            Assert.Equal((before, after, fuel, drill), (before, Drawing, Miner.Fuel, Miner.DrillDurability));
        }
    }

    [WorldFact]
    public void Taps_on_the_way_are_carried_out_in_order_but_a_held_key_piles_nothing_up()
    {
        Draw(".....#/@....#");
        // Tapped without waiting in between: two steps to the right bring him to column 2, and the
        // third tap, far above, takes him up one row.
        foreach (var point in new[] { PointOf(4, 0), PointOf(4, 0), PointOf(0, 4) }) Host.Tap(point);
        Settle();
        Assert.Equal("..@..#/.....#", Drawing);

        // The presses outnumber the steps by far. He walks to column 4 and gives one blow, which
        // leaves the drill at 98; stored presses would have carried him on into column 5.
        for (int repeat = 0; repeat < 25; repeat++)
        {
            Host.Press(Key.Right);
            Host.Step();
        }
        Host.Run(2);
        Assert.Equal(("....@./.....#", 98), (Drawing, Miner.DrillDurability));
    }

    [WorldFact]
    public void A_tap_that_lights_a_stick_or_takes_a_find_moves_nobody()
    {
        var find = Dig._Finds.ForCrate.First();
        // Clears the ground over the find, so the tap at the centre of the screen takes the find
        // itself.
        foreach (var place in find.Cells) Grid.ReplaceCell(MineCellType.EMPTY, place);
        Dig._SuperminerCamera.Transform.Position = find.Transform.Position;
        Host.Drag(Screen.Center, Screen.Center, 0.1f);
        Assert.True(find.IsCollected);
        Assert.Equal((100, 100), (Miner.Fuel, Miner.DrillDurability));

        Draw("@..!#");
        Host.Tap(PointOf(3, 0));
        Settle();
        // The blast clears the ground beside the stick, and lighting it has cost the drill 1, not
        // the 2 of a blow.
        Assert.Equal(("@....", 99), (Drawing, Miner.DrillDurability));
    }

    [WorldFact]
    public void The_dialog_switches_the_ways_of_steering_and_each_acts_once()
    {
        Draw("@....#/......");
        TapAndWait("ButtonControls");
        // Tap is switched twice and so ends as it began, while Swipe and PressCell change once.
        foreach (string row in new[] { "Tap", "Tap", "Swipe", "PressCell" }) Tap($"DialogSuperminerSettings/{row}/Switch");
        Assert.Equal("Swipe = On", Find("DialogSuperminerSettings/Swipe/Label").Get<Text>()!.Value);
        Assert.False(Find("DialogSuperminerSettings/Makers").IsActive);
        Steer("R");
        TapAndWait("DialogSuperminerSettings/ButtonClose");
        Assert.Equal(6, Grid.Cells.Count(cell => cell.FrameVisible));

        Host.Tap(PointOf(5, 1));
        Settle();
        // He stands four cells further on, yet the fuel has gone down by the price of a single
        // step.
        Assert.Equal(("....@./......", 98), (Drawing, Miner.Fuel));
        Host.Tap(PointOf(0, 0));
        Settle();
        Host.Drag(PointOf(1, 4), PointOf(1, 3), 0.1f);
        Settle();
        // The tap has moved him one cell left and the swipe one cell down; an input read in two
        // ways would have taken him further.
        Assert.Equal("....../...@..", Drawing);
    }

    [WorldFact]
    public void The_dig_ends_when_the_fuel_is_less_than_a_step_and_goes_on_after_a_refill()
    {
        // Three steps use 90 of 100, and the 10 left do not pay for a fourth. After the refill one
        // step leaves 70, and the second R is a blow, which needs no fuel.
        SuperminerSettings.FuelCost.Value = 30;
        Draw("@....#");
        Steer("RRRR");
        Assert.Equal(("...@.#", 10, true), (Drawing, Miner.Fuel, Dig.IsDungeonCompleted));

        Dig.GrantRefill();
        Steer("RR");
        Assert.Equal(("....@.", 70, false), (Drawing, Miner.Fuel, Dig.IsDungeonCompleted));
    }

    [WorldFact]
    public void He_has_the_bone_that_he_stands_in_and_one_that_lies_free_at_the_end_comes_by_itself()
    {
        var bone = Free();
        Assert.False(bone.IsCollected);
        Miner.Init(bone.Cells[^1], Grid);
        Host.Step(2);
        Assert.True(bone.IsCollected);

        Dig.DigAgain();
        // The first bone is kept for this comparison, which tells when the new dig has its own.
        Until(() => Dig._Finds.Bones.Any(next => next != bone));
        bone = Free();
        // More than a full tank, so the dig ends without a step and the bone must come by itself.
        SuperminerSettings.FuelCost.Value = 101;
        Until(() => Dig.IsDungeonCompleted);
        Assert.True(bone.IsCollected);
        Assert.Equal(2, Stored._Chests.Values.Sum(chest => chest.GetAllBonesNo()));

        HiddenBone Free()
        {
            var buried = Dig._Finds.Bones.First();
            foreach (var place in buried.Cells) Grid.ReplaceCell(MineCellType.EMPTY, place);
            Host.Step(2);
            return buried;
        }
    }

    [WorldFact]
    public void Gas_follows_him_through_his_tunnel_and_ends_the_dig_when_it_has_shut_him_in()
    {
        // L runs into the gas and does nothing, and R opens the cell on the right. When he steps
        // there, gas fills the cell he left, and with no way out the dig is over.
        Draw("g@#");
        Steer("LR");
        Assert.Equal(("g@.", false), (Drawing, Dig.IsDungeonCompleted));
        Steer("R");
        Host.Run(0.5f);
        Assert.Equal(("gg@", true), (Drawing, Dig.IsDungeonCompleted));
    }

    [WorldFact]
    public void Gas_shuts_him_in_beside_a_plunger_but_not_beside_what_he_can_still_dig_light_or_open()
    {
        // Gas is on the left in all four cases, so the thing on the right decides.
        foreach (var (drawing, isOver) in ((string, bool)[])[("g@O", false), ("g@!", false), ("g@C", false), ("g@T", true)])
        {
            Draw(drawing);
            Host.Run(0.5f);
            Assert.Equal((drawing, isOver), (drawing, Dig.IsDungeonCompleted));
        }
    }

    [WorldFact]
    public void Shut_in_by_gas_he_is_offered_no_refill_but_the_summary()
    {
        ShutIn();
        Until(() => IsOpen(nameof(DialogMineSummary)));
        Assert.Contains(Dig._Finds.Bones, bone => !bone.IsCollected);
    }

    [WorldFact]
    public void An_offer_of_fuel_goes_when_gas_shuts_him_in()
    {
        SuperminerSettings.FuelCost.Value = 101;
        Until(() => Find("BuyMore").Get<MineButtonBuyMore>()!.IsActive);
        Host.Run(2);
        Tap("ButtonBuyMore");
        Until(() => IsOpen(nameof(DialogMineNoTools)));
        // The gas comes while the offer is open. One dialog at the end shows that the offer has
        // made way for the summary.
        ShutIn();
        Until(() => IsOpen(nameof(DialogMineSummary)));
        Assert.Equal(1, DialogManager.singleton.NumOpenedDialogs);
    }

    void ShutIn()
    {
        // Places outside the grid give null and are left out, so this also works at the edge.
        foreach (var side in MineGrid.Sides)
            if (Grid[Miner.Place + side] is not null) Grid.ReplaceCell(MineCellType.EXPLOSIVE_GAS, Miner.Place + side);
    }

    [WorldFact]
    public void A_worn_drill_digs_no_more_whatever_was_asked_before()
    {
        // Enough for a single blow, and set before Draw, which starts him afresh. The second tap
        // uses it up, so the third, aimed at the ground below, must do nothing.
        Miner._InitDrillDurability = 2;
        Draw("@.#/.#.");
        foreach (var point in new[] { PointOf(4, 1), PointOf(4, 1), PointOf(1, -2) }) Host.Tap(point);
        Settle();
        Assert.Equal((".@./.#.", 0, true), (Drawing, Miner.DrillDurability, Dig.IsDungeonCompleted));
    }
}
