namespace Kroxy.Services;

/// <summary>The button of the social account. That brings friends and never a save, so it leaves the cloud alone.</summary>
public sealed class SocialButtonFacebook : SocialButton
{
    protected override void Init()
    {
        Show(HerokuSessionManager.FacebookEnabled);
        HerokuSessionManager.EventFacebookEnabled += EvFacebookEnabled;
    }

    protected override void Close() => HerokuSessionManager.EventFacebookEnabled -= EvFacebookEnabled;

    protected override void SignIn()
    {
        if (HerokuAccountFacebook.IsPluginLoggedIn) HerokuSessionManager.LogoutFB();
        SocialState = eSocialState.Connecting;
        HerokuSessionManager.LoginToFB();
    }

    protected override void SignOut()
    {
        HerokuSessionManager.LogoutFB();
        Show(signedIn: false);
    }

    void EvFacebookEnabled(bool enabled) => Show(enabled);
}
