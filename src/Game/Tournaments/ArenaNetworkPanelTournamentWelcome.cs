/*
 * Listens to the arena's events in a tournament battle, draws the crowns won so far, and fades out
 * or in as the player starts the battle, closes the matchmaker or fights again.
 */
namespace Kroxy.Tournaments;

/// <summary>Shows how far the run has come while the player gets ready for its next battle.</summary>
public sealed class ArenaNetworkPanelTournamentWelcome : Component
{
    public ObjectInOutGroup _Fader = null!;
    public ArenaNetworkDlgSummaryTournamentProgress _Crowns = null!;

    static ArenaNetworkManager Arena => ArenaNetworkManager.singleton;

    protected override void OnCreated()
    {
        if (!QelNetworkManager.IsTournamentBattle) return;
        ArenaNetworkManager.EventInitOnStartCompleted.Listen(this, _ => ShowRun());
        ArenaNetworkButtonStartBattle.EventButtonPressed.Listen(this, _Fader.StartTransitionOut);
        DialogMultiplayerMatchMaker.EventButtonClosePressed.Listen(this, _Fader.StartTransitionIn);
        // The count of wins is read only in ShowRun, so it is drawn anew before the panel comes
        // back.
        ArenaNetworkManager.EventBtnFightAgainPressed.Listen(this, () =>
        {
            ShowRun();
            _Fader.StartTransitionIn();
        });
    }

    void ShowRun() => _Crowns.Init(Arena.NumTournamentsBattlesWon);
}
