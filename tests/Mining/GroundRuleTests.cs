/*
 * Plays small drawn grids by tap, dynamite, radar or a direct Hit, and checks what the drawing
 * alone would miss: sums paid, frames, pitch, the laser's length and events. A test usually draws,
 * acts, lets the grid settle and compares; where Settle is left out, the effect has to be there at
 * once. Listeners stay on the same Grid across Draw unless the grid itself drops them. The last
 * test throws random blows at random grids and checks the bookkeeping of the cells.
 */
namespace Kroxy.Tests.Mining;

/// <summary>What a drawing cannot show: who pays, what is heard of, and when.</summary>
public sealed class GroundRuleTests : GroundTest
{
    static readonly int Storms = Rounds.Usually(25);

    [WorldFact]
    public void A_tap_or_a_blow_pays_once_and_a_tap_only_with_a_shovel()
    {
        int paid = 0, refused = 0;
        Grid.EventUsedTool.Listen(Grid, piece => paid += piece._Durability);
        Grid.EventPressedButNoTools.Listen(Grid, _ => refused++);
        Grid.CanDig = () => paid < 3;
        Draw("#$!$O#C");
        // The repeated taps on columns 0 and 2 add nothing to the sum. CanDig turns false once
        // three are paid, which is why the sand in column 5 still stands at the end.
        foreach (int column in (int[])[0, 0, 4, 2, 2, 5, 6]) Tap(column, 0);
        Settle();
        Assert.Equal(("....O#C", 3, 2), (Drawing, paid, refused));

        (paid, Grid.CanDig) = (0, () => true);
        // With an avatar the tap leaves the sand in column 2 alone, while the miner's blows clear
        // the other two cells. Each is struck twice and paid for once.
        Draw("#O#", Plain with { HasAvatar = true });
        Tap(2, 0);
        foreach (int column in (int[])[0, 0, 1, 1]) Grid.Cells[column].Hit(EMineHit.Miner, Grid.Cells[2]);
        Settle();
        Assert.Equal(("..#", 2 + 4), (Drawing, paid));
    }

    [WorldFact]
    public void A_chain_takes_a_tenth_of_a_second_a_link_and_is_never_still_in_between()
    {
        List<long> blasts = [];
        Grid.EventExploded.Listen(Grid, _ => blasts.Add(Time.Frame));
        Draw(".!Bg!");
        long lit = Time.Frame;
        Grid.DropDynamite(new(0, 0));
        Grid.DropDynamite(new(0, 0));
        // Settle returns as soon as the grid is still, so a pause between two links would end the
        // wait early and leave fewer than four blasts in the list.
        Settle();
        // Six frames are a tenth of a second at sixty frames a second. The second stick dropped on
        // the same cell adds no blast of its own.
        Assert.Equal([6, 12, 18, 24], blasts.Select(frame => frame - lit));
    }

    [WorldFact]
    public void A_chain_climbs_a_semitone_a_link_and_the_next_begins_low_again()
    {
        // The stick lies in the middle, so a bomb on either side goes off at the same time and
        // each such pair raises the pitch by one semitone.
        Draw("BB.BB$.");
        Grid.DropDynamite(new(2, 0));
        Settle();
        Assert.Equal(MathF.Pow(2, 2 / 12f), Grid._Thunder._Blast.Pitch);   // two pairs of bombs are two links
        Host.Run(2);
        Grid.DropDynamite(new(6, 0));
        Assert.Equal(1, Grid._Thunder._Blast.Pitch);
    }

