using System.Text.Json;
using Kroxy.Wire;

namespace Kroxy.League;

/// <summary>
/// The player's online score and the boards that it stands on. Changes are kept until the league has taken them. Without the
/// manager nothing happens.
/// </summary>
public sealed partial class HerokuLeaderboards : TSingleton<HerokuLeaderboards>
{
    /// <summary>The range of a rating that belongs to no division.</summary>
    public static readonly (int Lowest, int Highest) NoDivision = (0, 100);

    /// <summary>The board's region, or "global" or "friends"; and its entries, first place first.</summary>
    public static QelEvent<string, List<HerokuScore>> EventLoadLeaderboardSuccess;

    public static QelEvent EventLoadLeaderboardFailed;

    /// <summary>The player's server id, rating, range of the division and crowns have arrived.</summary>
    public static QelEvent<int, int, (int Lowest, int Highest), int> EventLoadScoreSuccess;

    public static QelEvent EventLoadScoreFailed;

    public MultiplayerLeagueSettingsContainer _LeagueSettingsContainer = null!;

    readonly NetTransporterContainer m_pTransporterContainer = new();
    readonly FriendsBoard m_pFriends = new();
    ScoreLedger m_pLedger = null!;
    TNetTransporter? m_pReport;

    /// <summary>The friends' board as last put together.</summary>
    public static IReadOnlyList<HerokuScore> FriendsScores => Live?.m_pFriends.Scores ?? [];

    static HerokuLeaderboards? Live => IsSingletonCreated ? singleton : null;
    static int HerokuId => HerokuSessionManager.HerokuId;

    /// <summary>Tells the services the name under which others see the player.</summary>
    public static void SetAlias(string? alias) => Live?.SetAliasFunc(alias);

    /// <summary>Adds changes of the rating, of the tournaments won and of the golden pickaxes, and reports what is pending.</summary>
    public static void ReportScoreChange(int trophies, int tournamentWins, int goldenPickaxes)
    {
        if (Live is not { } boards) return;
        boards.m_pLedger.Add(new(trophies, tournamentWins, goldenPickaxes));
        boards.Report();
    }

    /// <summary>Asks for the player's own score, whatever the id.</summary>
    public static void GetScore(int id) => Live?.GetScoreFunc();

    /// <summary>Asks how many of the current tournament's crowns the player has; the answer goes into the save.</summary>
    public static void GetCrowns() => Live?.Ask("getCrowns", new PlayerId(HerokuId), static (boards, answer) =>
    {
        if (answer is not null && Read<PlayerCrowns>(answer) is { Crowns: >= 0 } told && SaveGame.IsSaveExists)
            SaveGame.File.SetArenaTournametWins(told.Crowns + boards.m_pLedger.New.Crowns);
    });

    /// <summary>Asks for the players of the player's own division, from everywhere.</summary>
    public static void GetLeaderboard() => Live?.GetBoard(region: null);

    /// <summary>The same, from the player's own region.</summary>
    public static void GetLocalLeaderboard() => Live?.GetBoard(Device.Region);

    /// <summary>Asks for the player's friends, and then for their scores.</summary>
    public static void GetFriendsLeaderboard() => HerokuSessionManager.GetHerokuFriends();

    public static HerokuScore? GetFriendScore(int id) => FriendsScores.FirstOrDefault(score => score._HerokuID == id);

    /// <summary>Empty for a player who is not among the friends' scores.</summary>
    public static string GetFriendAlias(int id) => GetFriendScore(id)?._HerokuAlias ?? "";

    /// <summary>The player is a friend by a social network, and not by Dino ID.</summary>
    public static bool IsSocialFriend(int id) => HerokuAccountFacebook.FriendsList.Contains(id);

    /// <summary>The place of the rating's league in the row of leagues, from 1.</summary>
    public int GetRank(int score) => _LeagueSettingsContainer.GetLeagueIndex(score) + 1;

