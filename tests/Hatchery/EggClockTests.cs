namespace Kroxy.Tests.Hatchery;

/// <summary>An egg and the services' clock.</summary>
public sealed class EggClockTests : GameTest
{
    [WorldFact]
    public void The_house_shows_an_egg_that_got_ready_while_the_computer_slept()
    {
        var serversClock = Time.Device;
        serversClock.Advance(serversClock.Now.Date.AddDays(1).AddHours(12) - serversClock.Now);   // far from a new day
        var sample = new SamplePark(xp: 0, coins: 0, gems: 0);
        sample.Cage(eDinoID.Dino5, 1);
        string due = DateText.Invariant(serversClock.Now.AddMinutes(10));
        sample.Save._Eggs._Eggs.Add(new() { _EggID = "spotted", _DinoID = "Dino5", _TimeToIncubate = due });
        BootIntoPark(sample);
        var house = Park.Object.GetInChildren<KroxyParkCellObject_Incubator>(includeInactive: true)!;
        Assert.True(house._StateActiveWorking.IsActiveSelf);

        // In sleep the date moves on, and the real seconds stand still.
        var awake = TimeSpan.FromSeconds(Time.Real);
        serversClock.Advance(TimeSpan.FromMinutes(20));
        Time.Device = DeviceClock.StoppedAt(serversClock.GetUtcNow() - awake);
        Time.Device.Advance(awake);

        Until(() => house._StateActiveEggReady.IsActiveSelf, 5);
    }
}
