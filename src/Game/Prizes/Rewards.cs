/*
 * Turns one row drawn from an expedition table into rewards, booking each of them while the list
 * is built. Grant drives it: its collection expression runs the helpers from top to bottom, and as
 * several are lazy iterators, the save changes only while they are enumerated. The helpers choose
 * through Draw or a pool of their own, change the player's holdings, and return a Reward for the
 * reveal to show.
 */
namespace Kroxy.Prizes;

/// <summary>Hands out what a table of rewards holds. Whatever it lists is in the save by then.</summary>
public sealed class Rewards : Asset
{
    public GameplaySO _Gameplay = null!;
    public CurrencyVariable _CoinsNo = null!, _GemsNo = null!, _XPNo = null!;
    public Sprite _CoinsSprite = null!, _BillsSprite = null!;
    public BattleCardsContainer _CardsContainerAll = null!;

    internal DinosaurDecorationsDatabaseSO Wardrobe => _Gameplay._DinosaursDecorations;
    static SaveFile Save => SaveGame.File;

    /// <summary>
    /// Deferred: the save is asked anew at each enumeration, so a newly opened location counts at
    /// once.
    /// </summary>
    IEnumerable<LocationSO> OpenLocations => _Gameplay._Lokacje.Where(location => Save.isLocationAvailable(location._ID));

    /// <summary>Draws one row and grants it. The counters of coins and gems wait for the reveal to let them fly.</summary>
    /// <param name="filling">Epic bones are those that the first dinosaur of their nest still lacks.</param>
    public List<Reward> Grant(ExpeditionSO table, bool filling = false)
    {
        var row = table.DrawReward();
        // Cards are dealt only once the player's XP covers the first entry of _XPToSlots. Until
        // then the row's three card counts become 0 and Draw returns nothing.
        bool playsCards = _XPNo.IsAvailable(_CardsContainerAll._XPToSlots[0]);
        List<Reward> granted =
        [
            .. Bones(OpenSites(LocationSO.EType.NORMAL), row._NumBones, epic: false),
            .. row._LocationForEpicBones is not { } nest ? []
                : filling ? MissingBones(nest, row._NumEpicBones)
                : Bones([nest], row._NumEpicBones, epic: true),
            .. Items(row._NumItems),
            .. Paid(new(CoinsOf(table, row), _CoinsSprite, Reward.EType.COINS) { Currency = _CoinsNo }),
            .. Paid(new(row._NumBills, _BillsSprite, Reward.EType.BILLS) { Currency = _GemsNo }),
            .. Cards(BattleCardSO.ERarity.COMMON, playsCards ? row._NumCommonCards : 0),
            .. Cards(BattleCardSO.ERarity.RARE, playsCards ? row._NumRareCards : 0),
            .. Cards(BattleCardSO.ERarity.EPIC, playsCards ? row._NumEpicCards : 0),
            .. Decorations(Wardrobe.GetExpeditionDecorations(), Save._DressRoomUnlocked ? row._NumEpicDinoDecorations : 0),
        ];
        // Bones and items only change SaveGame.File, so this must follow the finished list. Cards
        // and decorations also call a save of their own for each piece.
        SaveGame.Save();
        return granted;
    }

    /// <summary>So many draws, each from the whole choice; empty if there is nothing to choose.</summary>
    static List<T> Draw<T>(IReadOnlyList<T> choice, int count) =>
        choice.Count == 0 ? [] : [.. Enumerable.Range(0, count).Select(_ => Dice.Pick(choice))];

    internal LocationSO[] OpenSites(LocationSO.EType kind) => [.. OpenLocations.Where(location => location._Type == kind)];

    /// <summary>
    /// Nothing is dealt until the caller enumerates, and enumerating twice would deal twice. Sites
    /// are drawn with repeats, so one site may give several bones.
    /// </summary>
    internal static IEnumerable<Reward> Bones(LocationSO[] locations, int count, bool epic)
    {
        foreach (var location in Draw(locations, count))
        {
            // A site with no bone to deal still uses up its draw: three draws that meet one such
            // site give two bones, not three.
            if (DigBonesDispenser.GetBones(location, 1) is not [var dealt, ..]) continue;
            DigBonesDispenser.RemoveBone(dealt);
            DigBonesDispenser.Cleanup(location);

            Save.AddBone(dealt._Bone);
            yield return new(1, dealt._Bone.Sprite, Reward.EType.BONE)
            {
                Bone = dealt._Bone, _EpicReward = epic, _Color = dealt._Color,
            };
        }
    }

