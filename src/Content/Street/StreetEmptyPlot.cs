/*
 * Builds the plot at the end of the street and the prizes that can be found there. The Template
 * furnishes the cell and calls Rock for each entry of RockPlaces; a rock carries its standing
 * picture and, inactive at first, the pickaxe with a progress bar. Register stores the cell under
 * "Cells" and the three finds under "Finds". The finds share Prize, which makes the shining
 * picture and the button, and GoldMine adds a spent state to that.
 */
using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>The free plot at the end of the row, its rocks, and what can lie under them.</summary>
public static class StreetEmptyPlot
{
    /// <summary>
    /// Length of one stroke of the pickaxe in seconds. The swing, the chips and the sound are all
    /// timed as parts of it, so they stay together when it changes.
    /// </summary>
    const float Blow = 0.5f;

    /// <summary>
    /// Three places at the back and three in front, leaving the middle to the stakes. The order
    /// counts: a place's position in the list gives the rock its number, and with it the _ID and
    /// the picture, so reordering would give ids to other places.
    /// </summary>
    static readonly Vector2[] RockPlaces =
        [new(-2.1f, 3.6f), new(0.1f, 3.75f), new(2.1f, 3.4f), new(-1.9f, 0.5f), new(0.1f, 0.35f), new(2, 0.6f)];

    public static readonly Template<KroxyParkCell_Empty> Template = new("CellEmpty", root =>
    {
        var cell = Houses.Garden(root, new KroxyParkCell_Empty(), Cells.SiteGround);
        Cells.Edge(root, side: -1);
        cell.Hideouts(easyOn: -1, hardOn: 1);
        HumanWalkways.DeadEnd(cell);
        cell._Gameplay = Shared.Gameplay;
        cell._Stakes = cell.Thing("buildings;plot", 0, 1.65f, scale: 0.92f).Answering("ID_MENTOR_EMPTY_PLOT");
        cell.Plant(kind: 5, -2.75f, 2.3f, scale: 0.8f);
        cell.Butterfly(-1.9f, 2.2f);
        cell._DestructableRocks = [.. RockPlaces.Select((place, index) => Rock(root, index + 1, place))];

        Cells.Beyond(root, side: 1, Cells.SiteGround,
        [
            ("habitats;sand1", -1.8f, 3.8f, 1), ("habitats;sand2", 1.2f, 3.4f, 0.9f), ("cage;decor10", -0.6f, 1.5f, 0.9f),
            ("cage;decor5", 2.4f, 1.7f, 0.8f),
        ],
        [
            ("cage;decor3", 2.1f, 4, 1), ("habitats;clay2", -1.5f, 3.3f, 0.9f), ("cage;decor12", 0.9f, 1.4f, 0.7f),
            ("cage;decor8", -2.5f, 1.1f, 0.9f),
        ],
        [
            ("habitats;sand1", 0.8f, 3.9f, 1.1f), ("habitats;clay1", -2, 3.7f, 0.9f), ("cage;decor9", 2, 1.6f, 0.9f),
            ("cage;decor5", -0.8f, 1.2f, 0.7f),
        ]);
    });

    public static void Register()
    {
        Resources.Register("Cells", Template);
        Resources.Register("Finds", new Template("coin_heap", root =>
            Prize(root, new ParkCollectableCoin { _CoinsNo = Shared.Coins }, "icons;coins", "sfx/currency/coin_big")));
        Resources.Register("Finds", new Template("buried_gem", root =>
            Prize(root, new ParkCollectableGem { _BillsNo = Shared.Gems }, "icons;gem", "sfx/currency/gem")));
        Resources.Register("Finds", new Template("gold_mine", GoldMine));
    }

