/*
 * Drives the lair's row of dinosaurs by pointer and keys, and checks which one stands in the
 * middle. What a stroke does depends on its height, length and speed, so the tests give exact
 * screen points and durations, let the game run on until movement has ended, and then compare the
 * state.
 */
namespace Kroxy.Tests.DinoHome;

/// <summary>Moving along the row, and playing with the dinosaur on the stage.</summary>
public sealed class RowTests : DinoHomeTest
{
    const float Above = 1050, OnDino = 640, OnShelf = 240;

    [WorldFact]
    public void Swipes_drags_and_the_shelf_bring_a_dinosaur_to_the_middle()
    {
        EnterHome();
        (float From, float To, float Y, float Seconds, int Shown)[] strokes =
        [
            (200, 500, Above, 0.2f, 0), (500, 300, Above, 0.2f, 1), (500, 200, OnShelf, 0.2f, 1), (600, 300, Above, 1, 1),
            (400, 200, OnDino, 0.2f, 2), (500, 200, Above, 0.2f, 2), (375, 740, OnDino, 1, 2), (160, 700, Above, 1, 1),
        ];
        // The strokes build on one another, starting at index 0. A quick one moves one place, but
        // none on the shelf; a slow one of 300 pixels changes nothing, while one of 540 goes from
        // 2 back to 1. At either end, a stroke outward leaves the index as it is.
        foreach (var stroke in strokes)
        {
            Host.Drag(new(stroke.From, stroke.Y), new(stroke.To, stroke.Y), stroke.Seconds);
            Host.Run(1);
            Assert.Equal((stroke, stroke.Shown, 0f), (stroke, Home.SelectedDinoIndex, Dino.Transform.Position.X));
            Assert.Equal((stroke.Shown > 0, stroke.Shown < 2), (Find("ButtonPrevious").IsActive, Find("ButtonNext").IsActive));
        }
        TapAndWait("Dinos/Slot0");
        Assert.Equal((Home.GetDino(0)!.GUID, false), (Shared.DinoLairDinoGUID.Value, Dino.Figure.FacesRight));
    }

    [WorldFact]
    public void A_thrown_dinosaur_goes_straight_up_lands_once_and_is_not_sent_away_in_the_air()
    {
        EnterHome();
        var (ground, shadow) = (Dino.Transform.Position, Dino._Shadow.Scale);
        int landings = 0;
        DinoHomeItem.EventDinoHitGround.Listen(Home, _ => landings++);
        // The throw drifts 75 pixels sideways, which must not take the dinosaur away from X 0.
        Host.Drag(new(375, OnDino), new(450, 1000), 0.1f);
        float released = Dino.Height;
        Host.Run(0.3f);
        Host.Press(Key.Right);
        Assert.True(Dino.Height > released && Dino.Transform.Position.X == 0 && Dino._Shadow.Scale.X < shadow.X);
        Assert.False(Find("ButtonNext").IsActive);

        Host.Run(3);
        // Setting the dinosaur down by a slow pull must not count as a landing, so the total stays
        // at the 1 from the throw.
        Host.Drag(new(375, OnDino), new(375, 450), 0.7f);
        Host.Run(1);
        Assert.Equal((ground, shadow, 1, 0), (Dino.Transform.Position, Dino._Shadow.Scale, landings, Home.SelectedDinoIndex));
        Assert.True(Find("ButtonNext").IsActive);
    }

    [WorldFact]
    public void Whoever_waits_stays_out_of_sight_when_the_window_grows()
    {
        EnterHome();
        Host.Press(Key.Right);
        foreach (int width in (int[])[1920, 2560])
        {
            Screen.WindowSize = new(width, 1080);   // the first time, they are still running
            Host.Run(1);
            Assert.Equal([Dino], Home.Dinos.Where(dino => Camera.Main!.View.Contains(dino.Transform.Position)));
        }
    }

    [WorldFact]
    public void An_empty_home_says_so_and_can_be_left()
    {
        EnterHome(dinos: 0);
        // With nobody selected a swipe must pass without effect. Dino would be null here, so the
        // test does not touch it.
        Host.Drag(new(500, Above), new(200, Above), 0.2f);
        Assert.True(Find("NobodyHome").IsActive && !Find("ScreenDinoLair/Wardrobe").IsActive);
        Tap("ScreenDinoLair/ButtonBack");
        Until(() => Places.Current == Place.Park);
    }
}
