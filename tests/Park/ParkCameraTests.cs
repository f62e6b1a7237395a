/*
 * Drives the park camera by strokes, keys and direct calls, and checks where it comes to rest. The
 * constructor enters a park, keeps only column 0 and lays twelve more cells, so the tests share
 * one known row with the camera at home. They start a move through Host, Input or Eye and end in
 * ExpectRestAt, which waits for the camera and compares focus, position and waking cells. Pull and
 * StepSeeingAll serve the tests in which cells in view must also be awake during the frames in
 * between.
 */
namespace Kroxy.Tests.Park;

/// <summary>The camera over a row of plain cells from 0 to 12, with special ones at 6 and 12.</summary>
public sealed class ParkCameraTests : ParkTest
{
    public ParkCameraTests()
    {
        EnterPark(new SamplePark(xp: 0, coins: 0, gems: 0));

        foreach (var cell in Park.GetAllCells().Where(cell => cell.ParkPosition.X != 0))
        {
            Park.RemoveCell(cell);
            cell.DestroyCell();
        }
        for (int x = 1; x <= 12; x++)
        {
            var cell = Cells.Cell(Park.Object.Add($"Cell {x}"), new KroxyParkCell_CageSpecial());
            Park.PlaceCell(cell, new(x));
            // The cells share one class, so it is the call to AddSpecialCage that makes 6 and 12
            // special.
            if (x % 6 == 0) Park.AddSpecialCage(cell, new(x), isNew: true);
            else Park.AddCell(cell, new(x), isNew: true);
        }
    }

    /// <summary>
    /// Keeps the order of GetAllCells and is compared with rising columns, so a cell out of order
    /// fails like a missing one.
    /// </summary>
    int[] Awake => [.. Park.GetAllCells().Where(cell => cell.IsCellActive).Select(cell => cell.ParkPosition.X)];

    /// <summary>
    /// The path is centred on x = 375, so -150 runs from 450 to 300; a negative stroke pulls the
    /// row left and takes the view to higher columns.
    /// </summary>
    void Stroke(float pixels, float seconds) => Host.Drag(new(375 - pixels / 2, 900), new(375 + pixels / 2, 900), seconds);

    void ExpectRestAt(int x)
    {
        Until(() => !Eye.IsTransitioning, 3);
        var focused = Assert.Single(Park.GetAllCells(), cell => cell.HasFocus);
        Assert.Equal(x, focused.ParkPosition.X);
        Assert.Equal(focused.GlobalPositionForCamera.X, Eye.Transform.Position.X, 0.001f);
        // The range is cut at both ends of the row: with a reach of 1, rest at 0 wants columns 0
        // and 1 awake, and rest at 12 wants 11 and 12.
        Assert.Equal(Enumerable.Range(x - Eye.Reach, 2 * Eye.Reach + 1).Where(near => near is >= 0 and <= 12), Awake);
    }

    /// <summary>Takes hold of the view, and moves it so many cells.</summary>
    void Pull(float cells, float seconds)
    {
        // Half the path in pixels, laid on either side of the centre; for a positive count the
        // pointer starts on the right and ends on the left, which moves the view right.
        float half = cells / 2 * KroxyCameraPark.CELL_SIZE_X * Eye._Camera.PixelsPerUnit;
        Vector2 from = new(Screen.Center.X + half, 900), to = new(Screen.Center.X - half, 900);
        Input.Press(from);
        // One second makes about 60 steps, 0.3 seconds about 18. The pointer stays pressed
        // afterwards, so the caller decides how the drag ends.
        for (float share = 0; share < 1; share += 1 / (60 * seconds))
        {
            Input.Move(Vector2.Lerp(from, to, Maths.SmoothStep(share)));
            StepSeeingAll();
        }
    }

    /// <summary>Nothing comes up in sight: what the view shows has woken before.</summary>
    void StepSeeingAll(int steps = 1)
    {
        for (; steps > 0; steps--)
        {
            Host.Step();
            Assert.DoesNotContain(Park.GetAllCells(), cell => cell.IsInView && !cell.IsCellActive);
        }
    }

    [WorldTheory]
    [InlineData(3, -150, 1f, 3)]       // a short drag settles back
    [InlineData(3, -300, 1f, 4)]
    [InlineData(3, 300, 1f, 2)]
    [InlineData(12, -600, 1f, 12)]     // the row ends
    [InlineData(3, -80, 0.1f, 4)]      // a flick
    [InlineData(1, -600, 0.1f, 6)]     // a long swipe goes to the next special cell,
    [InlineData(5, -600, 0.1f, 12)]    // not counting the one next door,
    [InlineData(5, 600, 0.1f, 0)]      // or home
    public void A_stroke_ends_on_the_right_cell(int start, float pixels, float seconds, int end)
    {
        Eye.MoveToParkCellNow(new(start));
        Stroke(pixels, seconds);
        ExpectRestAt(end);
    }

