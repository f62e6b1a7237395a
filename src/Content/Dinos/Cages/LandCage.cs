using static Kroxy.Content.CageCells;
using static Kroxy.Content.Cells;
using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>A ground between a wall and a fence. What stands on it keeps to the back.</summary>
static class LandCage
{
    const float WallFoot = 4.4f, FenceStep = Width / 5;

    public static void Build(KroxyParkCell_Cage cage, CageGroundSO usual)
    {
        Enclose(cage, Rect.Between(new(-2.95f, 0.6f), new(2.95f, 3.75f)));
        Walls(cage);
        Floor(cage, usual);
        Garden(cage, usual);
        Lair(cage, usual);
        DinoDroppings.Bin(cage, new(2.7f, 0.5f));
        Fence(Layer(cage.Object, "Fence", SortingLayers.Fences));
    }

    static void Floor(KroxyParkCell_Cage cage, CageGroundSO usual)
    {
        var floor = Follows(cage, usual, Lawn(cage.Object).Object, ground => ground._Floor);
        var dusk = floor.Parent!.Get<SpecialEventAssetLoader>()!;
        cage._Look._GroundShown.Add(ground => dusk.Enabled = !ground._IsDark);
    }

    static void Walls(KroxyParkCell_Cage cage)
    {
        var back = Layer(cage.Object, "Wall", SortingLayers.Scenery).Dusky();
        cage._Look._CageRenderer = Put(back, "cage;wall1", Left, WallFoot).Get<SpriteRenderer>()!;

        var sides = Layer(cage.Object, "Sides", SortingLayers.Ground, order: 3).Dusky();
        foreach (float x in (ReadOnlySpan<float>)[Left, -Left])
        {
            Put(sides, "habitats;pillar", x, WallFoot);
            Put(sides, "habitats;divider", x, 0.1f);
        }
    }

    /// <summary>The garden fills up with every upgrade.</summary>
    static void Garden(KroxyParkCell_Cage cage, CageGroundSO usual)
    {
        Decor(0, new(2.45f, 4.25f));
        Decor(1, new(0.6f, 4.3f));
        FromLevel(cage, 1, Decor(2, new(1.5f, 4.32f)));
        FromLevel(cage, 2, Stand(cage.Object, "cage;trough", -0.2f, 4.15f, scale: 0.6f));

        SceneObject Decor(int index, Vector2 place) =>
            Follows(cage, usual, Stand(cage.Object, usual._Decor[index].Name, place.X, place.Y), ground => ground._Decor[index]);
    }

    static void Lair(KroxyParkCell_Cage cage, CageGroundSO usual)
    {
        var shut = Stand(cage.Object, usual._Lair.Name, -1.9f, 4.21f, scale: 0.66f).Named("ShutLair").Answering();
        Put(shut, "habitats;lair-door", 0, 0);
        Follows(cage, usual, shut, ground => ground._Lair);
        Follows(cage, usual, Lairs.Add(cage, usual._Lair.Name, new(-1.9f, 4.2f), scale: 0.66f), ground => ground._Lair);
    }

    /// <summary>Which ground a cage gets is known only when it has a neighbour.</summary>
    static SceneObject Follows(KroxyParkCell_Cage cage, CageGroundSO usual, SceneObject thing, Func<CageGroundSO, Sprite> picture)
    {
        var renderer = thing.Get<SpriteRenderer>()!;
        renderer.Sprite = picture(usual);
        cage._Look._GroundShown.Add(ground => renderer.Sprite = picture(ground));
        return thing;
    }

    static void Fence(SceneObject fence)
    {
        Row(fence, "cage;fence", Left, 0.02f, FenceStep, 5);
        Row(fence, "cage;fence-post", Left + FenceStep / 4, 0.02f, FenceStep, 5);
        Row(fence, "cage;fence-post2", Left + FenceStep * 3 / 4, 0.02f, FenceStep, 5);
    }
}
