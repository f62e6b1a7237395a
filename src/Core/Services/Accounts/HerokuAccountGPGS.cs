namespace Kroxy.Services;

/// <summary>The games account. While it is signed in, the park is kept in the cloud.</summary>
public sealed class HerokuAccountGPGS() : HerokuAccount(SocialType.GPGS)
{
    const string EnabledKey = "GPGS_Enabled";

    public static QelEvent<string> EventGPGSLoginSuccess;
    public static QelEvent EventGPGSLoginFailed;
    public static QelEvent EventGPGSSignedOut;

    static bool m_bEnabled;

    /// <summary>Whether a silent sign-in is worth trying: not after a failure or a sign-out.</summary>
    public static bool IsEnabled
    {
        get => m_bEnabled;
        set
        {
            if (m_bEnabled == value) return;
            m_bEnabled = value;
            Preferences.SetInt(EnabledKey, value ? 1 : 0);
        }
    }

    public bool IsInitialized { get; private set; }

    public override bool IsLoggedIn => Network.User is not null;

    public void Init()
    {
        m_bEnabled = Preferences.GetInt(EnabledKey, 1) != 0;
        IsInitialized = true;
    }

    public override void Login(bool silent)
    {
        if (!IsInitialized) Init();
        if (!silent || IsEnabled) Network.SignIn(silent, EvAuthenticated);
    }

    public override void Logout()
    {
        Network.SignOut();   // first, so that whoever listens finds the account signed out
        base.Logout();
        IsEnabled = false;
        EventGPGSSignedOut.FastInvoke();
    }

    /// <summary>Asks the server whose account this is.</summary>
    public void HerokuSignIn(int herokuId)
    {
        if (SocialId != "") SignInToServer("sign_in_social", herokuId, "gpgs");
    }

    protected override void OnCreated()
    {
        ParentalControl.EventParentalControlChanged += EvParentalControlChanged;
        if (!ParentalControl.IsUnderage) Init();
    }

    protected override void OnDestroyed()
    {
        ParentalControl.EventParentalControlChanged -= EvParentalControlChanged;
        base.OnDestroyed();
    }

    void EvAuthenticated(SocialUser? user)
    {
        IsEnabled = user is not null;
        SocialId = user?.Id ?? "";
        if (user is null)
        {
            FireSocialLoginFailedEvent("");
            EventGPGSLoginFailed.FastInvoke();
            return;
        }
        FireSocialLoginSuccessEvent(user.Id, "");
        EventGPGSLoginSuccess.FastInvoke(user.Id);
    }

    void EvParentalControlChanged(bool underage)
    {
        if (underage && IsLoggedIn) Logout();
    }
}
