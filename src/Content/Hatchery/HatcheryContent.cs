/*
 * Hooks eggs and incubator into the game: it completes the egg records, registers the incubator
 * scene and the speed-up dialog, and adds the egg manager and egg laying to the park. Furnish
 * prepares a sample save with the incubator unlocked and eggs in it.
 */
namespace Kroxy.Content;

/// <summary>Eggs and the incubator.</summary>
public sealed class HatcheryContent : RoomContent
{
    public override Component Routes => new HatcheryRoutes();

    public override void Register()
    {
        Economy.Finish<EggSO>((egg, row) => Paint(egg, row.Note("picture")));
        Scenes.Register(Place.Incubator.SceneName, IncubatorScene.Build);
        Dialogs.Register<DialogSpeedUpEgg>(dialog =>
            SpeedUpLook.Build(dialog, "ID_EGG_SPEED_UP_TITLE", "ID_EGG_SPEED_UP_TEXT", "eggs;spotted"));
    }

    public override void AddToPark(KroxyParkManager park)
    {
        park.Object.Add(new KroxyEggsManager { _GameplaySO = Shared.Gameplay });
        park.Object.Add(new EggLaying { _EggTemplate = CageEgg.Template });
    }

    public override void Furnish(SamplePark sample)
    {
        sample.Save._IncubatorUnlocked = true;
        sample.Save._IncubatedEggsNo = 3;
        // Does nothing if the save has no cage for this animal.
        sample.Save.getCage(nameof(eDinoID.Dino8))?._NextEggCounter = 0;
        sample.Save._Eggs._Eggs.Add(new() { _EggID = "spotted", _DinoID = nameof(eDinoID.Dino8), _TimeToIncubate = "" });
        sample.Save._Eggs._Eggs.Add(new() { _EggID = "golden", _DinoID = nameof(eDinoID.Dino6), _TimeToIncubate = "" });
    }

    public static void House(KroxyParkCell cell, Vector2 plot) => IncubatorHouse.Build(cell, plot);

    /// <summary>
    /// Derives all sprites from one base name: "eggs;spotted" gives "eggs;spotted_nest" for the
    /// cage and "eggs;spotted_cracked" for a ready egg. A new egg therefore needs the pictures with
    /// all these endings.
    /// </summary>
    static void Paint(EggSO egg, string picture)
    {
        egg._EggDigSprite = egg._EggIncubatorSprite = egg._EggIncubatorProgressSprite = picture;
        (egg._EggCageSprite, egg._EggIncubatorReadySprite) = ($"{picture}_nest", $"{picture}_cracked");
        (egg._EggIncubatorBigOpen, egg._EggBackSprite) = ($"{picture}_front", $"{picture}_back");
        egg._EggLidSprite = $"{picture}_top";
    }
}
