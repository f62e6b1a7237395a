/*
 * Registers the workshop scene and builds its hall, from the wall at the back to the bones in hand
 * at the front. Build makes the page component first and then fills its remaining fields as the
 * parts come into being, with Dusk, FullSign, WorkshopSellingBox and BoneTruck each supplying a
 * share. The extension methods let places be given in the coordinates of the picture and sprites
 * be drawn one pixel to the unit; BoneTruck uses them too.
 */
namespace Kroxy.Content;

/// <summary>The hall of the workshop. Places count as in its picture: from the upper left corner, y down.</summary>
static class WorkshopScene
{
    static readonly Vector2 Ground = new(375, 830);

    /// <summary>
    /// Initializers run from top to bottom, so shadow, glow and picture are added in that order,
    /// and moving these lines changes which lies over which.
    /// </summary>
    static readonly Template<DraggedBone> Bone = new("Bone", root => root.Add(new DraggedBone
    {
        _Carried = root.Add<Carried>(),
        _Group = root.Add<Group>(),
        _Shadow = root.Add("Shadow").Fill().AsSilhouette().Add(new Image { Alpha = 0.3f }),
        _EpicGlow = root.AddPicture("Glow", "effects;glow").Fill(-40).Tinted(Palette.Gold.WithAlpha(0.7f)).Object,
        _Image = root.Add("Picture").Fill().Add<Image>(),
        _InPlaceColor = Color.Rgb(0xfff0b0),
        _Pull = 0.8f,
        _SoldBoneSpeed = 420,
        _SfxBoneReturn = "sfx/digsite/bone_return",
        _SfxBoneInSlot = "sfx/digsite/bone_place",
    }));

    /// <summary>From the first socket of the truck to just below the skull, since a bone is held above the pointer.</summary>
    static Template<KroxyTutorialArrow> Hand => TutorialPointers.Hand("TutorialHand", [default, new(-105, 578)]);

    public static void Register() => Scenes.Register(Place.Reconstruction.SceneName, Build);

    extension(SceneObject parent)
    {
        /// <summary>A point of the hall.</summary>
        internal SceneObject AddPoint(string name, float x, float y) => parent.Add(name).At(Anchor.TopLeft, x, -y);

        /// <summary>A picture with its own origin on the object.</summary>
        internal SpriteRenderer Shows(Sprite picture) => parent.Add(new SpriteRenderer { Sprite = picture, PixelsPerUnit = 1 });

        internal Puppet Performs(string figure, string motion, string clip) =>
            parent.Add(new Puppet { Figure = figure, Motion = motion, DefaultClip = clip, PixelsPerUnit = 1 });
    }

    static void Build(Scene scene)
    {
        scene.Add("Camera").Add(new Camera { FillsWindow = true });
        var hall = scene.AddCanvas("Workshop", SortingLayers.Screen);
        // The page is added while still incomplete; its scene references are set in the lines that
        // follow.
        var page = hall.Add(Page());
        hall.AddGround("Wall", Color.Rgb(0x2c8d95));
        hall.Add("Hall").Fill().Add(new Panorama { Sprite = "workshop;hall" });
        // Mirrored about x = 375, the middle of the hall: 88 and 662 are a pair, as are -616 and
        // 1366. The outer lamps are there for wide windows.
        foreach (float x in (float[])[-616, -264, 88, 662, 1014, 1366])
            hall.AddPoint("Lamp", x, 322).Add(new Sway { Period = 4 }).Object.Shows("workshop;lamp");
        hall.AddPoint("Hoist", 560, 306).Add(new Bob { Reach = new(24, 0), Period = 13 }).Object
            .Performs("workshop;hoist", "workshop", "hoist_sway");

        // Has to come before the stand, so that shade, plinth and beam lie behind the dinosaur.
        page._DinoCompletedFX = Dusk(hall);
        page._DinoRoot = hall.AddPoint("Stand", Ground.X, Ground.Y);
        FullSign(page, hall.AddPoint("FullSign", 375, 318));
        // The negative x scale mirrors him to face the other way.
        hall.AddPoint("Professor", 92, 1094).Performs("people;professor", "people", "idle").Transform.Scale = new(-0.8f, 0.8f);
        page._SellingBones = WorkshopSellingBox.Build(hall.Add("Selling").Fill());
        page._Car = BoneTruck.Build(hall.Add("Truck"));

        var exit = hall.AddPoint("Exit", 66, 160);
        page._ExitButton = exit.AddBackButton(page.onBackButton).OnEscape();
        page._ExitButtonInOut = Hints.Popping(exit);
        // Added last, so a dragged bone passes in front of everything else in the hall.
        page._DragRoot = hall.Add("InHand").Fill();
    }

