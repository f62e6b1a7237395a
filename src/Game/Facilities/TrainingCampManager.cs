namespace Kroxy.Facilities;

/// <summary>The camp in which one dinosaur at a time trains for a boost.</summary>
public sealed class TrainingCampManager : Component
{
    public static QelEvent<TrainingCampManager> EventTreningBegin, EventTreningCancelled, EventBoostActivated, EventBoostDeactivated;

    public TrainingCampManagerSharedData SharedData { get; } = new();
}

/// <summary>Who is in training.</summary>
public sealed class TrainingCampManagerSharedData
{
    public DinosaurSO? TrainingDinoData { get; set; }
    public SaveFile.cZooDino? TrainingDinoSaveData { get; set; }
}
