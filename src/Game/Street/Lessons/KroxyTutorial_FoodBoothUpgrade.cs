using static Kroxy.Mentor.TutorialSteps;

namespace Kroxy.Street;

/// <summary>Has the first food booth upgraded. It leaves alone a player who could not pay for that.</summary>
public sealed class KroxyTutorial_FoodBoothUpgrade : KroxyTutorialSO
{
    public string _LIDMentorText = "";

    static KroxyParkCell_FoodBooth? Cell => KroxyTutorial_FoodBoothFirstTime.FirstBooth;
    static bool IsUpgraded => Cell!._FoodBooth.UpgradeIndex > 0;
    static bool CanPay => new Price(Gems: Cell!._FoodBooth.CurrentUpgradePrice).IsAffordable;

    protected override IEnumerator<Wait> Steps()
    {
        while (IsActive)
        {
            yield return CameraReaches(cell => cell is not null && cell == Cell && (IsUpgraded || CanPay));
            if (IsUpgraded) EvTutorialCompleted();
            else yield return Lead(Upgrade(Cell!));
        }
    }

    IEnumerator<Wait> Upgrade(KroxyParkCell_FoodBooth cell)
    {
        if (cell != CellAhead) yield break;   // another lesson, or a journey, has taken the player elsewhere first
        cell.StartTutorialUpgrade();
        try
        {
            yield return KroxyParkCellObject_FoodBooth.EventFoodBoothPressed.Next();
            cell.ParkManager.BlackVisible = false;
            cell.HideTutorialArrow();

            // The dialog can be closed without a purchase only if the gems have gone elsewhere meanwhile.
            yield return KroxyParkCellObject_FoodBooth.EventUpgraded.Next()
                .Or(DialogUpgradeObject.EventDlgUpgradeObjectClose.Next());
            if (!IsUpgraded) yield break;
            EvTutorialCompleted();
            yield return KroxyParkCellObject_FoodBooth.EventAnimUpgradeCompleted.Next();
        }
        finally { cell.StopTutorialUpgrade(); }
        yield return Say(_LIDMentorText, AreaOf(cell._FoodBooth.Object));
    }
}