    static KroxyReconstructionPage Page() => new()
    {
        _Gameplay = Shared.Gameplay,
        _ElementTemplate = BoneTruck.Socket,
        _DragItemTemplate = Bone,
        _BonesColorCanNotPlace = Color.Rgb(0xffcdc8),
        _DinoRootMaxShakeSfx = "sfx/ui/error",
        _SfxDinoCompleted = "sfx/dinos/new_dino",
        _SfxDinoFirstTimeCompleted = "sfx/jingles/new_species",
        _TutoriaIntro = Shared.Tutorials[KroxyTutorialSO.eTutorialID.Intro],
        _TutorialHandMovingSand = Hand,
        _LIDTutorialMentorText = "ID_MENTOR_REBUILD",
        _TutorialSubject = new(100, 20, 540, 190),   // the truck
        _LIDMaxDinosUpgradeCage = "ID_MENTOR_FULL_UPGRADE",
        _LIDMaxDinosMege = "ID_MENTOR_FULL_MERGE",
        _LIDMaxDinosReleaseDino = "ID_MENTOR_FULL_RELEASE",
        _LIDMaxDinosMax = "ID_MENTOR_FULL_FOR_GOOD",
        _LIDMaxDinosOpenCage = "ID_MENTOR_FULL_UNOPENED",
    };

    /// <summary>For a new species the hall darkens and light falls from the skylight; the plinth stands in between.</summary>
    static SceneObject Dusk(SceneObject hall)
    {
        var dusk = hall.Add("Dusk").Fill().Hidden();
        var shade = dusk.AddPicture("Shade", "workshop;reveal-shade").Fill();
        shade.Object.Add<WindowCover>();
        var rays = dusk.AddPoint("Rays", 375, 600).Add(new Spin { Period = -30 }).Object.Shows("workshop;reveal-rays");
        hall.AddPoint("Plinth", 375, 826).Shows("workshop;plinth");
        // The beam must lie over the plinth, which lies over the shade, so it cannot be a child of
        // dusk; the clip switches it on instead.
        var beam = hall.AddPoint("Beam", 375, 826).Hidden();
        beam.Shows("workshop;reveal-beam");
        // Shade first, until 0.6; the beam widens from nothing between 0.2 and 1.4, at full height
        // all along; the rays come in from 1.2 to 1.7.
        dusk.Plays(new Clip("Dusk")
            .Fade(shade, (0, 0), (0.6f, 1)).Fade(rays, (1.2f, 0), (1.7f, 1))
            .Active(beam, (0, true)).Stretch(beam, (0.2f, 0, 1), (1.4f, 1, 1)));
        return dusk;
    }

    static void FullSign(KroxyReconstructionPage page, SceneObject sign)
    {
        page._DinoRootMax = sign.Shows("workshop;full-sign").Object;
        sign.AddParagraph("Label", "ID_WORKSHOP_FULL", Styles.Body with { Size = 26, LineHeight = 1 }).At(33, -96).Sized(190, 64);
        // The swings shrink from 9 to 2 and end at 0, so the sign hangs straight again. The label
        // is its child and turns with it.
        page._DinoRootMaxShakeAnim = sign.Add<ClipPlayer>()
            .Add(new Clip("Shake").Turn(sign, (0, 0), (0.08f, 9), (0.2f, -8), (0.32f, 5), (0.45f, -2), (0.55f, 0)));
    }
}
