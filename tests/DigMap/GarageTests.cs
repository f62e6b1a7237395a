/*
 * Buys the same vehicle twice in the park, then spends its charges at a dig and checks what stands
 * in the garage on return. The test runs through one continuous park visit, so each expected purse
 * and charge count builds on the step before.
 */
[assembly: Kroxy.Tests.ChangingLabel("DialogHangar/.*/Name", "ID_CAR_[A-Z]+")]
[assembly: Kroxy.Tests.ChangingLabel("DialogHangar/.*/Text", "ID_CAR_.*_TEXT", "10")]

namespace Kroxy.Tests.DigMap;

/// <summary>Buying, refilling and using up vehicles.</summary>
public sealed class GarageTests : ParkTest
{
    static VehicleSO Truck => Shared.Gameplay._DynamiteVehicle;
    static string? CarInPark => Find("Bay/Car").GetInChildren<Puppet>()!.Figure;

    [WorldFact]
    public void A_truck_is_paid_once_refilled_at_a_higher_price_and_gone_with_its_last_charge()
    {
        EnterPark(new SamplePark(xp: 6, coins: 1000, gems: 0));
        Eye.MoveToParkCellNow(new(-1));
        Assert.True(Find("Hangar/Mark").IsActive);
        // The first purchase takes 1000 - 680 = 320 and the second 680 - 295 = 385; the second tap
        // of each pair must not pay again.
        BuyTruckWithTwoTaps();
        Assert.Equal((680, 6, 0), (Shared.Coins.RealValue, Truck.Charges, DialogManager.singleton.NumOpenedDialogs));
        Assert.Equal(("buildings;dynamite-truck", false), (CarInPark, Find("Hangar/Mark").IsActive));
        BuyTruckWithTwoTaps();
        Assert.Equal((295, 12, 450), (Shared.Coins.RealValue, Truck.Charges, Truck.Price));
        Assert.False(Find("radar_van/ButtonBuy").IsActive);

        Host.Press(Key.Escape);
        Host.Run(1);
        Tap("ButtonGo");
        UntilArrival();
        // Runs until the ability is refused, which leaves the vehicle without a charge.
        while (SaveGame.File.UseCarAbility(Truck._ID, Shared.Gameplay._DefaultVehicle._ID)) { }
        Travel(Place.Park);
        Assert.Equal(("buildings;jeep", 450, true), (CarInPark, Truck.Price, Find("ButtonGo").IsActive));
    }

    void BuyTruckWithTwoTaps()
    {
        Host.Tap(Screen.PointOf(Find("Hangar/garage/Sign")) + new Vector2(0, 30));
        Host.Run(1);
        Tap("dynamite_truck/ButtonBuy");
        Tap("dynamite_truck/ButtonBuy");
        Host.Run(2.5f);
    }
}
