namespace Kroxy.Rave;

/// <summary>One dinosaur's place on the dance floor.</summary>
public sealed class KroxyParkCellObject_RaveSlot : KroxyParkCellObject
{
    public static QelEvent<SaveFile.cZooDino, DinosaurSO> EventDinoEnterParty, EventDinoLeftParty;
}
