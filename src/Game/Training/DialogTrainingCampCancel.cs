namespace Kroxy.Training;

/// <summary>Asks before a training is given up. If that ends meanwhile, the question goes away.</summary>
public sealed class DialogTrainingCampCancel : TDialog
{
    public static QelEvent EventButtonCancelPressed;

    public TrainingCampManagerSharedData _TrainingSharedData = null!;

    public override void ShowDialog()
    {
        base.ShowDialog();
        if (_TrainingSharedData.IsTrainingCompleted) HideDialog();
    }

    public override void CloseDialog() => HideDialog();

    public void OnButtonYesPressed()
    {
        HideDialog();
        EventButtonCancelPressed.FastInvoke();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _TrainingSharedData.EventTrainingCompleted.Listen(this, _ => HideDialog());
    }
}
