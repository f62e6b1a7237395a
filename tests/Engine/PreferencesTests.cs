/*
 * Runs the preferences against real files in a temporary folder that each test gets for itself.
 * The constructor points `UserFolder.Root` there before anything is opened, and `Dispose` removes
 * the folder again. Most tests write values, open the profile anew and read them back, so that the
 * answer comes from the disk; others first damage, lock or replace the files behind the store's
 * back.
 */
using Microsoft.Data.Sqlite;

namespace Kroxy.Tests.Engine;

/// <summary>The store of a profile, on a real disk.</summary>
public sealed class PreferencesTests : WorldTest
{
    readonly DirectoryInfo m_pHome = Directory.CreateTempSubdirectory("kroxy-");

    public PreferencesTests() => UserFolder.Root = m_pHome.FullName;

    /// <summary>
    /// Worked out at each use, because the root is set only in the constructor. Tests write to this
    /// path without making its folder, so they rely on `UserFolder.Profile` for that.
    /// </summary>
    static string AnnasFile => Path.Combine(UserFolder.Profile("anna"), PreferenceFile.Name);

    public override void Dispose()
    {
        // The base goes first: on Windows a file that is still open would make the deletion fail.
        base.Dispose();
        m_pHome.Delete(recursive: true);
    }

    [WorldFact]
    public void Each_profile_keeps_its_values_with_their_kinds()
    {
        Preferences.Open("Anna");
        Preferences.SetString("cleared", "x");
        Host.Step();
        Preferences.Clear();
        // Values that would betray a lost kind: "007" read as a number would become 7, and the
        // float 2 could pass for a whole number.
        Preferences.SetString("text", "007");
        Preferences.SetInt("whole", -7);
        Preferences.SetFloat("real", 2);
        Preferences.SetInt("deleted", 1);
        Host.Step();
        Preferences.Delete("deleted");

        // No step follows the deletion, so changing the profile must itself bring it to the disk.
        Preferences.Open("ben");
        Assert.Empty(Preferences.Keys);
        // Opened as "Anna" before: upper and lower case lead to the same profile.
        Preferences.Open("anna");

        Assert.Equal(["real", "text", "whole"], Preferences.Keys.Order());
        Assert.Equal(("007", -7, 2f), (Preferences.GetString("text"), Preferences.GetInt("whole"), Preferences.GetFloat("real")));
        // A text is not converted, even if it looks like a number: the answer is the fallback 5,
        // not 7.
        Assert.Equal(5, Preferences.GetInt("text", 5));
    }

    [WorldFact]
    public void A_pause_waits_for_the_disk()
    {
        Preferences.Open("anna");
        Preferences.SetInt("coins", 12);

        // No step has run since the value was set, so a row found below was written by the pause
        // itself.
        App.Pause(true);

        // Without pooling the file is really closed at the end of the test; a pooled connection
        // would keep it open and could block the deletion of the folder.
        using var database = new SqliteConnection($"Data Source={AnnasFile};Pooling=false");
        database.Open();
        Assert.Equal(12L, new SqliteCommand("SELECT value FROM preferences", database).ExecuteScalar());
    }

    [WorldFact]
    public void A_profile_in_use_is_refused_until_it_is_let_go()
    {
        // The file is held until the end of this statement, so the refusal is checked while it is
        // in use and the next opening after its release.
        using (PreferenceFile.Open(UserFolder.Profile("anna"), out _)) Assert.False(Preferences.Open("anna"));

        Assert.True(Preferences.Open("anna"));
    }

    [WorldFact]
    public void A_damaged_file_is_set_aside()
    {
        string rubbish = new('x', 5000);
        File.WriteAllText(AnnasFile, rubbish);

        Assert.True(Preferences.Open("anna"));
        Preferences.SetInt("coins", 1);
        Preferences.Open("anna");

        Assert.Equal(1, Preferences.GetInt("coins"));
        // `Assert.Single` also demands that the second opening set nothing more aside.
        Assert.Equal(rubbish, File.ReadAllText(Assert.Single(Directory.GetFiles(UserFolder.Profile("anna"), "*.damaged-*"))));
    }

