namespace Kroxy.DigSite;

/// <summary>Asks whether the digging is over.</summary>
public sealed class DialogDigSiteExit : TDialog
{
    public static QelEvent EventButtonReturnToParkPressed;
}
