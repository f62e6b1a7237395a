/*
 * Assembles the expeditions' scene around one KroxyExpeditionPage. Build makes the page first,
 * since the panels and the head's buttons need it, then draws the chart and adds a panel and a
 * departure stage for each ExpeditionLook. The head and two hidden notices come last and are
 * handed to the page through its fields. The drawing helpers here also serve the departure's
 * scene.
 */
namespace Kroxy.Content;

/// <summary>The expeditions' screen: a sea chart with three islands, and a panel for each.</summary>
static class ExpeditionChart
{
    public static void Build(Scene scene)
    {
        scene.Add("Camera").Add(new Camera { FillsWindow = true });
        var screen = scene.AddCanvas("Expeditions", SortingLayers.Screen);
        var page = screen.Add(new KroxyExpeditionPage
        {
            _TutorialExpedition = Shared.Tutorials[KroxyTutorialSO.eTutorialID.FirstExpedition],
            _TutorialFingerClickTemplate = TutorialPointers.Finger,
            _TutorialStartExpeditionOffset = new(0, 40),
        });
        screen.AddGround("Sea", Color.Rgb(0x4393d9));
        screen.Add("Chart").Fill().Add(new Panorama { Sprite = "rooms;chart" });
        screen.AddDrawing("Home", "rooms;isle_home", new(180, 900));
        foreach (var look in ExpeditionLook.All) screen.AddDrawing($"Island{look.Name}", look.Picture("isle"), look.Island);

        // The panels follow the order of ExpeditionLook.All, and the loop below pairs them with
        // the looks by position, so neither may be sorted or filtered alone.
        page._Expeditions =
            [.. ExpeditionLook.All.Select(look => new ExpeditionPanel(page, look).Build(screen.Add(look.Name).Fill()))];
        // Needs the finished panels, whose _Helicopter receives the flight. Each stage is a child
        // of the screen, not of its panel, so its places count from the chart's corner.
        foreach (var (panel, look) in page._Expeditions.Zip(ExpeditionLook.All))
            ExpeditionDeparture.Build(panel._Helicopter, screen.Add($"Departure{look.Name}").Fill(), look);

        AddHead(page, screen);
        page._StateRootError = AddNotice(screen, "Error", "ID_EXPEDITION_ERROR");
        page._StateRootNoInternet = AddNotice(screen, "NoInternet", "ID_EXPEDITION_OFFLINE");
    }

    /// <summary>
    /// Chart places count downwards while At counts upwards, hence the negated Y: (180, 900)
    /// becomes 180, -900. With one pixel to the unit, a drawing keeps the chart's scale.
    /// </summary>
    extension(SceneObject parent)
    {
        /// <summary>A point so far right of and below the parent's upper left corner.</summary>
        public SceneObject AddPoint(string name, Vector2 place) => parent.Add(name).At(Anchor.TopLeft, place.X, -place.Y);

        /// <summary>A picture with its own origin on such a point.</summary>
        public SpriteRenderer AddDrawing(string name, Sprite picture, Vector2 place) =>
            parent.AddPoint(name, place).Add(new SpriteRenderer { Sprite = picture, PixelsPerUnit = 1 });
    }

    static void AddHead(KroxyExpeditionPage page, SceneObject screen)
    {
        screen.AddPageHead(Screens.TitleOf(Place.Expeditions), Hue.Red, page.Close);
        // AddPageHead has to run first, as it is expected to make the button found here by name;
        // renaming that button breaks this lookup.
        var back = screen.Find("ButtonBack")!;
        page._CloseButton = back.Get<Button>()!;
        page._CloseButtonInOut = back.AddInOut().Grows(back);
        page._NotificationsButton =
            screen.AddRoundButton("ButtonReminders", Hue.White, "icons;bell", page.EvNotificationsPressed)
            .Says("ID_SETTINGS_REMINDERS").At(Anchor.TopLeft, 72, -282);
    }

    static SceneObject AddNotice(SceneObject screen, string name, Words words)
    {
        var notice = screen.AddPanel(name, "ui;card_wood").Sized(660, 250).At(0, 10).Hidden();
        notice.AddIcon("Icon", "ui;offline", 120).At(Anchor.Left, 110, 2);
        notice.AddParagraph("Message", words, Styles.Prose, TextAlign.Left).Fill(185, 40, 44, 44);
        return notice;
    }
}
