/*
 * Looking a record up here can change the save: a missing one is created, stored and then
 * returned.
 */
namespace Kroxy.Save;

/// <summary>The records that a save makes and keeps when somebody first asks for them.</summary>
public static class SaveSlots
{
    extension(SaveFile save)
    {
        // Fills the gap up to the index with fresh records: with one record held, index 3 adds
        // three. A negative index adds none and throws at the lookup.
        public SaveFile.ExpeditionData GetExpeditionData(int index)
        {
            while (save._ExpeditionsData.Count <= index) save._ExpeditionsData.Add(new());
            return save._ExpeditionsData[index];
        }

        public SaveFile.cActivePowerUp GetPowerupSaveData(string type)
        {
            foreach (var powerUp in save._ActivePowerUps)
                if (powerUp._Type == type) return powerUp;
            // The new record goes to the end of the list, which is why the last entry is returned.
            save._ActivePowerUps.Add(new() { _Type = type, _StartDate = "", _DueDate = "" });
            return save._ActivePowerUps[^1];
        }

        public SaveFile.SpecialOfferIAPData GetSpecialOfferData(string id) => save._SpecialOfferIAP.GetOrAdd(id);
        public SaveFile.cLocationBoneQueue GetLocationDinoQueue(string locationId) =>
            save._LocationBoneQueues.GetOrAdd(locationId);

        public SaveFile.cDigIsland GetIsland(string id)
        {
            // An island already there is kept; a new one must carry its own id, which GetOrAdd
            // would not set.
            save._Islands.TryAdd(id, new() { _ID = id });
            return save._Islands[id];
        }
    }

    public static T GetOrAdd<T>(this OrderedDictionary<string, T> table, string key) where T : new() =>
        table.TryGetValue(key, out var record) ? record : table[key] = new();
}
