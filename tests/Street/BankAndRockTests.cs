/*
 * Plays with the things along the street that hold or yield coins: the bank, dropped coins and
 * rocks. Tests enter a park from a sample save, move the eye to a cell and tap, then compare the
 * running balance with the stored one. Coins may be booked before their picture is collected, so
 * several tests check that a second tap or leaving the park changes nothing.
 */
namespace Kroxy.Tests.Street;

public sealed class BankAndRockTests : StreetTest
{
    [WorldFact]
    public void The_bank_asks_to_grow_and_then_holds_more_with_the_bonus_of_the_finds()
    {
        EnterPark(Sample());
        MuseumContent.MaxCoinsInTheBank.Value = 10;
        var bank = Scenes.FindAll<KroxyParkCellObject_Bank>(includeInactive: true).Single();
        GoTo(bank.Cell);
        Assert.True(bank._UpgradeMarker.IsActive);

        TapAbove(bank, 1);
        var dialog = UntilDialog<DialogDinoBank>(seconds: 5);
        // The second number is the gain, not the new size: 18 700 + 22 000 gives the 40 700 that
        // Shared.Coins holds after the upgrade.
        Assert.Equal(("18 700", "+22 000"), (dialog._CurrentCapacityText.Value, dialog._NextCapacityText.Value));
        Assert.False(bank._UpgradeMarker.IsActive);
        Tap("ButtonUpgrade");
        Assert.Equal((4, 1400, 13, 40_700), (Stored._BankLevel, Stored._CoinsNo, Stored._BillsNo, Shared.Coins.MaxValue));
        UntilFree();
        Assert.Equal((4, false), (bank.LevelIndex, bank.NeedUpgrade));

        TapAbove(bank, 1);
        Assert.False(UntilDialog<DialogDinoBank>(seconds: 5)._Offer._BuyButton.IsActive, "The next level needs more XP.");
    }

    [WorldFact]
    public void A_house_that_grows_again_while_it_still_grows_gives_the_park_back()
    {
        EnterPark(Sample());
        var bank = Scenes.FindAll<KroxyParkCellObject_Bank>(includeInactive: true).Single();
        GoTo(bank.Cell);
        int level = 0;
        // The second growth begins a few steps into the first. Its change must win, and UntilFree
        // returns only if the interrupted one does not keep the input.
        bank._Swap.PlayAfterDialog(() => level = 1, () => { });
        Host.Step(5);
        bank._Swap.PlayAfterDialog(() => level = 2, () => { });
        UntilFree();
        Assert.Equal((2, false), (level, bank._Swap.IsSwapping));
    }

    [WorldFact]
    public void A_drop_pays_once_also_while_it_blinks_and_goes_unpaid_with_the_park()
    {
        EnterPark(Sample());
        KroxyParkDropItem Drop(float x) => KroxyParkDropItem.Drop(ParkDrops.Named("coin_10"), new(x, 5), spread: 0.1f);
        var (tapped, left) = (Drop(-1), Drop(1));
        // Waits for a moment in which the blinking coin is invisible, as it must still take a tap
        // then.
        Until(() => !tapped._Picture.Enabled, 13);
        TapAbove(tapped, 0.2f);
        Assert.False(tapped.IsAlive);
        // Calls the handler of a drop that is already gone, which must not pay again.
        tapped.OnPointerDown(Input.Pointer);
        Host.Run(1.8f);
        Assert.False(left.IsAlive);

        var abandoned = Drop(0);
        Travel(Place.DinoBestiary);
        // Of three coins only the tapped one counts: 10 000 + 10. One ran out of time and one was
        // left behind with the park.
        Assert.Equal((false, 10_010), (abandoned.IsAlive, Shared.Coins.RealValue));
    }

