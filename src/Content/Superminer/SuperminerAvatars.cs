/*
 * Builds the two figures that move through the mines, the miner and the drill, and the rock
 * template that SuperminerScenes puts into the drill's grounds. Miner and Drill each put a player
 * component on the root they are given, then hang views, arrows and effects below it and store
 * what the player needs in its fields. Nothing is kept here between calls. The caller gets the
 * player back and still has to give it gauges, a camera and steering.
 */
namespace Kroxy.Content;

/// <summary>The miner and the drill in their four views, and the rock that the drill has to wear down.</summary>
static class SuperminerAvatars
{
    const float DrillScale = 0.66f;

    public static readonly Template<MineItem> DrillRock = new("Rock", root =>
    {
        var rock = new SuperdrillCellItem_Rock();
        MineThings.Rock(root, rock);
        rock._Health = root.AddWorldLabel("Health", Words.None, Styles.Outlined with { Size = 40 });
    });

    public static SuperminerPlayerMiner Miner(SceneObject root)
    {
        root.Sorting = MineOrder.Avatar;
        var miner = root.Add(Economy.Fill(new SuperminerPlayerMiner()));
        miner._Up = View(miner, "Up", "mine;miner_up", clips: "_up");
        miner._Down = View(miner, "Down", "mine;miner_down", clips: "_down");
        miner._Left = View(miner, "Left", "mine;miner_side");
        miner._Right = View(miner, "Right", "mine;miner_side");
        // Left and right share one side picture, so one of them has to be mirrored: -1 across
        // turns it round and leaves the height alone.
        miner._Right.Transform.Scale = new(-1, 1);
        miner._Hint = Arrows(root);
        Lamp(root);
        return miner;
    }

    public static SuperminerPlayerDrill Drill(SceneObject root, Transform hook)
    {
        root.Sorting = MineOrder.Avatar;
        var drill = root.Add(Economy.Fill(new SuperminerPlayerDrill { _SfxLaser = "sfx/mine/laser" }));
        var rope = root.Add("Rope").At(0, 0.26f).Add(new SuperdrillRope { _Length = "mine;rope", _RopLineHook = hook });
        rope.Object.Sorting = MineOrder.Surface;
        // Beam and rope hang on the root and not on the body, so the body's sway and stretch leave
        // them alone.
        drill._LineLaser = root.AddPicture("Beam", "mine;beam").Pin(Anchor.Left).Scaled(0.01f).Hidden();

        // All four heads are children of this object, so one Sway and one Stretch serve whichever
        // head is shown. Head adds to it and can only be called once it exists.
        var body = root.Add("Body");
        body.Add(new Sway { Degrees = 2.5f, Period = 2.4f });
        (drill._Up, drill._Down) = (Head("Up", degrees: 0), Head("Down", degrees: 0));
        (drill._Left, drill._Right) = (Head("Left", degrees: -90), Head("Right", degrees: 90));
        // The last key brings the body back to (1, 1) at 0.22. With another end value it would
        // stay squashed after the shot.
        drill._Motion = root.Add<ClipPlayer>()
            .Add(new Clip("Shot").Stretch(body, (0, 0.82f, 1.14f), (0.1f, 1.06f, 0.96f), (0.22f, 1, 1)));
        drill._Hint = Arrows(root);
        return drill;

        SceneObject Head(string name, float degrees)
        {
            // The head is turned and not the picture, so the picture's offset of -0.48 turns along
            // with it.
            var head = body.Add(name).Turned(degrees);
            Scenery.Put(head, "mine;drill", 0, -0.48f, DrillScale);
            return head;
        }
    }

    static SceneObject View(SuperminerPlayerMiner miner, string name, string figure, string clips = "")
    {
        var view = miner.Object.Add(name).At(0, -0.46f);
        // The suffix "_up" gives walk_up and dig_up, and the empty one of the side views gives
        // walk and dig. Standing has one clip, idle, for all views.
        view.Add(new SuperminerGait
        {
            _Miner = miner,
            _Puppet = view.Add(new Puppet { Figure = figure, Motion = "miner", DefaultClip = "idle", CrossFade = 0.06f }),
            _Stand = "idle",
            _Walk = $"walk{clips}",
            _Dig = $"dig{clips}",
            _SfxBlows = ["sfx/mine/dig_hit_1", "sfx/mine/dig_hit_3"],
        });
        return view;
    }

    static SceneObject Arrows(SceneObject root)
    {
        var hint = root.Add("Hint");
        hint.Sorting = MineOrder.Mist;
        Arrow("left", new(-1, 0));
        Arrow("right", new(1, 0));
        Arrow("down", new(0, -1));
        return hint;

        // The direction serves as place and as swing: the left arrow stands at (-1, 0) and bobs by
        // (-0.06, 0), away from the figure.
        void Arrow(string name, Vector2 way) => hint.Add(name).At(way.X, way.Y).Scaled(0.6f)
            .Add(new SpriteRenderer { Sprite = $"ui;arrow_{name}", Centered = true }).Object
            .Add(new Bob { Reach = way * 0.06f, Period = 1.1f });
    }

    /// <summary>The light of his helmet on the wall behind him.</summary>
    static void Lamp(SceneObject root)
    {
        var lamp = root.Add("Lamp").At(0, 0.1f);
        lamp.Sorting = MineOrder.Shadows;
        lamp.Add(new SpriteRenderer { Sprite = "effects;glow", Centered = true, Color = Color.Rgb(0xffd98a).WithAlpha(0.4f) });
        // The width is read from the renderer, so that must be added first. A glow 1.6 wide is
        // scaled by 2; other widths also end at 3.2.
        lamp.Scaled(3.2f / lamp.Get<SpriteRenderer>()!.Bounds.Width).Add(new Pulse { Amount = 0.03f, Period = 2 });
    }
}
