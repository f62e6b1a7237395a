namespace Kroxy.Content;

/// <summary>The land of each island in its surf, with a landmark and whatever else stands where nobody can dig.</summary>
static class IslandScenery
{
    /// <param name="Mark">The landmark.</param>
    /// <param name="Beach">Where the crab runs: from, to, and how high, in cells like all places.</param>
    sealed record Setting(Sprite Mark, Vector2 Place, float Size, Vector3 Beach, params (string Thing, float X, float Y)[] Around);

    static readonly Dictionary<string, Setting> Settings = new()
    {
        ["local_1"] = new("map;place_beach", new(3.2f, 8.5f), 1, new(4.4f, 6, -1.2f),
            ("hut", 0.6f, 8.05f), ("palm_tall", -0.2f, 7.95f), ("grove", 7.9f, 8.3f), ("bushes", 6.7f, 7.95f), ("flowers", 4.9f, 7.9f)),
        ["local_2"] = new("island;sandcastle", new(5.3f, 8.2f), 1, new(0.1f, 2.6f, -1.25f),
            ("palm_tall", 0, 8.5f), ("grove", 1.1f, 8.2f), ("rocks", 3.4f, 8.05f), ("palm_tall", 8, 7.95f), ("flowers", 7.3f, 7.9f)),
        ["local_3"] = new("island;parrot", new(2.8f, 8.15f), 1, new(4.6f, 6.3f, -1.25f),
            ("palm_tall", 0.1f, 8.1f), ("bushes", 0.9f, 7.95f), ("flowers", 4.6f, 7.9f), ("grove", 7.3f, 8.2f), ("rocks", 8.1f, 7.9f)),
        ["local_4"] = new("island;fort", new(4.3f, 8.4f), 1, new(0.1f, 2.5f, -1.2f),
            ("palm_tall", 0.3f, 8.4f), ("barrels", 1.4f, 7.95f), ("torch", 2.2f, 7.9f), ("torch", 6.5f, 7.9f), ("bushes", 7.6f, 7.95f)),
        ["local_5"] = new("map;place_jungle", new(3.9f, 8.5f), 1.1f, new(6.4f, 8, -1.2f),
            ("palm_tall", 0, 8), ("bushes", 1, 7.95f), ("torch", 2, 7.9f), ("torch", 5.8f, 7.9f), ("grove", 7.6f, 8.1f)),
        ["jade_island"] = new("island;jade", new(6.4f, 10.25f), 1.05f, new(8.6f, 10.6f, -1.2f),
            ("grove", 0.6f, 10.2f), ("bushes", 2.2f, 9.95f), ("torch", 4.6f, 9.95f), ("torch", 8.2f, 9.95f), ("rocks", 3.5f, 10),
            ("grove", 9.9f, 10.3f), ("flowers", 11.2f, 9.9f), ("palm_tall", 12.8f, 10)),
        ["castle_island"] = new("buildings;gate-palace", new(6.2f, 9.95f), 0.41f, new(4.2f, 6.6f, -1.2f),
            ("grove", 0.6f, 10.3f), ("barrels", 2.2f, 9.95f), ("torch", 3.5f, 9.9f), ("torch", 8.9f, 9.9f), ("bushes", 10.1f, 9.95f),
            ("well", 11.5f, 10), ("palm_tall", 12.9f, 10.2f)),
    };

    /// <summary>What a broad window shows in the sea: so many cells beyond the land's side, and how high.</summary>
    static readonly (string Thing, float Beyond, float Height)[]
        West =
        [
            ("far_ruin", 5.7f, 4.4f), ("far_ship", 3.1f, 7.7f), ("far_whale", 3.9f, 0.9f), ("far_palms", 6.3f, -2.6f),
            ("far_light", 11.6f, 0.8f), ("far_serpent", 12.3f, 6.2f),
        ],
        East =
        [
            ("far_palms", 5.2f, 6.3f), ("far_serpent", 2.2f, 3), ("far_volcano", 5.6f, -2.2f), ("far_ship", 6.8f, 3.6f),
            ("far_ruin", 12, 6), ("far_whale", 11.6f, 1),
        ];

