namespace Kroxy.DigMap;

/// <summary>Every vehicle with its price, to be bought, refilled or chosen. A new player does not leave without one.</summary>
public sealed class DialogHangar : TDialog
{
    public static QelEvent<VehicleSO> EventVehiclePurchased, EventVehicleSelected;

    public GameplaySO _Gameplay = null!;
    public KroxyTutorialSO _TutorialIntro = null!;
    public SceneObject _ButtonsRoot = null!, _ExitButton = null!;
    public Template<DialogHangar_VehicleSlot> _ButtonTemplate = null!;
    public float _DelayHideDialogFirstBuy = 0.6f;

    readonly List<DialogHangar_VehicleSlot> m_vItems = [];

    /// <summary>Whoever comes back in the intro with a car already has nothing left to buy.</summary>
    bool MustBuy => !_TutorialIntro.IsCompleted && !_Gameplay._Vehicles[0].IsOwned;

    /// <summary>Before the dialog shows, so that its pictures are ready by then.</summary>
    public void InitDialog()
    {
        foreach (var vehicle in _Gameplay._Vehicles.Skip(m_vItems.Count))
        {
            m_vItems.Add(_ButtonTemplate.Instantiate(_ButtonsRoot, name: vehicle._ID));
            m_vItems[^1].Init(this, vehicle);
        }
        _ExitButton.SetActive(!MustBuy);
        m_vItems[0]._TutorialAnimPulse.Enabled = MustBuy;
    }

    public void OnButtonClosePressed() => HideDialog();

    public override void EvKeyBackPressed()
    {
        if (!MustBuy && Interactable) HideDialog();
    }

    public void RefreshDialog() => m_vItems.ForEach(item => item.UpdateButtonState());

    public void EvVehiclePurchased(VehicleSO vehicle)
    {
        var save = SaveGame.File;
        if (!vehicle.IsOwned) StartRoutine(DelayHideDialog(_DelayHideDialogFirstBuy));
        save.unlockVehicle(vehicle._ID);
        save.SelectVehicle(vehicle._ID);
        save._VehiclesAbilityCounter.Add(vehicle._ID, vehicle._AbilityNo);
        save._VehiclesBuyCounter.Add(vehicle._ID, 1);
        SaveGame.Save();
        RefreshDialog();
        EventVehiclePurchased.FastInvoke(vehicle);
    }

    public void EvVehicleSelected(VehicleSO vehicle)
    {
        SaveGame.File.SelectVehicle(vehicle._ID);
        RefreshDialog();
        EventVehicleSelected.FastInvoke(vehicle);
    }

    IEnumerator<Wait> DelayHideDialog(float seconds)
    {
        Interactable = false;
        yield return Wait.UnscaledSeconds(seconds);
        HideDialog();
    }
}
