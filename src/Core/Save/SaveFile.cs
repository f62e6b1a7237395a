namespace Kroxy.Save;

/// <summary>
/// Everything the game keeps about a player. Features change it in place, mostly through the operations in the folder
/// "Operations", and then ask <see cref="SaveGame"/> to save. The names of its members are the stored format: they never change.
/// </summary>
public sealed partial class SaveFile
{
    public static QelEvent EventResetRocksPressed;

    /// <summary>The item's id and how many.</summary>
    public static QelEvent<string, int> EventCollectableAdded, EventTrashRemoved;

    public static QelEvent<int> EventArenaMultiplayerRatingChanged, EventArenaTournametWinsChanged, EventNumGoldenPickaxeChanged;

    /// <summary>While set, <see cref="MultidigLocal"/> is the hidden explorer's island.</summary>
    public static bool _MultidigTobbelMode;

    public int _ProfesorTalkIndex;
    public int _ParkFocusIndex;

    // Who plays, and which version of the park this is
    public string? _DinoId;
    public string? _PlayerName;
    public bool _PlayerChangedName;
    public string? _Guid;   // the installation that wrote it
    public string? _SaveId;   // new at every save
    public string? _BranchId;   // the id of the cloud save this one continues

    // The purse at the last save; in play the currencies count
    public int _CoinsNo;
    public int _BillsNo;   // gems
    public int _PiggyBank;
    public int _PiggyBankDestroyedCounter;
    public int _LikesNo;   // for others to read; the park counts its cages anew
    public int _StonesNo;   // not yet reported to the challenge
    public int _SeasonClosed;
    public int _AdsNo = 5;
    public string? _AdsOfferTime;
    public int[] _FactoryResources = [];
    public int _XPNum;   // always the number of completed achievements
    public int _ProcessedXPNum;
    public int _PiggyBankCollectedCoins;
    public int _BankLevel;

    // Digging and the ticket booth
    public string? SelectedLocationID;
    public SaveGame.cDictionaryCounter _VehiclesAbilityCounter = new();   // charges left
    public SaveGame.cDictionaryCounter _VehiclesBuyCounter = new();
    public string? _SelectedVehicleID;
    public string? _ExitTime;   // time away is measured from here
    public string? _TicketBoothClickTime;
    public int _TicketBoothTill, _TicketBoothCounted;
    public int _TicketBoothLevel;
    public int _GamesNoCounter;   // digs played

    // What is open, and what has been shown
    public bool _TopPanelUnlocked;
    public int _IncubatedEggsNo;
    public bool _ExpeditionUnlocked;
    public bool _IncubatorUnlocked;
    public bool _TrashBestiaryUnlocked;
    public bool _MultiDigUnlocked;
    public bool _ArenaTournamentUnlocked;
    public bool _DressRoomUnlocked;
    public bool _ArenaUnlocked;
    public bool _ArenaTutorialShowed;
    public bool _ArenaMultiplayerUnlocked;
    public bool _PhotoBoothUnlocked;
    public bool _FactoryUnlocked;
    public bool _ArenaTrainingCampUnlocked;
    public bool _DungeonTutorialShowed;
    public bool _EmoticonsEnabled = true;
    public bool _FbLiked;
    public bool _BestiaryVisited;
    public OrderedDictionary<string, int> _OpenAtVisit = [];   // how much of a house was, when the player was last there

    // What comes next
    public int _AchievementGroupID;
    public int _NextTrashEvent;   // digs until a collectable may turn up
    public int _NextEggEvent;   // digs until an egg may
    public string? _NextDailyTaskTime;

    // What the player has found and built
    public List<string> _TutorialCompleted = [];   // empty: the game never started
    public List<string> _DinoCagesOrder = [];
    public OrderedDictionary<string, cBoneChest> _Chests = [];
    public List<string> _Locations = [];
    public List<string> _Vehicles = [];
    public SaveGame.cDictionaryCounter _LocationVisitCounter = new();
    public OrderedDictionary<string, cDinoCage> _Cages = [];
    public OrderedDictionary<string, cLocationData> _LocationsData = [];
    public OrderedDictionary<string, string> _BattleCards = [];
    public SaveGame.cDictionaryCounter _Trashe = new();   // collectables held
    public OrderedDictionary<string, cLocationBoneQueue> _LocationBoneQueues = [];
    public List<string> _DiscoveredIDs = [];
    public List<string> _UnlockedAchievementsIDs = [];
    public List<string> _AvailableAchievementsIDs = [];   // unlocked, reward not yet taken
    public List<string> _NewDiscoveredIDs = [];
    public cEggBag _Eggs = new();
    public OrderedDictionary<string, SaveGame.cDictionaryCounter> _CollectedTrashCounters = [];
    public OrderedDictionary<string, string> _PrevTrashID = [];

    // Looks and upgrades of the park
    public OrderedDictionary<string, bool> _ObjectSelectableTypesUnlocked = [];
    public OrderedDictionary<string, bool> _ObjectSelectableTypesPurchased = [];
    public OrderedDictionary<string, int> _SelectableTypesIndex = [];
    public OrderedDictionary<string, int> _SelectedSelectableTypesIndex = [];
    public List<string> _RocksPressed = [];   // since the last new cage
    public OrderedDictionary<string, int> _UpgradableTypesLevel = [];
    public OrderedDictionary<string, string> _UpgradableTypesExitDate = [];

