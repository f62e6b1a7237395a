/*
 * Follows a support file from the staff's parcel to the player who uses it. Leave puts a parcel
 * down, and Ask requests the next one while naming the key of the last file that was used. The
 * service repeats a file until its key comes back, so an answer that gets lost costs nothing. The
 * other two tests run the game's own SupportDelivery against the same service.
 */
using Kroxy.Wire;

namespace Kroxy.Tests.Support;

/// <summary>The way of a support file from the services to its player.</summary>
public sealed class SupportFileTests : OnlineTest
{
    [WorldFact]
    public void A_file_goes_to_its_player_alone_parks_first_and_stays_until_it_is_used()
    {
        int ann = Server.AddPlayer(), bob = Server.AddPlayer();
        Assert.Equal("fail", Leave(ann, ann, "forged"));
        Assert.Equal("fail", Leave(0, 4711, "for nobody"));
        // The player added within this call is bob + 1, who is removed in the next step. None of
        // the answers below brings this parcel.
        Assert.Equal("ok", Leave(0, ann, "another's id", restores: Server.AddPlayer()));
        Assert.Equal("ok", Server.Ask(0, "main/remove_player", new PlayerId(bob + 1)));   // so nobody can become that player
        Assert.Equal("ok", Leave(0, ann, "gems"));
        Assert.Equal("ok", Leave(0, ann, "wrong park", hasPark: true));
        // Takes the place of the park left just before: "wrong park" never arrives. The gems were
        // left earlier still, yet the park is handed out ahead of them.
        Assert.Equal("ok", Leave(0, ann, "park", hasPark: true));

        Assert.Equal("fail", Ask(bob, dinoId: ann, last: ""));
        Assert.Equal("", Ask(bob, dinoId: bob, last: ""));
        Assert.Equal("park", FileFor(ann, last: ""));
        Assert.Equal("park", FileFor(ann, last: ""));   // the answer was lost on its way
        // Naming the key confirms the park, and the gems come next. Once their key is named as
        // well nothing is left, not even for a request without a key.
        Assert.Equal("gems", FileFor(ann, last: "key of park"));
        Assert.Equal("", Ask(ann, ann, last: "key of gems"));
        Assert.Equal("", Ask(ann, ann, last: ""));
    }

    [WorldFact]
    public void Gems_that_wait_are_used_after_a_park_that_is_sent_later()
    {
        Boot();
        Server.BePlayer();
        foreach (string file in (string[])["gems", "park"])
        {
            Leave(0, HerokuSessionManager.HerokuId, file, hasPark: file == "park");
            // Waits until the file is stored in the preferences. In the second round the park has
            // to push the waiting gems aside.
            Fetch(file);
        }
        SupportDelivery.Apply();
        // Apply has used the park. The gems were never confirmed, so the service hands them out
        // again.
        Fetch("gems");

        void Fetch(string file)
        {
            SupportDelivery.Fetch();
            Until(() => Preferences.GetString(SupportDelivery.Key).Contains($"key of {file}"));
        }
    }

    [WorldFact]
    public void A_restored_player_is_recognised_from_then_on()
    {
        Boot();
        Server.BePlayer();
        int lost = Server.AddPlayer(), old = HerokuSessionManager.HerokuId;
        Assert.Equal("ok", Leave(0, old, "f", restores: lost));
        SupportDelivery.Fetch();
        Until(() => SupportDelivery.IsWaiting);

        HerokuSessionManager.BecomePlayer(lost);
        Host.Run(1);
        Assert.Equal(lost, HerokuSessionManager.HerokuId);
        Assert.NotEqual("fail", Server.Ask(old, "main/get_save", new PlayerId(lost)));   // the same key as before
        // The sender's key now stands for the restored player, so it no longer opens the save of
        // the number it had before.
        Assert.Equal("fail", Server.Ask(old, "main/get_save", new PlayerId(old)));
    }

    /// <summary>
    /// The key is made from the file's name, so a test can confirm a file by writing "key of" and
    /// that name.
    /// </summary>
    string Leave(int sender, int receiver, string file, bool hasPark = false, int restores = 0) => Server.Ask(sender,
        "console/set_support_file",
        new SupportParcel(HerokuSessionManager.EncodeDinoID(receiver), file, $"key of {file}", restores, hasPark));

    string Ask(int sender, int dinoId, string last) => Server.Ask(
        sender, "console/get_support_file", new SupportParcel(HerokuSessionManager.EncodeDinoID(dinoId), null, last));

    /// <summary>
    /// For answers that must hold a file; the tests check an empty answer through Ask itself.
    /// </summary>
    string? FileFor(int player, string last) => Envelope.Read<SupportParcel>(Ask(player, player, last)).File;
}
