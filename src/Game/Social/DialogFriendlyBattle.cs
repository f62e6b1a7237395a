namespace Kroxy.Social;

using HerokuScore = HerokuLeaderboards.HerokuScore;

/// <summary>The card of one player, with the ways into a battle, to their park, and out of the friends' list.</summary>
public sealed class DialogFriendlyBattle : TDialog
{
    public static QelEvent EventPressedUnderMaintnance, EventPressedNeedUpdate;

    /// <summary>The card has gone; the flag says that the list of friends may have changed.</summary>
    public static QelEvent<bool> EventDialogClosed;

    /// <summary>The player wants to end this friendship, and is to be asked once more.</summary>
    public static QelEvent<int> EventRemoveFriend;

    /// <summary>Whose park it is, and their name.</summary>
    public static QelEvent<int, string> EventButtonVisitFriendPressed;

    public Text _PlayerName = null!, _PlayerSocialName = null!;
    public Image _Flag = null!;
    public Text _PlayerLikes = null!, _PlayerXP = null!, _PlayerRating = null!, _CrownsNum = null!;
    public SceneObject _Crown = null!, _GoldPickaxe = null!;
    public ArenaNetworkFlagsManager _FlagsManager = null!;
    public Button _FightBtn = null!;
    public Button _VisitBtn = null!;
    public SceneObject _RemovePlayerBtn = null!;

    /// <summary>What is known of a friend, and what there is to know of one who has yet to add the player.</summary>
    public SceneObject _Facts = null!;

    public Text _Waits = null!;
    [LocalizationID] public string _LIDWaits = "ID_FRIEND_WAITS";

    /// <summary>Says that the friend can be fought now, why not, or that this is no friend yet.</summary>
    public SceneObject _FightBtnOn = null!, _FightBtnOff = null!, _Stranger = null!;

    public Text _Why = null!, _WhyNot = null!;
    [LocalizationID] public string _LIDReady = "ID_FRIEND_READY", _LIDCalls = "ID_BANNER_BATTLE";
    [LocalizationID] public string _LIDOffline = "ID_FRIEND_OFFLINE", _LIDBusy = "ID_FRIEND_AWAY", _LIDAnotherCalls = "ID_FRIEND_CALLS";

    HerokuScore m_pFriendInfo = new();

    /// <summary>The friend's call waited as the card was opened, so the card says that, and closing it is the answer.</summary>
    bool m_bInvited;

    bool m_bRefresh;

    int PlayerID => m_pFriendInfo._HerokuID;
    bool IsFriend => HerokuFriends.IsFriend(PlayerID);
    bool IsWaiting => HerokuFriends.IsFriendWaiting(PlayerID);

    bool CanFight => HerokuFriends.IsFriendOnline(PlayerID) && !HerokuFriends.IsFriendBusy(PlayerID) && AnotherCaller is null;

    /// <summary>One call at a time: that one has to be answered first, unless this friend calls too.</summary>
    HerokuScore? AnotherCaller => HerokuFriends.ChallengedFriendInfo is { } caller && caller._HerokuID != PlayerID
        && !HerokuFriends.IsCalledBy(PlayerID) ? caller : null;

    /// <summary>For an entry of the rankings.</summary>
    public void InitDialog(HerokuScore score)
    {
        (m_pFriendInfo, m_bInvited, m_bRefresh) = (new(score), HerokuFriends.IsCalledBy(score._HerokuID), false);
        _PlayerName.Value = score._HerokuAlias;
        _PlayerSocialName.Value = score is { _SocialType: not SocialType.Heroku, _SocialAlias: { Length: > 0 } alias }
            ? HerokuAccount.SocialTypeHeader(score._SocialType) + alias : "";
        _Flag.Object.SetActive(score._Region != "");
        _Flag.Sprite = _FlagsManager.GetFlag(score._Region);
        _PlayerLikes.SetGrouped(score._Likes);
        _PlayerXP.Set(score._XP);
        _PlayerRating.SetGrouped(score._Value);
        _CrownsNum.Set(score._Crowns);
        _Crown.SetActive(score._Crowns > 0);
        _GoldPickaxe.SetActive(score._GoldenPickaxe > 0);
        _RemovePlayerBtn.SetActive((IsFriend || IsWaiting) && !HerokuLeaderboards.IsSocialFriend(PlayerID));
        _Why.Value = LocalizationManager.singleton.Format(m_bInvited ? _LIDCalls : _LIDReady, score._HerokuAlias);
        _Waits.Value = LocalizationManager.singleton.Format(_LIDWaits, $"#{HerokuSessionManager.DinoId}");
        UpdateFightBtnStatus();
    }

