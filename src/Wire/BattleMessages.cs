namespace Kroxy.Wire;

/// <summary>What a game asks of the rooms in which two players meet.</summary>
/// <param name="Cmd">"join" or "create" a room of like value, "enter" the one of this name, "leave", or "tell" the other.</param>
/// <param name="Value">The battle value of a room that is created.</param>
/// <param name="Min">The lowest value of a room that is joined.</param>
/// <param name="Max">The highest.</param>
/// <param name="Room">The name that two friends have agreed on.</param>
/// <param name="Data">For the other player; the service never reads it.</param>
/// <param name="Balance">A digest of all values that decide a battle. Only players who agree on them are seated together.</param>
public sealed record BattleCommand(
    string Cmd, int Value = 0, int Min = 0, int Max = 0, string? Room = null, string? Data = null, string? Balance = null);

/// <summary>What the rooms have to tell a game.</summary>
/// <param name="News">
/// "joined" a room, "failed" to, "entered" or "left" by the other, or "told" something by them. Friends whose games disagree on the
/// balance are both told that they are "unequal".
/// </param>
/// <param name="Players">How many are in the room.</param>
/// <param name="IsMaster">The room is this player's: it breaks the ties of the battle.</param>
public sealed record BattleNews(string News, int Players = 0, bool IsMaster = false, string? Data = null);