    [WorldFact]
    public void A_held_pointer_that_took_one_coin_sweeps_up_the_others_and_does_not_drag_the_view()
    {
        EnterPark(Sample());
        var coins = new float[] { -1.5f, 0, 1.5f }.Select(x =>
            KroxyParkDropItem.Drop(ParkDrops.Named("coin_10"), new(x, 3), spread: 0.01f)).ToList();
        Host.Run(2.1f);
        Vector2 Above(int coin) => Screen.PointOf(coins[coin].Object) + new Vector2(0, 24);
        // Starts on the first coin and passes the others: 3 x 10 makes 10 030, and the camera
        // stays at 0. The drag further down starts on empty ground and must move it, which shows
        // that dragging works at all.
        Host.Drag(Above(0), Above(2), seconds: 0.5f);
        Host.Run(1);
        Assert.Equal((10_030, 0f), (Stored._CoinsNo, Park._ParkCamera.Transform.Position.X));

        Host.Drag(new(500, 600), new(200, 600), seconds: 0.5f);
        Host.Run(1);
        Assert.NotEqual(0, Park._ParkCamera.Transform.Position.X);
    }

    [WorldFact]
    public void Coins_thrown_near_the_edge_of_the_picture_land_inside_it()
    {
        EnterPark(Sample());
        // A spread of 1.5 around 2.8 could reach 4.3, so many coins are thrown to both sides to
        // meet the edge.
        KroxyParkDropItem Drop(float x) => KroxyParkDropItem.Drop(ParkDrops.Named("coin_10"), new(x, 3), spread: 1.5f);
        var coins = Enumerable.Range(0, 40).Select(i => Drop(i % 2 == 0 ? 2.8f : -2.8f)).ToList();
        Host.Run(1);
        Assert.All(coins, coin => Assert.True(coin.IsOnScreen()));
    }

    [WorldFact]
    public void What_lies_under_a_rock_is_kept_from_the_first_blow_on_and_rocks_come_back_with_a_new_cage()
    {
        EnterPark(Sample());
        var plot = Park.GetAllCells().OfType<KroxyParkCell_Empty>().Single();
        List<KroxyParkCellObject_Rock> Standing() => [.. plot._DestructableRocks.Where(rock => rock._RockRoot.IsActive)];
        GoTo(plot);
        var rocks = Standing();
        Assert.Equal(4, rocks.Count);

        string?[] finds = ["coin_heap", "buried_gem", "gold_mine", null];
        foreach (var (rock, find) in rocks.Zip(finds))
        {
            // Fixes what lies under the rock, so that the amounts below can be checked.
            rock._Awards = [Resources.Load<Template>($"Finds/{find}")];
            TapAbove(rock, 0.5f);
        }
        // Four blows from here and two rocks that the sample had already broken.
        Assert.Equal(6, SaveGame.File._RocksPressed.Count);
        int coins = Stored._CoinsNo;
        Assert.Equal((21, true), (Stored._BillsNo, coins is >= 10_080 and <= 10_150));

        Host.Run(3.1f);
        Assert.Empty(Standing());
        // The fallen rocks are tapped twice more. That coins is unchanged further down shows that
        // neither this nor the mine's drops add to what the first blows booked.
        foreach (var rock in rocks.Take(2).Concat(rocks.Take(2))) TapAbove(rock, 0.5f);
        var mine = rocks[2].Object.GetInChildren<ParkCollectableGoldMine>()!;
        int before = Scenes.FindAll<KroxyParkDropItem>().Count();
        // Twelve clicks on a mine that yields ten drops; the last two must bring nothing.
        for (int tap = 0; tap < 12; tap++) mine.EvClick();
        Assert.Equal(10, Scenes.FindAll<KroxyParkDropItem>().Count() - before);
        Travel(Place.DinoBestiary);
        Host.Run(3);
        Assert.Equal((coins, coins, 21), (Shared.Coins.RealValue, Shared.Coins.CounterValue, Shared.Gems.CounterValue));

        Travel(Place.Park);
        SaveGame.File.ResetRocksPressed();
        Assert.Equal((4, coins), (Standing().Count, Shared.Coins.RealValue));
    }
}
