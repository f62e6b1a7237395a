/*
 * Drives a HerokuNetSocketClient by hand from a panel. OnCreate has to come first, as it makes the
 * client and listens to it; until then connecting and sending do nothing. The sending methods all
 * end in Emit, which wraps their values in one JSON table. Answers come back through EvMessage,
 * which notes the room that OnRoomMessage writes to, while Tick keeps the panel in step with the
 * connection's state.
 */
using System.Net.WebSockets;
using Kroxy.Wire;

namespace Kroxy.Services;

/// <summary>
/// A makers' panel that sends test messages to a room service on this computer. It touches neither session nor save.
/// </summary>
public sealed class WebSocketTest : Component
{
    public enum MessageType { Server, Private, Room, Command }

    public enum CommandType { JoinRoom, LeaveRoom }

    public const int HerokuID = 972;

    public string _Address = Roles.Rooms;

    public Text _State = null!, _LastMessage = null!;
    public SceneObject _WithoutClient = null!, _WhileClosed = null!, _WhileOpen = null!, _InRoom = null!;

    HerokuNetSocketClient? m_WebSocket;
    /// <summary>
    /// The state last shown. Null stands for no client, which differs from None, a client that
    /// holds no line.
    /// </summary>
    WebSocketState? m_eShown;

    /// <summary>The room that "Room Message" writes to; without one the button stays away.</summary>
    string m_strRoomGuid = "";

    static Dictionary<string, object> SomeData => new() { ["some data"] = "some value" };

    public void OnCreate()
    {
        m_WebSocket = HerokuNetSocketClient.CreateWebSocket("tournaments", _Address);
        m_WebSocket.EventConnected.Listen(this, EvConnected);
        m_WebSocket.EventDisconnected.Listen(this, EvDisconnected);
        m_WebSocket.EventMessage.Listen(this, EvMessage);
    }

    public void OnConnect() => m_WebSocket?.Connect();
    public void OnJoinRoom() => EmitCommand($"{CommandType.JoinRoom}", new() { ["alias"] = "Testosaurus", ["reg"] = "US" });
    public void OnPrivateMessage() => EmitMessage(MessageType.Private, SomeData, "662");
    public void OnServerMessage() => EmitMessage(MessageType.Server, SomeData);
    public void OnRoomMessage() => EmitMessage(MessageType.Room, SomeData, m_strRoomGuid);
    public void OnDisconnect() => m_WebSocket?.SignOut();

    public void EmitCommand(string command, Dictionary<string, object>? data) => Emit(MessageType.Command, "cmd", command, data);
    public void EmitMessage(MessageType type, Dictionary<string, object> data, string id = "") => Emit(type, "id", id, data);

    protected override void OnCreated() => Show(null);

    protected override void Tick()
    {
        if (m_WebSocket?.State != m_eShown) Show(m_WebSocket?.State);
    }

    void Emit(MessageType type, string key, string value, Dictionary<string, object>? data)
    {
        var message = new Dictionary<string, object> { ["uid"] = HerokuID, ["type"] = $"{type}" };
        // An empty value leaves its key out: OnServerMessage sends uid 972, type "Server" and the
        // data, whereas OnPrivateMessage adds id "662".
        if (value != "") message[key] = value;
        if (data is not null) message["data"] = data;
        m_WebSocket?.EmitMessage(Envelope.Write(message));
    }

    void Show(WebSocketState? state)
    {
        m_eShown = state;
        _State.Value = state is null ? "" : $"State: {state}";
        _WithoutClient.SetActive(state is null);
        // Connecting and closing count as closed here too; only null and Open are left out.
        _WhileClosed.SetActive(state is not (null or WebSocketState.Open));
        _WhileOpen.SetActive(state is WebSocketState.Open);
    }

    void EnterRoom(string? room)
    {
        m_strRoomGuid = room ?? "";
        _InRoom.SetActive(m_strRoomGuid != "");
    }

    void EvConnected() => Log.Info("<WebSocketTest>: EvConnected");

    void EvMessage(string message)
    {
        Log.Info($"<WebSocketTest>: EvMessage: {message}");
        _LastMessage.Value = message;
        // Only text that begins like a JSON object is read. An answer with a command sets the room
        // to its id, and one without an id takes the room away.
        if (message.StartsWith('{') && Envelope.Read<RoomMessage>(message) is { Cmd: not null } answer) EnterRoom(answer.Id);
    }

    void EvDisconnected()
    {
        Log.Info("<WebSocketTest>: EvDisconnected");
        // The room's id goes with the line, which hides the room's button until another answer
        // brings one.
        EnterRoom(null);
    }
}
