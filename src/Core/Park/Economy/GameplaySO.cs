/*
 * Keeps the catalogues of dinosaurs, locations, eggs, vehicles and the like as plain arrays, next
 * to the numbers that tune prices, income and digging, and looks entries up for its callers.
 * Lookups by id or type go through Find, which gives null when nothing matches; only trash is
 * asked of its own container. Digging islands are held as an id and a path, and their data is
 * loaded when it is asked for. The class itself changes none of its fields.
 */
using System.Text.Json;

namespace Kroxy.Park;

/// <summary>The catalogues of the game and the numbers that balance it. Gems are called bills here.</summary>
public sealed class GameplaySO : Asset
{
    /// <summary>An island of the digging race, and where its data is loaded from.</summary>
    public sealed class MultidigData
    {
        public string _ID = "";
        public string _DataPath = "";
    }

    public AchievementsSO _Achivements = null!;
    public TicketBoothSO _TicketBooth = null!;
    /// <summary>
    /// Ids must differ: LocationsCostJSON uses them as dictionary keys and throws on a duplicate,
    /// while GetLocation would quietly give the first match.
    /// </summary>
    public LocationSO[] _Lokacje = [];
    public LocationSO _StartLocation = null!;
    public VehicleSO _DefaultVehicle = null!;
    public VehicleSO _DynamiteVehicle = null!;
    public VehicleSO[] _Vehicles = [];
    /// <summary>
    /// No two entries may share an _ID, since getAllDinosAndBones and DinosJSON use it as a
    /// dictionary key and would throw.
    /// </summary>
    public DinosaurSO[] _Dinozaury = [];
    public TrashContainerSO _Trash = null!;
    public TrashSO _PiggyBankUnlockItem = null!;
    public KroxyHumanGenderContainerSO _VIPs = null!;
    public int _EggsSpecialDinoUnlockXp = 12;
    public EggSO[] _Eggs = [];
    public ContractSO[] _Challenge = [];
    public MultidigData[] _MultiDigIslandsData = [];
    /// <summary>
    /// These are asked for by position and not by id, so reordering the array changes which island
    /// an index gives.
    /// </summary>
    public MultidigData[] _MultiDigLocalIslandsData = [];
    public TotemPerkContainer _TotemsPerksContainer = null!;
    public PowerUpSO[] _PowerUP = [];
    public DinosaurDecorationsDatabaseSO _DinosaursDecorations = null!;

    // Money.
    public int _StartMoney = 100;
    public int _StartBills = 10;
    public int _PiggyBankMaxValue = 1000;
    public int _SellDinoReward = 25;
    public int _AchivementsReward = 2;
    /// <summary>
    /// Gems per minute of a skipped wait. At 0.1, 25 minutes come to 2.5, which MinutesToBills
    /// rounds up to 3; 0 minutes still cost 1.
    /// </summary>
    public float _MinutesToDolarScale = 0.1f;
    /// <summary>
    /// The part of the income that is lost when a whole opening time is counted at once. With 0.5,
    /// TicketIncome.Of leaves half after the full time, and 0.5 * 0.5 + 0.5 = 0.75 of it after half
    /// the time.
    /// </summary>
    public float _IncomeParameter = 0.5f;
    /// <summary>
    /// Scales the income before that loss: 600 seconds at 4 a minute give 0.5 * 600 * 4 / 60 = 20.
    /// </summary>
    public float _IncomeValueScale = 0.5f;
    public float _IncomeTimeScale = 2;
    public float _ExtraAdsRatio;
    public bool _UseExtraAd;

    // Digging.
    public float _BillSlotProbabity = 0.2f;
    public int _NextSpecialItemMin = 4, _NextSpecialItemMax = 8;
    public int _NextDigEggMin = 20, _NextDigEggMax = 40;
    public DinosaurSO _TutorialDino = null!;
    public DinosaurSO _TutorialDino2 = null!;
    public float _LocationPriceModificator = 1.15f;
    public float _LocationPriceMaxStartValue = 200;
    public float _LocationPriceMaxModificator = 1.1f;

    // Droppings.
    public float _PooTime = 10;
    public float _PooChance = 0.1f;
    public float _PooChanceExtraPerDino = 0.015f;
    public float _EpicPooChance = 0.1f;
    public float _EpicPooChanceExtraPerDino = 0.015f;
    public int _EpicPooLevel = 10;

    // XP from which things open.
    public int _LotteryUnlockLevel = 30;
    public int _RavePartyUnlockLevel = 35;
    public int _ChallengesUnlockLevel = 25;

