/*
 * Connects the games' static events to the dialogs that follow them, so that the games need not
 * know their dialogs. OnCreated does all the listening, and each handler passes the sender's own
 * data (haul, coins or current font) into the dialog as it opens. The same quiz events also move
 * the top panel.
 */
namespace Kroxy.Minigames;

/// <summary>The dialogs of the quizzes, the puzzle and the sign painter, and the events that open them.</summary>
public sealed class MinigamesRoutes : Component
{
    /// <summary>
    /// Must stay above PuzzleSummary, which copies it: static fields are initialised in the order
    /// in which they are written.
    /// </summary>
    public static readonly Route QuizSummary = ExpeditionsRoutes.ExpeditionSummary with { Delay = 0.5f };

    // The picture is seen whole first, and the shadows' curtains fall.
    public static readonly Route PuzzleSummary = QuizSummary with { Delay = 1.5f };
    public static readonly Route MinigameShadowsCompleted = new("DialogMinigameShadowsCompleted") { Delay = 1.5f };

    public static readonly Route MinigameShadowsFailed = new("DialogMinigameShadowsFailed") { Delay = 0.5f };
    public static readonly Route Fonts = new("DialogFonts");

    protected override void OnCreated()
    {
        CorrectDinoManager.EventMinigameCompleted.Listen(this, (quiz, _) => ShowHaul(QuizSummary, quiz));
        CorrectLevelManager.EventMinigameCompleted.Listen(this, (quiz, _) => ShowHaul(QuizSummary, quiz));
        PuzzleManager.EventPuzzleCompleted.Listen(this, (puzzle, _) => ShowHaul(PuzzleSummary, puzzle));
        CorrectDinoShadowManager.EventMinigameCompleted.Listen(this, quiz =>
            MinigameShadowsCompleted.Open<DialogMinigameShadowsCompleted>(it => it.InitDialog(quiz.RewardCoins)));
        CorrectDinoShadowManager.EventMinigameFailed.Listen(this, _ => MinigameShadowsFailed.Open());
        FontsManager.EventButtonShowFonts.Listen(this, painter =>
            Fonts.Open<DialogFonts>(it => it.InitDialog(Font.InstalledFamilies, painter.SelectedFont)));
        ClearTheStage();
    }

    /// <summary>The top panel is away while a quiz is being played.</summary>
    void ClearTheStage()
    {
        Quiz.EventStarted.Listen(this, TopPanelCues.SendAway);
        CorrectLevelManager.EventMinigameCompleted.Listen(this, (_, _) => TopPanelCues.CallBack());
        CorrectDinoManager.EventMinigameCompleted.Listen(this, (_, _) => TopPanelCues.CallBack());
        CorrectDinoShadowManager.EventMinigameCompleted.Listen(this, _ => TopPanelCues.CallBack());
        // The shadow quiz ends in one of two events, so both have to bring the panel back.
        CorrectDinoShadowManager.EventMinigameFailed.Listen(this, _ => TopPanelCues.CallBack());
    }

    static void ShowHaul(Route summary, Minigame game)
    {
        // Pay has filled Haul by now. If it is empty, Pay has already offered the start button
        // again; otherwise that waits until the summary is closed.
        if (game.Haul.Count > 0) summary.Open<DialogExpeditionSummary>(it => it.InitDialog(game.Haul, "ID_QUIZ_PRIZE"));
    }
}
