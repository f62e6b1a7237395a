using System.Net.WebSockets;
using System.Text.Json;

namespace Kroxy.Server;

/// <summary>Lets friends find each other and see each other come and go. One command is handled at a time.</summary>
sealed class PresenceService(
    Players players, PlayerKeys keys, Accounts accounts, Friendships friendships, Names names, ServerOptions options)
{
    const int LongestCommand = 64 << 10, MostSocialFriends = 1000, NamesAnHour = 20;

    static readonly FriendState m_pSecondPlayer =
        new(1_000_000, "Rexy", Cs: 1, Visible: true, float.Parse(Release.Version), MaxPow: 100);

    readonly List<Attendee> m_vAttendees = [];

    /// <summary>
    /// Whoever asks for every Dino ID there can be learns few names. At home each player has a ration; another computer has one
    /// for all players that it makes up.
    /// </summary>
    readonly Ration<object> m_pLookUps = new(NamesAnHour, TimeSpan.FromHours(1), options.Clock);

    readonly Ration<(int, int)> m_pMeetings = new(1, TimeSpan.FromMinutes(1), options.Clock);

    /// <summary>Serves one game until it leaves.</summary>
    public async Task Attend(WebSocket socket, Caller caller, CancellationToken end)
    {
        var attendee = new Attendee(caller);
        lock (m_vAttendees) m_vAttendees.Add(attendee);
        await attendee.Run(socket, LongestCommand, text => Hear(attendee, text), end);
        lock (m_vAttendees)
        {
            m_vAttendees.Remove(attendee);
            if (attendee.Uid > 0) Announce(attendee);
        }
    }

    /// <summary>Sends a player's games a message about somebody, if the player is online.</summary>
    public void Tell(int uid, string command, int about, object payload)
    {
        lock (m_vAttendees)
            foreach (var side in m_vAttendees.Where(side => side.Uid == uid)) side.Tell(command, about, payload);
    }

    /// <summary>Takes a player who has given up the social account off the lists of those who knew it by that.</summary>
    public void PartFriends(int uid)
    {
        var concerned = friendships.WhoNamed(uid).Append(uid).ToHashSet();
        lock (m_vAttendees)
            foreach (var side in m_vAttendees.Where(side => concerned.Contains(side.Uid))) ListFriends(side);
    }

    void Hear(Attendee sender, string text)
    {
        try
        {
            lock (m_vAttendees) Handle(sender, Envelope.Read<PresenceCommand>(text));
        }
        catch (Exception failure)
        {
            if (failure is not (RefusalException or JsonException)) options.Complain($"PresenceService -> {failure}");
        }
    }

    void Handle(Attendee sender, PresenceCommand command)
    {
        // A message counts only after the login (a game asks for its friends again after it), and only for its sender.
        Require.That(sender.Uid == 0 ? command.Cmd == "login" : command.Uid == sender.Uid);
        switch (command.Cmd)
        {
            case "login": LogIn(sender, command); break;
            case "setStatus": SetStatus(sender, online: command.ConStatus == 1); break;
            case "getFriends": MeetFriends(sender, command.Fbids ?? []); break;
            case "getFriend": sender.Tell("evGetFriend", sender.Uid, LookUp(sender, command.Fuid)); break;
            case "addFriend": AddFriend(sender, command.Fuid); break;
            case "removeFriend": RemoveFriend(sender, command.Fuid); break;
            case "visitPark": TellOfVisit(sender, command.Fuid, command.State); break;
            case "arenaUpdate": UpdateArena(sender, command); break;
        }
    }

    void LogIn(Attendee sender, PresenceCommand login)
    {
        Require.That(keys.Claim(sender.Caller, login.Uid));
        if (login.Protect) players.Protect(login.Uid);
        players.SetAlias(login.Uid, login.Alias);
        sender.State = new(login.Uid, Require.Text(login.Alias), Cs: 1, login.Visible, login.Ver, login.MaxPow);
        sender.Tell("evLoggedIn", sender.Uid);
        Announce(sender);
        ShowState(sender);   // of somebody who was away, friends know the name alone
    }

    void SetStatus(Attendee sender, bool online)
    {
        sender.State = sender.State with { Cs = online ? 1 : 0 };
        Announce(sender);
    }

    /// <summary>Those who came earlier could not name the newcomer yet, so their games are told to ask again.</summary>
    void MeetFriends(Attendee sender, int[] socialFriends)
    {
        Require.That(socialFriends.Length <= MostSocialFriends);
        var concerned = friendships.Name(sender.Uid, socialFriends);
        ListFriends(sender);
        if (concerned.Count == 0 || !accounts.HasSocial(sender.Uid)) return;
        var friends = friendships.Of(sender.Uid);
        foreach (var other in m_vAttendees.Where(other => concerned.Contains(other.Uid)))
            if (friends.Contains(other.Uid)) ListFriends(other);
            else if (m_pMeetings.TryTake((sender.Uid, other.Uid))) other.Tell("evNamed", sender.Uid);
    }

    /// <summary>Of those who have not added the player, the game gets the name and nothing else.</summary>
    void ListFriends(Attendee reader)
    {
        var friends = friendships.Of(reader.Uid);
        var listed = friends.Select(StateOf).Concat(friendships.AddedBy(reader.Uid).Except(friends)
            .Select(uid => new FriendState(uid, names.Of(uid, reader.Uid), Waits: true)));
        if (options.Trial.SecondPlayer) listed = listed.Append(m_pSecondPlayer);
        reader.Tell("evGetFriends", reader.Uid, new FriendStates([.. listed.OfType<FriendState>()]));
    }

    void AddFriend(Attendee sender, int friend)
    {
        if (friend == sender.Uid || players.Find(friend) is null || !MayLookUp(sender, friend))
        {
            sender.Tell("evFriendAdded", sender.Uid);   // without a payload: nobody was added
            return;
        }
        friendships.Add(sender.Uid, friend);
        TellBoth("evFriendAdded", sender, friend, areFriends: friendships.Are(sender.Uid, friend));
    }

    void RemoveFriend(Attendee sender, int friend)
    {
        bool wereFriends = friendships.Are(sender.Uid, friend);
        friendships.Remove(sender.Uid, friend);
        TellBoth("evFriendRemoved", sender, friend, wereFriends);
    }

    void TellOfVisit(Attendee visitor, int host, int state)
    {
        if (friendships.Are(visitor.Uid, host)) Tell(host, "evParkVisited", visitor.Uid, new ParkVisit(state));
    }

    /// <summary>Friends see what the player does in the online arena, and one of them may be called to a battle.</summary>
    void UpdateArena(Attendee sender, PresenceCommand news)
    {
        Require.That(news.FriendId == 0 || friendships.Are(sender.Uid, news.FriendId));
        sender.State = sender.State with
        {
            St = news.ArenaState,
            Bi = news.FriendId,
            Bu = Require.Optional(news.BattleGuid),
            MaxPow = news.MaxPow,
            Visible = news.Visible,
        };
        ShowState(sender);
    }

    void ShowState(Attendee player)
    {
        var (friends, state) = (friendships.Of(player.Uid), StateOf(player.Uid));
        foreach (var friend in m_vAttendees.Where(other => friends.Contains(other.Uid)))
            friend.Tell("evArenaState", player.Uid, state);
    }

    /// <summary>Nobody hears of strangers.</summary>
    void TellBoth(string news, Attendee sender, int friend, bool areFriends)
    {
        sender.Tell(news, sender.Uid, new PlayerId(friend));
        foreach (var side in m_vAttendees.Where(side => side.Uid == sender.Uid || (areFriends && side.Uid == friend)))
            ListFriends(side);
    }

    /// <summary>Tells a player's friends whether the player is online, here or in another game.</summary>
    void Announce(Attendee player)
    {
        var status = new ConnectionState(StateOf(player.Uid)?.Cs ?? 0);
        var friends = friendships.Of(player.Uid);
        foreach (var friend in m_vAttendees.Where(other => friends.Contains(other.Uid)))
            friend.Tell("evConStatus", player.Uid, status);
    }

    FriendState? StateOf(int uid)
    {
        if (players.Find(uid) is not { } player) return null;
        var online = m_vAttendees.Find(attendee => attendee.State is { Cs: 1 } && attendee.Uid == uid);
        return (online?.State ?? new(uid, "")) with { Al = player.Alias ?? "" };   // it may have changed since the login
    }

    /// <summary>Who adds the player just looked up learns nothing more.</summary>
    bool MayLookUp(Attendee sender, int uid)
    {
        if (uid != sender.LookedUp && !m_pLookUps.TryTake(sender.Caller.Guest ?? (object)sender.Uid)) return false;
        sender.LookedUp = uid;
        return true;
    }

    /// <summary>Null for one too many, and the game says so.</summary>
    PlayerCard? LookUp(Attendee sender, int uid) =>
        MayLookUp(sender, uid) ? new(names.Of(uid, sender.Uid), players.Find(uid)?.Region ?? "", uid) : null;
}
