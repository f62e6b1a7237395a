namespace Kroxy.Training;

/// <summary>Calls the player to the training camp when a dinosaur has finished there.</summary>
public sealed class KroxyTopPanelTraining() : KroxyTopPanelColumnMarker(column: -3)
{
    public TrainingCampManagerSharedData _TrainingData = null!;

    protected override bool ShouldVisit => _TrainingData.IsTrainingCompleted;

    protected override void OnCreated()
    {
        base.OnCreated();
        _TrainingData.EventTrainingCompleted.Listen(this, _ => Offer(true));
        _TrainingData.EventBoostActivated.Listen(this, _ => Offer(false));
    }
}
