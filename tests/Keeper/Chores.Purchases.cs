/*
 * Lists the chores that spend coins and gems, which All adds after the collecting ones, so money
 * goes out only when nothing is left to bring in. Each entry pairs a condition with an action, and
 * both read static properties that search the live park anew at each call. Suits guards the price
 * of cages, bank and ticket booth, while SpareGems limits the food booths to what cramped cages
 * leave over. Buy ends each upgrade once the dialog has been reached.
 */
namespace Kroxy.Tests.Keeper;

// What it buys: first what the park needs, and luxury only from what is left.
sealed partial class Chores
{
    IEnumerable<Chore> Purchases =>
    [
        new("makes room in a cage", 8, () => CrampedCage is not null, () =>
        {
            var cage = CrampedCage!;
            if (hands.TapIn(cage, cage._InfoBoard)) Buy<DialogCageStats>("DialogCageStats/ButtonUpgrade");
        }),
        new("has a larger bank built", 8, () => Bank is { IsMaxUpgrade: false } bank
            && bank._DinoBank[bank.LevelIndex + 1] is var next
            && Suits(new(next._CoinCost, next._BillCost), next._UnlockXP), () =>
        {
            if (hands.TapIn(Bank!.Cell, Bank)) Buy<DialogDinoBank>("DialogDinoBank/ButtonUpgrade");
        }),
        new("has a larger ticket booth built", 8, () => Booth is { Level: > 0, _TicketBoothSettings: var levels } booth
            && booth.Level + 1 < levels.NumUpgrades && levels[booth.Level + 1] is var next
            && Suits(new(next._CoinCost, next._BillCost), next._UnlockXP), () =>
        {
            if (hands.TapIn(Booth!.Cell, Booth._BoothButton)) Buy<DialogTicketBooth>("DialogTicketBooth/ButtonUpgrade");
        }),
        new("lets a dinosaur go for a totem", 12, () => FullHouse is not null, () =>
        {
            // Kept in a local, because FullHouse searches again at each call and may name another
            // cage, or none, once the dinosaur is gone. The last wait ends on just that change.
            var cage = FullHouse!;
            if (!hands.TapIn(cage, cage._InfoBoard)) return;
            hands.Sees<DialogCageStats>();
            hands.Tap("DialogCageStats/ButtonRelease");
            hands.Until(() => hands.Tap("Confirmation/ButtonYes"), 2);
            hands.Until(() => !cage.IsAlive || cage != FullHouse, 15);
        }),
        new("has a better food booth built", 8, () => PoorBooth is not null, () =>
        {
            var cell = PoorBooth!;
            if (hands.TapIn(cell, cell._FoodBooth)) Buy<DialogUpgradeObject>("DialogUpgradeObject/ButtonUpgrade");
        }),
    ];

    static KroxyParkCellObject_Bank? Bank => Hands.The<KroxyParkCellObject_Bank>();

    /// <summary>
    /// Suits adds two digs to the price: for a room at 100 coins and a start dig at 20, the player
    /// must hold 140.
    /// </summary>
    static KroxyParkCell_Cage? CrampedCage => Cages.Find(cage => NeedsRoom(cage) && Suits(PriceOfRoom(cage)));

    static KroxyParkCell_Cage? FullHouse => Cages.Find(cage =>
        cage is { IsMaxLevelUpgrade: true, IsFullHouse: true, NumTotems: < 3 }
        && cage.ContainsActiveDinoWithLevel(cage.DinoData.NumLevels));

    /// <summary>
    /// With 10 gems and two cramped cages waiting for rooms at 4 and 6 gems, the dearer one is held
    /// back and 4 are spare.
    /// </summary>
    static KroxyParkCell_FoodBooth? PoorBooth => Park.GetAllCells().OfType<KroxyParkCell_FoodBooth>()
        .FirstOrDefault(cell => !cell._FoodBooth.IsMaxUpgraded && cell._FoodBooth.CurrentUpgradePrice <= SpareGems);

    /// <summary>Gems that no building is waiting for.</summary>
    static int SpareGems => Shared.Gems.RealValue - Cages.Where(NeedsRoom).Select(PriceOfRoom)
        .Where(price => price.Coins <= Shared.Coins.RealValue).Select(price => price.Gems).DefaultIfEmpty().Max();

    static bool NeedsRoom(KroxyParkCell_Cage cage) =>
        cage is { HasDinoBox: false, IsCurrentLevelCageFull: true, IsMaxLevelUpgrade: false };

    /// <summary>
    /// Reads the level after the current one, so ask NeedsRoom first: it rules out cages at their
    /// top level.
    /// </summary>
    static Price PriceOfRoom(KroxyParkCell_Cage cage) => cage.DinoData._CageUpgradeLevels[cage.UpgradeLevel + 1].Price;

    /// <summary>Whether the player can pay this, and two digs at the cheapest site after it.</summary>
    static bool Suits(Price price, int xp = 0) => Shared.XP.RealValue >= xp
        && (price with { Coins = price.Coins + 2 * Shared.Gameplay._StartLocation.GetPrice() }).IsAffordable;

    void Buy<T>(string button) where T : TDialog
    {
        if (!hands.Sees<T>()) return;
        hands.Tap(button);
        hands.Until(() => Hands.Dialog is null, 3);
    }
}
