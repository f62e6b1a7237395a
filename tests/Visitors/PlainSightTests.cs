/*
 * Pans a very wide window over the park for 90 seconds and compares each step with the one before.
 * Scenery and visible visitors are listed with their places, and whatever is in view in one list
 * must have a counterpart nearby in the other. Faults are gathered and reported together at the
 * end.
 */
namespace Kroxy.Tests.Visitors;

/// <summary>The broadest window shows six cells at once, and much sky.</summary>
public sealed class PlainSightTests : CrowdTest
{
    /// <summary>Units in a step: nobody walks and nothing drifts so fast, and neither does the view.</summary>
    const float Jump = 2;

    [WorldFact]
    public void Nobody_and_nothing_far_away_comes_up_or_vanishes_in_sight()
    {
        Screen.WindowSize = new(3840, 1080);
        EnterCrowd();
        var scenery = Park.Object.Find("Backdrop")!.GetAllInChildren<SpriteRenderer>();
        List<(object Look, Rect Place)> before = [];
        List<string> faults = [];
        for (int step = 0; step < 90 * Time.StepsPerSecond; step++)
        {
            // A key every 100 steps: twelve times right, then eighteen times left, and again.
            if (step % 100 == 0) Host.Press(step / 100 % 30 < 12 ? Key.Right : Key.Left);
            if (step % 500 == 250) KroxyParkCell_Cage.EventCageEventForHumans.FastInvoke(Park.GetRandomCage()!, null);
            Host.Step();
            var view = Park.MainCamera.View;
            List<(object Look, Rect Place)> now =
            [
                .. from it in scenery select ((object)it.Sprite!, it.Bounds.Transformed(it.Transform.Matrix)),
                .. from it in Everybody where it.IsVisible select ((object)it, Rect.Around(it.Position, new(0.7f, 1))),
            ];
            // Compared in both directions: what is missing now has vanished, what was missing
            // before came up. The first step has nothing to compare with.
            if (step > 0) faults.AddRange(Missing(before, now, "vanished").Concat(Missing(now, before, "came up")));
            before = now;

            // Scenery is matched by its sprite and not by its renderer, so another piece with the
            // same sprite within two units counts as the same.
            IEnumerable<string> Missing(
                List<(object Look, Rect Place)> here, List<(object Look, Rect Place)> there, string what) =>
                from it in here
                where view.Overlaps(it.Place) && !IsGate(it.Place.Center)
                where !there.Exists(other =>
                    other.Look == it.Look && Vector2.Distance(other.Place.Center, it.Place.Center) < Jump)
                select $"{it.Look} {what} at {it.Place.Center}, seen from {view.Center} at step {step}";
        }
        AssertNone(faults);
    }

    /// <summary>Through the gate visitors come and go in plain view.</summary>
    static bool IsGate(Vector2 place) => MathF.Abs(place.X) < 2 && place.Y is > 3 and < 5;
}
