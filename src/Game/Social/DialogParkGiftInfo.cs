namespace Kroxy.Social;

/// <summary>Tells who has left gifts in the park.</summary>
public sealed class DialogParkGiftInfo : TDialog
{
    public static QelEvent EventButtonClosePresse;
}
