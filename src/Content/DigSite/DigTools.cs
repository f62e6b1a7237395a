/*
 * Builds the row of tools below the pit and the charges that go off in it. AddCharges hangs a
 * DigCharges on the pit with the templates made here and leaves it in the site's _Charges. AddBar
 * lays out the plank with its pickaxes, the two items to drag, the offer of more pickaxes, the
 * chest and the exit, and hands the results to the page. It reads the site's _LPlus1Root and the
 * page's _TutorialIntro and _DigSiteManager while it builds, so these have to be set before it
 * runs.
 */
namespace Kroxy.Content;

/// <summary>What stands below the pit, from left to right: the chest, the pickaxes, the vehicle's tool and the way out.</summary>
static class DigTools
{
    /// <summary>
    /// Height above the screen's lower edge on which the tools stand. Each adds its own offset: the
    /// plank lies at 96, the chest at 104, the items to drag at 108 and the exit at 114.
    /// </summary>
    const float Floor = 104;

    /// <summary>
    /// The faint picture is no part of the icon's in-out group, so it stays when the icon slides
    /// off and marks the place of a used pickaxe. The other group moves both pictures together.
    /// </summary>
    static readonly Template<KroxyDigSitePickaxe> Pickaxe = new("Pickaxe", root =>
    {
        var all = root.Add("All").Scaled(0.86f);
        all.AddPicture("Spent", "dig;pickaxe").Tinted(Palette.Deep(Hue.Yellow).WithAlpha(0.3f));
        var icon = all.AddPicture("Icon", "dig;pickaxe").Object;
        root.Add(new KroxyDigSitePickaxe
        {
            _InOutRoot = all.Add(new ObjectInOutGroup()).Grows(all),
            _InOutIcon = icon.Add(new ObjectInOutGroup()).Fades(Curve.Linear).Slides(icon, 0, 70),
            _SfxShow = "sfx/digsite/pickaxe",
        });
    });

    /// <summary>
    /// The clip that swells the sticks also swaps their picture, at 0, 0.7 and 1.4 seconds, so the
    /// fuse's look and its beat can't drift apart.
    /// </summary>
    static readonly Template<DigDynamite> Dynamite = new("DynamiteCharge", root =>
    {
        var sticks = root.AddPicture("Picture", "dig;dynamite_1");
        Charge(root, "sfx/digsite/dynamite_fuse_loop", Swelling(sticks.Object)
            .Frames(frame => sticks.Sprite = frame, (0, "dig;dynamite_1"), (0.7f, "dig;dynamite_2"), (1.4f, "dig;dynamite_3")));
    });

    /// <summary>Lies on its stone, and takes the taps that would spend a pickaxe on that as well.</summary>
    static readonly Template<DigDynamite> Radar = new("RadarCharge", root =>
    {
        root.Sized(DigSiteScene.CellSize).Add<HitArea>();
        Charge(root, "sfx/digsite/radar_ping", Swelling(root.AddPicture("Picture", "dig;radar").Object));
    });

    /// <summary>
    /// The quake moves the pit itself and not a copy, so its last key has to be (0, 0), or the pit
    /// would stay out of place after a blast. It swings by at most 9 pixels across and is over
    /// after 0.35 seconds.
    /// </summary>
    public static void AddCharges(SceneObject pit, KroxyDigSiteManager site) => site._Charges = pit.Add(new DigCharges
    {
        _DigSite = site,
        _DynamiteTemplate = Dynamite,
        _RadarTemplate = Radar,
        _DynamiteExplosionTemplate = DigEffects.Blast,
        _RadarExplosionTemplate = DigEffects.RadarWave,
        _RadarFXTemplate = DigEffects.Ping,
        _SfxDynamite = "sfx/digsite/explosion_big",
        _SfxRadar = "sfx/digsite/explosion_small",
        _Quake = pit.Add(new ClipPlayer().Add(new Clip("Quake")
            .Move(pit, (0, 0, 0), (0.04f, -9, 6), (0.1f, 8, -6), (0.17f, -5, -3), (0.25f, 3, 3), (0.35f, 0, 0)))),
    });

    public static void AddBar(SceneObject screen, KroxyDigSiteManager site, KroxyDigSitePage page)
    {
        var plank = screen.AddPicture("Plank", "dig;toolplank").Wide(336).At(Anchor.BottomLeft, 338, Floor - 8).Object;
        // One marker serves both items that are dragged. It hangs in the site's root and not on
        // the screen, so it shares the coordinates of what lies there.
        var target = site._LPlus1Root.AddPicture("Target", "dig;cell_target").Hidden().Object;
        AddExit(screen.Add("Exit").At(Anchor.BottomLeft, 678, Floor + 10), page);
        // The initializer creates children as it goes, from top to bottom, and the finished
        // manager is filled and added to the plank only after that. Moving its lines therefore
        // changes the order of the objects on the screen.
        page._ToolsManager = plank.Add(Economy.Fill(new KroxyDigSiteToolsManager
        {
            _Gameplay = Shared.Gameplay,
            _PickaxeNo = DigSiteContent.Pickaxes,
            _AdsSettings = Economy.One<AdsSettingsSO>(),
            _PickaxeTemplate = Pickaxe,
            _PickaxeRoot = plank.Add("Pickaxes").At(0, 8),
            _PickaxeWidth = 78,
            _DelayShowTools = 1,
            _Rattle = plank.Add(new ClipPlayer()
                .Add(new Clip("Rattle").Turn(plank, (0, 0), (0.06f, 4), (0.16f, -4), (0.26f, 2), (0.34f, 0)))),
            _Dynamite = AddDragItem(screen, site, DigDragItem.eType.Dynamite, "dig;dynamite_1", "ID_DIG_DYNAMITE_HOW", target),
            _Radar = AddDragItem(screen, site, DigDragItem.eType.Radar, "dig;radar", "ID_DIG_RADAR_HOW", target),
        }));
        AddBuyTools(plank.Add("BuyTools").At(0, 2), page);
        page._ItemBox = AddChest(screen.Add("ItemBox").At(Anchor.BottomLeft, 88, Floor));
    }

