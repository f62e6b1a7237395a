namespace Kroxy.Content;

/// <summary>An island from afar, for the dialogs at its door, with the skeleton that is buried there.</summary>
public static class IslandBanners
{
    /// <summary>The height that an island may take.</summary>
    const float Height = 306;

    /// <summary>Fills a view with the sea. What is given out puts an island into it.</summary>
    /// <param name="x">How far from the middle.</param>
    public static void AddIslandBanner(this SceneObject view, out Action<MultiDigIslandSO> show, float x = 0)
    {
        var sea = view.Add("Sea").Add(new TileLayer { TileSize = 768, Origin = new(-384) });
        var surf = view.AddIcon("Surf", null, Height * 1.06f).Tinted(Color.White.WithAlpha(0.45f)).At(x, 0);
        var land = view.AddIcon("Land", null, Height).At(x, 0);
        var skeleton = view.AddIcon("Skeleton", null, 0).Sized(196, 130).At(x + 4, -30);
        skeleton.Object.Add(new Bob { Reach = new(0, 5), Period = 2.5f });

        show = island =>
        {
            sea.Cover(default, new(1, 1), "island;water");
            (surf.Sprite, land.Sprite) = ($"island;surf_{island._ID}", IslandScenery.MiniatureOf(island));
            skeleton.Sprite = $"bones;skeleton_{Species.FamilyOf(island._Dinosaur!._ID)}";
        };
    }
}
