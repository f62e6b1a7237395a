/*
 * Checks the timing of a clip that KroxyAnimationController starts late and repeats after pauses,
 * even when its object is switched off for a while in between.
 */
namespace Kroxy.Tests.Park;

/// <summary>Scenery that moves now and then.</summary>
public sealed class SceneryAnimationTests : WorldTest
{
    [WorldFact]
    public void A_clip_starts_and_repeats_after_pauses_and_goes_on_after_its_cell_has_slept()
    {
        Scenes.Register("Lawn", _ => { });
        var bush = Scenes.Load("Lawn")!.Add("Bush");
        var player = bush.Add<ClipPlayer>();
        var controller = bush.Add(new KroxyAnimationController
        {
            _Animation = player,
            _UseDelayStartAnim = true, _MinMaxDelayStartAnim = (3, 4),
            _UseDelayLoopAnim = true, _MinMaxDelayLoopAnim = (5, 6),
        });
        List<int> ends = [];
        // The clip's event at second 1 tells the controller that a run is over.
        player.Add(new Clip("Rustle").At(1, controller.OnAnimationCompleted));
        player.Ended += _ => ends.Add(Maths.Round((float)Time.Real));

        Host.Run(12);
        bush.SetActive(false);
        Host.Run(8);
        bush.SetActive(true);
        Host.Run(5);
        // Start delay 3 and clip 1 give 4; pause 5 and clip 1 give 10. Asleep from 12 to 20, it
        // skips the end due at 16 and ends 4 seconds after waking.
        Assert.Equal([4, 10, 24], ends);
    }
}
