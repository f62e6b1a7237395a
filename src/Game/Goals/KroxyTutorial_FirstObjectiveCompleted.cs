namespace Kroxy.Goals;

/// <summary>A word from the mentor when the goals are closed after the first reward.</summary>
public sealed class KroxyTutorial_FirstObjectiveCompleted : KroxyTutorialSO
{
    [LocalizationID] public string _MentorText = "";

    protected override IEnumerator<Wait> Steps()
    {
        yield return DialogAchievements.EventRewardClaimed.Next();
        yield return DialogAchievements.EventButtonClosePressed.Next();
        yield return DialogManager.EventDialogEndHiding.Next();
        // A remark that falls due as the player leaves a screen would stop the time behind the curtain.
        if (KroxyParkFader.Underway is not null) yield return KroxyParkFader.Arrival;
        DialogManager.ShowMentor(_MentorText);
        EvTutorialCompleted();
    }
}
