namespace Kroxy.Dinos;

/// <summary>When a cage is due for an egg, and who gets it.</summary>
public static class CageEggs
{
    extension(KroxyParkCell_Cage cage)
    {
        public bool HasDinoEgg => cage.Residents.Active.Exists(static dino => dino.HasEgg);

        public bool CanPlaceEgg(int gamesCounter) =>
            cage.DinoData._Eggs.Length > 0 && cage.NumTotems < SaveFile.cDinoCage.MaxGolds
            && gamesCounter >= cage.SaveData._NextEggCounter && cage is { NumDinosActive: > 1, HasActiveDino: true }
            && !cage.HasDinoEgg;

        /// <summary>Whether somebody got an egg. The wait for the next begins in either case.</summary>
        public bool AttachEggToDino()
        {
            var healthy = cage.Residents.Active.FindAll(static dino => !dino.IsInjured);
            bool given = Dice.Value <= cage._CommonSettings._ProbDinoHasEgg && healthy.Count > 0;
            if (given) Dice.Pick(healthy).AttachEgg();

            int games = cage.DinoData._CageEggRatio + Dice.Range(0, cage._CommonSettings._CollectedEggExtraRatio);
            cage.SaveData._NextEggCounter = SaveGame.File._GamesNoCounter + games;
            return given;
        }
    }
}
