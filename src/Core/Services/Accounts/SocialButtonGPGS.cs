/*
 * Keeps a button in step with the games account. Init draws the present state and then subscribes
 * to the sign-in events, and Close drops the same four subscriptions. A press shows Connecting,
 * and the events that follow settle the state.
 */
namespace Kroxy.Services;

/// <summary>The button of the games account, which keeps the park in the cloud.</summary>
public sealed class SocialButtonGPGS : SocialButton
{
    public void Authentificate()
    {
        SaveUtils.BeginSignIn();
        SocialState = eSocialState.Connecting;
        HerokuSessionManager.LoginToGPGS(silent: false);
    }

    protected override void Init()
    {
        ShowAccount();
        HerokuSessionManager.EventHerokuLoggedIn += ShowAccount;
        HerokuAccountGPGS.EventGPGSLoginSuccess += EvGPGSLoginSuccess;
        HerokuAccountGPGS.EventGPGSLoginFailed += EvGPGSSignedOut;
        HerokuAccountGPGS.EventGPGSSignedOut += EvGPGSSignedOut;
    }

    protected override void Close()
    {
        HerokuSessionManager.EventHerokuLoggedIn -= ShowAccount;
        HerokuAccountGPGS.EventGPGSLoginSuccess -= EvGPGSLoginSuccess;
        HerokuAccountGPGS.EventGPGSLoginFailed -= EvGPGSSignedOut;
        HerokuAccountGPGS.EventGPGSSignedOut -= EvGPGSSignedOut;
    }

    protected override void SignIn()
    {
        // Comes before Authentificate, because a report of the sign-out shows LoggedOut and would
        // otherwise replace Connecting.
        if (HerokuSessionManager.CloudEnabledPlatform) HerokuSessionManager.LogoutGPGS();
        Authentificate();
    }

    protected override void SignOut()
    {
        HerokuSessionManager.LogoutGPGS();
        Show(signedIn: false);
        SaveUtils.EndSignIn();
    }

    void ShowAccount()
    {
        // An unconfirmed sign-in keeps Connecting on show; EventHerokuLoggedIn brings another
        // look.
        if (HerokuSessionManager.IsSignInUnconfirmed) SocialState = eSocialState.Connecting;
        else Show(HerokuSessionManager.CloudEnabledPlatform);
    }

    void EvGPGSLoginSuccess(string playerId) => ShowAccount();
    void EvGPGSSignedOut() => Show(signedIn: false);
}
