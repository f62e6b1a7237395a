namespace Kroxy.League;

/// <summary>
/// The seasons of the online arena: which one is open, which have closed since the player last looked, and what they brought.
/// </summary>
public sealed class HerokuLeague : TSingleton<HerokuLeague>
{
    /// <summary>What the closed seasons come to.</summary>
    /// <param name="_InitialSeason">The last of them was the very first season.</param>
    public sealed record SeasonSummary(bool _InitialSeason, int _GemsReward, int _StartScore, int _FinalScore);

    const string SeasonKey = "League_Season", ExpireKey = "Expire_Season";

    /// <summary>A season has closed that the player has not seen the end of.</summary>
    public static QelEvent EventNewSeasonReceived;

    public MultiplayerLeagueSettingsContainer _LeagueSettingsContainer = null!;

    /// <summary>The result of the closed seasons; none if there are none, or the player has had it.</summary>
    public SeasonSummary? m_pSeasonSummary;

    readonly NetTransporterContainer m_pTransporterContainer = new();

    /// <summary>The season that is open now; 0 until the league has told.</summary>
    public int SeasonOpened { get; private set; }

    /// <summary>The last season that the player has seen the start of.</summary>
    public int SeasonId
    {
        get => Preferences.GetInt(SeasonKey);
        private set => Preferences.SetInt(SeasonKey, value);
    }

    /// <summary>The end of the open season, in universal time; long past if it is not known.</summary>
    public DateTime SeasonExpireDate
    {
        get => DateText.Read(Preferences.GetString(ExpireKey)) ?? DateTime.MinValue;
        private set => Preferences.SetString(ExpireKey, DateText.Invariant(value));
    }

    public SeasonSummary? Summary => m_pSeasonSummary;
    public bool IsNewSeason => SeasonOpened != SeasonId && Summary is not null;

    /// <summary>Asks which season is open, and then for those that have closed.</summary>
    public static void GetCurrentSeason() { }
}
