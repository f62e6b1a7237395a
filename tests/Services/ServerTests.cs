/*
 * Sends encrypted messages to the services over HTTP and checks their answers, their files and
 * their recovery from damage. Each test has a temporary folder, a stopped clock and a ServiceLink;
 * Ask and Send have the link find the address for every request, and the first search starts the
 * services if none run. Tests restart them by disposing the link and making another on the same
 * folder. Complaints gather in a list that has to be empty at the end, so a test that provokes one
 * must remove it.
 */
using System.Net;
using System.Text;
using System.Text.Json.Nodes;
using Kroxy.Server;
using Kroxy.Wire;

namespace Kroxy.Tests.Services;

/// <summary>The services from the outside, as a caller without a game meets them.</summary>
public sealed class ServerTests : IDisposable
{
    readonly ServerOptions m_pOptions;
    /// <summary>
    /// Not readonly, because a test that restarts the services puts a new link here.
    /// </summary>
    ServiceLink m_pLink;
    readonly HttpClient m_pClient = new(new SocketsHttpHandler { UseProxy = false });
    readonly DeviceClock m_pClock = DeviceClock.StoppedAt(new(2025, 6, 2, 12, 0, 0, TimeSpan.Zero));
    readonly List<string> m_vComplaints = [];
    /// <summary>
    /// Goes out with every request as the player's key; changing it turns the caller into somebody
    /// else.
    /// </summary>
    string m_strKey = new('1', 64);

    public ServerTests()
    {
        m_pOptions = new(Directory.CreateTempSubdirectory("kroxy-").FullName) { Clock = m_pClock, Complain = m_vComplaints.Add };
        m_pLink = new(m_pOptions);
    }

    /// <summary>
    /// The link goes before the folder, whose files the services may still hold. The complaints are
    /// checked last, so those made while shutting down count too and a failure leaves no folder
    /// behind.
    /// </summary>
    public void Dispose()
    {
        m_pClient.Dispose();
        m_pLink.Dispose();
        Directory.Delete(m_pOptions.Folder, recursive: true);
        Assert.Empty(m_vComplaints);
    }

    [Fact]
    public async Task Without_the_token_nothing_is_read_or_made()
    {
        // Tries no token and a well-formed one of another deployment. The id 1 afterwards shows
        // that neither attempt made a player.
        foreach (string token in new[] { "", Deployment.Generate().Token })
            Assert.Equal(HttpStatusCode.Unauthorized, (await Send("main/create_player", "{}", token)).StatusCode);
        Assert.Equal("""{"uid":1}""", await Ask("main/create_player", "{}"));
    }

    [Fact]
    public async Task Bad_messages_are_refused_and_leave_the_save_alone()
    {
        await Ask("main/create_player", "{}");
        // The alias is an SQL fragment that has to be stored as plain text; the saves table must
        // still answer at the end.
        var good =
            new SaveUpload(1, "'); DROP TABLE saves; --", "park", Envelope.Crc("park"), "hats", Envelope.Crc("hats"), 7, "g");
        // 3 << 20 is 3,145,728 characters. Its checksum is correct below, so its size is left as
        // the reason for the refusal.
        string huge = new('x', 3 << 20);
        Assert.Equal("ok", await Ask("main/send_save", Envelope.Write(good)));

        (string Path, string Message)[] bad =
        [
            ("main/send_save", Envelope.Write(good with { Save = "damaged" })),
            ("main/send_save", Envelope.Write(good with { Save_1 = "damaged" })),
            ("main/send_save", Envelope.Write(good with { Save = "", Crc = Envelope.Crc("") })),
            ("main/send_save", Envelope.Write(good with { Save = huge, Crc = Envelope.Crc(huge) })),
            ("main/send_save", Envelope.Write(good with { Uid = 2 })),
            ("main/send_save", "null"),
            ("main/send_save", "{"),
            ("main/get_save", """{"uid":-1}"""),
            ("main/backup_save", """{"uid":1,"save":"s","stat":{"a":"\ud800"}}"""),
            ("main/backup_save", """{"uid":1,"save":"s","stat":{"xp":1,"xp":2}}"""),
            ("main/sign_in_social", """{"uid":1,"sid":"a","type":"other"}"""),
            ("main/fb_to_ids", """{"type":"fb"}"""),
            ("analytics/events", """{"uid":1,"events":[null]}"""),
            ("league/getSeasonId", """{"uid":2}"""),
        ];
        // A refusal is the text "fail" in a successful response, since Ask throws on an error
        // status. Most entries differ from a valid message in one point: "damaged", for instance,
        // no longer fits the checksum kept from the good save.
        foreach (var (path, message) in bad) Assert.Equal("fail", await Ask(path, message));

        // The good save was stored first, so any refused message that had got through would show
        // up in these fields.
        var stored = JsonNode.Parse(await Ask("main/get_save", """{"uid":1,"crc":null}"""))!;
        Assert.Equal(["park", good.Crc, "hats", good.Crc_1, "g"],
            new[] { "save", "crc", "save_1", "crc_1", "guid" }.Select(key => (string?)stored[key]));
    }

