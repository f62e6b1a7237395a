/*
 * Builds the cells and items of a mine for each theme, and the grid that they stand in. Of answers
 * the ground for a theme and a drill's rock, and has Make build it at the first request. Make
 * gives each kind of sand its own template through its local Add, with Glitter, Fused or Remote as
 * finishing touch. AddGrid puts together an empty grid with its effects, gas, thunder and laser,
 * and gives it the pictures of all themes in advance.
 */
using static Kroxy.Mining.MineCellType;

namespace Kroxy.Content;

/// <summary>The grid of a mine, and the cells that it is built of in each theme.</summary>
public static class MineGrounds
{
    /// <summary>
    /// These keys serve as the list of themes: Make looks its dust up here and throws on a name
    /// that is missing, and Spares walks the keys to gather pictures.
    /// </summary>
    static readonly Dictionary<string, Color> Dusts = new()
    {
        ["earth"] = Color.Rgb(0xffdcb4), ["ice"] = Color.Rgb(0xdcf2ff),
        ["desert"] = Color.Rgb(0xffeab0), ["swamp"] = Color.Rgb(0xdcd8a8),
        ["jungle"] = Color.Rgb(0xc2e8b4), ["lava"] = Color.Rgb(0xd8bfec),
    };

    /// <summary>
    /// Keyed by the drill's rock as well as the theme, with null for the plain rock, since the rock
    /// template is part of the ground. Entries are kept for as long as the program runs.
    /// </summary>
    static readonly Dictionary<(string, Template?), MineGround> m_vGrounds = [];

    static readonly Template<MineCell> Open = new("Open", root => root.Add<MineCell>());

    static readonly Template Frame = new("Frame", root =>
    {
        root.Sorting = MineOrder.Mist;
        root.Scaled(0.72f).Add(new SpriteRenderer { Sprite = "dig;cell_target", Centered = true });
    });

    static readonly Template Glow = new("Glow", root =>
    {
        root.Sorting = MineOrder.Mist;
        var glow = root.Add(new SpriteRenderer { Sprite = "effects;glow", Centered = true });
        glow.Tinted(Palette.Gold.WithAlpha(0.8f));
        root.Scaled(1.5f / glow.Bounds.Width).Add(new Pulse { Amount = 0.14f, Period = 1.2f });
        Effects.Stream(root.Add("Sparkles"), Particles.Sparkles with { Speed = (0, 0.15f) }, 3, ParticleShape.Disc(0.4f));
    });

    /// <summary>The drill brings a rock of its own.</summary>
    public static MineGround Of(string theme, Template<MineItem>? drillRock = null) =>
        m_vGrounds.GetValueOrDefault((theme, drillRock)) ?? (m_vGrounds[(theme, drillRock)] = Make(theme, drillRock));

    /// <summary>An empty grid with its gas, its laser and its effects.</summary>
    public static MineGrid AddGrid(SceneObject parent)
    {
        // Stays inactive until everything below is attached, so that the grid is not shown before
        // its gas, bursts, thunder and laser are set.
        var root = parent.Add("Grid", active: false);
        var grid = root.Add(new MineGrid
        {
            _Frame = Frame, _FxRadar = MineGroundEffects.Ping, _Glow = Glow, _Quake = root.Add<MineQuake>(),
        });
        grid._Gas = root.Add(Economy.Fill(new GasSpread { _ExplosiveGas = MineThings.Gas }));
        grid._Bursts = new MineBurstLooks(root.Add("Effects")).Build();
        grid._Thunder = root.Add(new MineThunder
        {
            _Blast = Sounds.Source(root, "Blast"), _Rumble = Sounds.Source(root, "Rumble", "sfx/digsite/explosion_big"),
            _SfxDynamiteExloded = "sfx/digsite/explosion_small", _SfxGasExploded = "sfx/mine/gas_explode",
        });
        MineLaserLook.Build(root.Add("Laser"), grid);
        root.AddSpares(Spares());
        root.SetActive(true);
        return grid;
    }

