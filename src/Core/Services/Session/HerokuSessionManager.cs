using Kroxy.Wire;

namespace Kroxy.Services;

/// <summary>
/// The player's identity and web session, and the door to what it owns: the accounts, the cloud save, the friends and the
/// presence channel. Without the manager, what needs one of those does nothing.
/// </summary>
public sealed class HerokuSessionManager : TSingleton<HerokuSessionManager>
{
    const string IdKey = "Login_HerokuId";
    const string GuidKey = "HK_UUID";
    const string ProfileKey = "HK_Profile";
    const string FacebookKey = "Login_Cloud";

    /// <summary>The three events of a pause (true) or a resume (false), in this order.</summary>
    public static QelEvent<bool> EventPreOnApplicationPause, EventOnApplicationPause, EventPostOnApplicationPause;

    /// <summary>The game was minimised: the time to book reminders.</summary>
    public static QelEvent EventScheduleNotifications;

    /// <summary>The game is about to go back to the loader.</summary>
    public static QelEvent EventRestartRequested;

    /// <summary>Raised by <see cref="Init"/>, and again whenever the server has confirmed who is playing.</summary>
    public static event Action? EventSessionStarted;

    /// <summary>The server has accepted a sign-in, and the id is set.</summary>
    public static event Action? EventHerokuLoggedIn;

    /// <summary>A sign-in has brought a cloud save that has to be compared with the local one.</summary>
    public static event Action<int, HerokuSave>? EventCloudDataChanged;

    public static QelEvent<bool> EventFacebookEnabled, EventCloudEnabled;

    /// <summary>The player has another id, or none any more.</summary>
    public static QelEvent EventIdChanged;

    /// <summary>The player wants to fight this friend, and sets out if the online arena lets them in.</summary>
    public static QelEvent<int> EventChallengeFriend;

    HerokuAccountGPGS m_coAccountGPGS = null!;
    HerokuAccountFacebook m_coAccountFB = null!;
    HerokuFriends m_coFriends = null!;
    HerokuSocketClient m_coSocket = null!;
    HerokuCloudSave_Platform m_coCloudSavePlatform = null!;
    PlayerIdCheck m_coIdCheck = null!;
    DueRestart m_coDueRestart = null!;
    SessionStart m_pStart = null!;

    /// <summary>Whom the player wants to fight.</summary>
    (int Id, HerokuLeaderboards.HerokuScore Friend)? m_pOpponent;

    /// <summary>The player's id on the server; below 1 while there is none.</summary>
    public static int HerokuId
    {
        get => Preferences.GetInt(Backend.KeyHere(IdKey));
        set
        {
            Preferences.SetInt(Backend.KeyHere(IdKey), value);
            EventIdChanged.FastInvoke();
        }
    }

    /// <summary>The code by which friends find the player; "Local" without an id.</summary>
    public static string DinoId => EncodeDinoID(HerokuId);

    /// <summary>Tells this profile's saves from those of the same account elsewhere; it lasts as long as the park does.</summary>
    public static string PlayerGUID
    {
        get
        {
            if (Preferences.GetString(GuidKey) == "") RenewPlayerGUID();
            return Preferences.GetString(GuidKey);
        }
    }

    /// <summary>Tells the services this profile from others of the same player, whatever park is played here.</summary>
    public static string ProfileGUID
    {
        get
        {
            if (Preferences.GetString(ProfileKey) == "") Preferences.SetString(ProfileKey, PlayerGUID);
            return Preferences.GetString(ProfileKey);
        }
    }

    public static string UserName =>
        SaveGame.IsSaveExists && SaveGame.File._PlayerName is { Length: > 0 } name ? name : $"Player #{DinoId}";

    public static bool IsInternetConnection => SystemManager.IsInternetConnection;

    /// <summary>The games account is signed in, which is what switches the cloud save on.</summary>
    public static bool CloudLoggedIn => Live?.m_coAccountGPGS.IsLoggedIn ?? false;

    /// <inheritdoc cref="CloudLoggedIn"/>
    public static bool CloudEnabled => CloudLoggedIn;

    /// <inheritdoc cref="CloudLoggedIn"/>
    public static bool CloudEnabledPlatform => CloudLoggedIn;

    /// <summary>Until the server has said whose the account is, nothing goes to the cloud or comes from it.</summary>
    public static bool IsSignInUnconfirmed => Live?.m_pStart.IsUnconfirmed ?? false;

