using Kroxy.Wire;

namespace Kroxy.Tests.Park;

/// <summary>A friend of the random player's, as restless as they are, and the services of both, which come and go.</summary>
sealed class Neighbour(TestServer server, Random luck)
{
    const string Name = "{Bob}";

    static readonly string[] GiftPlaces = ["ParkEntranceGift", "ParkGarageGift"];

    /// <summary>What the services may have trouble with while all else works.</summary>
    static readonly string[] Refusals =
    [
        "PlayerJoin", "GetRoom", "GetRoomSetup", "GetBoneMap", "TryMove", "Coop_GetCoopConfig", "Coop_GetRoom", "Coop_TestRoom",
        "Coop_JoinCreateRoom", "getGiftsData", "addGift", "collectGift", "get_backup", "GetArenaAciveTime2",
    ];

    int m_nId;
    OtherGame? m_pGame;
    bool m_bAway;

    static int Player => HerokuSessionManager.HerokuId;

    public void Act()
    {
        if (luck.Next(m_bAway ? 10 : 60) == 0) ComeOrGo();
        if (m_bAway || Player <= 0 || luck.Next(4) > 0) return;
        if (m_nId == 0) MoveIn();
        m_pGame ??= OtherGame.Online(server, m_nId, Name);
        if (HerokuSessionManager.CloudEnabled && luck.Next(30) == 0) PlayElsewhere(luck);
        switch (luck.Next(4))
        {
            case 0: m_pGame.Say("visitPark", $"\"fuid\":{Player},\"state\":{luck.Next(1, 4)}"); break;
            case 1: LeaveGift(GiftPlaces[luck.Next(GiftPlaces.Length)]); break;
            case 2: Call(luck.Next(3) == 0 ? 0 : Player); break;
            default: server.Ask(m_nId, "multiplayer/TryMove", new RaceMove(RaceLine.ArenaID, 1, luck.Next(200), 0)); break;
        }
    }

    void ComeOrGo()
    {
        (m_pGame, m_bAway) = (null, !m_bAway);
        (server.Trial.Fail, server.Trial.Only) = (m_bAway, Refusals[luck.Next(Refusals.Length)]);
        if (!m_bAway) server.Start();
        else if (luck.Next(2) == 0) server.Stop();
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
    }

    /// <summary>The player's account is played on another computer: now their own park, now a strange one.</summary>
    static void PlayElsewhere(Random luck)
    {
        if (SaveUtils.CoLocalSave is not { } save) return;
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
