namespace Kroxy.Street;

/// <summary>The opening hours that a tap on the ticket booth begins, and what is sold during them.</summary>
public sealed class TicketSales(GameplaySO gameplay, CurrencyVariable likes)
{
    DateTime m_pTicketBoothClickTime;
    int m_nLastActiveTimeCalcIncome;

    /// <summary>The seconds for which the park stays open.</summary>
    public int ActivityTime { get; set; }

    public int SecondsToClose => ActivityTime - CalcSecondsActive();

    /// <summary>Takes up the hours that the save knows of, unless they have yet to begin.</summary>
    public void Resume()
    {
        var save = SaveGame.File;
        if (likes.RealValue < 1 || !DateText.TryRead(save._TicketBoothClickTime, out m_pTicketBoothClickTime)
            || m_pTicketBoothClickTime > TimeManager.Now)
            Begin(TimeManager.Now);
        else m_nLastActiveTimeCalcIncome = save._TicketBoothCounted;
    }

    public void Begin(DateTime start)
    {
        (m_pTicketBoothClickTime, m_nLastActiveTimeCalcIncome) = (start, 0);
        NoteHours();
    }

    /// <summary>The coins earned since they were last counted. Seconds within the boost's run count twice.</summary>
    public int Count(PowerUpSO boost)
    {
        int active = Math.Min(ActivityTime, CalcSecondsActive()), seconds = active - m_nLastActiveTimeCalcIncome;
        if (seconds <= 0) return 0;
        int boosted = boost.SecondsWithin(
            m_pTicketBoothClickTime.AddSeconds(m_nLastActiveTimeCalcIncome), m_pTicketBoothClickTime.AddSeconds(active));
        int perMinute = TicketIncome.PerMinute(likes.RealValue);
        int coins = TicketIncome.Of(gameplay, perMinute, seconds, ActivityTime);
        if (coins == 0 && perMinute > 0) return 0;   // too short for a whole coin: the next count takes them along
        coins += (int)((long)coins * boosted / seconds);
        m_nLastActiveTimeCalcIncome = active;
        NoteHours();
        return coins;
    }

    int CalcSecondsActive() => (int)Math.Clamp((TimeManager.Now - m_pTicketBoothClickTime).TotalSeconds, 0, int.MaxValue);

    void NoteHours()
    {
        var save = SaveGame.File;
        save._TicketBoothClickTime = DateText.Invariant(m_pTicketBoothClickTime);
        save._TicketBoothCounted = m_nLastActiveTimeCalcIncome;
    }
}
