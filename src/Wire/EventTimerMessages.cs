namespace Kroxy.Wire;

/// <summary>"getEventTimers": when does this event begin and end?</summary>
public sealed record EventTimerQuestion(int Uid, string? TimerID) : IPlayerMessage;

/// <summary>The answer. The three times are seconds until the end of the wait, of play and of the results.</summary>
public sealed record EventTimers(EventTimerConfig? Config, int WaitTime, int ActiveTime, int AliveTime);

public sealed record EventTimerConfig(string TimerID, int Total_wait_time, int TournamentID);
