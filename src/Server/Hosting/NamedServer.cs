using System.Net.Sockets;

namespace Kroxy.Server;

/// <summary>A server elsewhere, which the deployment names, and whether it has answered lately.</summary>
sealed class NamedServer(Uri address)
{
    const int MillisecondsBetweenLooks = 2000;

    static readonly TimeSpan Patience = TimeSpan.FromSeconds(3);

    long m_nNextLook;
    volatile bool m_bAnswers = true;   // until the first look says otherwise

    public Uri Address => address;

    /// <summary>Answers at once with what the last look found, and looks again if that was a while ago.</summary>
    public bool Answers
    {
        get
        {
            long now = Environment.TickCount64, due = Interlocked.Read(ref m_nNextLook);
            if (now >= due && Interlocked.CompareExchange(ref m_nNextLook, now + MillisecondsBetweenLooks, due) == due)
                Task.Run(Look);
            return m_bAnswers;
        }
    }

    /// <summary>Null if the token would not be safe on the way there.</summary>
    public static NamedServer? Of(Deployment deployment) =>
        Uri.TryCreate(deployment.ServerAddress.TrimEnd('/') + "/", UriKind.Absolute, out var address)
        && address is { Scheme: "https" } or { Scheme: "http", IsLoopback: true } ? new(address) : null;

    async Task Look()
    {
        using var caller = new TcpClient();
        using var patience = new CancellationTokenSource(Patience);
        try
        {
            await caller.ConnectAsync(address.DnsSafeHost, address.Port, patience.Token);
            m_bAnswers = true;
        }
        catch (Exception failure) when (failure is SocketException or OperationCanceledException)
        {
            m_bAnswers = false;
        }
    }
}
