/*
 * Connects the camp in the park, its dialogs and the dinosaur cards: each event heard here opens a
 * dialog, and where that dialog needs data, an init call hands it over on opening.
 */
namespace Kroxy.Training;

/// <summary>The dialogs of the training camp, and the events that open them.</summary>
public sealed class TrainingRoutes : Component
{
    public static readonly Route TrainingCamp = new("DialogTrainingCamp");
    public static readonly Route TrainingCampCancel = new("DialogTrainingCampCancel");
    public static readonly Route TrainingDinoSelector = new("DialogTrainingDinoSelector");
    public static readonly Route TrainingCompleted = new("DialogTrainingCompleted");

    protected override void OnCreated()
    {
        KroxyParkCellObject_TrainingCamp.EventPressed.Listen(this, EvTrainingCampPressed);
        KroxyParkCellObject_TrainingCamp.EventActivateBoost.Listen(this,
            camp => TrainingCompleted.Open<DialogTrainingCompleted>(it => it.InitDialog(camp._TrainingData)));
        DialogTrainingCamp.EventButtonCancelPressed.Listen(this, TrainingCampCancel.Open);
        DinoListCard.EventBtnSpeedUpPressed.Listen(this,
            card => DinosRoutes.SpeedUpDino.Open<DialogSpeedUpDino>(it => it.InitDialog(card)));
    }

    static void EvTrainingCampPressed(KroxyParkCellObject_TrainingCamp camp)
    {
        // A finished training does not come this way, because OnButtonClick raises
        // EventActivateBoost for it. A figure on show means a training to look at; without one the
        // player picks from DinoList.AtHome.
        if (camp.HasDino) TrainingCamp.Open();
        else TrainingDinoSelector.Open<DialogTrainingDinoSelector>(it => it.InitDialogForTraining(DinoList.AtHome()));
    }
}
