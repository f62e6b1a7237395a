namespace Kroxy.DigMap;

/// <summary>A word from the mentor when the clouds have left the map's second site.</summary>
public sealed class KroxyTutorial_SecondLocation : KroxyTutorialSO
{
    [LocalizationID] public string _MentorText = "";

    protected override IEnumerator<Wait> Steps()
    {
        yield return KroxyDigSiteSelector.EventAreaUnlocked.Next();
        EvTutorialCompleted();
        var site = KroxyDigSiteSelector_Location.EventUnlockAnimationCompleted.Next();
        yield return site;
        if (KroxyParkFader.Underway is not null) yield break;   // or she would talk of the map on the next screen
        DialogManager.ShowMentor(_MentorText, TutorialSteps.AreaOf(site.Value._StateUnlockedRoot));
    }
}
