/*
 * Fills one row of a leaderboard from a score entry and fades it in after a delay. Init does all
 * the filling and must run before the row is pressed or refreshed, since both rely on the entry it
 * stores. On a friends' board the row goes on listening, so that its online and fighting icons
 * stay current.
 */
namespace Kroxy.League;

/// <summary>A player's row on a board.</summary>
public sealed class ArenaRankingSlot : Component
{
    public static QelEvent<ArenaRankingSlot> EventSlotPressed;

    public Text _Rank = null!, _Alias = null!, _Score = null!, _CrownsNum = null!;
    public Image _Background = null!, _Flag = null!;

    /// <summary>For odd rows, for even rows, and for the player's own.</summary>
    public Color _PlayerColor1 = Color.White, _PlayerColor2 = Color.White, _LocalPlayerColor = Color.White;

    public ObjectInOutGroup _Fader = null!;
    public ArenaNetworkFlagsManager _FlagsManager = null!;

    /// <summary>Only friends can be tapped.</summary>
    public Button _Button = null!;

    public SceneObject _Online = null!, _Fight = null!, _Info = null!;

    /// <summary>For one who has yet to add the player, and of whom only the name is known.</summary>
    public SceneObject _Waiting = null!;

    public SceneObject _Rating = null!;
    public SceneObject _Honours = null!, _Crown = null!, _GoldPickaxe = null!, _Totems = null!;

    /// <summary>The places of honour, first to third.</summary>
    public SceneObject[] _Medals = [];

    /// <summary>The entry that it shows.</summary>
    public HerokuLeaderboards.HerokuScore m_pHerokuScore { get; set; } = null!;

    public void Init(int index, HerokuLeaderboards.HerokuScore score, float delay, bool isFriendsBoard)
    {
        m_pHerokuScore = score;
        (_Rank.Value, _Alias.Value, _Score.Value, _CrownsNum.Value) =
            (score._Waits ? "" : $"{score._Rank}", score._HerokuAlias, $"{score._Value}", $"{score._Crowns}");
        // The number appears from two crowns on; a single one is told by the icon alone.
        _CrownsNum.Object.SetActive(score._Crowns > 1);
        _Crown.SetActive(score._Crowns > 0);
        _GoldPickaxe.SetActive(score._GoldenPickaxe > 0);
        _Totems.SetActive(score._NumTotems > 0);
        // The group hides only if all three honours are zero.
        _Honours.SetActive(score is not { _Crowns: 0, _GoldenPickaxe: 0, _NumTotems: 0 });
        // Places count from 0 and ranks from 1: rank 1 lights the first medal, and with three
        // medals rank 4 lights none.
        foreach (var (place, medal) in _Medals.Index()) medal.SetActive(score._Rank == place + 1);

        _Button.Interactable = score._Friend;
        _Info.SetActive(score._Friend);
        _Waiting.SetActive(score._Waits);
        _Rating.SetActive(!score._Waits);
        // The player's own colour goes before the stripes. Index 0 takes _PlayerColor2 and index 1
        // _PlayerColor1.
        _Background.Color = score._HerokuID == HerokuSessionManager.HerokuId ? _LocalPlayerColor
            : index % 2 == 0 ? _PlayerColor2
            : _PlayerColor1;
        // Friends' boards show no flags, and neither does an entry without a region.
        _Flag.Object.SetActive(!isFriendsBoard && score._Region != "");
        _Flag.Sprite = _FlagsManager.GetFlag(score._Region);

        if (isFriendsBoard) HerokuFriends.EventOnlineFriendsListUpdated.Listen(this, RefreshStatusIcon);
        // Sets the icons at once; the event alone would leave them unset until the next update,
        // and other boards do not listen at all.
        RefreshStatusIcon();
        StartRoutine(Appear(delay));
    }

    public void EvPressed() => EventSlotPressed.FastInvoke(this);

    void RefreshStatusIcon()
    {
        // Fighting outranks online, so at most one icon shows, and none for a player who is not a
        // friend.
        bool isFighting = HerokuFriends.IsFriendFighting(m_pHerokuScore._HerokuID);
        _Online.SetActive(m_pHerokuScore._Friend && !isFighting && HerokuFriends.IsFriendOnline(m_pHerokuScore._HerokuID));
        _Fight.SetActive(m_pHerokuScore._Friend && isFighting);
    }

    IEnumerator<Wait> Appear(float delay)
    {
        yield return Wait.RealSeconds(delay);
        _Fader.StartTransitionIn();
    }
}
