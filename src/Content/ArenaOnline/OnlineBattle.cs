/*
 * Turns a stage with two rows of dinosaurs into an online battle by creating the manager, the
 * network, the computer opponent, and the cards and perks of both sides, and linking them to each
 * other. Add expects both rows to have their dinosaurs already, because it gives each one its
 * cards as it goes through them. It then puts the parts on the flow's object and returns the
 * manager, through which the scene's other builders reach the rest.
 */
namespace Kroxy.Content;

/// <summary>All that an online battle needs and nobody sees: its rules, the search, the computer, cards and perks.</summary>
static class OnlineBattle
{
    public static void Register() => Economy.Finish<ArenaNetworkFlagsManager>(flags => flags._UnknownRegion = "flags;unknown");

    /// <summary>Makes a battle of a stage: its two rows, and the course that they follow.</summary>
    public static ArenaNetworkManager Add(BattleFlow flow, ArenaNetworkDinosManager_EnemyAI enemy)
    {
        // The cast demands that the stage's player row is an ArenaDinosManager_Player; another
        // kind throws here, before anything is linked.
        var (player, place) = ((ArenaDinosManager_Player)flow._Player, flow.Object);
        (flow._Enemy, flow._ValuesWaitForEnemy) = (enemy, false);

        // The enemy gets perk objects of its own, so that setting its values doesn't alter the
        // player's shared ones.
        var perks = new TotemPerkContainer
        {
            _HP = Twin(Shared.Perks._HP), _Power = Twin(Shared.Perks._Power), _Defense = Twin(Shared.Perks._Defense),
            _TotalNumTotems = new(),
        };
        // Two containers serve both rows, seen from opposite sides: what is local to the player's
        // dinosaurs is remote to the enemy's. If the pair weren't swapped in the second loop, the
        // enemy would play with the player's cards.
        var (own, theirs) = (new BattleCardsContainer(), new BattleCardsContainer());
        foreach (var dino in player._Dinos) (dino._LocalPlayerCardsContainer, dino._RemotePlayerCardsContainer) = (own, theirs);
        foreach (var dino in enemy._Dinos)
            (dino._LocalPlayerCardsContainer, dino._RemotePlayerCardsContainer, dino._TotemPerks) = (theirs, own, perks);

        var bot = enemy._Bot = Economy.Fill(new ArenaNetworkBot
        {
            _BotSettings = Economy.One<ArenaNetworkBotSettingsContainer>(),
            _DecorationsDatabase = Shared.Gameplay._DinosaursDecorations,
            _DressRoomXP = Economy.Named<KroxyTutorial_DigSiteCollectable>("DressRoom")._NumXPToActivate,
        });
        // Bot and manager refer to each other, so the bot is made first and gets its _Arena here,
        // while the manager takes the bot in its initializer.
        var arena = bot._Arena = new ArenaNetworkManager
        {
            _Gameplay = Shared.Gameplay,
            _TrainingnSharedData = TrainingContent.Training,
            _Flags = Economy.One<ArenaNetworkFlagsManager>(),
            _XpSO = Shared.XP,
            _Network = Economy.Fill(new QelNetworkManager { _Gameplay = Shared.Gameplay }),
            _Flow = flow,
            _PlayerDinosManager = player,
            _EnemyAIDinosManager = enemy,
            _EnenyAIBot = bot,
            _CardsContainerAll = Economy.One<BattleCardsContainer>(),
            _CardsContainerPlayer = own,
            _CardsContainerEnemy = theirs,
            _PerksContainer = Shared.Perks,
            _EnemyPerks = perks,
            _PurchasedLastChanse = Economy.Named<BoolVariable>("PurchasedLastChanse"),
            _LeagueSettings = LeagueContent.Leagues,
            _LIDOpponentLeftBattle = "ID_ONLINE_OPPONENT_LEFT",
            _LIDInternetProblem = "ID_ONLINE_NO_INTERNET",
            _LIDDisconnectedFromServer = "ID_ONLINE_DISCONNECTED",
            _LIDServerNotResponding = "ID_ONLINE_SERVER_SILENT",
            _LIDTeamRefused = "ID_ONLINE_TEAM_REFUSED",
        };
        place.Add(arena._Network);
        place.Add(bot);
        place.Add(new ArenaNetworkBotMood { _Arena = arena, _Bot = bot });
        // The manager joins the object last, when the network, the bot and its mood are already
        // there.
        return place.Add(arena);
    }

    /// <summary>
    /// A new perk with the same value, icons and description; other fields keep their defaults, so
    /// a field added to TotemPerk must be copied here if the enemy needs it.
    /// </summary>
    static TotemPerk Twin(TotemPerk perk) => new()
    {
        _Value = perk._Value, _IconActive = perk._IconActive, _IconNotActive = perk._IconNotActive,
        _LIDescription = perk._LIDescription,
    };
}
