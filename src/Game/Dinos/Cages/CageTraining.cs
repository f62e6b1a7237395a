/*
 * Listens to the training camp for one cage and moves its dinosaurs accordingly. Camp events reach
 * whoever listens, so a handler first matches the camp's current record against the residents in
 * training and does nothing when none fits.
 */
namespace Kroxy.Dinos;

/// <summary>Takes a cage's dinosaur back from the training camp, with a boost or without, and sees the boost end.</summary>
sealed class CageTraining(CageResidents residents)
{
    public void RegisterStaticEvents(KroxyParkCell_Cage cage)
    {
        TrainingCampManager.EventBoostActivated.Listen(cage, EvDinoActivateBoost);
        TrainingCampManager.EventTreningCancelled.Listen(cage, EvDinoTrainingCancelled);
        TrainingCampManager.EventBoostDeactivated.Listen(cage, EvDinoDeactivateBoost);
    }

    KroxyParkCageDino? TraineeOf(TrainingCampManager camp) => residents.Training.WithRecord(camp.SharedData.TrainingDinoSaveData);

    void EvDinoActivateBoost(TrainingCampManager camp)
    {
        if (TraineeOf(camp) is not { } dino) return;
        dino.IsBoostActive = true;
        // Flag and list change together, and the list is what the end of the boost searches.
        residents.WithBoost.Include(dino);
        residents.ReturnFromTraining(dino);
    }

    void EvDinoTrainingCancelled(TrainingCampManager camp)
    {
        if (TraineeOf(camp) is { } dino) residents.ReturnFromTraining(dino);
    }

    void EvDinoDeactivateBoost(TrainingCampManager camp)
    {
        // An empty date in the record marks a boost as over, so one event can end several.
        foreach (var dino in residents.WithBoost.FindAll(dino => string.IsNullOrEmpty(dino.SaveData._TrainingBoostActiveDate)))
        {
            dino.IsBoostActive = false;
            residents.WithBoost.Remove(dino);
        }
    }
}
