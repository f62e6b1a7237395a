/*
 * Connects cages, figures, the bestiary and their dialogs to the game. Register hands each part's
 * builders over and completes the cage settings, Furnish prepares a sample park, and Bestiary puts
 * the bestiary's house on a cell.
 */
namespace Kroxy.Content;

/// <summary>Cages and those who live in them.</summary>
public sealed class DinosContent : RoomContent
{
    public override Component Routes => new DinosRoutes();

    public override void Register()
    {
        Economy.Finish<KroxyCageCommonSettingsSO>(cages =>
            (cages._SfxNewTotemInCage, cages._ReleaseTemplate) = ("sfx/ui/unlock", CageReleaseAirship.Template));
        Figures.Register();
        CageDinos.Register();
        CageCells.Register();
        CageSigns.Register();
        CageDialogs.Register();
        SpeedUpLook.Register();
        Scenes.Register(Place.DinoBestiary.SceneName, BestiaryScene.Build);
        BuildingSite.Register();
        DinoBoxes.Register();
    }

    /// <summary>Something to clear away in the first cages, and where one level is all that lacks, a full house.</summary>
    public override void Furnish(SamplePark sample)
    {
        foreach (var cage in sample.Save._Cages.Values.Take(4)) cage._Poos.AddRange(1, 3);
        // Without an epic dinosaur in the park nothing is added.
        sample.Save._Cages.Values.FirstOrDefault(cage => cage.GetEpicDinoNo() > 0)?._EpicPoos.Add(1);
        // The second dinosaur of the first matching cage becomes level 5, whatever it was before;
        // if no cage matches, nothing changes.
        sample.Save._Cages.Values.FirstOrDefault(cage => cage.isFullHouse(4) && cage.GetLevelCount(6) > 0)?._Dinos[1]._Level = 5;
    }

    public static void Bestiary(KroxyParkCell cell, Vector2 plot)
    {
        // The door needs the rules and their click handler, so they come first; the marker needs
        // the finished house and follows.
        var rules = new KroxyParkCellObject_DinoBestiary { _TotalNumTotems = Shared.TotalNumTotems };
        var house = cell.Door(
            Place.DinoBestiary, "buildings;bestiary", plot, scale: 0.66f, rules, rules.OnButtonClick);
        rules._Marker = house.AddHouseAlert(0.8f, 1.9f);
    }
}
