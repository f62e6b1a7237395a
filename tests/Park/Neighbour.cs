using Kroxy.Wire;

namespace Kroxy.Tests.Park;

/// <summary>A friend of the random player's, as restless as they are, and the services of both, which come and go.</summary>
sealed class Neighbour(HeadlessHost host, TestServer server, Random luck) : IDisposable
{
    const string Name = "{Bob}";

    static readonly string[] GiftPlaces = ["ParkEntranceGift", "ParkGarageGift"];

    /// <summary>What the services may have trouble with while all else works.</summary>
    static readonly string[] Refusals =
    [
        "PlayerJoin", "GetRoom", "GetRoomSetup", "GetBoneMap", "TryMove", "Coop_GetCoopConfig", "Coop_GetRoom", "Coop_TestRoom",
        "Coop_JoinCreateRoom", "getGiftsData", "addGift", "collectGift", "get_backup", "GetArenaAciveTime2",
    ];

    /// <summary>Of the real time, in which the game plays some seconds; for that, its steps hardly wait for an answer.</summary>
    static readonly TimeSpan Late = TimeSpan.FromSeconds(0.2), OneMoment = TimeSpan.FromMilliseconds(1);

    readonly TimeSpan m_pPatience = host.Patience, m_pTimeout = NetTransporter.Timeout;

    int m_nId;
    OtherGame? m_pGame;
    Action? m_pLeave;
    bool m_bAway;

    static int Player => HerokuSessionManager.HerokuId;

    public void Act()
    {
        if (luck.Next(m_bAway ? 10 : 60) == 0) ComeOrGo();
        if (m_bAway || Player <= 0 || luck.Next(4) > 0) return;
        if (m_nId == 0) MoveIn();
        if (HerokuSessionManager.CloudEnabled && luck.Next(30) == 0) PlayElsewhere(luck);
        if (m_pLeave is not null) return;
        m_pGame ??= OtherGame.Online(server, m_nId, Name);
        switch (luck.Next(4))
        {
            case 0: m_pGame.Say("visitPark", $"\"fuid\":{Player},\"state\":{luck.Next(1, 4)}"); break;
            case 1: LeaveGift(GiftPlaces[luck.Next(GiftPlaces.Length)]); break;
            case 2: Call(luck.Next(3) == 0 ? 0 : Player); break;
            default: server.Ask(m_nId, "multiplayer/TryMove", new RaceMove(RaceLine.ArenaID, 1, luck.Next(200), 0)); break;
        }
    }

    public void Dispose() => m_pLeave?.Invoke();

    void ComeOrGo()
    {
        (m_pGame, m_bAway) = (null, !m_bAway);
        int trouble = m_bAway ? luck.Next(1, 5) : 0;
        (server.Trial.Fail, server.Trial.Silent, server.Trial.Delay) = (trouble == 1, trouble == 2, trouble == 3 ? Late : default);
        server.Trial.Only = server.Trial.Fail || luck.Next(2) == 0 ? Refusals[luck.Next(Refusals.Length)] : null;
        host.Patience = trouble is 2 or 3 ? OneMoment : m_pPatience;
        NetTransporter.Timeout = NetTransporterNew.Timeout = trouble is 2 or 3 ? Late * 2 : m_pTimeout;
        if (trouble == 4) server.Stop();
        else if (!m_bAway) server.Start();
    }

    void MoveIn()
    {
        server.Trial.Crowd = true;
        m_nId = server.AddPlayer();
        server.Database.Run("INSERT INTO friendships VALUES ($1, $2), ($2, $1)", m_nId, Player);
        string save = CloudText.Pack(Json.Write(SampleSaves.Grown().Save));
        server.Database.Run("INSERT INTO backups VALUES (NULL, $1, '2026-01-01', '', '', $2, '')", m_nId, save);
        for (int gift = luck.Next(2) * 20; gift > 0; gift--)   // as many as a park can hold, or none
            server.Database.Run("INSERT INTO gifts (uid, place, sender) VALUES ($1, $2, $3)", m_nId, $"Place{gift}", Player);
        if (luck.Next(3) == 0) m_pLeave = FriendsGame.Begin(server, m_nId);   // who else only speaks with the services
    }

    /// <summary>The player's account is played on another computer: now their own park, now a strange one.</summary>
    static void PlayElsewhere(Random luck)
    {
        if (SaveUtils.CoLocalSave is not { } save || !save.HasBegun()) return;   // which no game uploads
        if (luck.Next(2) == 0) save = SampleSaves.Grown().Save;
        else save._BranchId = save._SaveId;
        (save._Guid, save._SaveId) = ("elsewhere", $"{luck.Next()}");
        var upload = new HerokuSave { _CloudSave = CloudText.PackSave(Json.Write(save)), _Guid = save._Guid };
        new SceneObject("Another computer").Add<HerokuCloudSave>().UploadSave(Player, "Ann", upload);
    }

    void LeaveGift(string place) => server.Ask(m_nId, "league/addGift", new GiftParcel(m_nId, null, Player, place));

    void Call(int friend) => m_pGame!.Say("arenaUpdate", $$"""
        "arenaState":2,"friendId":{{friend}},"battleGuid":"{{luck.Next()}}","maxPow":9,"visible":true
        """);
}
