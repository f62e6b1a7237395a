namespace Kroxy.ArenaOnline;

/// <summary>Battles against other players, from the choice of the team to the result.</summary>
public sealed class ArenaNetworkManager : TSingleton<ArenaNetworkManager>
{
    /// <summary>The screen is set up, once.</summary>
    public static QelEvent<ArenaNetworkManager> EventInitOnStartCompleted;

    /// <summary>The player's dinosaurs and team have been read, for the first battle or the next.</summary>
    public static QelEvent<ArenaNetworkManager> EventInitCompleted;

    /// <summary>The opponent's team is known, who may be the computer: the start button's sound, and the countdown.</summary>
    public static QelEvent<ArenaNetworkManager> EventAllNetworkPlayersReadyForBattle;

    /// <summary>The team and the cards of a person are known.</summary>
    public static QelEvent<ArenaNetworkManager, ArenaNetworkPlayer> EventInitRemotePlayerDinosCompleted;

    /// <summary>The team and the card of the computer are known.</summary>
    public static QelEvent<ArenaNetworkManager, ArenaNetworkBot> EventBotInitCompleted;

    public static QelEvent<ArenaNetworkManager> EventPlayerWon, EventPlayerLost;

    /// <summary>The new rating, and the one before the battle.</summary>
    public static QelEvent<ArenaNetworkManager, int, int> EventEloRankingChanged;

    /// <summary>The next battle follows one that has moved the player into another division.</summary>
    public static QelEvent<ArenaNetworkManager> EventLeagueChanged;

    /// <summary>The player goes back to the park; the flag says that it is from a result.</summary>
    public static QelEvent<bool> EventReturnToParkPressed;

    /// <summary>The next battle is being prepared.</summary>
    public static QelEvent EventBtnFightAgainPressed;

    public GameplaySO _Gameplay = null!;
    public TrainingCampManagerSharedData _TrainingnSharedData = null!;
    public CurrencyVariable _XpSO = null!;

    /// <summary>Tells of the entrance, the start and the end. What happens to a side's dinosaurs, the side itself tells.</summary>
    public BattleFlow _Flow = null!;

    public ArenaDinosManager_Player _PlayerDinosManager = null!;
    public ArenaNetworkDinosManager_EnemyAI _EnemyAIDinosManager = null!;
    public ArenaNetworkBot _EnenyAIBot = null!;

    /// <summary>All cards, with the player's counts, and the two lists of those that are played.</summary>
    public BattleCardsContainer _CardsContainerAll = null!, _CardsContainerPlayer = null!, _CardsContainerEnemy = null!;

    public TotemPerkContainer _PerksContainer = null!, _EnemyPerks = null!;
    public BoolVariable _PurchasedLastChanse = null!;
    public int _NumTournamentBattles = 5;

    public TeamBook Book => field ??= new(_Gameplay, _TrainingnSharedData);

    /// <summary>The opponent is the computer.</summary>
    public bool IsBotActive => _EnenyAIBot.IsActive;

    /// <summary>From the moment both teams stand until one has won.</summary>
    public bool IsBattleActive { get; private set; }

    /// <summary>For the result: why the battle ended before it was over. Empty if it was.</summary>
    public string SummaryExtraMessage { get; private set; } = "";

    public int CurrentEloRating => SaveGame.File.ArenaMultiplayerRating;

    /// <summary>The rating before the battle.</summary>
    public int PrevEloRating { get; private set; }

    public int PlayerBattleValueCurrent => SaveGame.File._ArenaMultiplayerCurrentBattleValue;
    public int PlayerBattleValueMax { get; private set; }
    public int PlayerBattleValueLeague { get; private set; }

    /// <summary>Battles won in a row in this tournament, and how many they were before the last battle.</summary>
    public int NumTournamentsBattlesWon { get; set; }

    public int PrevNumTournamentsBattlesWon { get; set; }
    public bool IsTournamentCompleted => NumTournamentsBattlesWon >= _NumTournamentBattles;

    public List<ArenaManagerDinoData> GetAllPlayerDinos() => Book.All;
    public List<ArenaManagerDinoData?> GetAllSelectedPlayerDinos() => Book.Team;
}
