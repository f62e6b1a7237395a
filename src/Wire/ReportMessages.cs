namespace Kroxy.Wire;

/// <summary>"ExceptionLog": an error that a game ran into.</summary>
public sealed record ErrorReport(string? Version, string? Id, string? Info, string Message);

/// <summary>Something a player did; the details are JSON.</summary>
public sealed record AnalyticsEvent(string Name, string Details);

/// <summary>"events": what has happened since the last batch.</summary>
public sealed record AnalyticsBatch(int Uid, AnalyticsEvent[] Events);
