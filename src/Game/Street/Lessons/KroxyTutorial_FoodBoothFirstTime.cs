/*
 * Waits for the camera to reach the first food booth, has the mentor explain it if it is still at
 * upgrade index 0, and completes the lesson either way.
 */
using static Kroxy.Mentor.TutorialSteps;

namespace Kroxy.Street;

/// <summary>Explains the first food booth at first sight, unless the player has upgraded it already.</summary>
public sealed class KroxyTutorial_FoodBoothFirstTime : KroxyTutorialSO
{
    public float _DelayShowMentor = 1;
    public string _LIDMentorText = "";

    internal static KroxyParkCell_FoodBooth? FirstBooth => ThePark.NumFoodBooths > 0 ? ThePark.GetFoodBooth(0) : null;

    protected override IEnumerator<Wait> Steps()
    {
        // Without the null test, no cell and no booth would count as equal, and the next line
        // needs a booth.
        yield return CameraReaches(cell => cell is not null && cell == FirstBooth);
        if (FirstBooth!._FoodBooth.UpgradeIndex == 0) yield return Lead(Explain());
        EvTutorialCompleted();
    }

    IEnumerator<Wait> Explain()
    {
        yield return Pause(_DelayShowMentor);
        yield return Say(_LIDMentorText, AreaOf(FirstBooth!._FoodBooth.Object));
    }
}
