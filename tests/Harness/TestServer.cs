using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using Kroxy.Server;
using Kroxy.Wire;

namespace Kroxy.Tests;

/// <summary>
/// The real services, on a folder and a port of their own and on the test's clock; making one connects the game to it.
/// The host holds its clock for every request, so for late or missing answers shorten <see cref="HeadlessHost.Patience"/>.
/// </summary>
public sealed class TestServer : IDisposable
{
    readonly HttpClient m_pClient = new(new SocketsHttpHandler
    {
        UseProxy = false, SslOptions = { RemoteCertificateValidationCallback = (_, _, _, _) => true },
    });

    GameServer? m_pServer;

    public TestServer()
    {
        Options = new(Directory.CreateTempSubdirectory("kroxy-services-").FullName) { Clock = Time.Device, Complain = Log.Error };
        Backend.Link = new ServiceLink(Options, mayHost: false);
        NetTransporter.Timeout = TimeSpan.FromMinutes(2);   // on a busy machine ten seconds prove nothing
        Start();
        App.Ended += Dispose;
    }

    public ServerOptions Options { get; private set; }
    public TrialSwitches Trial => Options.Trial;
    public Uri Address => m_pServer!.Address;
    public Database Database => m_pServer!.Database;

    /// <summary>The key with which a game speaks for this player.</summary>
    public static string KeyOf(int uid) => $"the test's key of player {uid:D20}";

    /// <summary>An address of this computer that is free.</summary>
    public static IPEndPoint FreeDoor()
    {
        using var probe = new TcpListener(IPAddress.Loopback, port: 0);
        probe.Start();
        return (IPEndPoint)probe.LocalEndpoint;
    }

    /// <summary>Makes a player as "create_player" would, and returns the id.</summary>
    public int AddPlayer()
    {
        int uid = Database.Number("INSERT INTO players (time) VALUES ($1) RETURNING uid", Time.Device.GetUtcNow());
        string digest = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(KeyOf(uid))));
        Database.Run("INSERT INTO player_keys VALUES ($1, $2)", digest, uid);
        return uid;
    }

    /// <summary>Makes a player whom this game plays.</summary>
    public void BePlayer()
    {
        HerokuSessionManager.HerokuId = AddPlayer();
        Backend.PlayerKey = KeyOf(HerokuSessionManager.HerokuId);
    }

    /// <summary>The player has added the other, and waits for the same.</summary>
    public void AddFriend(int player, int friend) => Database.Run("INSERT INTO friendships VALUES ($1, $2)", player, friend);

    /// <summary>
    /// What the services answer to one of their players, who need not be the one that this game plays; for player 0, to staff.
    /// </summary>
    /// <param name="isGuest">The player sits at another computer.</param>
    public string Ask(int player, string path, object message, bool isGuest = false)
    {
        var address = isGuest ? new Uri($"https://{Options.Listen}") : Address;
        using var request = new HttpRequestMessage(HttpMethod.Post, new Uri(address, path));
        request.Headers.Add(Envelope.TokenHeader, Backend.Deployment.Token);
        if (player > 0) request.Headers.Add(Envelope.PlayerHeader, KeyOf(player));
        else request.Headers.Add(Envelope.StaffHeader, StaffKey.Open(Options.Folder).Value);
        request.Content = new StringContent(Envelope.Write(message), Encoding.UTF8, Envelope.PlainType);
        using var answer = m_pClient.Send(request);
        using var text = new StreamReader(answer.EnsureSuccessStatusCode().Content.ReadAsStream());
        return text.ReadToEnd();
    }

    public T Ask<T>(int player, string path, object message) => Envelope.Read<T>(Ask(player, path, message));

    /// <summary>Brings the services back, with all they had stored.</summary>
    public void Start()
    {
        // The game's look at the lock, or a child process that is just being started, can hold it for an instant.
        SpinWait.SpinUntil(() => (m_pServer ??= Task.Run(() => GameServer.TryStartAsync(Options)).Result) is not null);
    }

    /// <summary>Brings them back on a computer with another clock.</summary>
    public void Start(TimeProvider clock)
    {
        Options = Options with { Clock = clock };
        Start();
    }

    /// <summary>Lets other computers in from now on.</summary>
    public void OpenDoor()
    {
        Stop();
        Options = Options with { Listen = FreeDoor() };
        Start();
    }

    /// <summary>Leaves the game offline.</summary>
    public void Stop()
    {
        if (m_pServer is { } server) Task.Run(() => server.DisposeAsync().AsTask()).Wait();
        m_pServer = null;
    }

    /// <summary>Happens by itself when the game ends.</summary>
    public void Dispose()
    {
        App.Ended -= Dispose;
        m_pClient.Dispose();
        Stop();
        Directory.Delete(Options.Folder, recursive: true);
    }
}
