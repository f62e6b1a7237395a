using Kroxy.Wire;

namespace Kroxy.League;

/// <summary>
/// The seasons of the online arena: which one is open, which have closed since the player last looked, and what they brought.
/// </summary>
public sealed class HerokuLeague : TSingleton<HerokuLeague>
{
    /// <summary>What the closed seasons come to.</summary>
    /// <param name="_InitialSeason">The last of them was the very first season.</param>
    /// <param name="_LastSeason">The id of that last one.</param>
    public sealed record SeasonSummary(
        bool _InitialSeason, int _GemsReward, int _StartScore, int _FinalScore, int _LastSeason);

    /// <summary>A season has closed, and the player has yet to see how it ended.</summary>
    public static QelEvent EventNewSeasonReceived;

    public MultiplayerLeagueSettingsContainer _LeagueSettingsContainer = null!;

    readonly LeagueRequests m_pRequests = new();

    /// <summary>The season that is open now; 0 until the league has told.</summary>
    public int SeasonOpened { get; private set; }

    /// <summary>The end of the season, in universal time.</summary>
    public DateTime SeasonExpireDate { get; private set; }

    /// <summary>The result that waits for the player; none if there is none.</summary>
    public SeasonSummary? Summary { get; private set; }

    public static bool IsNewSeason => Live?.Summary is not null;

    static HerokuLeague? Live => IsSingletonCreated ? singleton : null;

    /// <summary>Asks which season is open, and then for those that have closed.</summary>
    public static void GetCurrentSeason()
    {
        if (HerokuSessionManager.HerokuId > 0) Live?.Ask<SeasonInfo>("getSeasonId", Live.TakeOpen);
    }

    /// <summary>
    /// The player has seen the summary and has its gems. From now on the save knows that, whenever the league hears of it.
    /// </summary>
    public static void SeasonConsumed()
    {
        if (Live is not { Summary: { } summary } league) return;
        league.Summary = null;
        var save = SaveGame.File;
        save._SeasonClosed = summary._LastSeason + 1;
        var settings = league._LeagueSettingsContainer.GetSettings(summary._FinalScore);
        save.SetArenaMultiplayerRating(summary._FinalScore, settings._RankRange);
        league.Confirm(summary._LastSeason);
    }

    /// <summary>The gems for one season that ended with this score.</summary>
    public int GetReward(int score, int seasonId) => seasonId == 0
        ? _LeagueSettingsContainer.GetSettingsHistorical(score)._InitialReward
        : _LeagueSettingsContainer.GetSettings(score)._BaseReward + (_LeagueSettingsContainer.GetDivision(score)?._Reward ?? 0);

    public string GetLeagueHistoricName(int score) => _LeagueSettingsContainer.GetSettingsHistorical(score).LeagueName;

    /// <summary>The league and the division, such as "Silver II".</summary>
    public string GetLeagueFullName(int score) => _LeagueSettingsContainer.GetFullName(score);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (IsSingleton) HerokuSessionManager.EventIdChanged.Listen(this, GetCurrentSeason);
    }

    protected override void SingletonStart() => GetCurrentSeason();

    protected override void OnAppPaused(bool paused)
    {
        if (!paused) GetCurrentSeason();
    }

    protected override void OnDestroyed()
    {
        m_pRequests.OnDestroyed();
        base.OnDestroyed();
    }

    void Ask<TAnswer>(string destination, Action<TAnswer> handler) where TAnswer : class =>
        m_pRequests.Ask<TAnswer>(destination, new PlayerId(HerokuSessionManager.HerokuId), answer =>
        {
            if (answer is not null) handler(answer);
        });

    void TakeOpen(SeasonInfo open)
    {
        (SeasonOpened, SeasonExpireDate) = (open.Id, open.Exp.ToUniversalTime());
        Ask<ClosedSeasons>("getSeasonData", TakeClosed);
    }

    /// <summary>A season that the save knows as paid is only confirmed again: the league has not heard of it yet.</summary>
    void TakeClosed(ClosedSeasons answer)
    {
        if (!SaveGame.IsSaveExists || KroxySpectatorManager.SpectatorMode) return;
        ClosedSeason[] closed = [.. (answer.Seasons ?? []).OfType<ClosedSeason>()];
        if (closed is [.., { Id: var latest }]) SeasonOpened = Math.Max(SeasonOpened, latest + 1);   // it has just closed
        int paidUpTo = SaveGame.File._SeasonClosed;
        if (paidUpTo > SeasonOpened) paidUpTo = 0;   // the clock was wrong then
        // One that is waiting stays as it is: the player gets what they are being shown, and the next one after that.
        Summary ??= Summarize(Array.FindAll(closed, season => season.Id >= paidUpTo));
        if (Summary is not null) EventNewSeasonReceived.FastInvoke();
        else if (closed is [.., var last]) Confirm(last.Id);
    }

    SeasonSummary? Summarize(ClosedSeason[] seasons) => seasons is [] ? null : new(
        seasons[^1].Id == 0, seasons.Sum(season => GetReward(season.Sc, season.Id)),
        seasons[0].Sc, seasons[^1].Nc, seasons[^1].Id);

    /// <summary>If the league does not hear it, the next list of closed seasons leads here again.</summary>
    void Confirm(int lastSeason) => m_pRequests.Ask<ClosedSeasons>(
        "seasonsConsumed", new SeasonsSeen(HerokuSessionManager.HerokuId, lastSeason),
        _ => HerokuLeaderboards.GetScore(HerokuSessionManager.HerokuId));
}
