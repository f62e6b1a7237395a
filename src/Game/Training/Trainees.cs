/*
 * Listens to the camp manager's static events and passes the dinosaur named in its shared data on
 * to the cages. It relies on those events being raised before that data is cleared. A training
 * taken up from a save raises no begin event, so AddTrainingDino is not called for it here.
 */
namespace Kroxy.Training;

/// <summary>Takes a dinosaur out of its cage for the training camp, and back, with a boost or without.</summary>
public sealed class Trainees : Component
{
    static List<KroxyParkCell_Cage> Cages => KroxyParkManager.singleton.GetAllCages();

    protected override void OnCreated()
    {
        TrainingCampManager.EventTreningBegin.Listen(this, camp =>
        {
            if (camp.SharedData is { TrainingDinoData: { } species, TrainingDinoSaveData: { } dino })
                KroxyParkManager.singleton.GetCage(species)?.AddTrainingDino(dino);
        });
        TrainingCampManager.EventBoostActivated.Listen(this, camp => Return(camp, boosted: true));
        TrainingCampManager.EventTreningCancelled.Listen(this, camp => Return(camp, boosted: false));
        TrainingCampManager.EventBoostDeactivated.Listen(this, _ => Cages.ForEach(cage => cage.ReviewBoosts()));
    }

    static void Return(TrainingCampManager camp, bool boosted)
    {
        // Every cage is asked, with no lookup by species as at the beginning.
        if (camp.SharedData.TrainingDinoSaveData is { } dino) Cages.ForEach(cage => cage.ReturnFromTraining(dino, boosted));
    }
}
