namespace Kroxy.Save;

/// <summary>
/// Keeps a save in step with a clock that players set forward and back. If that lies before the last save, all dates go back with
/// it: whatever was under way has as much time left as before, and nothing waits for the clock to catch up. When it reaches the
/// old date again, the hours until then that the player has missed bring nothing: they have been lived through already.
/// </summary>
public static class SaveClock
{
    /// <summary>The preferences with the days on which the coin plants were last harvested.</summary>
    public const string TreeDay = "DEBUG_collect_tree_day", FlowerDay = "DEBUG_collect_flower_day";

    /// <summary>Clocks are set right by a few seconds all the time.</summary>
    const int SlackSeconds = 60;

    /// <summary>Returns whether any date had to move. Asked once the time is known, before anybody reads a date.</summary>
    public static bool Follow(SaveFile save)
    {
        var latest = TimeManager.Now.AddSeconds(SlackSeconds);
        DateTime left = DateOf(save._TimeStamp), livedUntil = DateOf(save._ClockWasAt);
        if (left > latest)
        {
            save._ClockWasAt = save._TimeStamp;
            MendStreak(save);
            MendOffers(save);
            return new Pass(left, TimeManager.Now, MovesEnds: true).Over(save);
        }
        if (livedUntil > latest) livedUntil = left;
        else save._ClockWasAt = 0;
        return new Pass(left, livedUntil > left ? livedUntil : left, MovesEnds: false).Over(save);
    }

    static DateTime DateOf(long stamp) => DateTime.UnixEpoch.AddSeconds(stamp).ToLocalTime();

    /// <summary>Days in a row that ended on a day yet to come go on.</summary>
    static void MendStreak(SaveFile save)
    {
        if (save._StreakEndDay > TimeManager.GetDaysCounter()) save._DaysInRow = Math.Max(save._DaysInRow, save._StreakEnded);
        save._StreakEnded = 0;
    }

    /// <summary>
    /// The shop's offer that was running at this hour has not ended, and goes on with the time that it had left. Those that came
    /// after it have not begun.
    /// </summary>
    static void MendOffers(SaveFile save)
    {
        var offers = save._SpecialOfferIAP;
        var undone = offers.Where(it => IsAhead(it.Value._EndDate)).OrderBy(it => DateText.Read(it.Value._EndDate)).ToList();
        if (undone.Count == 0) return;
        string? running = undone.Find(it => !IsAhead(it.Value._StartDate)).Key;
        if (save._SpecialOfferIAP_Active is { } last && last != running && offers.TryGetValue(last, out var next)) next._StartDate = "";
        foreach (var (id, offer) in undone)
        {
            (offer._Available, offer._EndDate) = (true, "");
            if (id != running) offer._StartDate = "";
        }
        save._SpecialOfferIAP_Active = running;
    }

    static bool IsAhead(string? date) => DateText.Read(date) > TimeManager.Now;

    /// <summary>
    /// One look at all dates, which go from one moment to the other. A beginning never lies ahead, whatever the save says.
    /// </summary>
    sealed record Pass(DateTime From, DateTime To, bool MovesEnds)
    {
        readonly double m_fSeconds = Math.Round((To - From).TotalSeconds);
        readonly int m_nDays = TimeManager.DayOf(To) - TimeManager.DayOf(From);
        bool m_bHasMoved;

        public bool Over(SaveFile save)
        {
            Begun(ref save._ExitTime);
            Begun(ref save._TicketBoothClickTime);
            Begun(ref save._AdsOfferTime);
            Begun(ref save._SeasonGiftDay2020);
            Begun(ref save._MultidigZeroTimer);
            foreach (var offer in save._SpecialOfferIAP.Values)
            {
                Offered(ref offer._StartDate);
                Offered(ref offer._SeenStartDate);
            }
            for (int i = 0; i < save._UpgradableTypesExitDate.Count; i++)
            {
                string? since = save._UpgradableTypesExitDate.GetAt(i).Value;
                Begun(ref since);
                save._UpgradableTypesExitDate.SetAt(i, since ?? "");
            }
            Day(ref save._PrevDayInRow, TimeManager.GetDaysCounter());
            Day(ref save._MiniAchievementDay, TimeManager.GetDaysCounter());
            Day(ref save._LotteryDay, TimeManager.GetDaysCounter());
            Day(ref save._SellBonesFirstDay);   // these two count from other first days
            Day(ref save._TobbelDay);
            foreach (string plant in (string[])[TreeDay, FlowerDay])
            {
                int harvested = Preferences.GetInt(plant);
                Day(ref harvested, TimeManager.GetDaysCounter());
                Preferences.SetInt(plant, harvested);
            }
            if (MovesEnds) OverEnds(save);
            return m_bHasMoved;
        }

        void OverEnds(SaveFile save)
        {
            Due(ref save._NextDailyTaskTime);
            Due(ref save._ChallengeDueTime);
            foreach (var egg in save._Eggs._Eggs) Due(ref egg._TimeToIncubate);
            foreach (var boost in save._ActivePowerUps)
            {
                Due(ref boost._StartDate);
                Due(ref boost._DueDate);
            }
            foreach (var trip in save._ExpeditionsData) Due(ref trip._ExpeditionSuccessDate);
            foreach (var cage in save._Cages.Values)
            {
                Due(ref cage._UnderConstructionTime);
                foreach (var dino in cage._Dinos)
                {
                    Due(ref dino._ArenaRebornTime);
                    Due(ref dino._TrainingCompletedDate);
                    Due(ref dino._TrainingBoostActiveDate);
                }
            }
        }

        /// <summary>An offer's time runs out. So one that began while the clock was right keeps its beginning.</summary>
        void Offered(ref string? date)
        {
            if (!MovesEnds || IsAhead(date)) Begun(ref date);
        }

        void Begun(ref string? date) => Move(ref date, latest: TimeManager.Now);
        void Due(ref string? date) => Move(ref date, latest: DateTime.MaxValue);

        void Move(ref string? date, DateTime latest)
        {
            if (DateText.Read(date) is not { } stored) return;
            var moved = stored.AddSeconds(m_fSeconds);
            if (moved > latest) moved = latest;
            if (moved == stored) return;
            date = UtilTime.SaveTime(moved);
            m_bHasMoved = true;
        }

        void Day(ref int day, int latest = int.MaxValue)
        {
            int moved = day == 0 ? 0 : Math.Min(day + m_nDays, latest);
            m_bHasMoved |= moved != day;
            day = moved;
        }
    }
}
