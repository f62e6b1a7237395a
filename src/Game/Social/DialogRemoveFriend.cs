namespace Kroxy.Social;

/// <summary>Asks whether a friendship is really over.</summary>
public sealed class DialogRemoveFriend : TDialog
{
    /// <summary>The dialog has gone; the flag says whether the friendship has, too.</summary>
    public static QelEvent<bool> EventDialogClosed;
}
