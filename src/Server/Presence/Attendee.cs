namespace Kroxy.Server;

/// <summary>One game on the presence channel.</summary>
sealed class Attendee(Caller caller) : Line
{
    public Caller Caller => caller;

    /// <summary>How friends see the player; id 0 until the login.</summary>
    public FriendState State { get; set; } = new(0, "");

    public int Uid => State.Id;

    /// <summary>Whose name the game has been told last.</summary>
    public int LookedUp { get; set; }

    /// <summary>Queues a message about a player.</summary>
    public void Tell(string command, int about, object? payload = null) =>
        Send(Envelope.Write(new SocketResponse(command, $"{about}", 0, payload is null ? "" : Envelope.Write(payload))));
}
