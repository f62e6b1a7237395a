/*
 * Keeps the eggs of bag and incubator in one list, where only an egg's _TimeToIncubate tells which
 * of the two holds it; setting or emptying that text moves the egg.
 */
namespace Kroxy.Save;

public sealed partial class SaveFile
{
    /// <summary>The player's eggs, in the bag and in the incubator, in the order they were found.</summary>
    public sealed class cEggBag
    {
        public List<cIncubatorEgg> _Eggs = [];

        public cIncubatorEgg AddEgg(string eggId, string dinoId)
        {
            var egg = new cIncubatorEgg { _EggID = eggId, _DinoID = dinoId, _TimeToIncubate = "" };
            _Eggs.Add(egg);
            // Needs a live save, whose count of digs goes into the report.
            SaveReports.Send("Egg Collected", new()
            {
                ["Egg ID"] = eggId,
                ["Dino ID"] = dinoId,
                ["Game No"] = SaveGame.File._GamesNoCounter,
            });
            return egg;
        }

        /// <summary>
        /// Matches the object itself, so another egg with the same ids stays.
        /// </summary>
        public void RemoveEgg(cIncubatorEgg egg) => _Eggs.Remove(egg);
        /// <summary>
        /// A new list of the same egg objects: changing an egg changes the save, changing the list
        /// does not.
        /// </summary>
        public List<cIncubatorEgg> GetBagEggs() => _Eggs.FindAll(egg => string.IsNullOrEmpty(egg._TimeToIncubate));
        public List<cIncubatorEgg> GetIncubatorEggs() => _Eggs.FindAll(egg => !string.IsNullOrEmpty(egg._TimeToIncubate));
        public int getCount() => _Eggs.Count;
    }

    /// <summary>One egg.</summary>
    public sealed class cIncubatorEgg
    {
        public string? _EggID;
        public string? _DinoID;
        public string? _TimeToIncubate;   // when it hatches; empty in the bag
        public bool _ReadyAndOpen;
        public bool _Special;
        public int _Slot;
    }
}
