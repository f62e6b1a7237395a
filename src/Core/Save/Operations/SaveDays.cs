namespace Kroxy.Save;

/// <summary>What a save counts by the clock: the income of the last month, and the ads that may be offered.</summary>
public static class SaveDays
{
    const int DaysKept = 30;

    static readonly DateTime FirstDay = new(2018, 10, 10);

    extension(SaveFile save)
    {
        /// <summary>The number under which today's income is kept.</summary>
        public int IncomeDay() => (TimeManager.Calendar - FirstDay).Days;

        public int GetIncomeStats(int daysAgo) => save._IncomeStats.Get($"{save.IncomeDay() - daysAgo}");

        public void AddDayIncome(int income)
        {
            int today = save.IncomeDay();
            save._IncomeStats.Add($"{today}", income);
            foreach (string key in save._IncomeStats._Items.Keys.ToArray())
                if (int.TryParse(key, out int day) && day < today - DaysKept) save._IncomeStats.Remove(key);
        }

        /// <summary>Refills the ad offers for the time that has passed.</summary>
        public void UpdateAdsNo()
        {
            var now = TimeManager.Now;
            if (DateText.TryRead(save._AdsOfferTime, out var refilled))
            {
                int charges = (int)(now - refilled).TotalMinutes / Math.Max(RemoteSettings.GetInt("AdsRespawnTime", 30), 1);
                if (charges < 1) return;
                save._AdsNo = Math.Max(Math.Min(save._AdsNo + charges, RemoteSettings.GetInt("AdsLimit", 5)), 0);
            }
            save._AdsOfferTime = DateText.Invariant(now);
        }
    }
}
