namespace Kroxy.LiveEvents;

/// <summary>Santa says how many candies he is still missing, and takes them for gems.</summary>
public sealed class DialogSanta : TDialog
{
    /// <summary>The player has seen the task.</summary>
    public static QelEvent EventSantaInProgress;

    public CurrencyVariable _XMasNo = null!, _GemsNo = null!;
    public SantaManagerSO _SantaManager = null!;
    public Text _Description = null!, _Reward = null!, _Progress = null!;
    public Image _ProgressBar = null!;
    public SceneObject _ExitButton = null!, _CollectButton = null!, _RewardRoot = null!, _ProgressbarRoot = null!;

    /// <summary>The level that comes next; null after the last.</summary>
    SantaManagerSO.cSantaLevel? Level => _SantaManager._Levels.ElementAtOrDefault(SaveGame.File.SantaLevel2020);

    bool CanCollect => Level is { } level && _XMasNo.IsAvailable(level._CandyNo);

    public void InitDialog()
    {
        _Description.Value = LocalizationManager.singleton.GetText(
            CanCollect ? _SantaManager._EnoughText : Level?._Text ?? _SantaManager._FinishText);
        _CollectButton.SetActive(CanCollect);
        _ExitButton.SetActive(!CanCollect);
        _RewardRoot.SetActive(Level is not null);
        _ProgressbarRoot.SetActive(Level is not null);
        if (Level is not { } level) return;
        _Reward.Set(level._Reward);
        _Progress.Value = $"{_XMasNo.RealValue}/{level._CandyNo}";
        _ProgressBar.Fill = Maths.InverseLerp(0, level._CandyNo, _XMasNo.RealValue);
    }

    public void OnButtonClose()
    {
        SaveGame.File._SantaInProgress2020 = true;
        EventSantaInProgress.FastInvoke();
        HideDialog();
    }

    public void onCollectButton()
    {
        if (!IsActive || !CanCollect || Level is not { } level) return;
        // The level goes up first: the figure in the park sets its marker when the candies change.
        SaveGame.File._SantaInProgress2020 = false;
        SaveGame.File.SantaLevel2020++;
        _XMasNo.Dec(level._CandyNo, level._CandyNo);
        _GemsNo.Give(level._Reward, _CollectButton.Transform.Position);
        SaveGame.Save();
        HideDialog();
    }

    public void OnDeviceButtonBackPressed()
    {
        if (_ExitButton.IsActiveSelf) OnButtonClose();
        else onCollectButton();
    }

    public override void CloseDialog() => HideDialog();
}
