namespace Kroxy.Dinos;

/// <summary>The sign in front of a cage.</summary>
public sealed class KroxyParkCellObject_CageInfoBoard : KroxyParkCellObject
{
    public QelEvent<KroxyParkCellObject_CageInfoBoard> EventPressed;

    public void EvCageUpgraded() { }
    public void EvNewDinoInCage() { }
}
