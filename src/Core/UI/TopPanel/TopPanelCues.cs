namespace Kroxy.UI;

/// <summary>The moments at which the top panel leaves the stage to a battle or a party, and comes back.</summary>
public static class TopPanelCues
{
    static QelEvent EventSentAway, EventCalledBack;
    internal static QelEvent EventCoinsPresented, EventGemsPresented;

    /// <summary>For a feature that needs the whole screen for a while.</summary>
    public static void SendAway() => EventSentAway.FastInvoke();

    public static void CallBack() => EventCalledBack.FastInvoke();

    /// <summary>A new player learns what coins are.</summary>
    public static void PresentCoins() => EventCoinsPresented.FastInvoke();

    /// <summary>The same for gems.</summary>
    public static void PresentGems() => EventGemsPresented.FastInvoke();

    internal static void RegisterEvents(KroxyTopPanel panel)
    {
        EventSentAway.Listen(panel, Hide);
        EventCalledBack.Listen(panel, Show);

        DialogSettings.EventButtonCreditsPressed.Listen(panel, Hide);
        DialogCredits.EventButtonClosePressed.Listen(panel, Show);
        KroxyParkManager.EventHideUI.Listen(panel, _ => Hide());
        KroxyParkManager.EventShowUI.Listen(panel, _ => Show());

        void Hide() => panel.Visible = false;
        void Show() => panel.Visible = true;
    }
}
