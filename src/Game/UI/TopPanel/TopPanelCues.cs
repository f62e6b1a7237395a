namespace Kroxy.UI;

/// <summary>The moments at which the top panel leaves the stage to a battle or a party, and comes back.</summary>
static class TopPanelCues
{
    static QelEvent EventSentAway, EventCalledBack;

    /// <summary>For a feature that needs the whole screen for a while.</summary>
    public static void SendAway() => EventSentAway.FastInvoke();

    public static void CallBack() => EventCalledBack.FastInvoke();

    public static void RegisterEvents(KroxyTopPanel panel)
    {
        EventSentAway.Listen(panel, Hide);
        EventCalledBack.Listen(panel, Show);

        ArenaManager.EventStartBattle.Listen(panel, _ => Hide());
        ArenaManager.EventPlayerWon.Listen(panel, _ => Show());
        ArenaManager.EventPlayerLost.Listen(panel, _ => Show());

        ArenaNetworkButtonStartBattle.EventButtonPressed.Listen(panel, Hide);
        DialogMultiplayerMatchMaker.EventButtonClosePressed.Listen(panel, Show);
        ArenaNetworkManager.EventPlayerLost.Listen(panel, _ => Show());
        ArenaNetworkManager.EventPlayerWon.Listen(panel, EvMultiplayerBattleWon);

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
