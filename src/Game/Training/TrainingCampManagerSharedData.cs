/*
 * Holds the one training under way, in memory and in the dinosaur's save record, and works out its
 * state from the completion date. TrainingBegin starts a training and InitDino resumes one from a
 * record; SpeedUp moves the date; ActivateBoost and CancelTraining both finish through End.
 * Completion follows from the clock, so somebody has to call TrainingCompleted to get the event
 * for it raised.
 */
namespace Kroxy.Training;

/// <summary>What it costs to hurry a training, and the training under way. The manager writes it; everybody else reads.</summary>
public sealed class TrainingCampManagerSharedData : Asset
{
    /// <summary>All are raised while the dinosaur is still named here.</summary>
    public QelEvent<TrainingCampManagerSharedData> EventTrainingBegin, EventTrainingCompleted, EventTrainingCancelled;
    public QelEvent<TrainingCampManagerSharedData> EventBoostActivated;

    public int _MaxSpeedUps = 4, _SpeedupPrice = 1;

    /// <summary>The seconds that one speed-up saves.</summary>
    public float _SpeedUpTimeGems = 3600, _SpeedUpTimeAds = 3600;

    DateTime m_pCompleteDate;
    /// <summary>
    /// Tells whether completion needs no more reporting, not whether it has been reached;
    /// IsTrainingCompleted answers that.
    /// </summary>
    bool m_bTrainingCompleted;

    public DinosaurSO? TrainingDinoData { get; set; }
    public SaveFile.cZooDino? TrainingDinoSaveData { get; set; }

    public float TotalTrainingTime => TrainingDinoData?.GetTrainingTime(0) ?? 0;
    public float TrainingTimeLeft => IsDinoTraining ? UtilTime.SecondsUntil(m_pCompleteDate) : 0;
    public bool IsDinoTraining => TrainingDinoSaveData is not null;
    public bool IsTrainingCompleted => IsDinoTraining && TrainingTimeLeft <= 0;
    /// <summary>
    /// With the default of 4, counts from 0 to 3 leave room for another. The count lives in the
    /// save, and End sets it back to 0.
    /// </summary>
    public bool CanSpeedUp => !IsTrainingCompleted && SaveGame.IsSaveExists && NumSpeedUps < _MaxSpeedUps;

    public int NumSpeedUps
    {
        get => SaveGame.IsSaveExists ? SaveGame.File._TrainingNumSpeedUps : 0;
        private set => SaveGame.File._TrainingNumSpeedUps = value;
    }

    /// <summary>Above 0 for as long as this one is in the camp, also while it waits to be collected.</summary>
    public float TimeInCamp(SaveFile.cZooDino? record) =>
        record != TrainingDinoSaveData ? 0 : IsTrainingCompleted ? TotalTrainingTime : TrainingTimeLeft;

    /// <summary>Takes up the training that a record tells of. One that is over already is no news.</summary>
    public void InitDino(SaveFile.cZooDino record, DinosaurSO species)
    {
        (TrainingDinoSaveData, TrainingDinoData) = (record, species);
        m_pCompleteDate = UtilTime.LoadTime(record._TrainingCompletedDate);
        m_bTrainingCompleted = IsTrainingCompleted;
    }

    public void TrainingBegin(SaveFile.cZooDino record, DinosaurSO species)
    {
        // InitDino reads the date back from the record, so the saved and the remembered date
        // agree.
        record._TrainingCompletedDate = species.GetTrainingDate(record._Level);
        InitDino(record, species);
        EventTrainingBegin.FastInvoke(this);
    }

    public void TrainingCompleted()
    {
        if (!IsDinoTraining || m_bTrainingCompleted) return;
        m_bTrainingCompleted = true;
        EventTrainingCompleted.FastInvoke(this);
    }

    public void SpeedUp(float seconds)
    {
        if (TrainingTimeLeft <= 0) return;
        // With 1400 seconds left, a speed-up of 3600 puts the date 2200 seconds into the past, and
        // IsTrainingCompleted turns true at once.
        SetCompleteDate(m_pCompleteDate.AddSeconds(-Maths.Round(seconds)));
        NumSpeedUps++;
    }

    public void ActivateBoost()
    {
        if (!IsTrainingCompleted) return;
        var (dino, species) = (TrainingDinoSaveData!, TrainingDinoData!);
        dino._TrainingBoostActiveDate = species.GetTrainingBoostActiveDate(dino._Level);
        dino._BoostPower = Draw(species._TrainingBoostMinMaxPower);
        dino._BoostHP = Draw(species._TrainingBoostMinMaxHP);
        dino._BoostDefense = Draw(species._TrainingBoostMinMaxDefense);
        dino._BoostSpeed = Draw(species._TrainingBoostMinMaxSpeed);
        End(EventBoostActivated);

        static int Draw((int Min, int Max) range) => Dice.Range(range.Min, range.Max);
    }

    public void CancelTraining()
    {
        if (IsDinoTraining) End(EventTrainingCancelled);
    }

    /// <summary>
    /// Forgets only what is in memory. The date in the record stays, so the manager's Init can take
    /// the training up again.
    /// </summary>
    public void ClearTrainingData() => (TrainingDinoSaveData, TrainingDinoData) = (null, null);

    void SetCompleteDate(DateTime date) =>
        TrainingDinoSaveData!._TrainingCompletedDate = UtilTime.SaveTime(m_pCompleteDate = date);

    void End(QelEvent<TrainingCampManagerSharedData> news)
    {
        (TrainingDinoSaveData!._TrainingCompletedDate, NumSpeedUps) = ("", 0);
        // By now the record's date is empty, so it no longer counts as training if read again. The
        // dinosaur is cleared only after the listeners have used it, and the save comes last to
        // include their changes.
        news.FastInvoke(this);
        ClearTrainingData();
        SaveGame.Save();
    }
}
