using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

namespace Kroxy.Server;

/// <summary>The server's end of one WebSocket. Sending never waits, and a game that stops reading holds nobody up.</summary>
/// <param name="mayLose">A slow reader loses its oldest news. Where every text counts, it loses the line instead.</param>
class Line(bool mayLose = true)
{
    const int LongestBacklog = 256;

    readonly CancellationTokenSource m_pCut = new();

    readonly Channel<string> m_vOutgoing = Channel.CreateBounded<string>(new BoundedChannelOptions(LongestBacklog)
    {
        FullMode = mayLose ? BoundedChannelFullMode.DropOldest : BoundedChannelFullMode.Wait,
    });

    public void Send(string text)
    {
        if (!m_vOutgoing.Writer.TryWrite(text)) m_pCut.CancelAsync();
    }

    /// <summary>Hands on each text until the other side leaves. A broken line is a leave too.</summary>
    public async Task Run(WebSocket socket, int longestText, Action<string> hear, CancellationToken end)
    {
        using var either = CancellationTokenSource.CreateLinkedTokenSource(end, m_pCut.Token);
        var sending = SendAll(socket, either.Token);
        await ReceiveAll(socket, longestText, hear, either.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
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
