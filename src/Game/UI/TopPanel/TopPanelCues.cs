namespace Kroxy.UI;

/// <summary>The moments at which the top panel leaves the stage to a battle, a quiz or a party, and comes back.</summary>
static class TopPanelCues
{
    public static void RegisterEvents(KroxyTopPanel panel)
    {
        ArenaManager.EventStartBattle.Listen(panel, _ => Hide());
        ArenaManager.EventPlayerWon.Listen(panel, _ => Show());
        ArenaManager.EventPlayerLost.Listen(panel, _ => Show());

        ArenaNetworkButtonStartBattle.EventButtonPressed.Listen(panel, Hide);
        DialogMultiplayerMatchMaker.EventButtonClosePressed.Listen(panel, Show);
        ArenaNetworkManager.EventPlayerLost.Listen(panel, _ => Show());
        ArenaNetworkManager.EventPlayerWon.Listen(panel, EvMultiplayerBattleWon);

        CorrectLevelButtonStart.EventButtonPressed.Listen(panel, Hide);
        CorrectLevelManager.EventMinigameCompleted.Listen(panel, Show);
        CorrectDinoButtonStart.EventButtonPressed.Listen(panel, Hide);
        CorrectDinoManager.EventMinigameCompleted.Listen(panel, Show);
        CorrectDinoShadowButtonStart.EventButtonPressed.Listen(panel, Hide);
        CorrectDinoShadowManager.EventMinigameCompleted.Listen(panel, Show);

        DialogSettings.EventButtonCreditsPressed.Listen(panel, Hide);
        DialogCredits.EventButtonClosePressed.Listen(panel, Show);
        KroxyParkManager.EventHideUI.Listen(panel, _ => Hide());
        KroxyParkManager.EventShowUI.Listen(panel, _ => Show());
        KroxyParkCell_RaveParty.EventStartParty.Listen(panel, _ => Hide());
        KroxyParkCell_RaveParty.EventStopParty.Listen(panel, (_, _) => Show());

        void Hide() => panel.Visible = false;
        void Show() => panel.Visible = true;

        // In a tournament the next battle follows at once.
        void EvMultiplayerBattleWon(ArenaNetworkManager arena)
        {
            if (!QelNetworkManager.IsTournamentBattle || arena.IsTournamentCompleted) Show();
        }
    }
}
