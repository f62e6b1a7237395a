namespace Kroxy.Tests.League;

/// <summary>The end of a season, as the player meets it when the park opens.</summary>
public sealed class SeasonTests : GameTest
{
    [WorldFact]
    public void The_park_opens_with_the_seasons_end_until_its_gems_are_taken()
    {
        Server.BePlayer();
        Server.Database.Run(
            "INSERT INTO season_results (uid, season, score, next_score) VALUES ($1, 10, 320, 276), ($1, 11, 90, 90)",
            HerokuSessionManager.HerokuId);
        var park = SampleSaves.Grown();
        park.Save._SeasonClosed = 5000;   // paid when the computer's clock was far ahead
        BootIntoPark(park);
        UntilDialog<DialogSeasonChanged>();
        TapAndWait("DialogSeasonChanged/Window/Body/ButtonOk");

        // Killed before the gems are taken: they are still there the next time.
        HerokuSessionManager.RestartGame();
        PressPlay();
        UntilDialog<DialogSeasonChanged>();
        int gems = Shared.Gems.RealValue;
        TapAndWait("DialogSeasonChanged/Window/Body/ButtonOk");
        Until(() => Find("DialogSeasonChanged/Window/Body/ButtonCollect").IsActive);
        TapAndWait("DialogSeasonChanged/Window/Body/ButtonCollect");
        Assert.Equal(gems + 27, Stored._BillsNo);

        HerokuSessionManager.RestartGame();
        PressPlay();
        Host.Run(3);
        Assert.False(IsOpen(nameof(DialogSeasonChanged)));
    }
}
