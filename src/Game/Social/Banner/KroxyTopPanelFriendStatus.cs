namespace Kroxy.Social;

/// <summary>The banner that tells what friends are doing, one piece of news at a time.</summary>
public sealed class KroxyTopPanelFriendStatus : Component
{
    const float FadeSeconds = 0.3f;

    public enum BannerType { Default, Online, Offline, Busy, Battle, Visitor, NoInternet }

    /// <summary>One look of the banner. Its text has {0} for the friend's name.</summary>
    public sealed record PlayerState(SceneObject _Pivot, Text _StateText, [field: LocalizationID] string _TextID);

    public Group _Root = null!;
    public PlayerState _StateOnline = null!, _StateOffline = null!, _StateSpectator = null!, _StateBattle = null!;
    public PlayerState _StateNoInternet = null!;
    public SceneObject _FightButton = null!;

    /// <summary>A small sign in the corner of every screen, there for as long as the connection is missing.</summary>
    public SceneObject _OfflineSign = null!;

    /// <summary>The seconds for which a banner is fully shown, and covers what the screen has there.</summary>
    public float _BannerWaitTime = 2;

    /// <summary>The seconds for a call to battle that can be answered here.</summary>
    public float _CallWaitTime = 20;

    public CurrencyVariable _NumXP = null!;

    /// <summary>Opens the world arena, and with it the way to friends.</summary>
    public KroxyTutorial_Multiplayer _FirstFriends = null!;

    readonly BannerQueue m_vBannerQueue = new();
    BannerInfo? m_pShown;
    FriendlyChallenge? m_pChallenge;

    /// <summary>Below so much XP the player hears nothing of friends.</summary>
    public int _ActiveNumXP => _FirstFriends.UnlockXP;

    public bool IsActive => _NumXP.RealValue >= _ActiveNumXP;

    // News of friends can come as the park is just being left, when asking for it would bring up an empty one.
    static bool IsInPark => Scenes.Active.Name == KroxyParkManager.SceneName
        && KroxyParkManager.IsSingletonCreated && KroxyParkManager.singleton.InitCompleted;

    /// <summary>Queues a piece of news.</summary>
    public void ShowBanner(int playerId, string alias, BannerType type)
    {
        if (!IsActive || playerId <= 0 || playerId == HerokuSessionManager.HerokuId || string.IsNullOrEmpty(alias)) return;
        string listed = HerokuLeaderboards.GetFriendAlias(playerId);
        m_vBannerQueue.Add(new(playerId, listed == "" ? alias : listed, type));
    }

    public float GetMaxPower() => SaveGame.GetMaxPower();

    public void OnAcceptChallengeButton()
    {
        if (m_pChallenge?.Accept() != true) return;
        m_pChallenge = null;   // a second tap while the banner fades must not ask for a second battle
        DialogManager.singleton.CloseDialogs();
        Play(TweenHideBanner());
    }

    /// <summary>Everybody hears of a lost connection once. After that the sign says it all.</summary>
    public void EvConnectionStatus(bool connected)
    {
        _OfflineSign.SetActive(!connected);
        if (connected)
        {
            m_vBannerQueue.Drop(BannerType.NoInternet);
            if (m_pShown?._BannerType == BannerType.NoInternet) Play(TweenHideBanner());
        }
        else
        {
            m_vBannerQueue.Clear();
            m_vBannerQueue.Add(new(0, "", BannerType.NoInternet));
        }
    }

    protected override void OnCreated()
    {
        DisableAll();
        _OfflineSign.SetActive(!SystemManager.IsInternetConnection);
        HerokuFriends.EventFriendLoggedIn.Listen(this, id => Announce(id, BannerType.Online));
        HerokuFriends.EventFriendSignedOut.Listen(this, id => Announce(id, BannerType.Offline));
        HerokuFriends.EventFriendVisitedPark.Listen(this, EvFriendVisitedPark);
        HerokuFriends.EventChallengeReceived.Listen(this, EvChallengeReceived);
        HerokuFriends.EventOnlineFriendsListUpdated.Listen(this, ForgetEndedCalls);
        HerokuFriends.EventBattleIgnored.Listen(this, _ => Dismiss());
        KroxyParkManager.EventInitCompleted.Listen(this, _ => Dismiss());
        KroxyParkFader.EventJourneyOpened.Listen(this, _ => RemindOfCall());
        DialogManager.EventDialogEndHiding.Listen(this, (_, _) =>
        {
            if (!DialogManager.IsAnyOpen) RemindOfCall();
        });
        SystemManager.EventInternetConnectionChanged += EvConnectionStatus;
        Scenes.SceneUnloaded += EvSceneUnloded;
    }

