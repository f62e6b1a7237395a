/*
 * Holds the templates of everything that can lie in the sand, and gives them to the manager.
 * Furnish sets the bone, egg and junk templates and puts looks on the treasures whose amounts come
 * from the economy. Treasures, candies and finds hang their picture under the object that Ducking
 * makes, which swells when the thing is uncovered. Finds also get a flight to the chest, in which
 * one group drives both the path of DigFindFlight and a change of scale.
 */
namespace Kroxy.Content;

/// <summary>What lies in the sand.</summary>
static class DigThings
{
    /// <summary>
    /// The hit area takes the size of the cell, so it must follow Sized; its Object leads back to
    /// the root for the cell component.
    /// </summary>
    public static readonly Template Cell =
        new("Cell", root => root.Sized(DigSiteScene.CellSize).Add<HitArea>().Object.Add<KroxyDigSiteCell>());

    static readonly Template<KroxyDigSiteObject_Bone> Bone = new("BonePart", root =>
    {
        // The shadow and the bone share this child, so the component can move or scale them
        // together through _Look. The shadow is added first to lie underneath, and starts fully
        // transparent.
        var look = root.Add("Look");
        root.Add(new KroxyDigSiteObject_Bone
        {
            // A mouse hides nothing, so the part stays near the pointer.
            _Carried = root.Add(new Carried { _Lift = 0.015f, _FollowRate = 22, _FlightRate = 13, _Reach = 4 }),
            _Look = look.Transform,
            _Shadow = look.AddSheet("Shadow", Palette.Night.WithAlpha(0)),
            _Bone = look.AddSheet("Bone", Color.White),
            _Tug = root.Add(new ClipPlayer()
                .Add(new Clip("Tug").Stretch(root, (0, 1.1f, 0.88f), (0.09f, 0.92f, 1.14f), (0.22f, 1, 1)))),
            _BoxesNear = 230,
            _BoxesReached = 400,
            _ScaleInBox = 0.47f,
            _MissedColor = Color.Rgb(0xff7468),
            _SfxPickUp = "sfx/digsite/bone_pick",
            _SfxPlaced = "sfx/digsite/bone_place",
            _SfxReturn = "sfx/digsite/bone_return",
        });
    });

    /// <summary>
    /// Index 0 is the heap "dig;coins_1". Furnish picks from this array by an entry's position in
    /// its level.
    /// </summary>
    static readonly Template<KroxyDigSiteObject_Collectable>[] Coins =
        [.. Enumerable.Range(1, 3)
            .Select(heap => Treasure("Coins", $"dig;coins_{heap}", Shared.Coins, "sfx/currency/coin_small"))];

    static readonly Template<KroxyDigSiteObject_Collectable> Bill = Treasure("Bill", "dig;bill", Shared.Gems, "sfx/currency/gem");

    static readonly Template<KroxyDigSiteObject_Collectable> Piggy = new("Piggy", root =>
    {
        var piggy = root.Add(new KroxyDigSiteObject_Piggy
        {
            _CurrencyNo = Shared.Piggy, _SfxCollected = "sfx/currency/piggy_break", _FxBurst = DigEffects.PiggyBurst,
        });
        var look = Ducking(piggy);
        // Three pictures lie on top of one another in the order of their numbers. The component
        // gets them all and chooses which to show.
        piggy._Gems = [.. Enumerable.Range(1, 3).Select(kind => look.AddPicture("Picture", $"dig;piggy_{kind}").Object)];
    });

    static readonly Template<KroxyDigSiteObject_Collectable>[] Candies = [.. Enumerable.Range(1, 3).Select(Candy)];

    /// <summary>
    /// Also used for the junk that gives pickaxes; Furnish sets both templates to this one.
    /// </summary>
    static readonly Template<KroxyDigSiteObject_Junk> Junk = new("Find", root =>
        Find(root.Add(new KroxyDigSiteObject_Junk { _KilofNo = DigSiteContent.Pickaxes }), size: 116));

    static readonly Template<KroxyDigSiteObject_Egg> Egg = new("Egg", root =>
        Find(root.Add(new KroxyDigSiteObject_Egg { _Collectable = Economy.Named<TrashSO>("first_egg") }), size: 128));

    /// <summary>Gives the amounts that the economy has set their looks.</summary>
    public static void Furnish(KroxyDigSiteManager site)
    {
        (site._DigBone, site._DigEggTemplate, site._DigJunkTemplate, site._DigJunkPickaxeTemplate) = (Bone, Egg, Junk, Junk);
        (site._DigBillTemplate._Template, site._DigPiggyTemplate._Template) = (Bill, Piggy);
        // Index() starts again at each level, so the second entry of any level gets Coins[1]. A
        // level with more than three entries would run past the array and throw.
        foreach (var (heap, coins) in site._DigCoinTemplates.SelectMany(level => level._DigCoinTemplates.Index()))
            coins._Template = Coins[heap];
        // Every entry is repeated for each of the three candies, with its type and amount kept:
        // two entries become six. Call Furnish once for a manager, since a second call would
        // multiply the list again.
        site._DigXMasTemplates =
        [
            .. from sweet in site._DigXMasTemplates
               from look in Candies
               select new KroxyDigSiteManager.cTreasure { _Type = sweet._Type, _ItemsNo = sweet._ItemsNo, _Template = look },
        ];
    }

