/*
 * Checks for both mines that digging again from the pause dialog leaves the counters for ads,
 * games and trash events as they were set.
 */
namespace Kroxy.Tests.Superminer;

public sealed class FreeDoorTests : SuperminerTest
{
    [WorldTheory]
    [InlineData(Place.Superminer)]
    [InlineData(Place.Superdrill)]
    public void Another_free_dig_counts_for_nothing_that_goes_by_digs(Place mine)
    {
        Enter(mine);
        var ads = Economy.One<AdsSettingsSO>();
        (ads.NumAdsToWatch, ads.NumGamesToPlay, SaveGame.File._GamesNoCounter, SaveGame.File._NextTrashEvent) = (0, 9, 7, 5);
        int digs = 0;
        MineDig.EventInitCompleted.Listen(Dig, _ => digs++);
        for (int again = 0; again < 3; again++)
        {
            TapAndWait("ButtonCrate");
            Host.Run(1);
            Tap("DialogDungeonPause/ButtonDigAgain");
            // Waits for the new dig of this round, as steering earlier would still reach the old
            // one.
            Until(() => digs > again);
            Steer("R");
        }
        Assert.Equal((9, 7, 5), (ads.NumGamesToPlay, SaveGame.File._GamesNoCounter, SaveGame.File._NextTrashEvent));
    }
}
