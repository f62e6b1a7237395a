using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Kroxy.Server;

/// <summary>An installation's services, listening on a free loopback port.</summary>
public sealed class GameServer : IAsyncDisposable
{
    const int LargestRequest = 8 << 20;

    /// <summary>Who sends a large body drop by drop would keep its turn.</summary>
    static readonly MinDataRate m_pSlowestSender = new(bytesPerSecond: 50_000, gracePeriod: TimeSpan.FromSeconds(5));

    static readonly TimeSpan StoppingPatience = TimeSpan.FromSeconds(1), SpareEvery = TimeSpan.FromMinutes(10);

    readonly SemaphoreSlim m_pEnd = new(0);
    readonly HostSeat m_pSeat;
    readonly WebApplication m_pWeb;
    Task m_pSpares = Task.CompletedTask;

    GameServer(HostSeat seat, Database database, WebApplication web) => (m_pSeat, Database, m_pWeb) = (seat, database, web);

    /// <summary>Where the games of this computer find it.</summary>
    public Uri Address => new(m_pWeb.Urls.First(url => url.StartsWith("http:", StringComparison.Ordinal)));
    public Database Database { get; }

    /// <summary>Starts the services and publishes their address; none if somebody else runs them.</summary>
    public static async Task<GameServer?> TryStartAsync(ServerOptions options)
    {
        var deployment = Deployment.Open(options.Folder, options.Complain);
        if (HostSeat.TryTake(options.Folder) is not { } seat) return null;
        Database? database = null;
        try
        {
            seat.Withdraw();   // the address of a host that was killed
            database = Database.Open(Path.Combine(options.Folder, "services.db"), options.Complain);
            var server = new GameServer(seat, database, BuildWeb(options, deployment));
            await server.Serve(options, deployment);
            return server;
        }
        catch
        {
            database?.Dispose();
            seat.Dispose();
            throw;
        }
    }

    public async ValueTask DisposeAsync()
    {
        m_pSeat.Withdraw();
        using var patience = new CancellationTokenSource(StoppingPatience);
        await m_pWeb.StopAsync(patience.Token);
        await m_pWeb.DisposeAsync();
        m_pEnd.Release();
        await m_pSpares;
        Database.Dispose();
        m_pSeat.Dispose();
    }

    /// <summary>The bare web server: no configuration files or environment variables can make it listen elsewhere.</summary>
    static WebApplication BuildWeb(ServerOptions options, Deployment deployment)
    {
        var builder = WebApplication.CreateEmptyBuilder(new() { ContentRootPath = AppContext.BaseDirectory });
        builder.Services.AddSingleton<IHostLifetime, BorrowedLifetime>();
        var door = options.Listen is null ? null : new OpenDoor(options.Listen, options, deployment);
        builder.WebHost.UseKestrelCore().UseKestrelHttpsConfiguration().ConfigureKestrel(kestrel =>
        {
            kestrel.Listen(IPAddress.Loopback, port: 0);
            if (door is not null) kestrel.Listen(door.Address, way =>
            {
                way.Use(door.Watch);
                way.UseHttps(door.Certificate);
            });
            kestrel.Limits.MaxRequestBodySize = LargestRequest;
            kestrel.Limits.MinRequestBodyDataRate = m_pSlowestSender;
        });
        return builder.Build();
    }

    async Task Serve(ServerOptions options, Deployment deployment)
    {
        var (modules, staff) = (new Modules(Database, deployment, options), StaffKey.Open(options.Folder));
        m_pWeb.UseWebSockets();
        m_pWeb.Run(new FrontDesk(modules, deployment, staff, options, m_pWeb.Lifetime.ApplicationStopping).Receive);
        await m_pWeb.StartAsync();
        m_pSeat.Publish(Address);
        m_pSpares = Task.Run(KeepSpares);
    }

    /// <summary>Now and then, and once more at the end.</summary>
    async Task KeepSpares()
    {
        for (bool isOver = false; !isOver; Database.KeepSpare()) isOver = await m_pEnd.WaitAsync(SpareEvery);
    }

    /// <summary>Leaves Ctrl+C to the program around the server, which has a park to save first.</summary>
    sealed class BorrowedLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancel) => Task.CompletedTask;
        public Task StopAsync(CancellationToken cancel) => Task.CompletedTask;
    }
}
