/*
 * Leads a battle against the computer from entering the arena to the reward. SingletonStart
 * settles the arena, and InitArena reads the team, picks the bot tier and draws the opponents
 * before the flow enters. The start button marks the team as beaten and saves; when the flow
 * reports a winner, the result is written, Win or Lose raises its event, and the game is saved
 * again. From the summary the player fights again through InitArena or returns to the park. The
 * rank, the saved arena index and the stored seed decide who is met and what is paid.
 */
namespace Kroxy.Arena;

/// <summary>Battles against the computer: who takes part, what a start costs, and what comes of a win or a loss.</summary>
public sealed class ArenaManager : TSingleton<ArenaManager>
{
    /// <summary>
    /// The stored number from which the opponents are drawn. It is replaced after a win, so leaving
    /// and coming back does not change them.
    /// </summary>
    public const string SeedKey = "ArenaSeed";

    public static QelEvent<ArenaManager> EventStartBattle, EventPlayerWon, EventPlayerLost;

    public GameplaySO _Gameplay = null!;
    public TrainingCampManagerSharedData _TrainingnSharedData = null!;
    public ArenaBattleSettingsContainer _BattleSettings = null!;
    public ArenaNetworkBotSettingsContainer _BotSettings = null!;

    /// <summary>All wins so far, in all arenas.</summary>
    public CurrencyVariable _PlayerRank = null!;

    public BattleFlow _Flow = null!;
    public ArenaDinosManager_Player _PlayerDinosManager = null!;
    public ArenaDinosManager_EnemyAI _EnemyAIDinosManager = null!;

    /// <summary>The pictures that show the arena's backdrop.</summary>
    public Panorama[] _Backdrops = [];

    /// <summary>
    /// Built on first use, so both assets must be assigned by then.
    /// </summary>
    public TeamBook Book => field ??= new(_Gameplay, _TrainingnSharedData);
    public ArenaBattleSettings SelectedBattleSettings => _BattleSettings._Items[ArenaIndex];
    public int ArenaNumBattles => SelectedBattleSettings._NumWinsToComplete;
    /// <summary>
    /// With arenas of 5 and 10 wins and a rank of 8, the second arena has 8 - 5 = 3 wins, while the
    /// first is held at its full 5. A rank below the arena's base gives 0.
    /// </summary>
    public int PlayerNumBattlesWon =>
        Math.Clamp(_PlayerRank.RealValue - _BattleSettings.GetBaseRank(ArenaIndex), 0, ArenaNumBattles);
    public bool IsArenaCompleted => SelectedBattleSettings.IsArenaCompleted(PlayerNumBattlesWon);
    /// <summary>
    /// Depends on the wins already counted: with 100 coins and 20 extra, 0 or 1 wins pay 100 and 3
    /// wins pay 140.
    /// </summary>
    public int RewardForBattle => SelectedBattleSettings.GetRewardForBattle(PlayerNumBattlesWon);
    public int RewardForArenaCompleted => SelectedBattleSettings.GetRewardForArenaCompleted();
    public int BotRank => SelectedBattleSettings.GetBotRank(PlayerNumBattlesWon);

    /// <summary>The save keeps where the player fought last.</summary>
    int ArenaIndex => Math.Clamp(SaveGame.File._ArenaSelectedSettingsIndex, 0, _BattleSettings.Count - 1);

    /// <summary>Of the battle just over.</summary>
    public ArenaResult ResultOf(bool won) => new(SelectedBattleSettings, PlayerNumBattlesWon, won);

    public List<ArenaManagerDinoData> GetAllPlayerDinos() => Book.All;
    public List<ArenaManagerDinoData?> GetAllSelectedPlayerDinos() => Book.Team;

    /// <summary>For the makers: the team's next blow decides.</summary>
    public void ForceWin() => _PlayerDinosManager.ForceWin();

    /// <summary>For the makers: the result of a loss, without a fight.</summary>
    public void ForceLost() => _Flow.End(winner: _EnemyAIDinosManager);

