namespace Kroxy.Hatchery;

public sealed partial class KroxyEggsManager
{
    /// <summary>An egg in the incubator. Once ready it stays so, whatever the clock does.</summary>
    public sealed class EggData
    {
        const int UnknownKindSeconds = 24 * 60 * 60;

        bool m_bReady;

        /// <summary>An egg whose date cannot be read begins its time anew.</summary>
        public EggData(SaveFile.cIncubatorEgg record, GameplaySO gameplay)
        {
            (SaveData, Kind) = (record, gameplay.GetEgg(record._EggID));
            if (DateText.TryRead(record._TimeToIncubate, out var date)) IncubationDate = date;
            else HatchAt(LatestDate);
        }

        public SaveFile.cIncubatorEgg SaveData { get; }

        /// <summary>The egg's kind, unless the game no longer knows it.</summary>
        public EggSO? Kind { get; }

        public DateTime IncubationDate { get; private set; }
        public string DinoID => SaveData._DinoID ?? "";
        public int Slot => SaveData._Slot;
        public bool IsSpecial => SaveData._Special;
        public bool IsReadyAndOpen => SaveData._ReadyAndOpen;
        public bool IsReady => m_bReady |= IsReadyAndOpen || IncubationDate <= TimeManager.Now;
        public float TimeSecondsToComplete => (float)TimeSpanToComplete.TotalSeconds;

        /// <summary>A clock that was set back makes the wait no longer than it was at first.</summary>
        public TimeSpan TimeSpanToComplete
        {
            get
            {
                if (IsReady) return TimeSpan.Zero;
                if (IncubationDate > LatestDate) HatchAt(LatestDate);
                return IncubationDate - TimeManager.Now;
            }
        }

        DateTime LatestDate => TimeManager.Now.AddSeconds(Kind?._IncubationTime ?? UnknownKindSeconds);

        public void SpeedUp()
        {
            HatchAt(TimeManager.Now);
            QelAnalytics.Custom("Egg Speedup");
        }

        public void HatchAt(DateTime date) => (IncubationDate, SaveData._TimeToIncubate) = (date, DateText.Invariant(date));
    }
}