    /// <summary>The services that answer are known to be those that gave the id.</summary>
    internal static bool IsIdChecked => Live?.m_coIdCheck.HasPassed ?? false;

    /// <summary>The services cannot run, or have lost a player with friends. It is no mere want of a connection.</summary>
    internal static bool HasLostFriends => Backend.Link.HasFailed || Live is { m_coIdCheck.HasLostFriends: true };

    public static string? FacebookID => Live?.m_coAccountFB.SocialId;

    /// <summary>The game starts over at the press on Play, or when the player comes home to the park.</summary>
    internal static bool IsRestartDue => Live?.m_coDueRestart.IsDue ?? false;

    /// <summary>The player wants the social account signed in at every start.</summary>
    public static bool FacebookEnabled
    {
        get => Preferences.GetInt(FacebookKey) != 0;
        set
        {
            Preferences.SetInt(FacebookKey, value ? 1 : 0);
            EventFacebookEnabled.FastInvoke(value);
        }
    }

    public static bool FBActivated { set => Preferences.SetInt("FB_Activated", value ? 1 : 0); }

    static HerokuSessionManager? Live => IsSingletonCreated ? singleton : null;

    public static string EncodeDinoID(int id) => DinoIds.Encode(id, Backend.Deployment.DinoIdMask);

    /// <summary>-1 for a text that is no Dino ID.</summary>
    public static int DecodeDinoID(string? dinoId)
    {
        int id = DinoIds.Decode(dinoId, Backend.Deployment.DinoIdMask);
        if (id < 1) Log.Warning($"HerokuSessionManager -> \"{dinoId}\" is not a Dino ID.");
        return id;
    }

    /// <summary>Starts the session; the loader calls this when the player presses Play.</summary>
    public static void Init()
    {
        if (FacebookEnabled) Live?.m_coAccountFB.Login(silent: true);
        Live?.m_pStart.Begin();
    }

    /// <summary>Replaces every scene with the loader; a player who has yet to agree is asked again first.</summary>
    public static void RestartGame()
    {
        EventRestartRequested.FastInvoke();
        Scenes.Replace(Scenes.IsLoaded(RodoUI.SceneName) ? RodoUI.SceneName : Loader.SceneName);
    }

    /// <summary>Restarts and has the cloud save compared again, unless a restart with that save is under way.</summary>
    public static void RequestRestart()
    {
        if (SaveUtils.ReloadCloudData) return;
        SaveUtils.BeginConflict();
        RestartGame();
    }

    /// <inheritdoc cref="DueRestart.Request"/>
    internal static bool RestartWhenConvenient(Action restart, bool interrupts) =>
        singleton.m_coDueRestart.Request(restart, interrupts);

    /// <inheritdoc cref="DueRestart.TakeUp"/>
    internal static bool RestartIfDue() => Live?.m_coDueRestart.TakeUp() ?? false;

    /// <summary>An underage player is signed out instead.</summary>
    public static void LoginToGPGS(bool silent)
    {
        if (Live is not { } session) return;
        if (!ParentalControl.IsUnderage) session.m_coAccountGPGS.Login(silent);
        else if (CloudLoggedIn) LogoutGPGS();
    }

    public static void LogoutGPGS() => Live?.m_coAccountGPGS.Logout();

    public static void LoginToFB()
    {
        if (Live is not null && ParentalControl.IsUnderage) return;
        Live?.m_coAccountFB.Login(silent: false);
        FBActivated = Live is not null;
    }

    public static void LogoutFB() => Live?.m_coAccountFB.Logout();

    /// <summary>Never calls back while the games account is signed out, so do not wait for it then.</summary>
    public static void DownloadSave(Action<HerokuSave?> result)
    {
        if (Live is not { } session) result(null);
        else if (CloudLoggedIn) session.m_pStart.WhenConfirmed(() => session.m_coCloudSavePlatform.DownloadSave(result));
    }

    public static void UploadSave(string playerName, string saveData, string dressData, int weight, string playerGuid)
    {
        if (!CloudLoggedIn || IsSignInUnconfirmed || saveData == "") return;
        Live?.m_coCloudSavePlatform.UploadSave(HerokuId, playerName, new(HerokuId, saveData, dressData, weight, playerGuid));
    }

