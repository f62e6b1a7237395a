/*
 * Answers while the clock runs, thinking for about 0.7 to 1.7 seconds each time and choosing the
 * right answer with a chance of 85 in 100.
 */
namespace Kroxy.Tests.Keeper;

/// <summary>Who is who: some names are still mixed up.</summary>
sealed class SpeciesQuiz(Hands hands, Manners manners) : SmallGame<CorrectDinoManager>(hands, manners)
{
    protected override Place Place => Place.MinigameCorrectDino;

    protected override bool IsOver()
    {
        if (Game._Timer.PassedTime == 0) return true;
        if (Game._Timer.Enabled) Hands.Tap(Knows(seconds: 1.2f, chance: 0.85f) ? "RightAnswer" : "WrongAnswer");
        return false;
    }
}
