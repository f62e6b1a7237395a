using System.Diagnostics;

namespace Kroxy.Engine;

/// <summary>The computer's date and real seconds, which tests and scripted visits can push ahead.</summary>
public sealed class DeviceClock : TimeProvider
{
    readonly DateTimeOffset? m_pStoppedAt;
    readonly long m_nStarted = Stopwatch.GetTimestamp();
    long m_nPushedTicks, m_nShiftedTicks;

    DeviceClock(DateTimeOffset? stoppedAt) => m_pStoppedAt = stoppedAt;

    /// <summary>Real seconds since this clock was made.</summary>
    public double Seconds => (m_pStoppedAt is null ? Stopwatch.GetElapsedTime(m_nStarted) + Pushed : Pushed).TotalSeconds;

    /// <summary>Tests travel by it; otherwise it is the computer's.</summary>
    public TimeZoneInfo? Zone { get; set; }

    public override TimeZoneInfo LocalTimeZone => Zone ?? TimeZoneInfo.Local;

    /// <summary>The local date and time.</summary>
    public DateTime Now => GetLocalNow().DateTime;

    TimeSpan Pushed => new(Volatile.Read(ref m_nPushedTicks));

    public static DeviceClock Running() => new(null);

    /// <summary>A clock that moves only by <see cref="Advance"/>.</summary>
    public static DeviceClock StoppedAt(DateTimeOffset date) => new(date.ToUniversalTime());

    public void Advance(TimeSpan span) => Interlocked.Add(ref m_nPushedTicks, span.Ticks);

    /// <summary>Moves the date, either way, as somebody does who sets the clock: no seconds pass.</summary>
    public void Shift(TimeSpan span) => Interlocked.Add(ref m_nShiftedTicks, span.Ticks);

    public override DateTimeOffset GetUtcNow() =>
        (m_pStoppedAt ?? DateTimeOffset.UtcNow) + Pushed + TimeSpan.FromTicks(Interlocked.Read(ref m_nShiftedTicks));
}
