namespace Kroxy.Content;

/// <summary>An island from afar, for the dialogs at its door, with the skeleton that is buried there.</summary>
public static class IslandBanners
{
    /// <summary>The height that an island may take.</summary>
    const float Height = 290;

    /// <summary>Around the skeleton.</summary>
    static readonly Vector2[] Places = [new(-124, 40), new(120, 40), new(-118, -92), new(124, -60), new(0, 62), new(40, -112)];

    /// <summary>Fills a view with the sea. What is given out puts an island into it.</summary>
    public static void AddIslandBanner(this SceneObject view, out Action<MultiDigIslandSO> show)
    {
        var sea = view.Add("Sea").Add(new TileLayer { TileSize = 768, Origin = new(-384) });
        var land = view.Add("Land");
        land.Add(new Bob { Reach = new(0, 3), Period = 5 });
        var ground = IslandScene.AddGround(land);
        var things = view.Add("Things");
        var skeleton = view.AddIcon("Skeleton", null, 0).Sized(260, 170);
        skeleton.Object.Add(new Bob { Reach = new(0, 5), Period = 2.5f });

        show = island =>
        {
            sea.Cover(default, new(1, 1), "island;water");
            ground.Lay(island._Skin, new IslandMap(island, bigBones: false));
            float cell = Height / (island._Height + 2 * IslandGround.Shore);
            land.At((1 - island._Width) * cell / 2, (1 - island._Height) * cell / 2).Scaled(cell);
            skeleton.Sprite = $"bones;skeleton_{Species.FamilyOf(island._Dinosaur!._ID)}";
            foreach (var old in things.Children) old.Destroy();
            foreach (var (place, picture) in Places.Zip(island._Skin._DecorationSprites))
                things.AddPicture("Thing", picture).At(place.X, place.Y).Scaled(0.8f);
        };
    }
}
