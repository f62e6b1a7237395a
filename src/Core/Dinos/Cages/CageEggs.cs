namespace Kroxy.Dinos;

/// <summary>When a cage is due for an egg, and who gets it.</summary>
public static class CageEggs
{
    /// <summary>What the save counts to the next egg while somebody carries one: it must not get lost with the park.</summary>
    const int EggIsHere = 0;

    extension(KroxyParkCell_Cage cage)
    {
        /// <summary>A mother has had an egg here since before the park was last left.</summary>
        public bool OwesEgg => cage.SaveData._NextEggCounter == EggIsHere;

        public bool HasDinoEgg => cage.Residents.Active.Exists(static dino => dino.HasEgg);

        public bool CanPlaceEgg(int gamesCounter) =>
            cage.DinoData._Eggs.Length > 0 && (cage.OwesEgg || cage.NumTotems < SaveFile.cDinoCage.MaxGolds)
            && gamesCounter >= cage.SaveData._NextEggCounter && cage is { NumDinosActive: > 1, HasActiveDino: true }
            && !cage.HasDinoEgg;

        /// <summary>Whether somebody got an egg. One that was carried when the park was last left comes back for certain.</summary>
        public bool AttachEggToDino()
        {
            var healthy = cage.Residents.Active.FindAll(static dino => !dino.IsInjured);
            bool owed = cage.OwesEgg;
            bool given = healthy.Count > 0 && (owed || Dice.Value <= cage._CommonSettings._ProbDinoHasEgg);
            if (given)
            {
                Dice.Pick(healthy).AttachEgg();
                cage.SaveData._NextEggCounter = EggIsHere;
            }
            else if (!owed) cage.WaitForNextEgg();
            return given;
        }

        public void WaitForNextEgg()
        {
            int games = cage.DinoData._CageEggRatio + Dice.Range(0, cage._CommonSettings._CollectedEggExtraRatio);
            (cage.SaveData._NextEggCounter, cage.SaveData._LaidEgg) = (SaveGame.File._GamesNoCounter + games, "");
        }
    }
}
