namespace Kroxy.Save;

/// <summary>One column of the <see cref="DialogSaveCompare"/>: whose park it is, what it is worth, and how old it is.</summary>
public sealed class SaveSummary : Component
{
    public Text _Owner = null!, _Likes = null!, _Gems = null!, _XP = null!, _Date = null!;
    public SceneObject _RecommendedBG = null!, _RecommendedText = null!;

    [LocalizationID] public string _LIDNow = "", _LIDMinutes = "", _LIDHours = "", _LIDDays = "";

    public void Show(SaveFile save, bool recommended)
    {
        _Likes.SetGrouped(save._LikesNo);
        _Gems.SetGrouped(save._BillsNo);
        _XP.SetGrouped(save._XPNum);
        _Owner.Value = save._PlayerName is { Length: > 0 } name ? name : $"Player #{save._DinoId}";
        _Date.Value = Ago((TimeManager.ComputerUTC - DateTime.UnixEpoch).TotalSeconds - save._TimeStamp);
        _RecommendedBG.SetActive(recommended);
        _RecommendedText.SetActive(recommended);
    }

    /// <summary>Speaks of hours and days only from two on, so that no language needs a word for one.</summary>
    string Ago(double seconds) => (int)(seconds / 60) switch
    {
        < 1 => LocalizationManager.singleton[_LIDNow],
        < 2 * 60 and var minutes => LocalizationManager.singleton.Format(_LIDMinutes, minutes),
        < 2 * 24 * 60 and var minutes => LocalizationManager.singleton.Format(_LIDHours, minutes / 60),
        var minutes => LocalizationManager.singleton.Format(_LIDDays, minutes / 60 / 24),
    };
}