    // What each gold totem gives to its own cage.
    public int _GoldStatueLikesNo = 1;
    public int _GoldStatueExtraPowerPercent = 10;
    public int _GoldStatueExtraHPPercent = 15;
    public int _GoldStatueExtraShieldPercent = 10;
    public int _GoldStatueExtraSpeed = 10;

    // What each gold totem gives to every dinosaur of the park.
    public int _GoldStatueExtraPowerAllDinos = 1;
    public int _GoldStatueExtraHPAllDinos = 1;
    public int _GoldStatueExtraShieldAllDinos = 1;
    public int _GoldStatueExtraSpeedAllDinos = 1;

    /// <summary>
    /// Compares the text of each kind's _ID, so the casing must match and null finds nothing. The
    /// overload below skips the conversion to text.
    /// </summary>
    public DinosaurSO? GetDino(string? id) => Find(_Dinozaury, id, static dino => dino._ID.ToString());
    public DinosaurSO? GetDino(eDinoID id) => Find(_Dinozaury, id, static dino => dino._ID);
    public LocationSO? GetLocation(string? id) => Find(_Lokacje, id, static location => location._ID);
    public TrashSO? GetTrash(string? id) => _Trash.Item(id);
    public EggSO? GetEgg(string? id) => Find(_Eggs, id, static egg => egg._EggID);
    public VehicleSO? GetVehicle(string? id) => Find(_Vehicles, id, static vehicle => vehicle._ID);
    public PowerUpSO? GetPowerUp(PowerUpSO.eType type) => Find(_PowerUP, type, static powerUp => powerUp._Type);
    public ContractSO? GetChallenge(string? id) => Find(_Challenge, id, static contract => contract._ID);

    public MultiDigIslandSO? GetMultiDigIsland(string? id) => Load(Find(_MultiDigIslandsData, id, static island => island._ID));
    /// <summary>
    /// A negative or too large index gives null, which Load passes on without loading anything.
    /// </summary>
    public MultiDigIslandSO? GetMultiDigLocalIsland(int index) => Load(_MultiDigLocalIslandsData.ElementAtOrDefault(index));

    public DinosaurDecorationSO? GetDinosaurDecoration(DinosaurDecorationSO.EType type, string? id)
    {
        // Only a missing container gives null by itself; what an unknown id gives is up to the
        // container's index lookup and indexer.
        var container = Find(_DinosaursDecorations._Containers, type, static container => container._Type);
        return container?[container.GetDecorationIndex(id)];
    }

    /// <summary>The ids of all bones, by the id of their kind.</summary>
    public Dictionary<string, List<string>> getAllDinosAndBones() =>
        _Dinozaury.ToDictionary(dino => dino._ID.ToString(), dino => dino.GetAllBonesIDs());

    /// <summary>
    /// XP counts the goals reached, so it can go no higher than the number of achievements.
    /// </summary>
    public int GetMaxXP() => _Achivements.NumAchivements;

    /// <summary>The price in gems of skipping a wait; never less than one.</summary>
    public int MinutesToBills(int minutes) => Math.Max(1, Maths.Ceiling(_MinutesToDolarScale * minutes));

    /// <inheritdoc cref="MinutesToBills(int)"/>
    public int MinutesToBills(TimeSpan wait) => MinutesToBills(Maths.Round((float)wait.TotalMinutes));

    /// <summary>Logs the base price of every dig location.</summary>
    public void LocationsCostJSON() =>
        Log.Info(JsonSerializer.Serialize(_Lokacje.ToDictionary(location => location._ID, location => location._LocationPrice)));

    /// <summary>Logs the base cost of every kind's bones.</summary>
    public void DinosJSON() =>
        Log.Info(JsonSerializer.Serialize(_Dinozaury.ToDictionary(dino => dino._ID.ToString(), dino => dino._BoneCostBase)));

    static MultiDigIslandSO? Load(MultidigData? island) =>
        island is null ? null : Resources.Load<MultiDigIslandSO>(island._DataPath);

    /// <summary>
    /// Scans in array order, so the first of several equal keys wins. The default comparer lets one
    /// method serve strings, by exact text, as well as enums, and copes with null keys.
    /// </summary>
    static T? Find<T, TKey>(T[] catalogue, TKey key, Func<T, TKey> keyOf) where T : class
    {
        foreach (var entry in catalogue)
            if (EqualityComparer<TKey>.Default.Equals(keyOf(entry), key)) return entry;
        return null;
    }
}