    /// <summary>A byte of the head, or how long the file is afterwards: -1 if somebody took it away.</summary>
    [WorldTheory]
    [InlineData(18, 9)]
    [InlineData(47, 9)]
    [InlineData(20, null)]
    [InlineData(0, null)]
    [InlineData(-1, null)]
    public void Whatever_becomes_of_the_file_its_spare_steps_in_even_if_a_game_has_died_over_that(int at, int? becomes)
    {
        Preferences.Open("anna");
        Preferences.SetInt("coins", 7);
        // Copied while the profile is open and holds 7, the value that must come back after the
        // damage.
        Preferences.KeepSpare();
        Preferences.Close();
        byte[] file = File.ReadAllBytes(AnnasFile);
        // With a value, one byte is overwritten; without one, the file is cut to `at` bytes, so 20
        // leaves a stump and 0 an empty file. `Math.Max` keeps -1 from making the slice throw
        // before the file is deleted.
        if (becomes is { } value) file[at] = (byte)value;
        else file = file[..Math.Max(0, at)];
        if (at < 0) File.Delete(AnnasFile);
        else File.WriteAllBytes(AnnasFile, file);
        // What a game leaves that died while writing a spare; it must not be taken for the spare.
        File.WriteAllText(AnnasFile + "-draft", "half a spa");

        Assert.True(Preferences.Open("anna"));
        Assert.Equal((true, 7), (Preferences.WasRestored, Preferences.GetInt("coins")));
        Preferences.SetInt("coins", 8);
        // Opened again to show that 8 went into a sound file and that the restoring is not
        // repeated.
        Preferences.Open("anna");
        Assert.Equal((false, 8), (Preferences.WasRestored, Preferences.GetInt("coins")));
    }

    /// <summary>On Windows, SQLite can then only read, which it also says of a damaged file.</summary>
    [WorldTheory]
    [InlineData("")]
    [InlineData("-wal")]
    public void A_file_that_a_backup_holds_is_waited_for_and_not_taken_for_damaged(string part)
    {
        File.WriteAllText(AnnasFile, "sound");
        // The spare differs, so a hasty restoring would show as "older" and `true`.
        File.WriteAllText(AnnasFile + ".spare", "older");
        // `FileMode.Create` empties what it opens. With an empty `part` that is the main file,
        // which gets its "sound" back only in `BringBack`; with "-wal" the main file keeps its
        // text.
        var backup = new FileStream(AnnasFile + part, FileMode.Create, FileAccess.Write, FileShare.None);
        // Fires once, after 300 milliseconds, on another thread, while `SpareCopy.Open` is still
        // trying.
        using var end = new Timer(_ => BringBack(), null, 300, Timeout.Infinite);

        string text = SpareCopy.Open(AnnasFile, Read, _ => { }, out bool wasRestored);

        Assert.Equal(("sound", false), (text, wasRestored));

        // `CanWrite` turns false once the stream is disposed, so each attempt before that fails
        // with SQLite's error 8, read-only.
        string Read(string path) => backup.CanWrite ? throw new SqliteException("read-only", 8) : File.ReadAllText(path);

        void BringBack()
        {
            using (backup) backup.Write("sound"u8);
        }
    }

    [WorldFact]
    public void A_folder_or_file_that_cannot_be_used_says_so_plainly()
    {
        // A folder in the place of a file cannot be opened as one, which brings about the failure
        // on any system.
        Directory.CreateDirectory(Path.Combine(UserFolder.Profile("ben"), "in-use.lock"));
        Assert.Contains("cannot be written", Assert.Throws<IOException>(() => Preferences.Open("ben")).Message);

        Directory.CreateDirectory(AnnasFile);
        Assert.Contains("cannot be opened", Assert.Throws<IOException>(() => Preferences.Open("anna")).Message);
    }

    [WorldFact]
    public void Other_users_cannot_look_into_the_saves()
    {
        if (OperatingSystem.IsWindows()) return;
        // A root that does not exist yet, so the rights checked are those given by `UserFolder`
        // and not those of the temporary folder.
        UserFolder.Root = Path.Combine(m_pHome.FullName, "new");
        foreach (string folder in (string[])[Path.GetDirectoryName(UserFolder.Profile("anna"))!, UserFolder.Root])
            Assert.Equal(Convert.ToInt32("700", 8), (int)File.GetUnixFileMode(folder));
    }

    [WorldFact]
    public void A_profile_name_cannot_lead_out_of_the_folder() =>
        Assert.All(
            ["", "..", "../x", "a/b", "a\\b", "c:"], name => Assert.Throws<ArgumentException>(() => UserFolder.Profile(name)));
}
