/*
 * Drives the pier's dialog in the park against a running server and checks what a seat costs, who
 * is shown, and how results arrive. Knock opens the dialog and, unless told otherwise, presses the
 * button. Server.Ask speaks for a player directly, which lets a test dig while the dialog stands
 * open or the game is back in the park. Coins and bones are compared before and after, since
 * nothing may be paid or won twice.
 */
using Kroxy.Wire;

namespace Kroxy.Tests.Multidig;

/// <summary>The pier in the park and its dialog, against the real services: the way into the race and back.</summary>
public sealed class RaceDoorTests : RaceTest
{
    static int Fee => MultidigContent.Fee.Now.Coins;

    [WorldFact]
    public void A_seat_is_paid_for_only_if_there_is_one_and_the_way_back_is_free_while_pickaxes_are_left()
    {
        int coins = Shared.Coins.RealValue;
        KnockInVain("ButtonJoin");
        Assert.Equal((coins, false), (Shared.Coins.RealValue, MultiDigServer.IsSignedToEvent));
        // An answer that lacks most of a seat is refused, and the coin offered for it stays where
        // it is.
        Assert.False(new RaceTicket(Island).TryTake("""{"RoomID":"7"}""", new(Coins: 1)));
        Assert.Equal(coins, Shared.Coins.RealValue);

        Join();
        Assert.Equal((coins - Fee, 1, 0, 20, 6), (Stored._CoinsNo, Stored._MultiDigRoomID, Stored._MultiDigRoomIndex,
            Stored._MultiDigCoinsNo, Stored._MultiDigPiggysNo));
        // Any number other than the 20 of a new seat will do: it must survive both returns.
        SaveGame.File._MultiDigCoinsNo = 3;
        // The sums paid are counted from the start. Four pickaxes left cost nothing beyond the
        // first fee, while none left costs a second one and brings ten.
        foreach (var (left, paid, after) in ((int, int, int)[])[(4, Fee, 4), (0, 2 * Fee, 10)])
        {
            SaveGame.File._MultiDigToolsNo = left;
            GoHome();
            // Failed attempts come before each return, so a fee taken for them would show in the
            // coins below.
            KnockInVain("ButtonResume");
            Knock("ButtonResume");
            UntilIn(Place.Multidig);
            Assert.Equal((coins - paid, 0, 3, after),
                (Stored._CoinsNo, Stored._MultiDigRoomIndex, Stored._MultiDigCoinsNo, Stored._MultiDigToolsNo));
        }
    }

    [WorldFact]
    public void The_door_says_who_digs_there()
    {
        Knock("ButtonJoin", andPress: false);
        Assert.Equal(LocalizationManager.singleton["ID_RACE_NOBODY"], Find($"{Dialog}/Diggers").Get<Text>()!.Value);
        Host.Press(Key.Escape);
        int rival = Server.AddPlayer();
        Server.Ask<RaceSeat>(rival, "multiplayer/PlayerJoin", new RaceTicket(Island).Request("Rex"));
        // The first round looks in from outside and then joins. The second finds the player seated
        // too, and the text still ends with the rival.
        foreach (string button in (string[])["ButtonJoin", "ButtonResume"])   // also for somebody who digs there too
        {
            Until(() => DialogManager.singleton.NumOpenedDialogs == 0);
            Knock(button, andPress: false);
            Assert.EndsWith(" Rex", Find($"{Dialog}/Diggers").Get<Text>()!.Value);
            if (button == "ButtonResume") break;
            Tap($"{Dialog}/{button}");
            UntilIn(Place.Multidig);
            GoHome();
        }
    }

    [WorldFact]
    public void Nobody_pays_for_an_island_whose_last_bone_was_dug_up_while_they_stood_at_the_door()
    {
        Join();
        SaveGame.File._MultiDigToolsNo = 0;
        GoHome();
        Knock("ButtonResume", andPress: false);
        var boneAt = Server.Ask<RoomBones>(1, "multiplayer/GetBoneMap", new RoomQuestion(Arena, 1)).BoneMap;
        foreach (int cell in boneAt.Keys)
        {
            // Digs in the player's own name behind the game's back, so the open dialog still
            // offers a way in.
            Server.Ask(1, "multiplayer/TryMove", new RaceMove(Arena, 1, cell, 0));
            Time.Device.Advance(TimeSpan.FromSeconds(0.5));   // nobody digs any faster
        }
        int coins = Shared.Coins.RealValue;
        // The results come once by the button and once by opening the door again. Neither showing
        // may take coins or add the bones anew.
        for (int showing = 0; showing < 2; showing++)
        {
            if (showing == 0) Tap($"{Dialog}/ButtonResume");
            Until(() => Scenes.Find($"{Dialog}/Player0") is { IsActive: true });
            Assert.Equal((coins, 22), (Shared.Coins.RealValue, BonesInChest));
            Tap($"{Dialog}/ButtonClose");
            Until(() => DialogManager.singleton.NumOpenedDialogs == 0);
            TapAndWait("DoorMultidig/Open");
        }
    }

