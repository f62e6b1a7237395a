namespace Kroxy.Park;

/// <summary>
/// What comes before play when the park first opens: the question which save holds, the news of the day, the daily gift,
/// and whatever else a feature has to show.
/// </summary>
public sealed class ParkOpening(KroxyParkManager park)
{
    readonly List<Func<IEnumerator<Wait>>> m_vSteps = [];
    bool m_bOpening;

    /// <summary>From its first step to its last, also in the moments between two dialogs.</summary>
    public bool IsUnderWay { get; private set; }

    static Wait DialogsGone => Wait.Until(static () => DialogManager.singleton.NumOpenedDialogs == 0);

    bool IsEligible => park.IsIntroCompleted && park.GetTutorial(KroxyTutorialSO.eTutorialID.TicketBooth).IsCompleted
        && !KroxySpectatorManager.SpectatorMode;

    /// <summary>Adds a step after the daily gift. Guests, and players without a ticket booth yet, skip it.</summary>
    public void AddStep(Func<IEnumerator<Wait>> step) => m_vSteps.Add(step);

    internal void RegisterEvents()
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
        else Begin();
    }

    void EvDialogCompareEndHiding(DialogSaveCompare dialog)
    {
        if (dialog.eSelectedSave == DialogSaveCompare.SelectedSave.Local)
        {
            if (KroxyParkFader.Underway is null) Begin();   // or a friend's call has been taken up in the meantime
            return;
        }
        Time.Scale = 1;
        KroxyParkManager.EventGameNeedReload.FastInvoke(park);
    }

    void Begin()
    {
        if (!m_bOpening) return;
        m_bOpening = false;
        park.StartRoutine(Open());
    }

    IEnumerator<Wait> Open()
    {
        IsUnderWay = true;
        if (IsEligible)
        {
            yield return Wait.For(GreetTheDay());
            foreach (var step in m_vSteps) yield return Wait.For(step());
        }
        else ParkDay.ForgetStreak();
        park.Day.Texts.Clear();
        IsUnderWay = false;
        KroxyParkManager.EventIntroCompleted.FastInvoke(park);
    }

    /// <summary>Only its dialogs take input: whoever left while one is going would take the next along.</summary>
    IEnumerator<Wait> GreetTheDay()
    {
        if (park.ShowNewDay && park.Day.Texts.Count > 0)
        {
            using var greeting = KroxyGameInput.Hold(park);
            DialogManager.ShowMentor([.. park.Day.Texts]);
            yield return DialogsGone;
        }
        if (!ParkDay.CountStreak()) yield break;
        using var gift = KroxyGameInput.Hold(park);
        KroxyParkManager.EventDailyGift.FastInvoke(park);
        yield return DialogsGone;
    }
}
