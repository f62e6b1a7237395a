using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

namespace Kroxy.Server;

/// <summary>The server's end of one WebSocket. Sending never waits.</summary>
class Line
{
    const int LongestBacklog = 256;

    // A game that stops reading loses its oldest news instead of holding up the others.
    readonly Channel<string> m_vOutgoing =
        Channel.CreateBounded<string>(new BoundedChannelOptions(LongestBacklog) { FullMode = BoundedChannelFullMode.DropOldest });

    public void Send(string text) => m_vOutgoing.Writer.TryWrite(text);

    /// <summary>Hands on each text until the other side leaves. A broken line is a leave too.</summary>
    public async Task Run(WebSocket socket, int longestText, Action<string> hear, CancellationToken end)
    {
        var sending = SendAll(socket, end);
        await ReceiveAll(socket, longestText, hear, end).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        m_vOutgoing.Writer.TryComplete();
        await sending.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
    }

    static async Task ReceiveAll(WebSocket socket, int longestText, Action<string> hear, CancellationToken end)
    {
        while (await socket.ReceiveTextAsync(longestText, end) is { } text) hear(text);
    }

    async Task SendAll(WebSocket socket, CancellationToken end)
    {
        await foreach (string text in m_vOutgoing.Reader.ReadAllAsync(end))
            await socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, end);
        await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, "", end);
    }
}
