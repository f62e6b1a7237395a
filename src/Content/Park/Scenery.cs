namespace Kroxy.Content;

/// <summary>What lies behind the park: sky, sun, clouds, volcano and jungle. Heights are units above the path.</summary>
public static class Scenery
{
    /// <summary>The height of a camera that has the path at the foot of the screen and the sky at its top.</summary>
    public const float EyeHeight = 3.33f;

    const float JungleStep = 10;

    /// <summary>The whole backdrop, endless to both sides; the farther a layer, the more it goes along with the camera.</summary>
    public static SceneObject Backdrop(SceneObject parent)
    {
        var backdrop = parent.Add("Backdrop");
        backdrop.Sorting = new(SortingLayers.Sky);
        Sky(Distance(backdrop, "Sky", follow: 1));
        Volcano(Distance(backdrop, "Volcano", follow: 0.93f, repeat: 15));
        Clouds(Distance(backdrop, "Clouds", follow: 1));
        Jungle(backdrop, "far", height: 6.55f, follow: 0.75f);
        Jungle(backdrop, "mid", height: 6.3f, follow: 0.55f);
        Jungle(backdrop, "near", height: 5.8f, follow: 0.3f);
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
        Put(layer, "backdrop;sky", -5.4f, 11.5f).Transform.Scale = new(1.2f, 1);
        Put(layer, "backdrop;halo", -1.85f, 6.8f).Add(new Pulse { Amount = 0.012f, Period = 9 });
        Put(layer, "backdrop;sun", -1.85f, 6.8f).Add(new Sway { Degrees = 7, Period = 14 });
    }

    static void Volcano(SceneObject layer)
    {
        var smoke = layer.Add("Smoke").At(0.62f, 7.1f);
        var puffs = new ParticleLook
        {
            Sprites = ["backdrop;volcano-smoke"], Life = 6, Speed = 0.19f, Direction = (68, 88), Size = (0.95f, 1.15f),
            SizeOverLife = Curve.Through((0, 0.45f), (1, 1.15f)),
        };
        Effects.Stream(smoke, puffs, 0.34f).HeadStart = 6;
        Put(layer, "backdrop;volcano", 0.66f, 4.9f);
    }

    static void Clouds(SceneObject layer)
    {
        Cloud("cloud5", 2.5f, 8.05f, 0.025f);
        Cloud("cloud4", -3.6f, 7.9f, 0.035f);
        Cloud("cloud3", -5.2f, 7.4f, 0.045f);
        Cloud("cloud1", -0.65f, 7.35f, 0.04f);
        Cloud("cloud2", 1.75f, 6.95f, 0.055f);

        void Cloud(string name, float x, float y, float speed)
        {
            var cloud = layer.Add(name).At(x, y);
            cloud.Add(new Drift { Speed = speed, Span = 12 });
            cloud.Add(new Bob { Reach = new(0, 0.03f), Period = 5 + y });
            Put(cloud, "backdrop;string", 0, 5).Transform.Scale = new(0.6f, 5);
            Put(cloud, $"backdrop;{name}", 0, 0, 0.85f);
        }
    }

    static void Jungle(SceneObject backdrop, string depth, float height, float follow) =>
        Row(Distance(backdrop, $"Jungle {depth}", follow, JungleStep), $"backdrop;jungle-{depth}", -13.5f, height, JungleStep, 3);
}
