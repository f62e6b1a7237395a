using static Kroxy.Tutorials.KroxyTutorialSO;

namespace Kroxy.Content;

/// <summary>The mentor's lessons.</summary>
public sealed class TutorialsContent : RoomContent
{
    /// <summary>What the dig site buries, the most urgent first: the first egg takes the place of any other find.</summary>
    public static KroxyTutorialsContainerSO Finds => field ??= new()
    {
        _Items = [.. ((eTutorialID[])
        [
            eTutorialID.FirstEgg, eTutorialID.FirstItem, eTutorialID.MapItem1, eTutorialID.Piggy, eTutorialID.MapItem2,
            eTutorialID.TrainingCamp, eTutorialID.MapItem3,
        ]).Select(id => Shared.Tutorials[id])],
    };

    public override Component Routes => new TutorialsRoutes();

    /// <summary>Gives a house what it needs to stay closed until a find opens it. The height is that of its roof.</summary>
    public static T Unlockable<T>(T place, eTutorialID find, SceneObject open, SceneObject closed, float height = 2.2f)
        where T : KroxyParkCellObject_UnlockablePlace
    {
        (place._Tutorial, place._VariableUnlocked) = (Shared.Tutorials[find], UnlockedBy(find)!);
        (place._StateActive, place._StateNotActive) = (open, closed);
        (place._FXUnlockTemplate, place._SfxUnlock) = (Effects.Unlock, "sfx/ui/unlock");
        (place._FXUnlockPosition, place._TutorialArrowOffset) = (new(0, height / 2), new(0, height));
        return place;
    }

    public override void Register()
    {
        Economy.Finish<KroxyTutorial_DigSiteCollectable>(find => find._XPNo = Shared.XP);
        Economy.Finish<KroxyTutorial_DigSiteCollectablePiggy>(piggy => piggy._UnlockVariable = Shared.PiggyUnlocked);
        Economy.Finish<KroxyTutorial_UnlockPlaceByCollectable>(find => find._UnlockVariable = UnlockedBy(find._ID));
    }

    public override void AddToPark(KroxyParkManager park) =>
        Canvas.On(park.Object.Add("Hints"), new(SortingLayers.HUD, -1))
            .Add(new KroxyUIManager { _FingerSwipeTemplate = TutorialPointers.Swipe });

    static BoolVariable? UnlockedBy(eTutorialID find) => find switch
    {
        eTutorialID.FirstItem => Shared.CollectablesUnlocked,
        eTutorialID.MapItem1 => Shared.ExpeditionUnlocked,
        eTutorialID.FirstEgg => Shared.IncubatorUnlocked,
        eTutorialID.TrainingCamp => Shared.TrainingCampUnlocked,
        eTutorialID.MultiDig => Shared.MultidigUnlocked,
        _ => null,
    };
}
