namespace Kroxy.Park;

/// <summary>What the ticket booth earns while the park is open.</summary>
public static class TicketIncome
{
    /// <summary>A young park gets up to four coins a minute for each like, and one from 50 likes on.</summary>
    public static int PerMinute(int likes) => Maths.Floor(Maths.Lerp(4, 1, Maths.InverseLerp(0, 50, likes)) * likes);

    /// <summary>The more of the opening hours is counted at once, the more is lost: a watched till earns best.</summary>
    public static int Of(GameplaySO gameplay, int perMinute, int seconds, int activityTime)
    {
        float whole = MathF.Floor(gameplay._IncomeValueScale * seconds * perMinute / 60);
        float share = Maths.InverseLerp(0, activityTime, seconds);
        return Maths.Floor(share * whole * (1 - gameplay._IncomeParameter) + (1 - share) * whole);
    }

    /// <summary>What waits for whoever comes back after closing time. Prizes are measured by it.</summary>
    public static int FullTill()
    {
        var gameplay = SaveGame.singleton._Gameplay;
        int openingHours = gameplay._TicketBooth[Math.Max(1, SaveGame.File._TicketBoothLevel)].ActivityTime;
        return Of(gameplay, PerMinute(Price.Purse._Likes.RealValue), openingHours, openingHours);
    }
}
