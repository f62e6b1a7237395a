namespace Kroxy.Content;

/// <summary>The tournament: a tent in the park, and runs of battles in the online arena.</summary>
public sealed class TournamentsContent : RoomContent
{
    public override Component Routes => new TournamentRoutes();

    public static BoolVariable TournamentUnlocked => Named<BoolVariable>();

    /// <summary>In this visit of the arena the player has bought a last battle back.</summary>
    public static BoolVariable PurchasedLastChanse => Named<BoolVariable>();

    /// <summary>Where the player's crowns are counted on the screen of the arena, to which a new crown flies.</summary>
    public static Vector3Variable PlayerCrownPosition => Named<Vector3Variable>();

    public static TournamentPrizes Prizes => field ??= new()
    {
        _Rewards = PrizesContent.Rewards, _SelectedExpedtion = Economy.Named<ExpeditionSO>("tournament"),
    };

    /// <summary>A famous park with strong dinosaurs, for which the online arena and the tournament are about to open.</summary>
    public static SamplePark Champion()
    {
        var park = new SamplePark(xp: TournamentHouse.Lesson._UnlockXP, coins: 9000, gems: 70)
        {
            Save = { _BankLevel = 5, _ArenaTutorialShowed = true },
        };
        foreach (var lesson in (KroxyTutorialSO[])[OnlineArenaHouse.Lesson, TournamentHouse.Lesson])
            park.Save._TutorialCompleted.Remove($"{lesson._ID}");
        foreach (var species in (eDinoID[])[eDinoID.Dino2, eDinoID.Dino1, eDinoID.Dino8]) park.Cage(species, 1, 6, 6);
        return park;
    }

    public override void Register()
    {
        TournamentInfoLook.Register();
        TournamentSummaryLook.Register();
        Dialogs.Register<DialogTournamentReward>(dialog => RewardRevealLook.Build(dialog, "ID_TOURNAMENT_REWARD"));
        Dialogs.Sample<DialogTournamentReward>(dialog =>
            dialog.InitDialog(Prizes._Rewards.Grant(Prizes._SelectedExpedtion, filling: true)));
    }

    public override void AddToPark(KroxyParkManager park) => park.Object.Add(new TournamentDebts { _Prizes = Prizes });

    public static void House(KroxyParkCell cell, Vector2 plot) => TournamentHouse.Build(cell, plot);

    /// <summary>The crowns of the run, shown while the player chooses a team for the next battle of a tournament.</summary>
    public static ArenaNetworkPanelTournamentWelcome AddWelcome(SceneObject screen)
    {
        var panel = screen.AddPicture("TournamentWelcome", "ui;row_light").Sized(540, 136).At(Anchor.Top, 46, -166).Object;
        return panel.Add(new ArenaNetworkPanelTournamentWelcome
        {
            _Crowns = panel.AddTournamentCrowns("Crowns").Scaled(0.8f),
            _Fader = panel.AddInOut().Fades().Slides(panel, 0, 80).StartsOut(),
        });
    }
}
