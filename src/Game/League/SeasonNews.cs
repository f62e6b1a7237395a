namespace Kroxy.League;

/// <summary>Tells the player how the last season ended, when the park opens.</summary>
public sealed class SeasonNews(KroxyParkManager park) : Component
{
    protected override void OnCreated() => park.Opening.AddStep(Show);

    static IEnumerator<Wait> Show()
    {
        if (!HerokuLeague.IsNewSeason) yield break;
        LeagueRoutes.ShowSeason();
        yield return Wait.Until(static () => DialogManager.singleton.NumOpenedDialogs == 0);
    }
}