    protected override void OnCreated()
    {
        base.OnCreated();
        // A second instance must not listen, or each press and each result would be handled twice.
        if (!IsSingleton) return;
        DialogDinoSelector.EventDinoSelected.Listen(this, EvPlayerDinoSelected);
        ArenaButtonStartBattle.EventButtonPressed.Listen(this, EvButtonStartBattlePressed);
        ArenaButtonStartBattle.EventStartBattle.Listen(this, _Flow.StartBattle);
        ArenaStartBattleCounter.EventCountingCompleted.Listen(this, _Flow.Fight);
        _PlayerDinosManager.EventDinoKilled.Listen(this, _ => SaveGame.Save());
        _Flow.EventBattleCompleted.Listen(this, EvBattleCompleted);
        DialogArenaSummary.EventBtnFightAgainPressed.Listen(this, EvBtnFightAgainPressed);
        DialogArenaSummary.EventBtnBackToSaurvalePressed.Listen(this, won => ReturnToPark(afterReward: won));
        ArenaButtonBackToPark.EventButtonPressed.Listen(this, () => ReturnToPark(afterReward: false));
    }

    protected override void SingletonStart()
    {
        // Without luggage the saved index stands. An arena that is not in the list gives -1, which
        // ArenaIndex raises to 0.
        if (KroxyParkFader.Unpack<ArenaBattleSettings>() is { } chosen)
            SaveGame.File._ArenaSelectedSettingsIndex = Array.IndexOf(_BattleSettings._Items, chosen);
        var arena = SelectedBattleSettings;
        foreach (var backdrop in _Backdrops) (backdrop.Sprite, backdrop.Color) = (arena.LoadMiniature(), arena._BattleArenaColor);
        InitArena();
        // During a fade, entering waits until the fader has opened; otherwise nothing would call
        // back, so it happens at once.
        if (KroxyParkFader.Underway is null) _Flow.EnterArena();
        else KroxyParkFader.WhenOpened(this, Place.Park, Place.Arena, _Flow.EnterArena);
    }

    static void DrawSeed() => Preferences.SetInt(SeedKey, Dice.Range(100, 10_000));

    void InitArena(bool again = false)
    {
        // Drawn only if none is stored, which keeps the opponents across restarts.
        if (!Preferences.Has(SeedKey)) DrawSeed();
        if (again) Book.ReadAgain();
        else Book.Read(_PlayerDinosManager._Dinos.Length);
        // The tier follows the wins in this arena, so it is chosen anew for each return match.
        _EnemyAIDinosManager.Tier = _BotSettings.GetSettingsForRating(BotRank);
        _Flow.Prepare(Book.Team, SelectedBattleSettings.DrawRow(Preferences.GetInt(SeedKey), _EnemyAIDinosManager._Dinos.Length));
    }

    void EvPlayerDinoSelected(int place, ArenaManagerDinoData dino) => Book.Choose(place, dino, _PlayerDinosManager);

    /// <summary>The team counts as beaten until it has won, so nothing is gained by running away.</summary>
    void EvButtonStartBattlePressed()
    {
        MiniAchievementsSO.Count(MiniAchievementSO.eTaskType.WinFight);
        _PlayerDinosManager.StartBattle();
        _EnemyAIDinosManager.StartBattle();
        _PlayerDinosManager.SaveAsKilled();
        EventStartBattle.FastInvoke(this);
        // Comes after SaveAsKilled, so that a game closed in mid-battle finds the team beaten in
        // its save.
        SaveGame.Save();
    }

    void EvBattleCompleted(BattleSide winner)
    {
        bool won = winner == _PlayerDinosManager;
        // Replaces the marks set at the start, before Win or Lose raises events and before the
        // save below.
        _PlayerDinosManager.SaveResult(won);
        if (won) Win();
        else Lose();
        SaveGame.Save();
    }

    void Win()
    {
        // Must come first: ResultOf and the listeners of EventPlayerWon read PlayerNumBattlesWon,
        // which would otherwise lack this win. In an arena of 5 with 4 won, this makes it 5 and so
        // completed.
        _PlayerRank.Add(1, 1);
        // The next InitArena draws other opponents from this.
        DrawSeed();
        var result = ResultOf(won: true);
        if (result.IsArenaCompleted) DialogSelectBattleArena.IsJustUnlocked = true;
        ArenaPrize.Promise(result.Coins, result.Gems);
        EventPlayerWon.FastInvoke(this);
    }

    /// <summary>The seed stays: the same opponents wait for a return match.</summary>
    void Lose()
    {
        SaveGame.File._ArenaMultiplayerLostStrike++;
        EventPlayerLost.FastInvoke(this);
    }

    void EvBtnFightAgainPressed()
    {
        // Preparation must precede entering, since it gives the flow the team and the opponents.
        InitArena(again: true);
        _Flow.EnterArena();
    }

    void ReturnToPark(bool afterReward)
    {
        SaveGame.Save();
        StartRoutine(KroxyParkFader.GoAfterDialogs(this, Place.Park, paid: afterReward));
    }
}
