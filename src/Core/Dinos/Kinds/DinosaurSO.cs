namespace Kroxy.Dinos;

/// <summary>
/// A species: its looks, bones, cage, income and strength. It holds nothing about any one dinosaur.
/// Levels count from 1; a level index counts from 0.
/// </summary>
public sealed class DinosaurSO : Asset
{
    public enum EDinoType { HERBIVOROUS, CARNIVOROUS }

    public eDinoID _ID;
    public string _Name = "";
    public GameplaySO _Gameplay = null!;
    public EDinoType _DinoType;
    public bool _LivesUnderwater;
    public bool _Flying;

    // Looks and voice.
    public DinoSfxSettingsSO _SfxSettings = null!;
    public DinoGfxLvlContainerSO _GfxContainer = null!;
    public Sprite _StickerIcon = null!;
    public bool _HideBestiaryPreview;
    public Color _CombineFXColor;
    public Color _SpecialZooColor;
    public DinosaurDecorationSO _BoostEyeDecoration = null!;

    // Bones.
    public BoneSO[] _Bones = [];
    public BoneSO[] _AllBones = [];
    public int _BoneCostBase = 10;
    public int _ReconstructionBonesNo;
    public Template _ReconstructionDino = null!;

    // The cage, and the likes that it earns.
    public Template? _KroxyCageTemplate;

    /// <summary>Two that its skin stands out from, the better first; none for a swimmer.</summary>
    public CageGroundSO[]? _Grounds;

    public int _MinutesToConstruct;
    public CageUpgradeData[] _CageUpgradeLevels = [];
    public int _BaseReward;
    public int _BaseRewardDelta = 1;
    public int _RewardPerTimeUnit = 5;
    public Template? _PooTemplate;
    public Template? _DiamondPooTemplate;
    public EggSO[] _Eggs = [];
    public int _CageEggRatio = 20;

    // The arena.
    public ArenaDinoSettings _ArenaSettings = null!;
    public float _ArenaBattleValueMultiplier = 1;
    public float _ArenaDinoScaleMultiplier = 1;
    public float _ArenaHealthMultiplier = 1;
    public float _ArenaPowerMultiplier = 1;
    public float _ArenaSpeedMultiplier = 1;
    public float _ArenaDefenseMultiplier = 1;
    public float _ArenaSpecialDinoHPMultiplier = 1.1f;
    public float _ArenaSpecialDinoPowerMultiplier = 1.1f;
    public float _ArenaSpecialDinoSpeedMultiplier = 1.1f;
    public float _ArenaKilledPauseTime = 100;
    public float _FurryAttackAnimationSpeed = 1;
    public Vector2 _MinMaxAttackSpeed = new(0.5f, 1.5f);
    public bool _ArenaAttackFromUp;
    public float[] _ArenaAttackMissProb = [];
    public AnimatorController _ArenaEnemyDinoAnimations = null!;

    // The training camp.
    public float _TrainingTime = 100;
    public float _TrainingBoostActiveTime = 100;
    public (int Min, int Max) _TrainingBoostMinMaxPower = (5, 15);
    public (int Min, int Max) _TrainingBoostMinMaxDefense = (5, 15);
    public (int Min, int Max) _TrainingBoostMinMaxHP = (5, 20);
    public (int Min, int Max) _TrainingBoostMinMaxSpeed = (10, 50);

    public int NumLevels => _GfxContainer.Length;
    public Sprite DinoGfxIncubatorHead => _GfxContainer.IncubatorDinoHead;
    public Template? KroxyDinoGfxTemplate => _GfxContainer.KroxyDinoGfxTemplate;

    public string GetLocalizedName() => LocalizationManager.singleton.GetText(_Name);

    /// <summary>What dinosaurs of a level are called, from hatchling to legend.</summary>
    public static string GetLocalizedLevelName(int level) => LocalizationManager.singleton.GetText($"ID_DINO_LEVEL_{level}");

    /// <summary>The key of one level of this kind, such as "Dino12_3".</summary>
    public string getFullID(int level) => $"{_ID}_{level}";

    public Sprite? GetSprite(int levelIndex) => _GfxContainer.GetSprite(levelIndex);
    public Template? GetSkeletalTemplate(int levelIndex) => _GfxContainer.GetSkeletalTemplate(levelIndex);

    /// <summary>What a cage of this kind can become next; none at its last level.</summary>
    public CageUpgradeData? GetNextCageLevel(SaveFile.cDinoCage cage) =>
        _CageUpgradeLevels.ElementAtOrDefault(cage._CurrentLevel + 1);

