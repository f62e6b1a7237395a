using static Kroxy.Content.CageCells;
using static Kroxy.Content.Cells;
using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>A tank with a reef on its floor and a sunken wall in the blue behind it.</summary>
static class WaterCage
{
    const float Surface = 5.2f;

    public static void Build(KroxyParkCell_Cage cage, Random gardener)
    {
        // Above the neighbours' boulders, which reach over the border.
        var back = Layer(cage.Object, "Water", SortingLayers.Ground, order: 4);
        Enclose(cage, Rect.Between(new(-2.9f, 0.85f), new(2.9f, 4.95f)));
        Put(back, "cage;water", Left, 0);
        cage._Look._CageRenderer = SunkenWall(back);
        Put(back, "cage;sea-bed", Left, 0);
        Put(back, "cage;sea-cave", -1.8f, 0.85f, 0.85f);
        Lairs.Add(cage, "cage;sea-cave", new(-1.8f, 0.85f), 0.85f).Sorting = new(SortingLayers.Ground, 5);
        Reef(cage, Layer(cage.Object, "Reef", SortingLayers.Ground, order: 6), gardener);
        DinoDroppings.Bin(cage, new(2.7f, 0.6f)).Sorting = new(SortingLayers.Ground, 7);
        Glass(Layer(cage.Object, "Glass", SortingLayers.Fences));
    }

    static SpriteRenderer SunkenWall(SceneObject back)
    {
        var wall = Put(back, "cage;wall1", Left, 0.75f);
        wall.Add(new Group { Grey = 1, Tint = Color.Rgb(0x5cc8ff), Alpha = 0.25f });
        return wall.Get<SpriteRenderer>()!;
    }

    /// <summary>The reef grows with every upgrade.</summary>
    static void Reef(KroxyParkCell_Cage cage, SceneObject reef, Random gardener)
    {
        int[] corals = [1, 2, 3, 4];
        gardener.Shuffle(corals);
        Weed(1, 1.05f, 0.9f);
        Coral(0, 0.2f, 0.85f);
        Coral(1, 2.15f, 0.85f);
        FromLevel(cage, 1, Weed(1, -0.55f, 0.8f));
        FromLevel(cage, 1, Coral(2, -2.7f, 0.45f));
        FromLevel(cage, 2, Coral(3, 0.75f, 0.3f));
        Weed(2, -0.75f, 0.2f);
        Weed(1, 2.75f, 0.2f);
        Bubbles(reef.Add("Bubbles"));

        SceneObject Coral(int which, float x, float y) => Put(reef, $"cage;coral{corals[which]}", x, y, 0.85f);

        SceneObject Weed(int kind, float x, float y)
        {
            var weed = Put(reef, $"cage;seaweed{kind}", x, y);
            weed.Add(new Sway { Degrees = 6, Period = 3.5f + y });
            return weed;
        }
    }

    static void Bubbles(SceneObject source)
    {
        var rising = new ParticleLook
        {
            Sprites = ["cage;bubbles1", "cage;bubbles1", "cage;bubbles2"], Life = 6, Speed = (0.5f, 0.7f), Direction = (86, 94),
            Size = (0.6f, 1), SizeOverLife = Curve.Through((0, 0), (0.08f, 0.7f), (1, 1.1f)),
            AlphaOverLife = Curve.Through((0.85f, 1), (1, 0)),
        };
        Effects.Stream(source, rising, 1.8f, ParticleShape.Box(5, 0.3f) with { Position = new(0, 0.7f) }).HeadStart = 6;
    }

    static void Glass(SceneObject front)
    {
        Put(front, "cage;water-surface", Left, Surface).Add(new Bob { Reach = new(0, 0.03f), Period = 3 });
        Put(front, "cage;glass", Left, 0);
        Put(front, "cage;glass-crest", 0, 5.46f);
    }
}
