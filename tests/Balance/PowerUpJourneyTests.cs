namespace Kroxy.Tests.Balance;

/// <summary>Power-ups belong to the save, not to the park's screen.</summary>
public sealed class PowerUpJourneyTests : ParkTest
{
    [WorldFact]
    public void They_run_on_screens_that_replace_the_park_and_follow_a_loaded_save()
    {
        EnterPark(new SamplePark(xp: 22, coins: 0, gems: 0));
        var (cheapDigs, income) = (Shared.Gameplay.GetPowerUp(PowerUpSO.eType.DigCost)!, Shared.Gameplay._PowerUP[0]);
        cheapDigs.StartPowerup();

        Travel(Place.Arena);
        Assert.False(Scenes.IsLoaded(KroxyParkManager.SceneName));
        income.StartPowerup();
        Assert.True(cheapDigs.IsBoostActive && income.IsBoostActive);

        SaveGame.singleton.Load();   // the second was begun after the last save
        Assert.True(cheapDigs.IsBoostActive && !income.IsBoostActive);
    }
}
