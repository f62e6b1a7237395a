/*
 * Builds the incubator's screen around a KroxyIncubatorPage: the room, a shelf with a nest per
 * entry in Niches, a dusk sheet, the machine and the page head. The order of adding is the order
 * of drawing, except where Casing and Face lift parts higher. Nests and machine get the page and
 * are stored in its arrays, so the page must exist before them.
 */
namespace Kroxy.Content;

/// <summary>The nursery: the machine on its rug, and a cupboard with four nests below it.</summary>
static class IncubatorScene
{
    /// <summary>The machine's glass lies over the egg, and its face over that.</summary>
    internal static readonly Sorting Casing = new(SortingLayers.Screen, 1), Face = Casing with { Order = 2 };

    /// <summary>
    /// The middles of the nests, 178 apart. A nest is 170 wide, so the first spans 23 to 193 and 8
    /// pixels stay free before the next. The tutorial hand uses the first value as well: 375 - 108
    /// = 267 is the way across to the machine.
    /// </summary>
    static readonly float[] Niches = [108, 286, 464, 642];

    public static void Build(Scene scene)
    {
        scene.Add("Camera").Add(new Camera { FillsWindow = true });
        var screen = scene.AddScreen(Place.Incubator);
        var page = screen.Add(new KroxyIncubatorPage
        {
            _Gameplay = Shared.Gameplay,
            _Currency = Shared.Currencies,
            _TutorialHand = TutorialPointers.Hand("EggHint", [default, new(375 - Niches[0], 600)]),
            _MentorCageFullText = "ID_MENTOR_EGG_CAGE_FULL",
            _MentorCageNotReadyText = "ID_MENTOR_EGG_CAGE_NOT_READY",
            _MentorReleaseText = "ID_MENTOR_FULL_RELEASE",
        });
        screen.AddGround("Wall", Color.Rgb(0xd9664e));
        screen.Add("Room").Fill().Add(new Panorama { Sprite = "rooms;hatchery" });
        screen.AddPicture("Shelf", "rooms;shelf").Pin(Anchor.Bottom);
        page._NestSlots = [.. Niches.Select((x, index) =>
            Nest(page, screen.Add($"Nest{index + 1}").Box(x - 85, 1130, 170, 200)))];
        // Added after the nests and before the machine, so it darkens the room and leaves the
        // machine bright. It starts faded out.
        page._DarkenInOut = screen.AddSheet("Dusk", Palette.Night.WithAlpha(0.6f)).Object.Add<WindowCover>()
            .Object.AddInOut(1).Fades(Curve.Linear).StartsOut();

        // The machine measures from the ground between its feet, so this point, 985 below the top,
        // is where it stands.
        page._Devices = [IncubatorMachine.Build(page, screen.Add("Machine").At(Anchor.TopLeft, 375, -985))];
        screen.AddPageHead(Screens.TitleOf(Place.Incubator), Hue.Red, page.Close).Sorting = Face;
        // Can be found only after the page head has been added.
        page._ButtonClose = screen.Find("ButtonBack")!;
    }

    /// <summary>A picture whose own origin lies on a point of the canvas.</summary>
    internal static SpriteRenderer Glue(SceneObject parent, Sprite picture, float x = 0, float y = 0) =>
        parent.Add(picture.Name[(picture.Name.IndexOf(';') + 1)..]).At(x, y)
            .Add(new SpriteRenderer { Sprite = picture, PixelsPerUnit = 1 });

    static IncubatorNest Nest(KroxyIncubatorPage page, SceneObject niche)
    {
        // Gives the niche an area of its own for the pointer, whether or not an egg is shown in
        // it.
        niche.Add<HitArea>();
        Glue(niche, "rooms;nest_back", 0, -80);
        // Goes in between the two halves of the nest so that it sits inside. The new name replaces
        // "plain", which Glue would take from the picture.
        var egg = Glue(niche, "eggs;plain", 0, -6).Named("Egg").Scaled(0.6f);
        // Only the renderer is off: the object stays active, and with it its sway and hop.
        egg.Enabled = false;
        egg.Object.Add(new Sway { Degrees = 3, Period = 2.6f });
        Glue(niche, "rooms;nest_front", 0, -80);

        // A second picture for carrying, hidden until needed, so the egg in the nest need not
        // leave its place.
        var dragged = Glue(niche, "eggs;plain").Named("Dragged").Hidden().Object;
        var plate = niche.AddTimer("Time", out var time, width: 176).At(0, 96);
        // Starts, lands and ends at -6, the egg's resting height, with a second, lower jump; other
        // end values would leave the egg out of place.
        var hop = new Clip("Hop").Move(egg.Object, (0, 0, -6), (0.14f, 0, 26), (0.3f, 0, -6), (0.4f, 0, 6), (0.5f, 0, -6));
        return niche.Add(new IncubatorNest
        {
            _Time = time,
            _TimeInOut = plate.AddInOut().Grows(plate).StartsOut(),
            _Hop = niche.Add(new ClipPlayer().Add(hop)),
            _Gameplay = Shared.Gameplay,
            _IncubatorPage = page,
            _EggImage = egg,
            _Dragged = dragged.Add(new Carried { _Lift = 0.075f }),
            _SfxTakeEgg = "sfx/dinos/grab",
            _SfxPlaceEgg = "sfx/ui/toggle",
            _SfxDropEgg = "sfx/dinos/merge_cancelled",
        });
    }
}
