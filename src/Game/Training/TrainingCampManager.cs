namespace Kroxy.Training;

/// <summary>The camp in which one dinosaur at a time trains for a boost.</summary>
public sealed class TrainingCampManager : Component
{
    public static QelEvent<TrainingCampManager> EventTreningBegin, EventTreningCancelled;
    public static QelEvent<TrainingCampManager> EventBoostActivated, EventBoostDeactivated;

    public TrainingCampManagerSharedData SharedData { get; } = new();
}
