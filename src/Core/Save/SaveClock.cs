namespace Kroxy.Save;

/// <summary>
/// Keeps a save in step with a clock that players set forward and back. If that lies before the last save, all dates go back with
/// it: whatever was under way has as much time left as before, and nothing waits for the clock to catch up. Once the clock is put
/// right, the hours that it runs through again bring nothing again.
/// </summary>
static class SaveClock
{
    /// <summary>Clocks are set right by a few seconds all the time.</summary>
    const int SlackSeconds = 60;

    /// <summary>Returns whether any date had to move. Asked once the time is known, before anybody reads a date.</summary>
    public static bool Follow(SaveFile save)
    {
        long now = (long)(TimeManager.NowUTC - DateTime.UnixEpoch).TotalSeconds;
        long setBack = save._TimeStamp - now;
        if (setBack > SlackSeconds)
        {
            save._ClockSetBack += setBack;
            return new Pass(-setBack, MovesEnds: true).Over(save);
        }
        long putRight = save._ClockSetBack > 0 && -setBack >= save._ClockSetBack - SlackSeconds ? save._ClockSetBack : 0;
        if (putRight > 0) save._ClockSetBack = 0;
        return new Pass(putRight, MovesEnds: false).Over(save);
    }

    /// <summary>One look at all dates. A beginning never lies ahead, whatever the save says.</summary>
    sealed record Pass(long Seconds, bool MovesEnds)
    {
        readonly int m_nDays = TimeManager.DayOf(TimeManager.Now) - TimeManager.DayOf(TimeManager.Now.AddSeconds(-Seconds));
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
                Begun(ref offer._StartDate);
                Begun(ref offer._SeenStartDate);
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
            if (MovesEnds) OverEnds(save);
            return m_bHasMoved;
        }

        void OverEnds(SaveFile save)
        {
            Due(ref save._NextDailyTaskTime);
            Due(ref save._ChallengeDueTime);
            foreach (var egg in save._Eggs._Eggs) Due(ref egg._TimeToIncubate);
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

        void Begun(ref string? date) => Move(ref date, latest: TimeManager.Now);
        void Due(ref string? date) => Move(ref date, latest: DateTime.MaxValue);

        void Move(ref string? date, DateTime latest)
        {
            if (DateText.Read(date) is not { } stored) return;
            var moved = stored.AddSeconds(Seconds);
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
