using static Kroxy.Content.CageCells;
using static Kroxy.Content.Cells;
using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>A lawn between a wall and a fence. What grows on it leaves the middle to the dinosaurs.</summary>
static class LandCage
{
    const float WallFoot = 3.2f, FenceStep = Width / 5;

    static readonly int[] Plants = [1, 2, 3, 4, 5, 8], LowThings = [6, 7, 9, 10, 11, 12];

    public static void Build(KroxyParkCell_Cage cage, Random gardener)
    {
        var root = cage.Object;
        Enclose(cage, Rect.Between(new(-2.95f, 0.6f), new(2.95f, 2.52f)));
        Ground(cage);
        Garden(cage, gardener);
        Stand(root, "cage;lair-closed", -1.75f, 2.85f, 0.72f).Answering();
        Lairs.Add(cage, "cage;lair", new(-1.75f, 2.84f), 0.72f);
        Stand(root, "cage;bin", 2.7f, 0.5f, 0.8f);
        Fence(Layer(root, "Fence", SortingLayers.Fences));
    }

    static void Ground(KroxyParkCell_Cage cage)
    {
        var back = Layer(cage.Object, "Wall", SortingLayers.Scenery);
        cage._Look._CageRenderer = Put(back, "cage;wall1", Left, WallFoot).Get<SpriteRenderer>()!;
        var lawn = Lawn(cage.Object, "cage;lawn1");
        cage._Look._LevelShown.Add(level => lawn.Sprite = $"cage;lawn{level + 1}");

        var hedges = Layer(cage.Object, "Hedges", SortingLayers.Ground, order: 3);
        Put(hedges, "cage;divider", Left, 0.1f);
        Put(hedges, "cage;divider", -Left, 0.1f);
    }

    /// <summary>It fills up with every upgrade.</summary>
    static void Garden(KroxyParkCell_Cage cage, Random gardener)
    {
        int[] plants = [.. Plants];
        gardener.Shuffle(plants);
        Plant(plants[0], 1.05f, 3.4f);
        Plant(plants[1], 2.6f, 3.35f);
        Decor(LowThings[gardener.Next(LowThings.Length)], 0.2f, 3.3f, 0.7f);
        FromLevel(cage, 1, Stand(cage.Object, "cage;trough", 0.05f, 2.8f, 0.7f));
        FromLevel(cage, 2, Plant(plants[2], 1.85f, 3.45f));

        SceneObject Plant(int kind, float x, float y)
        {
            var plant = Decor(kind, x, y, 0.95f);
            plant.Add(new Sway { Degrees = 2, Period = 4 + kind * 0.2f });
            return plant;
        }

        SceneObject Decor(int kind, float x, float y, float scale) =>
            Stand(cage.Object, $"cage;decor{kind}", x + (gardener.NextSingle() - 0.5f) * 0.3f, y, scale);
    }

    static void Fence(SceneObject fence)
    {
        Row(fence, "cage;fence", Left, 0.02f, FenceStep, 5);
        Row(fence, "cage;fence-post", Left + FenceStep / 4, 0.02f, FenceStep, 5);
        Row(fence, "cage;fence-post2", Left + FenceStep * 3 / 4, 0.02f, FenceStep, 5);
    }
}
