namespace Kroxy.ArenaOnline;

/// <summary>The dialogs of battles against other players, and tournaments, and the events that open them.</summary>
public sealed class ArenaOnlineRoutes : Component
{
    public static readonly Route MultiplayerLocked = new("DialogMultiplayerLocked");
    public static readonly Route MultiplayerMatchMaker = new("DialogMultiplayerMatchMaker");
    public static readonly Route MultiplayerLeague = new("DialogMultiplayerLeague");
    public static readonly Route MultiplayerSummary = new("DialogMultiplayerSummary") { Delay = 1 };
    public static readonly Route TournamentLocked = new("DialogTournamentLocked");
    public static readonly Route TournamentInfo = new("DialogTournamentInfo");
    public static readonly Route TournamentExit = new("DialogTournamentExit");
    public static readonly Route TournamentLastChance = new("DialogTournamentLastChance");
    public static readonly Route TournamentReward = new("DialogTournamentReward");
    public static readonly Route TournamentSummary = new("DialogTournamentSummary") { Delay = 1 };

    protected override void OnCreated() =>
        DialogSelectBattleArena.EventButtonGoToMultiplayerPressed.Listen(this, () => KroxyParkFader.GoTo(Place.Multiplayer));
}
