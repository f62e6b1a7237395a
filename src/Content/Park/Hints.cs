namespace Kroxy.Content;

/// <summary>Small pieces of interface that stand in the park's world.</summary>
public static class Hints
{
    /// <summary>
    /// A point above the scenery, below which everything is measured in the interface's pixels. Visitors do not see it.
    /// </summary>
    public static SceneObject Floating(SceneObject parent, string name, float x, float y) =>
        Cells.Layer(parent, name, SortingLayers.Overlay).At(x, y).Scaled(Cells.Width / 790).Add<OwnersSign>().Object;

    /// <summary>Lets a thing pop up and shrink away; while it is away it is switched off.</summary>
    public static ObjectInOutGroup Popping(SceneObject thing) => thing.AddInOut(0.4f).Grows(thing);

    /// <summary>Says that what stands here brings a goal nearer.</summary>
    public static SceneObject GoalMarker(SceneObject parent, float x, float y)
    {
        var root = Floating(parent, "AchievementMarker", x, y);
        root.AddIcon("Star", "icons;xp", 64).Object.Add(new Sway { Degrees = 10, Period = 2 });
        return root;
    }

    public static SceneObject Count(SceneObject parent, float x, float y, out Text number)
    {
        var root = Floating(parent, "DinosNo", x, y);
        root.AddBadge("Badge", out number).At(0, 0).Scaled(1.25f);
        return root;
    }
}
