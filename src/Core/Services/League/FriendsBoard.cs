using Kroxy.Wire;
using static Kroxy.Services.HerokuLeaderboards;

namespace Kroxy.Services;

/// <summary>The board of the player and the friends. It is put together anew whenever the list of friends arrives.</summary>
sealed class FriendsBoard(LeagueRequests requests) : Component
{
    const float Patience = 5;

    List<HerokuFriends.Friend> m_vLocalFriends = [];
    List<HerokuAccount.HerokuFriend> m_vSocialFriends = [];
    string m_strSocialName = "";
    bool m_bWanted;

    /// <summary>Best first; then those who have yet to add the player, without a place.</summary>
    public List<HerokuScore> Scores { get; private set; } = [];

    /// <summary>Asks who the friends are now. If nobody answers, those who are known will do.</summary>
    public void Ask()
    {
        m_bWanted = true;
        HerokuSessionManager.GetHerokuFriends();
        StartRoutine(GatherLater());
    }

    protected override void OnCreated()
    {
        HerokuFriends.EventGetFriendsSuccess.Listen(this, friends =>
        {
            m_vLocalFriends = friends;
            Gather();
        });
        HerokuFriends.EventGetFriendsFailed.Listen(this, Gather);
        HerokuAccountFacebook.EventUpdateFriendsSuccess.Listen(this,
            (friends, ownName) => (m_vSocialFriends, m_strSocialName) = (friends, ownName));
    }

    static HerokuScore Entry(HerokuAccount.HerokuFriend friend) =>
        Entry(friend._HerokuId, friend._HerokuAlias, friend._SocialAlias, friend._SocialType);

    static HerokuScore Entry(int id, string alias, string socialAlias = "", SocialType type = SocialType.Heroku)
    {
        string name = alias != "" ? alias : socialAlias != "" ? socialAlias : $"Player {HerokuSessionManager.EncodeDinoID(id)}";
        return new()
        {
            _HerokuID = id, _HerokuAlias = name, _SocialAlias = socialAlias != "" ? socialAlias : name, _SocialType = type,
            _Friend = id != HerokuSessionManager.HerokuId, _Waits = HerokuFriends.IsFriendWaiting(id),
        };
    }

    IEnumerator<Wait> GatherLater()
    {
        yield return Wait.UnscaledSeconds(Patience);
        if (m_bWanted) Gather();
    }

    /// <summary>Whoever is a friend in two ways is listed under the social name.</summary>
    void Gather()
    {
        if (HerokuSessionManager.HerokuId < 1 || !SaveGame.IsSaveExists)
        {
            Fail();
            return;
        }
        HerokuScore[] everybody =
        [
            Entry(HerokuSessionManager.HerokuId, SaveGame.File._PlayerName ?? "", m_strSocialName),
            .. m_vSocialFriends.Where(friend => IsSocialFriend(friend._HerokuId)).Select(Entry),
            .. m_vLocalFriends.Select(friend => Entry(friend._Uid, friend._Alias)),
        ];
        var entries = everybody.DistinctBy(entry => entry._HerokuID).ToDictionary(entry => entry._HerokuID);
        requests.Ask<Board>("getFriendScores", new FriendBoardQuery([.. entries.Keys]), board => Take(board, entries));
    }

    /// <summary>Friends of whom the league knows nothing are left out.</summary>
    void Take(Board? board, Dictionary<int, HerokuScore> entries)
    {
        if (board?.Leaderboard is not { } answers)
        {
            Fail();
            return;
        }
        m_bWanted = false;
        foreach (var answer in answers.OfType<BoardEntry>()) entries.GetValueOrDefault(answer.Id)?.Update(answer);
        Scores = [.. entries.Values.Where(entry => entry._Region != "" || entry._Waits)
            .OrderBy(entry => entry._Waits).ThenByDescending(entry => entry._Value)];
        foreach (var (index, entry) in Scores.Index()) entry._Rank = entry._Waits ? 0 : index + 1;
        EventLoadLeaderboardSuccess.FastInvoke(board.Region ?? "friends", Scores);
    }

    void Fail()
    {
        if (m_bWanted) EventLoadLeaderboardFailed.FastInvoke();
        m_bWanted = false;
    }
}
