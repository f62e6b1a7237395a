using System.Net.WebSockets;
using System.Text;
using Kroxy.Wire;

namespace Kroxy.Tests;

public sealed class PresenceTests : OnlineTest
{
    public PresenceTests()
    {
        Boot();
        HerokuSessionManager.Init();
        UntilHeard(() => HerokuFriends.IsOnline);
    }

    [WorldFact]
    public void FriendsSeeEachOtherComeAndGo()
    {
        int bob = Server.AddPlayer();
        using var other = Join(bob);
        HerokuSessionManager.AddHerokuFriend(bob);
        UntilHeard(() => HerokuFriends.IsFriendOnline(bob));
        Assert.Equal("Bob", HerokuFriends.GetFriend(bob)?._Alias);

        App.Pause(true);
        Assert.Equal("""{"conStatus":0}""", Hear(other, "evConStatus").Data);
        App.Pause(false);
        UntilHeard(() => HerokuSocketClient.IsConnected);
        Assert.Equal("""{"conStatus":1}""", Hear(other, "evConStatus").Data);

        other.Abort();
        UntilHeard(() => !HerokuFriends.IsFriendOnline(bob));
    }

    [WorldFact]
    public void NobodySpeaksForAnother()
    {
        using var other = Join(Server.AddPlayer());
        Say(other, $$"""{"cmd":"addFriend","uid":{{HerokuSessionManager.HerokuId}},"fuid":{{Server.AddPlayer()}}}""");
        Say(other, "not JSON");
        Say(other, """{"cmd":"getFriends","uid":2}""");
        Hear(other, "evGetFriends");
        Assert.Equal(0, Server.Database.Number("SELECT count(*) FROM friendships"));
    }

    [WorldFact]
    public void TheChannelComesBackWithTheServer()
    {
        Server.Stop();
        UntilHeard(() => !HerokuSocketClient.IsConnected);
        Host.Run(10);
        Assert.False(SystemManager.IsInternetConnection || HerokuSocketClient.Ping());

        Server.Trial.SecondPlayer = true;
        Server.Start();
        UntilHeard(() => HerokuFriends.Friends.Any(friend => friend._IsOnline));
    }

    static void Say(WebSocket game, string text) =>
        Task.Run(() => game.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, CancellationToken.None)).Wait();

    static SocketResponse Hear(WebSocket game, string command)
    {
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(60));
        while (true)
            if (Envelope.Read<SocketResponse>(Task.Run(() => game.ReceiveTextAsync(4096, patience.Token)).Result!) is var news
                && news.Cmd == command)
                return news;
    }

    /// <summary>Another game, as far as the presence service can tell.</summary>
    ClientWebSocket Join(int id)
    {
        var game = new ClientWebSocket { Options = { Proxy = null } };
        game.Options.SetRequestHeader(Envelope.TokenHeader, Backend.Deployment.Token);
        Task.Run(() => game.ConnectAsync(new($"ws://{Server.Address.Authority}/{Roles.Presence}"), default)).Wait();
        Say(game,
            $$"""{"cmd":"login","uid":"{{id}}","alias":"Bob","ver":1,"visible":true,"maxPow":3.4028235E+38,"fbFriends":[]}""");
        Hear(game, "evLoggedIn");
        return game;
    }
}
