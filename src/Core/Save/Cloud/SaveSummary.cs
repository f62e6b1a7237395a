namespace Kroxy.Save;

/// <summary>One column of the <see cref="DialogSaveCompare"/>: what a save is worth, and when it was written.</summary>
public sealed class SaveSummary : Component
{
    public Text _Likes = null!, _Gems = null!, _XP = null!, _Date = null!;
    public SceneObject _RecommendedBG = null!, _RecommendedText = null!;

    public void Show(SaveFile save, bool recommended)
    {
        _Likes.SetGrouped(save._LikesNo);
        _Gems.SetGrouped(save._BillsNo);
        _XP.SetGrouped(save._XPNum);
        _Date.Value = LocalizationManager.singleton.Format("ID_DATE", DateTime.UnixEpoch.AddSeconds(save._TimeStamp).ToLocalTime());
        _RecommendedBG.SetActive(recommended);
        _RecommendedText.SetActive(recommended);
    }
}
