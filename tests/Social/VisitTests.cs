/*
 * Plays visits between a booted game and a second player who is connected to the same test server,
 * and checks what is shown, what is saved and how gifts arrive. The constructor makes the two
 * friends and waits for the friend to be online, so each test starts at home in the own park. A
 * test puts the friend's park into the database with Store before it calls Visit, because the
 * visit loads what is there at that time. Gifts are written by Leave or sent by the friend, and
 * the game looks for them when the friend's visit ends or the connection returns.
 */
using Kroxy.Wire;

namespace Kroxy.Tests.Social;

/// <summary>Visits to a friend's park, and the gifts that are left there.</summary>
public sealed class VisitTests : GameTest
{
    readonly OtherGame m_pBob;
    readonly int m_nBob;

    /// <summary>
    /// The own game has to be online before the friend joins. The friendship is entered on the
    /// server and in the session manager, and the last wait ensures that the friend's presence has
    /// reached the game before a test relies on it.
    /// </summary>
    public VisitTests()
    {
        BootIntoPark(SampleSaves.Grown());
        UntilHeard(() => HerokuFriends.IsOnline);
        m_nBob = Server.AddPlayer();
        m_pBob = OtherGame.Online(Server, m_nBob, "{Bob}");
        Server.AddFriend(m_nBob, HerokuSessionManager.HerokuId);
        HerokuSessionManager.AddHerokuFriend(m_nBob);
        UntilHeard(() => HerokuFriends.IsFriendOnline(m_nBob));
    }

    static string OwnSave => Preferences.GetString(LocalSave.SaveKey);

    [WorldFact]
    public void A_visit_shows_the_friends_park_and_writes_nothing_of_the_own()
    {
        // The friend's park has 40 cages and the own has 8, so the cage count tells which of the
        // two is in place.
        Store(CloudText.Pack(Json.Write(SampleSaves.Huge().Save)));
        // Copied before the visit, so that a change to the save's own list cannot change the
        // expected value too.
        var seen = SaveGame.File._OpenAtVisit.ToArray();
        Visit();
        // Read after the arrival, so a save that is made on the way does not count. From here to
        // the button home the stored text has to stay the same.
        string stored = OwnSave;
        foreach (var booth in Park.GetAllCells().OfType<KroxyParkCell_FoodBooth>()) Eye.MoveToParkCellNow(booth.ParkPosition);
        Host.Run(5);
        Assert.Equal("""{"state":1}""", m_pBob.Hear("evParkVisited"));
        Assert.Equal("{Bob}", Find("ScreenSpectatorPark/Head/Name").Get<Text>()!.Value);
        Assert.False(Find("Garage/Vehicle/Go").IsActiveSelf);   // nobody drives off in a friend's car
        Assert.Equal(40, Park.NumCages);

        // Changes a value and asks for a save in the friend's park. If saving went through during
        // a visit, the stored text would differ on the next line.
        Shared.Coins.Add(5, 5);
        SaveGame.SaveAndUpload();
        Assert.Equal(stored, OwnSave);

        Tap("ScreenSpectatorPark/ButtonBack");
        Until(() => IsInPark);
        Assert.Equal("""{"state":2}""", m_pBob.Hear("evParkVisited"));
        Assert.True(Find("Garage/Vehicle/Go").IsActiveSelf);
        // The way home ends in front of the multiplayer arena. Single also demands that just one
        // is loaded, so a leftover from the friend's park would fail here.
        Assert.Equal(Scenes.FindAll<KroxyParkCellObject_ArenaMultiplayer>().Single().Cell.ParkPosition, Eye.ParkPosition);
        Assert.Equal((8, 24_500), (SaveGame.File._Cages.Count(cage => cage.Value._Ready), Shared.Coins.RealValue));
        Assert.Equal(seen, SaveGame.File._OpenAtVisit);
    }

