namespace Kroxy.Server;

/// <summary>Lets everybody take so many steps at once, and from then on one in so much time.</summary>
sealed class Pace<T>(int atOnce, TimeSpan perStep, TimeProvider clock) where T : notnull
{
    /// <summary>Until when each has used up the time that they had.</summary>
    readonly Dictionary<T, DateTimeOffset> m_vUsed = [];

    public bool TryStep(T who)
    {
        lock (m_vUsed)
        {
            var now = clock.GetUtcNow();
            var (rested, used) = (now - atOnce * perStep, m_vUsed.GetValueOrDefault(who));
            if (used < rested || used > now) used = rested;   // the second if the clock was wrong
            if (used + perStep > now) return false;
            m_vUsed[who] = used + perStep;
            return true;
        }
    }
}
