/*
 * Covers two states that take a dinosaur out of its normal life: a visit to another cage, and an
 * injury that is waited out or cured for gems. The visit test sends a dinosaur away and ends the
 * stay by a tap or by calling it off. The cure tests share `TapInjured`, which prepares the wait,
 * enters the park and returns the open offer. They then press its button or let time pass, and
 * compare gems, dialog and saved record.
 */
namespace Kroxy.Tests.Dinos;

/// <summary>A dinosaur in the wrong cage, and an injured one in its own.</summary>
public sealed class VisitAndCureTests : CageTest
{
    [WorldTheory]
    [InlineData("tapped")]
    [InlineData("tapped, and the cage falls asleep")]
    [InlineData("called off")]
    public void A_visitor_strolls_through_the_other_cage_and_always_comes_home(string end)
    {
        Sample.Cage(Raptor, 3);
        foreach (var species in (eDinoID[])[eDinoID.Dino1, eDinoID.Dino2]) Sample.Cage(species, 1);
        Enter();
        var (dino, host, found) = (Cage.ActiveDinos[0], Park.GetCage(2)!, 0);
        host.ActiveDinos[0].StartEventHiding();
        KroxyParkCageDino.EventDinoSwitchedCageCaptured += _ => found++;

        dino.StartEventSwitchCage(host);
        Eye.MoveToParkCellNow(host.ParkPosition);
        var start = dino.Position;
        Host.Run(2);
        // While it strolls through the host's cage, the visitor is missing from the active
        // dinosaurs of its own.
        Assert.True(dino.Position != start && host.IsInCellRect(dino.Position) && Cage.NumDinosActive == 0);

        // Calling off ends the visit without a find, so input is not held and the event does not
        // fire.
        if (end == "called off") dino.EvDinoSwitchedCageDeactivated();
        else Host.Tap(PointOn(dino));
        Assert.Equal(end == "called off", KroxyGameInput.IsActive);
        if (end.EndsWith("asleep")) Eye.MoveToParkCellNow(new(-3));
        Host.Run(0.4f);

        Assert.Equal(end == "called off" ? 0 : 1, found);
        Assert.Equal([dino], Cage.ActiveDinos);
        // Scale and position are checked because a homecoming cut short by sleep could leave the
        // dinosaur shrunken or outside its cage.
        Assert.True(dino.IsActive && dino.LocalScale == Vector2.One && Cage.IsInCellRect(dino.Position)
            && KroxyGameInput.IsActive);
    }

    [WorldTheory]
    [InlineData(590, 1, true)]
    [InlineData(610, 2, true)]
    [InlineData(3590, 6, false)]
    public void A_cure_costs_gems_by_the_minute_and_is_saved_with_its_payment(int seconds, int price, bool affordable)
    {
        // At 0.1 gems a minute, 590 seconds are 9.8 minutes or 0.98 gems, charged as 1; 610
        // seconds come to 1.02, charged as 2. The third wait costs 6, more than the 5 gems in
        // hand.
        Shared.Gameplay._MinutesToDolarScale = 0.1f;
        var dialog = TapInjured(seconds);
        Assert.Equal(new Price(Gems: price), dialog._Price.Price);

        dialog.OnSpeedUpButton();
        if (affordable) dialog.OnSpeedUpButton();   // a second, fast tap
        Host.Run(1);

        Assert.Equal(affordable ? 5 - price : 5, Stored._BillsNo);
        Assert.Equal(affordable, string.IsNullOrEmpty(StoredCage._Dinos[0]._ArenaRebornTime));
        Assert.Equal((!affordable, !affordable), (Cage.ActiveDinos[0].IsInjured, dialog is { IsAlive: true, Visible: true }));
    }

    [WorldFact]
    public void The_offer_goes_when_the_wait_is_over_even_before_it_has_opened()
    {
        TapInjured(seconds: 5);
        Until(() => DialogManager.singleton.NumOpenedDialogs == 0, 7);

        // Raises the press event directly for a dinosaur whose wait is over, so the offer has to
        // go away by itself.
        KroxyParkCageDino.EventInjuredPressed.FastInvoke(Cage.ActiveDinos[0]);
        Host.Run(1);

        Assert.True(DialogManager.singleton.NumOpenedDialogs == 0 && Eye.IsFree && Shared.Gems.RealValue == 5);
    }

    [WorldFact]
    public void No_gem_is_taken_for_a_wait_that_ran_out_while_the_game_was_minimised()
    {
        var dialog = TapInjured(seconds: 600);
        // The clock jumps past the ten-minute wait and a single step follows, so the button is
        // pressed with the offer barely informed.
        Time.Device.Advance(TimeSpan.FromMinutes(11));
        Host.Step();
        dialog.OnSpeedUpButton();
        Host.Run(1);

        Assert.Equal((5, 0), (Shared.Gems.RealValue, DialogManager.singleton.NumOpenedDialogs));
    }

    /// <summary>
    /// The wait is counted from before `Enter`, so a little of it has passed when the dialog opens.
    /// </summary>
    DialogSpeedUp TapInjured(int seconds)
    {
        Shared.Gameplay.GetDino(Raptor)!._ArenaKilledPauseTime = 1200;
        Sample.Cage(Raptor, 3)._Dinos[0]._ArenaRebornTime = UtilTime.SaveTime(TimeManager.Now.AddSeconds(seconds));
        Enter();
        Host.Tap(PointOn(Cage.ActiveDinos[0]));
        return UntilDialog<DialogSpeedUpSaurvale>();
    }
}
