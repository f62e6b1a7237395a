namespace Kroxy.Wire;

/// <summary>Where each service lives below the server's address. A message's destination is appended directly.</summary>
public static class Roles
{
    public const string Main = "main/";
    public const string League = "league/";
    public const string Clock = "clock/";
    public const string Console = "console/";
    public const string Push = "push/";
    public const string Analytics = "analytics/";
    public const string Multiplayer = "multiplayer/";

    /// <summary>The WebSocket over which friends see each other.</summary>
    public const string Presence = "presence";

    /// <summary>The WebSocket of the rooms in which two players fight.</summary>
    public const string Battles = "battles";

    /// <summary>The WebSocket of the makers' socket bench.</summary>
    public const string Rooms = "rooms";
}
