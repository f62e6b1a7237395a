[assembly: Kroxy.Tests.ChangingLabel("Counts/(Fuel|Drill)/Label", "ID_SUPERMINER_(FUEL|DRILL)", "100")]

namespace Kroxy.Tests.Superminer;

public sealed class MinerTests : SuperminerTest
{
    public MinerTests() => Enter(Place.Superminer);

    SuperminerPlayerMiner Miner => (SuperminerPlayerMiner)Player;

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
            Host.Run(1);
            Assert.Equal((before, after, fuel, drill), (before, Drawing, Miner.Fuel, Miner.DrillDurability));
        }
    }

    [WorldFact]
    public void Taps_on_the_way_are_carried_out_in_order_but_a_held_key_piles_nothing_up()
    {
        Draw(".....#/@....#");
        foreach (var point in new[] { PointOf(4, 0), PointOf(4, 0), PointOf(0, 4) }) Host.Tap(point);
        Settle();
        Assert.Equal("..@..#/.....#", Drawing);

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
        foreach (var place in find.Cells) Grid.ReplaceCell(MineCellType.EMPTY, place);
        Dig._SuperminerCamera.Transform.Position = find.Transform.Position;
        Host.Drag(Screen.Center, Screen.Center, 0.1f);
        Assert.True(find.IsCollected);
        Assert.Equal((100, 100), (Miner.Fuel, Miner.DrillDurability));

        Draw("@..!#");
        Host.Tap(PointOf(3, 0));
        Settle();
        Assert.Equal(("@....", 99), (Drawing, Miner.DrillDurability));
    }

    [WorldFact]
    public void The_dialog_switches_the_ways_of_steering_and_each_acts_once()
    {
        Draw("@....#/......");
        TapAndWait("ButtonControls");
        foreach (string row in new[] { "Tap", "Tap", "Swipe", "PressCell" }) Tap($"DialogSuperminerSettings/{row}/Switch");
        Assert.Equal("Swipe = On", Find("DialogSuperminerSettings/Swipe/Label").Get<Text>()!.Value);
        Assert.False(Find("DialogSuperminerSettings/Makers").IsActive);
        Steer("R");
        TapAndWait("DialogSuperminerSettings/ButtonClose");
        Assert.Equal(6, Grid.Cells.Count(cell => cell.FrameVisible));

        Host.Tap(PointOf(5, 1));
        Settle();
        Assert.Equal(("....@./......", 98), (Drawing, Miner.Fuel));
        Host.Tap(PointOf(0, 0));
        Settle();
        Host.Drag(PointOf(1, 4), PointOf(1, 3), 0.1f);
        Settle();
        Assert.Equal("....../...@..", Drawing);
    }

    [WorldFact]
    public void The_dig_ends_when_the_fuel_is_less_than_a_step_and_goes_on_after_a_refill()
    {
        SuperminerSettings.FuelCost.Value = 30;
        Draw("@....#");
        Steer("RRRR");
        Assert.Equal(("...@.#", 10, true), (Drawing, Miner.Fuel, Dig.IsDungeonCompleted));

        Dig.GrantRefill();
        Steer("RR");
        Assert.Equal(("....@.", 70, false), (Drawing, Miner.Fuel, Dig.IsDungeonCompleted));
    }

    [WorldFact]
    public void A_press_without_fuel_lights_up_a_free_bone_for_as_long_as_it_lasts()
    {
        SuperminerSettings.FuelCost.Value = 101;
        var bone = Dig._Finds.Bones.First();
        foreach (var place in bone.Cells) Grid.ReplaceCell(MineCellType.EMPTY, place);
        var sand = Grid.Cells.Last(cell => cell.Type == MineCellType.SAND && cell.Place.X == Miner.Place.X).Place;

        Color? held = null;
        Dig.CallAfter(0.5f, () => held = bone._SpriteRenderer.Color);
        Host.Drag(PointOf(sand.X, sand.Y), PointOf(sand.X, sand.Y), 1);
        Host.Run(0.1f);
        Assert.Equal((bone._ColorCanBeCollected, bone.InitColor), (held, bone._SpriteRenderer.Color));
    }

    [WorldFact]
    public void Gas_follows_him_through_his_tunnel_and_ends_the_dig_when_it_has_shut_him_in()
    {
        Draw("g@#");
        Steer("LR");
        Assert.Equal(("g@.", false), (Drawing, Dig.IsDungeonCompleted));
        Steer("R");
        Host.Run(0.5f);
        Assert.Equal(("gg@", true, true), (Drawing, Dig.IsDungeonCompleted, Dig._Finds._Crate.Reminder));
    }

    [WorldFact]
    public void A_worn_drill_digs_no_more_whatever_was_asked_before()
    {
        Miner._InitDrillDurability = 2;
        Draw("@.#/.#.");
        foreach (var point in new[] { PointOf(4, 1), PointOf(4, 1), PointOf(1, -2) }) Host.Tap(point);
        Settle();
        Assert.Equal((".@./.#.", 0, true), (Drawing, Miner.DrillDurability, Dig.IsDungeonCompleted));
    }
}
