namespace Kroxy.Content;

/// <summary>
/// Makers' keys that stand in for digging and hatching: F3 brings one more dinosaur to the cage in view if it has room,
/// F4 the first of the next species. Both go the incubator's own way into the park.
/// </summary>
public sealed class MakersDeliveries : Component
{
    static readonly Journey Delivery = new(Place.Park, Place.Park) { Name = nameof(Delivery) };

    static KroxyParkManager Park => KroxyParkManager.singleton;

    static DinosaurSO? NextSpecies =>
        Array.Find(Shared.Gameplay._Dinozaury, kind => !SaveGame.File.isCageAvailable($"{kind._ID}"));

    protected override void OnCreated() => KroxyParkFader.EventJourneyCovered.Listen(this, EvJourneyCovered);

    protected override void Tick()
    {
        if (!Park.InitCompleted || !Park._ParkCamera.IsFree) return;
        if (Input.Take(Key.F3)) HatchInView();
        if (Input.Take(Key.F4) && NextSpecies is not null) KroxyParkFader.Go(Delivery);
    }

    static void HatchInView()
    {
        if (Park.GetCell(Park._ParkCamera.DestParkPosition) is KroxyParkCell_Cage { IsCurrentLevelCageFull: false } cage)
            Hatch(cage.DinoData, cage.SaveData);
        else KroxySfxManager.PlayButtonDisabledPressed();
    }

    static void EvJourneyCovered(Journey journey)
    {
        if (journey != Delivery || NextSpecies is not { } species) return;
        Park.DisablePark();
        Hatch(species, record: null);
        Park.EnablePark();
    }

    static void Hatch(DinosaurSO species, SaveFile.cDinoCage? record)
    {
        KroxyIncubatorPage.EventButtonCollectPressed.FastInvoke(new(new() { _DinoID = $"{species._ID}" }, Shared.Gameplay), record);
        SaveGame.Save();
    }
}
