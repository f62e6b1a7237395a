namespace Kroxy.Content;

/// <summary>The wheel on its stand, with lamps, pointer and fires; everything counts from the axle.</summary>
static class LotteryWheelLook
{
    static readonly Sprite[] Flames = ["wheel;flames1", "wheel;flames2", "wheel;flames3"];

    static readonly AnimatorController Moods = new AnimatorController().State("Idle").Once("Click", "Flare", then: "Idle");

    static readonly Template Peg = new("LotteryWheelDot", peg => peg.AddPicture("Head", "wheel;dot"));

    static readonly Template<LotteryWheelReward> Segment = new("LotteryWheelReward", segment =>
    {
        var background = segment.AddPicture("Paper", "wheel;segment_white").At(72, 142);
        var middle = segment.Add("Middle").Turned(-15);
        segment.Add(new LotteryWheelReward
        {
            _Background = background,
            _Icon = middle.AddIcon("Icon", null, 100).At(0, 212),
            _Quantity = middle.AddLabel("Quantity", Words.None, Styles.Outlined with { Size = 26 }).At(0, 146).Sized(72, 36),
            _BlinkColorEmptyReward = Palette.Bad,
        });
    });

    public static void Build(SceneObject show)
    {
        Piece(show, "Stand", "wheel;stand");
        var wheel = show.Add(Economy.Fill(new LotteryWheel
        {
            _XPNo = Shared.XP,
            _RewardSetContainer = LotteryContent.Wheels,
            _Prizes = LotteryContent.Prizes,
            _RewardTemplate = Segment,
            _DotColliderTemplate = Peg,
            _DotColliderDistance = 282,
            _WheelSfxLoop = Sounds.Source(show, "Rattle", "sfx/games/wheel_loop"),
            _WheelSfxLoopAnimPitch = new(new(0, 0.7f, 0.5f, 0.5f), new(1, 1.2f, 0.5f, 0.5f)),
            _SfxFadeOutSpeed = 0.5f,
        }));
        wheel._WheelSfxLoop.Loop = true;
        wheel._Segments = show.Add("Segments");
        Piece(show, "Rim", "wheel;rim");
        SceneObject[] lamps = [Piece(show, "Lamps", "wheel;lamps_1"), Piece(show, "Lamps", "wheel;lamps_2")];
        wheel._Dots = show.Add("Pegs");
        Piece(show, "Hub", "wheel;hub");
        wheel._Pointer = AddPointer(show.Add("Pointer").At(0, 350));
        AddFires(show, lamps);
    }

    static SceneObject Piece(SceneObject parent, string name, Sprite picture) =>
        parent.Add(name).Add(new SpriteRenderer { Sprite = picture, PixelsPerUnit = 1 }).Object;

    static LotteryPointer AddPointer(SceneObject hinge)
    {
        Piece(hinge, "Mount", "wheel;pointer/mount");
        var tongue = Piece(hinge, "Tongue", "wheel;pointer/pointer");
        tongue.Add("Tip").At(0, -74);
        return tongue.Add(new LotteryPointer
        {
            _Meets = 3.2f,
            _LetsGo = 2.6f,
            _Bend = 25,
            _AudioSource = Sounds.Source(hinge, "Tick"),
            _SfxCollisionEnter = "sfx/games/wheel_dot",
            _SfxCollisionExit = "sfx/games/wheel_dot",
        });
    }

    static void AddFires(SceneObject show, SceneObject[] lamps)
    {
        var idle = Chase(new Clip("Idle", 1.2f).Looping(), lamps, beat: 0.6f);
        var flare = Chase(new Clip("Flare", 3), lamps, beat: 0.1f);
        List<ParticleSystem> sparks = [];
        foreach (int side in (int[])[-1, 1])
        {
            var fire = show.Add("Fire").At(308 * side, -400);
            var flame = Piece(fire, "Flame", Flames[0]);
            var flicker = new Clip("Flicker", 0.39f).Looping().Frames(flame.Get<SpriteRenderer>()!,
                [.. Flames.Index().Select(frame => (0.13f * frame.Index, frame.Item))]);
            flame.Add(new ClipPlayer { PlayOnShow = true, Speed = 1 + 0.08f * side }.Add(flicker));
            idle.Stretch(flame, (0, 0.66f * side, 0.66f));
            flare.Stretch(flame,
                (0, 0.66f * side, 0.66f), (0.25f, 0.8f * side, 1.2f), (1.6f, 0.8f * side, 0.9f), (3, 0.66f * side, 0.66f));
            var rising = Particles.Stars with { Direction = (70, 110), Speed = (5, 12), Size = (0.3f, 0.6f) };
            sparks.Add(Effects.Burst(fire.Add("Sparks").At(0, 60).Scaled(100), rising, 14, ParticleShape.Disc(0.3f)));
            sparks[^1].PlayOnShow = false;
        }
        show.Add(new ClipPlayer().Add(idle).Add(flare));
        show.Add(new LotteryManager { _Animator = show.Add(new Animator { Controller = Moods }), _Sparks = [.. sparks] });
    }

    /// <summary>Lights the two rings of lamps in turn.</summary>
    static Clip Chase(Clip clip, SceneObject[] lamps, float beat)
    {
        var beats = Enumerable.Range(0, Maths.Round(clip.Length / beat));
        foreach (var (ring, lit) in lamps.Index()) clip.Active(lit, [.. beats.Select(i => (i * beat, i % 2 == ring))]);
        return clip;
    }
}