    static KroxyParkCellObject_Rock Rock(SceneObject cell, int number, Vector2 place)
    {
        var root = Cells.Spot(cell, $"Rock{number}", place.X, place.Y);
        // The remainder runs through the three pictures: numbers 1 to 6 give rock2, rock3, rock1,
        // rock2, rock3, rock1.
        string kind = $"buildings;rock{number % 3 + 1}";
        // The wiggle turns this node alone, so the pickaxe and the progress bar, which hang on the
        // digging node, stay level.
        var standing = root.Add("Standing");
        var picture = Put(standing, $"{kind}-whole", 0, 0, scale: 0.85f);
        var digging = root.Add("Digging", active: false);
        Pickaxe(digging);
        Hints.Floating(digging, "Progress", 0, 1.55f).AddThinBar("Bar", Hue.Yellow, out var fill, width: 180);
        var rock = root.Add(Economy.Fill(new KroxyParkCellObject_Rock
        {
            _ID = $"rock{number}",
            _RockRoot = standing, _Rock = picture.Get<SpriteRenderer>()!,
            _Looks = [$"{kind}-whole", $"{kind}-cracked", $"{kind}-burst"],
            _DiggingRoot = digging, _ProgressBar = fill,
            _FXDiggingCompletedTemplate = Effects.Dust, _SfxDiggingCompleted = "sfx/digsite/stone_break",
            _Animation = root.Add<ClipPlayer>()
                .Add(new Clip("Wiggle").Turn(standing, (0, 0), (0.1f, 6), (0.25f, -6), (0.4f, 4), (0.55f, -2), (0.7f, 0))),
        }));
        // The button lies on the picture and not on the root, so it belongs to the standing part
        // of the rock.
        Cells.Button(picture)._OnClick.Add(rock.OnButtonClick);
        return rock;
    }

    static void Pickaxe(SceneObject digging)
    {
        var handle = digging.Add("Pickaxe").At(0.95f, 0.55f);
        // The icon is set off from the handle's node, so turning that node swings the pickaxe in
        // an arc and not about its own middle. The negative scale mirrors it.
        Icon(handle, "icons;pickaxe", size: 1.05f).At(-0.3f, 0.35f).Transform.Scale = new(-1, 1);
        // The chips fly at 0.4 s of a 0.5 s loop, the moment at which the swing reaches 32 degrees
        // and the stone sounds.
        var chips = Effects.Burst(digging.Add("Chips").At(0, 0.5f), Particles.Puffs, 3, times: [Blow * 0.8f]);
        (chips.Duration, chips.Loop) = (Blow, true);
        // The last angle equals the first, 20 degrees, so the loop runs on without a jerk.
        handle.Plays(new Clip("Swing").Looping()
            .Turn(handle, (0, 20), (Blow * 0.55f, -40), (Blow * 0.8f, 32), (Blow, 20))
            .At(Blow * 0.8f, () => KroxySfxManager.PlayOnceSfx("sfx/digsite/stone_hit_1")));
    }

    static void Prize(SceneObject root, ParkCollectableObject prize, Sprite icon, AudioClip sound)
    {
        prize._Object = root.Add("Shining").At(0, 0.45f);
        Put(prize._Object, "effects;rays", 0, 0, scale: 0.45f).Add(new Spin { Period = -12 });
        Icon(prize._Object, icon, size: 0.9f).Add(new Bob());
        prize._SfxCollected = sound;
        // Works from the inside out: Fill gets the prize and the root's name, the result is added
        // to the root, and its EvClick becomes the button's handler. The root's name is therefore
        // part of the lookup and not just a label.
        Cells.Button(root, new(-0.6f, -0.1f, 1.2f, 1.2f))._OnClick.Add(root.Add(Economy.Fill(prize, root.Name)).EvClick);
    }

    static void GoldMine(SceneObject root)
    {
        var spent = Put(root, "cage;decor10", 0, 0);
        var lode = new ParkCollectableGoldMine { _CoinsNo = Shared.Coins, _StateDisabled = spent };
        Prize(root, lode, "icons;coin_chest_2", "sfx/digsite/pickaxe");
        // The mine is fetched back from the root after Prize has filled and added it. _StateActive
        // can be set only then, because Prize creates the _Object it points to.
        var mine = root.Get<ParkCollectableGoldMine>()!;
        mine._StateActive = mine._Object;
    }

    /// <summary>
    /// Sets the pixels per unit so that the icon ends up size units wide whatever its resolution:
    /// 90 pixels at a size of 0.9 give 100 pixels per unit.
    /// </summary>
    static SceneObject Icon(SceneObject parent, Sprite icon, float size) =>
        parent.Add("Icon").Add(new SpriteRenderer { Sprite = icon, Centered = true, PixelsPerUnit = icon.Size.X / size }).Object;
}
