namespace Kroxy.Dinos;

/// <summary>How long a dinosaur of a kind heals, trains and stays boosted, in seconds by the game's clock.</summary>
public static class DinoTimers
{
    extension(DinosaurSO kind)
    {
        public int GetHealingTime(int level) => Maths.Round(kind._ArenaKilledPauseTime * level);

        /// <summary>When a healing that begins now is over.</summary>
        public string GetHealingDate(int level) => DateIn(kind.GetHealingTime(level));

        /// <summary>Also clears the date of one that is well again.</summary>
        public float GetDinoHealingTimeLeft(SaveFile.cZooDino? dino)
        {
            if (string.IsNullOrEmpty(dino?._ArenaRebornTime)) return 0;
            float left = SecondsUntil(dino._ArenaRebornTime);
            if (left == 0) dino._ArenaRebornTime = "";
            return left;
        }

        public float GetDinoTrainingTimeLeft(SaveFile.cZooDino? dino) => SecondsUntil(dino?._TrainingCompletedDate);
        public float GetDinoBoostTimeLeft(SaveFile.cZooDino? dino) => SecondsUntil(dino?._TrainingBoostActiveDate);

        /// <summary>The same at every level.</summary>
        public int GetTrainingTime(int level) => Maths.Round(kind._TrainingTime);

        /// <summary>The same at every level.</summary>
        public int GetTrainingBoostActiveTime(int level) => Maths.Round(kind._TrainingBoostActiveTime);

        /// <summary>When a training that begins now is over.</summary>
        public string GetTrainingDate(int level) => DateIn(kind.GetTrainingTime(level));

        /// <summary>When a boost that begins now wears off.</summary>
        public string GetTrainingBoostActiveDate(int level) => DateIn(kind.GetTrainingBoostActiveTime(level));
    }

    // No date, or one that cannot be read, counts as now.
    static float SecondsUntil(string? date) => string.IsNullOrEmpty(date) ? 0 : UtilTime.SecondsUntil(UtilTime.LoadTime(date));

    static string DateIn(int seconds) => UtilTime.SaveTime(TimeManager.Now.AddSeconds(seconds));
}
