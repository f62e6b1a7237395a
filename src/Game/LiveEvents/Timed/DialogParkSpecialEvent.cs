namespace Kroxy.LiveEvents;

/// <summary>Says what is going on in the park, and what it is worth to put it right. Its button leads to an event's game.</summary>
public sealed class DialogParkSpecialEvent : TDialog
{
    public static QelEvent<ZooEventsSO> EventButtonClosePressed;

    public Text _RewardText = null!, _DescriptionText = null!, _ButtonText = null!;
    public Image _Icon = null!, _Target = null!;

    /// <summary>The card on which the target is shown.</summary>
    public SceneObject _TargetRoot = null!;

    ZooEventsSO m_pSelectedEvent = null!;

    public void InitDialog(ZooEventsSO parkEvent)
    {
        m_pSelectedEvent = parkEvent;
        _Icon.Sprite = parkEvent.Icon;
        _Target.Sprite = parkEvent._TargetIcon;
        _TargetRoot.SetActive(parkEvent._TargetIcon is not null);
        _RewardText.SetGrouped(parkEvent.CoinsReward);
        _DescriptionText.Value = LocalizationManager.singleton.GetText(parkEvent._Description);
        _ButtonText.Value = LocalizationManager.singleton[parkEvent.HasMinigame ? "ID_START_PLAY" : "ID_OK"];
    }

    public void Close()
    {
        EventButtonClosePressed.FastInvoke(m_pSelectedEvent);
        HideDialog();
    }
}
