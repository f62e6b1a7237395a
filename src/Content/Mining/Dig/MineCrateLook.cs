/*
 * Builds the crate with its count, its lid and hop animations and the stars for a landing, and
 * keeps the template of the finds that fly to it. The hopper carries the hop and the box within it
 * the squash of the lid, so both clips can play at once without fighting over one transform.
 */
namespace Kroxy.Content;

/// <summary>The crate of a mine, standing on its object, and the finds that fly into it.</summary>
static class MineCrateLook
{
    const float Scale = 0.95f;

    /// <summary>
    /// The three curves share one time axis. At 0.2 a find has covered 2% of its way but is already
    /// 24 up and near its largest: it leaps first, then darts off. The arc must end at 0, or the
    /// find would miss its goal.
    /// </summary>
    static readonly Template<MineFlight> Flight = new("Flight", root =>
    {
        root.Sorting = new(SortingLayers.CurrencyBehindDialogs);
        root.Add(new MineFlight
        {
            _Shadow = root.AddSheet("Shadow", Palette.Night.WithAlpha(0.25f)).Fill(6, 12, -6, -12),
            _Image = root.AddSheet("Image", Color.White),
            _AutoCollectTime = 0.75f,
            _Way = Curve.Through((0, 0), (0.2f, 0.02f), (0.55f, 0.72f), (0.8f, 0.98f), (1, 1)),
            _Arc = Curve.Through((0, 0), (0.2f, 24), (0.75f, 96), (1, 0)),
            _Size = Curve.Through((0, 1), (0.18f, 1.35f), (0.75f, 0.75f), (1, 0.25f)),
        });
    });

    public static MineCrate Build(SceneObject root, MineDig dig)
    {
        var hopper = root.Add("Hopper").Scaled(Scale);
        var box = hopper.Add("Box");
        var closed = MineThemed.Picture(box, "Closed", "crate_closed").At(0, 47).Object;
        // Starts hidden while the closed picture shows; the lid clips swap the two.
        var open = MineThemed.Picture(box, "Open", "crate_open").At(0, 61).Hidden().Object;
        var plate = root.AddPicture("Count", "ui;plate").Sized(112, 54).At(0, -16);
        plate.SliceScale = 0.76f;
        var stars = Effects.Burst(root.Add("Stars").At(0, 84).Scaled(90), Particles.Stars with { Direction = (30, 150) }, 7)
            .OnCall();
        var crate = root.Add(new MineCrate
        {
            _Dig = dig,
            _ItemCollected = Flight,
            _CrateRoot = root.Add("Mouth").At(0, 70),
            _BonesProgress = plate.Object.AddLabel("Value", Words.None, Styles.Outlined).Fill(14, 7, 14, 10),
            _Full = plate.Object.AddIcon("Full", "ui;tick", 46).At(Anchor.Right, 0, 6).Hidden().Object,
            _NumItemsScaleInOut = plate.Object.Add(new ObjectInOutGroup()).Pops(plate.Object),
            _SfxOpen = "sfx/mine/crate_open",
            _SfxClose = "sfx/mine/crate_close",
            _Anim = box.Add<ClipPlayer>()
                .Add(Lid("Open", true).Stretch(box, (0, 1.1f, 0.86f), (0.12f, 0.95f, 1.1f), (0.26f, 1, 1)))
                .Add(Lid("Close", false).Stretch(box, (0, 1.16f, 0.8f), (0.14f, 0.96f, 1.06f), (0.3f, 1, 1))),
            _AnimReminder = hopper.Add<ClipPlayer>()
                .Add(new Clip("Rest", 0.1f).Move(hopper, (0, 0, 0)).Turn(hopper, (0, 0)))
                .Add(new Clip("Hop", 1.5f).Move(hopper, (0, 0, 0), (0.18f, 0, 22), (0.36f, 0, 0), (0.48f, 0, 8), (0.6f, 0, 0))
                    .Turn(hopper, (0, 0), (0.14f, 6), (0.3f, -5), (0.46f, 2), (0.6f, 0)).Looping()),
        });
        // Bursts again for every find that lands, whatever the lid is doing.
        crate.EventLanded.Listen(crate, _ => stars.Play());
        // Lies on the root and not on the hopper, so the area to tap keeps still while the crate
        // hops.
        root.AddTapArea("ButtonCrate", crate.EvCratePressed).At(0, 34).Sized(170).OnEscape();
        return crate;

        // Both pictures switch at time 0 and to opposite states, so that exactly one is seen:
        // "Open" shows the open crate and hides the closed one.
        Clip Lid(string name, bool isOpen) => new Clip(name).Active(open, (0, isOpen)).Active(closed, (0, !isOpen));
    }
}
