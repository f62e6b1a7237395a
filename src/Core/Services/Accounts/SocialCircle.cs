using Kroxy.Wire;
using static Kroxy.Services.HerokuSessionManager;

namespace Kroxy.Services;

/// <summary>
/// Turns the social account into friends on the presence channel: tells the server whose account it is, asks which of
/// its friends play, and names those to the channel. A sign-out, or an age that is too low, undoes it all.
/// </summary>
sealed class SocialCircle(HerokuAccountFacebook account) : Component
{
    // Stored, so that a sign-out without a server is made up for even after a restart.
    const string UntieKey = "FB_Untie";

    readonly NetTransporterContainer m_pRequests = new();

    RequestRepeater m_pUntying = null!;

    protected override void OnCreated()
    {
        m_pUntying = Object.Add(new RequestRepeater(Untie));
        account.EventSocialLoginSuccess += (_, _) => Introduce();
        account.EventHerokuLoginSuccess += static (_, _) => GetFriendsFB();
        account.EventSignedOut += EvSignedOut;
        HerokuAccountFacebook.EventUpdateFriendsSuccess.Listen(this, static (_, _) => GetHerokuFriends());
        HerokuFriends.EventNamed.Listen(this, EvNamed);
        HerokuSocketClient.EventSocketStateChanged += EvSocketStateChanged;
        ParentalControl.EventParentalControlChanged += EvParentalControlChanged;
        if (Preferences.Has(UntieKey)) m_pUntying.Begin();
    }

    protected override void OnDestroyed()
    {
        HerokuSocketClient.EventSocketStateChanged -= EvSocketStateChanged;
        ParentalControl.EventParentalControlChanged -= EvParentalControlChanged;
        m_pRequests.OnDestroyed();
    }

    void EvSocketStateChanged(bool opened)
    {
        if (opened && m_pUntying.IsPending) Untie();
        Introduce();
    }

    /// <summary>It may be a newcomer, whom the player could not name yet.</summary>
    void EvNamed()
    {
        if (account.IsLoggedIn) GetFriendsFB();
    }

    void EvParentalControlChanged(bool underage)
    {
        if (underage && account.SocialId != "") account.Logout();
    }

    void EvSignedOut()
    {
        Preferences.SetInt(UntieKey, 1);
        m_pUntying.Begin();
        GetHerokuFriends();
    }

    void Untie()
    {
        if (IsIdChecked)
            m_pRequests.Add(NetTransporter.SendData("sign_out_fb", Envelope.Write(new PlayerId(HerokuId)), EvUntied));
    }

    void EvUntied(TNetTransporter request, bool ok, string? body)
    {
        m_pRequests.Remove(request);
        if (!TNetTransporter.IsAccepted(ok, body)) return;
        Preferences.Delete(UntieKey);
        m_pUntying.Done();
        Introduce();
    }

    /// <summary>Whichever comes last: the sign-in, the channel (which needs the player's id), or the end of an untying.</summary>
    void Introduce()
    {
        if (account.IsLoggedIn && HerokuSocketClient.IsConnected && !m_pUntying.IsPending) account.HerokuSignIn(HerokuId);
    }
}
