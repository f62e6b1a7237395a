using static Kroxy.Services.HerokuSessionManager;

namespace Kroxy.Services;

/// <summary>Works out who is playing: a new player, the known one, or the owner of the account that has just signed in.</summary>
sealed class SessionStart
{
    readonly HerokuAccountGPGS m_coAccountGPGS;
    readonly PlayerCreation m_coCreation;
    readonly PlayerIdCheck m_coIdCheck;
    readonly RequestRepeater m_coSignIn;
    Action? m_pWhenConfirmed;

    public SessionStart(HerokuAccountGPGS account, PlayerCreation creation, PlayerIdCheck idCheck)
    {
        (m_coAccountGPGS, m_coCreation, m_coIdCheck) = (account, creation, idCheck);
        m_coSignIn = account.Object.Add(new RequestRepeater(AskWhoseAccount));
        account.EventSocialLoginSuccess += EvAccountSignedIn;
        account.EventSocialLoginFailed += static _ => SaveUtils.EndSignIn();   // or nothing would be uploaded any more
        account.EventSignedOut += EvSignedOut;
        account.EventHerokuLoginSuccess += EvHerokuLoginSuccess;
        idCheck.EventChecked += EvIdChecked;
    }

    /// <summary>The account is signed in, but the server has yet to say whose it is: the id may still be another's.</summary>
    public bool IsUnconfirmed => m_coSignIn.IsPending;

    /// <summary>The session starts at once; what the server has to say may start it again.</summary>
    public void Begin()
    {
        if (CloudLoggedIn) DownloadSave(EvICloudInitialized);
        else if (HerokuId == 0) m_coCreation.Start();
        FireEventSessionStarted();
    }

    public void WhenConfirmed(Action action)
    {
        if (IsUnconfirmed) m_pWhenConfirmed += action;
        else action();
    }

    static bool HoldsAPark(HerokuSave save) => save is { _HerokuId: > 0, _CloudSave.Length: > 0 };

    void AskWhoseAccount()
    {
        if (m_coIdCheck.HasPassed) m_coAccountGPGS.HerokuSignIn(HerokuId);
    }

    void EvIdChecked(bool dropped)
    {
        if (IsUnconfirmed || (dropped && CloudLoggedIn)) m_coSignIn.Begin();
        else if (dropped) m_coCreation.Start();
        StartSocket();
    }

    void EvSignedOut()
    {
        m_coSignIn.Done();
        m_pWhenConfirmed = null;
    }

    void EvHerokuLoginSuccess(int id, HerokuSave save)
    {
        if (id < 1)
        {
            SaveUtils.EndSignIn();
            FireEventSessionStarted();
            return;
        }

        bool broughtNews = SaveUtils.CloudLogin || (HoldsAPark(save) && save._HerokuId != HerokuId);
        if (id != HerokuId) SaveUtils.ForgetCloud();   // what was seen was another player's
        HerokuId = id;
        m_coSignIn.Done();
        if (broughtNews)
        {
            FireEventCloudDataChanged(id, save);
            SaveUtils.EndSignIn();
            StartSocket();
        }
        else FireEventSessionStarted();
        FireEventHerokuLoggedIn();
        var waiting = m_pWhenConfirmed;
        m_pWhenConfirmed = null;
        waiting?.Invoke();
    }

    void EvAccountSignedIn(string socialId, string alias)
    {
        SaveUtils.ForgetCloud();
        m_coSignIn.Begin();
        if (!IsInternetConnection) FireEventSessionStarted();
    }

    void EvICloudInitialized(HerokuSave? save)
    {
        if (save is null || !HoldsAPark(save))
        {
            if (HerokuId == 0) m_coCreation.Start();
            FireEventSessionStarted();
            return;
        }

        m_coCreation.Stop();
        if (save._HerokuId == HerokuId)
        {
            EvHerokuLoginSuccess(save._HerokuId, save);
            return;
        }
        SaveUtils.BeginConflict();
        FireEventCloudDataChanged(HerokuId, save);
    }
}
