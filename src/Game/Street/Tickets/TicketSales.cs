namespace Kroxy.Street;

/// <summary>The opening hours that a tap on the ticket booth begins, and what is sold during them.</summary>
public sealed class TicketSales(GameplaySO gameplay, CurrencyVariable likes)
{
    DateTime m_pTicketBoothClickTime;
    int m_nLastActiveTimeCalcIncome;

    /// <summary>The seconds for which the park stays open.</summary>
    public int ActivityTime { get; set; }

    public int SecondsToClose => ActivityTime - CalcSecondsActive();

    /// <summary>A young park gets up to four coins a minute for each like, and one from 50 likes on.</summary>
    public static int CoinsPerMinute(int likes) => Maths.Floor(Maths.Lerp(4, 1, Maths.InverseLerp(0, 50, likes)) * likes);

    /// <summary>The more of the opening hours is counted at once, the more is lost: a watched till earns best.</summary>
    public static int Income(GameplaySO gameplay, int perMinute, int seconds, int activityTime)
    {
        float whole = MathF.Floor(gameplay._IncomeValueScale * seconds * perMinute / 60);
        float share = Maths.InverseLerp(0, activityTime, seconds);
        return Maths.Floor(share * whole * (1 - gameplay._IncomeParameter) + (1 - share) * whole);
    }

    /// <summary>Takes up the hours that the save knows of.</summary>
    public void Resume()
    {
        if (likes.RealValue < 1 || !DateText.TryRead(SaveGame.File._TicketBoothClickTime, out m_pTicketBoothClickTime))
            Begin(TimeManager.Now);
    }

    public void Begin(DateTime start)
    {
        SetClickTime(start);
        m_nLastActiveTimeCalcIncome = 0;
    }

    /// <summary>The coins earned since they were last counted. A boost makes the hours pass twice as fast.</summary>
    public int Count(bool boosted)
    {
        int active = Math.Min(ActivityTime, CalcSecondsActive()), seconds = active - m_nLastActiveTimeCalcIncome;
        if (seconds <= 0) return 0;
        if (boosted)
        {
            SetClickTime(m_pTicketBoothClickTime.AddSeconds(-seconds));
            active += seconds;
            seconds *= 2;
        }
        m_nLastActiveTimeCalcIncome = active;
        return Income(gameplay, CoinsPerMinute(likes.RealValue), seconds, ActivityTime);
    }

    int CalcSecondsActive()
    {
        if (m_pTicketBoothClickTime > TimeManager.Now) m_pTicketBoothClickTime = TimeManager.Now;
        return Maths.Floor((float)Math.Min((TimeManager.Now - m_pTicketBoothClickTime).TotalSeconds, int.MaxValue / 2));
    }

    // Hours that were paid for before the clock was set back are not paid again when it is put right.
    void SetClickTime(DateTime time)
    {
        m_pTicketBoothClickTime = time;
        var save = SaveGame.File;
        if (!UtilTime.IsAheadOfClock(save._TicketBoothClickTime)) save._TicketBoothClickTime = DateText.Invariant(time);
    }
}
