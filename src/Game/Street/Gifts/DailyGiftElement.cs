/*
 * Fills in one day's labels and shows just one of three roots, by comparing the day with the saved
 * count of days in a row.
 */
namespace Kroxy.Street;

/// <summary>One day of the row of gifts: taken, today's, or still to come.</summary>
public sealed class DailyGiftElement : Component
{
    public string _LIDDay = "";
    public List<Text> _DayNoTexts = [], _RewardValues = [];
    public SceneObject _ActiveRewardRoot = null!, _InactiveRewardRoot = null!, _ConsumedRewardRoot = null!;

    public void Inject(int day, int reward)
    {
        int today = SaveGame.File._DaysInRow;
        // With 3 days in a row, days 1 and 2 are consumed, day 3 is active until its reward is
        // taken, and days 4 and 5 are inactive.
        bool consumed = day < today || (day == today && SaveGame.File._DayRewardConsumed);
        foreach (var label in _DayNoTexts) label.Value = LocalizationManager.singleton.Format(_LIDDay, day);
        foreach (var label in _RewardValues) label.Set(reward);
        _ConsumedRewardRoot.SetActive(consumed);
        _ActiveRewardRoot.SetActive(day == today && !consumed);
        _InactiveRewardRoot.SetActive(day > today);
    }
}
