namespace Kroxy.Minigames;

/// <summary>The board above the stage: the rules between games, and the question during one.</summary>
public sealed class QuizBoard : Component
{
    public ObjectInOutGroup _Rules = null!, _QuestionInOut = null!;
    public Text _Question = null!;

    public void Ask(string textId, params ReadOnlySpan<object?> values)
    {
        _Rules.SetStateOut();
        _Question.Value = LocalizationManager.singleton.Format(textId, values);
        _QuestionInOut.Replay();
    }

    public void ShowRules()
    {
        _QuestionInOut.SetStateOut();
        _Rules.StartTransitionIn();
    }
}
