namespace Kroxy.Content;

/// <summary>An island from afar, for the dialogs at its door, with the skeleton that is buried there.</summary>
public static class IslandBanners
{
    /// <summary>The height that an island may take.</summary>
    const float Height = 306;

    /// <summary>Fills a view with the sea, and returns the place of the island. What is given out puts one there.</summary>
    public static SceneObject AddIslandBanner(this SceneObject view, out Action<MultiDigIslandSO> show)
    {
        var sea = view.Add("Sea").Add(new TileLayer { TileSize = 768, Origin = new(-384) });
        var place = view.Add("Island");
        var surf = place.AddIcon("Surf", null, Height * 1.06f).Tinted(Color.White.WithAlpha(0.45f));
        var land = place.AddIcon("Land", null, Height * IslandScenery.MiniatureRoom);
        var skeleton = place.AddIcon("Skeleton", null, 0).Sized(196, 130).At(4, -30);
        skeleton.Object.Add(new Bob { Reach = new(0, 5), Period = 2.5f });

        show = island =>
        {
            sea.Cover(default, new(1, 1), "island;water");
            (surf.Sprite, land.Sprite) = ($"island;surf_{island._ID}", IslandScenery.MiniatureOf(island));
            skeleton.Sprite = $"bones;skeleton_{Species.FamilyOf(island._Dinosaur!._ID)}";
        };
        return place;
    }
}
