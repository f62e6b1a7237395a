using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

namespace Kroxy.Server;

/// <summary>
/// The server's end of one WebSocket. Sending never waits, and a game that stops reading holds nobody up: it loses the line,
/// but never a text.
/// </summary>
class Line
{
    const int MostBytesUnread = 256 << 10;

    readonly CancellationTokenSource m_pCut = new();
    readonly Channel<byte[]> m_vOutgoing = Channel.CreateUnbounded<byte[]>();
    int m_nBytesUnread;

    public void Send(string text)
    {
        if (Volatile.Read(ref m_nBytesUnread) >= MostBytesUnread)
        {
            m_pCut.CancelAsync();
            return;
        }
        byte[] bytes = Encoding.UTF8.GetBytes(text);
        Interlocked.Add(ref m_nBytesUnread, bytes.Length);
        m_vOutgoing.Writer.TryWrite(bytes);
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
        await foreach (byte[] text in m_vOutgoing.Reader.ReadAllAsync(end))
        {
            await socket.SendAsync(text, WebSocketMessageType.Text, true, end);
            Interlocked.Add(ref m_nBytesUnread, -text.Length);
        }
        await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, "", end);
    }
}
