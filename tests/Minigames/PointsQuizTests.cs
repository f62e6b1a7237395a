/*
 * Plays the two quizzes that count points against a clock and checks points, medals and coins. In
 * the quiz of species a tap on a slot answers; in the quiz of ages Drag carries dinosaurs to
 * places, and a full row is judged as one. PassedTime runs down to 0 in spite of its name, so the
 * tests read it as the time left. Limits and prizes are set before Start, and TakePrize has to
 * close the summary of a game that was won before the next one starts.
 */
namespace Kroxy.Tests.Minigames;

/// <summary>The quiz of species and the quiz of ages.</summary>
public sealed class PointsQuizTests : MinigameTest
{
    [WorldFact]
    public void Right_species_score_while_the_clock_waits_and_the_highest_tier_is_saved_before_it_is_shown()
    {
        var quiz = Enter<CorrectDinoManager>(Place.MinigameCorrectDino);
        var tiers = quiz._MinigameSettings._Rewards;
        (tiers[0]._MinPoints, tiers[1]._MinPoints, tiers[2]._MinPoints) = (1, 2, 4);
        Pays(tiers[1]._Reward, coins: 70);
        Start(quiz);
        foreach (bool right in (bool[])[true, false, true, true])
        {
            Assert.Equal(6, quiz._Slots.DistinctBy(slot => slot.SelectedDinoData).Count());
            Assert.Contains(quiz.SelectedDino!.GetLocalizedName(), quiz._Board._Question.Value);
            // The first comparison tells whether a slot is right, the second whether that is what
            // this round wants. So false picks a wrong slot.
            var answer = quiz._Slots.First(slot => slot.SelectedDinoData == quiz.SelectedDino == right);
            Tap(answer);
            // The second tap comes while the answer is being shown and must not count.
            Tap(answer);
            Until(() => KroxyGameInput.IsActive);
        }
        Assert.Equal((3, 30), (quiz.Points, quiz._Timer.PassedTime));

        Until(() => quiz._Timer.PassedTime == 0, seconds: 31);
        // 3 points reach the limits 1 and 2 but not 4. Just the highest tier reached is won, and
        // the lower one shows as missed.
        Assert.Equal(("-+-", 70), (Medals(quiz), Stored._CoinsNo));
        TakePrize(quiz);

        Start(quiz);
        Assert.Equal(("...", 0), (Medals(quiz), quiz.Points));
        Until(() => quiz.IsReady, seconds: 31);
        // The game is over, so this tap must score nothing.
        Tap(quiz._Slots[0]);
        Host.Run(2);
        Assert.Equal(("---", 0, false), (Medals(quiz), quiz.Points, IsOpen(nameof(DialogExpeditionSummary))));
        Travel(Place.Park);
        Assert.Equal((70, 70), (Stored._CoinsNo, Shared.Coins.CounterValue));
    }

    [WorldFact]
    public void Leaving_in_the_last_moment_pays_nothing_and_gives_the_park_back()
    {
        // With a limit of 0 points the first tier would be won as soon as the 0.2 seconds are
        // over, so an empty haul shows that leaving came first.
        var quiz = Enter<CorrectDinoManager>(Place.MinigameCorrectDino);
        (quiz._MinigameSettings._MaxTime, quiz._MinigameSettings._Rewards[0]._MinPoints) = (0.2f, 0);
        Start(quiz);
        Host.Press(Key.Escape);
        Until(() => Places.Current == Place.Park && KroxyGameInput.IsActive);
        Assert.Empty(quiz.Haul);
    }

    [WorldFact]
    public void Ages_are_judged_together_and_only_points_that_won_nothing_count_on()
    {
        var quiz = Enter<CorrectLevelManager>(Place.MinigameCorrectLevel);
        quiz._MinigameSettings._MaxTime = 12;
        Pays(quiz._MinigameSettings._Rewards[1]._Reward, coins: 70);
        Start(quiz);
        Host.Run(1);
        Assert.Equal([1, 2, 3, 4, 5, 6], quiz._MenuDinos.Items.Select(dino => dino.Level).Order());
        Assert.Equal(6, quiz._MenuDinos.Items.DistinctBy(dino => dino.Species).Count());

        Tap("Aged1");
        Drag(level: 1, "Score");
        Drag(level: 1, "Place1");
        Drag(level: 2, "Place1");
        // Level 1 holds the place and level 2 is turned away. Empty slots give null, which OfType
        // drops.
        Assert.Equal([1], quiz._Slots.Select(slot => slot.SelectedDino?.Figure._Level).OfType<int>());
        // The 0 skips level 1, which already stands in its place. Levels 1 and 2 are right, the
        // others are swapped in pairs: 2 points.
        Sort(0, 2, 4, 3, 6, 5);
        Assert.Equal(2, quiz.Points);

        // The time runs out with one dinosaur in its place and another in the hand.
        Drag(level: 1, "Place1");
        // The drag lasts 0.1 seconds longer than the clock, so the time runs out before the drop.
        Host.Drag(Screen.PointOf(Find("Aged2")), Screen.PointOf(Find("Place2")), seconds: quiz._Timer.PassedTime + 0.1f);
        Host.Run(1);
        Assert.Equal((2, "---", true), (quiz.Points, Medals(quiz), quiz.IsReady));
        Assert.True(quiz._Slots[1].SelectedDino is null && Scenes.Find("InHand") is null);

        Start(quiz);
        Host.Run(1);
        Sort(1, 2, 3, 4, 5, 6);
        Until(() => quiz._Timer.PassedTime == 0);
        // The 2 points of the lost game and 6 new ones. After this win the next game starts from
        // 0.
        Assert.Equal((8, "-+-", 70), (quiz.Points, Medals(quiz), Stored._CoinsNo));
        TakePrize(quiz);
        Start(quiz);
        Assert.Equal(0, quiz.Points);

        void Sort(params int[] places)
        {
            foreach (var (index, place) in places.Index().Where(entry => entry.Item > 0)) Drag(index + 1, $"Place{place}");
            // Judging must not cost time: the clock shows the same when input returns.
            int left = quiz._Timer.PassedTime;
            Until(() => KroxyGameInput.IsActive);
            Assert.Equal(left, quiz._Timer.PassedTime);
            Host.Run(1);
        }
    }

    void Drag(int level, string to)
    {
        Host.Drag(Screen.PointOf(Find($"Aged{level}")), Screen.PointOf(Find(to)), seconds: 0.2f);
        Host.Run(0.4f);
    }
}