    /// <summary>The ratings of the score's division.</summary>
    public (int Lowest, int Highest) GetRange(int score) =>
        _LeagueSettingsContainer.GetDivision(score)?._ScoreRange ?? NoDivision;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!IsSingleton) return;
        m_pLedger = new();
        HerokuSessionManager.EventOnApplicationPause.Listen(this, paused =>
        {
            if (!paused) Report();
        });
    }

    protected override void OnDestroyed()
    {
        m_pTransporterContainer.OnDestroyed();
        base.OnDestroyed();
    }

    /// <summary>None, with a line in the log, for an answer that is no such record.</summary>
    static T? Read<T>(string answer) where T : class
    {
        try { return Envelope.Read<T>(answer); }
        catch (JsonException failure)
        {
            Log.Warning($"HerokuLeaderboards -> {failure.Message}");
            return null;
        }
    }

    /// <summary>Asks the league; without an answer, or after a refusal, the handler gets none.</summary>
    TNetTransporter Ask<T>(string destination, T message, Action<HerokuLeaderboards, string?> handler)
    {
        var request = NetTransporter.SendDataLeague(destination, Envelope.Write(message), (transporter, ok, body) =>
        {
            m_pTransporterContainer.Remove(transporter);
            handler(this, TNetTransporter.IsAccepted(ok, body) ? body : null);
        });
        m_pTransporterContainer.Add(request);
        return request;
    }

    void SetAliasFunc(string? alias)
    {
        if (HerokuId < 1 || KroxySpectatorManager.SpectatorMode) return;
        if (!string.IsNullOrEmpty(alias))
            NetTransporter.SendData("set_alias", Envelope.Write(new PlayerAlias(HerokuId, alias, Device.Region)), callback: null);
        Report();
    }

    /// <summary>One report is under way at a time. True if there is one now.</summary>
    bool Report()
    {
        if (m_pReport is not null) return true;
        if (HerokuId < 1 || m_pLedger.NextReport(HerokuId, Device.Region) is not { } report) return false;
        m_pReport = Ask("incScore", report, static (boards, answer) => boards.EvReportAnswered(answer));
        return true;
    }

    void EvReportAnswered(string? answer)
    {
        m_pReport = null;
        if (answer is not null) m_pLedger.Confirm();
        TakeScore(answer);
        if (answer is not null) Report();   // what has come up meanwhile
    }

    /// <summary>A report's answer tells the score too, and one that does not know of the report would be out of date.</summary>
    void GetScoreFunc()
    {
        if (HerokuId < 1 || Report()) return;
        Ask("getScore", new PlayerId(HerokuId), static (boards, answer) =>
        {
            if (boards.m_pReport is null) boards.TakeScore(answer);
        });
    }

    void TakeScore(string? answer)
    {
        if (answer is null || Read<PlayerScore>(answer) is not { Uid: > 0, Score: >= 0, Crowns: >= 0 } told)
        {
            EventLoadScoreFailed.FastInvoke();
            return;
        }
        int score = Math.Max(0, told.Score + m_pLedger.New.Trophies);
        EventLoadScoreSuccess.FastInvoke(told.Uid, score, GetRange(score), told.Crowns + m_pLedger.New.Crowns);
    }

    void GetBoard(string? region)
    {
        if (!SaveGame.IsSaveExists)
        {
            EventLoadLeaderboardFailed.FastInvoke();
            return;
        }
        int score = SaveGame.File._ArenaMultiplayerRating;
        var (lowest, highest) = GetRange(score);
        Ask("getScores", new BoardQuery(HerokuId, region, score, lowest, highest), static (_, answer) => TakeBoard(answer));
    }

    static void TakeBoard(string? answer)
    {
        if (answer is null || Read<Board>(answer) is not { Leaderboard: { } entries, Region: { } region })
        {
            EventLoadLeaderboardFailed.FastInvoke();
            return;
        }
        List<HerokuScore> scores = [.. entries.OfType<BoardEntry>().OrderBy(entry => entry.Pos).Select(entry => new HerokuScore(entry))];
        if (region != "global") scores.ForEach(score => score._Region = region);
        EventLoadLeaderboardSuccess.FastInvoke(region, scores);
    }
}
