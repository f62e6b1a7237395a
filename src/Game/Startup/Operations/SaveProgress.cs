/*
 * Reads and changes the lists of ids in a SaveFile through extension members, so callers write
 * them as if they belonged to the save. Only the lists in memory change here; writing the save is
 * left to the caller. Additions go through AddOnce, which keeps an id from being listed twice.
 */
namespace Kroxy.Startup;

/// <summary>What a save knows of tutorials, discoveries and achievements.</summary>
public static class SaveProgress
{
    extension(SaveFile save)
    {
        // The enum member's name is what gets stored, so renaming a member would make old saves
        // forget that tutorial.
        public void TutorialCompleted(KroxyTutorialSO.eTutorialID tutorial) => save.TutorialCompleted(tutorial.ToString());
        public void TutorialCompleted(string tutorial) => save._TutorialCompleted.AddOnce(tutorial);
        public bool isTutorialCompleted(KroxyTutorialSO.eTutorialID tutorial) => save.isTutorialCompleted(tutorial.ToString());
        public bool isTutorialCompleted(string tutorial) => save._TutorialCompleted.Contains(tutorial);

        // This leaves the list of new discoveries alone, so isNewDiscoveredID does not change with
        // it.
        public void DiscoverID(string id) => save._DiscoveredIDs.AddOnce(id);
        public bool isDiscoveredID(string? id) => !string.IsNullOrEmpty(id) && save._DiscoveredIDs.Contains(id);
        public bool isNewDiscoveredID(string id) => save._NewDiscoveredIDs.Contains(id);
        public void RemoveNewDiscoveredID(string id) => save._NewDiscoveredIDs.Remove(id);

        public bool isAchievementUnlocked(string id) => save._UnlockedAchievementsIDs.Contains(id);
        // An id listed here still has its reward waiting. With A and B unlocked and only B listed
        // here, A counts as completed and B does not.
        public bool isAchievementReadyToConsume(string id) => save._AvailableAchievementsIDs.Contains(id);
        public bool isAnyAchievementReadyToConsume() => save._AvailableAchievementsIDs.Count > 0;
        public int AchievementUnlockedNum() => save._UnlockedAchievementsIDs.Count;

        /// <summary>Unlocked, and its reward taken.</summary>
        public bool isAchievementCompleted(string id) => save.isAchievementUnlocked(id) && !save.isAchievementReadyToConsume(id);
    }

    /// <summary>False if the id was there already.</summary>
    internal static bool AddOnce(this List<string> ids, string id)
    {
        // The search goes through the whole list and compares exactly, so ids that differ only in
        // case count as two.
        if (ids.Contains(id)) return false;
        ids.Add(id);
        return true;
    }
}
