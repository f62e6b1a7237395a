using static Kroxy.Services.HerokuSessionManager;

namespace Kroxy.Services;

/// <summary>
/// Turns the social account into friends on the presence channel: tells the server whose account it is, asks which of
/// its friends play, and names those to the channel.
/// </summary>
sealed class SocialCircle(HerokuAccountFacebook account) : Component
{
    protected override void OnCreated()
    {
        account.EventSocialLoginSuccess += (_, _) => Introduce();
        account.EventHerokuLoginSuccess += static (_, _) => GetFriendsFB();
        account.EventSignedOut += GetHerokuFriends;
        HerokuAccountFacebook.EventUpdateFriendsSuccess.Listen(this, static (_, _) => GetHerokuFriends());
        HerokuSocketClient.EventSocketStateChanged += EvSocketStateChanged;
    }

    protected override void OnDestroyed() => HerokuSocketClient.EventSocketStateChanged -= EvSocketStateChanged;

    void EvSocketStateChanged(bool opened) => Introduce();

    /// <summary>Whichever comes second, the sign-in or the channel: by then the player has an id.</summary>
    void Introduce()
    {
        if (account.IsLoggedIn && HerokuSocketClient.IsConnected) account.HerokuSignIn(HerokuId);
    }
}
