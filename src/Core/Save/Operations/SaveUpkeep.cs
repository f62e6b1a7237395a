namespace Kroxy.Save;

/// <summary>A save as a whole: how a new game begins, what every load catches up on, and how far the player has come.</summary>
public static class SaveUpkeep
{
    // No collectable turns up by chance until the tutorial has placed the first.
    const int Never = 10000;

    extension(SaveFile save)
    {
        /// <summary>Makes a fresh record that of a new game.</summary>
        public void InitEmpty(GameplaySO gameplay)
        {
            SaveReports.SendNewGame();
            save._CoinsNo = gameplay._StartMoney;
            save._BillsNo = gameplay._StartBills;
            save._AchievementGroupID = 1;
            save._NextTrashEvent = Never;
            save._IncomeMax = 1;
            save._TicketBoothClickTime = DateText.Invariant(TimeManager.Now);
            save._PlayerName = "";
            QueueFirstBones(save, gameplay._StartLocation, gameplay._TutorialDino2);
        }

        /// <summary>Brings an older record up to date.</summary>
        public void InitLoadedSave(GameplaySO gameplay)
        {
            foreach (var location in gameplay._Lokacje)
                if (location._Type == LocationSO.EType.EPIC) save.UnlockLocation(location._ID);
            string ownVehicle = gameplay._DefaultVehicle._ID;
            if (save._VehiclesAbilityCounter._Items.ContainsKey(ownVehicle)) save._VehiclesAbilityCounter.Set(ownVehicle, 0);
            if (save.isTutorialCompleted(KroxyTutorialSO.eTutorialID.MultiDig)) save._MultiDigUnlocked = true;
            SaveRepair.Repair(save, gameplay);
        }

        /// <summary>The save's weight: a rough measure of progress, by which two saves are compared.</summary>
        public int GetFileMetric()
        {
            ReadOnlySpan<bool> milestones =
            [
                save._ExpeditionUnlocked, save._IncubatorUnlocked, save._TrashBestiaryUnlocked, save._MultiDigUnlocked,
                save._ArenaUnlocked, save._ArenaTutorialShowed, save._ArenaMultiplayerUnlocked, save._PhotoBoothUnlocked,
                save._FactoryUnlocked, save._DungeonTutorialShowed,
            ];
            int done = save._GamesNoCounter + save._IncubatedEggsNo + save._ExpeditionSendNumber
                + save._LocationVisitCounter.SumAll
                + save._TutorialCompleted.Count + save._RocksPressed.Count;
            int gathered = save._Chests.Count + save._Locations.Count + save._Vehicles.Count + save._Trashe._MaxSumAll
                + save._DiscoveredIDs.Count + save._ObjectSelectableTypesUnlocked.Count
                + save._Cages.Values.Sum(cage => cage._TotalDinosNo);
            int earned = save._AchievementGroupID + save._UnlockedAchievementsIDs.Count + save._ArenaPlayerRank + save._XPNum;
            return milestones.Count(true) + done + gathered + earned;
        }
    }

    static void QueueFirstBones(SaveFile save, LocationSO location, DinosaurSO firstDino)
    {
        var queue = save.GetLocationDinoQueue(location._ID);
        foreach (var (number, bone) in location._Dinos.SelectMany(config => config._Dino._AllBones).Index())
            if (bone._DinoID == firstDino._ID) queue.AppendBone(number);
    }
}
