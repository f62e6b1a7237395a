using Kroxy.Wire;

namespace Kroxy.Services;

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

    readonly LeagueRequests m_pRequests = new();
    FriendsBoard m_pFriends = null!;
    ScoreLedger m_pLedger = null!;
    bool m_bReporting;
    int m_nReports;

    /// <summary>The friends' board as last put together.</summary>
    public static IReadOnlyList<HerokuScore> FriendsScores => Live?.m_pFriends.Scores ?? [];

    static HerokuLeaderboards? Live => IsSingletonCreated ? singleton : null;
    static int HerokuId => HerokuSessionManager.HerokuId;

    /// <summary>Tells the services the name under which others see the player.</summary>
    public static void SetAlias(string? alias) => Live?.SetAliasFunc(alias);

    /// <summary>Adds changes of rating, tournaments won and golden pickaxes, and reports all that is pending.</summary>
    public static void ReportScoreChange(int trophies, int tournamentWins, int goldenPickaxes)
    {
        if (Live is not { } boards) return;
        int tournament = SaveGame.IsSaveExists ? SaveGame.File._TournamentID : 0;
        boards.m_pLedger.Add(new(trophies, tournamentWins, goldenPickaxes, tournament));
        boards.Report();
    }

    /// <summary>Asks for the player's own score, whatever the id.</summary>
    public static void GetScore(int id) => Live?.GetScoreFunc();

    /// <summary>Asks how many of the current tournament's crowns the player has; the answer goes into the save.</summary>
    public static void GetCrowns() => Live?.GetCrownsFunc();

    /// <summary>Asks for the players of the player's own division, from everywhere.</summary>
    public static void GetLeaderboard() => Live?.GetBoard(region: null);

    /// <summary>The same, from the player's own region.</summary>
    public static void GetLocalLeaderboard() => Live?.GetBoard(Device.Region);

    /// <summary>Asks for the player's friends, and then for their scores.</summary>
    public static void GetFriendsLeaderboard() => Live?.m_pFriends.Ask();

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
        m_pFriends = Object.Add(new FriendsBoard(m_pRequests));
        HerokuSessionManager.EventOnApplicationPause.Listen(this, paused =>
        {
            if (!paused) Report();
        });
        ParentalControl.EventParentalControlChanged += EvParentalControlChanged;
    }

    protected override void OnDestroyed()
    {
        ParentalControl.EventParentalControlChanged -= EvParentalControlChanged;
        m_pRequests.OnDestroyed();
        base.OnDestroyed();
    }

    /// <summary>Strangers may see the name of a grown-up only.</summary>
    void EvParentalControlChanged(bool underage)
    {
        if (SaveGame.IsSaveExists) SetAliasFunc(SaveGame.File._PlayerName);
    }

    void SetAliasFunc(string? alias)
    {
        if (HerokuId < 1 || KroxySpectatorManager.SpectatorMode) return;
        if (!string.IsNullOrEmpty(alias))
            NetTransporter.SendData("set_alias", Envelope.Write(Introduction(alias)), callback: null);
        Report();
    }

    static PlayerIntroduction Introduction(string alias) => new(
        HerokuId, alias, Device.Region, HerokuSessionManager.PlayerGUID, Device.Model, SystemPlatformManager.SystemName,
        SystemPlatformManager.SystemVersion, AppInfo.VersionText, ParentalControl.IsUnderage, Ps: 330, DevType: "OpenGL");

    /// <summary>One report is under way at a time. True if there is one now.</summary>
    bool Report()
    {
        if (m_bReporting) return true;
        if (HerokuId < 1 || m_pLedger.NextReport(HerokuId, Device.Region) is not { } report) return false;
        m_bReporting = true;
        m_nReports++;
        m_pRequests.Ask<PlayerScore>("incScore", report, EvReportAnswered);
        return true;
    }

    void EvReportAnswered(PlayerScore? answer)
    {
        m_bReporting = false;
        bool isCounted = answer is { IsNew: false };
        if (isCounted) m_pLedger.Confirm();
        TakeScore(answer);
        if (isCounted) Report();   // what has come up meanwhile
    }

    /// <summary>A report's answer tells the score too, and one that does not know of the report would be out of date.</summary>
    void Ask<TAnswer>(string destination, Action<TAnswer?> handler) where TAnswer : class
    {
        if (HerokuId < 1 || Report()) return;
        int reports = m_nReports;
        m_pRequests.Ask<TAnswer>(destination, new PlayerId(HerokuId), answer =>
        {
            if (reports == m_nReports) handler(answer);
        });
    }

    void GetScoreFunc() => Ask<PlayerScore>("getScore", TakeScore);

    void GetCrownsFunc() => Ask<PlayerCrowns>("getCrowns", static answer =>
    {
        if (answer is { Crowns: >= 0 } && SaveGame.IsSaveExists) SaveGame.File.SetArenaTournametWins(answer.Crowns);
    });

    void TakeScore(PlayerScore? answer)
    {
        bool isOwnSave = SaveGame.IsSaveExists && !KroxySpectatorManager.SpectatorMode;
        if (answer is not { Score: >= 0, Crowns: >= 0 } told || told.Uid != HerokuId || (told.IsNew && !isOwnSave))
        {
            EventLoadScoreFailed.FastInvoke();
            return;
        }
        if (told.IsNew && BringAlong(SaveGame.File)) return;
        int score = Math.Max(0, told.Score + m_pLedger.New.Trophies);
        EventLoadScoreSuccess.FastInvoke(told.Uid, score, GetRange(score), told.Crowns + m_pLedger.New.Crowns);
    }

    /// <summary>Tells a league that has lost its memory what the player had. False if there is nothing to tell.</summary>
    bool BringAlong(SaveFile save)
    {
        m_pLedger.BeginAnew(
            new(save._ArenaMultiplayerRating, save._NumTournamentWins, save._NumGoldenPickaxe, save._TournamentID));
        return Report();
    }

    void GetBoard(string? region)
    {
        if (!SaveGame.IsSaveExists)
        {
            EventLoadLeaderboardFailed.FastInvoke();
            return;
        }
        Report();   // whatever was refused before, or the player would stand in the wrong place
        int score = SaveGame.File._ArenaMultiplayerRating;
        var (lowest, highest) = GetRange(score);
        m_pRequests.Ask<Board>("getScores", new BoardQuery(HerokuId, region, score, lowest, highest), TakeBoard);
    }

    static void TakeBoard(Board? board)
    {
        if (board is not { Leaderboard: { } entries, Region: { } region })
        {
            EventLoadLeaderboardFailed.FastInvoke();
            return;
        }
        List<HerokuScore> scores =
            [.. entries.OfType<BoardEntry>().OrderBy(entry => entry.Pos).Select(entry => new HerokuScore(entry))];
        if (region != "global") scores.ForEach(score => score._Region = region);
        EventLoadLeaderboardSuccess.FastInvoke(region, scores);
    }
}
