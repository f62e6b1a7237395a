/*
 * Edits stored settings in place: a switch or a plus or minus button writes through Setting.Value,
 * which saves the number and raises EventChanged, and then the text is redrawn from the stored
 * value. ShowDialog redraws it all on opening, since labels don't follow EventChanged themselves.
 */
using static Kroxy.Superminer.SuperminerSettings;

namespace Kroxy.Superminer;

/// <summary>Switches the ways of steering and the drill's side. With the makers' overlay, also fuel and laser.</summary>
public sealed class DialogSuperminerSettings : TDialog
{
    /// <summary>A switch and the line that says how it stands.</summary>
    public sealed class Switch : Component
    {
        public Setting _Setting = null!;
        public Toggle _Toggle = null!;
        public Text _Label = null!;
        public string _LIDLabel = "", _LIDOn = "ID_SUPERMINER_ON", _LIDOff = "ID_SUPERMINER_OFF";

        public void OnChanged(bool on)
        {
            _Setting.IsOn = on;
            Show();
        }

        internal void Show()
        {
            _Toggle.Show(_Setting.IsOn);
            var texts = LocalizationManager.singleton;
            // The label's own text takes the translated on or off word as its argument, so
            // _LIDLabel needs a place for it.
            _Label.Value = texts.Format(_LIDLabel, texts[_Setting.IsOn ? _LIDOn : _LIDOff]);
        }
    }

    public List<Switch> _Switches = [];
    public SceneObject _MakersRoot = null!, _Help = null!;
    public Text _FuelCost = null!, _InitLaser = null!;

    public override void ShowDialog()
    {
        base.ShowDialog();
        foreach (var row in _Switches) row.Show();
        ShowNumbers();
    }

    public void OnButtonFuelCostPlus() => Change(FuelCost, by: 1, least: 0);
    public void OnButtonFuelCostMinus() => Change(FuelCost, by: -1, least: 0);
    public void OnButtonLaserPlus() => Change(InitLaser, by: 1, least: 1);
    public void OnButtonLaserMinus() => Change(InitLaser, by: -1, least: 1);

    protected override void Tick()
    {
        _MakersRoot.SetActive(MakersOverlay.IsWanted);
        _Help.SetActive(!MakersOverlay.IsWanted);
    }

    void Change(Setting number, int by, int least)
    {
        // The floor holds at the limit: fuel cost 0 minus 1 stays 0, laser 1 minus 1 stays 1. A
        // laser of 0 would leave the drill unable to play and its gauge dividing by zero.
        number.Value = Math.Max(least, number.Value + by);
        ShowNumbers();
    }

    void ShowNumbers() =>
        (_FuelCost.Value, _InitLaser.Value) = ($"Fuel Cost = {FuelCost.Value}", $"Init Laser = {InitLaser.Value}");
}