    public List<string> GetAllBonesIDs() => [.. _AllBones.Select(bone => bone._ID)];
    public List<BoneSO> GetAllBones() => [.. _AllBones];
    public BoneSO? GetBone(string id) => Array.Find(_AllBones, bone => bone._ID == id);

    /// <summary>What the kind adds to the price of a dig after so many complete skeletons.</summary>
    public float BoneCost(int skeletons, float multiplier) => MathF.Pow(multiplier, skeletons) * _BoneCostBase;

    /// <summary>The level that so many bones are worth, with the counts at which it begins and ends.</summary>
    public int GetBonesForLevel(out int low, out int high, int bones)
    {
        const int LastLevel = 8;
        (low, high) = (0, bones < 0 ? 0 : _ReconstructionBonesNo);
        int level = 0;
        for (; level < LastLevel && bones >= high; level++) (low, high) = (high, 2 * high);
        return level;
    }

    public int CalcRewardPerMinute(int level) => _RewardPerTimeUnit;

    // Battle values. "Extra" is a flat addition, a share is a fraction (0.1 for a tenth more), a perk is in percent.
    public int GetTotalHP(int levelIndex, bool special, float extra, float share, int cageTotems, int totalTotems) =>
        new DinoStrength(this, levelIndex, special, cageTotems, totalTotems).HP(extra, share);

    public int GetTotalSpeed(int levelIndex, bool special, float extra, float share, int cageTotems, int totalTotems) =>
        new DinoStrength(this, levelIndex, special, cageTotems, totalTotems).Speed(extra, share);

    public float GetBasePowerFloat(int levelIndex, bool special, float extra, float share, int cageTotems, int totalTotems) =>
        new DinoStrength(this, levelIndex, special, cageTotems, totalTotems).Power(extra, share);

    public int GetBasePower(int levelIndex, bool special, float extra, float share, int cageTotems, int totalTotems) =>
        Maths.Round(GetBasePowerFloat(levelIndex, special, extra, share, cageTotems, totalTotems));

    /// <summary>The power of a whole round, each hit rounded.</summary>
    public int GetTotalPower(int levelIndex, bool special, float extra, float share, int cageTotems, int totalTotems) =>
        PerRound(levelIndex, GetBasePower(levelIndex, special, extra, share, cageTotems, totalTotems));

    /// <summary>The power of a whole round, rounded only at the end.</summary>
    public int GetTotalPowerBaseFloat(int levelIndex, bool special, float extra, float share, int cageTotems, int totalTotems) =>
        PerRound(levelIndex, GetBasePowerFloat(levelIndex, special, extra, share, cageTotems, totalTotems));

    public float GetBaseDefenseFloat(int levelIndex, bool special, float extra, int cageTotems, int totalTotems, int perk) =>
        new DinoStrength(this, levelIndex, special, cageTotems, totalTotems).Defense(extra, perk);

    public int GetBaseDefense(int levelIndex, bool special, float extra, int cageTotems, int totalTotems, int perk) =>
        Maths.Round(GetBaseDefenseFloat(levelIndex, special, extra, cageTotems, totalTotems, perk));

    public int GetTotalDefense(int levelIndex, bool special, float extra, int cageTotems, int totalTotems, int perk) =>
        PerRound(levelIndex, GetBaseDefense(levelIndex, special, extra, cageTotems, totalTotems, perk));

    public int GetTotalDefenseBaseFloat(int levelIndex, bool special, float extra, int cageTotems, int totalTotems, int perk) =>
        PerRound(levelIndex, GetBaseDefenseFloat(levelIndex, special, extra, cageTotems, totalTotems, perk));

    /// <summary>The one number by which dinosaurs are sorted, strongest first.</summary>
    public float GetBattleValueNoScale(
        int levelIndex, bool special, int cageTotems, int totalTotems, float powerPerk, float hpPerk) =>
        GetTotalPowerBaseFloat(levelIndex, special, 0, powerPerk / 100, cageTotems, totalTotems)
        + 0.25f * GetTotalHP(levelIndex, special, 0, hpPerk / 100, cageTotems, totalTotems);

    public float GetBattleValue(int levelIndex, bool special, int cageTotems, int totalTotems, float powerPerk, float hpPerk) =>
        GetBattleValueNoScale(levelIndex, special, cageTotems, totalTotems, powerPerk, hpPerk) * _ArenaBattleValueMultiplier;

    int PerRound(int levelIndex, float perHit) => Maths.Round(2 * perHit * _ArenaSettings[levelIndex].TotalHits);
}
