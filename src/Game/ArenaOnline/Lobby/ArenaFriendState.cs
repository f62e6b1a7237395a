/*
 * Follows the challenged friend during a friendly battle and shows a sign and a text for the
 * friend's state. UpdateFriendState works out the look afresh at each change of the friends list,
 * while Await starts a new wait and brings the panel in. The panel leaves once all players are
 * ready. In other battles nothing is listened to.
 */
namespace Kroxy.ArenaOnline;

using EState = HerokuFriends.ArenaState;

/// <summary>Tells in a friendly battle how far the friend has got, until both teams are known.</summary>
public sealed class ArenaFriendState : Component
{
    /// <summary>A sign, and the id of a text with {0} for the friend's name.</summary>
    public sealed record Look(Sprite _Icon, [field: LocalizationID] string _TextID);

    public ObjectInOutGroup _Root = null!;
    public Image _Icon = null!;
    public Text _Text = null!;
    public Look _Waiting = null!, _Preparing = null!, _Ready = null!, _Disconnected = null!, _Refused = null!;

    bool m_bFriendly, m_bHasJoined;

    protected override void OnCreated()
    {
        // Kept from creation, so that start and destruction go by the same answer as the
        // listeners.
        m_bFriendly = QelNetworkManager.IsFriendlyBattle;
        if (!m_bFriendly) return;
        HerokuFriends.EventOnlineFriendsListUpdated.Listen(this, UpdateFriendState);
        ArenaNetworkManager.EventAllNetworkPlayersReadyForBattle.Listen(this, _ => _Root.StartTransitionOut());
        ArenaNetworkManager.EventBtnFightAgainPressed.Listen(this, Await);
        HerokuFriends.EventArenaStateChanged.Listen(this, state =>
        {
            if (state == EState.Battle) Await();   // a friend who had left or said no has been called anew
        });
        DialogMultiplayerSummary.EventStartShowing.Listen(this, HerokuSessionManager.FreezeArenaBattle);
    }

    protected override void OnStarted()
    {
        if (m_bFriendly) Await();
    }

    protected override void OnDestroyed()
    {
        if (m_bFriendly) HerokuSessionManager.DisconnectArena();
    }

    void Await()
    {
        // Forgotten before the update, or a friend not yet back would show as disconnected instead
        // of awaited.
        m_bHasJoined = false;
        UpdateFriendState();
        _Root.StartTransitionIn();
    }

    void UpdateFriendState()
    {
        var state = HerokuFriends.ChallengedFriendState;
        // Once set, it stays until the next Await. The states Disconnected, another, Disconnected
        // thus show first _Waiting and at the end _Disconnected, unless the friend has refused.
        m_bHasJoined |= state != EState.Disconnected;
        var look = state switch
        {
            EState.Battle => _Ready,
            EState.Disconnected when HerokuFriends.HasChallengedFriendRefused => _Refused,
            EState.Disconnected => m_bHasJoined ? _Disconnected : _Waiting,
            _ => _Preparing,
        };
        _Icon.Sprite = look._Icon;
        string name = HerokuFriends.ChallengedFriendInfo?._HerokuAlias ?? "";
        _Text.Value = LocalizationManager.singleton.Format(look._TextID, name);
    }
}
