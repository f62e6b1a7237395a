namespace Kroxy.Street;

/// <summary>The dialogs of the gate, the booths, the bank and what grows by the way, and the events that open them.</summary>
public sealed class StreetRoutes : Component
{
    public static readonly Route TicketBooth = new("DialogTicketBooth");
    public static readonly Route DinoBank = new("DialogDinoBank");
    public static readonly Route UpgradeObject = new("DialogUpgradeObject");
    public static readonly Route SelectDecoration = new("DialogSelectDecoration");
    public static readonly Route DailyGift = new("DialogDailyGift");
}
