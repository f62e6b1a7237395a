/*
 * Solves the 3 by 3 puzzle by planning all moves at once and then tapping one tile per call of
 * IsOver. Think searches over boards written as strings and fills m_vPlan; IsOver pops from it and
 * plans again only when it is empty.
 */
namespace Kroxy.Tests.Keeper;

/// <summary>The sliding puzzle, by whatever brings the tiles nearer to their places: there are shorter ways.</summary>
sealed class SlidingPuzzle(Hands hands, Manners manners) : SmallGame<PuzzleManager>(hands, manners)
{
    const int Side = 3;

    readonly Stack<int> m_vPlan = [];

    protected override Place Place => Place.Puzzle;

    protected override bool IsOver()
    {
        // A stopped clock also fits a game not yet begun, so time must have passed as well.
        if (!Game._Timer.Enabled) return Game.Board.IsSolved && Game._Timer.PassedTime > 0;
        if (m_vPlan.Count == 0) Think();
        Hands.Wait(Luck.Next(3, 10) / 10f);
        if (m_vPlan.TryPop(out int tile)) Hands.Tap($"Tile{tile}");
        return false;
    }

    /// <summary>A board is written as the tiles in its cells.</summary>
    void Think()
    {
        char[] cells = new char[Side * Side];
        // The position is the cell and the character the tile: if tile 2 lies in cell 5, then
        // cells[5] is '2'. Sorted, this gives "012345678", the solved board.
        for (int tile = 0; tile < cells.Length; tile++) cells[Game.Board.CellOf(tile)] = (char)('0' + tile);
        string board = new(cells), home = string.Concat(board.Order());
        Dictionary<string, (string Before, int Tile)> seen = new() { [board] = default };
        PriorityQueue<string, int> ideas = new([(board, 0)]);
        // The board with the fewest steps left is tried first, whatever it took to get there.
        // TryAdd keeps the first way to each board, so the search cannot go in circles.
        while (ideas.TryDequeue(out string? idea, out _) && idea != home)
            foreach (var (next, tile) in MovesFrom(idea))
                if (seen.TryAdd(next, (idea, tile))) ideas.Enqueue(next, StepsFromHome(next));
        // Followed backwards from the solved board, so the first move is pushed last and popped
        // first. This needs the search to have reached home.
        for (string at = home; at != board; at = seen[at].Before) m_vPlan.Push(seen[at].Tile);
    }

    IEnumerable<(string Board, int Tile)> MovesFrom(string board)
    {
        int gap = board.IndexOf((char)('0' + Game.Board.RemovedTile));
        foreach (int cell in Enumerable.Range(0, board.Length).Where(cell => Distance(cell, gap) == 1))
        {
            char[] cells = board.ToCharArray();
            (cells[gap], cells[cell]) = (cells[cell], cells[gap]);
            yield return (new(cells), board[cell] - '0');
        }
    }

    static int StepsFromHome(string board) => board.Index().Sum(cell => Distance(cell.Index, cell.Item - '0'));
    /// <summary>
    /// Counts rows and columns, so cells 2 and 3 are 2 + 1 = 3 apart and the end of one row is no
    /// neighbour of the next.
    /// </summary>
    static int Distance(int from, int to) => Math.Abs(from % Side - to % Side) + Math.Abs(from / Side - to / Side);
}
