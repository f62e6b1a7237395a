/*
 * Mirrors the sign-in state of the games account on a button and starts or ends the session on a
 * press. A press goes through HerokuSessionManager, and the answer comes back through static
 * events of HerokuAccountGPGS, which Init subscribes and Close must release. A failed login and a
 * sign-out share one handler, since both leave the button signed out.
 */
namespace Kroxy.Services;

/// <summary>The button of the games account, which keeps the park in the cloud.</summary>
public sealed class SocialButtonGPGS : SocialButton
{
    public void Authentificate()
    {
        // Set before the login starts, because SessionStart reads the flag when the server answers
        // and then announces the account's save as new cloud data.
        SaveUtils.CloudLogin = true;
        SocialState = eSocialState.Connecting;
        HerokuSessionManager.LoginToGPGS(silent: false);
    }

    protected override void Init()
    {
        Show(HerokuSessionManager.CloudEnabledPlatform);
        HerokuAccountGPGS.EventGPGSLoginSuccess += EvGPGSLoginSuccess;
        HerokuAccountGPGS.EventGPGSLoginFailed += EvGPGSSignedOut;
        HerokuAccountGPGS.EventGPGSSignedOut += EvGPGSSignedOut;
    }

    protected override void Close()
    {
        HerokuAccountGPGS.EventGPGSLoginSuccess -= EvGPGSLoginSuccess;
        HerokuAccountGPGS.EventGPGSLoginFailed -= EvGPGSSignedOut;
        HerokuAccountGPGS.EventGPGSSignedOut -= EvGPGSSignedOut;
    }

    protected override void SignIn()
    {
        if (HerokuSessionManager.CloudEnabledPlatform) HerokuSessionManager.LogoutGPGS();
        Authentificate();
    }

    protected override void SignOut()
    {
        HerokuSessionManager.LogoutGPGS();
        Show(signedIn: false);
        SaveUtils.CloudLogin = false;
    }

    void EvGPGSLoginSuccess(string playerId) => Show(signedIn: true);
    void EvGPGSSignedOut() => Show(signedIn: false);
}
