namespace Kroxy.Save;

/// <summary>What a save knows of the bones found, and whether they make a whole dinosaur.</summary>
public static class SaveBones
{
    extension(SaveFile save)
    {
        public bool isBoneChest(string dinoId) => save._Chests.ContainsKey(dinoId);

        /// <summary>The species' chest, or a new one that is kept only by <c>SetBoneChest</c>.</summary>
        public SaveFile.cBoneChest GetBoneChest(string dinoId) => save._Chests.GetValueOrDefault(dinoId) ?? new();

        public void SetBoneChest(string dinoId, SaveFile.cBoneChest chest) => save._Chests[dinoId] = chest;

        /// <summary>Into the chest of its species, which the first bone brings with it.</summary>
        public void AddBone(BoneSO bone) => save._Chests.GetOrAdd(bone._DinoID.ToString()).AddBone(bone._ID, 1);

        public void IncreaseBoneCounter(string locationId, string dinoId, int bones) =>
            save._LocationsData.GetOrAdd(locationId)._BonesNo.Add(dinoId, bones);

        /// <summary>One entry for every piece that the skeleton still lacks.</summary>
        public List<BoneSO> FindMissingBones(DinosaurSO species)
        {
            var held = save.GetBoneChest(species._ID.ToString()).GetAllChestBonesIDs();
            return species.GetAllBones().FindAll(bone => !held.Remove(bone._ID));
        }

        /// <summary>
        /// Strikes the bones that the chest holds, loose or placed, off the list, and says whether that was all of them.
        /// </summary>
        public bool IsFullDinoBonesAvailable(List<string> needed, string dinoId)
        {
            if (!save.isBoneChest(dinoId)) return false;
            foreach (string bone in save.GetBoneChest(dinoId).GetAllChestBonesIDs()) needed.Remove(bone);
            return needed.Count == 0;
        }

        public bool IsFullDinoBonesAvailable(GameplaySO gameplay, string dinoId)
        {
            if (gameplay.GetDino(dinoId) is { } species) return save.IsFullDinoBonesAvailable(species.GetAllBonesIDs(), dinoId);
            Log.Error($"IsAnyFullDinoBonesAvailable -> dino_id = {dinoId}");
            return false;
        }

        public bool IsAnyFullDinoBonesAvailable(GameplaySO gameplay) =>
            save._Chests.Keys.Any(dinoId => save.IsFullDinoBonesAvailable(gameplay, dinoId));

        /// <summary>Whether a skeleton is whole, and was not before the chest got these bones.</summary>
        public bool AreLastBones(DinosaurSO species, IEnumerable<BoneSO> found)
        {
            var held = save.GetBoneChest(species._ID.ToString()).GetAllChestBonesIDs();
            foreach (var bone in found) held.Remove(bone._ID);
            return save.FindMissingBones(species).Count == 0 && species.GetAllBonesIDs().Exists(bone => !held.Remove(bone));
        }

        /// <summary>Takes the bones out of the chest, but only if it has them all.</summary>
        public bool RemoveFullDinoBones(List<string> bones, string dinoId)
        {
            if (!save.IsFullDinoBonesAvailable([.. bones], dinoId)) return false;
            foreach (string bone in bones) save.GetBoneChest(dinoId).RemoveBone(bone, 1);
            return true;
        }
    }
}
