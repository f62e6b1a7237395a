namespace Kroxy.Minigames;

/// <summary>The dialogs of the quizzes and the puzzle, and the events that open them.</summary>
public sealed class MinigamesRoutes : Component
{
    public static readonly Route QuizSummary = ExpeditionsRoutes.ExpeditionSummary with { Delay = 0.5f };
    public static readonly Route MinigameShadowsCompleted = new("DialogMinigameShadowsCompleted") { Delay = 0.5f };
    public static readonly Route MinigameShadowsFailed = new("DialogMinigameShadowsFailed") { Delay = 0.5f };

    protected override void OnCreated()
    {
        CorrectDinoShadowManager.EventMinigameCompleted.Listen(this, MinigameShadowsCompleted.Open);
    }
}
