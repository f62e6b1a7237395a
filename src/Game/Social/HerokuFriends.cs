using Kroxy.Wire;

namespace Kroxy.Social;

/// <summary>The player's friends and who of them is online, as the presence channel reports it.</summary>
public sealed class HerokuFriends : Component
{
    public sealed class Friend(FriendState listed)
    {
        public string _Alias = listed.Al;
        public int _Uid = listed.Id;
        public bool _IsOnline = listed is { Cs: 1, Visible: true };
    }

    public enum VisitParkState { Unknown, Started, Finished, Gift }

    public static QelEvent EventOnlineFriendsListUpdated;
    public static QelEvent<int> EventFriendLoggedIn, EventFriendSignedOut;
    public static QelEvent<int, VisitParkState> EventFriendVisitedPark;
    public static QelEvent<HerokuLeaderboards.HerokuScore> EventChallengeReceived;

    /// <summary>Tells the id of a battle that the player has turned down.</summary>
    public static QelEvent<string> EventBattleIgnored;

    /// <summary>The friend with whom a battle is being arranged; 0 if there is none.</summary>
    public static int m_nChallengedFriendId;

    static Dictionary<int, Friend> m_vFriendsDict = [];

    public static IReadOnlyCollection<Friend> Friends => m_vFriendsDict.Values;

    /// <summary>The presence service has accepted the player's login, and the channel still stands.</summary>
    public static bool IsOnline { get; private set; }

    /// <summary>The other side of the battle that is being arranged, and the player's own best battle value.</summary>
    public (HerokuLeaderboards.HerokuScore Friend, float MaxPower)? Challenge { get; private set; }

    public static Friend? GetFriend(int id) => m_vFriendsDict.GetValueOrDefault(id);
    public static bool IsFriend(int id) => m_vFriendsDict.ContainsKey(id);
    public static bool IsFriendOnline(int id) => GetFriend(id) is { _IsOnline: true };

    public void GetFriends() =>
        HerokuSocketClient.Emit(
            "getFriends", HerokuAccountFacebook.FriendsList is { Count: > 0 } ids ? new() { ["fbids"] = ids } : []);

    public void AddFriend(int id) => EmitAbout(id, "addFriend");
    public void RemoveFriend(int id) => EmitAbout(id, "removeFriend");

    public void ChallengeFriend(int id, HerokuLeaderboards.HerokuScore friend, float maxPower) =>
        (m_nChallengedFriendId, Challenge) = (id, (friend, maxPower));

    protected override void OnCreated()
    {
        HerokuSocketClient.EventDataReceived.Listen(this, EvSocketDataReceived);
        HerokuSocketClient.EventConnectionClosed.Listen(this, EvChannelLost);
        HerokuSocketClient.EventSocketSignedOut.Listen(this, EvChannelLost);
    }

    /// <summary>Nobody has left, so nobody is announced; the next login brings the list anew.</summary>
    static void EvChannelLost()
    {
        if (!IsOnline) return;
        IsOnline = false;
        foreach (var friend in m_vFriendsDict.Values) friend._IsOnline = false;
        EventOnlineFriendsListUpdated.FastInvoke();
    }

    static void EmitAbout(int friend, string command)
    {
        if (friend > 0) HerokuSocketClient.Emit(command, new() { ["fuid"] = friend });
    }

    static void TakeList(FriendStates list)
    {
        m_vFriendsDict = list.Ids.ToDictionary(listed => listed.Id, listed => new Friend(listed));
        EventOnlineFriendsListUpdated.FastInvoke();
    }

    static void TakeStatus(int id, bool online)
    {
        var friend = GetFriend(id);
        bool changed = friend?._IsOnline != online;
        friend?._IsOnline = online;
        if (changed && online) EventFriendLoggedIn.FastInvoke(id);
        if (changed && !online) EventFriendSignedOut.FastInvoke(id);
        EventOnlineFriendsListUpdated.FastInvoke();
    }

    void EvSocketDataReceived(int id, string command, string data)
    {
        switch (command)
        {
            case "evLoggedIn" when id == HerokuSessionManager.HerokuId:
                IsOnline = true;
                GetFriends();
                break;
            case "evGetFriends" when data != "":
                TakeList(Envelope.Read<FriendStates>(data));
                break;
            case "evConStatus" when data != "":
                TakeStatus(id, Envelope.Read<ConnectionState>(data).ConStatus == 1);
                break;
        }
    }
}