    /// <summary>
    /// Each case fails for another reason: "huge" puts 20 &lt;&lt; 20 = 20,971,520 blanks before
    /// the JSON, "cut" loses the last 400 characters of the packed text, "invented" is well formed
    /// but has a level of 2,000,000, and "missing" has no row at all. They must all end in the same
    /// dialog, in the own park.
    /// </summary>
    [WorldTheory]
    [InlineData("huge")]
    [InlineData("cut")]
    [InlineData("invented")]
    [InlineData("missing")]
    public void A_park_that_cannot_be_shown_is_refused_with_a_word(string save)
    {
        var park = SampleSaves.Grown().Save;
        if (save == "invented") park._Cages["Dino2"]._Dinos[0]._Level = 2_000_000;
        string packed = CloudText.Pack(save == "huge" ? new string(' ', 20 << 20) + Json.Write(park) : Json.Write(park));
        if (save != "missing") Store(save == "cut" ? packed[..^400] : packed);
        // Raises the button's event without Visit, which would wait for the friend's scene and so
        // never get to the refusal.
        DialogFriendlyBattle.EventButtonVisitFriendPressed.FastInvoke(m_nBob, "{Bob}");
        Until(() => DialogManager.singleton.IsDialogVisible("DialogMentor"));
        Assert.True(IsInPark && !KroxySpectatorManager.SpectatorMode);
    }

    /// <summary>A gift could otherwise be left on a place that the friend's park lacks.</summary>
    [WorldFact]
    public void A_friends_park_has_only_what_the_friend_has_reached()
    {
        Store(CloudText.Pack(Json.Write(SampleSaves.Grown().Save)));
        // Raised after the friend's save is written, so the own player is ahead of the friend. A
        // park built by the own experience could then show a rave party.
        Shared.XP.Add(10, 10);
        Visit();
        Assert.Empty(Park.GetAllCells().OfType<KroxyParkCell_RaveParty>());
        // With notifications off, the empty tray below would prove nothing. The pause gives the
        // game its occasion to book reminders.
        SaveGame.File._NotificationsEnabled = true;
        App.Pause(true);
        Assert.Empty(ReminderTray.Booked);   // the friend's training is not the player's
    }

    [WorldFact]
    public void A_friend_who_has_yet_to_find_friends_gets_no_gift()
    {
        var park = SampleSaves.Grown().Save;
        // The two values lie on either side of the threshold: with 17 the gift stays hidden, with
        // 18 it shows. The second round also needs the newly stored save, not the one from the
        // first.
        foreach (var (xp, hasGift) in (ReadOnlySpan<(int, bool)>)[(17, false), (18, true)])
        {
            park._XPNum = xp;
            Store(CloudText.Pack(Json.Write(park)));
            Visit();
            Host.Run(1);
            Assert.Equal(hasGift, Find("ScreenSpectatorPark/Gift").IsActiveSelf);
            Tap("ScreenSpectatorPark/ButtonBack");
            Until(() => IsInPark);
        }
    }

    [WorldFact]
    public void Without_a_connection_no_friend_is_said_to_have_no_park()
    {
        Server.Stop();
        KroxySpectatorManager.Visit(m_nBob, "{Bob}");   // before the game has noticed
        // The fetch is under way although the server is gone, so the failure reaches the game
        // later, as a lost request. It must be reported as a missing connection, and the flag must
        // be down by then.
        Assert.True(KroxySpectatorManager.IsFetching);
        Until(() => DialogManager.singleton.IsDialogVisible("DialogNoInternetConnection"));
        Assert.False(KroxySpectatorManager.IsFetching);
    }

    [WorldFact]
    public void Whoever_goes_elsewhere_meanwhile_has_called_the_visit_off()
    {
        KroxySpectatorManager.Visit(m_nBob, "{Bob}");
        Assert.True(KroxyParkFader.GoTo(Place.DigSiteSelector));
        UntilHeard(() => KroxyParkFader.Underway is null);
        // Raised by hand, so that a failed answer surely comes after the player has left. A visit
        // that still listened would open a dialog at the dig sites.
        SpectatorSave.EventLoadFriendSaveCompleted.FastInvoke(false);
        Host.Run(3);
        Assert.Equal((Place.DigSiteSelector, false), (Places.Current, DialogManager.IsAnyOpen));
    }

    [WorldFact]
    public void A_park_that_comes_late_does_not_pass_for_the_one_that_was_asked_for_since()
    {
        List<bool> answers = [];
        SpectatorSave.EventLoadFriendSaveCompleted += answers.Add;
        Store(CloudText.Pack(Json.Write(SampleSaves.Grown().Save)));
        SpectatorSave.LoadFriendSave(m_nBob);
        // The first request would be answered with true, the second with false. A single false
        // therefore shows that the answer for the earlier friend was dropped.
        SpectatorSave.LoadFriendSave(Server.AddPlayer());   // who has none to show
        // The request's object is gone from the scenes once nothing is being fetched, so no
        // further answer can follow.
        UntilHeard(() => Scenes.Find("Transporter get_last_backup") is null);
        Assert.Equal([false], answers);
    }

