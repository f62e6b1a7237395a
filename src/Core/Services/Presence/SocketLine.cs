using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;
using Kroxy.Wire;

namespace Kroxy.Services;

/// <summary>
/// One WebSocket connection, from opening to closing, run on other threads. Texts leave in the order in which they were
/// given; what happens on the line waits in a queue for the main thread.
/// </summary>
public sealed class SocketLine
{
    public enum EKind { Opened, Text, Closed }

    const int LongestText = 1 << 20;

    static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);
    static readonly TimeSpan ClosingPatience = TimeSpan.FromSeconds(1);

    readonly Channel<string> m_vOutgoing = Channel.CreateUnbounded<string>();
    readonly Channel<(EKind Kind, string Text)> m_vNews = Channel.CreateUnbounded<(EKind, string)>();
    readonly CancellationTokenSource m_pEnd = new();
    readonly ClientWebSocket m_pSocket = new();
    readonly Task m_pLife;

    SocketLine(Func<CancellationToken, Task<Uri?>> findAddress, Deployment? services)
    {
        m_pSocket.Options.Proxy = null;
        m_pSocket.Options.KeepAliveInterval = Patience;
        m_pSocket.Options.KeepAliveTimeout = Patience;
        m_pSocket.Options.DangerousDeflateOptions = new();   // harmless here: no secret travels in a message
        if (services is not null)
        {
            m_pSocket.Options.SetRequestHeader(Envelope.TokenHeader, services.Token);
            m_pSocket.Options.SetRequestHeader(Envelope.PlayerHeader, Backend.PlayerKey);
            m_pSocket.Options.RemoteCertificateValidationCallback = (_, shown, _, errors) => services.Trusts(shown, errors);
        }

        var opening = MainThread.Aside(() => Open(findAddress));
        m_pLife = opening.ContinueWith(Live, TaskScheduler.Default).Unwrap();
    }

    /// <summary>Starts to connect to one of the installation's own services, wherever they run now.</summary>
    public static SocketLine To(string role)
    {
        var link = Backend.Link;
        return new(async cancel => await link.FindAsync(cancel) is { } server ? AddressAt(server) : null, link.Deployment);

        Uri AddressAt(Uri server) =>
            new UriBuilder(new Uri(server, role)) { Scheme = server.Scheme == "https" ? "wss" : "ws" }.Uri;
    }

    /// <summary>Starts to connect to anybody else, who never sees the keys.</summary>
    public static SocketLine To(Uri address) => new(_ => Task.FromResult<Uri?>(address), services: null);

    /// <summary>Leaves "open" by itself when a keep-alive goes unanswered.</summary>
    public WebSocketState State => m_pSocket.State;

    public void Send(string text) => m_vOutgoing.Writer.TryWrite(text);

    /// <summary>The oldest thing that has happened. "Closed" comes exactly once, and last.</summary>
    public bool TryTake(out (EKind Kind, string Text) news) => m_vNews.Reader.TryRead(out news);

    /// <summary>Sends what is waiting and says goodbye, in the background and within a second.</summary>
    public void Close()
    {
        m_vOutgoing.Writer.TryComplete();
        m_pEnd.CancelAfter(State == WebSocketState.Open ? ClosingPatience : TimeSpan.Zero);
        MainThread.After(m_pLife);
    }

    async Task<bool> Open(Func<CancellationToken, Task<Uri?>> findAddress)
    {
        using var attempt = CancellationTokenSource.CreateLinkedTokenSource(m_pEnd.Token);
        attempt.CancelAfter(Patience);
        try
        {
            if (await findAddress(attempt.Token) is not { } address) return false;
            await m_pSocket.ConnectAsync(address, attempt.Token);
            return m_vNews.Writer.TryWrite((EKind.Opened, ""));
        }
        catch (Exception failure)
        {
            if (!m_pEnd.IsCancellationRequested) Log.Once(LogLevel.Warning, $"Connection Error: {failure.Message}");
            return false;
        }
    }

    async Task Live(Task<bool> opening)
    {
        if (await opening)
        {
            var sending = SendAll();
            await ReceiveAll().ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);   // a broken line is a closed line
            m_vOutgoing.Writer.TryComplete();
            m_pEnd.CancelAfter(ClosingPatience);
            await sending.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        }
        m_pSocket.Dispose();
        m_vNews.Writer.TryWrite((EKind.Closed, ""));
    }

    async Task SendAll()
    {
        await foreach (string text in m_vOutgoing.Reader.ReadAllAsync())
            await m_pSocket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, m_pEnd.Token);
        await m_pSocket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, "", m_pEnd.Token);
    }

    async Task ReceiveAll()
    {
        while (await m_pSocket.ReceiveTextAsync(LongestText, m_pEnd.Token) is { } text)
            m_vNews.Writer.TryWrite((EKind.Text, text));
    }
}
