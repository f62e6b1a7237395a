/*
 * Ties the dinosaurs' dressing room into the game. Register completes the economy's data and
 * announces the scene and a dialog, Furnish stocks a sample park with clothes, and Wardrobe puts
 * up the tailor's house in the park, whose click leads into a lair.
 */
namespace Kroxy.Content;

/// <summary>The lair behind a cage, where its dinosaurs are dressed.</summary>
public sealed class DinoHomeContent : RoomContent
{
    public override Component Routes => new DinoHomeRoutes();

    public override void Register()
    {
        Economy.Finish<KroxyTutorial_DressRoom>(lesson => lesson._TutorialArrowOffset = new(0.3f, 2));
        // A piece without a picture named after its sprite plus "_icon" shows the sprite itself,
        // so _Icon can be relied on later.
        Economy.Finish<DinosaurDecorationSO>(piece => piece._Icon = Pictures.Find($"{piece._Sprite.Name}_icon") ?? piece._Sprite);
        Scenes.Register(Place.DinoLair.SceneName, DinoHomeScene.Build);
        Dialogs.Register<DinoHomeDlgLockedExpeditionDecoration>(BuildLockedDialog, DinoHomeRoutes.LockedDinoDecoration.Dialog);
    }

    public override void Furnish(SamplePark sample)
    {
        // The straw hat stands here twice and so is added twice. It is unlocked twice as well,
        // which UnlockDecoration has to bear.
        foreach (string id in (string[])["hat_straw", "hat_straw", "hat_cowboy", "glasses_star", "bow_tie", "outfit_cape"])
        {
            sample.DressRoom.IncDecorationItem(id);
            sample.DressRoom.UnlockDecoration(Economy.Named<DinosaurDecorationSO>(id));
        }
    }

    /// <summary>Where the clothes are made. They are tried on in the lairs, so the door leads to the first of those.</summary>
    public static void Wardrobe(KroxyParkCell cell, Vector2 plot)
    {
        const float Scale = 0.9f;
        var tailor = cell.Thing("buildings;wardrobe", plot.X, plot.Y, Scale).Answering();
        // The board inherits the house's scale of 0.9; dividing by it gives 0.9 / 0.9 = 1.
        Houses.Board(tailor, "ID_HOME_TAILOR", 0, -0.35f).Transform.Scale /= Scale;   // as large as all others
        tailor.Get<KroxyParkButton>()!._OnClick.Add(() =>
        {
            // With the dressing room unlocked but no cage open, the click does nothing; the mentor
            // speaks only while the room is locked.
            if (SaveGame.File._DressRoomUnlocked) DinoList.OpenCages.FirstOrDefault()?.OnButtonLairPressed();
            else DialogManager.ShowMentor("ID_MENTOR_WARDROBE_EARLY");
        });
    }

    static void BuildLockedDialog(DinoHomeDlgLockedExpeditionDecoration dialog)
    {
        // The cross, the OK button and the Enter key share one handler, so the dialog closes the
        // same way by each.
        var body = dialog.AddFrame("ID_HOME_LOCKED_TITLE", height: 780, close: dialog.EvButtonClosePressed, Hue.Blue);
        var park = body.AddDiorama("park");
        park.AddThing("Helicopter", "buildings;heli2", x: -80, size: 190);
        park.AddDino(eDinoID.Dino2, level: 3, x: 130, height: 140, "happy");
        body.AddMessage("ID_HOME_LOCKED", top: Dialogs.EmblemRoom);
        body.AddButtonRow().AddButton("ButtonOK", Hue.Green, "ID_OK", dialog.EvButtonClosePressed).OnEnter();
    }
}
