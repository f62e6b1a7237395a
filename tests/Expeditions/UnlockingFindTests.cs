/*
 * Follows a find from the dig to the building it unlocks. DigUp prepares a park in which one
 * tutorial is still open, starts a dig and uncovers the object belonging to that tutorial. The
 * tests then travel home, wait for the arrow that points at the new door, and enter. SkipMentor
 * keeps the waits moving by dismissing the mentor's talks.
 */
using Kroxy.Tests.DigSite;

namespace Kroxy.Tests.Expeditions;

using eTutorialID = KroxyTutorialSO.eTutorialID;

/// <summary>From a find in the sand to the open house in the park.</summary>
public sealed class UnlockingFindTests : DigTest
{
    /// <summary>
    /// Each row names the find, the house that must appear, the spot to tap and what must then be
    /// visible. For MultiDig the connection dialog is proof enough that the door answers.
    /// </summary>
    [WorldTheory]
    [InlineData(eTutorialID.MapItem1, "DoorExpeditions", "DoorExpeditions/Board", "Expeditions/Chart")]
    [InlineData(eTutorialID.FirstEgg, "DoorIncubator/Open", "DoorIncubator/Open", "ScreenIncubator")]
    [InlineData(eTutorialID.TrainingCamp, "DoorTraining", "DoorTraining/Mat", "DialogTrainingDinoSelector")]
    [InlineData(eTutorialID.PhotoBooth, "DoorPhotoBooth/Open", "DoorPhotoBooth/Open", "ScreenPhotoBooth")]
    [InlineData(eTutorialID.MultiDig, "DoorMultidig/Open", "DoorMultidig/Open", "DialogNoInternetConnection")]
    public void What_is_dug_up_opens_its_house_on_the_return(eTutorialID find, string house, string door, string inside)
    {
        DigUp(find);
        // Digging alone opens nothing; the house appears on the return to the park.
        Assert.False(Find(house).IsActiveSelf);
        Travel(Place.Park);
        Until(() => Scenes.Find("TutorialArrow (copy)") is { IsActive: true } || SkipMentor());
        Assert.True(Stored.isTutorialCompleted(find));
        Tap(door);
        Until(() => Scenes.Find(inside) is { IsActive: true }, seconds: 5);
    }

    [WorldFact]
    public void The_mask_leads_into_a_lair()
    {
        DigUp(eTutorialID.DressRoom);
        Travel(Place.Park);
        Until(() => Scenes.Find("TutorialArrow (copy)") is { IsActive: true } || SkipMentor());
        Tap("Lair/HatStand");
        Until(() => Scenes.Find("TabHat") is { IsActive: true }, seconds: 5);
    }

    void DigUp(eTutorialID find)
    {
        var park = new SamplePark(xp: 20, coins: 500, gems: 5) { Save = { _GamesNoCounter = 60, _NextEggEvent = 99 } };
        park.Cage(eDinoID.Dino5, 1);
        park.Save._TutorialCompleted.Remove($"{find}");
        // The dress room has a flag of its own besides the tutorial, so it is locked only when the
        // mask is the find under test.
        park.Save._DressRoomUnlocked = find != eTutorialID.DressRoom;
        StartDig(park);
        // The wanted object comes from the tutorial itself. It may be buried as junk or as an egg,
        // so both are compared, and Single fails if it is missing or buried twice.
        var wanted = Shared.Tutorials.GetTutorial<KroxyTutorial_DigSiteCollectable>(find)!._Collectable;
        Tap(CellOf(Buried<DigSiteFind>().Single(thing =>
            (thing as KroxyDigSiteObject_Junk)?.TrashData == wanted
            || (thing as KroxyDigSiteObject_Egg)?._Collectable == wanted)));
        Until(() => ExitShows && DialogManager.singleton.NumOpenedDialogs == 0 || SkipMentor());
    }

    bool SkipMentor()
    {
        if (DialogManager.singleton.IsDialogVisible("DialogMentor")) Host.Press(Key.Enter);
        return false;
    }
}