    [WorldFact]
    public void A_channel_that_comes_back_during_a_visit_logs_in_on_the_way_home()
    {
        Store(CloudText.Pack(Json.Write(SampleSaves.Huge().Save)));
        Visit();
        Server.Stop();
        UntilHeard(() => !HerokuSocketClient.IsConnected);
        Server.Start();
        UntilHeard(() => HerokuSocketClient.IsConnected);
        // Gives a login the time to happen, since the channel is already connected. It has to wait
        // until the player is home again.
        Host.Run(1);
        Assert.False(HerokuFriends.IsOnline);
        Tap("ScreenSpectatorPark/ButtonBack");
        UntilHeard(() => IsInPark && HerokuFriends.IsOnline);
    }

    [WorldFact]
    public void A_friends_push_message_appears_outside_the_window()
    {
        var device = (QuietDevice)Device.Current;
        NotificationsManager.singleton.IsEnabled = true;
        string known = HerokuSessionManager.PlayerGUID;   // to every friend, with the park
        // Friends get to know the player's GUID, so the push token must be a different value. The
        // wait also ensures that the token is registered before the message is sent.
        Until(() => Server.Database.Number("SELECT count(*) FROM push_tokens WHERE token <> $1", known) == 1);
        Server.Ask(m_nBob, "push/sendMessage", new PushMessage([HerokuSessionManager.HerokuId], "", "", "A gift!"));
        UntilHeard(() => device.Notices.Count > 0);
        Assert.Equal(("", "A gift!"), device.Notices[0]);
    }

    [WorldFact]
    public void A_restart_in_a_friends_park_comes_back_to_the_own()
    {
        Store(CloudText.Pack(Json.Write(SampleSaves.Huge().Save)));
        Visit();
        string own = OwnSave;
        HerokuSessionManager.RestartGame();
        // Asks for a save while the restart has only just been ordered. The friend's park must not
        // be written over the own one at this point either.
        SaveGame.SaveAndUpload();
        Assert.Equal(own, OwnSave);
        PressPlay();
        SpectatorSave.LoadFriendSave(m_nBob);   // an answer that nobody has waited for since
        // The friend's save does arrive, but no visit belongs to it. The 8 cages below show that
        // the own park stays in place.
        UntilHeard(() => SpectatorSave.File is not null);
        Host.Run(2);
        Assert.Equal((8, false), (Park.NumCages, KroxySpectatorManager.SpectatorMode));
    }

    [WorldFact]
    public void A_gift_is_found_at_home_and_paid_once_even_if_the_answer_was_lost()
    {
        int me = HerokuSessionManager.HerokuId;
        Server.Ask(m_nBob, "league/addGift", new GiftParcel(m_nBob, null, me, "ParkEntranceGift"));
        Host.Run(10);
        // State 2 is what a game sends when its player leaves a park, and it makes this game look
        // for new gifts.
        m_pBob.Say("visitPark", $"\"fuid\":{me},\"state\":2");
        UntilHeard(() => Scenes.Find("MarkerGift/Look") is { IsActive: true });

        // The game is told to end between the question and the answer.
        Server.Database.Run("UPDATE gifts SET collector = $1", HerokuSessionManager.PlayerGUID);
        // Together with the collector in the database this is the state in between: the server has
        // given the gift to this player, while the preference still lists it as asked for, by
        // sender and place.
        Preferences.SetString("GIFTS_ASKED", $"{m_nBob} ParkEntranceGift");
        HerokuSessionManager.RestartGame();
        PressPlay();
        Until(() => Scenes.Find("EntranceGift/ParkGift (copy)") is not null);

        // The sum of coins and gems, because the reward may be either.
        int wealth = Wealth;
        Tap("EntranceGift/ParkGift (copy)/Box");
        Until(() => DialogManager.singleton.IsDialogVisible("DialogParkGiftReward"));
        Assert.True(Wealth > wealth);
        // When the dialog shows, the reward is already saved and the question struck off. Ending
        // the game now would neither lose the gift nor pay it twice.
        Assert.Equal((Shared.Coins.RealValue, Shared.Gems.RealValue, ""),
            (Stored._CoinsNo, Stored._BillsNo, Preferences.GetString("GIFTS_ASKED")));
        Until(() => Scenes.Find("EntranceGift/ParkGift (copy)") is null);
    }

