namespace Kroxy.ArenaOnline;

/// <summary>The search for an opponent, or the wait for a friend. It can be called off until somebody has been found.</summary>
public sealed class DialogMultiplayerMatchMaker : TDialog
{
    /// <summary>The search has been called off.</summary>
    public static QelEvent EventButtonClosePressed;

    public SceneObject _ButtonClose = null!;

    /// <summary>Looking for anybody, waiting for a friend, and the friend did not come.</summary>
    public SceneObject _StateMultiplayerBattle = null!, _StateFriendlyBattle = null!, _StateTimeOut = null!;

    /// <summary>For whom the player waits.</summary>
    public Text _ID = null!;

    /// <summary>Why nothing has come of it.</summary>
    public Text _Info = null!;

    [LocalizationID] public string _LIDNobody = "ID_MATCH_NOBODY", _LIDUnequal = "ID_MATCH_UNEQUAL";

    bool m_bNobodyCame;

    /// <summary>Comes before the search, whose first news may not wait until the dialog is on the screen.</summary>
    public void InitDialog()
    {
        bool friendly = QelNetworkManager.IsFriendlyBattle;
        ShowState(friendly ? _StateFriendlyBattle : _StateMultiplayerBattle);
        _ID.Value = friendly ? HerokuFriends.ChallengedFriendInfo?._HerokuAlias ?? "" : "";
    }

    public void EvBtnClosePressed()
    {
        if (IsHiding) return;
        HideDialog();
        EventButtonClosePressed.FastInvoke();
    }

    public override void EvKeyBackPressed()
    {
        if (_ButtonClose.IsActive) EvBtnClosePressed();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        QelNetworkManager.EventStartMultiplayerBattle.Listen(this, _ => _ButtonClose.SetActive(false));
        ArenaNetworkManager.EventAllNetworkPlayersReadyForBattle.Listen(this, _ => Close());
        QelNetworkManager.EventTimeOutSearchingForPlayers.Listen(this, _ => Close());
        QelNetworkManager.EventStartFriendlyBattleFailed.Listen(this, (_, code, _) => EvFriendlyBattleFailed(code));
        QelNetworkManager.EventTimeOutStartBattle.Listen(this, _ => EvBtnClosePressed());
        HerokuFriends.EventOnlineFriendsListUpdated.Listen(this, () =>
        {
            if (m_bNobodyCame && HerokuFriends.IsChallengedFriendHere) EvBtnClosePressed();   // late, and picking a team
        });
    }

    void EvFriendlyBattleFailed(int code)
    {
        _Info.Value = LocalizationManager.singleton[code == QelNetworkManager.UnequalGames ? _LIDUnequal : _LIDNobody];
        ShowState(_StateTimeOut);
        m_bNobodyCame = !HerokuFriends.IsChallengedFriendHere;
    }

    void Close()
    {
        if (!IsHiding) HideDialog();
    }

    void ShowState(SceneObject state)
    {
        foreach (var look in (ReadOnlySpan<SceneObject>)[_StateMultiplayerBattle, _StateFriendlyBattle, _StateTimeOut])
            look.SetActive(look == state);
        _ButtonClose.SetActive(true);
    }
}