    [WorldFact]
    public void Without_gravity_a_rock_is_stuck_when_nothing_is_left_that_could_drive_it_on()
    {
        (string Drawing, GridPoint Rock, bool IsStuck)[] cases =
        [
            ("#O#O#", new(3), true),
            ("gCO##", new(2), true),    // with nothing to light the gas
            ("g#O#B", new(2), false),
            ("#!O##", new(2), false),
            ("!#O##", new(2), true),    // out of the stick's reach
            ("BO#O#", new(3), false),   // unless another rock lies between
            ("BO##O", new(4), true),    // but there is no way through the wall
            ("!##O#/#O###/#B###", new(3, 2), true),   // one would have to be driven there first
        ];
        foreach (var (drawing, rock, isStuck) in cases)
        {
            Draw(drawing, Plain with { GravityActive = false });
            // The drawing stands on both sides of the comparison merely so that a failure names
            // its case.
            Assert.Equal((drawing, isStuck), (drawing, Grid.IsRockStuck(rock)));
        }
        // The first case again, now with gravity: the same rock no longer counts as stuck.
        Draw("#O#O#");
        Assert.False(Grid.IsRockStuck(new(3)));
    }

    [WorldFact]
    public void The_lasers_sight_ends_where_its_shot_would()
    {
        Draw("$$O$/$$#$/$$$L");
        Laser.Init(new(-1, 2));
        Host.Step();
        // The sight starts at column -1 and stops at the near edge of the rock in column 2, at
        // 1.5, which makes 2.5. The coins before it do not stop it.
        Assert.Equal(2.5f, Laser._Sight.Transform.Scale.X);
        Tap(2, 1);
        Settle();
        // With the sand below dug away the rock has dropped out of the row. The sight now runs to
        // the far edge of column 3: 3.5 + 1 = 4.5.
        Assert.Equal(4.5f, Laser._Sight.Transform.Scale.X);
        Laser._TriggerActivated.Raise();
        Assert.False(Laser._Sight.IsActive);
    }

    [WorldFact]
    public void The_laser_fires_what_the_drill_leaves_alone()
    {
        Draw("!$g$B$");
        foreach (int column in (int[])[0, 2, 4]) Grid.Cells[column].Hit(EMineHit.Drill, Grid.Cells[column]);
        // Dynamite and gas stand untouched, but the bomb goes off at once and takes the coins on
        // both sides with it.
        Assert.Equal("!$g...", Drawing);

        Draw("B.R");
        Grid.DropDynamite(new(1, 0));
        foreach (var bomb in Grid.Cells.ToList()) bomb.Hit(EMineHit.Drill, bomb);
        Assert.Equal("B..", Drawing);   // only a plain bomb that counts down lets the drill wait

        Draw("!$g$O$C/$$$$$$$");
        Laser._DestroyRocks = true;
        Laser.Init(new(-1, 1));
        Laser._TriggerActivated.Raise();
        // The dynamite and the gas in the row also clear the cells below them, in columns 0 and 2,
        // and gas is left where the container stood.
        Assert.Equal("......g/.$.$$$$", Drawing);
        // From column -1 to the far edge of column 6: 6.5 + 1.
        Assert.Equal(7.5f, Laser._Beam.Transform.Scale.X);
    }

    [WorldFact]
    public void A_new_grid_counts_no_rocks_and_hears_nothing_of_the_old_one()
    {
        int news = 0;
        Draw("OO!L/####/#B.R");
        Tap(0, 0);
        Grid.DropDynamite(new(1, 1));
        Grid.DropRadar(new(3, 1), [new(2, 1)]);
        // Makes sure that a laser, a blast and a dig are really under way, or the next Draw would
        // have nothing to cut short.
        Assert.True(Laser._Gun.IsActive && !Grid.IsStill && Grid.IsDigging);
        Grid.EventRockDestroyed.Listen(Grid, _ => news++);
        Grid.EventExploded.Listen(Grid, _ => news++);

        Draw("##");
        Assert.True(Grid.IsStill && !Grid.IsDigging && !Laser._Gun.IsActive);
        // The signal reaches whoever still listens, so a remote bomb left over from the old grid
        // would be heard in the count of news.
        MineThings.BombsFired.Raise();
        Host.Run(2);
        Assert.Equal(("##", 0, 2), (Drawing, news, Scenes.FindAll<MinePiece>().Count()));
    }

