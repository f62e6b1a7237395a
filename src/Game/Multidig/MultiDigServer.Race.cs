using Kroxy.Wire;

namespace Kroxy.Multidig;

/// <summary>The digging race's times, which the main service tells.</summary>
public static partial class MultiDigServer
{
    /// <summary>After every answer that could be read, and when it was too early to ask again.</summary>
    public static QelEvent EventUpdateMultidigDataCompleted;

    /// <summary>No answer, or none that could be read.</summary>
    public static QelEvent EventUpdateMultidigDataFailed;

    static double m_PrevUpdateTime;

    /// <summary>The time left in the race, once the server has told.</summary>
    public static EventTimer? RaceTimer { get; set; }

    /// <summary>The island of this race.</summary>
    public static string? _IslandID { get; private set; }

    /// <summary>Names this race; empty while the services are being asked.</summary>
    public static string m_ServerGUID { get; private set; } = "";

    /// <summary>How many cells of the player's island are dug.</summary>
    public static int m_MovesNo { get; internal set; }

    /// <summary>The player's island hides no bone any more.</summary>
    public static bool IsDugUp { get; internal set; }

    /// <summary>Who digs where the player has a seat, or would get one: their names by seat.</summary>
    public static List<string> Diggers { get; private set; } = [];

    /// <summary>The last question has had a good answer.</summary>
    public static bool m_Updated { get; private set; }

    public static int _TotalWaitingTime => RaceTimer?._TotalWaitingTime ?? 1;

    /// <summary>Seconds until the digging begins, until it ends, and until the results are gone.</summary>
    public static int m_WaitingTime => RaceTimer?.SecondsToStart ?? 0;
    public static int m_ActiveTime => RaceTimer?.SecondsToEnd ?? 0;
    public static int m_AliveTime => RaceTimer is { } timer ? timer._AliveTime - timer.SecondsSinceUpdate : 0;

    /// <summary>The player has a seat in this race.</summary>
    public static bool IsSignedToEvent =>
        SaveGame.File is { _MultiDigRoomID: not -1, _MultiDigRoomIndex: not -1 } save && save._MultiDigGUID == m_ServerGUID;

    /// <summary>Asks for the times, but not twice within a minute unless it is forced.</summary>
    public static void UpdateMultidigData(bool bForce = false)
    {
        bool mayWait = m_PrevUpdateTime > 0 || HerokuSessionManager.HerokuId < 1;
        if (!bForce && mayWait && Time.Real - m_PrevUpdateTime < SecondsBetweenQuestions)
        {
            EventUpdateMultidigDataCompleted.FastInvoke();
            return;
        }
        (m_PrevUpdateTime, m_Updated, m_ServerGUID) = (Time.Real, false, "");
        RaceTimer?._ActiveTime = 0;
        var question = new RaceQuestion(HerokuSessionManager.HerokuId, RaceLine.ArenaID, SaveGame.File._MultiDigRoomID);
        NetTransporterNew.PostStaticCloud("GetArenaAciveTime2", Envelope.Write(question), EvRaceTimes);
    }

    static void EvRaceTimes(TNetTransporter sender, bool ok, string? body)
    {
        if (!ok || NamedTexts.Read(body) is not { } answer)
        {
            EventUpdateMultidigDataFailed.FastInvoke();
            return;
        }
        var config = NamedTexts.Read(answer["config"]);
        int wholeWait = config is null ? _TotalWaitingTime : config.Number("total_wait_time") ?? 0;
        if (wholeWait > 0) ReadRaceTimes(answer, config?["islandID"], wholeWait);
        else Log.Error($"GetArenaData {answer["config"]}");
        EventUpdateMultidigDataCompleted.FastInvoke();
    }

    static void ReadRaceTimes(NamedTexts answer, string? island, int wholeWait)
    {
        RaceTimer = new()
        {
            _TotalWaitingTime = wholeWait,
            _WaitingTime = answer.Number("waitTime") ?? 0,
            _ActiveTime = answer.Number("activeTime") ?? 0,
            _AliveTime = answer.Number("aliveTime") ?? 0,
        };
        _IslandID = island ?? _IslandID;
        m_MovesNo = answer.Number("moves_no") ?? 0;
        Diggers = answer.Get<List<string>>("diggers") ?? [];
        IsDugUp = answer.Number("bones_left") == 0;
        m_ServerGUID = answer["GUID"] ?? "";
        RaceTicket.TakeUpEarlier(m_ServerGUID);
        m_Updated = true;
    }
}
