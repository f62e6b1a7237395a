namespace Kroxy.Services;

/// <summary>A message that waits for its time while the game is minimised.</summary>
/// <param name="Number">Counts from 1 within a pause.</param>
/// <param name="FireTime">By the park's time.</param>
public sealed record Reminder(int Number, DateTime FireTime, string Title, string Body, string Channel);
