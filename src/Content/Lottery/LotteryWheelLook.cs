/*
 * Assembles the wheel around the show object, whose origin is the axle, and gives LotteryWheel
 * what it works with: the reward sets, the templates for segments and pegs, the containers for
 * them, the pointer and the rattle. No segment or peg is made here; the containers start empty.
 * Build ends by handing the two lamp pictures to LotteryShowLook, which in turn uses Piece for its
 * flames.
 */
namespace Kroxy.Content;

/// <summary>The wheel on its stand, with its pointer; everything counts from the axle.</summary>
static class LotteryWheelLook
{
    static readonly Template Peg = new("LotteryWheelDot", peg => peg.AddPicture("Head", "wheel;dot"));

    static readonly Template<LotteryWheelReward> Segment = new("LotteryWheelReward", segment =>
    {
        var background = segment.AddPicture("Paper", "wheel;segment_white").At(72, 142);
        // Icon and quantity hang on a turned object, so their offsets are plain distances along
        // the slanted line, 180 and 246 from the axle, and they tilt with it.
        var middle = segment.Add("Middle").Turned(-15);
        var icon = middle.AddIcon("Icon", null, 88).At(0, 180);
        // The icon leaps twice within the group's 1.6 seconds, to 1.5 after about 0.2 seconds and
        // to 1.4 after 0.8, and ends at its own size.
        var leap = icon.Object.Add(new ObjectInOutScale
        {
            _ScaleCurve = Curve.Through((0, 1), (0.12f, 1.5f), (0.3f, 1.2f), (0.5f, 1.4f), (0.7f, 1.2f), (1, 1)),
        });
        segment.Add(new LotteryWheelReward
        {
            _Background = background,
            _Icon = icon,
            _Leap = icon.Object.Add(new ObjectInOutGroup { _TimeInOut = 1.6f }).Drives(leap),
            _Quantity = middle.AddLabel("Quantity", Words.None, Styles.Outlined with { Size = 26 }).At(0, 246).Sized(128, 36),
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
        // The two containers take their places among the pieces: segments before the rim, pegs
        // after the lamps and before the hub. Keep them there when adding pieces.
        wheel._Segments = show.Add("Segments");
        Piece(show, "Rim", "wheel;rim");
        // The order matters: LotteryShowLook takes the first as ring 0 and the second as ring 1.
        SceneObject[] lamps = [Piece(show, "Lamps", "wheel;lamps_1"), Piece(show, "Lamps", "wheel;lamps_2")];
        wheel._Dots = show.Add("Pegs");
        Piece(show, "Hub", "wheel;hub");
        wheel._Pointer = AddPointer(show.Add("Pointer").At(0, 350));
        LotteryShowLook.Build(show, lamps);
    }

    /// <summary>
    /// With one pixel to the unit, every offset on the wheel can be read straight off the pictures.
    /// </summary>
    public static SceneObject Piece(SceneObject parent, string name, Sprite picture) =>
        parent.Add(name).Add(new SpriteRenderer { Sprite = picture, PixelsPerUnit = 1 }).Object;

    static LotteryPointer AddPointer(SceneObject hinge)
    {
        Piece(hinge, "Mount", "wheel;pointer/mount");
        var tongue = Piece(hinge, "Tongue", "wheel;pointer/pointer");
        // The hinge is 350 above the axle, so the tip rests at 350 - 74 = 276, which is 6 inside
        // the pegs' circle of 282. Change one of these and the others must follow.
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
}
