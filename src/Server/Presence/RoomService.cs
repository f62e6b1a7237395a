using System.Net.WebSockets;
using System.Text.Json;

namespace Kroxy.Server;

/// <summary>
/// What the makers' socket bench talks to: a room for each region, and messages to a room, a player or the server.
/// It knows no real players and stores nothing.
/// </summary>
sealed class RoomService
{
    const int LongestMessage = 16 << 10;

    readonly Dictionary<Line, (int Uid, string? Room)> m_vGuests = [];

    /// <summary>Serves one bench until it leaves.</summary>
    public async Task Attend(WebSocket socket, CancellationToken end)
    {
        var guest = new Line();
        await guest.Run(socket, LongestMessage, text => Hear(guest, text), end);
        lock (m_vGuests) m_vGuests.Remove(guest);
    }

    void Hear(Line sender, string text)
    {
        try
        {
            lock (m_vGuests) Handle(sender, Envelope.Read<RoomMessage>(text));
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException or ArgumentException)
        {
            sender.Send(Envelope.Refusal);
        }
    }

    void Handle(Line sender, RoomMessage message)
    {
        string? room = message switch
        {
            { Type: "Command", Cmd: "JoinRoom" } => $"room-{message.Data?["reg"]}",
            { Type: "Command", Cmd: "LeaveRoom" } => null,
            _ => m_vGuests.GetValueOrDefault(sender).Room,
        };
        m_vGuests[sender] = (message.Uid, room);
        var readers = m_vGuests.Where(guest => message.Type switch
        {
            "Private" => $"{guest.Value.Uid}" == message.Id,
            "Room" => room is not null && room == message.Id && guest.Value.Room == room,
            _ => guest.Key == sender,
        }).ToList();

        string answer = Envelope.Write(message.Type == "Command" ? message with { Id = room } : message);
        foreach (var (reader, _) in readers) reader.Send(answer);
        if (readers.Count == 0) sender.Send(Envelope.Refusal);
    }
}
