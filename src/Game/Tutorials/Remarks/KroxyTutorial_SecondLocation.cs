namespace Kroxy.Tutorials;

/// <summary>A word from the mentor when the clouds have left the map's second site.</summary>
public sealed class KroxyTutorial_SecondLocation : KroxyTutorialSO
{
    [LocalizationID] public string _MentorText = "";

    protected override IEnumerator<Wait> Steps()
    {
        yield return KroxyDigSiteSelector.EventAreaUnlocked.Next();
        EvTutorialCompleted();
        yield return KroxyDigSiteSelector_Location.EventUnlockAnimationCompleted.Next();
        DialogManager.ShowMentor(_MentorText);
    }
}