    [WorldTheory]
    [InlineData(1920, 3, 2f, 1f, 5)]         // as far as the hand,
    [InlineData(1920, 3, 1.3f, 1f, 4)]       // and then to the nearest
    [InlineData(1920, 3, -2.7f, 1f, 0)]
    [InlineData(3840, 3, 5.2f, 1f, 8)]
    [InlineData(3840, 10, 5f, 1f, 12)]       // the row ends
    [InlineData(1920, 3, 1.3f, 0.3f, 5)]     // a flick goes on in its direction,
    [InlineData(1920, 5, -0.6f, 0.2f, 4)]    // and does not leap home
    public void In_a_broad_window_the_view_goes_as_far_as_the_hand(int width, int start, float cells, float seconds, int end)
    {
        Screen.WindowSize = new(width, 1080);
        Eye.MoveToParkCellNow(new(start));
        Pull(cells, seconds);
        // The row bounds the goal: a pull of 5 from column 10 aims at 15 and is measured at 12,
        // with _LastCellExtraSize.X as the tolerance.
        float goal = (start + cells) * KroxyCameraPark.CELL_SIZE_X, last = 12 * KroxyCameraPark.CELL_SIZE_X;
        Assert.Equal(Math.Clamp(goal, 0, last), Eye.Transform.Position.X, Park._LastCellExtraSize.X);

        Input.Release(Input.Pointer.Position);
        // Watches the frames in which the view settles, since ExpectRestAt looks only at the end.
        StepSeeingAll(60);
        ExpectRestAt(end);
    }

    [WorldFact]
    public void A_long_drag_that_is_taken_away_comes_home_past_cells_that_are_awake()
    {
        Screen.WindowSize = new(3840, 1080);
        Eye.MoveToParkCellNow(new(1));
        Pull(5, seconds: 1);
        Eye.Interactable = false;
        StepSeeingAll(60);
        ExpectRestAt(1);
    }

    [WorldFact]
    public void A_window_that_grows_during_a_move_shows_only_cells_that_are_awake()
    {
        Eye.MoveToParkCell(new(3), time: 1);
        Host.Run(0.2f);
        Screen.WindowSize = new(3840, 1080);
        StepSeeingAll(90);
        ExpectRestAt(3);
    }

    [WorldFact]
    public void A_second_swipe_goes_on_from_the_goal_of_the_first_but_cannot_turn_a_guided_move()
    {
        Stroke(-80, 0.05f);
        Stroke(-80, 0.05f);
        ExpectRestAt(2);

        Eye.MoveToParkCell(new(5), time: 1);
        // Read before another frame is run here: the whole way from 2 to 5 is awake at once, with
        // one neighbour at either end.
        Assert.Equal([1, 2, 3, 4, 5, 6], Awake);
        Stroke(80, 0.05f);
        ExpectRestAt(5);
    }

    [WorldFact]
    public void A_drag_that_is_taken_away_returns_to_its_cell()
    {
        Input.Press(new(700, 900));
        Host.Step();
        Input.Move(new(100, 900));
        Host.Run(1);
        Assert.Equal([0, 1, 2], Awake);

        Eye.Interactable = false;
        ExpectRestAt(0);
    }

    [WorldFact]
    public void A_dialog_keeps_the_park_still_also_when_the_park_comes_back_under_it()
    {
        var dialog = DialogManager.singleton.ShowDialog("DialogOffline")!;
        Host.Run(1);
        Park.DisablePark();
        Park.EnablePark();
        Host.Press(Key.Right);
        ExpectRestAt(0);

        DialogManager.singleton.HideDialog(dialog);
        Host.Run(1);
        Host.Press(Key.Right);
        ExpectRestAt(1);
    }

    [WorldTheory]
    [InlineData(5, 0)]
    [InlineData(6, 1)]
    public void Only_a_far_cell_is_reached_behind_a_fade(int column, int fades)
    {
        // The journey starts at column 0, so five columns are still travelled in the open, and six
        // bring one fade.
        int seen = 0;
        KroxyParkFader.EventJourneyCovered += _ => seen++;
        Eye.FastTravelTo(column);
        Until(() => Eye.IsFree);
        ExpectRestAt(column);
        Assert.Equal(fades, seen);
    }

    [WorldFact]
    public void Keys_that_are_pressed_on_the_way_count()
    {
        Host.Press(Key.PageDown);
        Host.Press(Key.Right);
        ExpectRestAt(6);

        Eye.MoveToParkCell(new(8), time: 1);
        Host.Press(Key.PageDown);
        Until(() => Eye.DestParkPosition.X == 12, 3);   // where the row ends
        Host.Press(Key.Home);
        Host.Run(0.1f);
        Assert.Same(Journeys.FastTravel, KroxyParkFader.Underway);
        // Both presses fall into the journey home and are added to its goal: 0 + 1 + 1 = 2.
        Host.Press(Key.Right);
        Host.Press(Key.Right);
        Until(() => Eye.IsFree && Eye.DestParkPosition.X == 2);
        ExpectRestAt(2);
    }

    [WorldFact]
    public void A_park_hidden_in_the_middle_of_a_move_comes_back_at_its_goal()
    {
        Eye.MoveToParkCell(new(4), time: 1);
        Host.Run(0.2f);
        Park.DisablePark();
        Assert.Empty(Awake);

        Host.Run(1);
        Park.EnablePark();
        ExpectRestAt(4);
    }
}