    public void EvButtonStartBattlePressed()
    {
        if (!AppInfo.IsAppVersionUpToDate()) EventPressedNeedUpdate.FastInvoke();
        else if (AppInfo.IsServerUnderMaintnance()) EventPressedUnderMaintnance.FastInvoke();
        else if (CanFight) HerokuSessionManager.ChallengeFriend(PlayerID, m_pFriendInfo);
    }

    public void EvButtonVisitFriendPressed()
    {
        if (!AppInfo.IsAppVersionUpToDate()) EventPressedNeedUpdate.FastInvoke();
        else if (!SystemManager.IsInternetConnection) DialogManager.ShowNoInternetConnection();
        else EventButtonVisitFriendPressed.FastInvoke(PlayerID, m_pFriendInfo._HerokuAlias);
        ShowFetching();
    }

    public void EvButtonRemoveFriendPressed()
    {
        if (IsFriend || IsWaiting) EventRemoveFriend.FastInvoke(PlayerID);
        else Leave(refresh: true);
    }

    /// <summary>Turns down the friend's call, if this is the invitation.</summary>
    public void Close()
    {
        if (IsHiding) return;
        if (m_bInvited) HerokuSessionManager.IgnoreBattle(PlayerID);
        Leave(refresh: false);
    }

    public override void CloseDialog() => Close();

    protected override void OnCreated()
    {
        base.OnCreated();
        HerokuFriends.EventOnlineFriendsListUpdated.Listen(this, EvOnlineFriendsListUpdated);
        HerokuSessionManager.EventChallengeFriend.Listen(this, _ => Leave(refresh: false));
        DialogRemoveFriend.EventDialogClosed.Listen(this, EvRemoveFriendDialogClosed);
        KroxySpectatorManager.EventLoadingFriendSaveFailed.Listen(this, ShowFetching);
        KroxyParkFader.WhenCovered(this, Place.Park, Place.SpectatorPark, () =>
        {
            Close();
            SetVisible(false);
        });
    }

    protected override void EvEndHiding(ObjectInOutGroup? group)
    {
        base.EvEndHiding(group);
        EventDialogClosed.FastInvoke(m_bRefresh);
    }

    /// <summary>A friend who calls may think better of it.</summary>
    void EvOnlineFriendsListUpdated()
    {
        UpdateFightBtnStatus();
        if (m_pFriendInfo._Waits && IsFriend) Leave(refresh: true);   // now there is more to know
        if (m_bInvited && !HerokuFriends.IsCalledBy(PlayerID)) Leave(refresh: false);
    }

    void UpdateFightBtnStatus()
    {
        _FightBtn.Interactable = CanFight;
        _FightBtnOn.SetActive(CanFight);
        _FightBtnOff.SetActive(!CanFight && IsFriend);
        _WhyNot.Value = !HerokuFriends.IsFriendOnline(PlayerID) ? LocalizationManager.singleton[_LIDOffline]
            : AnotherCaller is { } caller ? LocalizationManager.singleton.Format(_LIDAnotherCalls, caller._HerokuAlias)
            : LocalizationManager.singleton[_LIDBusy];
        _Stranger.SetActive(!IsFriend && !IsWaiting && PlayerID != HerokuSessionManager.HerokuId);
        _VisitBtn.Object.SetActive(IsFriend);
        _Waits.Object.SetActive(IsWaiting);
        _Facts.SetActive(!IsWaiting);
        ShowFetching();
    }

    /// <summary>On a slow line the way to the friend's park takes a while.</summary>
    void ShowFetching() => _VisitBtn.Interactable = !KroxySpectatorManager.IsFetching;

    void EvRemoveFriendDialogClosed(bool removed)
    {
        if (removed) Leave(refresh: true);
    }

    void Leave(bool refresh)
    {
        if (IsHiding) return;
        m_bRefresh = refresh;
        HideDialog();
    }
}
