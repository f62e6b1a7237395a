namespace Kroxy.Server;

/// <summary>
/// Finds the installation's services for a game. Whenever nobody runs them, the game does: so the first game hosts, later
/// games are its guests, and a guest takes over when its host has gone.
/// </summary>
public sealed class ServiceLink : IServiceLink, IDisposable
{
    static readonly TimeSpan LookAgainAfter = TimeSpan.FromMilliseconds(20);

    readonly SemaphoreSlim m_pOneAtATime = new(1);
    readonly ServerOptions m_pOptions;
    readonly NamedServer? m_pElsewhere;
    volatile bool m_bMayHost;
    GameServer? m_pServer;

    /// <param name="mayHost">False for a game that is only ever a guest, and offline without a server.</param>
    public ServiceLink(ServerOptions options, bool mayHost = true)
    {
        (m_pOptions, m_bMayHost) = (options, mayHost);
        Deployment = Deployment.Open(options.Folder);
        m_pElsewhere = NamedServer.Of(Deployment);
    }

    public Deployment Deployment { get; }

    public string? StaffKey => m_pElsewhere is null ? Wire.StaffKey.Open(m_pOptions.Folder).Value : null;

    public bool IsReachable => m_pElsewhere?.Answers ?? (m_bMayHost || HostSeat.IsTaken(m_pOptions.Folder));

    /// <summary>The services run inside this game.</summary>
    public bool IsHosting => m_pServer is not null;

    /// <summary>Gets the services going in the background, so that they are ready by the first request.</summary>
    public Task WarmUp() => Task.WhenAll(
        Task.Run(() => FindAsync(CancellationToken.None)),
        // The first envelope loads the JSON and cipher libraries, which would otherwise hold up the first frame.
        Task.Run(() => Envelope.Encrypt(Envelope.Write(new PlayerId(0)), Deployment.BodyKey)));

    public async Task<Uri?> FindAsync(CancellationToken cancel)
    {
        if (m_pElsewhere is not null) return m_pElsewhere.Address;
        while (IsReachable)
        {
            if ((await Host(cancel) ?? HostSeat.PublishedAddress(m_pOptions.Folder)) is { } address) return address;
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
            if (m_bMayHost) m_pServer ??= await GameServer.TryStartAsync(m_pOptions);
            return m_pServer?.Address;
        }
        catch (Exception failure)
        {
            m_bMayHost = false;
            m_pOptions.Complain($"ServiceLink -> The services cannot start: {failure.Message}");
            return null;
        }
        finally
        {
            m_pOneAtATime.Release();
        }
    }
}
