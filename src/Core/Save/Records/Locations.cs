namespace Kroxy.Save;

public sealed partial class SaveFile
{
    /// <summary>
    /// The order in which a dig site gives out its bones, as running numbers over the bones of all its species.
    /// </summary>
    public sealed class cLocationBoneQueue
    {
        const int Given = -1;

        public List<int> _Queue = [];
        public int _LastIndex;

        public void AppendBone(int index) => _Queue.Add(index);

        /// <summary>Counts the bones given since the last clean-up too.</summary>
        public int Count() => _Queue.Count;

        public bool IsBoneAvailable(int place) => _Queue.Count > 0 && place < _Queue.Count;

        /// <summary>Closes the gaps that given bones have left.</summary>
        public void Clenup() => _Queue.RemoveAll(bone => bone == Given);

        public int GetBone(int place)
        {
            Clenup();
            return _Queue[place];
        }

        /// <summary>Leaves a gap, so that the other bones keep their places until the next clean-up.</summary>
        public void RemoveBone(int place) => _Queue[place] = Given;

        public override string ToString() => string.Concat(_Queue.Select(bone => $"{bone},"));
    }

    /// <summary>What was found at a dig site.</summary>
    public sealed class cLocationData
    {
        public string? _ID;
        public int _Price;
        public SaveGame.cDictionaryCounter _BonesNo = new();   // by species
    }

    /// <summary>The island that the player digs on alone.</summary>
    public sealed class cMultiDigLocal
    {
        public int _IslandIndex;
        public bool _MapReady;
        public int _CoinsLeftNo;
        public int _PiggysLeftNo;
        public int _PickaxesLeftNo;   // of those that were paid for
        public List<MultiDigView.cServerBone> _Bones = [];
        public List<int> _DecoMap = [];   // pairs: a cell, then a lot for its decoration
        public List<int> _StoneMap = [];   // the cells already dug
    }

    /// <summary>What the save itself says of the player's seat in a race.</summary>
    public sealed class cRaceSeat
    {
        public string? _MultiDigGUID;
        public int _MultiDigRoomID, _MultiDigRoomIndex;
        public int _MultiDigToolsNo, _MultiDigPiggysNo, _MultiDigCoinsNo;
        public List<int> _MultiDigBonesWon = [];
    }

    /// <summary>An island's map.</summary>
    public sealed class cDigIsland
    {
        public string? _ID;
        public List<int> _Map = [];
    }
}
