using static Kroxy.Services.HerokuSessionManager;

namespace Kroxy.Services;

/// <summary>Works out who is playing: a new player, the known one, or the owner of the account that has just signed in.</summary>
sealed class SessionStart
{
    readonly HerokuAccountGPGS m_coAccountGPGS;
    readonly PlayerCreation m_coCreation;

    /// <summary>The account is signed in, but the server has yet to say whose it is.</summary>
    bool m_bUnconfirmed;

    public SessionStart(HerokuAccountGPGS account, PlayerCreation creation)
    {
        (m_coAccountGPGS, m_coCreation) = (account, creation);
        account.EventSocialLoginSuccess += EvAccountSignedIn;
        account.EventSocialLoginFailed += static _ => SaveUtils.CloudLogin = false;   // or nothing would be uploaded any more
        account.EventHerokuLoginSuccess += EvHerokuLoginSuccess;
    }

    /// <summary>The session starts at once; what the server has to say may start it again.</summary>
    public void Begin()
    {
        if (CloudLoggedIn) DownloadSave(EvICloudInitialized);
        else if (HerokuId == 0) m_coCreation.Start();
        FireEventSessionStarted();
    }

    /// <summary>Makes up for a sign-in that found no server; until then the park would never reach the cloud.</summary>
    public void EvInternetConnectionChanged(bool connected)
    {
        if (connected && m_bUnconfirmed && CloudLoggedIn) m_coAccountGPGS.HerokuSignIn(HerokuId);
    }

    static bool HoldsAPark(HerokuSave save) => save is { _HerokuId: > 0, _CloudSave.Length: > 0 };

    void EvHerokuLoginSuccess(int id, HerokuSave save)
    {
        m_bUnconfirmed = id < 1;
        if (m_bUnconfirmed)
        {
            SaveUtils.CloudLogin = false;
            FireEventSessionStarted();
            return;
        }

        bool broughtNews = SaveUtils.CloudLogin || (HoldsAPark(save) && save._HerokuId != HerokuId);
        HerokuId = id;
        if (broughtNews)
        {
            FireEventCloudDataChanged(id, save);
            SaveUtils.CloudLogin = false;
            StartSocket();
        }
        else FireEventSessionStarted();
        FireEventHerokuLoggedIn();
    }

    void EvAccountSignedIn(string socialId, string alias)
    {
        m_bUnconfirmed = true;
        if (IsInternetConnection) m_coAccountGPGS.HerokuSignIn(HerokuId);
        else FireEventSessionStarted();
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
        SaveUtils.IsConflict = true;
        SaveUtils.CloudLogin = false;
        FireEventCloudDataChanged(HerokuId, save);
    }
}
