using static Kroxy.ArenaOnline.QelNetworkManager;

namespace Kroxy.ArenaOnline;

/// <summary>Battles against other players, from the choice of the team to the result.</summary>
public sealed partial class ArenaNetworkManager : TSingleton<ArenaNetworkManager>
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

    /// <summary>The player leaves the result of a battle that has led into another division.</summary>
    public static QelEvent<ArenaNetworkManager> EventLeagueChanged;

    /// <summary>The player goes back to the park; the flag says that it is from a result.</summary>
    public static QelEvent<bool> EventReturnToParkPressed;

    /// <summary>The next battle is being prepared.</summary>
    public static QelEvent EventBtnFightAgainPressed;

    public GameplaySO _Gameplay = null!;
    public TrainingCampManagerSharedData _TrainingnSharedData = null!;
    public ArenaNetworkFlagsManager _Flags = null!;
    public CurrencyVariable _XpSO = null!;
    public QelNetworkManager _Network = null!;

    /// <summary>Tells of the entrance, the start and the end. What befalls a side's dinosaurs, the side itself tells.</summary>
    public BattleFlow _Flow = null!;

    public ArenaDinosManager_Player _PlayerDinosManager = null!;
    public ArenaNetworkDinosManager_EnemyAI _EnemyAIDinosManager = null!;
    public ArenaNetworkBot _EnenyAIBot = null!;

    /// <summary>All cards, with the player's counts, and the two lists of those that are played.</summary>
    public BattleCardsContainer _CardsContainerAll = null!, _CardsContainerPlayer = null!, _CardsContainerEnemy = null!;

    public TotemPerkContainer _PerksContainer = null!, _EnemyPerks = null!;
    public BoolVariable _PurchasedLastChanse = null!;

    /// <summary>All pictures that show the arena of the player's league.</summary>
    public Panorama[] _Backdrops = [];

    public TeamBook Book => field ??= new(_Gameplay, _TrainingnSharedData);

    /// <summary>The opponent is the computer.</summary>
    public bool IsBotActive => _EnenyAIBot.IsActive;

    /// <summary>From the moment both teams stand until one has won.</summary>
    public bool IsBattleActive { get; private set; }

    public List<ArenaManagerDinoData> GetAllPlayerDinos() => Book.All;
    public List<ArenaManagerDinoData?> GetAllSelectedPlayerDinos() => Book.Team;

    /// <summary>Whether the player has ever had such a dinosaur.</summary>
    public static bool IsDinoUnlocked(ArenaManagerDinoData dino) =>
        SaveGame.File.isDiscoveredID(dino._DinoSO.getFullID(dino._Level + 1));

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!IsSingleton) return;
        DialogDinoSelector.EventDinoSelected.Listen(this, EvPlayerDinoSelected);
        ArenaNetworkButtonStartBattle.EventButtonPressed.Listen(this, EvButtonStartBattlePressed);
        DialogMultiplayerMatchMaker.EventButtonClosePressed.Listen(this, _PlayerDinosManager.StopBattle);
        EventStartMultiplayerBattle.Listen(this, _ => _Network.Players?.Local.InitForBattle(Introduction()));
        ArenaNetworkPlayer.EventReadyForBattle.Listen(this, _ => CheckIfCanStartBattle());
        ArenaNetworkBot.EventStarted.Listen(this, EvBotStarted);
        ArenaNetworkButtonStartBattle.EventStartBattle.Listen(this, _Flow.StartBattle);
        ArenaStartBattleCounter.EventCountingCompleted.Listen(this, _Flow.Fight);
        AlertMultiplayerEmoticons.EventPlayEmoticon.Listen(this, EvPlayEmoticon);
        _PlayerDinosManager.EventReadyToExecuteAttack.Listen(this, EvPlayerReadyToExecuteAttack);
        _PlayerDinosManager.EventDinoKilled.Listen(this, _ => SaveGame.Save());
        foreach (var side in (BattleSide[])[_PlayerDinosManager, _EnemyAIDinosManager])
            side.EventDinoTookDamage.Listen(this, hit => Note($"{side.Object.Name} has {hit._Dino.CurrentHealth} left"));
        BattleCardsContainer.EventCardActivated.Listen(this, (played, _) => EvCardsChanged(played));
        BattleCardsContainer.EventCardDeactivated.Listen(this, (played, _) => EvCardsChanged(played));
        ListenForTheEnd();
    }

    protected override void SingletonStart()
    {
        _PurchasedLastChanse.Value = false;
        var league = CurrentLeagueSettings;
        foreach (var backdrop in _Backdrops) (backdrop.Sprite, backdrop.Color) = (league.LoadMiniature(), league._ArenaColor);
        EventInitOnStartCompleted.FastInvoke(this);
        InitArena();
        if (KroxyParkFader.Underway is null) _Flow.EnterArena();
        else KroxyParkFader.WhenOpened(this, Place.Park, Place.Multiplayer, _Flow.EnterArena);
    }

    protected override void OnDestroyed()
    {
        if (IsSingleton)
        {
            (BattleType, RemoteFriendID) = (default, "");
            ClearCards();
        }
        base.OnDestroyed();
    }

    static void Note(string message) => MultiplayerLogManager.Write(nameof(ArenaNetworkManager), message);

    /// <summary>What a card does to others must not outlast the battle.</summary>
    void ClearCards()
    {
        _CardsContainerPlayer.RemoveAllActiveCards();
        _CardsContainerEnemy.RemoveAllActiveCards();
    }

    void InitArena(bool again = false)
    {
        ClearCards();
        if (again) Book.ReadAgain();
        else Book.Read(_PlayerDinosManager._Dinos.Length);
        if (IsFriendlyBattle && !again) Book.DismissTeam();   // it is chosen anew for each friend
        InitBattleValue();
        _Flow.Prepare(Book.Team, enemyRow: []);
        EventInitCompleted.FastInvoke(this);
    }

    void EvPlayerDinoSelected(int place, ArenaManagerDinoData dino) => Book.Choose(place, dino, _PlayerDinosManager);

    /// <summary>From here on the team's values stay, and are what the opponent will hear of.</summary>
    void EvButtonStartBattlePressed()
    {
        SummaryExtraMessage = "";
        _Network.Balance = BattleBalance.Digest(_Gameplay, _CardsContainerAll, _PerksContainer);
        _PlayerDinosManager.StartBattle();
    }

    /// <summary>Each game waits until the other has taken on its team, so that neither begins alone.</summary>
    void CheckIfCanStartBattle()
    {
        if (_Network.Players is not ({ IsReadyForBattle: true } local, { IsReadyForBattle: true } remote)) return;
        var (own, other) = (local.Settings, remote.Settings);
        _EnemyPerks.SetBattlePerks(other._TotemPerkExtraHealth, other._TotemPerkExtraPower, other._TotemPerkExtraDefense);
        _CardsContainerPlayer.SeedLuck(own._RandomSeed);
        _CardsContainerEnemy.SeedLuck(other._RandomSeed);
        PlayEnemyCards(other._SelectedCards.Select(_CardsContainerAll.GetCard));

        _Flow.PlayerWinsTies = _Network.IsMasterClient;
        Meet([.. other._SelectedDinos.Select(dino => dino?.ToFighter(_Gameplay))]);
        EventInitRemotePlayerDinosCompleted.FastInvoke(this, remote);
        BeginBattle("Arena.Start.Player");
        Report("ev_battleStarted", new(LocalPlayerID, IsBotActive));
    }

    void EvBotStarted(ArenaNetworkBot bot)
    {
        (_Flow.PlayerWinsTies, _EnemyAIDinosManager.Tier) = (true, bot.Settings);
        PlayEnemyCards([bot.DrawCard(_CardsContainerAll)]);
        Meet(bot.DrawTeam(_EnemyAIDinosManager._Dinos.Length));
        EventBotInitCompleted.FastInvoke(this, bot);
        BeginBattle("Arena.Start.Bot");
    }

    /// <summary>Of a dinosaur that the player has yet to discover, only the outline shows.</summary>
    void Meet(List<ArenaManagerDinoData?> enemyRow)
    {
        _Flow.Meet(enemyRow);
        foreach (var dino in _EnemyAIDinosManager._Dinos)
            if (dino.Data is { } data && !IsDinoUnlocked(data)) dino._Body.ObfuscateSprite();
    }

    void PlayEnemyCards(IEnumerable<BattleCardSO?> cards)
    {
        foreach (var card in cards) _CardsContainerEnemy.ActivateCard(card);
        if (_CardsContainerEnemy.NumActiveCards > 0) RefreshDinos();   // some change what both sides can do
    }

    /// <summary>The stakes are paid and the team counts as beaten, so nothing is gained by running away.</summary>
    void BeginBattle(string news)
    {
        _Network.EndSearch();
        IsBattleActive = true;
        ChargeRating();
        SaveGame.File._TournamentLastChanceGems = 0;   // the player gets what they were paid for
        _CardsContainerAll.Save();
        _PlayerDinosManager.SaveAsKilled();
        MiniAchievementsSO.Count(MiniAchievementSO.eTaskType.WinFight);
        SaveGame.Save();
        QelAnalytics.Custom(news);
        EventAllNetworkPlayersReadyForBattle.FastInvoke(this);
    }

    void EvPlayerReadyToExecuteAttack(BattleSide player)
    {
        if (!IsBotActive) _Network.Players?.Local.Attack(player.Collected ?? default);
        if (_EnemyAIDinosManager.Collected is null) _EnemyAIDinosManager.SelectedDino._Marks.IconWaitingVisible = true;
    }

    /// <summary>The computer would not see it.</summary>
    void EvPlayEmoticon(int id)
    {
        if (!IsBotActive && SaveGame.File._EmoticonsEnabled) _Network.Players?.Local.PlayEmoticon(id);
    }

    void EvCardsChanged(BattleCardsContainer played)
    {
        if (played == _CardsContainerPlayer && !IsBattleActive) RefreshDinos();
    }

    void RefreshDinos()
    {
        foreach (var dino in _PlayerDinosManager._Dinos) dino.RefreshDinoData();
    }

    /// <summary>How player and team present themselves. Strangers do not learn the name and region of a child.</summary>
    ArenaNetworkDataBattleSettings Introduction()
    {
        var save = SaveGame.File;
        var mask = ParentalControl.IsUnderage && !IsFriendlyBattle ? _Flags.GetRandomFlagForBot() : null;
        return new()
        {
            _SelectedDinos = [.. Book.Team.Select(dino => dino is null ? null : ArenaNetworkDataDino.Of(dino))],
            _PlayerName = mask is null ? HerokuSessionManager.UserName : Dice.Pick(mask._BotNames),
            _SystemRegion = mask is null ? Device.Region : "",
            _PlayerRating = CurrentEloRating,
            _RandomSeed = Dice.Range(10, 1000),
            _PlayerXP = _XpSO.RealValue,
            _PlayerCurrentBattleValue = PlayerBattleValueCurrent,
            _PlayerMaxBattleValue = PlayerBattleValueMax,
            _PlayerNumCrowns = save.NumTournamentWins,
            _PlayerNumGoldenPickaxe = save.NumGoldenPickaxe,
            _PlayerTotalNumTotems = save.GetTotalNumTotems(),
            _SelectedCards = [.. _CardsContainerPlayer.GetActiveCards().Select(card => card._ID)],
            _TotemPerkExtraHealth = _PerksContainer._HP.IsActive,
            _TotemPerkExtraPower = _PerksContainer._Power.IsActive,
            _TotemPerkExtraDefense = _PerksContainer._Defense.IsActive,
        };
    }
}
