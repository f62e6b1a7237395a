namespace Kroxy.ArenaOnline;

/// <summary>The dialogs of battles against other players, and the events that open them.</summary>
public sealed class ArenaOnlineRoutes : Component
{
    public static readonly Route MultiplayerLocked = new("DialogMultiplayerLocked");
    public static readonly Route MultiplayerMatchMaker = new("DialogMultiplayerMatchMaker");
    public static readonly Route MultiplayerSummary = new("DialogMultiplayerSummary") { Delay = 1 };

    protected override void OnCreated() =>
        DialogSelectBattleArena.EventButtonGoToMultiplayerPressed.Listen(this, () => KroxyParkFader.GoTo(Place.Multiplayer));
}
