namespace Kroxy.Services;

/// <summary>A button that signs in to an account and out of it, and shows which it is. Children never see one.</summary>
public abstract class SocialButton : Component
{
    public enum eSocialState { Unknown, LoggedOut, Connecting, LoggedIn }

    public SceneObject _BtnRoot = null!, _OnBtn = null!, _OffBtn = null!, _ConnectingBtn = null!;

    eSocialState m_eSocialState;

    public eSocialState SocialState
    {
        get => m_eSocialState;
        set
        {
            if (value == m_eSocialState) return;
            m_eSocialState = value;
            _OffBtn.SetActive(value == eSocialState.LoggedOut);
            _ConnectingBtn.SetActive(value == eSocialState.Connecting);
            _OnBtn.SetActive(value == eSocialState.LoggedIn);
        }
    }

    public void EvBtnPressed()
    {
        if (SocialState == eSocialState.LoggedOut) SignIn();
        else if (SocialState == eSocialState.LoggedIn) SignOut();
    }

    /// <summary>Shows the account's state and begins to follow it.</summary>
    protected abstract void Init();

    /// <summary>Stops following the account.</summary>
    protected abstract void Close();

    protected abstract void SignIn();
    protected abstract void SignOut();

    protected void Show(bool signedIn) => SocialState = signedIn ? eSocialState.LoggedIn : eSocialState.LoggedOut;

    protected override void OnCreated()
    {
        if (ParentalControl.IsUnderage) _BtnRoot.SetActive(false);
    }

    protected override void OnShown()
    {
        if (ParentalControl.IsUnderage) return;
        m_eSocialState = eSocialState.Unknown;
        Init();
    }

    protected override void OnHidden() => Close();
}
