namespace Kroxy.Server;

/// <summary>Gives everybody so much of something in so much time. Who takes more has to wait, and holds up nobody else.</summary>
sealed class Ration<T>(int most, TimeSpan span, TimeProvider clock) where T : notnull
{
    readonly List<(T Who, DateTimeOffset When)> m_vTaken = [];

    public bool TryTake(T who)
    {
        lock (m_vTaken)
        {
            var now = clock.GetUtcNow();
            m_vTaken.RemoveAll(taken => taken.When > now || taken.When <= now - span);   // also if the clock was wrong
            if (m_vTaken.Count(taken => taken.Who.Equals(who)) >= most) return false;
            m_vTaken.Add((who, now));
            return true;
        }
    }
}
