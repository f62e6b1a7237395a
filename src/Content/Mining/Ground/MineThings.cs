/*
 * Builds the templates of the things in a mine's tunnels: rocks, dynamite, containers, gas, water
 * and triggers. Each gets its picture and clip player from Dress; Heavy adds to that what falling
 * things share, and Rock, Explosive and the container build on Heavy. Clips move the Body, while
 * lasting offsets, scales and idle sways belong on its parent, the Stand, because most clips reset
 * the Body's pose. Some clips are found or removed by name, so a clip renamed in MineMotion must
 * be renamed here too.
 */
namespace Kroxy.Content;

/// <summary>What lies in the tunnels of a mine.</summary>
public static class MineThings
{
    internal static readonly Color Signal = Color.Rgb(0xff5a6e);

    public static readonly Template<MineItem> PlainRock = new("Rock", root => Rock(root, new MineItem_Rock()));

    public static readonly Template<MineItem> Stick = new("Stick", root =>
    {
        var body = Explosive(root, new MineItem_Dynamite(), "mine;dynamite_lying", fuse: new(-0.3f, 0.03f));
        // The offset goes on the Stand; on the Body, the next clip would set it back to zero.
        body.Parent!.At(0, -0.06f);
    });

    public static readonly Template<MineItem> FlyingStick = new("Flying stick", root =>
    {
        var body = Explosive(root, new MineItem_DynamiteFly(), "mine;dynamite_flying", fuse: new(0.12f, 0.27f));
        body.Parent!.Add(new Bob { Period = 0.9f, Reach = new(0, 0.035f) });
        // Straight down is -90, so the exhaust leaves in a fan of 25 degrees to either side of it.
        var downward = MineGroundEffects.Sparks with { Direction = (-115, -65) };
        var exhaust = Effects.Stream(root.Add("Exhaust").At(0, -0.38f), downward, rate: 70).OnCall();
        exhaust.WorldSpace = true;
        root.Get<ClipPlayer>()!.Add(MineMotion.Flapping(body).At(0, exhaust.Play));
    });

    public static readonly Template<MineItem> Container = new("Container", root =>
    {
        // Gas is declared further down and is still null when the Container field is set, so this
        // builder must not run until the static fields are complete.
        var box = Economy.Fill(new MineItem_Container { _Item = Gas!, _DiggingTemplate = MineGroundEffects.Prising });
        var body = Heavy(root, box, ["mine;container"]);
        box._Motion!.Add(MineMotion.Dug(body));
        root.Add<BoxCollider>();
    });

    public static readonly Template<MineItem> Gas = new("Gas", root =>
    {
        root.Sorting = MineOrder.Mist;
        var gas = root.Add<MineItem_Gas>();
        var body = Dress(gas, ["mine;gas_1"]);
        // On the Stand, this scale multiplies that of the clips: at the peak of Armed the gas
        // reaches 1.2 × 1.3 = 1.56, before the pulse.
        body.Parent!.Scaled(1.2f).Add(new Pulse { Period = 2.2f, Amount = 0.06f });
        gas._Picture!.Alpha = 0.7f;   // a bone in it can be taken, so it must show
        gas._Motion!.Add(MineMotion.Swelling(body)).Add(MineMotion.Armed(body)).PlayOnShow = true;
        gas._Picture.Flickers("mine;gas_", frames: 4, seconds: 0.3f);
    });

    public static readonly Template<MineItem> Water = new("Water", root =>
    {
        var flow = root.Add(Sound("sfx/mine/water_flow_loop", volume: 0.5f, loop: true));
        // The water gets the looping sound to start and stop itself, as nothing here sets it to
        // play when shown.
        var water = root.Add(new MineItem_Water { _Flow = flow });
        var body = Dress(water, ["mine;water_pool"]);
        root.Sorting = MineOrder.Water;
        body.Parent!.Add(new Pulse { Period = 1.6f, Amount = 0.015f });
        var spray = Particles.Drops with { Speed = (0.3f, 1.2f), Gravity = 4, Size = (0.2f, 0.4f) };
        // Runs for 0.4 seconds, the length of one round of the Pouring clip that starts it.
        var drips = Effects.Stream(root.Add("Drips").At(0, 0.3f), spray, rate: 22, ParticleShape.Box(0.7f, 0), seconds: 0.4f)
            .OnCall();
        drips.WorldSpace = true;
        water._Motion!.Add(MineMotion.Pouring(body).At(0, drips.Play)).Add(MineMotion.Landing(body))
            .Add(MineMotion.Sloshing(body, "Left", lean: 1)).Add(MineMotion.Sloshing(body, "Right", lean: -1));
    });

    /// <summary>
    /// The remote bombs in MineGrounds listen for this same event; there is no event for being
    /// ready.
    /// </summary>
    public static readonly Template<MineItem> BombTrigger = new("Trigger", root => Trigger(root, BombsFired, ready: null));

    public static readonly Template<MineItem> LaserTrigger =
        new("Trigger", root => Trigger(root, MineLaserLook.Fired, MineLaserLook.Ready));

    public static GameEvent BombsFired => Economy.Named<GameEvent>("mine_bombs_fired");

