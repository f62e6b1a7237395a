namespace Kroxy.Social;

/// <summary>What lies over a friend's park: whose it is, and the way home.</summary>
public sealed class UISpectatorManager : Component
{
    public static QelEvent EventButtonBackPressed;

    public Text _PlayerName = null!, _PlayerXP = null!, _PlayerLikes = null!;

    public void OnButtonBackPressed() => EventButtonBackPressed.FastInvoke();

    protected override void OnStarted()
    {
        _PlayerName.Value = KroxySpectatorManager._FriendAlias;
        _PlayerXP.Set(SaveGame.File._XPNum);
        _PlayerLikes.SetGrouped(SaveGame.File._LikesNo);
    }
}
