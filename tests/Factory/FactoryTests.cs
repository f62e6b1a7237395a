/*
 * Runs the factory from its locked door to finished goods, checking stock, products and coins
 * against the save. A product is chosen by its card, made with the start button, and then taken or
 * abandoned. Costs are read off the stock: dynamite uses 15 and 10 of the second and third
 * material, a coin batch 10 and 20 of the first and second.
 */
namespace Kroxy.Tests.Factory;

/// <summary>From the first stone to the finished product.</summary>
public sealed class FactoryTests : ParkTest
{
    [WorldFact]
    public void The_house_opens_with_the_first_raw_material()
    {
        EnterPark(new(xp: 8, coins: 0, gems: 0));
        ComeBy();
        Assert.False(Find("DoorFactory/Open").IsActive);

        Economy.Named<FactoryReasource>("COAL").ApplyChange(1);
        // ComeBy leads the camera away and back, so the door is seen afresh after the stock has
        // changed.
        ComeBy();
        Host.Tap(Screen.PointOf(Find("DoorFactory/Open")) + new Vector2(0, 100));
        UntilIn(Place.Factory);
        Assert.True(Stored._FactoryUnlocked);

        void ComeBy()
        {
            Eye.MoveToParkCellNow(new(0));
            Eye.MoveToParkCellNow(Find("DoorFactory").Get<ParkFactoryButton>()!.Cell.ParkPosition);
            Host.Run(1);
        }
    }

    [WorldFact]
    public void A_product_is_saved_with_its_price_and_is_had_once_whether_it_is_taken_or_left()
    {
        EnterPark(new(xp: 8, coins: 0, gems: 0) { Save = { _FactoryResources = [39, 35, 20] } });
        Travel(Place.Factory);
        Tap("GEM/ButtonSelect");
        Assert.False(Find("ButtonStart").Get<Button>()!.Interactable);

        Make("DYNAMITE");
        // From 39, 35, 20 the dynamite leaves 39, 20, 10. Price and product are stored together,
        // before anything is taken.
        Assert.Equal([39, 20, 10, 1], [.. Stored._FactoryResources, Stored._VehiclesAbilityCounter.Get("dynamite_truck")]);
        Assert.True(Stored.isVehicleAvailable("dynamite_truck"), "There is no truck to take the charge to a dig.");
        Host.Run(4);
        Tap("ButtonTake");
        Host.Run(1);
        Assert.Equal(1, SaveGame.File._VehiclesAbilityCounter.Get("dynamite_truck"));

        Make("COIN");
        // Leaving instead of taking must still yield the 500 coins, and yield them once.
        Host.Press(Key.Escape);
        Host.Run(5);
        Assert.Equal([29, 0, 10, 500, 500], [.. Stored._FactoryResources, Stored._CoinsNo, Shared.Coins.CounterValue]);

        void Make(string product)
        {
            Tap($"{product}/ButtonSelect");
            Tap("ButtonStart");
            // The second tap checks that a double click neither charges nor produces twice.
            Tap("ButtonStart");
        }
    }

    [WorldFact]
    public void A_held_button_makes_what_the_stones_allow_and_the_choice_stays_until_something_is_lacking()
    {
        EnterPark(new(xp: 8, coins: 0, gems: 0) { Save = { _FactoryResources = [0, 50, 35] } });
        Travel(Place.Factory);
        Tap("DYNAMITE/ButtonSelect");
        var button = Screen.PointOf(Find("ButtonStart"));
        // A drag that ends where it began is a press held for two seconds. Stocks of 50 and 35
        // allow three charges, leaving 5 and 5, and the fourth must not start.
        Host.Drag(button, button, 2);
        Assert.Equal([0, 5, 5, 3], [.. Stored._FactoryResources, Stored._VehiclesAbilityCounter.Get("dynamite_truck")]);
        Host.Run(4);
        Tap("ButtonTake");
        Host.Run(1);
        Assert.True(Find("DYNAMITE/Selected").IsActive);

        // The choice outlived the empty stock; only this further attempt brings the mentor, who
        // names what is lacking.
        Tap("ButtonStart");
        UntilDialog<DialogMentor>();
        Assert.Contains("Rock</b>", Find("DialogMentor").GetInChildren<Text>()!.Value);
    }
}