    protected override void OnDestroyed()
    {
        SystemManager.EventInternetConnectionChanged -= EvConnectionStatus;
        Scenes.SceneUnloaded -= EvSceneUnloded;
    }

    protected override void Tick()
    {
        if (m_pShown is null && m_vBannerQueue.Take() is { } news) LaunchBanner(news);
    }

    PlayerState? LookOf(BannerType? type) => type switch
    {
        BannerType.Online => _StateOnline,
        BannerType.Offline => _StateOffline,
        BannerType.Visitor => _StateSpectator,
        BannerType.Battle => _StateBattle,
        BannerType.NoInternet => _StateNoInternet,
        _ => null,
    };

    void Announce(int playerId, BannerType type)
    {
        if (HerokuFriends.GetFriend(playerId) is { } friend) ShowBanner(playerId, friend._Alias, type);
    }

    void EvFriendVisitedPark(int playerId, HerokuFriends.VisitParkState visit)
    {
        if (visit == HerokuFriends.VisitParkState.Started) Announce(playerId, BannerType.Visitor);
    }

    void EvChallengeReceived(HerokuLeaderboards.HerokuScore challenger)
    {
        ShowBanner(challenger._HerokuID, challenger._HerokuAlias, BannerType.Battle);
        m_pChallenge = new(challenger);
        _FightButton.SetActive(IsInPark && FriendlyChallenge.IsPossible(challenger._HerokuID));
    }

    /// <summary>One that came where it could not be accepted, or behind a dialog, if the friend still waits.</summary>
    void RemindOfCall()
    {
        bool isOpen = IsInPark && HerokuFriends.State == HerokuFriends.ArenaState.Disconnected;
        if (!isOpen || HerokuFriends.ChallengedFriendInfo is not { } caller) return;
        if (m_pShown is not { _BannerType: BannerType.Battle } call) EvChallengeReceived(caller);
        else if (call._Uid == caller._HerokuID) LaunchBanner(call);   // its time went by behind the dialog
    }

    /// <summary>A friend may think better of it, and then there is nothing to accept.</summary>
    void ForgetEndedCalls()
    {
        m_vBannerQueue.Drop(BannerType.Battle, exceptOf: HerokuFriends.ChallengedFriendId);
        if (m_pShown is { _BannerType: BannerType.Battle } call && call._Uid != HerokuFriends.ChallengedFriendId)
            Play(TweenHideBanner());
    }

    void EvSceneUnloded(Scene scene) => Dismiss();

    void LaunchBanner(BannerInfo news)
    {
        if (LookOf(news._BannerType) is not { } look) return;
        m_pShown = news;
        look._StateText.Value = LocalizationManager.singleton.Format(look._TextID, news._Alias);
        look._Pivot.SetActive(true);
        _Root.Object.SetActive(true);
        bool canAnswer = news._BannerType == BannerType.Battle && _FightButton.IsActiveSelf;
        Play(TweenLaunchBanner(canAnswer ? _CallWaitTime : _BannerWaitTime));
    }

    void Dismiss()
    {
        StopAllRoutines();
        _FightButton.SetActive(false);
        DisableAll();
    }

    void DisableAll()
    {
        foreach (var type in Enum.GetValues<BannerType>()) LookOf(type)?._Pivot.SetActive(false);
        _Root.Alpha = 0;
        _Root.Object.SetActive(false);
        m_pShown = null;
    }

    void Play(IEnumerator<Wait> tween)
    {
        StopAllRoutines();
        StartRoutine(tween);
    }

    IEnumerator<Wait> TweenLaunchBanner(float seconds)
    {
        yield return Wait.For(FadeTo(1));
        yield return Wait.Seconds(seconds);
        yield return Wait.For(TweenHideBanner());
    }

    IEnumerator<Wait> TweenHideBanner()
    {
        yield return Wait.For(FadeTo(0));
        DisableAll();
    }

    IEnumerator<Wait> FadeTo(float alpha)
    {
        while (_Root.Alpha != alpha)
        {
            yield return Wait.NextFrame;
            _Root.Alpha = Maths.MoveTowards(_Root.Alpha, alpha, Time.Delta / FadeSeconds);
        }
    }
}
