using static Kroxy.Engine.ParticleShape;

namespace Kroxy.Content;

/// <summary>What makes a stage a place: the things on the grass, the weather, and the dusk below.</summary>
public sealed class MineSurroundings : Component
{
    /// <summary>Wider than any view of any mine.</summary>
    const float Width = 24;

    const float DeepestDusk = 0.3f;

    static readonly Sorting BehindCar = MineOrder.Surface with { Order = MineOrder.Surface.Order - 2 };

    public SpriteRenderer _Gradient = null!;

    public static void AddTo(SceneObject surface)
    {
        MineThemed.Thing(surface.Add("Landmark").At(1.35f, 0.04f), BehindCar, "prop_1");
        foreach (float x in (float[])[-5.6f, -2.15f, 5.1f])
            MineThemed.Thing(surface.Add("Prop").At(x, 0.04f), BehindCar, "prop_2", "prop_3");

        var gradient = surface.Add("Gradient").At(-Width / 2, 0).Add(new SpriteRenderer { Sprite = "mine;gradient" });
        gradient.Object.Sorting = MineOrder.Walls with { Order = MineOrder.Walls.Order + 2 };
        surface.Add(new MineSurroundings { _Gradient = gradient });
    }

    /// <summary>For a mine that has no ladder or rig on its grass.</summary>
    public static void AddWindingTower(SceneObject surface)
    {
        var tower = MineThemed.Thing(surface.Add("Tower").At(-3.3f, 0), BehindCar, "tower");
        var wheel = Scenery.Put(tower, "mine;wheel", 0, 1.12f);
        wheel.Sorting = BehindCar with { Order = BehindCar.Order - 1 };
        wheel.Add(new Spin { Period = 9 });
    }

    protected override void OnCreated() => MineDig.EventStageChosen.Listen(this, dig =>
    {
        var theme = MineTheme.All[dig.Stage._Theme];
        _Gradient.Color = theme.Gradient.WithAlpha(DeepestDusk);
        _Gradient.Transform.Scale = new(Width, dig.Stage._NumRows + 5);

        var air = Object.Add("Weather", active: false).At(0, 1.7f);
        air.Sorting = BehindCar;
        Effects.Stream(air, theme.Weather, theme.WeatherRate, Box(14, 2.2f)).HeadStart = 4;
        air.SetActive(true);
    });
}
