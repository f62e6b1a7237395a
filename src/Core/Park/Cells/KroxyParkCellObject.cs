namespace Kroxy.Park;

/// <summary>Anything that stands on a cell and hears from it when the camera comes and goes.</summary>
public class KroxyParkCellObject : Component
{
    public KroxyParkCell Cell { get; private set; } = null!;
    public KroxyParkManager ParkManager { get; private set; } = null!;

    public virtual bool Visible { get => Object.IsActiveSelf; set => Object.SetActive(value); }
    public virtual bool NeedUpdate => false;

    public virtual void Init(KroxyParkManager parkManager, KroxyParkCell cell) => (ParkManager, Cell) = (parkManager, cell);
    public virtual void UpdateElement(float deltaTime) { }

    public virtual void CellOnGotFocus() { }
    public virtual void CellOnLostFocus() { }
    public virtual void CellOnBecameActive() { }
    public virtual void CellOnBecameDisabled() { }
    public virtual void CellOnDestroyed() { }
}
