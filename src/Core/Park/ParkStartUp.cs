/*
 * Drives start-up as a fixed sequence: away time, tutorials, cells, camera, completion. Each stage
 * reads what earlier ones left in the park and the save, and events between them let other
 * features join in.
 */
namespace Kroxy.Park;

/// <summary>Builds the park from the save, all in one frame, and tells everybody who waits for it.</summary>
sealed class ParkStartUp(KroxyParkManager park)
{
    public bool IsCompleted { get; private set; }

    public IEnumerator<Wait> DelayedInitPark()
    {
        yield return Wait.Frames(2);   // by then everybody in the freshly loaded scenes has started
        try { InitPark(); }
        catch
        {
            SaveGame.RestartOnGoodCopy();
            throw;
        }
    }

    void InitPark()
    {
        // Must run once per start: it overwrites the stored exit time from which the absence is
        // measured.
        park.Day.InitAwayTime();
        InitTutorials();
        KroxyParkManager.EventInitBeforeCells.FastInvoke(park);
        InitCells();
        KroxyParkManager.EventInitEggInCage.FastInvoke(park);
        KroxyParkManager.EventInitAfterCells.FastInvoke(park);
        InitCamera();
        FinalizeInit();
    }

    void InitTutorials()
    {
        if (park.GetTutorial(KroxyTutorialSO.eTutorialID.DressRoom).IsCompleted) SaveGame.File._DressRoomUnlocked = true;
    }

    void InitCells()
    {
        park.Row.InitCells();
        KroxyParkManager.EventInitCellsCompleted.FastInvoke(park);
    }

    void InitCamera()
    {
        park._ParkCamera.Init(park);
        // Needs the cells built and the camera initialised, since its position decides which cells
        // fall asleep.
        park.Activity.Begin();
    }

    void FinalizeInit()
    {
        IsCompleted = true;
        KroxyParkManager.EventInitCompleted.FastInvoke(park);
        // Cleared only after the init events; the day's texts stay until the opening has shown
        // them.
        park._CheckNewDay.Value = park.Day.IsNewDay = false;
        if (SaveUtils.IsCloudSaveReady) KroxyParkManager.EventInitCloudSave.FastInvoke(park);
        else SupportDelivery.Fetch();
    }
}
