namespace Kroxy.Wire;

/// <summary>"ExceptionLog": an error that a game ran into.</summary>
public sealed record ErrorReport(string? Version, string? Id, string? Info, string Message);

/// <summary>Something a player did; the details are JSON.</summary>
public sealed record AnalyticsEvent(string Name, string Details);

/// <summary>"events": what has happened since the last batch.</summary>
public sealed record AnalyticsBatch(int Uid, AnalyticsEvent[] Events);

/// <summary>"ev_battleStarted" and "ev_battleEscaped": an online battle began, or ended before it was over.</summary>
/// <param name="DisconnectType">0 without a connection, 1 the opponent left, 2 after a pause, 3 by a fault of the services.</param>
public sealed record BattleReport(string PlayerId, bool IsBot, int? DisconnectType = null, bool? IsInternet = null)
{
    public string ProjId { get; } = "kroxy.park";
}