    /// <summary>Gives a rock of any kind its values and looks.</summary>
    public static T Rock<T>(SceneObject root, T rock) where T : MineItem_Rock
    {
        Economy.Fill(rock);
        // Of the four stages a rock keeps 0 to 2 as its cracks; stage 3 is seen only in the burst
        // of a crushed rock. Heavy then gets stage 0 of each look, so _Sprites and _Cracks share
        // their indexes.
        rock._Cracks = [.. Enumerable.Range(1, 3).Select(look => RockStages(look)[..3])];
        (rock._DiggingTemplate, rock._ChangingColumnTempo) = (MineGroundEffects.Prising, Curve.EaseInOut);
        var body = Heavy(root, rock, [.. rock._Cracks.Select(stages => stages[0])]);
        // Heavy has just added this clip, so the lookup by name must come after it. The sound
        // starts 0.1 seconds into the trembling.
        rock._Motion!.Find("Tremble")!.At(0.1f, root.Add(Sound("sfx/mine/rock_fall", volume: 0.6f)).Play);
        rock._Motion.Add(MineMotion.Dug(body))
            .Add(MineMotion.Rolling(body, "Left", turn: 1)).Add(MineMotion.Rolling(body, "Right", turn: -1));
        return rock;
    }

    /// <summary>
    /// Look 2, for example, gives rock2_0 to rock2_3, from whole to broken.
    /// </summary>
    internal static Sprite[] RockStages(int look) =>
        [.. Enumerable.Range(0, 4).Select(stage => Pictures.Get($"mine;rock{look}_{stage}"))];

    /// <summary>Gives a piece its picture, and answers the object that its clips may move.</summary>
    internal static SceneObject Dress(MinePiece piece, Sprite[] sprites)
    {
        // The piece must already be on an object, and there must be at least one sprite, since the
        // first is shown at once.
        var body = piece.Object.Add("Stand").Add("Body");
        piece._Picture = body.Add(new SpriteRenderer { Sprite = sprites[0], Centered = true });
        (piece._Sprites, piece._Motion) = (sprites, piece.Object.Add(new ClipPlayer { UnscaledTime = true }));
        return body;
    }

    /// <summary>Sparks that wait to be played.</summary>
    internal static ParticleSystem AddFuse(SceneObject body, Vector2 at) =>
        Effects.Stream(body.Add("Fuse").At(at.X, at.Y), MineGroundEffects.Sparks, rate: 60).OnCall();

    /// <summary>A trigger blinks in step with all that it sets off.</summary>
    internal static void AddLamp(SceneObject body, Vector2 at)
    {
        // The ring grows and fades out within 0.7 seconds, then stays dark for the other 0.9 of
        // the 1.6 second clip.
        var lamp = body.Add("Lamp").At(at.X, at.Y);
        lamp.Add(new SpriteRenderer { Sprite = "effects;ring", Centered = true, Color = Signal });
        lamp.Plays(new Clip("Blink", 1.6f).Looping()
            .Scale(lamp, (0, 0.05f), (0.7f, 0.75f)).Eased(Curve.EaseOut)
            .Fade(lamp.Get<SpriteRenderer>()!, (0.25f, 1), (0.7f, 0)));
    }

    internal static AudioSource Sound(AudioClip clip, float volume = 1, bool loop = false) =>
        new() { Clip = clip, Volume = volume, Loop = loop, Output = Sounds.Effects };

    // Whatever can fall trembles while the ground under it is dug, and sand trickles from under it.
    static SceneObject Heavy(SceneObject root, MineItem_Moving item, Sprite[] sprites)
    {
        root.Sorting = MineOrder.Items;
        // The item joins the root before Dress runs, because Dress reaches the root through the
        // item.
        var body = Dress(root.Add(item), sprites);
        var trickle = Effects.Stream(
            root.Add("Trickle").At(0, -0.42f), MineGroundEffects.Trickle, rate: 36, ParticleShape.Box(0.7f, 0), seconds: 0.6f)
            .OnCall();
        trickle.WorldSpace = true;
        // The trickle starts with the trembling and ends a little earlier, after 0.6 seconds
        // against 0.75.
        item._Motion!.Add(MineMotion.Trembling(body).At(0, trickle.Play))
            .Add(MineMotion.Falling(body)).Add(MineMotion.Landing(body));
        body.Parent!.Add(new MineWeightless { _Item = item });
        return body;
    }

    static SceneObject Explosive(SceneObject root, MineItem_Dynamite stick, Sprite look, Vector2 fuse)
    {
        var body = Heavy(root, Economy.Fill(stick), [look]);
        // A flying stick does not tremble, and without that clip nothing starts its trickle of
        // sand either.
        if (stick is MineItem_DynamiteFly) stick._Motion!.Remove("Tremble");
        var hiss = root.Add(Sound("sfx/digsite/dynamite_fuse_loop", volume: 0.7f));
        stick._DiggingTemplate = MineGroundEffects.Fizzing;
        // The clip lasts as long as _TimeDigging, so the stick is largest and reddest just as its
        // fuse runs out. That value has to be there by now, which is why Economy.Fill comes first.
        // Rattling lasts 0.32 seconds, and the hiss stops with it.
        stick._Motion!.Add(MineMotion.Fizzing(stick._Picture!, stick._TimeDigging).At(0, AddFuse(body, fuse).Play))
            .Add(MineMotion.Armed(body)).Add(MineMotion.Rattling(body).At(0, hiss.Play).At(0.32f, hiss.Stop));
        root.Add<BoxCollider>();
        return body;
    }

    /// <summary>
    /// The two kinds of trigger differ only in their events. The lamp hangs under the Body, so it
    /// follows the picture.
    /// </summary>
    static void Trigger(SceneObject root, GameEvent fired, GameEvent? ready)
    {
        root.Sorting = MineOrder.Items;
        var trigger = root.Add(new MineItem_Trigger { _TriggerEvent = fired, _TriggerInitialized = ready });
        AddLamp(Dress(trigger, ["mine;trigger"]), at: new(0, 0.29f));
    }
}
