/*
 * Places a few objects at the middle of the screen, presses there through the simulated input and
 * compares what was heard with an exact list. Every object made by `Thing` carries an `Ear`, which
 * appends its object's name and the event to the shared `m_vHeard`, so one comparison covers who
 * was hit and in which order. `Stage.Pick` is asked directly where only the drawing order matters.
 */
namespace Kroxy.Tests.Engine;

/// <summary>Who gets a press, and what becomes of it.</summary>
public sealed class PointerTests : WorldTest
{
    readonly List<string> m_vHeard = [];

    public PointerTests() => new SceneObject("Camera").Add<Camera>();

    sealed class Ear(List<string> heard) : Component, IPointerDown, IPointerUp, IPointerClick
    {
        public void OnPointerDown(Pointer pointer) => heard.Add($"{Object.Name} down");
        public void OnPointerUp(Pointer pointer) => heard.Add($"{Object.Name} up");
        public void OnPointerClick(Pointer pointer) => heard.Add($"{Object.Name} click");
    }

    sealed class Everywhere : Component, IPointerTarget
    {
        public bool Covers(Vector2 point) => true;
    }

    /// <summary>
    /// The scene object is returned rather than the `Ear`, so that a test can go on to move it,
    /// sort it or switch off its collider.
    /// </summary>
    SceneObject Thing(string name, float y, Sorting sorting, SceneObject? parent = null)
    {
        var thing = parent?.Add(name) ?? new SceneObject(name);
        thing.Transform.Position = new(0, y);
        thing.Sorting = sorting;
        thing.Add<BoxCollider>();
        return thing.Add(new Ear(m_vHeard)).Object;
    }

    [WorldFact]
    public void The_thing_drawn_on_top_is_the_one_that_is_tapped()
    {
        // Both have order 0, so height decides: the lower one, at -0.2, counts as nearer and wins.
        Thing("near", -0.2f, new(0, ByHeight: true));
        Thing("far", 0.2f, new(0, ByHeight: true));
        Assert.Equal("near", Stage.Pick(Screen.Center)?.Name);

        // Without a `SortingGroup` the box's own -1 does not touch its child, whose 5 beats 0.
        // With the group the whole box is sorted by -1 and loses to "near", until `Override` lifts
        // it to 1.
        var box = new SceneObject("box") { Sorting = new(-1) };
        Thing("boxed", 0, new(5), box);
        Assert.Equal("boxed", Stage.Pick(Screen.Center)?.Name);
        var group = box.Add<SortingGroup>();
        Assert.Equal("near", Stage.Pick(Screen.Center)?.Name);
        group.Override = new(1);
        Assert.Equal("boxed", Stage.Pick(Screen.Center)?.Name);
    }

    [WorldFact]
    public void A_stroke_is_no_click_and_swipes_before_the_finger_lifts()
    {
        Thing("rock", 0, default);
        Gestures.Swiped += (_, direction) => m_vHeard.Add($"swipe {direction}");
        Gestures.FingerUp += _ => m_vHeard.Add("finger up");

        Host.Tap(Screen.Center);
        // 55 to the left in 0.1 seconds is far enough to cost the click, yet the rock still gets
        // its "up".
        Host.Drag(Screen.Center, Screen.Center - new Vector2(55, 0), 0.1f);

        Assert.Equal(
            ["rock down", "rock up", "rock click", "finger up", "rock down", "rock up", "swipe Left", "finger up"], m_vHeard);
    }

    [WorldFact]
    public void Whoever_walks_on_under_a_click_is_hit_but_not_who_takes_no_more_clicks()
    {
        var guest = Thing("guest", 0, default);
        Click();
        // The first `Click` left the guest at x = 3, so it has to be brought back under the
        // finger.
        guest.Transform.Position = default;
        Click(() => guest.Get<Collider>()!.Enabled = false);
        Assert.Equal(["guest down", "guest up", "guest click", "guest down", "guest up"], m_vHeard);

        m_vHeard.Clear();
        new SceneObject("lawn").Add<Everywhere>().Object.Add(new Ear(m_vHeard));   // not all that can be hit is a collider
        Click();
        Assert.Equal(["lawn down", "lawn up", "lawn click"], m_vHeard);

        void Click(Action? meanwhile = null)
        {
            Input.Press(Screen.Center);
            Host.Step();
            // Moved between press and release: the guest has left the finger and is still clicked,
            // unless its collider was switched off meanwhile.
            guest.Transform.Position = new(3, 0);
            meanwhile?.Invoke();
            Input.Release(Screen.Center);
            Host.Step();
        }
    }

    [WorldFact]
    public void Switching_input_off_releases_a_held_press_without_a_click()
    {
        Thing("rock", 0, default);
        Input.Press(Screen.Center);
        Host.Step();
        Input.Enabled = false;
        // Neither this release nor the tap after it may add a line, as input is already off.
        Input.Release(Screen.Center);
        Host.Tap(Screen.Center);

        Assert.Equal(["rock down", "rock up"], m_vHeard);
    }
}
