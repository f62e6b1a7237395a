using System.Net.WebSockets;
using System.Text;
using Kroxy.Wire;

namespace Kroxy.Tests;

/// <summary>Another player's game, as far as a socket service can tell: it says and hears plain texts.</summary>
public sealed class OtherGame : IDisposable
{
    readonly ClientWebSocket m_pSocket = new() { Options = { Proxy = null } };
    readonly int m_nPlayer;

    /// <param name="isGuest">It plays at another computer.</param>
    public OtherGame(TestServer server, int player, string role, bool isGuest = false)
    {
        m_nPlayer = player;
        m_pSocket.Options.SetRequestHeader(Envelope.TokenHeader, Backend.Deployment.Token);
        m_pSocket.Options.SetRequestHeader(Envelope.PlayerHeader, TestServer.KeyOf(player));
        m_pSocket.Options.RemoteCertificateValidationCallback = (_, _, _, _) => true;
        string address = isGuest ? $"wss://{server.Options.Listen}" : $"ws://{server.Address.Authority}";
        Task.Run(() => m_pSocket.ConnectAsync(new($"{address}/{role}"), default)).Wait();
    }

    /// <summary>Joins the presence channel.</summary>
    public static OtherGame Online(TestServer server, int player, string alias, bool isGuest = false)
    {
        var game = new OtherGame(server, player, Roles.Presence, isGuest);
        game.Say($$"""
            {"cmd":"login","uid":"{{player}}","alias":"{{alias}}","ver":1,"visible":true,"maxPow":3.4028235E+38,"fbFriends":[]}
            """);
        game.Hear("evLoggedIn");
        return game;
    }

    public void Say(string text) =>
        Task.Run(() => m_pSocket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, default)).Wait();

    /// <summary>Sends a command of the presence channel; the further fields are JSON without braces.</summary>
    public void Say(string command, string fields) => Say($$"""{"cmd":"{{command}}","uid":{{m_nPlayer}},{{fields}}}""");

    /// <summary>The next text.</summary>
    public string Hear()
    {
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(60));
        return Task.Run(() => m_pSocket.ReceiveTextAsync(1 << 20, patience.Token)).Result ?? throw new EndOfStreamException();
    }

    /// <summary>The payload of the next such news from the presence channel; what comes before it is passed over.</summary>
    public string Hear(string command)
    {
        while (true)
            if (Envelope.Read<SocketResponse>(Hear()) is var news && news.Cmd == command)
                return news.Data ?? "";
    }

    public FriendState[] HearFriends() => Envelope.Read<FriendStates>(Hear("evGetFriends")).Ids;

    public void Dispose() => m_pSocket.Abort();
}
