/*
 * Holds the routes to the tournament's six dialogs, each made from the dialog's name, so that
 * callers share one route for each; only the summary sets a Delay, of 1.
 */
namespace Kroxy.Tournaments;

/// <summary>The dialogs of the sky tournament, and the events that open them.</summary>
public sealed class TournamentRoutes : Component
{
    public static readonly Route TournamentLocked = new("DialogTournamentLocked");
    public static readonly Route TournamentInfo = new("DialogTournamentInfo");
    public static readonly Route TournamentExit = new("DialogTournamentExit");
    public static readonly Route TournamentLastChance = new("DialogTournamentLastChance");
    public static readonly Route TournamentReward = new("DialogTournamentReward");
    public static readonly Route TournamentSummary = new("DialogTournamentSummary") { Delay = 1 };
}
