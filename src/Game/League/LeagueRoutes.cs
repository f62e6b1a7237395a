namespace Kroxy.League;

/// <summary>The dialogs of the rankings and the seasons, and the events that open them.</summary>
public sealed class LeagueRoutes : Component
{
    public static readonly Route ArenaRankings = new("DialogArenaRankings");
    public static readonly Route ArenaRankingsAgain = ArenaRankings with { AfterNextHide = true };
    public static readonly Route MultiplayerLeague = new("DialogMultiplayerLeague");
    public static readonly Route SeasonChanged = new("DialogSeasonChanged");

    /// <summary>Shows how the last season ended, if the player has yet to see it.</summary>
    public static void ShowSeason()
    {
        if (HerokuLeague.IsSingletonCreated && HerokuLeague.singleton.Summary is { } summary)
            SeasonChanged.Open<DialogSeasonChanged>(it => it.InitDialog(summary));
    }

    protected override void OnCreated()
    {
        DialogArenaRankings.EventNewSeason.Listen(this, ShowSeason);
    }
}
