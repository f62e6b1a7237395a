using static Kroxy.Engine.ParticleShape;

namespace Kroxy.Content;

/// <summary>What makes a stage a place: the things on the grass, the weather, the earth's layers, and the dusk below.</summary>
public sealed class MineSurroundings : Component
{
    /// <summary>Wider than any view of any mine.</summary>
    const float Width = 72;

    const float DeepestDusk = 0.3f;

    /// <summary>How far from the grid the layers of the earth begin, with their fossils.</summary>
    const float StrataGap = 3.9f;

    static readonly Vector2 StrataSize = new(12, 13);

    static readonly float[] Props =
        [-30.2f, -26.1f, -21.3f, -17.6f, -13.2f, -9.4f, -5.6f, -2.15f, 5.1f, 8.8f, 12.1f, 16.4f, 20.7f, 24.2f, 29.3f];

    static readonly Sorting BehindCar = MineOrder.Surface with { Order = MineOrder.Surface.Order - 2 };

    public SpriteRenderer _Gradient = null!;

    MineStageSettings? m_pStage;
    ParticleSystem m_pWeather = null!;
    SceneObject? m_pStrata;

    /// <summary>How many times the screen's width the window shows.</summary>
    float m_fBreadth;

    public static void AddTo(SceneObject surface)
    {
        MineThemed.Thing(surface.Add("Landmark").At(1.35f, 0.04f), BehindCar, "prop_1");
        foreach (float x in Props)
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
        m_pStage = dig.Stage;
        var theme = MineTheme.All[m_pStage._Theme];
        _Gradient.Color = theme.Gradient.WithAlpha(DeepestDusk);
        _Gradient.Transform.Scale = new(Width, m_pStage._NumRows + 5);

        var air = Object.Add("Weather", active: false).At(0, 1.7f);
        air.Sorting = BehindCar;
        m_pWeather = Effects.Stream(air, theme.Weather, theme.WeatherRate);
        m_pWeather.HeadStart = 4;
        Arrange();
        air.SetActive(true);
    });

    /// <summary>The window may grow during the dig.</summary>
    protected override void Arrange()
    {
        float breadth = MathF.Max(1, Screen.Shown.Width / Screen.Width);
        if (m_pStage is null || breadth == m_fBreadth) return;
        m_fBreadth = breadth;
        if (breadth > 1) m_pStrata ??= AddStrata(m_pStage);
        m_pWeather.Shape = Box(14 * breadth, 2.2f);
        m_pWeather.Rate = MineTheme.All[m_pStage._Theme].WeatherRate * breadth;
    }

    /// <summary>The same picture begins on the right of the grid, and ends on its left.</summary>
    SceneObject AddStrata(MineStageSettings stage)
    {
        var root = Object.Add("Strata").At(0, -0.8f);
        root.Sorting = MineOrder.Walls with { Order = MineOrder.Walls.Order + 1 };
        float edge = stage._NumColumns / 2f + StrataGap;
        for (float along = edge; along < Width / 2; along += StrataSize.X)
            for (float down = 0; down < stage._NumRows + 5; down += StrataSize.Y)
            {
                Scenery.Put(root, $"mine;{stage._Theme}_strata", along, -down);
                Scenery.Put(root, $"mine;{stage._Theme}_strata", -along - StrataSize.X, -down);
            }
        return root;
    }
}
