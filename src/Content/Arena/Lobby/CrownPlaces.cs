/*
 * Makes the row of places for crowns in a battle's result, each with a separate object for every
 * state a crown can be in. AddCrownPlaces makes the places and AddCrown fills one, using its local
 * AddCushion for the states that show a crown. The code that holds the returned array picks the
 * state to show; the sounds and movements belong to the states' own clips.
 */
namespace Kroxy.Content;

/// <summary>The cushions on which a battle's result lays its crowns.</summary>
static class CrownPlaces
{
    /// <summary>
    /// Names count from 1, so a count of 3 gives Crown1 to Crown3; 0 gives an empty array and a
    /// negative count throws.
    /// </summary>
    public static ArenaDlgSummaryProgressCrown[] AddCrownPlaces(this SceneObject row, int count) =>
        [.. Enumerable.Range(1, count).Select(number => AddCrown(row.Add($"Crown{number}").Sized(120, 118)))];

    static ArenaDlgSummaryProgressCrown AddCrown(SceneObject root)
    {
        var crown = root.Add(new ArenaDlgSummaryProgressCrown());
        crown._StateNotCompleted = AddCushion("Open", grey: true, out crown._StateNotCompletedCrown);
        crown._StateCompleted = AddCushion("Won", grey: false, out crown._StateCompletedCrown);
        crown._StateLastChance = root.AddPicture("LastChance", "league;crown_place_now").Object;

        var won = crown._StateJustCompleted = AddCushion("JustWon", grey: false, out crown._StateJustCompletedCrown);
        var gold = crown._StateJustCompletedCrown.Object;
        Effects.Burst(won.Add("Stars").At(0, 20).Scaled(60), Particles.Stars, 14, times: [0.3f]);
        // Keys are time, x and y: the crown drops from 150 to 14 in 0.3 seconds, bounces to 34 and
        // rests at 20, the height AddCushion gives it. Change both together, or the crown will
        // come to rest off its cushion.
        won.Plays(new Clip("Land").Move(gold, (0, 0, 150), (0.3f, 0, 14), (0.42f, 0, 34), (0.55f, 0, 20))
            .Scale(gold, (0, 2.2f), (0.3f, 1)).At(0, () => KroxySfxManager.PlayOnceSfx("sfx/arena/crown")), unscaledTime: true);

        var lost = crown._StateJustLost = AddCushion("JustLost", grey: true, out crown._StateJustLostCrown);
        var cross = lost.AddIcon("Cross", "ui;cross", 62).At(0, 16).Object;
        lost.Plays(new Clip("Cross").Scale(cross, (0, 0), (0.3f, 1)).Eased(Curve.Overshoot)
            .At(0, () => KroxySfxManager.PlayOnceSfx("sfx/arena/hit_weak")), unscaledTime: true);
        return crown;

        SceneObject AddCushion(string name, bool grey, out Image picture)
        {
            // States start hidden, so none shows until the progress has chosen one.
            var state = root.Add(name).Hidden();
            state.AddPicture("Cushion", "league;crown_place_won").Object.Add(new Group { Grey = grey ? 1 : 0 });
            picture = state.AddIcon("Crown", "icons;crown_gold", 92).At(0, 20);
            return state;
        }
    }
}
