namespace Kroxy.Save;

public sealed partial class SaveFile
{
    /// <summary>The bones of one species: the loose ones, and those already in the skeleton.</summary>
    public sealed class cBoneChest
    {
        public OrderedDictionary<string, int> _Bones = [];

        /// <summary>A lot for each bone, which decides the free place of the skeleton that it goes to next.</summary>
        public OrderedDictionary<string, int> _ReconstructionBonesIndex = [];

        /// <summary>The places of the skeleton that each bone has filled.</summary>
        public OrderedDictionary<string, List<int>> _ReconstructedDinoBones = [];

        public bool _FirstTime = true;
        public int _BonesCounter;

        public void AddBone(string boneId, int count)
        {
            _Bones[boneId] = GetBonesNo(boneId) + count;
            DrawPlace(boneId);
        }

        public void RemoveBone(string boneId, int count)
        {
            if (_Bones.ContainsKey(boneId)) DrawPlace(boneId);
            _Bones[boneId] = Math.Max(GetBonesNo(boneId) - count, 0);
        }

        public void RemoveAllBones() => _Bones.Clear();

        /// <summary>Empties the skeleton; the loose bones stay.</summary>
        public void Clear() => _ReconstructedDinoBones.Clear();

        public int GetAllBonesNo() => _Bones.Values.Sum();
        public int GetBonesNo(string boneId) => _Bones.GetValueOrDefault(boneId);

        public bool isBoneInChest(string boneId) =>
            GetBonesNo(boneId) > 0 || _ReconstructedDinoBones.GetValueOrDefault(boneId) is { Count: > 0 };

        /// <summary>One id for every single bone: first the loose ones, then the placed ones.</summary>
        public List<string> GetAllChestBonesIDs() =>
        [
            .. _Bones.SelectMany(bone => Enumerable.Repeat(bone.Key, Math.Max(bone.Value, 0))),
            .. _ReconstructedDinoBones.SelectMany(bone => Enumerable.Repeat(bone.Key, bone.Value.Count)),
        ];

        void DrawPlace(string boneId) => _ReconstructionBonesIndex[boneId] = Dice.Range(0, 100);
    }
}
