namespace Kroxy.Save;

/// <summary>What a save knows of the park's cages. A cage's id is that of its species.</summary>
public static class SaveCages
{
    extension(SaveFile save)
    {
        public bool isCageAvailable(string id) => save._Cages.ContainsKey(id);
        public SaveFile.cDinoCage? getCage(string id) => save._Cages.GetValueOrDefault(id);
        public void RemoveCage(string id) => save._Cages.Remove(id);
        public int GetTotalNumTotems() => save._Cages.Values.Sum(cage => cage._GoldsNo);
        public bool isMaxDinoInCage(DinosaurSO species) => save.isDiscoveredID(species.getFullID(species.NumLevels));

        /// <summary>Whether the player has seen a level alive. Who still sits in a box at the cage is a secret.</summary>
        public bool HasMet(DinosaurSO species, int level) =>
            save.isDiscoveredID(species.getFullID(level))
            && save.getCage(species._ID.ToString()) is null or { _FirstTime: false, _Ready: true };

        /// <summary>The dinosaurs whom the player has met, in cages that are built and unpacked.</summary>
        public IEnumerable<(DinosaurSO Species, SaveFile.cZooDino Record)> GetResidents(GameplaySO gameplay) =>
            from cage in save._Cages
            let species = gameplay.GetDino(cage.Key)
            where cage.Value is { _Ready: true, _FirstTime: false } && species is not null
            from record in cage.Value._Dinos
            select (species, record);

        public SaveFile.cZooDino? FindZooDino(string? guid) =>
            save._Cages.Values.SelectMany(cage => cage._Dinos).FirstOrDefault(dino => dino._GUID == guid);

        /// <summary>The park's likes.</summary>
        public int CalcParkIncome(GameplaySO gameplay) =>
            Maths.Floor(save._Cages.Values.Sum(cage => cage.calcRewardPerMinute(gameplay.GetDino(cage._DinoID), gameplay)));

        /// <summary>Adds an empty cage unless there is one; the caller gives it its species and its builders' date.</summary>
        public void CreateCage(string id)
        {
            if (save.isCageAvailable(id)) return;
            save.ResetRocksPressed();
            save._Cages[id] = new() { _FirstTime = true, _NextEggCounter = save._GamesNoCounter + Dice.Range(5, 50) };
            save._DinoCagesOrder.Add(id);
            SaveReports.SendWithPurse(save, "Create Cage", new() { ["Cage ID"] = id, ["Cage Index"] = save._Cages.Count });
        }
    }
}
