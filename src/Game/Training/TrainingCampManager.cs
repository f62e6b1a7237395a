/*
 * Drives the training held in TrainingCampManagerSharedData and keeps its own list of running
 * boosts. Init rebuilds both from the save; after that Tick reports a finished training and drops
 * boosts that have run out. Dialog events come in here, change the shared data, and go out again
 * as static events, which Trainees uses to move the dinosaur. Those listeners read the dinosaur
 * from the shared data, so a training's end has to be announced before the data is cleared.
 */
namespace Kroxy.Training;

/// <summary>Watches the one training and all boosts, on every screen, and does what the camp's dialogs ask for.</summary>
public sealed class TrainingCampManager : Component
{
    public static QelEvent<TrainingCampManager> EventInitCompleted, EventTreningBegin, EventTreningCancelled;
    public static QelEvent<TrainingCampManager> EventTreningCompleted, EventBoostActivated, EventBoostDeactivated;

    public GameplaySO _Gameplay = null!;

    readonly List<(SaveFile.cZooDino Dino, DateTime Over)> m_vDinosWithBoost = [];

    public TrainingCampManagerSharedData SharedData { get; init; } = new();

    protected override void OnCreated()
    {
        DialogTrainingDinoSelector.EventDinoSelected.Listen(this, EvSelectedDinoForTraining);
        DialogTrainingCamp.EventTrainingSpeedUp.Listen(this, () => SpeedUp(SharedData._SpeedUpTimeGems));
        DialogTrainingCamp.EventWatchAdSuccess.Listen(this, () => SpeedUp(SharedData._SpeedUpTimeAds));
        DialogTrainingCamp.EventTrainingCancelled.Listen(this, EvTrainingCancelled);
        SharedData.EventTrainingBegin.Listen(this, _ => Announce("Training.Begin", EventTreningBegin));
        SharedData.EventTrainingCompleted.Listen(this, _ => Announce("Training.Completed", EventTreningCompleted));
        SharedData.EventBoostActivated.Listen(this, EvBoostActivated);
        SaveGame.EventSaveLoaded.Listen(this, _ => Init());
    }

    protected override void OnStarted()
    {
        if (SaveGame.IsSaveExists) Init();
    }

    protected override void Tick()
    {
        // Asked on each tick, but TrainingCompleted raises its event only once for a training.
        if (SharedData.IsTrainingCompleted) SharedData.TrainingCompleted();
        if (DropExpiredBoosts()) EventBoostDeactivated.FastInvoke(this);
    }

    // Closing the window is a pause first.
    protected override void OnAppPaused(bool paused)
    {
        if (!paused || SharedData.TrainingTimeLeft <= 0) return;
        var reminders = NotificationsManager.singleton;
        reminders.Remind(SharedData.TrainingTimeLeft, reminders._LIDNotificationsTitleTrainingCamp,
            reminders._LIDNotificationsTextTrainingCamp, NotificationsManager.TrainingChannel);
    }

    protected override void OnDestroyed() => SharedData.ClearTrainingData();

    void Init()
    {
        // Init runs at the start and again whenever a save is loaded, so what the previous save
        // left in memory must go first.
        SharedData.ClearTrainingData();
        m_vDinosWithBoost.Clear();
        foreach (var (id, cage) in SaveGame.File._Cages)
            if (cage is { _Ready: true, _FirstTime: false } && _Gameplay.GetDino(id) is { } species)
                cage._Dinos.ForEach(dino => TakeUp(dino, species));
        // Boosts that are already over at loading go without EventBoostDeactivated, before anybody
        // hears that the camp is ready.
        DropExpiredBoosts();
        EventInitCompleted.FastInvoke(this);
    }

    void TakeUp(SaveFile.cZooDino dino, DinosaurSO species)
    {
        if (string.IsNullOrEmpty(dino._TrainingCompletedDate)) WatchBoost(dino);
        else if (!SharedData.IsDinoTraining) SharedData.InitDino(dino, species);
        else dino._TrainingCompletedDate = "";   // the camp holds one: a second would never come home
    }

    void WatchBoost(SaveFile.cZooDino dino)
    {
        if (!string.IsNullOrEmpty(dino._TrainingBoostActiveDate))
            m_vDinosWithBoost.Add((dino, UtilTime.LoadTime(dino._TrainingBoostActiveDate)));
    }

    bool DropExpiredBoosts()
    {
        int before = m_vDinosWithBoost.Count;
        // Backwards, because RemoveAt shifts down what follows: dropping index 1 of 3 moves index
        // 2 to 1, and that one has been checked already.
        for (int i = before - 1; i >= 0; i--)
        {
            if (m_vDinosWithBoost[i].Over > TimeManager.Now) continue;
            m_vDinosWithBoost[i].Dino._TrainingBoostActiveDate = "";
            m_vDinosWithBoost.RemoveAt(i);
        }
        return m_vDinosWithBoost.Count < before;
    }

    void EvSelectedDinoForTraining(ArenaManagerDinoData dino)
    {
        if (SharedData.IsDinoTraining) return;
        SharedData.TrainingBegin(dino._SaveFileDino!, dino._DinoSO);
        SaveGame.Save();
    }

    void SpeedUp(float seconds)
    {
        SharedData.SpeedUp(seconds);
        SaveGame.Save();
        // Reports at once a training that this speed-up has finished; the next Tick then finds it
        // reported.
        if (SharedData.IsTrainingCompleted) SharedData.TrainingCompleted();
    }

    void EvTrainingCancelled()
    {
        // Trainees needs the dinosaur's record to send it home, and CancelTraining clears that
        // record. The other way round, no cage would be told of the return.
        Announce("Training.Cancel", EventTreningCancelled);
        SharedData.CancelTraining();
    }

    void EvBoostActivated(TrainingCampManagerSharedData training)
    {
        // The shared data still names the dinosaur here, since End clears it only after this
        // event.
        WatchBoost(training.TrainingDinoSaveData!);
        Announce("Training.BoostActivated", EventBoostActivated);
    }

    void Announce(string report, QelEvent<TrainingCampManager> news)
    {
        QelAnalytics.Custom(report);
        news.FastInvoke(this);
    }
}