    [WorldFact]
    public void A_bone_whose_news_was_lost_arrives_once_with_the_results_and_puts_its_finder_first()
    {
        Knock("ButtonJoin", andPress: false);
        // Rex asks while the dialog is open and so gets seat 0. The player joins after him and has
        // seat 1, which the moves below use.
        Server.Ask<RaceSeat>(Server.AddPlayer(), "multiplayer/PlayerJoin", new RaceTicket(Island).Request("Rex"));
        Tap($"{Dialog}/ButtonJoin");
        UntilIn(Place.Multidig);
        GoHome();
        var boneAt = Server.Ask<RoomBones>(1, "multiplayer/GetBoneMap", new RoomQuestion(Arena, 1)).BoneMap;
        int bone = boneAt.Values.First();
        // Digs up one whole bone while the player is back in the park, where no news of it
        // arrives.
        foreach (int cell in boneAt.Keys.Where(cell => boneAt[cell] == bone))
            Server.Ask(1, "multiplayer/TryMove", new RaceMove(Arena, 1, cell, 1));

        Knock("ButtonResume", andPress: false);
        Time.Device.Advance(TimeSpan.FromHours(10.5));
        Host.Step();
        int coins = Shared.Coins.RealValue;
        // Calls the handler directly after the clock has jumped, so the dialog still dates from
        // before the end.
        Only<DialogMultiDig>().OnResumeMulti();
        for (int showing = 0; showing < 2; showing++)
        {
            Until(() => Scenes.Find($"{Dialog}/Player0") is { IsActive: true });
            Assert.Equal((coins, 1), (Shared.Coins.RealValue, BonesInChest));
            // A lower sibling index is higher up in the list: seat 1 has the bone and passes seat
            // 0.
            Assert.True(Find($"{Dialog}/Player1").SiblingIndex < Find($"{Dialog}/Player0").SiblingIndex);
            Tap($"{Dialog}/ButtonClose");
            Until(() => DialogManager.singleton.NumOpenedDialogs == 0);
            TapAndWait("DoorMultidig/Open");
        }
    }

    [WorldFact]
    public void What_comes_up_while_the_seat_is_asked_for_is_answered_before_the_journey()
    {
        Knock("ButtonJoin");
        DialogManager.singleton.ShowDialog(nameof(DialogRateUs));
        Host.Run(4);
        Assert.True(MultiDigServer.IsSignedToEvent);
        // The seat is already taken, yet no journey has begun, because the other dialog is still
        // open.
        Assert.Equal((Place.Park, null), (Places.Current, KroxyParkFader.Underway));
        Host.Press(Key.Escape);
        UntilIn(Place.Multidig);
    }

    [WorldTheory]
    [InlineData(0, DialogMultiDig.eStatus.not_connected)]
    [InlineData(10.5, DialogMultiDig.eStatus.none)]
    [InlineData(12.5, DialogMultiDig.eStatus.no_helicopter)]
    [InlineData(14.5, DialogMultiDig.eStatus.not_connected)]
    public void The_day_goes_from_the_wait_to_the_dig_and_to_its_end(double hours, DialogMultiDig.eStatus found)
    {
        // The status starts at the wait, turns to the open dig and then to its end, and after 14.5
        // hours is back at the wait.
        Time.Device.Advance(TimeSpan.FromHours(hours));
        Host.Run(61);
        TapAndWait("DoorMultidig/Open");
        UntilDialog(Dialog);
        Until(() => Scenes.Find($"{Dialog}/{found}") is { IsActive: true });

        // The times that the pier has asked for are also those of the reminders.
        SaveGame.File._NotificationsEnabled = true;
        App.Pause(true);
        // A reminder is booked in all cases but the one in which the dig is open.
        Assert.Equal(found != DialogMultiDig.eStatus.none,
            ReminderTray.Booked.Any(reminder => reminder.Channel == NotificationsManager.RaceChannel));
    }

    /// <summary>Tries a server that refuses, one that is silent, and leaving while it thinks.</summary>
    void KnockInVain(string button)
    {
        var (patience, timeout) = (Host.Patience, NetTransporterNew.Timeout);
        // Limits the trouble to the request for a seat, so that the dialog can still load the
        // rest.
        Server.Trial.Only = "PlayerJoin";
        // The second round also sets Fail back to false, which is why the line that restores the
        // others does not name it.
        foreach (bool silent in (bool[])[false, true])
        {
            (Server.Trial.Fail, Server.Trial.Silent, Host.Patience) = (!silent, silent, silent ? TimeSpan.Zero : patience);
            // A silent server is given up after a second, which keeps the wait for the dialog to
            // close short.
            if (silent) NetTransporterNew.Timeout = TimeSpan.FromSeconds(1);
            Knock(button);
            Until(() => DialogManager.singleton.NumOpenedDialogs == 0);
        }
        (Server.Trial.Silent, Server.Trial.Only, Host.Patience, NetTransporterNew.Timeout) = (false, null, patience, timeout);
        Knock(button);
        // Long enough to have asked, and then the dialog is closed. An answer that still comes
        // must not start the journey.
        Host.Run(0.4f);
        Tap($"{Dialog}/ButtonClose");
        Until(() => DialogManager.singleton.NumOpenedDialogs == 0);
        Assert.Equal(Place.Park, Places.Current);
    }
}
