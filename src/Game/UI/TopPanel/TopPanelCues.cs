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

        Quiz.EventStarted.Listen(panel, Hide);
        CorrectLevelManager.EventMinigameCompleted.Listen(panel, (_, _) => Show());
        CorrectDinoManager.EventMinigameCompleted.Listen(panel, (_, _) => Show());
        CorrectDinoShadowManager.EventMinigameCompleted.Listen(panel, _ => Show());
        CorrectDinoShadowManager.EventMinigameFailed.Listen(panel, _ => Show());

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