    /// <summary>The friend's game has finished the home already, and may know a dance floor or a booth that is still to come.</summary>
    [WorldFact]
    public void A_gift_waits_for_its_place_unless_no_park_can_have_that()
    {
        var site = Assert.Single(Park.GetCagesUnderConstruction());
        string home = $"{site.DinoData._ID}GiftLeft", booth = Park._SpecialCagesSettings[1]!._CageSpecialTemplate!.Name;
        string[] possible = [home, "ParkCellRavePartyGift", $"{booth}{booth}Gift"];
        // Leaves five gifts: three whose places can still come and two for places that no park can
        // have. The wait below is for those two to be collected, and the other three must remain
        // on the server in their order.
        foreach (string place in (string[])[.. possible, $"{site.DinoData._ID}Gift", "Nowhere"]) Leave(place);
        m_pBob.Say("visitPark", $"\"fuid\":{HerokuSessionManager.HerokuId},\"state\":2");
        UntilHeard(() => Server.Database.Number("SELECT count(*) FROM gifts WHERE collector <> ''") == 2);
        Assert.Equal(possible, Server.Ask<ParkGifts>(
            m_nBob, "league/getGiftsData", new PlayerId(HerokuSessionManager.HerokuId)).Gifts!.Select(gift => gift.Id));

        Eye.MoveToParkCellNow(site.ParkPosition);
        Host.Run(1);
        // Finishes the home at once. Its gift now has a place and appears alone, while those for
        // the dance floor and the booth go on waiting.
        site.OnButtonSpeedUpPressed();
        UntilHeard(() => Gifts.Length > 0);
        Assert.Equal(home, Assert.Single(Gifts).ID);
    }

    [WorldFact]
    public void A_gift_that_nobody_could_tell_of_is_found_when_the_line_is_back()
    {
        Leave("ParkEntranceGift");
        // The gift went straight into the database and no message tells of it. The game has to ask
        // by itself once it is connected again.
        Server.Stop();
        UntilHeard(() => !HerokuSocketClient.IsConnected);
        Host.Run(10);
        Server.Start();
        UntilHeard(() => Scenes.Find("MarkerGift/Look") is { IsActive: true });
    }

    [WorldFact]
    public void Gifts_that_are_tapped_together_open_one_after_the_other()
    {
        Leave("ParkEntranceGift");
        Leave("ParkGarageGift");
        m_pBob.Say("visitPark", $"\"fuid\":{HerokuSessionManager.HerokuId},\"state\":2");
        UntilHeard(() => Gifts.Length == 2);
        // The loop runs over one array that was made before the first press, so slots that change
        // meanwhile do not disturb it. One gift must still be there when the first reward shows.
        foreach (var gift in Gifts) ParkGift.EventPressed.FastInvoke(gift);
        Until(() => DialogManager.singleton.IsDialogVisible("DialogParkGiftReward"));
        Assert.Single(Gifts);
    }

    /// <summary>
    /// OfType leaves out the empty slots, whose gift is null.
    /// </summary>
    static ParkGift[] Gifts => [.. KroxyParkGiftsManager.Slots.Select(slot => slot.Gift).OfType<ParkGift>()];

    static int Wealth => Shared.Coins.RealValue + Shared.Gems.RealValue;

    /// <summary>
    /// Adds a row and replaces none. Rows for the same friend share one date, so a second Store
    /// counts only if the later row is the one that is fetched.
    /// </summary>
    void Store(string save) =>
        Server.Database.Run("INSERT INTO backups VALUES (NULL, $1, '2026-01-01', '', '', $2, '')", m_nBob, save);

    /// <summary>
    /// Bypasses the server's requests, so no game hears of the gift until something makes it ask.
    /// </summary>
    void Leave(string place) => Server.Database.Run(
        "INSERT INTO gifts (uid, place, sender) VALUES ($1, $2, $3)", HerokuSessionManager.HerokuId, place, m_nBob);

    /// <summary>
    /// The scene is loaded before the journey ends, so both are waited for. Use it for visits that
    /// succeed; a refused one would never fulfil the condition.
    /// </summary>
    void Visit()
    {
        DialogFriendlyBattle.EventButtonVisitFriendPressed.FastInvoke(m_nBob, "{Bob}");
        Until(() => Scenes.IsLoaded(Place.SpectatorPark.SceneName) && KroxyParkFader.Underway is null);
    }
}
