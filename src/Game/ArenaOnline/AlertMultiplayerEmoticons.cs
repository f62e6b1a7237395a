namespace Kroxy.ArenaOnline;

/// <summary>The player's emoticons, to be shown to the opponent.</summary>
public sealed class AlertMultiplayerEmoticons : Component
{
    public static QelEvent<int> EventPlayEmoticon;
}
