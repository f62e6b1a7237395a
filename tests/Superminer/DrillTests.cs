/*
 * Tests the drill that climbs up and down a shaft and shoots sideways with a laser of limited
 * durability. Most tests draw a small map, steer with keys or fingers and compare the map that
 * results. In a drawing, rows are parted by slashes from top to bottom and @ is the player,
 * whereas PointOf and GridPoint count rows from the bottom. Settings that a dig starts with are
 * changed in the callback given to Enter.
 */
namespace Kroxy.Tests.Superminer;

public sealed class DrillTests : SuperminerTest
{
    SuperminerPlayerDrill Drill => (SuperminerPlayerDrill)Player;

    /// <summary>
    /// A shot costs 1 of 100 even when it hits nothing, and crosses empty cells to the first thing
    /// in its row while the drill stays where it is. O takes three shots, B also clears the ground
    /// to its right and below, and a shot at ! costs nothing. Moving down is free, also against
    /// solid ground.
    /// </summary>
    [WorldFact]
    public void A_shot_takes_the_first_thing_in_its_row_and_climbing_is_free()
    {
        Enter(Place.Superdrill);
        (string Before, string Keys, string After, int Laser)[] cases =
        [
            ("##.@#", "L", "#..@#", 99),
            ("@..", "LR", "@..", 98),
            ("#@#/#.#/###", "DDR", "#.#/#@./###", 99),
            ("@.O#", "RR", "@.O#", 98),
            ("@.O#", "RRR", "@..#", 97),
            ("@!#", "R", "@!#", 100),
            ("@.B#/####", "R", "@.../##.#", 99),
        ];
        foreach (var (before, keys, after, laser) in cases)
        {
            Draw(before);
            Steer(keys);
            // The drawing from before stands on both sides so that a failure names its case.
            Assert.Equal((before, after, laser), (before, Drawing, Drill.LaserDurability));
        }
        Assert.Equal(0, Shared.StonesNo.Value);   // the door is free
    }

    [WorldFact]
    public void The_earth_beside_its_shaft_has_layers_also_in_a_window_that_has_grown()
    {
        Enter(Place.Superdrill);
        Screen.WindowSize = new(2560, 1080);
        Host.Step();
        var layers = Scenes.Find("Strata")!.GetAllInChildren<SpriteRenderer>();
        var view = Camera.Main!.View;
        // Two opposite corners of the wider view must each lie within some layer, or the edge of
        // the picture would be bare.
        foreach (var corner in (Vector2[])[view.Min, new(view.Right, view.Bottom)])
            Assert.Contains(layers, layer => layer.Bounds.Transformed(layer.Transform.Matrix).Contains(corner));
    }

    [WorldFact]
    public void It_follows_a_held_finger_until_something_is_in_the_way()
    {
        Enter(Place.Superdrill);
        Draw("#@#/#.#/#.#/#O#/###");
        // The finger rests on the lowest row, but the drill stops two rows above it, because O
        // blocks the shaft.
        Host.Drag(PointOf(1, 0), PointOf(1, 0), 2);
        Assert.Equal("#.#/#.#/#@#/#O#/###", Drawing);

        // Letting go is no tap that takes it one further.
        Draw("#@#/#.#/#.#/#.#");
        // Holds slightly off the centre of the cell, so that a release taken for a tap could still
        // send the drill on.
        Host.Drag(PointOf(1, 2) - new Vector2(0, 30), PointOf(1, 2) - new Vector2(0, 30), 1);
        Settle();
        Assert.Equal("#.#/#@#/#.#/#.#", Drawing);
    }

