/*
 * Shows in the park what the shared training data tells: a free camp, a trainee on the trampoline,
 * or one waiting to be collected. The training events switch between these, and InitStateActive
 * and CellOnBecameActive catch up from the data when the cell becomes active. A press goes out as
 * one of two static events, which TrainingRoutes turns into dialogs. Once the completion dialog
 * closes, the button stays locked until ShowEmpty has cleared the figure.
 */
namespace Kroxy.Training;

/// <summary>The camp in the park: the trainee bounces on its trampoline, waits to be collected, and runs home.</summary>
public sealed class KroxyParkCellObject_TrainingCamp : KroxyParkCellObject_UnlockablePlace
{
    public static QelEvent<KroxyParkCellObject_TrainingCamp> EventPressed, EventActivateBoost;

    public TrainingCampManagerSharedData _TrainingData = null!;
    public KroxyParkButton _Button = null!;
    public DinoGuest _DinoRoot = null!;

    /// <summary>Shown while the camp is free, and while a trained dinosaur waits.</summary>
    public SceneObject _StateEmpty = null!, _StateTrainingCompleted = null!;

    public ClipPlayer _TrainingAnimation = null!;
    public string _AnimTrainingBegin = "", _AnimTrainingReadyToComplete = "", _AnimTrainingCompleted = "";

    /// <summary>
    /// Goes by the figure on show, not by the data, so it stays true during the run home, when the
    /// training itself may be over already.
    /// </summary>
    public bool HasDino => _DinoRoot.Figure is not null;

    public override bool IsUnlocked
    {
        get => SaveGame.IsSaveExists && SaveGame.File._ArenaTrainingCampUnlocked;
        // The save is written before the variable, so whoever watches the variable finds the save
        // up to date. Unlike the getter, this needs a save to exist.
        set => _VariableUnlocked.Value = SaveGame.File._ArenaTrainingCampUnlocked = value;
    }

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        _TrainingData.EventTrainingBegin.Listen(this, _ => ShowTrainee());
        _TrainingData.EventTrainingCompleted.Listen(this, _ => ShowTrainee());
        _TrainingData.EventTrainingCancelled.Listen(this, _ => ShowEmpty());
        DialogTrainingCompleted.EventDialogClosed.Listen(this, EvDialogTrainingCompletedClosed);
    }

    public override void OnButtonClick()
    {
        base.OnButtonClick();
        (_TrainingData.IsTrainingCompleted ? EventActivateBoost : EventPressed).FastInvoke(this);
    }

    // Clips stop when the cell sleeps, the run home too.
    public override void CellOnBecameActive()
    {
        // A run home cut off by sleep may not reach EvAnimBoostActivatedCompleted; with the
        // training over, this clears the figure and unlocks the button instead.
        if (!_TrainingData.IsDinoTraining) ShowEmpty();
        else if (HasDino) PlayTraining();
    }

    public void EvAnimBoostActivatedCompleted() => ShowEmpty();

    protected override void InitStateActive()
    {
        base.InitStateActive();
        if (_TrainingData.IsDinoTraining) ShowTrainee();
        else ShowEmpty();
    }

    void ShowTrainee()
    {
        // On completion the figure is already there from the beginning of the training, so it is
        // kept and only gains its boost.
        if (!HasDino) _DinoRoot.Show(_TrainingData.TrainingDinoData!, _TrainingData.TrainingDinoSaveData!);
        if (_TrainingData.IsTrainingCompleted) _DinoRoot.WearBoost();
        _StateEmpty.SetActive(false);
        _StateTrainingCompleted.SetActive(_TrainingData.IsTrainingCompleted);
        PlayTraining();
    }

    void PlayTraining() =>
        _TrainingAnimation.Play(_TrainingData.IsTrainingCompleted ? _AnimTrainingReadyToComplete : _AnimTrainingBegin);

    void ShowEmpty()
    {
        _TrainingAnimation.Stop();
        _DinoRoot.Clear();
        _StateEmpty.SetActive(true);
        _StateTrainingCompleted.SetActive(false);
        _Button.Interactable = true;
    }

    void EvDialogTrainingCompletedClosed()
    {
        _Button.Interactable = false;
        _StateTrainingCompleted.SetActive(false);
        _TrainingAnimation.Play(_AnimTrainingCompleted);
    }
}