    [Fact]
    public async Task Only_the_holder_of_a_players_key_speaks_for_the_player()
    {
        await Ask("main/create_player", "{}");
        string save = Envelope.Write(new SaveUpload(1, "Ann", "park", Envelope.Crc("park"), "", "", 7, "g"));
        (string Path, string Message)[] own =
        [
            ("main/send_save", save), ("main/get_save", """{"uid":1}"""), ("main/set_alias", """{"uid":1,"alias":"Ann"}"""),
            ("push/registerToken", """{"token":"t","pid":1,"prov":"p"}"""),
            ("main/sign_in_fb", """{"uid":1,"sid":"s","type":"fb"}"""), ("main/sign_out_fb", """{"uid":1}"""),
        ];
        // With the right key none of these fails, which proves the messages valid; the failures
        // further down then come from the key.
        foreach (var (path, message) in own) Assert.NotEqual("fail", await Ask(path, message));

        m_strKey = new('2', 64);
        foreach (string key in (string[])["", "short", m_strKey])
        {
            m_strKey = key;
            foreach (var (path, message) in own) Assert.Equal("fail", await Ask(path, message));
            // This question is answered for strangers as well, but tells them that the player is
            // not theirs.
            Assert.False(Envelope.Read<DatabaseMark>(await Ask("main/get_mark", """{"uid":1}""")).IsYours);
        }
        // The loop ended with the second key in m_strKey, so this makes a new player for it. The
        // number 2 shows that the refused requests made none.
        Assert.Equal("""{"uid":2}""", await Ask("main/create_player", "{}"));
    }

    [Fact]
    public async Task An_account_keeps_its_player_and_a_second_account_gets_its_own()
    {
        await Ask("main/create_player", "{}");
        // The calls run from left to right. Player 1 binds "ann", the second call finds player 1
        // by the account alone, and "bob" gets player 2 because player 1 already has an account.
        Assert.Equal((1, 1, 2), (await SignIn(1, "ann"), await SignIn(0, "ann"), await SignIn(1, "bob")));

        async Task<int> SignIn(int uid, string account) =>
            Envelope.Read<StoredSave>(await Ask("main/sign_in_social", Envelope.Write(new SignIn(uid, account, "gpgs")))).Uid;
    }

    [Theory]
    [InlineData(0, false, false, false)]
    [InlineData(130, false, false, true)]
    [InlineData(150, true, false, false)]
    [InlineData(205, false, true, false)]
    public async Task The_feasts_follow_the_calendar(int daysAfterJuneSecond, bool halloween, bool winter, bool birthday)
    {
        // Counted from June 2, 130 days lead to October 10, 150 to October 30 and 205 to December
        // 24. Day 0 is the case without any feast.
        m_pClock.Advance(TimeSpan.FromDays(daysAfterJuneSecond));
        var settings = JsonNode.Parse(await Ask("main/get_settings", "{}"))!;
        Assert.Equal((halloween, winter, birthday),
            ((bool)settings["Halloween2020"]!, (bool)settings["Winter2020"]!, settings["AnniversaryYear"] is not null));
    }