    /// <summary>Calls a friend to a battle, or takes up the friend's call, if the online arena lets the player in.</summary>
    public static void ChallengeFriend(int id, HerokuLeaderboards.HerokuScore friend)
    {
        if (Live is not { } session) return;
        session.m_pOpponent = (id, friend);
        EventChallengeFriend.FastInvoke(id);
    }

    /// <summary>The player sets off to that battle, which may be a little later: now the friend hears of it.</summary>
    public static void SetOffToFriend()
    {
        if (Live is { m_pOpponent: var (id, friend) } session) session.m_coFriends.ChallengeFriend(id, friend);
    }

    /// <summary>Turns down this friend's call to a battle.</summary>
    public static void IgnoreBattle(int id) => Live?.m_coFriends.IgnoreBattle(id);

    /// <inheritdoc cref="HerokuFriends.LeaveCallAlone"/>
    public static void LeaveCallAlone() => Live?.m_coFriends.LeaveCallAlone();

    /// <summary>The player is ready: friends see the battle begin.</summary>
    public static void StartArenaBattle() => Live?.m_coFriends.SetState(HerokuFriends.ArenaState.Battle);

    /// <summary>Friends see the player prepare for a battle, or for the next.</summary>
    public static void FreezeArenaBattle() => Live?.m_coFriends.SetState(HerokuFriends.ArenaState.Preparing);

    /// <summary>Ends the friendly battle, or what was to become one.</summary>
    public static void DisconnectArena() => Live?.m_coFriends.Disconnect();

    /// <summary>Support has given the game another player's id, and told the services so.</summary>
    public static void BecomePlayer(int id)
    {
        HerokuId = id;
        Live?.m_coIdCheck.Begin();
    }

    public static void StartSocket() => Live?.m_coSocket.Init();
    public static void GetHerokuFriends() => Live?.m_coFriends.GetFriends();
    public static void AddHerokuFriend(int id) => Live?.m_coFriends.AddFriend(id);
    public static void RemoveHerokuFriend(int id) => Live?.m_coFriends.RemoveFriend(id);
    public static void GetFriendsFB() => Live?.m_coAccountFB.GetFriends();

    internal static void RenewPlayerGUID() => Preferences.SetString(GuidKey, Guid.NewGuid().ToString());

    internal static void FireEventSessionStarted()
    {
        EventSessionStarted?.Invoke();
        StartSocket();
    }

    internal static void FireEventHerokuLoggedIn() => EventHerokuLoggedIn?.Invoke();
    internal static void FireEventCloudDataChanged(int id, HerokuSave save) => EventCloudDataChanged?.Invoke(id, save);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!IsSingleton) return;
        DontDestroyOnLoad();
        AddParts();
        ParentalControl.EventRestartRequested.Listen(this, RestartGame);
        SaveGame.EventRestartRequested.Listen(this, RestartGame);
        SaveUtils.EventRestartRequested += RestartGame;
        SaveGame.onSaveLoaded += StartSocket;
        HerokuSocketClient.EventSocketStateChanged += EvSocketStateChanged;
    }

    protected override void OnDestroyed()
    {
        if (!IsSingleton) return;
        SaveUtils.EventRestartRequested -= RestartGame;
        SaveGame.onSaveLoaded -= StartSocket;
        HerokuSocketClient.EventSocketStateChanged -= EvSocketStateChanged;
        base.OnDestroyed();
    }

    static void EvSocketStateChanged(bool opened)
    {
        if (opened) GetHerokuFriends();
    }

    void AddParts()
    {
        m_coAccountGPGS = Object.Add<HerokuAccountGPGS>();
        m_coAccountFB = Object.Add<HerokuAccountFacebook>();
        m_coAccountFB.EventSocialLoginSuccess += static (_, _) => FacebookEnabled = true;
        m_coAccountFB.EventSocialLoginFailed += static _ => FacebookEnabled = false;
        m_coAccountFB.EventSignedOut += static () => FacebookEnabled = false;
        m_coFriends = Object.Add<HerokuFriends>();
        m_coSocket = Object.Add<HerokuSocketClient>();
        m_coCloudSavePlatform = Object.Add<HerokuCloudSave_GPGS>();
        m_coIdCheck = Object.Add<PlayerIdCheck>();
        m_pStart = new(m_coAccountGPGS, Object.Add<PlayerCreation>(), m_coIdCheck);
        Object.Add(new SocialCircle(m_coAccountFB));
        m_coDueRestart = Object.Add<DueRestart>();
        Object.Add<PauseWatch>();
    }
}
