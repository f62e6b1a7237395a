namespace Kroxy.DigSite;

/// <summary>The vehicle's tool, good for one use in a dig: dynamite is dropped beside stones, the radar on one.</summary>
public sealed class DigDragItem : Component, IPointerDown, IPointerCarry
{
    public enum eType { Dynamite, Radar }

    const float FlyingRate = 25;

    public KroxyDigSiteManager _DigSite = null!;
    public eType _Type;
    public Carried _Carried = null!;
    public Image _ItemImage = null!;
    public Color _ImageColorEnabled = Color.White, _ImageColorDisabled = Color.White;

    /// <summary>Says that the charge in hand is the vehicle's last.</summary>
    public SceneObject _X = null!;

    /// <summary>Frames the cell that would take it.</summary>
    public SceneObject _Target = null!;
    public AudioClip _SfxPickUp = null!, _SfxReturn = null!;

    public bool CanBeCarried => true;

    KroxyDigSiteCell? CellBelow => _DigSite.FindDynamiteCell(_Carried.Transform.Position);

    public void OnPointerDown(Pointer pointer)
    {
        if (_Carried.IsBusy) return;
        _Carried.Take(EvDropped);
        _X.SetActive(SaveGame.File._VehiclesAbilityCounter.Get(SaveGame.File._SelectedVehicleID!) == 1);
        KroxySfxManager.PlayOnceSfx(_SfxPickUp);
    }

    protected override void Tick()
    {
        if (!_Carried.IsHeld) return;
        if (Input.Pointer.Delta != Vector2.Zero) _DigSite._Helper.RestTickCounter();
        var cell = CellBelow;
        _ItemImage.Color = cell is null || Accepts(cell) ? _ImageColorEnabled : _ImageColorDisabled;
        _Target.SetActive(cell is not null && Accepts(cell));
        if (cell is not null) _Target.Transform.Position = cell.Transform.Position;
    }

    /// <summary>A stone that a pickaxe is breaking needs no charge.</summary>
    bool Accepts(KroxyDigSiteCell cell) => _Type == eType.Radar ? cell.NeedsPickaxe : !cell.HasStone;

    void EvDropped()
    {
        _Target.SetActive(false);
        if (!_Carried.WasCancelled && CellBelow is { } cell && Accepts(cell))
        {
            _Carried.FlyTo(cell.Transform.Position, () => Use(cell), FlyingRate);
            return;
        }
        _X.SetActive(false);
        _Carried.FlyHome(() => _ItemImage.Color = _ImageColorEnabled);
        KroxySfxManager.PlayOnceSfx(_SfxReturn);
    }

    void Use(KroxyDigSiteCell cell)
    {
        Object.SetActive(false);
        if (_Type == eType.Radar) _DigSite.UseRadar(cell);
        else _DigSite.UseDynamite(cell);
    }
}