    [Fact]
    public async Task A_second_game_is_a_guest_until_its_host_ends()
    {
        await Ask("main/create_player", "{}");
        using var second = new ServiceLink(m_pOptions);
        Assert.Equal(m_pLink.Deployment, second.Deployment);
        // The first link is asked first and becomes the host; the second then finds the same
        // address and does not start services of its own.
        Assert.Equal(await m_pLink.FindAsync(default), await second.FindAsync(default));
        Assert.False(second.IsHosting);

        m_pLink.Dispose();
        // The search is what makes the second link take over, so it has to come before the check
        // of IsHosting.
        await second.FindAsync(default);
        Assert.True(second.IsHosting);
        // Ask still goes through the disposed first link, which has to find the new host. The
        // number 2 shows that the players were carried over.
        Assert.Equal("""{"uid":2}""", await Ask("main/create_player", "{}"));
    }

    [Fact]
    public async Task An_address_left_behind_by_a_killed_host_is_not_trusted()
    {
        await File.WriteAllTextAsync(Path.Combine(m_pOptions.Folder, "address.txt"), "http://127.0.0.1:9/");
        // A link that may not host can only take the address from the file or find nothing, so
        // null means that the dead address was tried and dropped.
        using var guest = new ServiceLink(m_pOptions, mayHost: false);
        Assert.Null(await guest.FindAsync(default));
    }

    [Fact]
    public async Task The_keys_are_the_owners_alone_and_outlive_a_damaged_file()
    {
        string file = Path.Combine(m_pOptions.Folder, Deployment.FileName);
        if (!OperatingSystem.IsWindows())
        {
            const UnixFileMode owner = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            Assert.Equal(owner, File.GetUnixFileMode(file));
            // Opens the folder and the file to other users, so that Deployment.Open has something
            // to narrow. The folder keeps its execute bit, without which its owner could not enter
            // it.
            File.SetUnixFileMode(m_pOptions.Folder, owner | UnixFileMode.UserExecute | UnixFileMode.OtherRead);
            File.SetUnixFileMode(file, owner | UnixFileMode.OtherRead);   // as it comes from another computer
            Deployment.Open(m_pOptions.Folder);
            Assert.Equal(owner, File.GetUnixFileMode(file));
            Assert.Equal(owner | UnixFileMode.UserExecute, File.GetUnixFileMode(m_pOptions.Folder));
        }
        // The first 99 characters are JSON that breaks off. The other variant is sound JSON whose
        // key cannot be used, so parsing alone does not reveal it.
        string half = Envelope.Write(m_pLink.Deployment)[..99];
        string unusable = Envelope.Write(m_pLink.Deployment with { BodyKey = new('é', 32) });
        foreach (string damaged in (string[])["", "\0\0\0", "{}", half, unusable])
        {
            File.WriteAllText(file, damaged);
            // Open must return the old keys and also write them back, which the next line reads
            // from the file itself. The file is damaged anew in each round, so the spare has to
            // survive every repair.
            Assert.Equal(m_pLink.Deployment, Deployment.Open(m_pOptions.Folder));
            Assert.Equal(m_pLink.Deployment, Envelope.Read<Deployment>(File.ReadAllText(file)));
        }
        // Empty texts written as null must count as the same deployment and not as damage.
        File.WriteAllText(file, Envelope.Write(m_pLink.Deployment).Replace("\"\"", "null"));
        Assert.Equal(m_pLink.Deployment, Deployment.Open(m_pOptions.Folder));

        // New keys would change every Dino ID, so the game rather plays alone.
        foreach (string copy in (string[])["", ".spare"]) File.WriteAllText(file + copy, "{}");
        using var alone = new ServiceLink(m_pOptions);
        // The tuple is evaluated in order, so the search has failed by the time HasFailed is read.
        // The file still holds "{}", hence no new keys were written.
        Assert.Equal((null, true, "{}"), (await alone.FindAsync(default), alone.HasFailed, File.ReadAllText(file)));
        Assert.Equal(1, m_vComplaints.RemoveAll(complaint => complaint.Contains("cannot start")));
    }

