namespace Kroxy.Server;

/// <summary>
/// Finds the installation's services for a game. Whenever nobody runs them, the game does: so the first game hosts, later
/// games are its guests, and a guest takes over when its host has gone.
/// </summary>
/// <param name="mayHost">False for a game that is only ever a guest, and offline without a server.</param>
public sealed class ServiceLink(ServerOptions options, bool mayHost = true) : IServiceLink, IDisposable
{
    static readonly TimeSpan LookAgainAfter = TimeSpan.FromMilliseconds(20);

    readonly SemaphoreSlim m_pOneAtATime = new(1);
    volatile bool m_bMayHost = mayHost;
    GameServer? m_pServer;

    public Deployment Deployment { get; } = Deployment.Open(options.Folder);

    public bool IsReachable => NamedServer is not null || m_bMayHost || HostSeat.IsTaken(options.Folder);

    /// <summary>The services run inside this game.</summary>
    public bool IsHosting => m_pServer is not null;

    /// <summary>The server that the deployment names, if the token is safe on the way there.</summary>
    Uri? NamedServer =>
        Uri.TryCreate(Deployment.ServerAddress.TrimEnd('/') + "/", UriKind.Absolute, out var address)
        && address is { Scheme: "https" } or { Scheme: "http", IsLoopback: true } ? address : null;

    /// <summary>Gets the services going in the background, so that they are ready by the first request.</summary>
    public void WarmUp()
    {
        Task.Run(() => FindAsync(CancellationToken.None));
        // The first envelope loads the JSON and cipher libraries, which would otherwise hold up the first frame.
        Task.Run(() => Envelope.Encrypt(Envelope.Write(new PlayerId(0)), Deployment.BodyKey));
    }

    public async Task<Uri?> FindAsync(CancellationToken cancel)
    {
        if (NamedServer is { } named) return named;
        while (IsReachable)
        {
            if ((await Host(cancel) ?? HostSeat.PublishedAddress(options.Folder)) is { } address) return address;
            await Task.Delay(LookAgainAfter, cancel);   // another host is just starting, or just leaving
        }
        return null;
    }

    /// <summary>Ends the services if they run here.</summary>
    public void Dispose() => Task.Run(async () =>
    {
        m_bMayHost = false;
        await m_pOneAtATime.WaitAsync();
        var server = Interlocked.Exchange(ref m_pServer, null);
        m_pOneAtATime.Release();
        if (server is not null) await server.DisposeAsync();
    }).Wait();

    async Task<Uri?> Host(CancellationToken cancel)
    {
        await m_pOneAtATime.WaitAsync(cancel);
        try
        {
            if (m_bMayHost) m_pServer ??= await GameServer.TryStartAsync(options);
            return m_pServer?.Address;
        }
        catch (Exception failure)
        {
            m_bMayHost = false;
            options.Complain($"ServiceLink -> The services cannot start: {failure.Message}");
            return null;
        }
        finally
        {
            m_pOneAtATime.Release();
        }
    }
}
