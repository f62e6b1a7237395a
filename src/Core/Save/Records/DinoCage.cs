namespace Kroxy.Save;

public sealed partial class SaveFile
{
    /// <summary>The cage of one species and all that is in it.</summary>
    [KeepsGaps]
    public sealed class cDinoCage
    {
        /// <summary>The most totems that count for income.</summary>
        public const int MaxGolds = 3;

        const int FirstCapacity = 4;

        public string? _DinoID;
        public string? _UnderConstructionTime;   // when the builders finish
        public bool _Ready;
        public string? _NextSleepBeginTime;
        public bool _AutoShow;
        public List<cZooDino> _Dinos = [];
        public int _TotalDinosNo;   // ever delivered; merged ones do not count
        public int _CurrentLevel;
        public bool _FirstTime;   // the first dinosaurs still wait in their box
        public bool _WasShown;
        public int _NextEggCounter;   // the number of digs from which an egg may lie here
        public string? _LaidEgg = "";   // the kind of the egg that lies here until it is picked up
        public int _GoldsNo;   // totems
        public List<int> _Poos = [];
        public List<int> _EpicPoos = [];

        public int GetTotemNo() => _GoldsNo;
        public int GetMaxCapacity() => _CurrentLevel + FirstCapacity;
        public List<cZooDino> GetDinos() => _Dinos;
        public int GetEpicDinoNo() => _Dinos.Count(dino => dino._Special);
        public int GetNormalDinoNo() => _Dinos.Count - GetEpicDinoNo();
        public bool isDinoInCage(string dinoId) => _Dinos.Exists(dino => dino._ID == dinoId);

        /// <summary>Special dinosaurs take no room.</summary>
        public bool isCapacityAvailable() => GetNormalDinoNo() < GetMaxCapacity();

        /// <summary>Whether there is a normal dinosaur of every level up to this one.</summary>
        public bool isFullHouse(int maxLevel) =>
            Enumerable.Range(1, Math.Max(maxLevel, 0)).All(level => GetLevelCount(level) > 0);

        /// <summary>How many normal dinosaurs have this level.</summary>
        public int GetLevelCount(int level) => _Dinos.Count(dino => !dino._Special && dino._Level == level);

        /// <summary>The best dinosaur's level counted from 0; -1 in an empty cage.</summary>
        public int GetMaxLevel() => _Dinos.Count == 0 ? -1 : _Dinos.Max(dino => dino._Level) - 1;

        public cZooDino CreateDino(string dinoId, int level)
        {
            _TotalDinosNo++;
            return Add(dinoId, level, special: false);
        }

        /// <summary>A special dinosaur is always of level 1.</summary>
        public cZooDino CreateSpecialDino(string dinoId)
        {
            _TotalDinosNo++;
            return Add(dinoId, 1, special: true);
        }

        /// <summary>Adds what comes of merging two like this one.</summary>
        public cZooDino CreateCombinedDino(cZooDino parent, int level) => Add(parent._ID, level, parent._Special);

        public void RemoveDino(cZooDino dino) => _Dinos.Remove(dino);

        /// <summary>Notices, and remembers, when the builders' time is up.</summary>
        public bool isUnderConstruction()
        {
            if (!_Ready && DateText.Read(_UnderConstructionTime) <= TimeManager.Now) _Ready = true;
            return !_Ready;
        }

        /// <summary>The cage's likes. A dinosaur counts as the number of first-level ones that were merged into it.</summary>
        public float calcRewardPerMinute(DinosaurSO? species, GameplaySO gameplay)
        {
            if (string.IsNullOrEmpty(_DinoID) || species is null || _FirstTime) return 0;
            int totems = Math.Min(_GoldsNo, MaxGolds) * gameplay._GoldStatueLikesNo;
            if (_Dinos.Count == 0) return totems;
            int merged = _Dinos.Sum(dino => Maths.Round(MathF.Pow(2, dino._Level - 1)));
            return merged * species._RewardPerTimeUnit + species._BaseReward + species._BaseRewardDelta * GetMaxLevel() + totems;
        }

        cZooDino Add(string? dinoId, int level, bool special)
        {
            string guid = Guid.NewGuid().ToString();
            _Dinos.Add(new() { _GUID = guid, _ID = dinoId, _Level = level, _Special = special, _FirstTime = true });
            return _Dinos[^1];
        }
    }

    /// <summary>One dinosaur of the park. Its dates are empty while nothing is under way.</summary>
    [KeepsGaps]
    public sealed class cZooDino
    {
        public string? _GUID;   // also its key in the dress room
        public string? _ID;   // the species
        public int _Level;   // from 1
        public bool _Special;
        public bool _FirstTime;
        public string? _ArenaRebornTime;   // heals until then
        public string? _TrainingCompletedDate;
        public string? _TrainingBoostActiveDate;
        public int _BoostPower;
        public int _BoostHP;
        public int _BoostSpeed;
        public int _BoostDefense;
    }
}
