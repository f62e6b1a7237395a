/*
 * Follows the popcorn booth through earning, cooking, collecting and upgrading. Enter writes a
 * level and a moment in the past into the save before the park opens, and the booth derives its
 * income from the time since then. Tests move the device clock or let the game run, then compare
 * the income, the bank and the stored date, which together must neither lose coins nor pay them
 * twice.
 */
namespace Kroxy.Tests.Street;

public sealed class FoodBoothTests : StreetTest
{
    /// <summary>
    /// Looked up on each use, so it finds the new cell after a journey has rebuilt the park.
    /// </summary>
    static KroxyParkCell_FoodBooth Cell => Park.GetFoodBooth(0)!;
    static KroxyParkCellObject_FoodBooth Booth => Cell._FoodBooth;

    /// <summary>The park is closed, so that no visitor buys.</summary>
    void Enter(int level, double hoursAway, int gems = 20)
    {
        var sample = Sample(gems: gems);
        foreach (var id in (eDinoID[])[eDinoID.Dino1, eDinoID.Dino2, eDinoID.Dino3, eDinoID.Dino4]) sample.Cage(id, 1);
        sample.Save._TicketBoothClickTime = DateText.Invariant(TimeManager.Now.AddDays(-1));
        sample.Save.SetpgradableTypeLevel("popcorn", level);
        // The booth earns from this date on. Negative hours put it into the future, as after a
        // clock that was set back.
        sample.Save.SetUpgradableTypeExitDate("popcorn", UtilTime.SaveTime(TimeManager.Now.AddHours(-hoursAway)));
        EnterPark(sample);
        GoTo(Cell);
    }

    /// <summary>
    /// At level 2 one hour gives 274 and a hundred hours stop at the limit of 1100. A date in the
    /// future still gives 1, level 0 earns nothing, and a level beyond the table is paid 3200.
    /// </summary>
    [WorldTheory]
    [InlineData(2, 1, 274)]
    [InlineData(2, 100, 1100)]
    [InlineData(2, -5, 1)]
    [InlineData(0, 100, 0)]
    [InlineData(99, 100, 3200)]
    public void It_earns_while_the_player_is_away_and_pays_that_once(int level, int hoursAway, int coins)
    {
        Enter(level, hoursAway);
        Assert.Equal(coins, Booth.CollectableIncome);
        if (coins > 0) Tap("CellPopcorn/Till/Bubble");
        // Collects again after the tap, so a second payment would show in the balance.
        Booth.EvBtnBankPressed();
        Assert.Equal(10_000 + coins, Shared.Coins.RealValue);
    }

    [WorldFact]
    public void What_the_bank_has_no_room_for_stays_in_the_booth_for_the_next_start_too()
    {
        Enter(level: 2, hoursAway: 100);
        // Leaves room for 100 of the 1100 coins, so 1000 stay in the booth.
        Shared.Coins.SetMax(10_100, clampValues: false);
        Booth.EvBtnBankPressed();
        Assert.Equal((10_100, 1000), (Shared.Coins.RealValue, Booth.CurrentIncome));
        var since = UtilTime.LoadTime(SaveGame.File.GetUpgradableTypeExitDate("popcorn"));
        // The rest is stored as a date: the time since then multiplied by the rate gives about
        // 1000 again. After the upgrade the rate is higher, so the date must move closer to now
        // for the same product.
        Assert.InRange((TimeManager.Now - since).TotalSeconds * Booth.GetIncome(2), 999, 1001);

        Booth.Upgrade();
        since = UtilTime.LoadTime(SaveGame.File.GetUpgradableTypeExitDate("popcorn"));
        Assert.InRange((TimeManager.Now - since).TotalSeconds * Booth.GetIncome(3), 999, 1001);
    }

    [WorldFact]
    public void It_earns_and_cooks_while_its_cell_sleeps_and_finishes_a_portion_when_the_park_is_left()
    {
        Enter(level: 3, hoursAway: 0);
        // Two of four portions are taken. Eight seconds out of sight cook one, and leaving the
        // park completes the one still in the making.
        Booth.GetFoodData();
        Booth.GetFoodData();
        GoTo(Entrance);
        Host.Run(8);
        Assert.Equal((3, 4), (Booth.CurrentNumFood, Booth.MaxNumFoods));
        Travel(Place.DinoBestiary);
        Assert.Equal(4, Booth.CurrentNumFood);
        Time.Device.Advance(TimeSpan.FromSeconds(1000));
        Travel(Place.Park);
        GoTo(Cell);
        Assert.InRange(Booth.CollectableIncome, 223, 227);
    }

    [WorldFact]
    public void In_sight_it_also_earns_while_the_game_is_minimised_and_an_upgrade_pays_that_at_the_old_rate()
    {
        Enter(level: 1, hoursAway: 0);
        App.Pause(true);
        Time.Device.Advance(TimeSpan.FromSeconds(1000));
        App.Pause(false);
        Booth.Upgrade();
        // A thousand seconds at the old rate. At level 2, with 274 an hour, the same time would
        // give about 76.
        Assert.InRange(Booth.CurrentIncome, 17, 20);
    }

    [WorldFact]
    public void A_counter_outside_a_booth_cooks_only_one_portion_after_any_number_of_sales()
    {
        Enter(level: 3, hoursAway: 0);
        var stall = Cell.Object.Add("Stall");
        // Built without a booth around it, so it borrows the upgrades and the bank display; these
        // must be set before Init.
        var counter = stall.Add(new ParkFoodBooth { _Id = "stall", _Root = stall, _CoinsNo = Shared.Coins });
        counter._Upgrades = Booth._Upgrades;
        (counter._BankFull, counter._BankFaderGroup) = (Booth._BankFull, Booth._BankFaderGroup);
        counter._NumCoinsInTheBank = Booth._NumCoinsInTheBank;
        counter.Init(Park, Cell);
        counter.Upgrade();
        counter.Upgrade();

        // Five sales empty a stock of three and still hand out the coin. Afterwards one portion is
        // cooked, not one for each sale.
        for (int sale = 0; sale < 5; sale++) Assert.Same(Booth._Upgrades[2]!._DropCoin, counter.TakeFood());
        Assert.Equal((0, 3), (counter.CurrentNumFood, counter.MaxNumFoods));
        Host.Run(3.5f);
        Assert.Equal(1, counter.CurrentNumFood);
    }

    [WorldFact]
    public void An_upgrade_is_saved_with_its_payment_and_earns_only_from_then_on()
    {
        Enter(level: 0, hoursAway: 100, gems: 3);
        TapAbove(Booth, 2);
        var dialog = UntilDialog<DialogUpgradeObject>(seconds: 5);
        Tap("ButtonUpgrade");
        // Buys a second time through the handler; level 1 and no gems left show that it was
        // charged once.
        dialog.OnBtnBuyPressed();
        Assert.Equal((1, 0), (Stored.GetUpgradableTypeLevel("popcorn"), Stored._BillsNo));
        // The date moves to the purchase, or the hundred hours at level 0 would be paid at the new
        // rate.
        Assert.True(TimeManager.Now - UtilTime.LoadTime(Stored.GetUpgradableTypeExitDate("popcorn")) < TimeSpan.FromSeconds(2));
        UntilFree();
        Assert.Equal(["booth_popcorn1", "booth_popcorn2", "booth_popcorn3"], Cell._Decorations.Select(it => it._Id));

        Tap("BackToGate/Button");
        Until(() => Entrance.HasFocus);
    }
}
