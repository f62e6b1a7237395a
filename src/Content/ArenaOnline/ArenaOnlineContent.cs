/*
 * Enters the online arena's dialogs, scene and battle rules in the game's registers, and passes
 * the building of its house on to OnlineArenaHouse.
 */
namespace Kroxy.Content;

/// <summary>Battles against other players.</summary>
public sealed class ArenaOnlineContent : RoomContent
{
    public static BoolVariable MultiplayerUnlocked => Named<BoolVariable>();

    public override Component Routes => new ArenaOnlineRoutes();

    public override void Register()
    {
        OnlineBattle.Register();
        OnlineArenaScene.Register();
        // The XP is read right here, not when the dialog opens, so the tutorials must be loaded
        // before Register runs.
        LockedPlaceLook.Register("DialogMultiplayerLocked", "buildings;online-arena", "ID_ONLINE_LOCKED",
            OnlineArenaHouse.Lesson._UnlockXP);
        MatchMakerLook.Register();
        OnlineSummaryLook.Register();
    }

    public static void House(KroxyParkCell cell, Vector2 plot) => OnlineArenaHouse.Build(cell, plot);
}
