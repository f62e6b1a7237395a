namespace Kroxy.Dinos;

/// <summary>A bonus for the whole park that begins once enough gold totems are counted into it.</summary>
public sealed class TotemPerk : Asset
{
    /// <summary>In percent.</summary>
    public int _Value;

    public int _NumTotemsToActivate = 20;

    /// <summary>A short label, formatted with the value.</summary>
    public string _Info = "";

    public string _LIDescription = "ID_PLACE_HOLDER";
    public Sprite _IconNotActive = null!;
    public Sprite _IconActive = null!;

    public bool IsActive { get; set; }
    public int NumCollectedTotems { get; set; }
    public string Description => LocalizationManager.singleton.Format(_LIDescription, _Value);
    public Sprite Icon => IsActive ? _IconActive : _IconNotActive;

    /// <summary>The value as a fraction: 0.1 for 10.</summary>
    public float ValuePercent => _Value / 100f;

    /// <summary>Takes as many of the totems as the perk needs.</summary>
    public void Init(ref int totems)
    {
        IsActive = totems >= _NumTotemsToActivate;
        NumCollectedTotems = Math.Min(totems, _NumTotemsToActivate);
        totems -= NumCollectedTotems;
    }
}
