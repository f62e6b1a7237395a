/*
 * Draws small mines, does one thing to each and compares what is left with a second drawing. Story
 * cuts its text into the two sides, draws the left one, runs the action, lets the grid settle and
 * returns a message if the right one does not match. AssertNone receives the messages of a whole
 * test together, so one broken story does not hide the next. The actions are delegates because
 * they must run after Story has drawn the grid.
 */
namespace Kroxy.Tests.Mining;

/// <summary>Each story is a grid before and after something was done to it; columns and rows count from the lower left.</summary>
public sealed class DrawnGridTests : GroundTest
{
    /// <summary>
    /// Each of these changes one rule of Plain, so a story that ends differently under it shows
    /// what that rule does.
    /// </summary>
    static readonly MineRules Slippery = Plain with { SlipperyRocks = true }, Weightless = Plain with { GravityActive = false };
    static readonly MineRules Crushing = Plain with { RockHitBottomDestroyed = true };

    /// <summary>
    /// O is a rock, # firm sand, % weak sand, $ a treasure and a dot an empty cell. In the pile the
    /// first blow weakens the sand and the second breaks it, so both rocks end one row lower.
    /// Without gravity the rock from column 1 stops at 3 beside the pair, and the farther of the
    /// two runs on to 7 and cracks the sand at 8.
    /// </summary>
    [WorldFact]
    public void Rocks() => AssertNone([
        .. Story("a rock cracks the sand it lands on", Dig(0, 1), """
            O  .
            #  O
            #  %
            """),
        .. Story("unless the stage has firm sand", Dig(0, 1), """
            O  .
            #  O
            #  #
            """, Plain with { SandHitByRockBecameWeak = false }),
        .. Story("it breaks through weak sand, and a treasure stops it", Dig(0, 3), """
            O  .
            #  .
            %  .
            %  O
            $  $
            """),
        .. Story("a pile falls as one, and each rock's blow goes through to the sand", Dig(0, 3), """
            O  .
            O  .
            #  .
            .  O
            #  O
            $  $
            """),
        .. Story("it stays on another rock", Dig(1, 1), """
            .O.  ...
            .#.  .O.
            .O#  .O#
            """),
        .. Story("or slides off it to the side that has a drop", Dig(1, 1), """
            .O.  ...
            .#.  ...
            .O#  OO#
            """, Slippery),
        .. Story("the crushers take a rock, and the one that lay there", Dig(0, 1), """
            O  .
            #  .
            O  .
            """, Crushing),
        .. Story("a blast moves no rock", Dynamite(0, 1), """
            .O..  .O..
            $$.$  .$.$
            """),
        .. Story("but a slippery one, which then drops", Dynamite(0, 1), """
            .O..  ....
            $$.$  .$O$
            """, Slippery),
        .. Story("without gravity it slides until it hands its speed on", Dynamite(0, 0), """
            .O..OO..#  ...OO..O%
            """, Weightless),
        .. Story("but not in the miner's mine", Dynamite(0, 0), """
            .O..  .O..
            """, Weightless with { HasAvatar = true }),
        .. Story("a blast in its own cell has no direction", Dynamite(1, 0), """
            .O.  .O.
            """, Slippery),
        .. Story("the radar breaks it, and what lay on it comes down", () => Grid.DropRadar(new(0, 0), []), """
            O  .
            O  O
            """),
    ]);

