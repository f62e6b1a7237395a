using System.Net;

namespace Kroxy.Server;

/// <summary>Who may send a message. Staff may send all that need no player of their own.</summary>
enum Access
{
    /// <summary>Every game of the installation, also before it has a player.</summary>
    Anyone,

    /// <summary>Every player; the handler is told who it is.</summary>
    Player,

    /// <summary>Only the player whom the <see cref="IPlayerMessage"/> names.</summary>
    Self,

    /// <summary>The player whom the message names, and that player's friends.</summary>
    Friend,

    Staff,
}

/// <summary>Whom a message comes from, as far as its keys prove it.</summary>
/// <param name="Uid">The player; 0 for a game that has none yet.</param>
/// <param name="Key">The digest of the player's key; empty without one.</param>
/// <param name="Guest">The other computer that it comes from; none for the server's own.</param>
sealed record Caller(int Uid, string Key, bool IsStaff = false, IPAddress? Guest = null);
