namespace Kroxy.Content;

/// <summary>The rankings and the seasons.</summary>
public sealed class LeagueContent : RoomContent
{
    public static MultiplayerLeagueSettingsContainer Leagues =>
        field ??= new() { _LeagueSettings = Economy.All<MultiplayerLeagueSettings>() };

    public override Component Routes => new LeagueRoutes();

    /// <summary>Adds the managers of scores and seasons, of whom the save asks as soon as it is loaded.</summary>
    public static void AddManagers(Scene scene)
    {
        scene.Add(nameof(HerokuLeaderboards)).Add(new HerokuLeaderboards { _LeagueSettingsContainer = Leagues });
        scene.Add(nameof(HerokuLeague)).Add(new HerokuLeague { _LeagueSettingsContainer = Leagues });
    }
}
