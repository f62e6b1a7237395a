using Microsoft.Data.Sqlite;

namespace Kroxy.Tests.Save;

/// <summary>The whole game on a save, a file or a disk that lets it down.</summary>
public sealed class DamagedStartTests : GameTest
{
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
        if (stumbling == "the save") SaveGame.EventSaveLoaded += _ => Stumble();
        else KroxyParkManager.EventInitAfterCells += _ => Stumble();

        BootIntoPark(bad);

        if (stumbling == "the park") ExpectError("unlucky");
        Assert.Equal(120, Shared.Gems.RealValue);
        Assert.True(Preferences.Has("save_unreadable_1"));
        Until(() => Find("SaveNotices/Restored").IsActive);

        static void Stumble()
        {
            if (SaveGame.File._BillsNo == BadGems) throw new OverflowException("unlucky");
        }
    }

    [WorldTheory]
    [InlineData(4096)]
    [InlineData(int.MaxValue)]
    public void A_store_that_was_cut_short_is_restored_with_the_park_and_the_player(int bytesCut)
    {
        Preferences.Open("anna");
        HerokuSessionManager.HerokuId = Server.AddPlayer();
        Agree(SampleSaves.Grown());
        LocalSave.KeepGoodCopy();
        Preferences.Close();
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
        OnDisk("CREATE TRIGGER full BEFORE INSERT ON preferences BEGIN SELECT raise(ABORT, 'disk is full'); END");

        Preferences.SetInt("late", 7);
        Preferences.Flush();
        Host.Step();
        Assert.True(Find("SaveNotices/CannotSave").IsActive);
        ExpectError("disk is full");

        OnDisk("DROP TRIGGER full");
        UntilHeard(() => !Find("SaveNotices/CannotSave").IsActive);
        Assert.Equal(7L, OnDisk("SELECT value FROM preferences WHERE key = 'late'"));
        Preferences.Close();
    }

    static object? OnDisk(string sql)
    {
        using var database = new SqliteConnection($"Data Source={StoreFile};Pooling=false");
        database.Open();
        return new SqliteCommand(sql, database).ExecuteScalar();
    }
}