    public static ItemsBox AddChest(SceneObject root)
    {
        // The lid hangs on a pivot at its left end: the pivot sits at -70 and the picture 70 to
        // the right of it, so the picture's middle is back at 0 above the body. ItemsBox gets the
        // pivot, so a turn swings the lid instead of spinning it about its middle.
        var hinge = root.Add("Lid").At(-70, 28);
        hinge.AddPicture("Picture", "dig;itembox_lid").At(70, 2);
        root.AddPicture("Body", "dig;itembox_body").At(0, -9);
        hinge.Sorting = new(SortingLayers.Screen, 1);   // its lock hangs over the front
        return root.Add(new ItemsBox
        {
            _ItemBoxLid = hinge.Transform,
            _BoxOpen = "sfx/digsite/box_open",
            _BoxClosed = "sfx/digsite/box_close",
            _ThrowIntoBox = "sfx/ui/wipe",
        });
    }

    static void AddExit(SceneObject root, KroxyDigSitePage page)
    {
        // Comes before its button because the button needs the handler; the fields that refer to
        // the button are filled in afterwards.
        var exit = root.Add(new KroxyDigSiteButtonExit
        {
            _TutorialIntro = page._TutorialIntro, _LIDBarred = "ID_MENTOR_DIG_BARRED",
        });
        var sign = root.Add("Sign");
        exit._InOut = sign.AddInOut(0.3f).Grows(sign).StartsOut();
        exit._Button = sign.AddPictureButton("ButtonExit", "dig;exit", exit.OnPointerClick);
        exit._Button.OnEscape().Says("ID_ARENA_TO_PARK");
        // Takes the group the button already has, if there is one, so that two don't compete for
        // its look.
        exit._Look = exit._Button.Object.GetOrAdd<Group>();
    }

    static void AddBuyTools(SceneObject root, KroxyDigSitePage page)
    {
        var offer = root.Add(new KroxyDigSiteButtonBuyTools
        {
            _DigSite = page._DigSiteManager, _PickaxeNo = DigSiteContent.Pickaxes, _TutorialIntro = page._TutorialIntro,
        });
        // The component stays on the root while this child alone grows and shrinks. It starts out,
        // so the offer is not seen until it is brought in.
        var shown = root.Add("Offer");
        offer._InOut = shown.AddInOut(0.3f).Grows(shown).StartsOut();
        // The label is fixed text and follows no setting, so it has to be changed by hand if the
        // number of pickaxes on offer changes.
        shown.AddButton("ButtonBuyTools", Hue.Green, Words.Plain("+3"), offer.OnPointerClick, width: 240)
            .WithIcon("icons;pickaxe")
            .Object.Add(new Pulse { Amount = 0.03f, Period = 1.4f });
    }

    static DigDragItem AddDragItem(SceneObject screen, KroxyDigSiteManager site, DigDragItem.eType type,
        Sprite picture, string use, SceneObject target)
    {
        // Both items get the same spot, 560 from the left, and start inactive. Shown together,
        // they would cover each other.
        var root = screen.Add($"{type}", active: false).At(Anchor.BottomLeft, 560, Floor + 4).Sized(110, 140).Says(use);
        var icon = root.AddIcon("Icon", picture, 116);
        // The text is set once, here; from then on the badge is merely shown or hidden through _X.
        var last = icon.Object.AddBadge("Last", out var charges).Hidden();
        charges.Value = "1";
        return root.Add(new DigDragItem
        {
            _DigSite = site,
            _Type = type,
            _Carried = icon.Object.Add(new Carried { _Lift = 0.015f, _FollowRate = 22, _FlightRate = 25 }),
            _ItemImage = icon,
            _ImageColorDisabled = new(0.6f, 0.6f, 0.65f, 0.6f),
            _X = last,
            _Target = target,
            _SfxPickUp = "sfx/digsite/bone_pick",
            _SfxReturn = "sfx/digsite/bone_return",
        });
    }

    /// <summary>Beats faster and harder as the fuse burns down.</summary>
    static Clip Swelling(SceneObject picture) => new Clip("Fuse").Scale(picture,
        (0, 0.9f), (0.4f, 1), (0.8f, 0.9f), (1.1f, 1.05f), (1.35f, 0.9f), (1.55f, 1.1f), (1.7f, 0.95f),
            (DigDynamite.FuseSeconds, 1.3f));

    /// <summary>
    /// Gives a charge what dynamite and radar have in common: bar, fuse, clip and sound. The clip
    /// from Swelling peaks at 0.4, 1.1 and 1.55 seconds and at last at DigDynamite.FuseSeconds, so
    /// that constant has to stay above 1.7 for the keys to remain in order.
    /// </summary>
    static void Charge(SceneObject root, AudioClip sound, Clip burning)
    {
        root.AddThinBar("Fuse", Hue.Red, out var fuse, width: 170).At(0, -66).Scaled(0.7f);
        root.Add(new DigDynamite { _ProgressBar = fuse });
        root.Plays(burning);
        // Loops, so the sound needs no particular length to last as long as the fuse.
        root.Add(new AudioSource { Clip = sound, Output = Sounds.Effects, Loop = true, PlayOnShown = true });
    }
}
