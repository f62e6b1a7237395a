namespace Kroxy.Tests.Keeper;

/// <summary>The shadows: five right answers in a row, or nothing.</summary>
sealed class ShadowQuiz(Hands hands, Manners manners) : SmallGame<CorrectDinoShadowManager>(hands, manners)
{
    protected override Place Place => Place.MinigameCorrectDinoShadow;

    protected override bool IsOver()
    {
        if (Game._Timer.Enabled) Hands.Tap(Knows(seconds: 1.5f, chance: 0.95f) ? "RightAnswer" : "WrongAnswer");
        return Hands.Dialog is DialogMinigameShadowsCompleted or DialogMinigameShadowsFailed;
    }
}
