namespace Kroxy.Tutorials;

/// <summary>Has the ticket booth built.</summary>
public sealed class KroxyTutorial_TicketBooth : KroxyTutorialSO
{
    public QelEvent EventShowcaseTicketBooth;
}
