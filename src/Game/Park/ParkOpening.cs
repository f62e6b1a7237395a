namespace Kroxy.Park;

/// <summary>What comes before play when the park opens: the question which save holds, if the cloud has another.</summary>
sealed class ParkOpening(KroxyParkManager park)
{
    bool m_bOpening;

    public void RegisterEvents()
    {
        KroxyParkFader.EventJourneyOpened.Listen(park, EvJourneyOpened);
        DialogSaveCompare.EventDialogCompareEndHiding.Listen(park, EvDialogCompareEndHiding);
        SaveUtils.EventVersionConflict += EvVersionConflict;
        park.WhenDestroyed(() => SaveUtils.EventVersionConflict -= EvVersionConflict);
    }

    // Behind the curtain nobody could answer; the question waits for the arrival.
    void EvVersionConflict()
    {
        if (KroxyParkFader.Underway is null) KroxyParkManager.EventCloudConflict.FastInvoke(park);
    }

    void EvJourneyOpened(Journey journey)
    {
        m_bOpening |= journey == Journeys.FirstEntry;
        if (journey.To != Place.Park) return;
        if (SaveUtils.IsCloudSaveReady) KroxyParkManager.EventCloudConflict.FastInvoke(park);
        else EvIntroCompleted();
    }

    void EvDialogCompareEndHiding(DialogSaveCompare dialog)
    {
        if (dialog.eSelectedSave == DialogSaveCompare.SelectedSave.Local)
        {
            EvIntroCompleted();
            return;
        }
        Time.Scale = 1;
        KroxyParkManager.EventGameNeedReload.FastInvoke(park);
    }

    void EvIntroCompleted()
    {
        if (!m_bOpening) return;
        m_bOpening = false;
        KroxyParkManager.EventIntroCompleted.FastInvoke(park);
    }
}
