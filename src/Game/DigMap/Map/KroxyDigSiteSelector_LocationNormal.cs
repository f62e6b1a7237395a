/*
 * Charges for a dig on a tap and, only if that succeeds, raises the static event on which the
 * map's lessons drop their arrow.
 */
namespace Kroxy.DigMap;

/// <summary>A field of sand.</summary>
public sealed class KroxyDigSiteSelector_LocationNormal : KroxyDigSiteSelector_LocationPaid
{
    public static QelEvent<KroxyDigSiteSelector_LocationNormal> EventPressed;

    public override void OnPointerClick()
    {
        if (PayForDig()) EventPressed.FastInvoke(this);
    }

    protected override void InitUnlocked()
    {
        base.InitUnlocked();
        // Stays false until the intro is completed, whatever bones lie here.
        IsAchievementLocation =
            LocationArea.DigSiteSelector._Lessons._TutorialIntro.IsCompleted && LocationContainsBonesForAchievement(Location);
        InitPrice();
    }
}
