using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>What all cells of the row have in common. A cell's origin is in its middle, where lawn and path meet.</summary>
public static class Cells
{
    public const float Width = KroxyCameraPark.CELL_SIZE_X, Left = -Width / 2;

    /// <summary>The grounds of cells that are no cages: around houses and booths, and on sites and free plots.</summary>
    public const string GardenGround = "habitats;ground-garden", SiteGround = "habitats;ground-site";

    /// <summary>Makes an object a cell of this kind, with its stretch of path and the points that visitors walk by.</summary>
    public static T Cell<T>(SceneObject root, T cell) where T : KroxyParkCell
    {
        root.Add(cell);
        cell._CellSize = new(Width, 10);
        cell._CameraOffset = new(0, EyeHeight);
        Path(root);
        Leaves(Layer(root, "Leaves", SortingLayers.Foreground));
        HumanWalkways.Lanes(cell);
        return cell;
    }

    /// <summary>A child that draws everything below it in a layer.</summary>
    public static SceneObject Layer(SceneObject root, string name, int layer, int order = 0)
    {
        var node = root.Add(name);
        node.Sorting = new(layer, order);
        return node;
    }

    /// <summary>A child among those who walk: whoever is lower on the screen is in front.</summary>
    public static SceneObject Spot(SceneObject root, string name, float x, float y)
    {
        var spot = root.Add(name).At(x, y);
        spot.Sorting = AmongWalkers(y);
        return spot;
    }

    /// <summary>Covers the cell's width with a ground, up to the horizon.</summary>
    public static SpriteRenderer Lawn(SceneObject root, string picture = GardenGround) =>
        Put(Layer(root, "Lawn", SortingLayers.Ground).Dusky(), picture, Left, 0).Get<SpriteRenderer>()!;

    /// <summary>A wall of stones at the left (-1) or right (1) end of the cell, where another ground may begin.</summary>
    public static void Edge(SceneObject root, int side) =>
        Put(Layer(root, "Edge", SortingLayers.Ground, order: 3).Dusky(), "habitats;divider", -side * Left, 0.1f);

    /// <summary>Stands a picture among those who walk.</summary>
    public static SceneObject Stand(SceneObject root, string picture, float x, float y, float scale = 1)
    {
        var thing = Put(root, picture, x, y, scale);
        thing.Sorting = AmongWalkers(y);
        return thing;
    }

    /// <summary>The squash with which a thing gives way under the finger, as the group that a park button drives.</summary>
    public static ObjectInOutGroup Press(SceneObject thing) => thing.Add(new ObjectInOutGroup
    {
        _TimeInOut = 0.07f,
        _InOutComponents = [thing.Add(new ObjectInOutScale { _ScaleCurve = Curve.Through((0, 0.93f), (1, 1)) })],
    });

    /// <summary>Makes a thing a button that is tapped within a box, or anywhere on its picture.</summary>
    public static KroxyParkButton Button(SceneObject thing, Rect? box = null) => thing.Add(new KroxyParkButton
    {
        _Collider = thing.Add(new BoxCollider { Box = box ?? thing.Get<SpriteRenderer>()!.Bounds }),
        _AnimationOnPointerDown = Press(thing),
    });

    /// <summary>A button that sounds like a house's door.</summary>
    public static void Doorway(SceneObject house, Rect box, Action entered)
    {
        var click = Button(house, box)._OnClick;
        click.Add(() => KroxySfxManager.PlayOnceSfx("sfx/park/door"));
        click.Add(entered);
    }

    /// <summary>Scenery that asks to be tapped gives way under the finger; the mentor may have a word about it.</summary>
    public static SceneObject Answering(this SceneObject thing, string? mentorLine = null)
    {
        var button = Button(thing);
        button._OnClick.Add(() => KroxySfxManager.PlayOnceSfx("sfx/ui/button"));
        if (mentorLine is not null) button._OnClick.Add(() => DialogManager.ShowMentor(mentorLine));
        return thing;
    }

    /// <summary>A cell's width of paving with its kerb.</summary>
    public static void Path(SceneObject root)
    {
        var path = Layer(root, "Path", SortingLayers.Ground, order: 1).Dusky();
        Put(path, "path;paving", Left, 0);
        Row(path, "path;kerb", Left, 0.05f, Width / 5, 5);
    }

    /// <summary>What a broad window, or a drag, shows beyond an end of the row: the land where nothing is built yet.</summary>
    public static void Beyond(
        SceneObject root, int side, string ground, params (string Picture, float X, float Y, float Scale)[][] stretches)
    {
        foreach (var (index, things) in stretches.Index())
        {
            var beyond = root.Add("Beyond").At(side * (index + 1) * Width, 0);
            Lawn(beyond, ground);
            Path(beyond);
            Leaves(Layer(beyond, "Leaves", SortingLayers.Foreground));
            foreach (var (picture, x, y, scale) in things) Stand(beyond, picture, x, y, scale);
        }
    }

    static Sorting AmongWalkers(float y) => new(y < 0 ? SortingLayers.Visitors : SortingLayers.Zoo, ByHeight: true);

    static void Leaves(SceneObject front)
    {
        Put(front, "backdrop;leaves-left", Left, -2.22f, 0.9f).Add(new Sway { Degrees = 1.5f, Period = 5 });
        Put(front, "backdrop;leaves-right", -Left, -2.22f, 0.9f).Add(new Sway { Degrees = 1.5f, Period = 6 });
    }
}
