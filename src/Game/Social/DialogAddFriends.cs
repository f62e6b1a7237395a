namespace Kroxy.Social;

/// <summary>Finds a player by their Dino ID.</summary>
public sealed class DialogAddFriends : TDialog
{
    public static QelEvent EventButtonClosePressed;
}
