/*
 * Plays a mine one frame at a time: Play sits out its own pauses, collects a find that lies free,
 * and otherwise presses one arrow key toward something worth having. Only finds noticed on the
 * screen steer it, apart from the plain ground it digs when there is nothing better. Mine searches
 * step by step for the nearest goal, while Drill chooses a row and shoots sideways along it. When
 * neither offers a step, Play returns true.
 */
namespace Kroxy.Tests.Keeper;

/// <summary>Plays a free mine as somebody would who wants its bones: by what is on the screen, at the pace of a hand.</summary>
sealed class SensiblePlayer(Hands hands, SuperminerDigManager dig, bool picky)
{
    const float SecondsToLook = 1.5f, SecondsToTap = 0.3f, SecondsToTake = 1;

    /// <summary>How many steps he goes out of his way for a pile.</summary>
    const int Detour = 3;

    /// <summary>In the order of the arrow keys.</summary>
    static readonly GridPoint[] Ways = [MineGrid.Left, MineGrid.Right, MineGrid.Up, MineGrid.Down];

    /// <summary>
    /// A find stays noticed after it has scrolled out of view, so he can still head for it.
    /// </summary>
    readonly HashSet<HiddenFind> m_vSeen = [];
    double m_fWaitsUntil = Time.Game + SecondsToLook;
    bool m_bSawBottom;

    SuperminerPlayer Avatar => dig._Player;
    MineGrid Grid => dig._Grid;

    /// <summary>One frame of play; true when he leaves. A picky one does so unless a bone peeps out somewhere.</summary>
    public bool Play()
    {
        if (Hands.Dialog is DialogMentor) hands.Press(Key.Enter);
        if (Time.Game < m_fWaitsUntil || Grid.IsDigging || !Grid.IsStill) return false;
        var lying = dig._Finds.All.Where(find => !find.IsCollected).ToList();
        m_vSeen.UnionWith(lying.Where(find => find.Cells.Any(cell =>
            InView(cell) && (find is HiddenPile || Grid.IsEmptyCell(cell) || Grid[cell] is { Glows: true }))));
        // Comes before the check for the end, so that a find already free is taken even when the
        // avatar is over.
        if (lying.Find(find => find.CanBeCollected && find.Cells.Any(InView)) is { } free)
        {
            hands.Tap(Grid.ScreenPointOf(free.Cells.First(InView)));
            m_fWaitsUntil = Time.Game + SecondsToTake;
            return false;
        }
        if (Avatar.IsOver || dig._Finds.NumMissed == 0) return true;

        // The key is true for bones and false for all other finds. Going through lying drops those
        // collected since they were noticed.
        var wanted = lying.Where(m_vSeen.Contains).ToLookup(find => find is HiddenBone, find => find.Cells);
        HashSet<GridPoint> bone = [.. wanted[true].SelectMany(cells => cells).Where(cell => !Grid.IsClear(cell))];
        HashSet<GridPoint> piles = [.. wanted[false].SelectMany(cells => cells)];
        if ((Avatar is SuperminerPlayerDrill ? Drill(bone) : Mine(bone, piles)) is not { } way) return true;

        // The drill runs under a held finger.
        m_fWaitsUntil = Time.Game + (Avatar is SuperminerPlayerDrill && way.X == 0 ? 0 : SecondsToTap);
        // Relies on the arrow keys following one another in Key just as in Ways: Up has index 2,
        // so Key.Left + 2 has to be Key.Up.
        hands.Press(Key.Left + Array.IndexOf(Ways, way));
        return false;
    }

    bool InView(GridPoint place) => Grid.ScreenPointOf(place)
        is { X: > 0 and < Screen.Width, Y: > 130 and < Screen.Height - 100 };

    /// <summary>
    /// Bones come first at any distance. A picky player stops there; others try a near pile, then
    /// closed ground with fewer than two open sides, then any closed ground.
    /// </summary>
    GridPoint? Mine(HashSet<GridPoint> bone, HashSet<GridPoint> piles) => FirstStep(bone.Contains) ?? (picky ? null
        : FirstStep(piles.Contains, Detour) ?? FirstStep(place => !Grid.IsOpen(place) && OpenSides(place) < 2)
            ?? FirstStep(place => !Grid.IsOpen(place)));

    int OpenSides(GridPoint place) => MineGrid.Sides.Count(side => Grid.IsOpen(place + side));

    /// <summary>
    /// A breadth-first search that returns the first step of a shortest way to a goal, or null if
    /// none is within reach.
    /// </summary>
    GridPoint? FirstStep(Func<GridPoint, bool> isGoal, int most = int.MaxValue)
    {
        Queue<(GridPoint Place, GridPoint? First, int Steps)> ways = new([(Avatar.Place, null, 0)]);
        HashSet<GridPoint> reached = [Avatar.Place];
        // Places come out in order of distance, so the first one too far ends the search. With
        // most = 3, places 2 steps away are still expanded and goals up to 3 steps away are found.
        // Shuffled sides vary the choice between equal ways.
        while (ways.TryDequeue(out var way) && way.Steps < most)
            foreach (var side in MineGrid.Sides.OrderBy(_ => Dice.Value))
            {
                var next = way.Place + side;
                if (!reached.Add(next) || !(Grid.IsEmptyCell(next) || CanBreak(next))) continue;
                if (isGoal(next)) return way.First ?? side;
                ways.Enqueue((next, way.First ?? side, way.Steps + 1));
            }
        return null;
    }

    bool CanBreak(GridPoint place) => Grid[place] is { } cell && (cell.Type.IsGround || cell.HasItemType(MineItem.EType.ROCK));

    // He looks down the whole shaft first, and then cuts every other row on his way up.
    GridPoint? Drill(HashSet<GridPoint> bone)
    {
        var at = Avatar.Place;
        // Once true it stays true, or he would turn down again as soon as the bottom left the view
        // on his way up.
        m_bSawBottom |= InView(at with { Y = 0 }) || !Grid.IsEmptyCell(at + MineGrid.Down);
        if (bone.Count == 0 && !m_bSawBottom) return MineGrid.Down;

        var rows = Grid.Cells.Select(cell => cell.Place).Where(place => !picky && place.Y % 2 == 0);
        // The nearest row wins. A sideways step may cut into ground, but an upward or downward one
        // counts only if the next cell is empty. A picky player without a bone has no rows, so the
        // result is null.
        return (bone.Count > 0 ? bone : rows).Where(CanShoot).OrderBy(place => Math.Abs(place.Y - at.Y))
            .Select(WayToward).FirstOrDefault(way => way!.Value.X != 0 || Grid.IsEmptyCell(at + way.Value));

        GridPoint? WayToward(GridPoint place) =>
            place.Y == at.Y ? new(Math.Sign(place.X - at.X), 0) : new(0, Math.Sign(place.Y - at.Y));
    }

    bool CanShoot(GridPoint place)
    {
        int side = Math.Sign(place.X - Avatar.Place.X);
        // Walks from the target back to the avatar's column: from x = 4 to a target at 7 it checks
        // 7, 6 and 5. A target in his own column has side 0 and is refused.
        for (int x = place.X; x != Avatar.Place.X; x -= side)
            if (!Grid.IsEmptyCell(place with { X = x }) && !CanBreak(place with { X = x }))
                return false;
        return side != 0 && CanBreak(place);
    }
}
