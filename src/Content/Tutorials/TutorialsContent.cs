using static Kroxy.Mentor.KroxyTutorialSO;

namespace Kroxy.Content;

/// <summary>The mentor's lessons.</summary>
public sealed class TutorialsContent : RoomContent
{
    /// <summary>What the dig site buries, the most urgent first: the first egg takes the place of any other find.</summary>
    public static KroxyTutorialsContainerSO Finds => field ??= new()
    {
        _Items = [.. ((eTutorialID[])
        [
            eTutorialID.FirstEgg, eTutorialID.FirstItem, eTutorialID.MapItem1, eTutorialID.Piggy, eTutorialID.PhotoBooth,
            eTutorialID.DressRoom, eTutorialID.MapItem2, eTutorialID.TrainingCamp, eTutorialID.MultiDig, eTutorialID.MapItem3,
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

    /// <summary>
    /// A park past its first hour with a reason for each later lesson: twins, a full cage, a booth, a dance floor, and finds and
    /// clouds on the map.
    /// </summary>
    public static SamplePark Pupil()
    {
        var park = new SamplePark(xp: 24, coins: 900, gems: 40) { Save = { _BankLevel = 2, _GamesNoCounter = 42 } };
        park.Cage(eDinoID.Dino5, 1, 1);
        park.Cage(eDinoID.Dino2, 1, 2, 3, 4, 5, 6);
        foreach (var species in (eDinoID[])[eDinoID.Dino1, eDinoID.Dino7, eDinoID.Dino4]) park.Cage(species, 2);
        park.Save._TutorialCompleted = ["Intro", "TicketBooth", "AchievementButton", "SecondGo", "RebuildPark", "FirstItem"];
        park.Save.TutorialCompleted(eTutorialID.ArenaUnlock);
        park.Save.TutorialCompleted(eTutorialID.ArenaMultiplayerUnlock);
        foreach (string find in (string[])["tooth", "map_short", "first_egg", "whistle"])
        {
            park.Save._Trashe.Add(find, 1);
            park.Save.DiscoverID(find);
        }
        park.Save._Eggs._Eggs.Add(new() { _EggID = "plain", _DinoID = nameof(eDinoID.Dino5), _TimeToIncubate = "" });
        park.Save._Vehicles.Add(Shared.Gameplay._DefaultVehicle._ID);
        park.Save._Locations.RemoveRange(1, park.Save._Locations.Count - 1);
        return park;
    }

    public override void Register()
    {
        Economy.Finish<KroxyTutorial_AchievementButton>(star => star._TutorialFinger = TutorialPointers.Finger);
        Economy.Finish<KroxyTutorial_ConnectDinos>(merging => merging._TutorialFinger = TutorialPointers.MergeFinger);
        Economy.Finish<KroxyTutorial_CounterFull>(full =>
            full._Currency = full._ID == eTutorialID.PiggyMax ? Shared.Piggy : Shared.Coins);
        Economy.Finish<KroxyTutorial_DigSiteCollectable>(find => find._XPNo = Shared.XP);
        Economy.Finish<KroxyTutorial_UnlockArenaPlace>(lesson => lesson._XPNo = Shared.XP);
        Economy.Finish<KroxyTutorial_DigSiteCollectablePiggy>(piggy => piggy._UnlockVariable = Shared.PiggyUnlocked);
        Economy.Finish<KroxyTutorial_UnlockPlaceByCollectable>(find => find._UnlockVariable = UnlockedBy(find._ID));
    }

    public override void AddToPark(KroxyParkManager park)
    {
        Canvas.On(park.Object.Add("Hints"), new(SortingLayers.HUD, -1))
            .Add(new KroxyUIManager { _FingerSwipeTemplate = TutorialPointers.Swipe });
        park.Object.Add(new GateShowcase
        {
            _TutorialsSelectParkDecoration = Shared.Tutorials.GetTutorial<KroxyTutorial_RebuildPark>(eTutorialID.RebuildPark)!,
        });
    }

    static BoolVariable? UnlockedBy(eTutorialID find) => find switch
    {
        eTutorialID.FirstItem => Shared.CollectablesUnlocked,
        eTutorialID.MapItem1 => Shared.ExpeditionUnlocked,
        eTutorialID.FirstEgg => Shared.IncubatorUnlocked,
        eTutorialID.TrainingCamp => Shared.TrainingCampUnlocked,
        eTutorialID.PhotoBooth => Shared.PhotoBoothUnlocked,
        eTutorialID.MultiDig => Shared.MultidigUnlocked,
        _ => null,
    };
}
