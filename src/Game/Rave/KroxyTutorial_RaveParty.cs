using static Kroxy.Mentor.TutorialSteps;

namespace Kroxy.Rave;

/// <summary>A word from the mentor at the first sight of the dance floor with its DJ.</summary>
public sealed class KroxyTutorial_RaveParty : KroxyTutorialSO
{
    public string _LIDRaveParty = "";

    protected override IEnumerator<Wait> Steps()
    {
        yield return CameraReaches(cell => cell is KroxyParkCell_RaveParty { _DjBrunsel.IsActive: true });
        Say(_LIDRaveParty, AreaOfLawn);
        EvTutorialCompleted();
    }
}