    // Expeditions, reminders and the daily round
    public List<ExpeditionData> _ExpeditionsData = [];
    public bool _NotificationsEnabled;
    public bool _NotificationsShowed;
    public int _ExpeditionSendNumber;
    public long _TimeStamp;   // of the last save, in seconds since 1970
    public double? _AheadOfUtc;   // by so many seconds are the dates of this park ahead of that time stamp's clock
    public List<double> _ClockSetBack = [];   // the seconds by which that clock was set back, each until it is put right
    public int _LotteryDay;
    public string? _LotteryOwedPrize;   // of a spin that has not come to rest
    public int _ArenaPlayerRank;
    public int _MiniAchievementDay;
    public int _MiniAchievementStatus;   // none, new, read, completed, collected
    public int _MiniAchievementVariableValue;
    public string? _MiniAchievementID;
    public bool _MiniAchievementOwed;   // today's task, which comes once the last one is paid
    public int _PoliceOfficerStatus;   // none, offered, read, reward waiting, done

    // Christmas
    public string? _SeasonGiftPlaceID2020;
    public string? _SeasonGiftDay2020;
    public int _SantaLevel2020;
    public bool _SantaInProgress2020;
    public int _XMasCounter2020;

    // Gifts, bonuses and emoticons
    public int _PrevDayInRow;
    public int _DaysInRow;
    public int _StreakEnded, _StreakEndDay;   // how many there were in a row before, and the day that ended them
    public bool _DayRewardConsumed;
    public int _SellBonesFirstDay;
    public int _SellBonesExtraValue;   // percent
    public int _RaveSettingsIndex;
    public int _RaveSongGems;   // paid for a song that has not come to its end
    public List<int> m_vEmoticonsSelectedID = [0, 1, 2, 3];
    public List<int> m_vEmoticonsUnlocked = [];

    // The islands
    public int _MultiDigToolsNo;   // pickaxes left in that room, of those that were paid for
    public int _MultiDigPiggysNo;
    public int _MultiDigCoinsNo;
    public int _MultiDigGemsNo;
    public string? _MultiDigGUID;
    public int _MultiDigRoomID;
    public int _MultiDigRoomIndex;
    public List<int> _MultiDigBonesWon = [];   // in that room, by their numbers; they lie in their chests
    public cRaceSeat _MultiDigEarlier = new();   // the seat before, which a clock that is set back brings again
    public cMultiDigLocal _MultidigLocal = new();
    public cMultiDigLocal _MultidigTobbel = new();
    public string? _MultidigZeroTimer;
    public int _MultidigLocalZeroTimerPlayed;

    // The co-op challenge
    public string? _ChallengeContractID;
    public string? _ChallengeAcceptedHash;
    public string? _ChallengeNextHash;
    public string? _ChallengeVisitedHash;
    public string? _ChallengeUserID;
    public string? _ChallengeDueTime;
    public OrderedDictionary<string, int> _ChallengeTaskStatus = [];
    public List<string> _ChallengeTiersPaid = [];   // the challenge's hash, "/" and the tier
    public string? _ChallengeRoomID;

    // Power-ups and the hidden explorer
    public List<cActivePowerUp> _ActivePowerUps = [];
    public int _TobbelNumCompleted;
    public List<string> m_vTobbelVisitedSlots = [];
    public int _TobbelDay;

    // The arena
    public int _TrainingNumSpeedUps;
    public int _ArenaMultiplayerLostStrike;   // battles lost in a row
    public int _ArenaMultiplayerRating;
    public int _ArenaMultiplayerBestRating;   // a goal once reached is not lost with the next battle
    public int _ArenaMultiplayerCurrentBattleValue;
    public int[] _ArenaMultiplayerLeagueRange = [0, 100];
    public int _ArenaSelectedSettingsIndex;
    public List<ArenaDinoData> _ArenaSelectedPlayerDinosID = [];
    public int _ArenaPendingCoins;   // won, but not collected yet
    public int _ArenaPendingGems;

    // The egg in the sand, offers, statistics and tournaments
    public string? _EggCache;
    public string? _EggDinoCache;
    public string? _SpecialOfferIAP_Active = "";
    public string? _SpecialOfferIAP_LastActive = "";
    public OrderedDictionary<string, SpecialOfferIAPData> _SpecialOfferIAP = [];
    public OrderedDictionary<string, cDigIsland> _Islands = [];
    public SaveGame.cDictionaryCounter _IncomeStats = new();   // by day number
    public int _IncomeMax;
    public int _NumTournamentWins;
    public int _TournamentID;
    public int _TournamentOwedRewards;   // of completed runs, not collected yet
    public int _TournamentLastChanceGems;   // paid for a battle that has not begun yet
    public int _NumGoldenPickaxe;
    public int _AnniversaryCollected;

    public string? _SelectedLocationID { get => SelectedLocationID; set => SelectedLocationID = value; }
    public int SantaLevel2020 { get => _SantaLevel2020; set => _SantaLevel2020 = value; }
    public cMultiDigLocal MultidigLocal => _MultidigTobbelMode ? _MultidigTobbel : _MultidigLocal;
    public int ArenaMultiplayerRating => _ArenaMultiplayerRating;
    public int NumTournamentWins => _NumTournamentWins;
    public int TournamentID => _TournamentID;
    public int NumGoldenPickaxe => _NumGoldenPickaxe;
    public bool HasAnyTotem => _Cages.Values.Any(cage => cage._GoldsNo > 0);
}
