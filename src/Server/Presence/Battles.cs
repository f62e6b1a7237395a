using System.Net.WebSockets;
using System.Text.Json;
using Microsoft.AspNetCore.Http;

namespace Kroxy.Server;

/// <summary>
/// The rooms in which two players meet and fight. They pass on what is said, in order and unread, and are forgotten when both
/// have gone.
/// </summary>
sealed class Battles(Func<int, int, bool> areFriends, ServerOptions options)
{
    const int Seats = 2, LongestCommand = 32 << 10;

    /// <summary>A player who is cut off must not keep the other waiting.</summary>
    public static WebSocketAcceptContext LineSettings =>
        new() { KeepAliveInterval = TimeSpan.FromSeconds(5), KeepAliveTimeout = TimeSpan.FromSeconds(10) };

    /// <summary>The rooms that wait for a second player, oldest first.</summary>
    readonly List<Room> m_vOpenRooms = [];

    readonly Lock m_pOneAtATime = new();

    /// <param name="name">Null for a room that strangers may join.</param>
    /// <param name="value">The battle value of the player who has opened it.</param>
    /// <param name="balance">What decides a battle in that player's game.</param>
    sealed class Room(string? name, int value, string? balance)
    {
        public string? Name => name;
        public string? Balance => balance;
        public int Value => value;
        public List<Fighter> Fighters { get; } = new(Seats);
    }

    sealed class Fighter(int uid) : Line
    {
        public int Uid => uid;
        public Room? Room { get; set; }
        public Fighter? Opponent => Room?.Fighters.Find(fighter => fighter != this);

        public void Tell(BattleNews news) => Send(Envelope.Write(news));
    }

    /// <summary>Serves one player until the line ends.</summary>
    public async Task Attend(WebSocket socket, Caller caller, CancellationToken end)
    {
        if (caller.Uid < 1) return;
        var fighter = new Fighter(caller.Uid);
        await fighter.Run(socket, LongestCommand, text => Hear(fighter, text), end);
        lock (m_pOneAtATime) Leave(fighter);
    }

    void Hear(Fighter sender, string text)
    {
        try
        {
            var command = Envelope.Read<BattleCommand>(text);
            lock (m_pOneAtATime) Handle(sender, command);
        }
        catch (Exception failure)
        {
            if (failure is not (RefusalException or JsonException)) options.Complain($"Battles -> {failure}");
            sender.Tell(new("failed"));
        }
    }

    void Handle(Fighter sender, BattleCommand command)
    {
        switch (command.Cmd)
        {
            case "join":
                Sit(sender, FindRoom(sender, command) ?? throw new RefusalException());
                break;
            case "create":   // or join one that has opened since the last attempt, so that two who search at once do meet
                Sit(sender, FindRoom(sender, command) ?? new(name: null, command.Value, command.Balance));
                break;
            case "enter":
                Require.That(IsSharedWithFriend(command.Room, sender.Uid));
                MeetFriend(sender, command, m_vOpenRooms.Find(room => room.Name == command.Room));
                break;
            case "leave":
                Leave(sender);
                break;
            case "tell":
                sender.Opponent?.Tell(new("told", Data: command.Data));
                break;
            default:
                throw new RefusalException();
        }
    }

    Room? FindRoom(Fighter seeker, BattleCommand wish) => m_vOpenRooms.Find(room =>
        room.Name is null && room.Balance == wish.Balance && room.Value >= wish.Min && room.Value <= wish.Max && room.Fighters[0].Uid != seeker.Uid);

    /// <summary>Who waits there with another version of the game hears why nothing comes of it, too.</summary>
    void MeetFriend(Fighter sender, BattleCommand command, Room? room)
    {
        if (room is null || room.Balance == command.Balance) Sit(sender, room ?? new(command.Room, value: 0, command.Balance));
        else foreach (var fighter in (Fighter[])[sender, .. room.Fighters]) fighter.Tell(new("unequal"));
    }

    /// <summary>Two friends call their room by both their ids.</summary>
    bool IsSharedWithFriend(string? name, int uid) =>
        name?.Split('_') is [var one, var other] && int.TryParse(one, out int first) && int.TryParse(other, out int second)
        && (first == uid || second == uid) && areFriends(first, second);

    void Sit(Fighter newcomer, Room room)
    {
        Leave(newcomer);
        foreach (var former in room.Fighters.FindAll(fighter => fighter.Uid == newcomer.Uid)) Leave(former);   // its line is dead
        room.Fighters.Add(newcomer);
        newcomer.Room = room;
        bool isFull = room.Fighters.Count == Seats;
        if (isFull) m_vOpenRooms.Remove(room);
        else m_vOpenRooms.Add(room);
        newcomer.Tell(new("joined", room.Fighters.Count, IsMaster: !isFull));
        newcomer.Opponent?.Tell(new("entered", room.Fighters.Count, IsMaster: true));
    }

    /// <summary>The seat stays empty: a room sees one battle.</summary>
    void Leave(Fighter fighter)
    {
        if (fighter.Room is not { } room) return;
        fighter.Opponent?.Tell(new("left", Players: 1));
        room.Fighters.Remove(fighter);
        fighter.Room = null;
        m_vOpenRooms.Remove(room);
    }
}