    [Fact]
    public async Task A_fault_that_passes_takes_the_services_away_no_longer_than_it_lasts()
    {
        string inTheWay = Path.Combine(m_pOptions.Folder, "services.db");
        // A folder with the database's name keeps the file from being opened, and deleting it ends
        // the fault.
        Directory.CreateDirectory(inTheWay);
        Assert.Null(await m_pLink.FindAsync(default));
        Assert.Equal(1, m_vComplaints.RemoveAll(complaint => complaint.Contains("cannot start")));
        Directory.Delete(inTheWay);
        File.WriteAllBytes(Path.Combine(m_pOptions.Folder, StaffKey.FileName), new byte[64]);   // only support needs it

        // Nothing calls FindAsync between the failure and this wait; polling IsReachable has to be
        // enough for the services to come back.
        Assert.True(SpinWait.SpinUntil(() => m_pLink.IsReachable, TimeSpan.FromMinutes(1)));
        Assert.Equal("""{"uid":1}""", await Ask("main/create_player", "{}"));
        Assert.NotEqual(new('\0', 64), StaffKey.Open(m_pOptions.Folder).Value);
    }

    /// <summary>The first two bytes say to SQLite that the file has a form which it does not know.</summary>
    [Theory]
    [InlineData(18, 9)]
    [InlineData(47, 9)]
    [InlineData(9000, null)]
    [InlineData(0, null)]
    public async Task A_damaged_database_gives_way_to_its_copy_and_that_to_a_new_one(int at, int? becomes)
    {
        string path = Path.Combine(m_pOptions.Folder, "services.db");
        await Ask("main/create_player", "{}");
        // The services have to end before the file is changed. The copy that the next start falls
        // back on exists by then.
        m_pLink.Dispose();
        Damage(path);

        m_pLink = new(m_pOptions);
        Assert.True(Envelope.Read<DatabaseMark>(await Ask("main/get_mark", """{"uid":1}""")).IsYours);
        m_strKey = new('2', 64);
        int next = Envelope.Read<PlayerId>(await Ask("main/create_player", "{}")).Uid;
        // Ids handed out after the copy was made are unknown to it, so numbering leaves a gap
        // instead of going on with 2.
        Assert.True(next > 100, "Somebody who has come since the copy was made may be number 2 already.");
        m_pLink.Dispose();
        Damage(path);
        // With the database and its copy both damaged, the services start from nothing and count
        // from 1 again.
        Damage(path + ".spare");

        m_pLink = new(m_pOptions);
        Assert.Equal("""{"uid":1}""", await Ask("main/create_player", "{}"));
        // Three files are damaged in all: the database twice and the copy once. Two or three
        // complaints are accepted.
        Assert.InRange(m_vComplaints.RemoveAll(complaint => complaint.Contains("set aside")), 2, 3);

        // With a value, one byte is replaced: (18, 9) writes 9 at offset 18. Without one, the file
        // is cut to that length, so 9000 keeps the first 9000 bytes and 0 empties it.
        void Damage(string file)
        {
            byte[] bytes = File.ReadAllBytes(file);
            if (becomes is { } value) bytes[at] = (byte)value;
            else bytes = bytes[..at];
            File.WriteAllBytes(file, bytes);
        }
    }

    [Fact]
    public async Task A_copy_from_before_the_first_player_gives_no_id_twice()
    {
        // Starting and stopping without a player leaves a copy that knows of none. The gap in the
        // ids is needed here too, because players may have come before the database went.
        await m_pLink.FindAsync(default);
        m_pLink.Dispose();
        File.Delete(Path.Combine(m_pOptions.Folder, "services.db"));
        m_pLink = new(m_pOptions);
        Assert.True(Envelope.Read<PlayerId>(await Ask("main/create_player", "{}")).Uid > 100);
        Assert.Equal(1, m_vComplaints.RemoveAll(complaint => complaint.Contains("gone")));
    }

