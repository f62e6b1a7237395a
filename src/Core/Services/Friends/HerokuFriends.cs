using System.Text.Json;
using Kroxy.Wire;

namespace Kroxy.Services;

/// <summary>
/// The player's friends, who of them is online and what they do, as the presence channel reports it; and the battle that the
/// player is arranging with one of them.
/// </summary>
public sealed partial class HerokuFriends : Component
{
    public enum VisitParkState { Unknown, Started, Finished, Gift }

    public static QelEvent EventOnlineFriendsListUpdated;
    public static QelEvent<List<Friend>> EventGetFriendsSuccess;
    public static QelEvent EventGetFriendsFailed;
    public static QelEvent EventFriendAdded, EventFriendRemoved;

    /// <summary>Somebody knows the player from the social network, and becomes a friend if that holds both ways.</summary>
    public static QelEvent EventNamed;

    public static QelEvent<int> EventFriendLoggedIn, EventFriendSignedOut;
    public static QelEvent<int, VisitParkState> EventFriendVisitedPark;

    const string AnyKey = "HF_Any";

    static Dictionary<int, Friend> m_vFriendsDict = [];

    List<Friend>? m_vFriendsList;

    public static IReadOnlyCollection<Friend> Friends => m_vFriendsDict.Values;

    /// <summary>The presence service has accepted the player's login, and the channel still stands.</summary>
    public static bool IsOnline { get; private set; }

    /// <summary>The last list had somebody in it, maybe in an earlier run: the services can lose it.</summary>
    internal static bool HadAny
    {
        get => Preferences.GetInt(Backend.KeyHere(AnyKey)) != 0;
        private set => Preferences.SetInt(Backend.KeyHere(AnyKey), value ? 1 : 0);
    }

    public static Friend? GetFriend(int id) => m_vFriendsDict.GetValueOrDefault(id);
    public static string GetFriendAlias(int id) => GetFriend(id)?._Alias ?? "";
    public static ArenaState GetFriendState(int id) => GetFriend(id)?._State ?? ArenaState.Disconnected;

    /// <summary>Both have added each other.</summary>
    public static bool IsFriend(int id) => GetFriend(id) is { _Waits: false };

    /// <summary>The player has added them, but they have yet to add the player.</summary>
    public static bool IsFriendWaiting(int id) => GetFriend(id) is { _Waits: true };

    public static bool IsFriendOnline(int id) => GetFriend(id) is { _IsOnline: true };
    public static bool IsFriendFighting(int id) => IsFriendOnline(id) && GetFriendState(id) != ArenaState.Disconnected;

    /// <summary>Tells a friend that the player looks at their park, or has left it.</summary>
    public static void VisitPark(int friend, VisitParkState state) => EmitAbout(friend, "visitPark", state);

    /// <summary>Hands out the list that is known, and asks for a new one.</summary>
    public void GetFriends()
    {
        if (m_vFriendsList is not null) EventGetFriendsSuccess.FastInvoke(m_vFriendsList);
        if (!HerokuSocketClient.IsConnected) EventGetFriendsFailed.FastInvoke();   // nobody would answer
        HerokuSocketClient.Emit(
            "getFriends", HerokuAccountFacebook.FriendsList is { Count: > 0 } ids ? new() { ["fbids"] = ids } : []);
    }

    public void AddFriend(int id) => EmitAbout(id, "addFriend");
    public void RemoveFriend(int id) => EmitAbout(id, "removeFriend");

    protected override void OnCreated()
    {
        HerokuSocketClient.EventDataReceived.Listen(this, EvSocketDataReceived);
        HerokuSocketClient.EventConnectionClosed.Listen(this, EvChannelLost);
        HerokuSocketClient.EventSocketSignedOut.Listen(this, EvChannelLost);
    }

    /// <summary>No friend has left, so no leaving is announced; the next login brings the list anew.</summary>
    void EvChannelLost()
    {
        if (!IsOnline) return;
        IsOnline = false;
        foreach (var friend in m_vFriendsDict.Values) friend._IsOnline = false;
        HearCalls();
        EventOnlineFriendsListUpdated.FastInvoke();
    }

