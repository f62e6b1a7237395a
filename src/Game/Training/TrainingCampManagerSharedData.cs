namespace Kroxy.Training;

/// <summary>The state of the training camp, and what it costs to hurry a training.</summary>
public sealed class TrainingCampManagerSharedData : Asset
{
    public QelEvent<TrainingCampManagerSharedData> EventTrainingCompleted;

    /// <summary>The player has collected the trained dinosaur.</summary>
    public QelEvent<TrainingCampManagerSharedData> EventBoostActivated;

    public int _MaxSpeedUps, _SpeedupPrice;

    /// <summary>The seconds that one speed-up saves.</summary>
    public int _SpeedUpTimeGems, _SpeedUpTimeAds;

    public DinosaurSO? TrainingDinoData { get; set; }
    public SaveFile.cZooDino? TrainingDinoSaveData { get; set; }

    public bool IsTrainingCompleted =>
        SaveGame.File._Cages.Values.SelectMany(cage => cage._Dinos).Any(dino => UtilTime.HasCome(dino._TrainingCompletedDate));
}
