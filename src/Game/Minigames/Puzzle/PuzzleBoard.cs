namespace Kroxy.Minigames;

/// <summary>
/// Which tile lies where. Cells count row by row from the lower left, and a tile has the number of its own cell.
/// The lower right one is taken out: where it would lie is the gap.
/// </summary>
public sealed class PuzzleBoard(int width, int height)
{
    readonly int[] m_tCellOfTile = [.. Enumerable.Range(0, width * height)];

    public int RemovedTile => width - 1;
    public int Gap => m_tCellOfTile[RemovedTile];
    public bool IsSolved => m_tCellOfTile.Index().All(tile => tile.Index == tile.Item);

    public int CellOf(int tile) => m_tCellOfTile[tile];

    public bool CanSlide(int tile) =>
        Math.Abs(CellOf(tile) % width - Gap % width) + Math.Abs(CellOf(tile) / width - Gap / width) == 1;

    /// <summary>Moves a tile into the gap; false if it does not lie beside that.</summary>
    public bool Slide(int tile)
    {
        if (!CanSlide(tile)) return false;
        (m_tCellOfTile[tile], m_tCellOfTile[RemovedTile]) = (Gap, CellOf(tile));
        return true;
    }

    /// <summary>Only by moves that the player can take back, and never straight back itself.</summary>
    public void Shuffle(int moves)
    {
        for (int last = RemovedTile; moves > 0; moves--)
            if (Enumerable.Range(0, width * height).Where(tile => tile != last && CanSlide(tile)).ToList() is [_, ..] choice)
                Slide(last = choice.RandomItem());
    }
}
