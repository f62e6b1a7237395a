/*
 * Starts the game on saves that throw, hold absurd values or were cut short, and on a disk that
 * refuses to write. The sample park has 120 gems, so the number of gems afterwards tells which
 * save is being played. Faults are planted in the loading events, in the text of the save, or in
 * the SQLite file that the preferences are kept in. That file is only involved in tests that open
 * the profile anna, and those close it again at the end.
 */
using System.Text.RegularExpressions;
using Microsoft.Data.Sqlite;

namespace Kroxy.Tests.Save;

/// <summary>The whole game on a save, a file or a disk that lets it down.</summary>
public sealed class DamagedStartTests : GameTest
{
    /// <summary>
    /// Both match a value with its quotes; AnyText also steps over escaped quotes inside it.
    /// </summary>
    const string AnyText = @"""(\\.|[^""\\])*""", AnyDate = @"""\d+/\d+/\d{4} [^""]*""";
    /// <summary>
    /// Marks the bad save, so that the planted fault strikes only while that one is loaded and the
    /// copy that replaces it gets through.
    /// </summary>
    const int BadGems = 13;

    static string StoreFile => Path.Combine(UserFolder.Profile("anna"), PreferenceFile.Name);

    [WorldTheory]
    [InlineData("the save")]
    [InlineData("the park")]
    public void A_save_that_breaks_the_loading_gives_way_to_the_good_copy(string stumbling)
    {
        SampleSaves.Grown().Store();
        LocalSave.KeepGoodCopy();
        var bad = SampleSaves.Grown();
        bad.Save._BillsNo = BadGems;
        // The first event comes while the save is read, the second when the park's cells already
        // stand, so the way back to the good copy is tried from both depths.
        if (stumbling == "the save") SaveGame.EventSaveLoaded += _ => Stumble();
        else KroxyParkManager.EventInitAfterCells += _ => Stumble();

        BootIntoPark(bad);

        if (stumbling == "the park") ExpectError("unlucky");
        Assert.Equal(120, Shared.Gems.RealValue);
        // The save that failed is put aside under this key and not thrown away.
        Assert.True(Preferences.Has("save_unreadable_1"));
        Until(() => Find("SaveNotices/Restored").IsActive);

        static void Stumble()
        {
            if (SaveGame.File._BillsNo == BadGems) throw new OverflowException("unlucky");
        }
    }

    [WorldFact]
    public void A_park_from_support_that_cannot_be_opened_gives_way_to_the_players_latest()
    {
        BootIntoPark(SampleSaves.Grown());
        // Makes the latest state differ from the sample: 125 gems afterwards mean that the
        // player's own progress came back, not an older copy.
        Shared.Gems.Add(5, 5);
        var bad = SampleSaves.Grown().Save;
        bad._BillsNo = BadGems;
        KroxyParkManager.EventInitAfterCells += _ =>
        {
            if (SaveGame.File._BillsNo == BadGems) throw new OverflowException("unlucky");
        };

        string file = CloudText.Pack(Json.Write(new cSupportFile { _NewSaveFile = Json.Write(bad) }));
        // The file is handed over with its hash, then applied; the bad park is only loaded at
        // PressPlay.
        SupportDelivery.Receive(file, SHA1.Hash(file));
        SupportDelivery.Apply();
        PressPlay();

        ExpectError("unlucky");
        Assert.Equal(125, Shared.Gems.RealValue);
    }

    [WorldFact]
    public void A_fault_that_the_good_copy_shares_costs_no_save_and_the_player_is_told()
    {
        SampleSaves.Grown().Store();
        LocalSave.KeepGoodCopy();
        var newer = SampleSaves.Grown();
        newer.Save._BillsNo = 777;
        KroxyParkManager.EventInitAfterCells += _ =>
        {
            // Saving in the middle of a failing start must not put the half-loaded park over the
            // stored one.
            SaveGame.Save();
            throw new InvalidOperationException("unlucky");
        };

        Agree(newer);
        // Started directly, because the park never opens and there is nothing to wait for but the
        // alert.
        Opening.Game();
        UntilDialog(nameof(NativeAlert));
        Tap("NativeAlert/ButtonOK");
        Until(() => App.WantsToQuit);
        SaveGame.SaveAndUpload();

        // The fault strikes twice, on the newer save and on the good copy. Since both fail, the
        // save is not to blame: it stays in place with its 777 gems, and nothing is put aside.
        Assert.Equal((2, 777), (ExpectError("unlucky"), Stored._BillsNo));
        Assert.False(Preferences.Has("save_unreadable_1"));
    }