    /// <summary>Once the dinosaur lacks none, they come from its whole skeleton.</summary>
    static IEnumerable<Reward> MissingBones(LocationSO nest, int count)
    {
        if (nest.DinoList is not [var dino, ..]) yield break;
        // Missing bones go first. With two missing and a count of five, the first two draws empty
        // the pool, and the other three come from the full skeleton.
        var pool = Save.FindMissingBones(dino);
        while (count-- > 0)
        {
            if (pool.Count == 0) pool = dino.GetAllBones();
            var bone = Dice.Pick(pool);
            // Taken out so that the pool runs down; an empty pool is what triggers the refill.
            pool.Remove(bone);
            Save.AddBone(bone);
            yield return new(1, bone.Sprite, Reward.EType.BONE)
            {
                Bone = bone, _EpicReward = true, _Color = nest._BonesColor,
            };
        }
    }

    IEnumerable<Reward> Items(int count)
    {
        // One by one: a find may be the last that its site holds.
        List<TrashSO> found = [];
        // The pool is built anew for each find, because the CollectableAdd below may exhaust a
        // site or fill the player's room for that item. An empty pool ends the loop early, with
        // fewer finds than asked for.
        while (found.Count < count && Draw(ItemPool(), 1) is [var (item, location)])
        {
            Save.CollectableAdd(item._ID, location._ID, 1);
            found.Add(item);
        }
        // Equal finds become one reward with a number: bone, cup, bone gives one reward of 2 and
        // one of 1.
        return found.CountBy(item => item).Select(heap => new Reward(heap.Value, heap.Key.Sprite, Reward.EType.ITEM));
    }

    /// <summary>What the open sites still hold, and the player has room for.</summary>
    List<(TrashSO Item, LocationSO Location)> ItemPool() =>
    [
        .. from location in OpenLocations
           from entry in location._CommonItems.Concat(location._SpecialItems)
           where Save.CollectableGet(entry._Item._ID) < entry._Item._MaxNum
           where entry._Number > (Save._CollectedTrashCounters.GetValueOrDefault(location._ID)?.Get(entry._Item._ID) ?? 0)
           select (entry._Item, location),
    ];

    /// <summary>
    /// The row's coins as the table converts them, plus a share of a full till, rounded up: a share
    /// of 0.25 of a till of 10 adds 3.
    /// </summary>
    int CoinsOf(ExpeditionSO table, ExpeditionSO.Reward row) => table.CalcLikesToCoins(row._NumCoins)
        + Maths.Ceiling(row._TillShare * TicketIncome.FullTill());

    /// <summary>
    /// An amount of zero or less gives no reward and leaves the currency alone. Currency must be
    /// set by the caller, as Grant does for coins and bills.
    /// </summary>
    static Reward[] Paid(Reward money)
    {
        if (money._Num <= 0) return [];
        money.Currency!.Earn(money._Num);
        return [money];
    }

    /// <summary>
    /// The same card may be drawn more than once, and each draw adds one to its available copies.
    /// An empty rarity gives nothing.
    /// </summary>
    internal IEnumerable<Reward> Cards(BattleCardSO.ERarity rarity, int count)
    {
        foreach (var card in Draw(_CardsContainerAll.GetCards(rarity), count))
        {
            card.NumAvailableCards++;
            _CardsContainerAll.Save();
            yield return new(1, card._IconAssetPath, Reward.EType.CARD)
            {
                Card = card, _EpicReward = rarity == BattleCardSO.ERarity.EPIC,
            };
        }
    }

    /// <summary>
    /// Pieces may repeat; a second copy raises the item's count again and repeats the unlock call.
    /// </summary>
    internal static IEnumerable<Reward> Decorations(List<DinosaurDecorationSO> choice, int count)
    {
        foreach (var piece in Draw(choice, count))
        {
            SaveGame.DressRoomFile.IncDecorationItem(piece._ID);
            SaveGame.DressRoomFile.UnlockDecoration(piece);
            SaveGame.SaveDressRoom();
            yield return new(1, piece._Sprite, Reward.EType.DINO_DECORATION);
        }
    }
}
