/*
 * Walks from the park to something with a price, empties both purses, and takes the last step,
 * which must open the shop instead of paying. After a purchase of gems the dialogs from before
 * must be open again and the price still there to press. The second test covers the exception,
 * where the thing bought is itself a gate and the whole stack of dialogs closes. Take carries out
 * one step of a way, as a tap or a drag.
 */
namespace Kroxy.Tests.Shop;

/// <summary>Wherever the player runs short, the shop comes to them, and afterwards they are where they were.</summary>
public sealed class ShortOfMoneyTests : ShopTest
{
    /// <summary>The way begins in the park and ends on a price; "a>b" carries a to b.</summary>
    [WorldTheory]
    [InlineData("Hangar/garage dynamite_truck/ButtonBuy")]
    [InlineData("ButtonGo Area_beach/Site")]
    [InlineData("ButtonGo Area_beach/Site ButtonExit ButtonDigAgain")]
    [InlineData("TicketBooth/Booth DialogTicketBooth/ButtonUpgrade")]
    [InlineData("CellPopcorn/FoodBooth DialogUpgradeObject/ButtonUpgrade")]
    [InlineData("Savings/Bank/Board DialogDinoBank/ButtonUpgrade")]
    [InlineData("DoorExpeditions/Board Epic/ButtonChoose Epic/ButtonStart")]
    [InlineData("DoorExpeditions/Board Short/ButtonChoose Short/ButtonStart Short/ButtonSpeedUp Window/ButtonSpeedUp")]
    [InlineData("DoorTraining/Mat Left/ButtonPick DoorTraining/Mat DialogTrainingCamp/ButtonSpeedUp")]
    [InlineData("DoorIncubator/Open Nest1>Machine/DropPoint Working/ButtonSpeedUp Window/ButtonSpeedUp")]
    [InlineData("Slot1/Add Left/ButtonPick Dj/Music DialogRaveParty/ButtonStart")]
    public void A_price_that_cannot_be_paid_leads_to_the_shop_and_back(string way)
    {
        // The last step is the one that costs; those before it only lead there and are taken while
        // there is still money.
        string[] steps = way.Split(' ');
        // The difference is counted in days from Sunday as 0, so a Monday gives 4 and a Saturday
        // gives -1.
        Time.Device.Advance(TimeSpan.FromDays(DayOfWeek.Friday - Time.Device.Now.DayOfWeek));   // the DJ is in
        var park = SampleSaves.Named("party")!;
        park.Save._BankLevel = 3;   // so that the next can be bought
        BootIntoPark(park);
        // The first step's object must stand in a park cell, for the camera is moved to that cell
        // so that the object can be tapped.
        KroxyParkManager.singleton._ParkCamera.MoveToParkCellNow(Find(steps[0]).GetInParents<KroxyParkCell>()!.ParkPosition);
        Host.Run(2);
        for (; DialogManager.singleton.IsDialogVisible(nameof(DialogMentor)); Host.Run(1)) Host.Press(Key.Enter);   // at the disco
        foreach (string step in steps[..^1]) Take(step);
        // A copy, because the manager's own list changes when the shop opens.
        var before = DialogManager.singleton.OpenedDialogs.ToList();
        // Emptied only now, so that steps on the way that cost something could still be paid. Real
        // and counter values are passed separately, as they may differ while a counter is running.
        foreach (var purse in new[] { Shared.Coins, Shared.Gems }) purse.Dec(purse.RealValue, purse.CounterValue);

        Take(steps[^1]);
        UntilDialog(nameof(DialogIAPShop));
        Choose("Gems1/ButtonBuy");
        Pay();
        UntilSettled();
        Input.Strike(Key.Escape);
        Host.Run(1);

        // The purse was empty and the pack holds 3 gems, so exactly 3 also proves that the price
        // was not paid behind the player's back.
        Assert.Equal(3, Shared.Gems.RealValue);
        Assert.Equal(before, DialogManager.singleton.OpenedDialogs);
        Assert.True(Find(steps[^1]).IsActive);
    }

    /// <summary>
    /// With the starter crate gone, the offer on the shop's card is one that brings a gate. Going
    /// back to the drawer would make no sense then, so no dialog may be left, unlike in the test
    /// above.
    /// </summary>
    [WorldFact]
    public void A_gate_bought_in_the_shop_closes_the_drawer_that_led_there()
    {
        var park = Small(xp: 20, gems: 0);
        park.Save.GetSpecialOfferData("starter_crate")._Available = false;
        BootIntoPark(park);
        Host.Run(1);
        Host.Tap(new(375, 880));
        Host.Run(2);
        foreach (string step in new[] { "Looks/gate_giant", "DialogSelectDecoration/ButtonBuy" }) Take(step);
        Choose("Offer/ButtonBuy");
        Pay();
        UntilSettled();
        Assert.Empty(DialogManager.singleton.OpenedDialogs);
    }

    void Take(string step)
    {
        // Only a step with exactly one ">" is a drag; anything else is tapped as a path.
        if (step.Split('>') is [var from, var to]) Host.Drag(Screen.PointOf(Find(from)), Screen.PointOf(Find(to)), 1);
        else Tap(step);
        // A step may set off a journey to another place, so its end is awaited before the next
        // object is looked for.
        UntilArrival();
        Host.Run(4);
    }
}
