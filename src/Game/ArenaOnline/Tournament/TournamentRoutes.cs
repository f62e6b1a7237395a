/*
 * Connects presses in the park, results from the arena network and buttons of the tournament's own
 * dialogs to the routes below, all in OnCreated. A press on the park cell opens either the info
 * dialog or one of three refusals; joining from the info dialog leaves through the fader with a
 * tournament ticket. Wins and losses come back through EvBattleOver, which opens the summary, and
 * from there the last chance can follow.
 */
namespace Kroxy.ArenaOnline;

/// <summary>The dialogs of the tournament, and the events that open them.</summary>
public sealed class TournamentRoutes : Component
{
    public static readonly Route TournamentLocked = new("DialogTournamentLocked");
    public static readonly Route TournamentInfo = new("DialogTournamentInfo");
    public static readonly Route TournamentExit = new("DialogTournamentExit");
    public static readonly Route TournamentLastChance = new("DialogTournamentLastChance");
    public static readonly Route TournamentReward = new("DialogTournamentReward");
    public static readonly Route TournamentSummary = new("DialogTournamentSummary") { Delay = 1 };

    protected override void OnCreated()
    {
        KroxyParkCellObject_ArenaTournament.EventPressed.Listen(this, TournamentInfo.Open);
        // The route's name differs from the type given to Open: DialogTournamentLocked is handled
        // as a DialogMultiplayerLocked. All three refusals share it, and only the Init call tells
        // them apart.
        KroxyParkCellObject_ArenaTournament.EventPressedLocked.Listen(this,
            () => TournamentLocked.Open<DialogMultiplayerLocked>(it => it.InitDialogLocked()));
        KroxyParkCellObject_ArenaTournament.EventPressedNeedUpdate.Listen(this,
            () => TournamentLocked.Open<DialogMultiplayerLocked>(it => it.InitDialogNeedUpdate()));
        KroxyParkCellObject_ArenaTournament.EventPressedUnderMaintnance.Listen(this,
            () => TournamentLocked.Open<DialogMultiplayerLocked>(it => it.InitDialogUnderMaintenance()));
        DialogTournamentInfo.EventButtonJoinPressed.Listen(this,
            () => KroxyParkFader.GoTo(Place.Multiplayer, luggage: new BattleTicket(EBattleType.TOURNAMENT)));

        ArenaNetworkButtonBackToPark.EventButtonPressedNeedConfirm.Listen(this, TournamentExit.Open);
        ArenaNetworkManager.EventPlayerWon.Listen(this, arena => EvBattleOver(arena, won: true));
        ArenaNetworkManager.EventPlayerLost.Listen(this, arena => EvBattleOver(arena, won: false));
        DialogTournamentSummary.EventLastChance.Listen(this, TournamentLastChance.Open);
        TournamentPrizes.EventPaid.Listen(this,
            rewards => TournamentReward.Open<DialogTournamentReward>(it => it.InitDialog(rewards)));
    }

    static void EvBattleOver(ArenaNetworkManager arena, bool won)
    {
        // The won and lost events are not tied to tournaments, so without this check other battles
        // would open the tournament summary too.
        if (!QelNetworkManager.IsTournamentBattle) return;
        TournamentSummary.Open<DialogTournamentSummary>(it => it.InitDialog(arena, won));
    }
}
