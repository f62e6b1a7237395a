/*
 * Wraps the save record of one incubating egg and works out when it hatches. The constructor
 * checks the stored date, and HatchAt keeps the date in memory and the text in the record the
 * same.
 */
namespace Kroxy.Hatchery;

public sealed partial class KroxyEggsManager
{
    /// <summary>An egg in the incubator.</summary>
    public sealed class EggData
    {
        const int UnknownKindSeconds = 24 * 60 * 60;

        /// <summary>An egg whose date cannot be right begins its time anew.</summary>
        public EggData(SaveFile.cIncubatorEgg record, GameplaySO gameplay)
        {
            (SaveData, Kind) = (record, gameplay.GetEgg(record._EggID));
            // No egg can need longer than its full time from now. With 3600 seconds at 12:00 the
            // limit is 13:00: a stored 12:40 is kept, while 15:00 or unreadable text becomes
            // 13:00.
            var latest = TimeManager.Now.AddSeconds(Kind?._IncubationTime ?? UnknownKindSeconds);
            if (DateText.TryRead(record._TimeToIncubate, out var date) && date <= latest) IncubationDate = date;
            else HatchAt(latest);
        }

        public SaveFile.cIncubatorEgg SaveData { get; }

        /// <summary>The egg's kind, unless the game no longer knows it.</summary>
        public EggSO? Kind { get; }

        public DateTime IncubationDate { get; private set; }
        public string DinoID => SaveData._DinoID ?? "";
        public int Slot => SaveData._Slot;
        public bool IsSpecial => SaveData._Special;
        public bool IsReadyAndOpen => SaveData._ReadyAndOpen;
        /// <summary>
        /// The saved flag wins over the date, so an opened egg stays ready even if the clock is set
        /// back.
        /// </summary>
        public bool IsReady => IsReadyAndOpen || IncubationDate <= TimeManager.Now;
        public float TimeSecondsToComplete => (float)TimeSpanToComplete.TotalSeconds;

        public TimeSpan TimeSpanToComplete => IsReady ? TimeSpan.Zero : IncubationDate - TimeManager.Now;

        public void SpeedUp()
        {
            HatchAt(TimeManager.Now);
            QelAnalytics.Custom("Egg Speedup");
        }

        public void HatchAt(DateTime date) => (IncubationDate, SaveData._TimeToIncubate) = (date, DateText.Invariant(date));
    }
}
