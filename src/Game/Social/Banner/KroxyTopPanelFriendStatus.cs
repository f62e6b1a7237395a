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

    /// <summary>The seconds of open park for which a call to battle can be answered here, however often that is interrupted.</summary>
    public float _CallWaitTime = 20;

    /// <summary>How much lower it stays for so long: below the counters, where the open park has its sky.</summary>
    public float _CallDrop = 100;

    public CurrencyVariable _NumXP = null!;

    /// <summary>Opens the world arena, and with it the way to friends.</summary>
    public KroxyTutorial_Multiplayer _FirstFriends = null!;

    readonly BannerQueue m_vBannerQueue = new();
    BannerInfo? m_pShown;

    /// <summary>The latest call, and what is left of its time.</summary>
    BannerInfo? m_pCall;
    float m_fCallTimeLeft;

    /// <summary>Below so much XP the player hears nothing of friends.</summary>
    public int _ActiveNumXP => _FirstFriends.UnlockXP;

    public bool IsActive => _NumXP.RealValue >= _ActiveNumXP;

    /// <summary>A press on the button leads to the battle at once.</summary>
    bool CanAnswer => m_fCallTimeLeft > 0 && HerokuFriends.Caller?._HerokuID == m_pCall?._Uid
        && !KroxySpectatorManager.SpectatorMode && TutorialSteps.IsParkCalm;

    /// <summary>Queues a piece of news.</summary>
    public void ShowBanner(int playerId, string alias, BannerType type)
    {
        if (NewsOf(playerId, alias, type) is { } news) m_vBannerQueue.Add(news);
    }

    public float GetMaxPower() => SaveGame.GetMaxPower();

    public void OnAcceptChallengeButton()
    {
        if (!CanAnswer || HerokuFriends.Caller is not { } caller) return;
        m_fCallTimeLeft = 0;   // a second tap while the banner fades must not ask for a second battle
        HerokuSessionManager.ChallengeFriend(caller._HerokuID, caller);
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
        KroxyParkManager.EventInitCompleted.Listen(this, _ =>
        {
            Dismiss();
            if (m_pCall is null && HerokuFriends.Caller is { } caller) NoteCall(caller);   // it came before the first park did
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
        OfferCall();
        if (m_pShown is not null || Time.Scale == 0) return;   // what comes while the mentor speaks waits until she has finished
        if (m_vBannerQueue.Take() is { } news) LaunchBanner(news, TweenLaunchBanner());
    }

    /// <summary>None for what the player is not to hear.</summary>
    BannerInfo? NewsOf(int playerId, string alias, BannerType type)
    {
        if (!IsActive || playerId <= 0 || playerId == HerokuSessionManager.HerokuId || string.IsNullOrEmpty(alias)) return null;
        string listed = HerokuLeaderboards.GetFriendAlias(playerId);
        return new(playerId, listed == "" ? alias : listed, type);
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
        NoteCall(challenger);
        if (m_pCall is not null) m_vBannerQueue.Add(m_pCall);
    }

    void NoteCall(HerokuLeaderboards.HerokuScore caller)
    {
        m_pCall = NewsOf(caller._HerokuID, caller._HerokuAlias, BannerType.Battle);
        bool isPossible = m_pCall is not null && AppInfo.IsAppVersionUpToDate() && !AppInfo.IsServerUnderMaintnance();
        m_fCallTimeLeft = isPossible ? _CallWaitTime : 0;
    }

    /// <summary>
    /// Where a call cannot be answered, it is told once like any other news. In the open park its banner has the button, goes when
    /// something else begins there, and comes back after that until it has had its time. The friend's card still has the call then.
    /// </summary>
    void OfferCall()
    {
        if (_FightButton.IsActiveSelf)
        {
            m_fCallTimeLeft -= Time.Delta;
            if (m_pShown == m_pCall && CanAnswer) return;
            _FightButton.SetActive(false);
            Play(TweenHideBanner());
            if (m_fCallTimeLeft >= _BannerWaitTime) return;   // or too little is left to come back for
            m_fCallTimeLeft = 0;
            HerokuSessionManager.LeaveCallAlone();
        }
        else if (m_pShown is null or { _BannerType: BannerType.Battle } && CanAnswer)
        {
            m_vBannerQueue.Drop(BannerType.Battle);
            DisableAll();
            _FightButton.SetActive(true);
            LaunchBanner(m_pCall!, FadeTo(1));
        }
    }

    /// <summary>A friend may think better of it, and then there is nothing to accept.</summary>
    void ForgetEndedCalls()
    {
        m_vBannerQueue.Drop(BannerType.Battle, exceptOf: HerokuFriends.ChallengedFriendId);
        if (m_pShown is { _BannerType: BannerType.Battle } call && call._Uid != HerokuFriends.ChallengedFriendId)
            Play(TweenHideBanner());
    }

    void EvSceneUnloded(Scene scene) => Dismiss();

    void LaunchBanner(BannerInfo news, IEnumerator<Wait> tween)
    {
        if (LookOf(news._BannerType) is not { } look) return;
        m_pShown = news;
        look._StateText.Value = LocalizationManager.singleton.Format(look._TextID, news._Alias);
        look._Pivot.Transform.AnchoredPosition = new(0, _FightButton.IsActiveSelf ? -_CallDrop : 0);
        look._Pivot.SetActive(true);
        _Root.Object.SetActive(true);
        Play(tween);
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

    IEnumerator<Wait> TweenLaunchBanner()
    {
        yield return Wait.For(FadeTo(1));
        yield return Wait.UnscaledSeconds(_BannerWaitTime);   // or it would cover the counters for as long as the mentor speaks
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
            _Root.Alpha = Maths.MoveTowards(_Root.Alpha, alpha, Time.UnscaledDelta / FadeSeconds);
        }
    }
}
