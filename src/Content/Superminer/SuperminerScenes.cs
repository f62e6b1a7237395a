/*
 * Assembles the scenes of the miner and the drill. Mine and Drill run the same steps: they create
 * the dig manager, let Common build the shared scene around it, add their own entrance, avatar and
 * gauges, and end with Follow, which ties player, camera and steering together. The order matters,
 * because Common supplies the entrance and the plank that the later steps add to, and Follow sets
 * the camera on the dig manager.
 */
namespace Kroxy.Content;

/// <summary>The two mines with an avatar: the common scene, a camera that follows, and gauges and crate on the plank.</summary>
static class SuperminerScenes
{
    public static void Mine(Scene scene)
    {
        var dig = scene.Add("Mine").Add(Economy.Fill(new SuperminerDigManagerMiner()));
        var (common, entrance) = Common(scene, dig, carAt: 0.4f);
        Scenery.Put(entrance, "mine;ladder", -0.5f, 0.35f).Sorting = MineOrder.Surface;
        // One unit below the first ladder, so the two form one long ladder that goes on into the
        // shade.
        var below = Scenery.Put(entrance, "mine;ladder", -0.5f, -0.65f);
        below.Sorting = MineOrder.Shadows;
        below.Add(new Group { Tint = Color.Rgb(0x86748c) });   // in the shade, or the miner is lost before it

        var miner = SuperminerAvatars.Miner(dig.Object.Add("Miner"));
        // The centres are 232 apart, which is also the width, so the two gauges meet without a
        // gap. Together they take the same room as the drill's single gauge: 464 wide around -36.
        miner._Fuel = AddGauge(common.Counts, "Fuel", "fuel", "ID_SUPERMINER_FUEL", width: 232).At(-152, -12);
        miner._Drill = AddGauge(common.Counts, "Drill", "drill", "ID_SUPERMINER_DRILL", width: 232).At(80, -12);
        Follow(scene, dig, miner, new SuperminerSteering { _Dig = dig });
    }

    public static void Drill(Scene scene)
    {
        var dig = scene.Add("Mine").Add(Economy.Fill(new SuperminerDigManagerDrill()));
        dig._Refill = MineScene.Fuel with { Picture = "mine;drill" };
        // The grounds stay those of the theme, but their rock is made from DrillRock, which
        // carries a health label.
        dig._GroundOfTheme = theme => MineGrounds.Of(theme, SuperminerAvatars.DrillRock);
        // Read once, since the car, the mirrored entrance and the camera offset below must all
        // agree on the side.
        bool onLeft = SuperminerSettings.DrillLeft.IsOn;
        var (common, entrance) = Common(scene, dig, carAt: onLeft ? 0 : -2.4f);
        Scenery.Put(entrance, "buildings;drill", 0, -0.05f, scale: 0.5f);
        if (onLeft) entrance.Transform.Scale = new(-1, 1);   // its engine house would stand out of view
        entrance.Sorting = MineOrder.Surface;

        var drill = SuperminerAvatars.Drill(dig.Object.Add("Drill"), hook: entrance.Transform);
        drill._Laser = AddGauge(common.Counts, "Laser", "drill", "ID_SUPERMINER_DRILL", width: 464).At(-36, -12);
        Follow(scene, dig, drill, new SuperdrillSteering { _Dig = dig, _Drill = drill, _TapThreshold = 0.18f });

        // Whatever the beam cuts free must be in view to be taken, also at the far side.
        if (onLeft) dig._SuperminerCamera._MainCameraOffset.X = 1;
    }

    static (MineScene Common, SceneObject Entrance) Common(Scene scene, SuperminerDigManager dig, float carAt)
    {
        var common = MineScene.Build(scene, dig);
        // The new dig object gets its "Surface" while MineScene.Build runs, so this lookup cannot
        // move above it. The entrance goes below the surface and thus keeps its place in the mine.
        var entrance = dig.Object.Find("Surface")!.Add("Entrance");
        (dig._XPNo, dig._ParkFaderCircleScreenPos, dig._Entrance) = (Shared.XP, Shared.CircleScreenPos, entrance.Transform);
        dig._ExtraDelayDungeonCompletedBonesNotCollected = 1.2f;   // the camera must get there first
        common.Car.At(carAt, 0).Scaled(0.8f);

        // On the grass the crate would be out of reach from below, and anywhere else it would cover cells.
        common.Crate.Object.SetParent(common.Counts);
        // Placed only after the change of parent, because the anchor and the offsets are meant for
        // the plank.
        common.Crate.At(Anchor.Right, -88, -6).Scaled(0.88f);
        // Index 0 puts the backing before the crate's other children, so that it lies behind them.
        common.Crate.Object.AddPanel("Backing", "ui;card").Sized(184, 178).At(0, 26).SiblingIndex = 0;
        common.BuyButton.At(Anchor.Bottom, 0, MineScene.PlankRoom + 66);
        common.Counts.AddRoundButton("ButtonControls", Hue.Blue, "ui;hand_point", SuperminerDigManager.EvButtonSettingsPressed)
            .Says("ID_SUPERMINER_CONTROLS").At(Anchor.Left, 62, 0).Scaled(0.78f);
        return (common, entrance);
    }

    /// <summary>
    /// Must come after Common, and before anything that uses dig._SuperminerCamera, as Drill does
    /// for its offset. The reach gets the grid that dig holds at this moment, so the grid has to be
    /// there by now.
    /// </summary>
    static void Follow(Scene scene, SuperminerDigManager dig, SuperminerPlayer player, SuperminerSteering steering)
    {
        var camera = scene.Add("Camera").Add(new Camera { ViewWidth = 7.5f, FillsWindow = true }).Object;
        dig._Player = player;
        dig._SuperminerCamera = camera.Add(new SuperminerDigCamera { _Player = player, _MainCameraOffset = new(0, 1.05f) });
        player.Object.Add(new SuperminerReach { _Player = player, _Grid = dig._Grid });
        player.Object.Add(steering);
    }

    static SuperminerGauge AddGauge(SceneObject parent, string name, string look, string textId, float width)
    {
        var frame = parent.AddPicture(name, $"mine;gauge_{look}").Sized(width, 68).Object;
        // The insets leave a bar of 154 by 24 in a gauge 232 wide, and of 386 by 24 in one of 464.
        // The label rises 24 above the frame. The pulse starts switched off, and the gauge holds
        // it as its warning.
        return frame.Add(new SuperminerGauge
        {
            _Fill = frame.AddPicture("Fill", $"mine;gauge_{look}_fill").Fill(62, 19, 16, 25),
            _Label = frame.AddLabel("Label", Words.None, Styles.Outlined with { Size = 25 }).Fill(44, -24, 0, 54),
            _Warning = frame.Add(new Pulse { Amount = 0.025f, Period = 0.8f, Enabled = false }),
            _LIDLabel = textId,
        });
    }
}
