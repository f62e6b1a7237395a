/*
 * Checks how the game behaves with a mouse, a keyboard and a broad window: pointer shapes, wheel,
 * Enter and Escape on stacked dialogs, and how the picture fits the window. Tests of the park
 * start with EnterCage, which puts the view on cell 1 beside a cage, and several rely on that
 * position. Open and Strike let a second pass after each action so that animations are over before
 * anything is read. The tests of window size only set a size and compare the resulting measures.
 */
namespace Kroxy.Tests.UI;

/// <summary>Pointer, Enter and wheel, and what dialogs leave in view.</summary>
public sealed class DesktopWaysTests : ParkTest
{
    [WorldFact]
    public void The_pointer_shows_what_a_press_would_do_and_things_lift_under_it()
    {
        EnterCage();
        Assert.Equal(PointerShape.Arrow, ShapeOver(new(375, 1100)));
        Assert.Equal(PointerShape.Hand, ShapeOver(Screen.PointOf(Find("TopPanel/Gems"))));

        var board = Find("CageDino5/InfoBoard");
        float resting = BoardWidth();
        Assert.Equal(PointerShape.Hand, ShapeOver(Screen.PointOf(board) + new Vector2(0, 120)));
        // The board grows by 4 to 16 units under the pointer, measured as drawn.
        Assert.InRange(BoardWidth() - resting, 4, 16);

        var dino = Screen.PointOf(Find("CageDino5/Resident1/Posture"));
        Assert.Equal(PointerShape.Open, ShapeOver(dino));
        Input.Press(dino);
        // The same spot gave an arrow before. The fist stays because the press on the dino has not
        // been released.
        Assert.Equal(PointerShape.Fist, ShapeOver(new(375, 1100)));

        // Reads the width from the drawn quads, so scaling is included. Single also fails the test
        // if the board is drawn twice or not at all.
        static float BoardWidth()
        {
            var picture = new DrawList();
            Stage.Draw(picture);
            var drawn = picture.Quads.ToArray().Single(quad => quad.Sprite.Name == "cage;board").Points;
            return drawn.B.X - drawn.A.X;
        }
    }

    [WorldFact]
    public void The_wheel_walks_one_cell_for_a_shower_of_notches_and_not_behind_a_dialog()
    {
        EnterCage();
        Input.Move(new(375, 1100));
        // Six notches in one burst move the view from cell 1 to cell 0, a single step.
        for (int notch = 0; notch < 6; notch++) Input.Wheel(1);
        Host.Run(1);
        Assert.Equal(0, Eye.ParkPosition.X);

        Open(RouteTo.Settings);
        Input.Wheel(1);
        Host.Run(1);
        Assert.Equal(0, Eye.ParkPosition.X);
    }

    [WorldTheory]
    [InlineData(Place.Collectables, "Album")]
    [InlineData(Place.DinoBestiary, "List")]
    public void In_a_broad_window_the_wheel_scrolls_a_page_from_beside_it_too(Place place, string name)
    {
        Screen.WindowSize = new(1920, 1080);
        EnterPark(SampleSaves.Grown());
        Travel(place);
        var list = Find(name).Get<ScrollView>()!;
        list.VerticalPosition = 1;
        // The screen's own area begins at x = 0, so this point lies to the left of it, in the part
        // only a broad window shows.
        Input.Move(new(-300, 600));
        Input.Wheel(-3);
        Host.Run(1);
        // Three notches from the top scroll 330 units, 110 for each.
        Assert.Equal(330, list.Offset.Y, tolerance: 1);
    }

