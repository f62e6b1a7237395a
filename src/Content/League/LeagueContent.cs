namespace Kroxy.Content;

/// <summary>The rankings and the seasons.</summary>
public sealed class LeagueContent : RoomContent
{
    /// <summary>Of each league, for its arena and for the sheets behind its divisions.</summary>
    static readonly Color[] m_vColors =
        [Color.Rgb(0xf3d3b4), Color.Rgb(0xdfe6f3), Color.Rgb(0xfff3d2), Color.Rgb(0xcdf0dc), Color.Rgb(0xe6d6fb)];

    public static MultiplayerLeagueSettingsContainer Leagues => field ??= MakeLeagues();

    public override Component Routes => new LeagueRoutes();

    /// <summary>Adds the managers of scores and seasons, of whom the save asks as soon as it is loaded.</summary>
    public static void AddManagers(Scene scene)
    {
        scene.Add(nameof(HerokuLeaderboards)).Add(new HerokuLeaderboards { _LeagueSettingsContainer = Leagues });
        scene.Add(nameof(HerokuLeague)).Add(new HerokuLeague { _LeagueSettingsContainer = Leagues });
    }

    public override void Register()
    {
        Economy.Finish<MultiplayerLeagueSettings>(league => league._ArenaSprite = "arena;bg_online_rated");
        RankingsLook.Register();
        LeagueChangeLook.Register();
        SeasonLook.Register();
    }

    public override void AddToPark(KroxyParkManager park) => park.Object.Add(new SeasonNews(park));

    static MultiplayerLeagueSettingsContainer MakeLeagues()
    {
        var leagues = Economy.All<MultiplayerLeagueSettings>();
        foreach (var (league, color) in leagues.Zip(m_vColors))
        {
            league._ArenaColor = color;
            foreach (var division in league._Divisions) division._DivisionColor = color;
        }
        return new() { _LeagueSettings = leagues };
    }
}
