namespace Kroxy.Park;

/// <summary>Tells a cage when a dinosaur leaves for the training camp or the rave party, or is back from the party.</summary>
sealed class DinoOutings(KroxyParkManager park)
{
    public void RegisterStaticEvents()
    {
        TrainingCampManager.EventTreningBegin.Listen(park, EvTrainingCampTrainingBegin);
        KroxyParkCellObject_RaveSlot.EventDinoEnterParty.Listen(park, (dino, kind) => park.GetCage(kind)?.DisableDino(dino));
        KroxyParkCellObject_RaveSlot.EventDinoLeftParty.Listen(park, (dino, kind) => park.GetCage(kind)?.ActivateDino(dino));
    }

    void EvTrainingCampTrainingBegin(TrainingCampManager camp)
    {
        if (camp.SharedData is { TrainingDinoData: { } species, TrainingDinoSaveData: { } dino })
            park.GetCage(species)?.AddTrainingDino(dino);
    }
}
