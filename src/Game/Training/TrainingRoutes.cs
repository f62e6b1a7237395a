namespace Kroxy.Training;

/// <summary>The dialogs of the training camp, and the events that open them.</summary>
public sealed class TrainingRoutes : Component
{
    public static readonly Route TrainingCamp = new("DialogTrainingCamp");
    public static readonly Route TrainingCampCancel = new("DialogTrainingCampCancel");
    public static readonly Route TrainingDinoSelector = new("DialogTrainingDinoSelector");
    public static readonly Route TrainingCompleted = new("DialogTrainingCompleted");
}