    static MineGround Make(string theme, Template<MineItem>? drillRock)
    {
        // One template serves all the sand of this ground, so that the crumbs match the theme.
        var digging = MineGroundEffects.Digging(Dusts[theme]);
        var ground = new MineGround { AssetName = theme, _Dust = Dusts[theme], _Cells = { [EMPTY] = Open } };
        // The first picture is listed twice and so holds two of the four places in _Sprites; the
        // first entry is also the one the prototype shows.
        Add<MineCell_Sand>(SAND, ["sand_1", "sand_1", "sand_2", "sand_3"], "mine/dig_hit_2");
        Add<MineCell_SandWeak>(SAND_WEAK, ["weak"], "mine/dig_hit_1");
        Add<MineCell_Sand>(SAND_COIN, ["coin"], "digsite/find_item",
            Glitter(new(-0.24f, 0.22f), new(0.22f, 0.16f), new(0, -0.2f)));
        Add<MineCell_Sand>(SAND_GEM, ["gem"], "digsite/reveal_1",
            Glitter(new(-0.2f, 0.2f), new(0.25f, 0.1f), new(-0.06f, -0.2f)));
        Add<MineCell_Sand>(SAND_COIN_GEM, ["treasure"], "digsite/reveal_2",
            Glitter(new(0, 0), new(0.32f, -0.28f)));
        Add<MineCell_Sand>(SAND_GEM_DUST, ["dust"], "ui/star_1",
            Glitter(new(-0.12f, 0.2f), new(0.26f, 0), new(0, -0.24f)));
        Add<MineCell_SandBomb>(SAND_BOMB, ["bomb"], "mine/dig_hit_3", Fused);
        Add<MineCell_SandBomb>(SAND_BOMB_REMOTE, ["remotebomb"], "mine/dig_hit_3", Remote);
        ground._Items = new()
        {
            [ROCK] = drillRock ?? MineThings.PlainRock, [DYNAMITE] = MineThings.Stick, [DYNAMITE_FLY] = MineThings.FlyingStick,
            [CONTAINER] = MineThings.Container, [EXPLOSIVE_GAS] = MineThings.Gas, [WATER] = MineThings.Water,
            [TRIGGER] = MineThings.BombTrigger, [TRIGGER_LASER] = MineThings.LaserTrigger,
        };
        return ground;

        // The finish comes last because it needs what the earlier steps set: Glitter reads
        // _Picture, and Fused and Remote also read _Motion.
        void Add<T>(MineCellType type, string[] looks, string sound, Action<T>? finish = null)
            where T : MineCell_Sand, new() =>
            ground._Cells[type] = new("Sand", root =>
            {
                root.Sorting = MineOrder.Sand;
                root.Add<BoxCollider>();
                var sand = root.Add(Economy.Fill(new T { _Type = type }));
                var body = MineThings.Dress(sand, [.. looks.Select(look => Pictures.Get($"mine;{theme}_{look}"))]);
                (sand._DiggingTemplate, sand._SfxDestroyed) = (digging, $"sfx/{sound}");
                // Fused looks up the first of these by its name, "Dig", so it must be added before
                // the finish runs.
                sand._Motion!.Add(MineMotion.Dug(body)).Add(MineMotion.Rattling(body));
                finish?.Invoke(sand);
            });
    }

    /// <summary>Lets the treasure sparkle at each of these points of its picture in turn.</summary>
    static Action<MineCell> Glitter(params Vector2[] points) => sand =>
    {
        // Each point gives one sparkle every 2.4 seconds, and the head starts spread the points
        // over that round. Three points get 0, 0.8 and 1.6, so one sparkles every 0.8 seconds; two
        // points get 0 and 1.2.
        const float Round = 2.4f;
        var sparkle = Particles.Sparkles with { Size = (0.35f, 0.65f) };
        foreach (var (index, point) in points.Index())
            Effects.Stream(sand._Picture!.Object.Add("Glitter").At(point.X, point.Y), sparkle, rate: 1 / Round)
                .HeadStart = Round * index / points.Length;
    };

    static void Fused(MineCell_SandBomb bomb)
    {
        Bomb(bomb);
        // Tied to the start of the Dig clip, so the fuse sparks only once digging has begun.
        bomb._Motion!.Find("Dig")!.At(0, MineThings.AddFuse(bomb._Picture!.Object, at: new(0.28f, 0.31f)).Play);
    }

    /// <summary>
    /// The template is filed under SAND_BOMB_REMOTE, but the piece itself then carries SAND_BOMB,
    /// so code that reads _Type sees an ordinary bomb. What sets it apart is the event, the same
    /// one that BombTrigger carries.
    /// </summary>
    static void Remote(MineCell_SandBomb bomb)
    {
        Bomb(bomb);
        (bomb._Type, bomb._TriggerEvent) = (SAND_BOMB, MineThings.BombsFired);
        MineThings.AddLamp(bomb._Picture!.Object, at: new(0, 0.37f));
    }

    /// <summary>
    /// When the Armed clip starts, the cell moves from the sand's order, 10, to that of the items,
    /// 20, so that the swelling bomb covers the sand beside it.
    /// </summary>
    static void Bomb(MineCell_SandBomb bomb) =>
        bomb._Motion!.Add(MineMotion.Armed(bomb._Picture!.Object).At(0, () => bomb.Object.Sorting = MineOrder.Items));

    // The stage is chosen only when the scene runs, and some things first appear in the middle of a dig.
    static IEnumerable<Sprite> Spares()
    {
        var grounds = Dusts.Keys.Select(theme => Of(theme)).ToList();
        // Relies on every cell and item template having a MinePiece on its root; one without it
        // would break the lines below.
        var pieces = grounds.SelectMany(ground => ground._Cells.Values.Concat<Template>(ground._Items.Values))
            .Select(template => template.Prototype.Get<MinePiece>()!).ToList();
        // Pieces that are not dug have no digging template, and OfType drops those nulls.
        Template?[] passing = [Frame, MineGroundEffects.Ping, Glow, .. pieces.Select(piece => piece._DiggingTemplate)];
        var prototypes = pieces.Select(piece => piece.Object).Concat(passing.OfType<Template>().Select(one => one.Prototype));
        // A prototype shows only the first of its looks, so _Sprites adds the others, such as
        // sand_2 and sand_3. Union leaves out duplicates.
        return Pictures.UsedBy(prototypes).Union(pieces.SelectMany(piece => piece._Sprites));
    }
}