    [WorldTheory]
    [InlineData(@"-?\d+", "2147483647")]
    [InlineData(@"-?\d+", "-7")]
    [InlineData(AnyDate, "\"1/1/0001 12:00:00 AM\"")]
    [InlineData(AnyDate, "\"12/31/9999 11:59:59 PM\"")]
    [InlineData(AnyText, "null")]
    [InlineData(AnyText, "\"unheard of\"")]
    [InlineData(@"\{""_Bones"":\{.*?""_BonesCounter"":\d+\}", "null")]
    public void A_park_opens_with_all_its_dinosaurs_whatever_has_become_of_its_values(string value, string damaged)
    {
        // The party level, a festive event and a running power-up fill the save with as many kinds
        // of values as possible before they are spoiled.
        var park = LiveEventsContent.Festive(SampleSaves.Grown(xp: Shared.Gameplay._RavePartyUnlockLevel));
        park.Save.GetPowerupSaveData("Income")._DueDate = UtilTime.SaveTime(TimeManager.Now.AddMinutes(5));
        Agree(park);
        // Replaces each matching value that directly follows a key, so "_CoinsNo":5 becomes
        // "_CoinsNo":-7, while keys and plain list entries stay. _UnderConstructionTime is spared.
        string save = Regex.Replace(LocalSave.SaveText, $"(?<=\":)(?<!_UnderConstructionTime\":){value}", damaged);
        // A pattern that matches nothing would let the test pass without any damage.
        Assert.NotEqual(LocalSave.SaveText, save);
        LocalSave.WriteSave(save);

        BootIntoPark();
        SaveGame.SaveAndUpload();
        Host.Run(3);

        Assert.Equal(Dinosaurs(park.Save), Dinosaurs(SaveGame.File));

        static IEnumerable<string?> Dinosaurs(SaveFile save) =>
            save._Cages.Values.SelectMany(cage => cage._Dinos).Select(dino => dino._ID);
    }

    [WorldTheory]
    [InlineData(4096)]
    [InlineData(int.MaxValue)]
    public void A_store_that_was_cut_short_is_restored_with_the_park_and_the_player(int bytesCut)
    {
        Preferences.Open("anna");
        Server.BePlayer();
        Agree(SampleSaves.Grown());
        LocalSave.KeepGoodCopy();
        // Closing writes everything out and frees the file, which is then shortened from outside.
        Preferences.Close();
        // A cut larger than the file leaves it empty, which is the second case.
        using (var file = File.OpenWrite(StoreFile)) file.SetLength(Math.Max(0, file.Length - bytesCut));

        Preferences.Open("anna");
        Opening.Game();
        PressPlay();

        Assert.Equal((120, 1), (Shared.Gems.RealValue, HerokuSessionManager.HerokuId));
        Until(() => Find("SaveNotices/Restored").IsActive);
        Preferences.Close();
    }

    [WorldFact]
    public void The_player_is_told_for_as_long_as_the_disk_refuses_and_nothing_is_lost_once_it_gives_in()
    {
        Preferences.Open("anna");
        BootIntoPark(SampleSaves.New());
        Find("SaveNotices/Restored").SetActive(true);
        Tap("SaveNotices/Restored");   // which puts away no news that is still to come
        Assert.False(Find("SaveNotices/Restored").IsActive);
        // From here on SQLite itself refuses each insert, so the failure takes the same path as a
        // real write error.
        OnDisk("CREATE TRIGGER full BEFORE INSERT ON preferences BEGIN SELECT raise(ABORT, 'disk is full'); END");

        Preferences.SetInt("late", 7);
        Preferences.Flush();
        Host.Step();
        Assert.True(Find("SaveNotices/CannotSave").IsActive);
        Tap("SaveNotices/CannotSave");
        Host.Step();
        Assert.False(Find("SaveNotices/CannotSave").IsActive);
        // Putting the notice away only hides it for a while; as long as writing fails, it has to
        // return within about a minute.
        Until(() => Find("SaveNotices/CannotSave").IsActive, seconds: 61);
        ExpectError("disk is full");

        OnDisk("DROP TRIGGER full");
        UntilHeard(() => !Find("SaveNotices/CannotSave").IsActive);
        // The value was set while the disk refused, so it must have been kept and written later.
        // SQLite returns whole numbers as long, hence 7L.
        Assert.Equal(7L, OnDisk("SELECT value FROM preferences WHERE key = 'late'"));
        Preferences.Close();
    }

    /// <summary>
    /// Uses a connection of its own, so it sees only what has really reached the file. Without
    /// pooling, disposing it lets go of the file. The result is the first value of the first row,
    /// or null if there is none.
    /// </summary>
    static object? OnDisk(string sql)
    {
        using var database = new SqliteConnection($"Data Source={StoreFile};Pooling=false");
        database.Open();
        return new SqliteCommand(sql, database).ExecuteScalar();
    }
}
