/*
 * Registers the scene of the portal's island, its dialog at the door and the dialog for skipping
 * the wait. Register only hands over the builders; each fills the scene or dialog it is given. The
 * dig and the door dialog get the same gameplay and the same portal location, so they speak of one
 * island.
 */
namespace Kroxy.Content;

/// <summary>The island behind the portal, and the dialogs at its door.</summary>
static class LocalIslandContent
{
    /// <summary>
    /// Looked up at each use instead of being kept in a static field, so nothing is fetched before
    /// a builder runs.
    /// </summary>
    static LocationSO Portal => Economy.Named<LocationSO>("portal");

    public static void Register()
    {
        Scenes.Register(Place.MultidigLocal.SceneName, BuildScene);
        Dialogs.Register<DialogMultiDigLocal>(BuildDialog);
        Dialogs.Register<DialogSpeedUpMultidigLocal>(dialog =>
            SpeedUpLook.Build(dialog, "ID_ISLAND_SKIP_TITLE", "ID_ISLAND_SKIP_TEXT", "map;portal"));
    }

    static void BuildScene(Scene scene)
    {
        // IslandScene knows this dig just as an IIslandDig; what is special to the portal stays in
        // the component.
        var dig = scene.Add("Dig").Add(new LocalIslandDig { _Gameplay = Shared.Gameplay, _Location = Portal });
        IslandScene.Build(scene, Place.MultidigLocal, dig);
    }

    static void BuildDialog(DialogMultiDigLocal dialog)
    {
        (dialog._GamePlay, dialog._Location) = (Shared.Gameplay, Portal);
        var body = dialog.AddFrame("ID_MAP_PORTAL", height: 900, dialog.HideDialog, Hue.Green);
        var view = body.AddCard("Banner", Cards.Width(), height: 360).Pin(Anchor.Top, 0, 6).AddScenery("View");
        // The banner has no picture yet. It gets one when the dialog calls _ShowIsland with an
        // island.
        view.AddIslandBanner(out dialog._ShowIsland);
        // The text is empty until the dialog fills it. The lookup relies on the section having a
        // child called "Label".
        dialog._Name = body.AddSection("Name", Words.None, width: 440).At(Anchor.Top, 0, -366).Find("Label")!.Get<Text>()!;

        var bar = body.AddBar("Day", Hue.Blue, out dialog._ProgressBar, width: 480).At(Anchor.Top, 0, -452);
        bar.AddIcon("Clock", "icons;clock", 66).At(Anchor.Left, 6, 2);
        dialog._TimeText = bar.AddLabel("Time", Words.None, Styles.Outlined).Fill(50, 10, 24, 14);

        // Open, DugUp and Resting each fill the same body with a message in the same spot, so the
        // dialog has to show one at a time.
        dialog._InGameRoot = body.Add("Open").Fill();
        dialog._InGameRoot.AddParagraph("Message", "ID_ISLAND_OPEN").Across(492, 96, margin: 12);
        dialog._Ticket = dialog._InGameRoot.AddIslandDoor("ButtonDig", "ID_ISLAND_DIG", dialog.OnStarDig);

        dialog._DugUpRoot = body.Add("DugUp").Fill();
        dialog._DugUpRoot.AddParagraph("Message", "ID_ISLAND_DUG_UP").Across(492, 96, margin: 12);

        dialog._WatingRoot = body.Add("Resting").Fill();
        dialog._WatingRoot.AddParagraph("Message", "ID_ISLAND_RESTS").Across(492, 96, margin: 12);
        // This price is in gems, unlike the ticket's, and belongs to the resting state alone.
        dialog._FFPrice = dialog._WatingRoot.AddPriceButton("ButtonSkip", "icons;gem", dialog.OnBuyNext, width: 260)
            .At(Anchor.Bottom, 0, 70).Priced(inGems: true);
    }
}
