namespace Kroxy.Save;

/// <summary>What a save knows of tutorials, discoveries, collectables and achievements.</summary>
public static class SaveProgress
{
    extension(SaveFile save)
    {
        public void TutorialCompleted(KroxyTutorialSO.eTutorialID tutorial) => save.TutorialCompleted(tutorial.ToString());
        public void TutorialCompleted(string tutorial) => save._TutorialCompleted.AddOnce(tutorial);
        public bool isTutorialCompleted(KroxyTutorialSO.eTutorialID tutorial) => save.isTutorialCompleted(tutorial.ToString());
        public bool isTutorialCompleted(string tutorial) => save._TutorialCompleted.Contains(tutorial);

        public void DiscoverID(string id) => save._DiscoveredIDs.AddOnce(id);
        public bool isDiscoveredID(string? id) => !string.IsNullOrEmpty(id) && save._DiscoveredIDs.Contains(id);
        public bool isNewDiscoveredID(string id) => save._NewDiscoveredIDs.Contains(id);
        public void RemoveNewDiscoveredID(string id) => save._NewDiscoveredIDs.Remove(id);

        /// <summary>
        /// Whether more of a house is open than at the last visit. Nothing is new when this is first asked: what an older park
        /// has, it has long seen.
        /// </summary>
        public bool HasOpened(string house, int open)
        {
            save._OpenAtVisit.TryAdd(house, open);
            return save._OpenAtVisit[house] < open;
        }

        /// <summary>Saved at once, so that a house does not call again after a game that was killed.</summary>
        public void NoteVisit(string house, int open)
        {
            if (!save.HasOpened(house, open)) return;
            save._OpenAtVisit[house] = open;
            SaveGame.Save();
        }

        public bool isAchievementUnlocked(string id) => save._UnlockedAchievementsIDs.Contains(id);
        public bool isAchievementReadyToConsume(string id) => save._AvailableAchievementsIDs.Contains(id);
        public bool isAnyAchievementReadyToConsume() => save._AvailableAchievementsIDs.Count > 0;
        public int AchievementUnlockedNum() => save._UnlockedAchievementsIDs.Count;

        /// <summary>Unlocked, and its reward taken.</summary>
        public bool isAchievementCompleted(string id) => save.isAchievementUnlocked(id) && !save.isAchievementReadyToConsume(id);

        public void AchievementUnlock(string id)
        {
            if (!save._UnlockedAchievementsIDs.AddOnce(id)) return;
            save._AvailableAchievementsIDs.Add(id);
            SaveReports.Send("Achievement Unlocked", new()
            {
                ["Achievement ID"] = id,
                ["Achievement Index"] = save._UnlockedAchievementsIDs.Count,
                ["Game No"] = save._GamesNoCounter,
                ["Coins No"] = save._CoinsNo,
                ["Gems No"] = save._BillsNo,
            });
        }

        /// <summary>The reward has been taken.</summary>
        public void AchievementConsume(string id)
        {
            if (save._AvailableAchievementsIDs.Remove(id))
                SaveReports.Send("Achievement Consumed", new() { ["Achievement ID"] = id });
        }

        public int CollectableGet(string id) => save._Trashe.Get(id);

        /// <summary>All finds there ever were, also those that have been traded since.</summary>
        public int NumCollectablesFound =>
            Math.Max(save._Trashe._MaxSumAll, save._CollectedTrashCounters.Values.Sum(site => site.SumAll));

        /// <summary>One find, of so many pieces, at a dig site.</summary>
        public void CollectableAdd(string id, string locationId, int count)
        {
            SaveReports.Send("Trash Collected", new() { ["Item ID"] = id, ["Game No"] = save._GamesNoCounter });
            if (save.CollectableGet(id) == 0) save._NewDiscoveredIDs.Add(id);
            save._Trashe.Add(id, count);
            save._PrevTrashID[locationId] = id;
            save._CollectedTrashCounters.GetOrAdd(locationId).Add(id, 1);
            save.DiscoverID(id);
            SaveFile.EventCollectableAdded.FastInvoke(id, count);
        }

        public void CollectableRemove(string id, int count)
        {
            save._Trashe.Remove(id, count);
            SaveFile.EventTrashRemoved.FastInvoke(id, count);
        }
    }

    /// <summary>A game that has not begun is not played on: the next start makes a new one.</summary>
    public static bool HasBegun(this SaveFile? save) => save is { _TutorialCompleted.Count: > 0 };

    /// <summary>False if the id was there already.</summary>
    internal static bool AddOnce(this List<string> ids, string id)
    {
        if (ids.Contains(id)) return false;
        ids.Add(id);
        return true;
    }
}
