/*
 * Covers starts and sessions in which something outside the park fails: a game that cannot open, a
 * log that cannot be written and an account that the server no longer knows. The tests cause the
 * damage themselves, then check what the player sees or that play goes on.
 */
using Kroxy.Tests;

[assembly: ChangingLabel("NativeAlert/.*/Title", "ID_STUCK_OPEN_TITLE|ID_SAVE_UNOPENED_TITLE")]
[assembly: ChangingLabel("NativeAlert/.*/Message", "ID_STUCK_(OPEN|FULL|LOCKED)|ID_SAVE_UNOPENED",
    "C:\\\u200bUsers\\\u200bWolfgang\\\u200bAppData\\\u200bLocal\\\u200bKroxyPark\\\u200bprofiles\\\u200bdefault")]

namespace Kroxy.Tests.Startup;

/// <summary>What a player learns when something beside the park is damaged, or the park cannot even be opened.</summary>
public sealed class StuckTests : GameTest
{
    [WorldFact]
    public void A_box_says_why_there_is_no_game_and_ends_with_it()
    {
        StuckScene.Show("THE GATE IS STUCK", "The disk is full.");
        Until(() => Find("NativeAlert/ButtonOK") is { IsActive: true });
        Host.Run(1);
        Tap("NativeAlert/ButtonOK");
        Until(() => App.WantsToQuit);
    }

    [WorldFact]
    public void A_game_whose_log_cannot_be_written_plays_without_one()
    {
        // A directory already bears the name of the log file, so opening it for writing must fail.
        // Neither Open nor Info may throw.
        string inTheWay = Directory.CreateDirectory(Path.Combine(UserFolder.Root, "game.log")).FullName;
        LogFile.Open(inTheWay);
        Log.Info("StuckTests -> nobody writes this down");
        Assert.Empty(Directory.GetFileSystemEntries(inTheWay));
    }

    [WorldTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_player_whom_the_services_have_lost_is_told_why_the_friends_are_gone_if_there_were_any(bool hadFriends)
    {
        Server.BePlayer();
        if (hadFriends) Server.AddFriend(HerokuSessionManager.HerokuId, Server.AddPlayer());
        BootIntoPark(SampleSaves.Grown());
        // The comparison with zero binds first, so this reads (Count > 0) == hadFriends.
        Until(() => HerokuFriends.IsOnline && HerokuFriends.Friends.Count > 0 == hadFriends);
        int lost = HerokuSessionManager.HerokuId;
        // With its row gone, the player gets a new id after the restart, which is how the loss is
        // recognised below.
        Server.Database.Run("DELETE FROM players");
        Server.Stop();
        Host.Run(1);
        Server.Start();
        Until(() => HerokuSessionManager.HerokuId is var id && id > 0 && id != lost);
        if (!hadFriends)
        {
            // Gives the notice twelve seconds in which it could wrongly appear.
            Host.Run(12);
            Assert.False(Find("SaveNotices/FriendsAway").IsActive);
            return;
        }
        Until(() => Find("SaveNotices/FriendsAway").IsActive);
        Tap("FriendsAway/ButtonPutAway");
        Until(() => !Find("SaveNotices/FriendsAway").IsActive, seconds: 1);
    }
}
