/*
 * Loads a game server that runs in this same process, over real web sockets. RunAsync starts it on
 * a temporary folder, logs in the crowd, pairs up the battle lines and lets all of these strike
 * and listen at once. Each blow carries the time at which it was sent, and Hear turns that into a
 * delay in the shared bag, from which the report is made at the end.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;
using Kroxy.Server;
using Kroxy.Wire;

namespace Kroxy.Bench;

/// <summary>The services with a thousand players online, and two hundred battles with a blow a second from each side.</summary>
sealed class CrowdedServer : Scenario
{
    const int Online = 1000, Battles = 200, Rounds = 10;

    static readonly TimeSpan BetweenBlows = TimeSpan.FromSeconds(1);

    readonly ServerOptions m_pOptions = new(Directory.CreateTempSubdirectory("kroxy-bench-").FullName);
    readonly ConcurrentBag<double> m_vDelays = [];
    GameServer m_pServer = null!;

    public override void Run(string[] arguments)
    {
        // The server is disposed before this returns, and only then is its folder deleted.
        RunAsync().Wait();
        Directory.Delete(m_pOptions.Folder, recursive: true);
    }

    async Task RunAsync()
    {
        // The field must be set before the first Connect, which reads the server's database and
        // address from it.
        await using var server = m_pServer = (await GameServer.TryStartAsync(m_pOptions))!;
        var watch = Stopwatch.StartNew();
        var crowd = await Task.WhenAll(Enumerable.Range(0, Online).Select(_ => LogIn()));
        Report("all logged in after", watch.Elapsed.TotalSeconds, "s");
        var pairs = await Task.WhenAll(Enumerable.Range(0, Battles).Select(Meet));
        await Task.WhenAll(pairs.SelectMany(pair => (Task[])[Fight(pair.Ann), Fight(pair.Bob)]));

        // 200 battles with 2 sides and 10 rounds give 4000 delays, so the median is at index 2000
        // and the 99th percentile at 3960.
        double[] delays = [.. m_vDelays.Order()];
        Report("lines held", crowd.Count(line => line.State == WebSocketState.Open) + 2 * Battles, "");
        Report("relay, median", delays[delays.Length / 2], "ms");
        Report("relay, 99th percentile", delays[delays.Length * 99 / 100], "ms", atMost: 10);
        // Aborting skips the closing handshake, and has to follow the count of open lines above.
        foreach (var line in crowd.Concat(pairs.SelectMany(pair => (ClientWebSocket[])[pair.Ann, pair.Bob]))) line.Abort();
    }

    async Task<ClientWebSocket> LogIn()
    {
        var (line, uid) = await Connect(Roles.Presence);
        await Say(line, $$"""{"cmd":"login","uid":"{{uid}}","alias":"Ann","ver":1,"visible":true,"maxPow":1,"fbFriends":[]}""");
        // Waits for a message from the server, so the login time covers its answer too.
        await line.ReceiveTextAsync(1 << 16, default);
        return line;
    }

    /// <summary>Each battle has a value of its own, so these two find each other.</summary>
    async Task<(ClientWebSocket Ann, ClientWebSocket Bob)> Meet(int value)
    {
        // Ann's battle is answered before Bob asks to join it. Her second message is read here as
        // well, or Hear would take it for a blow and try to parse a time from it.
        var (ann, bob) = ((await Connect(Roles.Battles)).Line, (await Connect(Roles.Battles)).Line);
        await Say(ann, Envelope.Write(new BattleCommand("create", value, value, value)));
        await ann.ReceiveTextAsync(1 << 16, default);
        await Say(bob, Envelope.Write(new BattleCommand("join", value, value, value)));
        await bob.ReceiveTextAsync(1 << 16, default);
        await ann.ReceiveTextAsync(1 << 16, default);
        return (ann, bob);
    }

    async Task<(ClientWebSocket Line, int Uid)> Connect(string role)
    {
        string key = RandomNumberGenerator.GetHexString(40);
        int uid;
        // Many players connect at once, and the lock lets one at a time add its two rows. The
        // table gets the key's digest, while the key itself goes into the request's header, so
        // both must be made from the same text before connecting.
        lock (m_pOptions)
        {
            uid = m_pServer.Database.Number("INSERT INTO players (time) VALUES ($1) RETURNING uid", DateTimeOffset.UtcNow);
            string digest = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(key)));
            m_pServer.Database.Run("INSERT INTO player_keys VALUES ($1, $2)", digest, uid);
        }
        // Without a proxy the line goes straight to the server, and nothing in between adds to the
        // delays.
        var line = new ClientWebSocket { Options = { Proxy = null } };
        line.Options.SetRequestHeader(Envelope.TokenHeader, Deployment.Open(m_pOptions.Folder).Token);
        line.Options.SetRequestHeader(Envelope.PlayerHeader, key);
        await line.ConnectAsync(new($"ws://{m_pServer.Address.Authority}/{role}"), default);
        return (line, uid);
    }

    /// <summary>
    /// A web socket allows one send and one receive at the same time, which is just what these two
    /// need.
    /// </summary>
    Task Fight(ClientWebSocket line) => Task.WhenAll(Strike(line), Hear(line));

    static async Task Strike(ClientWebSocket line)
    {
        // A random start within the first second spreads the 400 senders; otherwise their blows
        // would come in bursts.
        await Task.Delay(Random.Shared.Next((int)BetweenBlows.TotalMilliseconds));
        for (int round = 0; round < Rounds; round++)
        {
            await Say(line, Envelope.Write(new BattleCommand("tell", Data: $"{Stopwatch.GetTimestamp()}")));
            await Task.Delay(BetweenBlows);
        }
    }

    async Task Hear(ClientWebSocket line)
    {
        for (int round = 0; round < Rounds; round++)
        {
            var news = Envelope.Read<BattleNews>((await line.ReceiveTextAsync(1 << 16, default))!);
            // Sender and receiver share a process and thus a clock, so the timestamps can be
            // compared directly.
            m_vDelays.Add(Stopwatch.GetElapsedTime(long.Parse(news.Data!)).TotalMilliseconds);
        }
    }

    static Task Say(ClientWebSocket line, string text) =>
        line.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, default);
}
