using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

namespace Kroxy.Server;

/// <summary>One game on the presence channel.</summary>
sealed class Attendee
{
    const int LongestBacklog = 256;

    // A game that stops reading loses its oldest news instead of holding up the others.
    readonly Channel<string> m_vOutgoing =
        Channel.CreateBounded<string>(new BoundedChannelOptions(LongestBacklog) { FullMode = BoundedChannelFullMode.DropOldest });

    /// <summary>How friends see the player; id 0 until the login.</summary>
    public FriendState State { get; set; } = new(0, "");

    /// <summary>Friends from a social network, whom the game names anew each time.</summary>
    public int[] SocialFriends { get; set; } = [];

    public int Uid => State.Id;

    /// <summary>Queues a message about a player.</summary>
    public void Tell(string command, int about, object? payload = null) =>
        m_vOutgoing.Writer.TryWrite(
            Envelope.Write(new SocketResponse(command, $"{about}", 0, payload is null ? "" : Envelope.Write(payload))));

    /// <summary>Ends <see cref="SendAll"/> once everything queued is sent.</summary>
    public void Dismiss() => m_vOutgoing.Writer.TryComplete();

    public async Task SendAll(WebSocket socket, CancellationToken end)
    {
        await foreach (string text in m_vOutgoing.Reader.ReadAllAsync(end))
            await socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, end);
        await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, "", end);
    }
}
