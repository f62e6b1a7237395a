namespace Kroxy.Save;

/// <summary>
/// What a save knows of the park's looks, upgrades and rocks. Without an id nothing is stored and nothing is found.
/// </summary>
public static class SaveParkObjects
{
    extension(SaveFile save)
    {
        public bool IsObjectSelectableTypeUnlocked(string? objectId, string? typeName) =>
            Get(save._ObjectSelectableTypesUnlocked, LookKey(objectId, typeName), false);

        public void SetSelectableTypeUnlocked(string? objectId, string? typeName, bool unlocked) =>
            Set(save._ObjectSelectableTypesUnlocked, LookKey(objectId, typeName), unlocked);

        public bool IsObjectSelectableTypePurchased(string? typeName) =>
            Get(save._ObjectSelectableTypesPurchased, typeName, false);
        public void SetSelectableTypePurchased(string? typeName) => Set(save._ObjectSelectableTypesPurchased, typeName, true);

        /// <summary>The look that the object shows; -1 if it never had one.</summary>
        public int GetSelectableTypeIndex(string? objectId) => Get(save._SelectableTypesIndex, objectId, -1);

        public void SetSelectableTypeIndex(string? objectId, int index) => Set(save._SelectableTypesIndex, objectId, index);

        /// <summary>The look selected in the decoration dialog; -1 if none ever was.</summary>
        public int GetSelectedSelectableTypeIndex(string? objectId) => Get(save._SelectedSelectableTypesIndex, objectId, -1);

        public void SetSelectedSelectableTypeIndex(string? objectId, int index) =>
            Set(save._SelectedSelectableTypesIndex, objectId, index);

        public int GetUpgradableTypeLevel(string? objectId) => Get(save._UpgradableTypesLevel, objectId, 0);
        public void SetpgradableTypeLevel(string? objectId, int level) => Set(save._UpgradableTypesLevel, objectId, level);

        /// <summary>The date from which the object's income piles up; empty if there is none.</summary>
        public string GetUpgradableTypeExitDate(string? objectId) => Get(save._UpgradableTypesExitDate, objectId, "") ?? "";

        public void SetUpgradableTypeExitDate(string? objectId, string date) =>
            Set(save._UpgradableTypesExitDate, objectId, date);

        public bool IsRockPressed(string id) => save._RocksPressed.Contains(id);
        public void SetRockPressed(string id) => save._RocksPressed.AddOnce(id);

        public void ResetRocksPressed()
        {
            save._RocksPressed.Clear();
            SaveFile.EventResetRocksPressed.FastInvoke();
        }
    }

    static string? LookKey(string? objectId, string? typeName) =>
        string.IsNullOrEmpty(objectId) || string.IsNullOrEmpty(typeName) ? null : objectId + typeName;

    static T Get<T>(OrderedDictionary<string, T> table, string? key, T missing) =>
        string.IsNullOrEmpty(key) ? missing : table.GetValueOrDefault(key, missing);

    static void Set<T>(OrderedDictionary<string, T> table, string? key, T value)
    {
        if (!string.IsNullOrEmpty(key)) table[key] = value;
    }
}
