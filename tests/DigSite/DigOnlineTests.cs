/*
 * Plays digs against running services: once to earn pickaxes from an ad, once to pass stones on to
 * a team. Both tests start from StartDig, which boots into the park and goes on through the map to
 * the dig site. The team test writes its rows straight into the database and reads the result
 * there, while the game reports when it digs again.
 */
namespace Kroxy.Tests.DigSite;

/// <summary>What a dig needs the services for.</summary>
public sealed class DigOnlineTests : GameTest
{
    [WorldFact]
    public void An_ad_refills_the_pickaxes_only_if_it_is_watched_to_its_end()
    {
        StartDig();
        DigSiteContent.Pickaxes.SetValue(0);
        // The skipped ad comes first, so that the 3 pickaxes of the second pass cannot be mistaken
        // for its reward.
        foreach (bool skips in (bool[])[true, false])
        {
            Until(() => AdsManager.IsAdReady());
            Open("ButtonBuyTools", "DialogDigSiteBuyTools");
            Open("ButtonWatchAd", "DialogIntermission");
            if (skips) Tap("DialogIntermission/ButtonSkip");
            Until(() => DialogManager.singleton.NumOpenedDialogs == 0);
            Host.Run(0.5f);
            Assert.Equal((skips ? 0 : 3, true), (DigSiteContent.Pickaxes.Value, Find("ButtonExit").IsActive));
        }
    }

    [WorldFact]
    public void The_team_hears_of_the_stones_while_its_time_runs()
    {
        StartDig();
        Until(() => HerokuSessionManager.HerokuId > 0);
        Server.Database.Run("INSERT INTO teams (id, challenge, name, size, due) VALUES (1, 'week', 'room', 4, $1)",
            TimeManager.Now.AddDays(1));
        Server.Database.Run("INSERT INTO members (team, uid, alias) VALUES (1, $1, 'me')", HerokuSessionManager.HerokuId);
        SaveGame.File._ChallengeRoomID = "room";
        // The third pass lies an hour past the due time, so its 9 must not arrive and the database
        // keeps 7.
        foreach (var (stones, hoursLeft) in ((int, int)[])[(4, 1), (7, 1), (9, -1)])
        {
            Shared.StonesNo.SetValue(stones);
            SaveGame.File._ChallengeDueTime = DateText.Invariant(TimeManager.Now.AddHours(hoursLeft));
            Open("ButtonExit", "DialogDigSiteExit");
            Tap("ButtonDigAgain");
            // The trip must have begun before its arrival is awaited.
            Until(() => KroxyParkFader.Underway is not null);
            UntilArrival();
        }
        Assert.Equal(7, Server.Database.Number("SELECT stones FROM members"));
    }

    void StartDig()
    {
        BootIntoPark(new(xp: 22, coins: 500, gems: 0));
        KroxyParkFader.GoTo(Place.DigSiteSelector);
        KroxyParkFader.GoTo(Place.DigSite);
        UntilIn(Place.DigSite);
    }

    void Open(string button, string dialog)
    {
        Host.Run(0.5f);
        Tap(button);
        UntilDialog(dialog);
    }
}
