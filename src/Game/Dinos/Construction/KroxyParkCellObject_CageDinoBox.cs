namespace Kroxy.Dinos;

/// <summary>The crate or tank in which a new cage's dinosaurs wait for a tap.</summary>
public sealed class KroxyParkCellObject_CageDinoBox : KroxyParkCellObject
{
    public QelEvent<KroxyParkCellObject_CageDinoBox> EventPressed;

    public void UpdateDinosNum(int count) { }
}
