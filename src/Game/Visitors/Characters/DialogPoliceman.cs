namespace Kroxy.Visitors;

/// <summary>The policeman says how things stand with the bank, and pays once it is safer.</summary>
public sealed class DialogPoliceman : TDialogNPCTalk
{
    public static QelEvent EventClosed;

    /// <summary>In gems.</summary>
    public int _RewardValue = 2;

    public CurrencyVariable _GemsNo = null!;
    public SceneObject _OKButton = null!, _CollectButton = null!;
    public Text _Description = null!, _Reward = null!;

    /// <summary>Shown while there is something to earn.</summary>
    public SceneObject _RewardRoot = null!;

    /// <summary>What he says in each status.</summary>
    [LocalizationID] public string[] _Talk = [];

    public void InitDialog() => InitDialog(KroxyHumanPoliceman.Status);

    public void InitDialog(int status)
    {
        _OKButton.SetActive(false);
        _CollectButton.SetActive(false);
        _ObjectsToShow = [status == KroxyHumanPoliceman.STATUS_COLLECT_REWARD ? _CollectButton : _OKButton];
        _RewardRoot.SetActive(status is > KroxyHumanPoliceman.STATUS_NOT_ACTIVE and < KroxyHumanPoliceman.STATUS_COMPLETED);
        _Reward.Value = $"+{_RewardValue}";
        InitTextAnimation(_Description, LocalizationManager.singleton.GetText(_Talk[Math.Clamp(status, 0, _Talk.Length - 1)]));
    }

    public void OnButtonOKPressed()
    {
        if (IsTextAnimating) OnSpeedUpText();
        else if (IsActive) Close();
    }

    public void OnButtonCollectPressed()
    {
        if (IsTextAnimating) OnSpeedUpText();
        else if (IsActive) Collect();
    }

    /// <summary>Does what a press would, so that the task cannot end without its reward.</summary>
    public override void EvKeyBackPressed()
    {
        if (_CollectButton.IsActive) OnButtonCollectPressed();
        else if (_OKButton.IsActive || IsTextAnimating) OnButtonOKPressed();
    }

    protected override void EvEndShowing(ObjectInOutGroup? group)
    {
        base.EvEndShowing(group);
        StartTextAnimation();
    }

    void Collect()
    {
        _GemsNo.Give(_RewardValue, Screen.PointOf(_CollectButton));
        Close();
        SaveGame.Save();
    }

    void Close()
    {
        EventClosed.FastInvoke();
        HideDialog();
    }
}