    static void EmitAbout(int friend, string command, VisitParkState? visit = null)
    {
        if (friend < 1) return;
        Dictionary<string, object> data = new() { ["fuid"] = friend };
        if (visit is { } state) data["state"] = (int)state;
        HerokuSocketClient.Emit(command, data);
    }

    void EvSocketDataReceived(int id, string command, string data)
    {
        try
        {
            Take(id, command, data);
        }
        catch (Exception failure) when (failure is JsonException or ArgumentException)
        {
            Log.Warning($"Socket response error: {failure.Message}");
            if (command == "evGetFriends") EventGetFriendsFailed.FastInvoke();
        }
    }

    void Take(int id, string command, string data)
    {
        switch (command)
        {
            case "evLoggedIn" when id == HerokuSessionManager.HerokuId:
                IsOnline = true;
                if (State != ArenaState.Disconnected) UpdateArenaState();   // with the old line went what friends saw
                GetFriends();
                break;
            case "evGetFriends":
                TakeList(data == "" ? [] : Envelope.Read<FriendStates>(data).Ids);
                break;
            case "evConStatus" when data != "":
                TakeStatus(id, Envelope.Read<ConnectionState>(data).ConStatus == 1);
                break;
            case "evArenaState" when data != "":
                TakeArenaState(Envelope.Read<FriendState>(data));
                break;
            case "evParkVisited" when data != "" && id != HerokuSessionManager.HerokuId:
                EventFriendVisitedPark.FastInvoke(id, (VisitParkState)Envelope.Read<ParkVisit>(data).State);
                break;
            case "evFriendAdded" when data != "":
                EventFriendAdded.FastInvoke();
                break;
            case "evFriendRemoved" when data != "":
                EventFriendRemoved.FastInvoke();
                break;
            case "evNamed":
                EventNamed.FastInvoke();
                break;
        }
    }

    void TakeList(FriendState[] listed)
    {
        List<Friend> friends = [.. listed.Select(friend => new Friend(friend))];
        m_vFriendsDict = friends.ToDictionary(friend => friend._Uid);
        m_vFriendsList = friends;
        HadAny = friends.Count > 0;
        HearCalls();
        EventGetFriendsSuccess.FastInvoke(friends);
        EventOnlineFriendsListUpdated.FastInvoke();
    }

    void TakeStatus(int id, bool online)
    {
        var friend = GetFriend(id);
        bool changed = friend?._IsOnline != online;
        friend?._IsOnline = online;
        if (changed && online) EventFriendLoggedIn.FastInvoke(id);
        if (changed && !online) EventFriendSignedOut.FastInvoke(id);
        HearCalls();
        EventOnlineFriendsListUpdated.FastInvoke();
    }

    void TakeArenaState(FriendState state)
    {
        if (state.Id < 1) return;
        if (GetFriend(state.Id) is { } known) known.Set(state);
        else m_vFriendsDict.Add(state.Id, new(state));
        HearCalls();
        EventOnlineFriendsListUpdated.FastInvoke();
    }

    /// <summary>A friend, as the presence service last described them.</summary>
    public sealed class Friend
    {
        public readonly string _Alias;
        public readonly int _Uid;

        /// <summary>Whom the friend has challenged, and the id of that battle.</summary>
        public int _BattleId;
        public string _BattleGuid = "";

        public float _MaxPower, _Version;
        public bool _IsOnline, _Visible;

        /// <inheritdoc cref="IsFriendWaiting"/>
        public bool _Waits;

        public ArenaState _State;

        internal Friend(FriendState state)
        {
            (_Alias, _Uid) = (state.Al ?? "", state.Id);
            Set(state);
        }

        internal void Set(FriendState state)
        {
            (_BattleId, _BattleGuid, _State) = (state.Bi, state.Bu ?? "", (ArenaState)state.St);
            (_MaxPower, _Version, _Visible) = (state.MaxPow, state.Ver, state.Visible);
            (_IsOnline, _Waits) = (state is { Cs: 1, Visible: true }, state.Waits);
        }
    }
}
