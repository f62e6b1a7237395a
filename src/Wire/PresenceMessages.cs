using System.Text.Json.Nodes;

namespace Kroxy.Wire;

/// <summary>Every message from the presence service.</summary>
/// <param name="Uid">The player it is about, in decimal digits.</param>
/// <param name="Data">The payload, itself JSON.</param>
public sealed record SocketResponse(string? Cmd, string? Uid, int State = 0, string? Data = null);

/// <summary>A friend as the presence service lists them.</summary>
/// <param name="Al">The alias.</param>
/// <param name="Cs">The connection status; 1 is online.</param>
/// <param name="St">The arena state.</param>
/// <param name="Bi">Whom the friend has challenged, or with arena state 0, whose call they have turned down.</param>
/// <param name="Bu">The GUID of that challenge.</param>
/// <param name="Waits">The player has added them, and they have yet to add the player: only the name is known.</param>
public sealed record FriendState(
    int Id, string Al, int Cs = 0, bool Visible = false, float Ver = 0, float MaxPow = 0, int St = 0, int Bi = 0, string Bu = "",
    bool Waits = false);

/// <summary>The payload of "evGetFriends".</summary>
public sealed record FriendStates(FriendState[] Ids);

/// <summary>The payload of "evConStatus".</summary>
public sealed record ConnectionState(int ConStatus);

/// <summary>The payload of "evParkVisited": 1 when a friend comes to see the player's park, 2 when they leave.</summary>
public sealed record ParkVisit(int State);

/// <summary>The payload of "evGetFriend": who stands behind a Dino ID.</summary>
public sealed record PlayerCard(string Alias, string Reg, int Id);

/// <summary>Every message to and from the room service of the makers' socket bench.</summary>
/// <param name="Type">"Command", or for whom it is: "Server", "Private" or "Room".</param>
/// <param name="Id">The player or the room it is for; in the answer to a command, the room the sender is in now.</param>
public sealed record RoomMessage(int Uid, string? Type, string? Cmd, string? Id, JsonObject? Data);
