/*
 * Boots the whole game, travels to the dig and spends ten shovels while their holes are still
 * being dug, then answers the refill offer with an ad. A watched ad must bring ten shovels without
 * ending the dig; a skipped one must leave the offer open, with the dig completed once and no
 * summary shown.
 */
namespace Kroxy.Tests.Dungeon;

/// <summary>Ads need the whole game, with its services.</summary>
public sealed class DungeonAdTests : GameTest
{
    [WorldTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_watched_ad_refills_and_after_a_skipped_one_the_offer_stands_even_while_a_hole_is_being_dug(bool watched)
    {
        BootIntoPark(new SamplePark(xp: 20, coins: 0, gems: 0) { Save = { _DungeonTutorialShowed = true } });
        Economy.Named<MineStageSettings>("mine_meadow")._CellsSettings = [new() { _Type = MineCellType.SAND }];
        foreach (var place in (Place[])[Place.DigSiteSelector, Place.SpecialDigSite])
        {
            Assert.True(KroxyParkFader.GoTo(place));
            UntilArrival();
        }
        Until(() => AdsManager.IsAdReady());
        var dig = Find("Dungeon").Get<DungeonManager>()!;
        int ends = 0;
        MineDig.EventDungeonCompleted.Listen(dig, _ => ends++);
        foreach (var cell in dig._Grid.Cells.Take(10).ToList())
        {
            // Slow digging keeps the holes unfinished while the offer and the ad are handled.
            cell._TimeDigging = 12;
            Host.Tap(Screen.PointOf(cell.Object));
        }

        string[] buttons = ["ButtonBuyMore", "ButtonWatchAd", "ButtonSkip"];
        // Two taps for a watched ad; the skipped one adds the third button.
        foreach (string button in buttons[..(watched ? 2 : 3)])
        {
            Host.Run(2);
            Tap(button);
        }
        Host.Run(18);
        Assert.Equal(watched ? (10, 0, false) : (0, 1, true),
            (dig._Toolbox.NumToolsShovels, ends, Find("ButtonBuyMore").IsActive));
        Assert.False(dig._Grid.IsDigging || IsOpen(nameof(DialogMineSummary)));
    }
}
