/*
 * Builds the laser gun from a barrel, a flare, a sight and a beam, and hands them with the grid to
 * a MineLaser. The sight glimmers in a loop, while the beam carries the shot's clip and sound and
 * stays hidden until it is switched on. The events Ready and Fired are the same ones that
 * MineThings gives its laser trigger, which links the two.
 */
namespace Kroxy.Content;

/// <summary>The gun beside a grid, with its sight and its beam.</summary>
static class MineLaserLook
{
    const float Barrel = 0.2f, Muzzle = 0.5f;

    public static GameEvent Fired => Economy.Named<GameEvent>("mine_laser_fired");
    public static GameEvent Ready => Economy.Named<GameEvent>("mine_laser_ready");

    public static void Build(SceneObject root, MineGrid grid)
    {
        // Hidden at first; the MineLaser is added to the root instead, so hiding the gun does not
        // switch it off too.
        var gun = root.Add("Gun", active: false);
        gun.Sorting = MineOrder.Effects with { Order = 1 };
        var (sight, beam) = (gun.Add("Sight"), gun.Add("Beam", active: false));
        var barrel = gun.Add("Barrel").At(Barrel, 0).Turned(180);
        barrel.Add(new SpriteRenderer { Sprite = "mine;laser", Centered = true });
        var flare = gun.Add("Flare").At(Muzzle, 0).Scaled(0);
        flare.Add(new SpriteRenderer { Sprite = "effects;glow", Centered = true, Color = Color.Rgb(0xffc4d0) });

        var (line, ray) = (AddRay(sight), AddRay(beam).Object);
        sight.Sorting = MineOrder.Mist;
        line.Transform.Scale = new(1, 0.3f);
        sight.Plays(new Clip("Glimmer").Looping()
            .Fade(line, (0, 0.65f), (0.8f, 0.25f), (1.6f, 0.65f)));
        // The barrel jumps back from 0.2 to 0 within 0.06 seconds and returns by 0.6, while the
        // ray flares to 2.4 and has closed by 1.
        beam.Plays(new Clip("Shot")
            .Stretch(ray, (0, 1, 0.3f), (0.05f, 1, 2.4f), (0.2f, 1, 1.2f), (0.35f, 1, 1.7f), (0.6f, 1, 1.1f), (1, 1, 0))
            .Scale(flare, (0, 0), (0.05f, 1.5f), (0.3f, 0.9f), (0.9f, 0))
            .Move(barrel, (0, Barrel, 0), (0.06f, 0, 0), (0.6f, Barrel, 0)));
        beam.Add(MineThings.Sound("sfx/mine/laser")).PlayOnShown = true;
        root.Add(Economy.Fill(new MineLaser
        {
            _Grid = grid, _Gun = gun, _Beam = beam, _Sight = sight, _TriggerLaserInitialized = Ready, _TriggerActivated = Fired,
        }));
    }

    static SpriteRenderer AddRay(SceneObject parent) =>
        parent.Add("Ray").At(0.5f, 0).Add(new SpriteRenderer { Sprite = "mine;beam", Centered = true });
}