    [WorldFact]
    public void Enter_reaches_only_the_top_dialog_whose_frame_is_the_only_one_in_view()
    {
        EnterCage();
        Open(RouteTo.NoInternetConnection);
        Open(RouteTo.ChangeLanguage);
        var covered = Find("DialogNoInternetConnection/Window").Get<Group>()!;
        Strike(Key.Enter);
        // Enter closes neither dialog: the top one stays, and the covered one, now fully
        // transparent, must not react. Once Escape has removed the top one, Enter closes the
        // other.
        Assert.Equal((2, 0), (DialogManager.singleton.NumOpenedDialogs, covered.Alpha));
        Strike(Key.Escape);
        Assert.Equal(1, covered.Alpha);
        Strike(Key.Enter);
        Assert.Equal(0, DialogManager.singleton.NumOpenedDialogs);
    }

    /// <summary>
    /// The subject is placed low, in the middle and high, so the mentor has to find room on
    /// different sides.
    /// </summary>
    [WorldTheory]
    [InlineData(100)]
    [InlineData(520)]
    [InlineData(900)]
    public void The_mentor_keeps_clear_of_what_she_speaks_of(float bottom)
    {
        EnterCage();
        var subject = new Rect(150, bottom, 450, 300);
        DialogManager.ShowMentor("ID_MENTOR_LIKES", subject);
        Host.Run(1);
        foreach (var part in new[] { Find("DialogMentor/Bubble").Transform, Find("DialogMentor/Portrait").Transform })
            Assert.False(part.Rect.Transformed(part.Matrix).Overlaps(subject));
    }

    [WorldFact]
    public void A_mail_that_no_program_takes_is_left_on_the_clipboard_and_the_player_is_told()
    {
        EnterCage();
        Device.CouldNotOpen(new("mailto:?subject=Help&body=My%20park"));
        Host.Run(1);
        Assert.True(DialogManager.singleton.IsDialogVisible(nameof(NativeAlert)));
        // The escapes are decoded and a blank line parts subject from body. What stands before
        // them is left open.
        Assert.EndsWith("Help\n\nMy park", Clipboard.Text);
    }

    /// <summary>
    /// Only the second window is large enough both ways, and there the frame takes 65 of the 1080
    /// pixels.
    /// </summary>
    [WorldTheory]
    [InlineData(750, 1334, 1334)]
    [InlineData(1920, 1080, 1015)]
    [InlineData(1366, 768, 768)]
    public void The_game_gives_way_to_its_frame_only_in_a_wide_and_tall_window(int width, int height, int shown) =>
        Assert.Equal(shown, Desk.PlaceOfScreen(new(width, height)).Height);

    /// <summary>
    /// The width shown is 1334 times the window's proportions: 1334 * 1920 / 1080 gives 2372. It is
    /// kept between 750 and 4800, where the last two rows would give 500 and 10005.
    /// </summary>
    [WorldTheory]
    [InlineData(750, 1334, 750)]
    [InlineData(1920, 1080, 2372)]
    [InlineData(500, 1334, 750)]       // narrower than the screen: nothing is below the path or above the sky
    [InlineData(3000, 400, 4800)]      // flatter than any monitor
    public void The_world_fills_a_broad_window(int width, int height, float shown)
    {
        Scenes.Survivors.Add("Camera").Add(new Camera { FillsWindow = true });
        Screen.WindowSize = new(width, height);
        Assert.Equal(shown, Screen.Shown.Width, tolerance: 1);
    }

    void EnterCage()
    {
        var park = new SamplePark(xp: 0, coins: 100, gems: 5);
        park.Cage(eDinoID.Dino5, 4);
        EnterPark(park);
        Eye.MoveToParkCellNow(new(1));
        Host.Run(0.5f);
    }

    void Open(Route route)
    {
        route.Open();
        Host.Run(1);
    }

    void Strike(Key key)
    {
        Input.Strike(key);
        Host.Run(1);
    }

    /// <summary>
    /// Hovering needs a moment to take effect, hence the short run after the move. Buttons held by
    /// the caller stay held.
    /// </summary>
    PointerShape ShapeOver(Vector2 point)
    {
        Host.Step();
        Input.Move(point);
        Host.Run(0.15f);
        return Hover.Shape;
    }
}
