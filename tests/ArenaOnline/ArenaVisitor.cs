using static Kroxy.ArenaOnline.QelNetworkManager;

namespace Kroxy.Tests.ArenaOnline;

/// <summary>
/// Somebody who plays in the online arena without looking: chooses a team, searches, taps anyhow, and notes every exchange. It
/// obeys words and answers in texts, since nothing else can pass between two worlds.
/// </summary>
sealed class ArenaVisitor
{
    readonly List<string> m_vExchanges = [], m_vLog = [];
    string m_strResult = "", m_strSeen = "";
    bool m_bAims;

    public ArenaVisitor(SamplePark park)
    {
        park.Store();
        RodoUI.AgreementSigned = true;
        Preferences.SetInt(ParentalControl.AgeKey, 30);
        Scenes.Load(SystemScene.Name);
        MultiplayerLogManager.EventLog += m_vLog.Add;
    }

    static ArenaNetworkManager? Arena => ArenaNetworkManager.IsSingletonCreated ? ArenaNetworkManager.singleton : null;

    /// <summary>For something that the other game has to send.</summary>
    static bool IsWaiting => Arena is { } arena && (arena._Network.IsSearching || arena is
    {
        IsBattleActive: true, IsBotActive: false, _PlayerDinosManager.Collected: not null, _EnemyAIDinosManager.Collected: null,
    });

    string Stage => m_strResult != "" ? m_strResult
        : Arena is not { IsBattleActive: true } arena ? ""
        : arena.IsBotActive ? "bot"
        : arena._PlayerDinosManager._AttackUI._Marker.IsMoving ? "bar"
        : m_vExchanges.Count > 0 ? "blow" : "countdown";

    /// <summary>Twelve kinds of all levels, some special, in a park with totems.</summary>
    public static SamplePark RandomPark()
    {
        var park = new SamplePark(xp: 120, coins: 0, gems: 0);
        foreach (var species in Shared.Gameplay._Dinozaury.Take(12))
        {
            var cage = park.Cage(species._ID, 1, Dice.Range(2, 5), 6);
            cage._GoldsNo = Dice.Range(0, 4);
            if (Dice.Chance(0.3f)) park.AddSpecial(cage);
        }
        return park;
    }

    public string Obey(string word)
    {
        switch (word)
        {
            case "play": HerokuSessionManager.Init(); break;
            case "enter": Enter(); break;
            case "choose": Choose(); break;
            case "search": Search(); break;
            case "id": return LocalPlayerID;
            case "pause": App.Pause(true); break;
            case "resume": App.Pause(false); break;
            case "wake": Time.Device.Advance(TimeSpan.FromMinutes(1)); break;   // after a sleep of the whole computer
            case "grow":   // as in another version of the game
                foreach (var species in Shared.Gameplay._Dinozaury) species._ArenaHealthMultiplier *= 1.15f;
                break;
            case "aim": m_bAims = true; break;   // at the best range, which is too narrow for chance
            case "endure": Endure(); break;
            case "greet": AlertMultiplayerEmoticons.EventPlayEmoticon.FastInvoke(3); break;
            case "seen": return m_strSeen;
            case "is online": return HerokuSocketClient.Ping() ? "yes" : "";
            case "is waiting": return IsWaiting ? "yes" : "";
            case "stage": return Stage;
            case "message": return Arena!.SummaryExtraMessage;
            case "exchanges": return string.Join('\n', m_vExchanges);
            case "log": return string.Join('\n', m_vLog);
            default: (BattleType, RemoteFriendID) = (EBattleType.FRIENDLY, word); break;   // the id of a friend to meet
        }
        return "";
    }

    public void Tap()
    {
        if (Arena is not { IsBattleActive: true, _PlayerDinosManager: var side }) return;
        if (m_bAims && side._AttackUI.GetCurrentPowerRange() is { _FuryAttack: true }) side.Tap(default);
        else if (Dice.Chance(m_bAims ? 0.01f : 0.03f)) side.Tap(Dice.Chance(0.75f) ? default : ArenaHitData.EAttackType.DEFENSE);
    }

    void Enter()
    {
        Scenes.Load(Place.Multiplayer.SceneName);
        var network = Arena!._Network;   // the clock runs faster than the messages
        network._TimeOutWaitingPlayerToJoinRoom = network._TimeOutToExchangeTeams = 40;
        Follow(Arena._PlayerDinosManager, "+");
        Follow(Arena._EnemyAIDinosManager, "-");
        ArenaNetworkPlayer.EventPlayEmoticon.Listen(Arena, (_, id) => m_strSeen = $"{id}");
        EventStartFriendlyBattleFailed.Listen(Arena, (_, _, why) => m_strResult = why);
        ArenaNetworkManager.EventPlayerWon.Listen(Arena, _ => m_strResult += "won");
        ArenaNetworkManager.EventPlayerLost.Listen(Arena, _ => m_strResult += "lost");
    }

    /// <summary>One or two dinosaurs, all of them fit, and up to three cards.</summary>
    void Choose()
    {
        foreach (var dino in SaveGame.File._Cages.Values.SelectMany(cage => cage._Dinos)) dino._ArenaRebornTime = "";
        if (m_strResult != "") DialogMultiplayerSummary.EventBtnFightAgainPressed.FastInvoke();
        foreach (int place in Dice.Chance(0.8f) ? (int[])[1, 2] : [2])
            DialogDinoSelector.EventDinoSelected.FastInvoke(place, Dice.Pick(Arena!.GetAllPlayerDinos()));
        for (int card = Dice.Range(0, 4); card > 0; card--)
            Arena!._CardsContainerPlayer.ActivateCard(Dice.Pick(Arena._CardsContainerAll._Cards));
    }

    /// <summary>Keeps everybody standing until the test's event.</summary>
    static void Endure()
    {
        foreach (var dino in Arena!._PlayerDinosManager._Dinos.Concat(Arena._EnemyAIDinosManager._Dinos))
            if (dino.CanFight) dino.CurrentHealth = 100_000;
    }

    /// <summary>With a rating that is high enough to meet people.</summary>
    void Search()
    {
        (SaveGame.File._ArenaMultiplayerLostStrike, SaveGame.File._ArenaMultiplayerRating) = (0, 1000);
        m_strResult = "";
        m_vExchanges.Clear();
        m_vLog.Clear();
        ArenaNetworkButtonStartBattle.EventButtonPressed.FastInvoke();
        ArenaNetworkButtonStartBattle.EventButtonEndHiding.FastInvoke();
    }

    /// <summary>Whom each blow has hit and how hard, and what is left: the own dinosaurs are "+", the opponent's "-".</summary>
    void Follow(BattleSide side, string sign) => side.EventDinoTookDamage.Listen(
        Arena!, hit => m_vExchanges.Add($"{sign}{hit._Dino.Species._ID} by {hit._Power}: {hit._Dino.CurrentHealth}/{hit._Dino.BaseHealth}"));
}
