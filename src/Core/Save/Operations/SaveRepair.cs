namespace Kroxy.Save;

/// <summary>Brings the values of a damaged save back to what the game can play with. A sound save stays as it is.</summary>
static class SaveRepair
{
    // More than anybody collects, and few enough to be summed up and listed one by one.
    const int MostBones = 9999, MostDinos = 999_999, MostRewards = 99;

    const int SecondsPerDay = 86400;

    public static void Repair(SaveFile save, GameplaySO gameplay)
    {
        foreach (var (id, cage) in save._Cages) Repair(cage, id, gameplay.GetDino(id));
        foreach (var bones in save._Chests.Values.Select(chest => chest._Bones))
            for (int i = 0; i < bones.Count; i++) bones.SetAt(i, Math.Clamp(bones.GetAt(i).Value, 0, MostBones));
        save._RaveSettingsIndex = Math.Max(save._RaveSettingsIndex, 0);
        save._RaveSongGems = Math.Max(save._RaveSongGems, 0);
        save._ArenaPendingCoins = Math.Max(save._ArenaPendingCoins, 0);
        save._ArenaPendingGems = Math.Max(save._ArenaPendingGems, 0);
        save._TicketBoothTill = Math.Max(save._TicketBoothTill, 0);
        save._TicketBoothCounted = Math.Max(save._TicketBoothCounted, 0);
        save._TournamentOwedRewards = Math.Clamp(save._TournamentOwedRewards, 0, MostRewards);
        save._TournamentLastChanceGems = Math.Max(save._TournamentLastChanceGems, 0);

        // What has begun lies in the past, also in an old save that comes from further east.
        Limit(ref save._ExitTime);
        Limit(ref save._AdsOfferTime);
        Limit(ref save._SeasonGiftDay2020);
        Limit(ref save._MultidigZeroTimer);
        foreach (var offer in save._SpecialOfferIAP.Values) Limit(ref offer._StartDate);
        Limit(ref save._NextDailyTaskTime, SecondsPerDay);
    }

    static void Repair(SaveFile.cDinoCage cage, string id, DinosaurSO? species)
    {
        cage._GoldsNo = Math.Clamp(cage._GoldsNo, 0, SaveFile.cDinoCage.MaxGolds);
        cage._TotalDinosNo = Math.Clamp(cage._TotalDinosNo, 0, MostDinos);
        foreach (var dino in cage._Dinos.Where(dino => string.IsNullOrEmpty(dino._GUID))) dino._GUID = Guid.NewGuid().ToString();
        if (species is null) return;

        cage._DinoID = id;
        cage._CurrentLevel = Math.Clamp(cage._CurrentLevel, 0, species._CageUpgradeLevels.Length - 1);
        Limit(ref cage._UnderConstructionTime, species._MinutesToConstruct * 60);
        foreach (var dino in cage._Dinos)
        {
            (dino._ID, dino._Level) = (id, Math.Clamp(dino._Level, 1, species.NumLevels));
            Limit(ref dino._ArenaRebornTime, species.GetHealingTime(dino._Level));
            Limit(ref dino._TrainingCompletedDate, species.GetTrainingTime(dino._Level));
            Limit(ref dino._TrainingBoostActiveDate, species.GetTrainingBoostActiveTime(dino._Level));
        }
    }

    /// <summary>Nothing takes longer than its whole time.</summary>
    static void Limit(ref string? date, int seconds = 0)
    {
        var latest = TimeManager.Now.AddSeconds(seconds + 1);   // dates have whole seconds
        if (DateText.Read(date) > latest) date = UtilTime.SaveTime(latest);
    }
}
