/*
 * Wraps one SocketLine at a time in a component. Create only stores how to dial, Connect opens the
 * line, and Tick empties its queue and raises the events. The line is let go when its closing news
 * is taken, not when SignOut asks for it, so until then another Connect changes nothing.
 */
using System.Net.WebSockets;
using Kroxy.Wire;

namespace Kroxy.Services;

/// <summary>A WebSocket to any address, for trying out a message service. Its events are raised on the main thread.</summary>
public sealed class HerokuNetSocketClient : Component
{
    public QelEvent EventConnected, EventDisconnected;
    public QelEvent<string> EventMessage;

    /// <summary>
    /// While this is null, because Create has had no usable address, Connect does nothing.
    /// </summary>
    Func<SocketLine>? m_pDial;
    SocketLine? m_Socket;

    public WebSocketState State => m_Socket?.State ?? WebSocketState.None;
    public bool IsConnected => State == WebSocketState.Open;

    public static HerokuNetSocketClient CreateWebSocket(string name, string url)
    {
        var client = new SceneObject($"WebSocket_{name}").Add<HerokuNetSocketClient>();
        client.Create(url);
        return client;
    }

    /// <param name="url">A whole address, or <see cref="Roles.Rooms"/> for the installation's own room service.</param>
    public void Create(string url)
    {
        if (url == Roles.Rooms) m_pDial = () => SocketLine.To(url);
        else if (Uri.TryCreate(url, UriKind.Absolute, out var address)) m_pDial = () => SocketLine.To(address);
        else Log.Warning($"\"{url}\" is not an address.");
    }

    public void Connect() => m_Socket ??= m_pDial?.Invoke();

    /// <summary>Dropped while not connected.</summary>
    public void EmitMessage(string message)
    {
        if (IsConnected) m_Socket?.Send(message);
    }

    public void SignOut() => m_Socket?.Close();

    protected override void Tick()
    {
        // The field is read anew each round, because the closing news clears it and a listener may
        // already have dialled again.
        while (m_Socket is { } line && line.TryTake(out var news))
        {
            if (news.Kind == SocketLine.EKind.Opened) EventConnected.FastInvoke();
            else if (news.Kind == SocketLine.EKind.Text) EventMessage.FastInvoke(news.Text);
            else EvOnDisconnect();
        }
    }

    protected override void OnAppPaused(bool paused)
    {
        if (paused) SignOut();
    }

    protected override void OnDestroyed() => SignOut();

    void EvOnDisconnect()
    {
        // Cleared before the event, so that a listener can call Connect at once; otherwise ??=
        // would keep the finished line.
        m_Socket = null;
        EventDisconnected.FastInvoke();
    }
}