    [Fact]
    public async Task A_copy_that_cannot_be_kept_takes_no_room_from_the_park()
    {
        // A folder in the place of the copy makes keeping it fail. The services must still run,
        // and no draft of the copy may stay behind to fill the disk.
        Directory.CreateDirectory(Path.Combine(m_pOptions.Folder, "services.db.spare"));
        await m_pLink.FindAsync(default);
        m_pLink.Dispose();
        Assert.Equal(1, m_vComplaints.RemoveAll(complaint => complaint.Contains("cannot keep")));
        Assert.Empty(Directory.GetFiles(m_pOptions.Folder, "*draft*"));
    }

    /// <summary>The number of the last step that the tables have taken is 9 then, or one that no step has.</summary>
    [Theory]
    [InlineData(63)]
    [InlineData(60)]
    public async Task A_database_with_sound_tables_and_a_damaged_version_keeps_its_players(int damagedByte)
    {
        string path = Path.Combine(m_pOptions.Folder, "services.db");
        await Ask("main/create_player", "{}");
        m_pLink.Dispose();
        byte[] sound = await File.ReadAllBytesAsync(path), damaged = [.. sound];
        // SQLite keeps user_version in bytes 60 to 63 of the header, highest byte first. A 9 in
        // byte 63 gives version 9, in byte 60 a number above 150 million.
        damaged[damagedByte] = 9;
        await File.WriteAllBytesAsync(path, damaged);

        m_pLink = new(m_pOptions);
        // The number 2 means that the database itself was kept: one restored from its copy would
        // go on above 100, and a new one would begin at 1.
        Assert.Equal("""{"uid":2}""", await Ask("main/create_player", "{}"));
        m_pLink.Dispose();
        // The file is read after the link has ended, and its version must be the one from before
        // the damage.
        Assert.Equal(sound[60..64], (await File.ReadAllBytesAsync(path))[60..64]);
    }

    [Fact]
    public async Task A_database_of_an_earlier_version_gets_the_new_tables_and_keeps_its_players()
    {
        await Ask("main/create_player", "{}");
        // The link gives up the database, so that the test can start a server on the same folder
        // and work on the tables directly.
        m_pLink.Dispose();
        await using (var earlier = await GameServer.TryStartAsync(m_pOptions))
        {
            var tables = earlier!.Database
                .Rows(row => row.GetString(0), "SELECT tbl_name FROM sqlite_schema WHERE type = 'table'");
            // Leaves the players and SQLite's own sqlite_sequence, which cannot be dropped. With
            // user_version 0 the result looks like a database from before the other tables.
            foreach (string table in tables.Except(["players", "sqlite_sequence"])) earlier.Database.Run($"DROP TABLE {table}");
            earlier.Database.Run("PRAGMA user_version = 0");
        }

        await using var server = await GameServer.TryStartAsync(m_pOptions);
        // The two tables are joined without a condition, so the count is the product of their
        // rows: 1 means one player and one installation, and an empty table would give 0.
        Assert.Equal(1, server!.Database.Number("SELECT count(*) FROM players, installation"));
        Assert.True(Envelope.Read<DatabaseMark>(await Ask("main/get_mark", """{"uid":1}""")).IsYours);
        m_strKey = new('2', 64);
        Assert.False(Envelope.Read<DatabaseMark>(await Ask("main/get_mark", """{"uid":1}""")).IsYours);
    }

    /// <summary>
    /// Throws on an error status, so what it returns, "fail" included, came with a successful one.
    /// </summary>
    async Task<string> Ask(string path, string message) =>
        await (await Send(path, message, m_pLink.Deployment.Token)).EnsureSuccessStatusCode().Content.ReadAsStringAsync();

    /// <summary>
    /// Encrypts the message with the deployment's key and adds the token and the player's key as
    /// headers of the content. If no services can be found, the address is null and the Uri
    /// constructor throws.
    /// </summary>
    async Task<HttpResponseMessage> Send(string path, string message, string token)
    {
        var body =
            new StringContent(Envelope.Encrypt(message, m_pLink.Deployment.BodyKey), Encoding.UTF8, Envelope.EncryptedType);
        body.Headers.Add(Envelope.TokenHeader, token);
        body.Headers.Add(Envelope.PlayerHeader, m_strKey);
        return await m_pClient.PostAsync(new Uri((await m_pLink.FindAsync(default))!, path), body);
    }
}
