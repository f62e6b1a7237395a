/*
 * Asks the server directly, as one player or another, and checks the rules for gifts: one a day
 * from a friend, one in a place, five in a park, and nothing for strangers. Ann owns the park and
 * Bob is her friend from the start. Give, Collect and Lying send the three gift requests, and the
 * number in Err tells why one was turned down, with 0 for success. Time is moved on the device's
 * clock to reach another day.
 */
using Kroxy.Wire;

namespace Kroxy.Tests.Social;

/// <summary>The rules by which the services keep friends' gifts.</summary>
public sealed class GiftTests : OnlineTest
{
    readonly int m_nAnn, m_nBob;

    public GiftTests()
    {
        (m_nAnn, m_nBob) = (Server.AddPlayer(), Server.AddPlayer());
        Befriend(m_nBob);
    }

    [WorldFact]
    public void A_gift_counts_once_whatever_is_repeated_and_there_is_one_a_day()
    {
        Assert.Equal(new("Park1", 0), Give(m_nBob, "Park1"));
        // The second gift of the day is answered with the receipt of the first, so a sender who
        // repeats a request sees success and no second gift appears.
        Assert.Equal(new("Park1", 0), Give(m_nBob, "Park2"));
        Assert.Equal("Park1", Assert.Single(Lying()).Id);

        // Collecting again for the same park succeeds again, in case the first answer was lost;
        // another park, or a sender who gave nothing there, gets 1.
        foreach (int err in (int[])[0, 0]) Assert.Equal(err, Collect(m_nBob, "Park1", "my park"));
        Assert.Equal((1, 1), (Collect(m_nBob, "Park1", "another"), Collect(m_nAnn, "Park1", "my park")));
        Assert.Empty(Lying());

        // Collecting does not free the day: the answer is 0, but nothing new lies in the park.
        Assert.Equal(0, Give(m_nBob, "Park2").Err);
        Assert.Empty(Lying());
        Time.Device.Advance(TimeSpan.FromDays(1));
        Give(m_nBob, "Park2");
        Assert.Equal("Park2", Assert.Single(Lying()).Id);

        // A gift from a day that has yet to come blocks none of today's.
        Time.Device.Shift(TimeSpan.FromDays(365));
        Give(m_nBob, "Park3");
        Time.Device.Shift(TimeSpan.FromDays(-364));
        Give(m_nBob, "Park4");
        Assert.Equal(["Park2", "Park3", "Park4"], Lying().Select(gift => gift.Id));
    }

    /// <summary>An answer that comes late must not bring up an empty park.</summary>
    [WorldFact]
    public void Looking_for_a_place_between_two_parks_finds_none_and_makes_none()
    {
        // Reading the slots must not create the park manager as a side effect, which the second
        // check would show.
        Assert.Empty(KroxyParkGiftsManager.Slots);
        Assert.False(KroxyParkManager.IsSingletonCreated);
    }

    [WorldFact]
    public void A_place_holds_one_gift_and_a_park_five()
    {
        Give(m_nBob, "Park1");
        int other = Befriend(Server.AddPlayer());
        // The place is taken, which gives 4. The refusal does not use up the sender's gift for the
        // day, as the next line shows with Park2.
        Assert.Equal(4, Give(other, "Park1").Err);
        Assert.Equal(0, Give(other, "Park2").Err);
        // A new friend for each place, because one sender could give only one gift today. With
        // Park1 and Park2 this makes five, and the sixth gift gets 3.
        for (int place = 3; place <= 5; place++) Give(Befriend(Server.AddPlayer()), $"Park{place}");
        Assert.Equal(3, Give(Befriend(Server.AddPlayer()), "Park6").Err);
        Assert.Equal(5, Lying().Length);
    }

    [WorldFact]
    public void Strangers_see_no_park_and_leave_nothing_there()
    {
        int eve = Server.AddPlayer();
        // Ann gets a real backup, so that Eve's failure cannot come from there being nothing to
        // fetch.
        Server.Database.Run("INSERT INTO backups VALUES (NULL, $1, '2026-01-01', '', '', 'park', '')", m_nAnn);
        (string Path, object Message)[] messages =
        [
            ("league/getGiftsData", new PlayerId(m_nAnn)), ("main/get_last_backup", new PlayerId(m_nAnn)),
            ("main/get_alias", new PlayerId(m_nAnn)),
            ("league/addGift", new GiftParcel(eve, "", m_nAnn, "Park1")),
            ("league/addGift", new GiftParcel(m_nBob, "", m_nAnn, "Park1")),
            ("league/addGift", new GiftParcel(eve, null, eve, null)),
            ("push/sendMessage", new PushMessage([m_nAnn], "", "", "Hello!")),
            ("push/sendMessage", new PushMessage(null, "", "", "Hello!")),
        ];
        // All of these are asked as Eve, also the gift that names Bob as its sender: what counts
        // is who asks, not who is named in the message.
        foreach (var (path, message) in messages) Assert.Equal("fail", Server.Ask(eve, path, message));
        Assert.Equal("park", Server.Ask<LastBackup>(m_nBob, "main/get_last_backup", new PlayerId(m_nAnn))._Save);
        // Friends as they are, Bob has no backup, and that is answered with "fail" too.
        Assert.Equal("fail", Server.Ask(m_nAnn, "main/get_last_backup", new PlayerId(m_nBob)));
    }

    [WorldFact]
    public void Friends_by_social_account_may_what_friends_may_once_each_has_named_the_other()
    {
        int cy = Server.AddPlayer();
        // The social account id is the player's number as text, so the lists of friends below can
        // be written with player numbers.
        foreach (int player in (int[])[m_nAnn, cy])
            Server.Database.Run("INSERT INTO accounts VALUES ('fb', $1, $2)", $"{player}", player);
        using OtherGame ann = OtherGame.Online(Server, m_nAnn, "Ann"), other = OtherGame.Online(Server, cy, "Cy");
        Name(ann, cy);
        // Ann has named Cy, but Cy has not named Ann yet, and one side alone opens nothing.
        Assert.Equal("fail", Server.Ask(cy, "league/getGiftsData", new PlayerId(m_nAnn)));
        Name(other, m_nAnn);
        Assert.NotEqual("fail", Server.Ask(cy, "league/getGiftsData", new PlayerId(m_nAnn)));
        // An empty list replaces Ann's earlier one, which ends the access at once.
        Name(ann);
        Assert.Equal("fail", Server.Ask(cy, "league/getGiftsData", new PlayerId(m_nAnn)));

        static void Name(OtherGame game, params int[] friends)
        {
            game.Say("getFriends", $"\"fbids\":{Envelope.Write(friends)}");
            // The answer shows that the server has taken in the list; without it the next request
            // could overtake it.
            game.Hear("evGetFriends");
        }
    }

    int Befriend(int player)
    {
        // A friendship is two rows, one for each direction. The player is returned so that a new
        // friend can be made inside another call.
        Server.Database.Run("INSERT INTO friendships VALUES ($1, $2), ($2, $1)", m_nAnn, player);
        return player;
    }

    GiftReceipt Give(int sender, string place) =>
        Server.Ask<GiftReceipt>(sender, "league/addGift", new GiftParcel(sender, null, m_nAnn, place));

    int Collect(int sender, string place, string park) =>
        Server.Ask<CollectedGift>(m_nAnn, "league/collectGift", new GiftClaim(m_nAnn, sender, place, park)).Err;

    ParkGiftRecord[] Lying() => Server.Ask<ParkGifts>(m_nAnn, "league/getGiftsData", new PlayerId(m_nAnn)).Gifts!;
}
