namespace Kroxy.ArenaOnline;

/// <summary>The search for an opponent.</summary>
public sealed class DialogMultiplayerMatchMaker : TDialog
{
    public static QelEvent EventButtonClosePressed;
}
