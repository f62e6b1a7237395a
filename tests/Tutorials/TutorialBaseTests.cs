using static Kroxy.Mentor.KroxyTutorialSO;

namespace Kroxy.Tests.Tutorials;

/// <summary>How tutorials start, wait and stop.</summary>
public sealed class TutorialBaseTests : LessonTest
{
    /// <summary>
    /// Counts its beginning and its end on either side of a two-second pause; stopped in between,
    /// it leaves Begun at 1 and Ended at 0.
    /// </summary>
    sealed class Slow : KroxyTutorialSO
    {
        public int Begun, Ended;

        protected override IEnumerator<Wait> Steps()
        {
            Begun++;
            yield return TutorialSteps.Pause(2);
            Ended++;
        }
    }

    [WorldFact]
    public void One_starts_once_when_its_last_prerequisite_is_done_and_stopping_it_gives_input_back()
    {
        EnterPark(Before());
        KroxyTutorialSO first = new() { _ID = eTutorialID.Intro }, second = new() { _ID = eTutorialID.VeloBox };
        var slow = new Slow { _RequireCompleted = [first, second] };
        Assert.False(slow.StartTutorial());
        // Completed in the reverse of the listed order, because only the last one done matters,
        // whichever it is.
        second.EvTutorialCompleted();
        Assert.False(slow.IsActive);
        first.EvTutorialCompleted();
        Assert.True(slow.StartTutorial());
        Assert.Equal((1, false), (slow.Begun, KroxyGameInput.IsActive));

        slow.StopTutorial();
        // Longer than the pause of two seconds, so a routine that had survived the stop would have
        // counted its end.
        Host.Run(3);
        Assert.Equal((0, true), (slow.Ended, KroxyGameInput.IsActive));
    }

    [WorldFact]
    public void A_routine_goes_on_inside_the_raise_hears_each_raise_once_and_leaves_no_listener()
    {
        var bell = new GameBell();
        List<int> heard = [];
        var routine = new SceneObject("Listener").Add<ObjectRoutineHandler>().StartRoutine(Listen());
        // See the order of events: on tone 2 the routine goes on at once and listens again within
        // the same raise. If that new wait joined the raise, 2 would be heard twice.
        bell.Rang += _ => { };   // somebody after it in the line, so that the raise would reach its next wait
        foreach (int tone in (int[])[1, 2, 4]) bell.Rang.FastInvoke(tone);
        Assert.Equal([2, 4], heard);
        routine.Stop();
        // The one listener left is the empty one added above. Broke never rang, so its 0 shows
        // that the losing side of Or is released too.
        Assert.Equal((1, 0), (bell.Rang.NumListeners, bell.Broke.NumListeners));

        IEnumerator<Wait> Listen()
        {
            while (true)
            {
                // Kept in a variable because Or gives a combined wait, while the tone is read from
                // this one afterwards.
                var even = bell.Rang.Next(tone => tone % 2 == 0);
                yield return even.Or(bell.Broke.Next());
                heard.Add(even.Value);
            }
        }
    }

    [WorldFact]
    public void Lessons_rest_in_a_friends_park_and_go_on_at_home()
    {
        var park = Before(eTutorialID.ConnectDinos);
        park.Cage(eDinoID.Dino5, 1, 1);
        EnterPark(park);
        Travel(Place.SpectatorPark);
        Assert.False(Shared.Tutorials.IsAnyTutorialActive);
        Travel(Place.Park);
        Swipe(7);   // from the arena, where a visit ends
        Hear("Twins");
    }

    [WorldFact]
    public void A_swipe_hand_shows_only_on_its_column_after_its_delay_and_goes_when_it_is_followed()
    {
        EnterPark(Before());
        KroxyUIManager.SetVisibleHandSwipeRight(0, -1, delay: 2);
        var hand = Find("TutorialSwipe (copy)/Root");
        // Half a second here and two more below outlast the delay, so only the wrong column can be
        // hiding the hand.
        Swipe(1);
        Host.Run(2);
        Assert.False(hand.IsActive);
        // Half a second is less than the delay, so the time spent away has counted.
        Swipe(-1);
        Assert.True(hand.IsActive);
        Swipe(-1);
        Assert.False(hand.IsAlive);
    }

    [WorldFact]
    public void Whoever_has_rushed_past_a_lesson_is_shown_the_way_back_to_it()
    {
        EnterPark(Before(eTutorialID.SecondGo));
        Until(() => TutorialSteps.IsParkCalm);
        // The way back leads to column -1. Columns -4 and -3 lie left of it and give a scale of
        // -1, the mirrored hand; column 1 gives 1.
        foreach (int column in (int[])[-4, 1, -3])
        {
            Eye.MoveToParkCell(new(column), 0.3f);
            Host.Run(6);
            var hand = Assert.Single(Scenes.FindAll<KroxyTutorial_HandSwipeRight>(), hand => hand._Root.IsActive);
            Assert.Equal(Math.Sign(column + 1), hand._Root.Transform.Scale.X);
        }
    }

    /// <summary>
    /// Two events, so that a routine can wait for whichever comes first.
    /// </summary>
    sealed class GameBell
    {
        public QelEvent<int> Rang;
        public QelEvent Broke;
    }
}
