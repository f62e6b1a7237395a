/*
 * Checks the banner that tells of friends, challenges and the connection, and the rules for when
 * it may be seen. News waits in a queue, while a challenge is kept in static fields of
 * HerokuFriends, which Challenge fills before it raises the event. A challenge can be accepted
 * only in the open park; elsewhere it is announced briefly and comes back with its button when the
 * park is free. Many checks depend on how much time has passed in view, so the lengths of the runs
 * matter.
 */
namespace Kroxy.Tests.UI;

using BannerType = KroxyTopPanelFriendStatus.BannerType;

/// <summary>News of friends and of the connection, above every screen.</summary>
public sealed class FriendBannerTests : HudTest
{
    static KroxyTopPanelFriendStatus Banner => Scenes.FindAll<KroxyTopPanelFriendStatus>()[0];

    [WorldFact]
    public void News_comes_in_turn_and_of_each_friend_only_the_latest()
    {
        Open();
        Banner.ShowBanner(71, "Ada", BannerType.Online);
        Banner.ShowBanner(72, "Bob", BannerType.Busy);
        Banner.ShowBanner(0, "Nobody", BannerType.Online);
        // The braces would upset the text if the name were used as part of a format string.
        Banner.ShowBanner(73, "{Cy}", BannerType.Visitor);
        Banner.ShowBanner(71, "Ada", BannerType.Offline);
        Banner.ShowBanner(74, "Ada", BannerType.Visitor);   // a namesake
        List<string> told = [];
        // The condition is never met, so the label is sampled for the full 20 seconds.
        Host.RunUntil(() =>
        {
            if (Banner._Root.Object.GetInChildren<Text>() is { IsShown: true } label) told.Add(label.Value);
            return false;
        }, 20);
        // Five calls with a real friend leave three pieces of news. Being busy is not told, and
        // the later call for friend 71 replaces the first and takes its place behind the visitor.
        // Friend 74 has the same name but another number, so both are told.
        Assert.Collection(told.Distinct(),
            news => Assert.StartsWith("{Cy} is strolling", news),
            news => Assert.StartsWith("Ada has called", news),
            news => Assert.StartsWith("Ada is strolling", news));
        Assert.False(Shows("Banner"));
    }

    [WorldFact]
    public void A_challenge_is_accepted_once_and_only_in_the_park()
    {
        Open(park => park.Save._ArenaTutorialShowed = true);
        List<int> challenged = [];
        HerokuSessionManager.EventChallengeFriend += challenged.Add;
        Challenge();
        // Clearing the number and announcing the new list is how a challenge is withdrawn.
        HerokuFriends.m_nChallengedFriendId = 0;
        HerokuFriends.EventOnlineFriendsListUpdated.FastInvoke();
        Host.Run(0.5f);
        Assert.False(Shows("ButtonFight"), "The friend has withdrawn.");

        Challenge();
        Tap("ButtonFight");
        // The second tap must not send the challenge again.
        Tap("ButtonFight");
        Assert.Equal([71], challenged);
        DialogManager.singleton.HideDialog(nameof(DialogNoInternetConnection));   // for the battle, there are no services here
        Assert.Equal(Shared.Gameplay.GetDino(eDinoID.Dino5)!.GetBattleValue(2, false, 0, 0, 0, 0), Banner.GetMaxPower());

        Travel(Place.Arena);
        Challenge();
        Assert.Equal((true, false), (Shows("Banner/Battle"), Shows("ButtonFight")));
        Host.Run(6);
        Assert.False(Shows("Banner"), "What cannot be answered here is soon out of the way.");

        // No new call is made here: the number set by the last one is still there, and the park
        // offers the button again.
        Travel(Place.Park);
        Host.Run(0.5f);
        Assert.True(Shows("ButtonFight"), "The friend still waits.");
    }

    [WorldFact]
    public void A_call_is_told_once_where_it_cannot_be_answered_and_has_its_time_in_the_open_park()
    {
        // The call comes before the park is open, so it has to be kept until then.
        Challenge();
        Open();
        Assert.True(Shows("ButtonFight"), "It came before the park did.");

        Credits(shown: true);
        Challenge();
        Assert.Equal((true, false), (Shows("Banner/Battle"), Shows("ButtonFight")));
        Host.Run(30);
        Assert.False(Shows("Banner"));
        Credits(shown: false);
        Assert.True(Shows("ButtonFight"));

        // Only time in view counts. About 9 seconds pass before the dialog and 9 after it with the
        // button still there, and 4 more use the time up; the 30 behind the dialog would have
        // ended it long before.
        Host.Run(8);
        Credits(shown: true);
        Assert.False(Shows("Banner"), "It would lie on the dialog's title.");
        Host.Run(30);
        Credits(shown: false);
        Host.Run(8);
        Assert.True(Shows("ButtonFight"), "What it stood behind the dialog does not count.");
        Host.Run(4);
        Assert.False(Shows("Banner"));
        Credits(shown: true);
        Credits(shown: false);
        Assert.False(Shows("Banner"), "It has had its time.");

        // A new call gets time of its own, even though the last one was used up.
        Travel(Place.Incubator);
        Challenge();
        Assert.Equal((true, false), (Shows("Banner/Battle"), Shows("ButtonFight")));
        Travel(Place.Park);
        Host.Run(1);
        Assert.True(Shows("ButtonFight"));

        // A dialog that nothing but its own button closes.
        void Credits(bool shown)
        {
            if (shown) DialogManager.singleton.ShowDialog<DialogCredits>();
            else DialogManager.singleton.HideDialog(nameof(DialogCredits));
            Host.Run(1);
        }
    }

    [WorldFact]
    public void A_call_that_comes_as_the_park_goes_does_not_bring_up_another()
    {
        Open();
        Component.Destroy(KroxyParkManager.singleton.Object);
        // The step lets the destruction take effect, so the call arrives when there is no park
        // manager.
        Host.Step();
        Challenge();
        Assert.False(KroxyParkManager.IsSingletonCreated);
    }

    [WorldFact]
    public void A_lost_connection_is_told_once_and_leaves_a_sign_until_it_is_back()
    {
        Open();
        Banner.EvConnectionStatus(false);
        Host.Run(1);
        Assert.True(Shows("Banner/NoInternet") && Shows("FriendBanner/Offline"));
        Time.Scale = 0;   // the mentor speaks
        // The message has to leave even though game time stands still.
        Host.Run(10);
        Assert.False(Shows("Banner"), "It would cover the counters all the while.");
        // News that arrives while time stands is held back and shown once time runs again.
        Banner.ShowBanner(71, "Ada", BannerType.Visitor);
        Host.Run(10);
        Time.Scale = 1;
        Host.Run(1);
        Assert.True(Shows("Banner/Visitor"), "It would pass unseen.");
        Travel(Place.PhotoBooth);   // it has no settings button
        Host.Run(1);
        Assert.Equal((false, true), (Shows("Banner"), Shows("FriendBanner/Offline")));
        Banner.EvConnectionStatus(true);
        Assert.False(Shows("FriendBanner/Offline"));
    }

    /// <summary>
    /// The fields are set before the event because they outlast it: later steps in the tests count
    /// on the number staying at 71.
    /// </summary>
    void Challenge()
    {
        HerokuFriends.m_nChallengedFriendId = 71;
        HerokuFriends.m_pChallengedFriendInfo = new() { _HerokuID = 71, _HerokuAlias = "Ada" };
        HerokuFriends.EventChallengeReceived.FastInvoke(HerokuFriends.m_pChallengedFriendInfo);
        Host.Run(0.5f);
    }
}
