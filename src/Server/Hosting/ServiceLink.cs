namespace Kroxy.Server;

/// <summary>
/// Finds the installation's services for a game. Whenever nobody runs them, the game does: so the first game hosts, later
/// games are its guests, and a guest takes over when its host has gone.
/// </summary>
public sealed class ServiceLink : IServiceLink, IDisposable
{
    const int MillisecondsBetweenTries = 2000;

    static readonly TimeSpan LookAgainAfter = TimeSpan.FromMilliseconds(20);

    /// <summary>For a game that cannot read its keys. What it notes of the services belongs to none of them.</summary>
    static readonly Deployment Nowhere = Deployment.Generate() with { ServerAddress = "nowhere" };

    readonly SemaphoreSlim m_pOneAtATime = new(1);
    readonly ServerOptions m_pOptions;
    NamedServer? m_pElsewhere;
    GameServer? m_pServer;
    volatile bool m_bMayHost, m_bFailed;
    Task m_pNewTry = Task.CompletedTask;
    long m_nNextTry;

    /// <param name="mayHost">False for a game that is only ever a guest, and offline without a server.</param>
    public ServiceLink(ServerOptions options, bool mayHost = true)
    {
        (m_pOptions, m_bMayHost) = (options, mayHost);
        try { ReadKeys(); }
        catch (Exception failure) { Fail(failure); }
    }

    public Deployment Deployment { get; private set; } = Nowhere;

    public string? StaffKey => m_pElsewhere is null ? Wire.StaffKey.Open(m_pOptions.Folder).Value : null;

    public bool HasFailed => m_bFailed;

    public bool IsReachable
    {
        get
        {
            if (m_pElsewhere is not null) return m_pElsewhere.Answers;
            if (!m_bFailed) return m_bMayHost || HostSeat.IsTaken(m_pOptions.Folder);
            if (m_pNewTry.IsCompleted && Environment.TickCount64 >= m_nNextTry)
                m_pNewTry = Task.Run(() => Host(CancellationToken.None));
            return false;
        }
    }

    /// <summary>The services run inside this game.</summary>
    public bool IsHosting => m_pServer is not null;

    /// <summary>Gets the services going in the background, so that they are ready by the first request.</summary>
    public Task WarmUp() => Task.WhenAll(
        Task.Run(() => FindAsync(CancellationToken.None)),
        // The first envelope loads the JSON and cipher libraries, which would otherwise hold up the first frame.
        Task.Run(() => Envelope.Encrypt(Envelope.Write(new PlayerId(0)), Deployment.BodyKey)));

    public async Task<Uri?> FindAsync(CancellationToken cancel)
    {
        while (m_pElsewhere is null && IsReachable)
        {
            if ((await Host(cancel) ?? HostSeat.PublishedAddress(m_pOptions.Folder)) is { } address) return address;
            await Task.Delay(LookAgainAfter, cancel);   // another host is just starting, or just leaving
        }
        return m_pElsewhere?.Address;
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
            if (Deployment == Nowhere) ReadKeys();
            if (m_bMayHost && m_pElsewhere is null) m_pServer ??= await GameServer.TryStartAsync(m_pOptions);
            m_bFailed = false;
        }
        catch (Exception failure) { Fail(failure); }
        finally { m_pOneAtATime.Release(); }
        return m_pServer?.Address;
    }

    void ReadKeys()
    {
        Deployment = Deployment.Open(m_pOptions.Folder, m_pOptions.Complain);
        m_pElsewhere = NamedServer.Of(Deployment);
    }

    /// <summary>The player plays on alone. What stands in the way may soon be gone, so it is tried again.</summary>
    void Fail(Exception failure)
    {
        if (!m_bFailed) m_pOptions.Complain($"ServiceLink -> The services cannot start: {failure.Message}");
        m_nNextTry = Environment.TickCount64 + MillisecondsBetweenTries;
        m_bFailed = true;
    }
}
