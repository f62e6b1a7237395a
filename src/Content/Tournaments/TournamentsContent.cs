namespace Kroxy.Content;

/// <summary>The tournament: a tent in the park, and runs of battles in the online arena.</summary>
public sealed class TournamentsContent : RoomContent
{
    public override Component Routes => new TournamentRoutes();

    /// <summary>In this visit of the arena the player has bought a last battle back.</summary>
    public static BoolVariable PurchasedLastChanse => Named<BoolVariable>();

    /// <summary>Where the player's crowns are counted on the screen of the arena, to which a new crown flies.</summary>
    public static Vector3Variable PlayerCrownPosition => Named<Vector3Variable>();

    public static void House(KroxyParkCell cell, Vector2 plot)
    {
        cell.Thing("buildings;tournament", plot.X, plot.Y, scale: 0.78f).OpeningLater();
        Houses.Board(Cells.Spot(cell.Object, "TournamentSign", plot.X, plot.Y - 0.32f), "ID_SIGN_TOURNAMENT", 0, 0);
    }

    /// <summary>The crowns of the run, shown while the player chooses a team for the next battle of a tournament.</summary>
    public static ArenaNetworkPanelTournamentWelcome AddWelcome(SceneObject screen)
    {
        var panel = screen.AddPicture("TournamentWelcome", "ui;row_dark").Sized(660, 170).At(Anchor.Top, 0, -250).Object;
        return panel.Add(new ArenaNetworkPanelTournamentWelcome
        {
            _Crowns = panel.AddTournamentCrowns("Crowns"), _Fader = panel.AddInOut().Fades().Slides(panel, 0, 80).StartsOut(),
        });
    }
}
