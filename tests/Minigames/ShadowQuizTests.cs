/*
 * Plays the quiz in which a named dinosaur is to be found among five shadows, from its start to
 * the coins, and also the zoo event that leads to it. Answer taps the shadow that is asked for and
 * waits until the clock runs again or nothing is left to ask; five answers in a row win. A wrong
 * tap or the end of the time opens the dialog of failure, which must be closed before Start can
 * begin a new try.
 */
[assembly: Kroxy.Tests.ChangingLabel("DialogParkSpecialEvent/.*/ButtonOK/.*Label", "ID_OK|ID_START_PLAY", "")]

namespace Kroxy.Tests.Minigames;

/// <summary>The quiz of shadows, from its cast to its coins.</summary>
public sealed class ShadowQuizTests : MinigameTest
{
    [WorldFact]
    public void A_wrong_shadow_or_the_clock_loses_and_the_third_try_pays_once()
    {
        // Six dinosaurs for five slots, so the cast can do without repeating a species.
        var quiz = Enter<CorrectDinoShadowManager>(Place.MinigameCorrectDinoShadow, ParkWith([1], [1], [1], [1], [1], [1]));
        Start(quiz);
        Assert.Equal(40, quiz._Timer.PassedTime);
        Assert.Equal(5, quiz._Slots.DistinctBy(slot => slot.SelectedDinoData).Count());
        Assert.All(quiz._Slots, slot => Assert.True(slot.SelectedDino is { Figure.IsSilhouette: true } shadow
            && shadow.Object.IsInside(slot.Object)));

        var found = Answer(quiz);
        Assert.False(found.SelectedDino!.Figure.IsSilhouette);
        // The quiz now asks for another dinosaur, so the shadow just found is a wrong answer and
        // ends the try.
        Tap(found);
        Retry();

        Until(() => quiz._Timer.PassedTime == 0, seconds: 41);
        // The whole 40 seconds bring five ticks, and the try lost before adds none.
        Assert.Equal(5, Sounds.Started.Count(voice => voice.Source == quiz._Timer._TickAudioSource));
        Retry();

        (quiz._EventData._CoinReward, quiz._EventData._TillShare) = (3, 0);
        int coins = 3 * Shared.Likes.RealValue;
        for (int i = 0; i < 5; i++) Answer(quiz);
        // The coins must be stored before the dialog shows them. The test for more than 0 keeps
        // the comparison from passing with nothing paid.
        Assert.True(coins > 0 && Stored._CoinsNo == coins);
        UntilDialog<DialogMinigameShadowsCompleted>();
        Tap("ButtonCollect");
        // A second tap on the button must not pay twice.
        Tap("ButtonCollect");
        Until(() => Places.Current == Place.Park && KroxyGameInput.IsActive);
        Assert.Equal((coins, coins), (Stored._CoinsNo, Shared.Coins.CounterValue));

        void Retry()
        {
            UntilDialog<DialogMinigameShadowsFailed>();
            Host.Press(Key.Escape);
            Host.Run(1);
            Start(quiz);
        }
    }

    [WorldTheory]
    [InlineData(0)]
    [InlineData(1_000_000)]
    public void A_small_park_sends_its_one_species_five_times_for_no_coins_or_more_than_the_bank_holds(int coinsPerLike)
    {
        var quiz = Enter<CorrectDinoShadowManager>(Place.MinigameCorrectDinoShadow, ParkWith([2]));
        var species = Shared.Gameplay._Dinozaury[0];
        SaveGame.File._DiscoveredIDs.Add(species.getFullID(4));
        // Levels 1 and 2 of the species are listed, and the ID made with 4, though it is in the
        // save, adds no entry.
        Assert.Equal([(species, 1), (species, 2)], ShadowCast.Discovered(Shared.Gameplay, SaveGame.File));

        (quiz._EventData._CoinReward, quiz._EventData._TillShare) = (coinsPerLike, 0);
        Start(quiz);
        for (int i = 0; i < 5; i++) Answer(quiz);
        UntilDialog<DialogMinigameShadowsCompleted>();
        Host.Press(Key.Escape);
        Until(() => Places.Current == Place.Park && KroxyGameInput.IsActive);
        // Neither end is rounded or cut: 0 per like pays nothing, and a million per like is stored
        // in full.
        Assert.Equal(coinsPerLike * Shared.Likes.RealValue, Stored._CoinsNo);
    }

    [WorldFact]
    public void Without_a_dinosaur_the_mentor_says_why_it_does_not_start()
    {
        var quiz = Enter<CorrectDinoShadowManager>(Place.MinigameCorrectDinoShadow, ParkWith());
        // Taps the button directly, since Start would wait for a clock that never begins to run.
        Tap("ButtonStart");
        UntilDialog<DialogMentor>();
        Assert.True(quiz.IsReady);
    }

    [WorldFact]
    public void Its_zoo_event_waits_for_the_player_to_go_there_and_is_over_on_the_way_back()
    {
        // Puts the events without a small game out of reach, so that the one with the quiz is left
        // to be chosen.
        foreach (var kind in Economy.All<ZooEventsSO>().Where(kind => !kind.HasMinigame)) kind._UnlockXP = int.MaxValue;
        var park = ParkWith([.. Enumerable.Repeat<int[]>([1], 12)]);
        (park.Save._NextDailyTaskTime, park.Save._TicketBoothClickTime) = (null, DateText.Invariant(TimeManager.Now));
        EnterPark(park);
        Until(() => Timed.SelectedEvent is { HasMinigame: true });
        Host.Run(2);
        ReadNews();
        // Closing the news is not a refusal: the event goes on and its marker stays in the park.
        Host.Press(Key.Escape);
        Host.Run(3);
        Assert.Equal((Place.Park, true, true), (Places.Current, Timed.SelectedEvent is not null, Find("MarkerEvent/Look").IsActive));
        ReadNews();
        Tap("DialogParkSpecialEvent/ButtonOK");
        Until(() => Places.Current == Place.MinigameCorrectDinoShadow && KroxyGameInput.IsActive);
        Travel(Place.Park);
        Host.Run(1);
        // The visit alone ends the event; no shadow was answered here.
        Assert.Null(Timed.SelectedEvent);
        Assert.False(Find("MarkerEvent/Look").IsActive);

        void ReadNews()
        {
            Tap(Find("TopPanel").GetInChildren<KroxyTopPanelEvent>()!);
            UntilDialog<DialogParkSpecialEvent>();
        }
    }

    static KroxyParkSpecialEventsManager Timed => Park.Object.Get<KroxyParkSpecialEventsManager>()!;

    QuizStageSlot Answer(CorrectDinoShadowManager quiz)
    {
        // Looks the slot up anew for each answer, because the quiz goes on to another dinosaur
        // after a right one.
        var slot = quiz._Slots.First(slot => slot.SelectedDinoData == quiz.SelectedDino);
        Tap(slot);
        Until(() => quiz._Timer.Enabled || quiz.SelectedDino is null);
        return slot;
    }
}
