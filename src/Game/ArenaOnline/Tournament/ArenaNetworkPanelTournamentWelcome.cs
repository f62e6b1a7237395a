/*
 * Shows the run's crowns when the player's dinos have entered, hides them when the start button is
 * pressed, and shows them again if the matchmaker is closed.
 */
namespace Kroxy.ArenaOnline;

/// <summary>Shows how far the run has come while the player gets ready for its next battle.</summary>
public sealed class ArenaNetworkPanelTournamentWelcome : Component
{
    public ObjectInOutGroup _Fader = null!;
    public ArenaNetworkDlgSummaryTournamentProgress _Crowns = null!;

    protected override void OnCreated()
    {
        // The dinos' manager is reached through the arena, so this waits for the arena's start
        // before it listens for their entrance.
        ArenaNetworkManager.EventInitOnStartCompleted.Listen(this, arena =>
            arena._PlayerDinosManager.EventAnimEnterCompleted.Listen(this, _ => ShowRun(arena)));
        ArenaNetworkButtonStartBattle.EventButtonPressed.Listen(this, _Fader.StartTransitionOut);
        DialogMultiplayerMatchMaker.EventButtonClosePressed.Listen(this, _Fader.StartTransitionIn);
    }

    void ShowRun(ArenaNetworkManager arena)
    {
        _Crowns.Init(arena.NumTournamentsBattlesWon);
        _Fader.StartTransitionIn();
    }
}