    /// <summary>
    /// A stick clears its own cell and the four beside it, whatever sand or treasure is there. The
    /// stick that falls through weak sand lands in row 2, so its cross reaches down to row 1 and
    /// leaves row 0 whole.
    /// </summary>
    [WorldFact]
    public void Explosives() => AssertNone([
        .. Story("a lit stick clears a cross", Dig(1, 1), """
            ###  #.#
            $!%  ...
            ###  #.#
            """),
        .. Story("a stick falls through weak sand, and goes off where it lands", Dig(1, 3), """
            #!#  #.#
            ###  #.#
            #%#  ...
            ###  #.#
            ###  ###
            """),
        .. Story("a flying stick rises, and goes off under the roof", Dig(1, 1), """
            ###  #.#
            #.#  ...
            ###  #.#
            #^#  #.#
            """),
        .. Story("a falling rock sets a stick off", Dig(1, 3), """
            #O#  #.#
            ###  #.#
            #!#  ...
            ###  #O#
            $$$  $$$
            """),
        .. Story("and a sand bomb", Dig(1, 1), """
            #O#  #.#
            ###  #.#
            #B#  .O.
            """),
        .. Story("a chain runs through bombs, sticks and gas", Dig(0, 0), """
            ######  .....#
            B!gRB#  ......
            """),
        .. Story("a container breaks where it lands, and its gas fills the tunnel", Dig(0, 1), """
            C#.  g#.
            ###  g##
            ..#  gg#
            """),
        .. Story("a rock falls through gas", Dig(0, 1), """
            O  g
            #  g
            g  O
            """),
        .. Story("after an explosion no gas spreads", Dynamite(0, 0), """
            g#g  ..g
            """),
        .. Story("no rock hangs on gas when the rock under it is broken", RadarAfter(Dig(0, 1)), """
            O  g
            O  g
            #  g
            g  O
            """),
    ]);

    /// <summary>
    /// Water weakens the firm sand it passes and washes away what was weak before: of rows 2, 1 and
    /// 0 the middle one goes and the others turn weak. R marks the remote bombs. The B stays
    /// although the blast below reaches the cell under it.
    /// </summary>
    [WorldFact]
    public void WaterAndTriggers() => AssertNone([
        .. Story("water softens sand, washes weak sand away, and drains", Dig(0, 3), """
            ~  .
            #  .
            #  %
            %  .
            #  %
            """),
        .. Story("it runs off a treasure toward a drop", Dig(1, 2), """
            #~#  #.#
            ##.  #..
            $$#  $$~
            $$$  $$$
            """),
        .. Story("it runs without gravity too", () => { }, """
            ~.  .~
            $.  $.
            """, Weightless),
        .. Story("a rock on the trigger fires the remote bombs, and no other", Dig(0, 1), """
            O#R#B  ....B
            #####  .#.#.
            T###R  O##..
            """),
        .. Story("a blast does not press it", Dynamite(1, 0), """
            T.##  T..#
            """),
        .. Story("the laser cuts its row as far as a rock", Shoot(row: 4), """
            #$O##  ..O##
            #####  #####
            ####O  ####.
            #####  ####.
            ####L  ####O
            """),
    ]);

    Action Dig(int column, int row) => () => Tap(column, row);
    Action Dynamite(int column, int row) => () => Grid.DropDynamite(new(column, row));

    /// <summary>
    /// The rocks must have come to rest before the radar drops, so that one lies in the cell it
    /// breaks and the other has something to fall from.
    /// </summary>
    Action RadarAfter(Action first) => () =>
    {
        first();
        Settle();
        Grid.DropRadar(new(0, 0), []);
    };

    /// <summary>
    /// The laser waits left of the grid, in column -1. Digging in row 1 of the last column drops
    /// the rock above it on the L in row 0, which fires the laser. A drawing for this needs both in
    /// that column.
    /// </summary>
    Action Shoot(int row) => () =>
    {
        Laser.Init(new(-1, row));
        Tap(Grid.NumColumns - 1, 1);
    };

    IEnumerable<string> Story(string title, Action act, string drawings, MineRules? rules = null)
    {
        // Two spaces part the drawings, so a cell is never drawn as a space. Rows are joined with
        // a slash from the top down, the form in which Drawing is compared.
        string Side(int side) => string.Join('/', drawings.Split('\n').Select(line => line.Trim().Split("  ")[side]));
        Draw(Side(0), rules);
        act();
        Settle();
        Host.Run(2);   // for the gas
        // An empty list means success; otherwise the message gives the title, the grid as it is
        // and the grid as expected.
        return Drawing == Side(1) ? [] : [$"{title}: {Drawing}, not {Side(1)}"];
    }
}