    /// <summary>
    /// A plain treasure: its currency and sound go into the component, and its picture under the
    /// ducking parent.
    /// </summary>
    static Template<KroxyDigSiteObject_Collectable> Treasure(string name, string picture,
        CurrencyVariable currency, string sound) =>
        new(name, root => Ducking(root.Add(new KroxyDigSiteObject_Collectable { _CurrencyNo = currency, _SfxCollected = sound }))
            .AddPicture("Picture", picture));

    /// <summary>
    /// Like Treasure, but the component also keeps the picture, so the image must be stored in
    /// _Image.
    /// </summary>
    static Template<KroxyDigSiteObject_Collectable> Candy(int kind) => new("Candy", root =>
    {
        var candy = root.Add(new KroxyDigSiteObject_XMas { _CurrencyNo = Shared.Candy, _SfxCollected = "sfx/currency/candy" });
        candy._Image = Ducking(candy).AddPicture("Picture", $"dig;candy_{kind}");
    });

    /// <summary>The find swells on its arc to the chest, and shrinks to fit in.</summary>
    static void Find(DigSiteFind find, float size)
    {
        (find._CollectedItemsSet, find._Gameplay) = (DigSiteContent.Haul, Shared.Gameplay);
        find._SfxCollected = "sfx/digsite/find_item";
        // No picture yet; the component holds the image so that it can be set for the item found.
        find._Image = Ducking(find).AddIcon("Picture", null, size);
        find._Flight = find.Object.Add<DigFindFlight>();
        // Swells to 1.7 in the first quarter, is down to 0.75 at 0.85 and ends at half size.
        var swelling = Curve.Through((0, 1), (0.25f, 1.7f), (0.85f, 0.75f), (1, 0.5f));
        // One group drives both path and scale, so they share one progress over one second of game
        // time. This scale works on the root and the ducking scale on its child, so neither
        // overwrites the other.
        find._AnimCollected = find.Object.Add(new ObjectInOutGroup { _TimeInOut = 1, _UnscaledTime = false })
            .Drives(find._Flight).Drives(find.Object.Add(new ObjectInOutScaleValue { _ScaleCurveValue = swelling }));
    }

    /// <summary>The parent of a thing's picture, which is small while a stone lies on it.</summary>
    static SceneObject Ducking(KroxyDigSiteObject thing)
    {
        var look = thing.Object.Add("Look");
        // Rests at 0.6 while covered. Once uncovered it reaches 1.15 at 60 percent of the 0.35 s,
        // about 0.21 s, and then settles at 1.
        thing._Uncovered = look.Add(new ObjectInOutGroup { _TimeInOut = 0.35f })
            .Drives(look.Add(new ObjectInOutScaleValue { _ScaleCurveValue = Curve.Through((0, 0.6f), (0.6f, 1.15f), (1, 1)) }));
        return look;
    }

    /// <summary>Hops, hangs for a moment to be seen, and drops into the chest from above.</summary>
    sealed class DigFindFlight : ObjectInOutTranslate
    {
        /// <summary>
        /// No sideways movement before 0.22, and all of it done by 0.9, so the last stretch is a
        /// straight drop.
        /// </summary>
        static readonly Curve Across = Curve.Through((0.22f, 0), (0.9f, 1));
        static readonly Curve Down = new(new(0.25f, 0), new(1, 1, 1.6f, 1.6f));
        /// <summary>
        /// Up to 0.6 at a quarter of the way, highest at 0.7 and back to zero at the end, so that
        /// the hop does not shift the landing point.
        /// </summary>
        static readonly Curve Hop = new(new(0, 0, 5, 5), new(0.25f, 0.6f), new(0.7f, 1), new(1, 0, -7, -7));

        /// <summary>
        /// Gives the way from the start, not a position: zero at progress 0 and exactly _PositionTo
        /// - _PositionFrom at 1. At 0.25 the find has risen 110 * 0.6 = 66 and has yet to begin its
        /// way down.
        /// </summary>
        protected override Vector2 WayAt(float progress) =>
            (_PositionTo - _PositionFrom) * new Vector2(Across.Evaluate(progress), Down.Evaluate(progress))
            + new Vector2(0, 110 * Hop.Evaluate(progress));
    }
}
