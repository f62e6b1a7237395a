/*
 * Builds the audience of a battle and gives it to one ArenaSpectatorsManager. AddStand draws a
 * stand and returns its seats as benches, and AddSpectator makes the people, who are not tied to a
 * seat here; the manager receives both lists, along with the spots outside, at the edge and at the
 * gate. Drawing order carries the illusion of depth: a bench lies just behind the front of its own
 * row and before the row above it.
 */
using static Kroxy.Content.ArenaScene;

namespace Kroxy.Content;

/// <summary>
/// The two stands with their torches, and the people who fill them. From row to row they go in the tower at a stand's outer end.
/// </summary>
static class ArenaCrowd
{
    /// <summary>
    /// Two stands of 3 rows with 4 seats make 24 benches, so 22 spectators leave at least two
    /// empty. Every child needs a picture of its own, child1 to child6.
    /// </summary>
    const int NumSpectators = 22, Children = 6, Rows = 3, SeatsInRow = 4;
    const float StandsFoot = 622, RowRise = 66, SeatPitch = 72;

    public static void Add(SceneObject root, BattleFlow flow)
    {
        // The front of the lowest row has the order StandsOrder + 6, so the haze at + 7 lies over
        // all rows.
        root.AddProp("arena;haze", x: -3 * Screen.Width, y: 300, StandsOrder + 2 * Rows + 1).Transform.Scale = new(7, 1);
        root.Add(new ArenaSpectatorsManager
        {
            _Flow = flow,
            _Benches = [.. AddStand(root, x: 160), .. AddStand(root, x: 590)],
            _Spectators = [.. Enumerable.Range(0, NumSpectators).Select(number => AddSpectator(root, number))],
            _HumanItems = [.. Economy.All<KroxyFoodBoothSettingsSO>().Select(
                booth => new ArenaSpectatorsManager.HumanItems(booth._Id, booth._SellingObjectMiniature!))],
            _Outside = Rect.Between(Spot(x: 56, y: 2200), Spot(x: 84, y: 1190)),
            _Edge = Spot(x: 60, y: 770),
            _Gate = Spot(x: -55, y: StandsFoot + 26),
            _Middle = Screen.Center.X / 100,
            _SfxCheer = "sfx/arena/crowd_cheer",
            _SfxMarvel = "sfx/arena/crowd_ooh",
        });
    }

    static List<ArenaSpectatorBench> AddStand(SceneObject root, float x)
    {
        // Points from the stand to the middle of the screen. Offsets multiplied by it mirror one
        // stand into the other, so the tower and torch, which subtract theirs, end up on the outer
        // side.
        int inward = x < Screen.Center.X ? 1 : -1;
        root.AddProp("arena;stand", x, StandsFoot, StandsOrder);
        root.AddProp("arena;stand_tower", x - 238 * inward, StandsFoot + 33, 0).Object.Sorting = new(SortingLayers.Zoo, ByHeight: true);
        var torch = root.AddProp("arena;torch", x - 142 * inward, y: 682, order: -1).Object.Scaled(0.8f);
        torch.Add("Flame").At(0, 1.6f).Add(new SpriteRenderer { Sprite = "arena;flame1" })
            .Flickers("arena;flame", frames: 3, seconds: 0.13f);

        // Filled row by row from the lowest, so a bench has the index row * 4 + seat within its
        // stand, and the second stand begins at 12 in the joined list.
        List<ArenaSpectatorBench> benches = [];
        for (int row = 0; row < Rows; row++)
        {
            // Lower rows lie in front: the fronts get + 6, + 4 and + 2, and the benches + 5, + 3
            // and + 1. The step of two leaves room for the people between two fronts.
            int order = StandsOrder + 2 * (Rows - row);
            root.AddProp($"arena;stand_front{row + 1}", x, StandsFoot, order);
            for (int seat = 0; seat < SeatsInRow; seat++)
            {
                var bench = root.Add("Bench").Add(new ArenaSpectatorBench { _Sorting = new(SortingLayers.Zoo, order - 1) });
                // The seats lie at -108, -36, 36 and 108 from the middle. The second row moves 10
                // outwards and the others 24 inwards, which staggers them by 34, almost half a
                // seat.
                float along = (seat - 1.5f) * SeatPitch + (row == 1 ? -10 : 24) * inward;
                // Spot counts y downwards, so higher rows have smaller values: 594, 528 and 462.
                bench.Transform.Position = Spot(x + along, StandsFoot - 28 - row * RowRise);
                benches.Add(bench);
            }
        }
        return benches;
    }

    /// <summary>Each draws from looks of its own, so that the stands are never full of twins.</summary>
    static ArenaSpectator AddSpectator(SceneObject root, int number)
    {
        var person = root.Add($"Spectator{number}").Scaled(0.94f);
        person.Sorting = new(SortingLayers.Zoo, ByHeight: true);
        var snack = new PuppetPiece { Part = "arm_near", Position = new(-14, 96), Scale = 0.6f };
        bool isChild = number < Children;
        // Adults have two looks, five pairs in all: number 6 gets visitors 3 and 4, number 10 gets
        // 1 and 2. Sixteen adults share them, so a pair serves three or four people.
        string[] looks = isChild
            ? [$"people;child{number + 1}"]
            : [$"people;visitor{number % 5 * 2 + 1}_front", $"people;visitor{number % 5 * 2 + 2}_front"];

        var frown = person.Add("Frown").At(0, 1.75f).Hidden();
        frown.Sorting = new(SortingLayers.Effects);
        frown.Add(new SpriteRenderer { Sprite = "moods;sad2", Centered = true, PixelsPerUnit = 170 });
        return person.Add(new ArenaSpectator
        {
            _Puppet = person.Add("Figure").At(0, isChild ? 0.16f : 0)   // a child's hips are lower than the bench
                .Add(new Puppet { Figure = looks[0], Motion = "people", Pieces = { snack } }),
            _Item = snack,
            _HumanSprites = looks,
            _HumanHeight = new(0.95f, 1.05f),
            _AngryFace = frown,
            _AngryClips = ["sfx/visitors/angry_1", "sfx/visitors/angry_2", "sfx/visitors/angry_3"],
        });
    }
}
