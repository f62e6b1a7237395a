/*
 * Builds the row of five crown places that shows how far a tournament's run has come, as an
 * extension method used by the arena's screen, the welcome panel and the summary. The returned
 * component gets the places and the full and empty pictures; the last place also gets an animated
 * crown for the last chance.
 */
namespace Kroxy.Content;

/// <summary>The row of crowns that a run has won, wherever it is shown.</summary>
static class TournamentCrowns
{
    const int BattlesInRun = 5;

    static readonly Sprite Crown = "icons;crown_gold", NoCrown = "icons;crown_empty";

    public static ArenaNetworkDlgSummaryTournamentProgress AddTournamentCrowns(this SceneObject parent, string name)
    {
        var row = parent.AddRow(name);
        var crowns = row.AddCrownPlaces(BattlesInRun);
        // Only the last place is asked for its last-chance state, so AddCrownPlaces must supply it
        // there.
        return row.Add(new ArenaNetworkDlgSummaryTournamentProgress
        {
            _Crowns = crowns, _CrownCompleted = Crown, _CrownNotCompleted = NoCrown,
            _LastChance = AddLastChance(crowns[^1]._StateLastChance!),
        });
    }

    /// <summary>A crown that trembles until it is bought back or lost.</summary>
    static ClipPlayer AddLastChance(SceneObject place)
    {
        // The clip below repeats this resting height of 20: it moves from 20 to 40 and back while
        // the crown tilts 8 degrees each way. Change both together, or the crown will leap when
        // the clip starts.
        var crown = place.AddIcon("Crown", Crown, 92).At(0, 20).Object;
        Effects.Stream(place.Add("Glitter").Scaled(60), Particles.Sparkles, 5, ParticleShape.Disc(0.9f));
        return place.Add<ClipPlayer>()
            .Add(new Clip("Bounce").Move(crown, (0, 0, 20), (0.12f, 0, 40), (0.3f, 0, 20))
                .Turn(crown, (0, 0), (0.1f, -8), (0.2f, 8), (0.3f, 0)))
            .Add(new Clip("Purchased").Scale(crown, (0, 1), (0.2f, 1.6f), (0.5f, 1))
                .At(0, () => KroxySfxManager.PlayOnceSfx("sfx/arena/crown")));
    }
}
