namespace Kroxy.Content;

/// <summary>What lies behind the park: sky, sun, clouds, landmarks and jungle. Heights are units above the path.</summary>
public static class Scenery
{
    /// <summary>The height of a camera that has the path at the foot of the screen and the sky at its top.</summary>
    public const float EyeHeight = 3.33f;

    const float JungleStep = 10, LandmarkStep = 5.4f, LandmarkFoot = 5.5f;

    static readonly string[] Landmarks =
    [
        "backdrop;volcano", "habitats;landmark-falls", "habitats;landmark-mesa", "habitats;landmark-peaks",
        "habitats;landmark-tree",
    ];

    /// <summary>The whole backdrop, endless to both sides; the farther a layer, the more it goes along with the camera.</summary>
    public static SceneObject Backdrop(SceneObject parent)
    {
        var backdrop = parent.Add("Backdrop");
        backdrop.Sorting = new(SortingLayers.Sky);
        Sky(Distance(backdrop, "Sky", follow: 1));
        for (int i = 0; i < 2 * Landmarks.Length; i++) Landmark(backdrop, i);
        Clouds(Distance(backdrop, "Clouds", follow: 1));
        Jungle(backdrop, "habitats;treeline-far", height: 6.64f, follow: 0.7f);
        Jungle(backdrop, "habitats;treeline-mid", height: 6.46f, follow: 0.55f);
        Jungle(backdrop, "backdrop;jungle-near", height: 6.78f, follow: 0.3f);
        return backdrop;
    }

    /// <summary>Stands a picture on a point; the object is named like the picture.</summary>
    public static SceneObject Put(SceneObject parent, string picture, float x, float y, float scale = 1)
    {
        var thing = parent.Add(picture[(picture.IndexOf(';') + 1)..]).Scaled(scale);
        thing.Transform.LocalPosition = new(x, y);
        thing.Add(new SpriteRenderer { Sprite = picture });
        return thing;
    }

    /// <summary>Repeats a picture to the right.</summary>
    public static void Row(SceneObject parent, string picture, float x, float y, float step, int count)
    {
        for (int i = 0; i < count; i++) Put(parent, picture, x + i * step, y);
    }

    static SceneObject Distance(SceneObject backdrop, string name, float follow, float repeat = 0)
    {
        var layer = backdrop.Add(name);
        layer.Add(new Parallax { Follow = new(follow, 0), Repeat = repeat });
        return layer;
    }

    static void Sky(SceneObject layer)
    {
        for (int i = -2; i <= 2; i++)
        {
            int facing = i % 2 == 0 ? 1 : -1;   // mirrored every other time, so that the hills of light go on
            Put(layer, "backdrop;sky", 10.8f * (i - 0.5f * facing), 12.3f).Transform.Scale = new(1.2f * facing, 1);
        }
        Put(layer, "backdrop;halo", -1.95f, 7.25f, scale: 0.8f).Add(new Pulse { Amount = 0.012f, Period = 9 });
        Put(layer, "backdrop;sun", -1.95f, 7.25f, scale: 0.8f).Add(new Sway { Degrees = 7, Period = 14 });
    }

    /// <summary>Each has a layer to itself, and so comes round again when all the others have passed.</summary>
    static void Landmark(SceneObject backdrop, int index)
    {
        const float Follow = 0.8f;
        var abreast = backdrop.Add($"Landmark{index + 1}").At(index * LandmarkStep / (1 - Follow), 0);
        var layer = Distance(abreast, "Distance", Follow, repeat: 2 * Landmarks.Length * LandmarkStep).Add("Foot").At(0.66f, 0);
        if (index % Landmarks.Length == 0) Smoke(layer.Add("Smoke").At(-0.04f, 7.7f));
        Put(layer, Landmarks[index % Landmarks.Length], 0, LandmarkFoot)
            .Transform.Scale = new(index < Landmarks.Length ? 1 : -1, 1);   // seen from the other side
    }

    static void Smoke(SceneObject smoke)
    {
        var puffs = new ParticleLook
        {
            Sprites = ["backdrop;volcano-smoke"], Life = 6, Speed = 0.19f, Direction = (68, 88), Size = (0.95f, 1.15f),
            SizeOverLife = Curve.Through((0, 0.45f), (1, 1.15f)),
        };
        Effects.Stream(smoke, puffs, 0.34f).HeadStart = 6;
    }

    static void Clouds(SceneObject layer)
    {
        for (int group = -2; group < 2; group++)
        {
            float x = 12 * group, lower = 0.2f * (group & 1);   // so that a broad sky is no pattern
            Cloud("cloud5", x + 2.5f, 8.3f - lower, 0.025f);
            Cloud("cloud4", x - 3.6f, 8.2f - lower, 0.035f + lower / 20);
            Cloud("cloud3", x - 5.2f, 7.8f - lower, 0.045f);
            Cloud("cloud1", x - 0.65f, 7.7f - lower, 0.04f + lower / 20);
            Cloud("cloud2", x + 1.75f, 7.5f - lower, 0.055f);
        }

        void Cloud(string name, float x, float y, float speed)
        {
            var cloud = layer.Add(name).At(x, y);
            cloud.Add(new Drift { Speed = speed, Span = 48 });
            cloud.Add(new Bob { Reach = new(0, 0.03f), Period = 5 + y });
            Put(cloud, "backdrop;string", 0, 5).Transform.Scale = new(0.6f, 5);
            Put(cloud, $"backdrop;{name}", 0, 0, scale: 0.7f);
        }
    }

    static void Jungle(SceneObject backdrop, string picture, float height, float follow) =>
        Row(Distance(backdrop, "Jungle", follow, JungleStep), picture, -33.5f, height, JungleStep, 6);
}
