/*
 * Signs the player in to the outside network, keeps the id and name in the preferences, and finds
 * out which of the player's friends play the game. The friends take two trips: the network lists
 * them, then the server is asked which players own those ids, and the two answers are joined by
 * social id. Sign-in results go out through the base class's events, friends through the static
 * ones. Login has to succeed before GetFriends does anything.
 */
using System.Text.Json;
using Kroxy.Wire;

namespace Kroxy.Services;

/// <summary>The social account: it brings the player's name and those friends who also play.</summary>
public sealed class HerokuAccountFacebook() : HerokuAccount(SocialType.Facebook)
{
    const string AliasKey = "FB_Alias";

    /// <summary>The friends who play, and the player's own name.</summary>
    public static QelEvent<List<HerokuFriend>, string> EventUpdateFriendsSuccess;

    public static QelEvent EventUpdateFriendsFailed;

    static HerokuAccountFacebook? m_pAccount;

    /// <summary>
    /// Social id to name, carried from EvFriendsListed to ReadFriends, because the server's answer
    /// is matched to the network's names by id.
    /// </summary>
    Dictionary<string, string> m_vFriendsDictionary = [];

    /// <summary>The server ids of the friends that the last update found.</summary>
    public static IReadOnlyList<int> FriendsList { get; private set; } = [];

    public static bool IsPluginLoggedIn => m_pAccount?.Network.User is not null;

    public string FacebookAlias
    {
        get => Preferences.GetString(AliasKey);
        set => Preferences.SetString(AliasKey, value);
    }

    /// <summary>
    /// The stored id outlives a restart, but Network.User speaks for this run only. With an id left
    /// from an earlier run and no user yet, Login therefore still goes to the network.
    /// </summary>
    public override bool IsLoggedIn => SocialId != "" && Network.User is not null;

    public override void Login(bool silent)
    {
        if (ParentalControl.IsUnderage)
        {
            if (SocialId != "") Logout();
        }
        else if (IsLoggedIn) FireSocialLoginSuccessEvent(SocialId, FacebookAlias);
        else Network.SignIn(silent, EvSignInResult);
    }

    public override void Logout()
    {
        Network.SignOut();
        SocialId = "";
        FacebookAlias = "";
        FriendsList = [];
        // Last, so that whoever hears EventSignedOut finds the id, the name and the friends
        // already cleared.
        base.Logout();
    }

    /// <summary>Asks the network for the friends, then the server for their players.</summary>
    public void GetFriends()
    {
        if (Network.User is not null) Network.GetFriends(EvFriendsListed);
    }

    /// <summary>Asks the server whose account this is.</summary>
    public void HerokuSignIn(int herokuId) => SignInToServer("sign_in_fb", herokuId, "fb");

    protected override void OnCreated() => m_pAccount = this;

    protected override void OnDestroyed()
    {
        // A newer account may have taken the field since, and must not be cleared by the older
        // one's end.
        if (m_pAccount == this) m_pAccount = null;
        base.OnDestroyed();
    }

    void EvSignInResult(SocialUser? user)
    {
        if (user is null)
        {
            FireSocialLoginFailedEvent("FB Login cancelled");
            Logout();
            return;
        }
        // Stored before the event, since a listener may go straight on to HerokuSignIn, which
        // sends SocialId.
        SocialId = user.Id;
        FacebookAlias = user.Name;
        FireSocialLoginSuccessEvent(user.Id, user.Name);
    }

    void EvFriendsListed(IReadOnlyList<SocialUser> friends)
    {
        // ToDictionary throws on a repeated key, so repeated ids are dropped first and the first
        // name stays.
        m_vFriendsDictionary = friends.DistinctBy(friend => friend.Id).ToDictionary(friend => friend.Id, friend => friend.Name);
        var query = new AccountQuery([.. m_vFriendsDictionary.Keys], "fb");
        m_pTransporterContainer.Add(NetTransporter.SendData("fb_to_ids", Envelope.Write(query), EvFriendsMapped));
    }

    void EvFriendsMapped(TNetTransporter transporter, bool ok, string? body)
    {
        m_pTransporterContainer.Remove(transporter);
        if (!TNetTransporter.IsAccepted(ok, body) || !IsLoggedIn) return;   // signed out meanwhile: the friends are, too
        // Reached only with an accepted answer, so this failure means one that could not be read;
        // a refused answer raises neither event.
        if (ReadFriends(body) is not { } friends)
        {
            EventUpdateFriendsFailed.FastInvoke();
            return;
        }
        FriendsList = friends.ConvertAll(friend => friend._HerokuId);
        EventUpdateFriendsSuccess.FastInvoke(friends, FacebookAlias);
    }

    /// <summary>
    /// Returns null if the answer has no user list, is not valid JSON, or names an id that is null
    /// or was not among those asked about. One such entry discards the whole answer.
    /// </summary>
    List<HerokuFriend>? ReadFriends(string body)
    {
        try
        {
            return Envelope.Read<AccountOwners>(body).Users?.Select(owner => new HerokuFriend
            {
                _HerokuId = owner.Uid,
                _HerokuAlias = owner.Alias,
                _SocialId = owner.Fbid,
                _SocialType = SocialType.Facebook,
                _SocialAlias = m_vFriendsDictionary[owner.Fbid],
            }).ToList();
        }
        catch (Exception failure) when (failure is JsonException or KeyNotFoundException or ArgumentNullException)
        {
            Log.Error($"HerokuAccountFacebook -> {failure.Message}");
            return null;
        }
    }
}
