namespace Kroxy.Content;

/// <summary>The player's vehicle on the surface of a mine, and how it comes in over each theme's road.</summary>
static class MineCarLook
{
    public static MineCar Build(SceneObject root)
    {
        var figure = root.Add("Figure");
        var car = root.Add(new MineCar
        {
            _Gameplay = Shared.Gameplay,
            _ImageRoot = figure,
            _ChargesAt = new(0, -0.2f),
            _Entrance = root.Add<ClipPlayer>(),
            _SfxStartEngine = Sounds.Source(root, "Engine", "sfx/mine/engine_loop"),
            _SfxBrakes = Sounds.Source(root, "Brakes", "sfx/mine/brakes"),
        });
        (root.Sorting, car._SfxStartEngine.Loop, car._SfxStartEngine.Volume) = (MineOrder.Surface, true, 0.6f);
        foreach (var (name, theme) in MineTheme.All)
            car._Entrance.Add(Drive(new Clip(name), figure, theme)
                .At(0.3f, car.PlaySfxStartEngine).At(1.25f, car.PlaySfxBrakes));
        return car;
    }

    // The vehicle rolls in and dips its nose by itself; this brings it from beyond the window's edge, and adds the road.
    static Clip Drive(Clip clip, SceneObject figure, MineTheme theme)
    {
        float side = theme.FromLeft ? -1 : 1, far = 3 + MathF.Max(0, Screen.Window.Width - Screen.Width) / 170;
        clip.Stretch(figure, (0, side, 1));
        return theme.Road switch
        {
            MineTheme.ERoad.Bumpy => clip
                .Move(figure, (0, far * side, 0), (0.5f, 3 * side, 0), (0.8f, side, 0), (0.92f, 0.5f * side, 0.2f),
                    (1.05f, 0, 0), (1.17f, 0, 0.12f), (1.3f, 0, 0), (1.4f, 0, 0.05f), (1.5f, 0, 0))
                .Turn(figure, (0.8f, 0), (0.9f, -6 * side), (1.05f, 4 * side), (1.2f, -3 * side), (1.5f, 0)),
            MineTheme.ERoad.Icy => clip.Move(figure, (0, far, 0), (0.5f, 3, 0), (2, -0.9f, 0), (2.3f, -0.9f, 0), (3.1f, 0, 0)),
            _ => clip.Move(figure, (0, far * side, 0), (0.5f, 3 * side, 0), (1.7f, 0, 0)).Eased(Curve.EaseOut),
        };
    }
}
