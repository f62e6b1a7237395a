namespace Kroxy.Rave;

/// <summary>Tells a cage when a dinosaur leaves for the party, and when it is back.</summary>
public sealed class DancersOuting : Component
{
    protected override void OnCreated()
    {
        KroxyParkCellObject_RaveSlot.EventDinoEnterParty.Listen(this,
            (dino, kind) => KroxyParkManager.singleton.GetCage(kind)?.DisableDino(dino));
        KroxyParkCellObject_RaveSlot.EventDinoLeftParty.Listen(this,
            (dino, kind) => KroxyParkManager.singleton.GetCage(kind)?.ActivateDino(dino));
    }
}