    [WorldFact]
    public void Places_finds_and_hints()
    {
        Draw("g~T.O/$$$$$");
        Assert.Equal([true, true, false, true, false], Enumerable.Range(0, 5).Select(column => Grid.IsClear(new(column, 1))));
        Assert.Equal(new GridPoint(0, 0), Grid.GlobalPositionToCellPosition(new(-2.5f, -1)));
        // Five columns and two rows lie around the origin. The point 0.5 is the border between
        // columns 2 and 3 and goes to column 2.
        Assert.Equal(new GridPoint(2, 1), Grid.GlobalPositionToCellPosition(new(0.5f, 0.5f)));
        Assert.Null(Grid.GlobalPositionToCellPosition(new(2.6f, 0)));
        // Exact columns can be expected because the drawing leaves one answer for each: the open
        // cell for dynamite, the rock's cell for the radar.
        Assert.Equal((3, 4), (Grid.GetRandomEmptyCellForDynamite()!.Place.X, Grid.GetRandomEmptyCellForRadar()!.Place.X));

        Grid.DropRadar(new(3, 1), [new(1, 0), new(2, 0), new(4, 0)]);
        Host.Run(1.2f);
        var pinged = Grid.Cells.Where(cell => cell.Object.Children.Any(child => child.Name.StartsWith("Ping")));
        // The radar in column 3 has pinged the finds one column away, but not the one in column 1.
        Assert.Equal([2, 4], pinged.Select(cell => cell.Place.X));

        Draw("T.O");
        Assert.False(Grid.CanDestroyCell, "No shovel can touch a trigger, so it must not keep a dig going.");
    }

    [WorldFact]
    public void Whatever_is_thrown_together_comes_to_rest_with_every_thing_in_one_cell()
    {
        // Signs that are repeated here come up more often: sand and rocks have five chances in 24
        // each. Triggers are left out.
        const string signs = "....#####%%$OOOOO!^BRCg~";
        for (int storm = 0; storm < Storms; storm++)
        {
            // The number of the storm is the seed, so a failure can be played again. Another call
            // of Dice anywhere in the loop changes the storms.
            Dice.Source = new Random(storm);
            var rules = new MineRules(Dice.Chance(0.5f), Dice.Chance(0.8f), Dice.Chance(0.3f), Dice.Chance(0.75f), false);
            Draw(string.Join('/', Enumerable.Range(0, 8).Select(_ => Dice.Source.GetString(signs, 6))), rules);
            for (int blow = 0; blow < 12; blow++)
            {
                var cell = Dice.Pick(Grid.Cells);
                if (blow % 4 == 0) Grid.DropDynamite(cell.Place);
                else if (blow % 4 == 1) Tap(cell.Place.X, cell.Place.Y);
                else cell.Hit(Dice.Pick([EMineHit.Laser, EMineHit.Miner, EMineHit.Drill]), cell);
                // The pause has a random length, so that blows also land while things are still
                // falling or burning.
                Host.Step(Dice.Range(0, 15));
            }
            Settle();
            AssertNone(Faults().Select(fault => $"Storm {storm}: {fault} in {Drawing} with {rules}"));
        }
    }

    IEnumerable<string> Faults()
    {
        // Looks the things up in the scene, not through the cells, so that a cell's own count can
        // be held against where the things say they are.
        var items = Scenes.FindAll<MineItem>().ToList();
        foreach (var cell in Grid.Cells)
        {
            var here = items.FindAll(item => item.Place == cell.Place);
            if (here.Count != cell.NumItems) yield return $"{cell.Place} lists {cell.NumItems} things and has {here.Count}";
            if (here.Count(item => item is MineItem_Rock) > 1) yield return $"{cell.Place} has two rocks";
            if (!Grid.IsOpen(cell.Place) && here.Any(item => item is not MineItem_Water))
                yield return $"{cell.Place} buries a thing";
            // The positions are compared exactly, so a thing that has come to rest must sit right
            // on its cell and not merely near it.
            if (here.OfType<MineItem_Moving>().Any(item => item.Transform.Position != cell.Transform.Position))
                yield return $"{cell.Place} has a thing askew";
        }
    }
}
