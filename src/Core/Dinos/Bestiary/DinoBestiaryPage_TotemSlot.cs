namespace Kroxy.Dinos;

/// <summary>One perk in the bestiary, with as many totems as it needs.</summary>
public sealed class DinoBestiaryPage_TotemSlot : Component
{
    public static QelEvent<DinoBestiaryPage_TotemSlot> EventPressed;

    public TotemPerk _Perk = null!;
    public Text _Description = null!;
    public Image _Icon = null!, _ProgressBar = null!;

    /// <summary>Each covers the shadow of a totem that is still to be earned.</summary>
    public Image[] _Totems = [];

    /// <summary>One of the two shows.</summary>
    public SceneObject _ActiveMark = null!, _LockedMark = null!;

    public void OnClick() => EventPressed.FastInvoke(this);

    protected override void OnStarted()
    {
        _Description.Value = string.Format(_Perk._Info, _Perk._Value);
        foreach (var (index, totem) in _Totems.Index()) totem.Enabled = index < _Perk.NumCollectedTotems;
        _Icon.Sprite = _Perk.Icon;
        _ProgressBar.Fill = _Perk.IsActive ? 1 : _Perk.NumCollectedTotems / (float)_Perk._NumTotemsToActivate;
        _ActiveMark.SetActive(_Perk.IsActive);
        _LockedMark.SetActive(!_Perk.IsActive);
    }
}