    /// <summary>How much larger than its land a miniature is: towers and palms reach beyond the shore.</summary>
    public const float MiniatureRoom = 1.1f;

    /// <summary>Each island with all that stands on it, for whoever sees it from afar.</summary>
    static readonly Dictionary<string, Sprite> Miniatures = Settings.ToDictionary(
        island => island.Key, island => DrawMiniature($"island;land_{island.Key}", island.Value));

    public static Sprite MiniatureOf(MultiDigIslandSO island) => Miniatures[island._ID];

    /// <summary>Returns how far the land reaches, in cells from the middle of the first.</summary>
    public static Rect Build(SceneObject sea, MultiDigIslandSO island)
    {
        var (mark, place, size, beach, around) = Settings[island._ID];
        sea.Sorting = IslandThings.Land;
        var land = Picture("Land", $"island;land_{island._ID}");
        AddSurf(1.06f, alpha: 0.3f, period: 6.1f);
        AddSurf(1.025f, alpha: 0.5f, period: 4.3f);

        IslandThings.Stand(sea, mark).At(place.X, place.Y).Scaled(size);
        foreach (var (thing, x, y) in around) IslandThings.Stand(sea, $"island;{thing}").At(x, y);
        AddCrab(sea, beach);
        foreach (var (thing, beyond, height) in West) AddFar(thing, land.Bounds.Left - beyond, height);
        foreach (var (thing, beyond, height) in East) AddFar(thing, land.Bounds.Right + beyond, height);
        return land.Bounds;

        SpriteRenderer Picture(string name, Sprite picture) =>
            sea.Add(name).Add(new SpriteRenderer { Sprite = picture, PixelsPerUnit = IslandThings.PixelsPerCell });

        void AddFar(string thing, float x, float height)
        {
            var far = Picture("Far", $"island;{thing}").Object.At(x, height);
            if (thing is "far_ship" or "far_whale" or "far_serpent") far.Add(new Bob { Reach = new(0.05f, 0.06f), Period = 5 });
        }

        // The surf breathes about the middle of the land.
        void AddSurf(float reach, float alpha, float period)
        {
            var surf = Picture("Surf", $"island;surf_{island._ID}");
            (surf.Centered, surf.Alpha) = (true, alpha);
            surf.Object.At(land.Bounds.Center.X, land.Bounds.Center.Y).Scaled(reach).SiblingIndex = 0;
            surf.Object.Add(new Pulse { Amount = 0.012f, Period = period });
        }
    }

    static Sprite DrawMiniature(Sprite land, Setting setting)
    {
        var things = setting.Around.Select(thing => Stand($"island;{thing.Thing}", new(thing.X, thing.Y), 1));
        return Sprite.Compose($"{land} from afar", Rect.Around(land.Bounds.Center, land.Size * MiniatureRoom),
            [(land, Matrix3x2.Identity), Stand(setting.Mark, setting.Place, setting.Size), .. things]);

        static (Sprite, Matrix3x2) Stand(Sprite thing, Vector2 place, float size) =>
            (thing, Matrix3x2.CreateScale(size) * Matrix3x2.CreateTranslation(place * IslandThings.PixelsPerCell));
    }

    /// <summary>Runs along its beach and back, with a rest at both ends.</summary>
    static void AddCrab(SceneObject sea, Vector3 beach)
    {
        var (left, right, height) = (beach.X, beach.Y, beach.Z);
        var crab = IslandThings.Stand(sea, "island;crab").Scaled(0.62f);
        float run = (right - left) / 1.1f;
        crab.Plays(new Clip("Run").Looping()
            .Move(crab, (0, left, height), (1.5f, left, height), (1.5f + run, right, height), (4 + run, right, height),
                (4 + 2 * run, left, height)));
        crab.Add(new Sway { Degrees = 4, Period = 0.3f });
    }
}
