namespace Kroxy.DigSite;

/// <summary>The vehicle's tool, good for one use in a dig: dynamite goes off beside stones, the radar on one.</summary>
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
        var target = FindTarget();
        _ItemImage.Color = target is not null || CellBelow is null ? _ImageColorEnabled : _ImageColorDisabled;
        _Target.SetActive(target is not null);
        if (target is not null) _Target.Transform.Position = target.Transform.Position;
    }

    /// <summary>The cell below. Dynamite that is held over a stone goes beside it, from where it breaks that too.</summary>
    KroxyDigSiteCell? FindTarget()
    {
        if (CellBelow is not { } cell || Accepts(cell)) return CellBelow;
        if (_Type == eType.Radar) return null;
        return DigCharges.Sides.Select(side => _DigSite.CellAt(cell.DigSitePosition, side)).OfType<KroxyDigSiteCell>()
            .Where(Accepts).MinBy(side => Vector2.Distance(side.Transform.Position, _Carried.Transform.Position));
    }

    /// <summary>A stone that a pickaxe is breaking needs no charge.</summary>
    bool Accepts(KroxyDigSiteCell cell) => _Type == eType.Radar ? cell.NeedsPickaxe : !cell.HasStone;

    void EvDropped()
    {
        _Target.SetActive(false);
        if (!_Carried.WasCancelled && FindTarget() is { } cell)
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
