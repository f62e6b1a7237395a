namespace Kroxy.League;

/// <summary>The three boards, the player's division with those above it, and the season.</summary>
public sealed partial class DialogArenaRankings : TDialog
{
    const string TabKey = "MultiSelectedLeadrboard";

    public static QelEvent EventButtonAddFriendPressed;

    /// <summary>The dialog has closed, and the end of a season waits to be shown.</summary>
    public static QelEvent EventNewSeason;

    /// <summary>A friend asks for a battle while the player looks at the boards.</summary>
    public static QelEvent<HerokuLeaderboards.HerokuScore> EventChallengeReceived;

    public MultiplayerLeagueSettingsContainer _LeagueSettingsContainer = null!;
    public DivisionSettings _CurrentDivision = null!;

    /// <summary>The divisions above the player's, nearest first.</summary>
    public DivisionSettings[] _NextDivisions = [];

    /// <summary>The country whose players stand on the middle board.</summary>
    public Text _CoutryCode = null!;

    /// <summary>The tabs and their boards, in the order of <see cref="ELeaderboardType"/>.</summary>
    public Toggle[] _Tabs = [];

    public LeaderboardData[] _Leaderboards = [];

    bool m_bChangeSeason;

    /// <summary>All three boards are fetched at once, so that each is there when its tab is pressed.</summary>
    public override void ShowDialog()
    {
        InitLeague();
        _CoutryCode.Value = Device.Region;
        foreach (var board in _Leaderboards) board.RefreshPlayersList();
        if (Preferences.GetInt(TabKey) is var tab && tab >= 0 && tab < _Tabs.Length) _Tabs[tab].IsOn = true;
        base.ShowDialog();
    }

    public void EvTabPressed(ELeaderboardType board) => Preferences.SetInt(TabKey, (int)board);

    public void Close()
    {
        m_bChangeSeason = true;
        HideDialog();
    }

    public override void CloseDialog() => Close();

    public void EvButtonAddFriendPressed()
    {
        HideDialog();
        EventButtonAddFriendPressed.FastInvoke();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        HerokuFriends.EventChallengeReceived.Listen(this, EvChallengeReceived);
        HerokuLeague.EventNewSeasonReceived.Listen(this, Close);
        HerokuSessionManager.EventChallengeFriend.Listen(this, _ => HideDialog());
        KroxyParkFader.WhenCovered(this, Place.Park, Place.SpectatorPark, HideDialogNow);
    }

    protected override void EvEndHiding(ObjectInOutGroup? group)
    {
        base.EvEndHiding(group);
        if (m_bChangeSeason && HerokuLeague.IsNewSeason) EventNewSeason.FastInvoke();
    }

    /// <summary>While the player is busy with another dialog, the banner has to do.</summary>
    void EvChallengeReceived(HerokuLeaderboards.HerokuScore friend)
    {
        if (DialogManager.singleton.OpenedDialogs.LastOrDefault() == this) EventChallengeReceived.FastInvoke(friend);
    }

    void InitLeague()
    {
        int? rating = SaveGame.File._ArenaMultiplayerRating;
        _CurrentDivision.Show(_LeagueSettingsContainer, rating);
        foreach (var next in _NextDivisions)
            next.Show(_LeagueSettingsContainer, rating = _LeagueSettingsContainer.Above(rating));
    }
}