    [WorldFact]
    public void The_last_shot_hits_and_ends_the_dig_and_a_framed_cell_never_lures_it_from_its_shaft()
    {
        // With a single unit of laser, the tap and the key together can remove just one cell. The
        // drill must still stand in column 0 afterwards.
        Enter(Place.Superdrill, () => (SuperminerSettings.InitLaser.Value, SuperminerSettings.PressCell.IsOn) = (1, true));
        Draw("@.##");
        Host.Tap(PointOf(1, 0));
        Steer("R");
        Assert.Equal(("@..#", 0, true), (Drawing, Drill.LaserDurability, Dig.IsDungeonCompleted));
    }

    [WorldFact]
    public void A_bone_missed_deep_down_is_shown_before_the_summary_covers_it()
    {
        Enter(Place.Superdrill, () => SuperminerSettings.InitLaser.Value = 1);
        var bone = Dig._Finds.Bones.First();
        // Moves the bone to the bottom row, far below the drill, so the camera has to travel to
        // show it.
        bone.Init(Dig, new(0, 0), bone.Dispenser);
        Steer("R");
        Tap("ButtonBuyMore");
        Host.Run(2);
        Tap("DialogMineNoTools/ButtonNoThanks");
        Host.Run(3);
        // Turning the offer down must not bring the summary yet, as the button for more is still
        // there.
        Assert.Equal((0, true), (DialogManager.singleton.NumOpenedDialogs, Find("ButtonBuyMore").IsActive));

        Dig.GrantRefill();
        Host.Press(Key.Right);
        Host.Run(2.1f);
        Assert.InRange(Screen.PointOf(bone.Object).Y, 200, Screen.Height - 200);
        Assert.Equal((0, bone._ColorNotCollected), (DialogManager.singleton.NumOpenedDialogs, bone._SpriteRenderer.Color));
        Until(() => DialogManager.singleton.OpenedDialogs.Any(dialog => dialog is DialogMineSummary));
    }

    [WorldFact]
    public void Ground_that_hides_the_bone_shines_once_the_cell_before_it_is_gone()
    {
        Enter(Place.Superdrill);
        var (bone, first) = (Dig._Finds.Bones.First(), Drill.Place + MineGrid.Right);
        var behind = first + MineGrid.Right;
        foreach (var place in (GridPoint[])[first, behind]) Grid.ReplaceCell(MineCellType.SAND, place);
        // Lowers the bone by its height less one, so that its top row lies beside the drill: at
        // row 10, a bone three high is placed at row 8.
        bone.Init(Dig, behind with { Y = behind.Y + 1 - bone.Dispenser._Bone._Height }, bone.Dispenser);
        Assert.DoesNotContain(Grid.Cells, cell => cell.Glows);
        Steer("R");
        Assert.Equal([behind], Grid.Cells.Where(cell => cell.Glows).Select(cell => cell.Place));
    }

    /// <summary>
    /// Without a choice, or with a place that is not open at this XP, the bones come from the
    /// beach. The stage does not follow that fallback: at 100 XP it is the volcano although the
    /// bones are the beach's.
    /// </summary>
    [WorldTheory]
    [InlineData(null, 0, "beach", "meadow")]
    [InlineData("volcano", 0, "beach", "meadow")]
    [InlineData("volcano", 80, "volcano", "volcano")]
    [InlineData("dragonnest", 100, "beach", "volcano")]
    public void Its_shaft_is_clear_and_its_bones_come_from_an_open_place(string? selected, int xp, string bones, string stage)
    {
        Enter(Place.Superdrill, () =>
        {
            (SaveGame.File.SelectedLocationID, SuperminerSettings.DrillLeft.IsOn) = (selected, true);
            Shared.XP.Add(xp, xp);
        });
        int top = Grid.NumRows - 1;
        Assert.Equal((bones, stage, new GridPoint(0, top)), (Dig.Location._ID, Dig.Stage._StageID, Drill.Place));
        Assert.All(Enumerable.Range(0, top), row => Assert.True(Grid.IsEmptyCell(new(0, row))));
        Assert.All([0, Grid.NumColumns - 1], column => Assert.InRange(PointOf(column, top).X, 50, Screen.Width - 50));
    }
}
