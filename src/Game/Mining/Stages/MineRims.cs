namespace Kroxy.Mining;

/// <summary>
/// The edge of a tunnel. A cell is four tiles, and each shows one of 13 rims by the ground at its own corner of the cell.
/// Rims 0 to 8 are a frame read row by row, with solid earth in its middle; 9 to 12 are the inner corners.
/// </summary>
public static class MineRims
{
    public const int Count = 13, Solid = 4;

    /// <param name="corner">Which quarter of its cell the tile is: -1 or 1 across, and -1 or 1 up.</param>
    /// <returns>The rim's number; null in the open.</returns>
    public static int? Of(GridPoint corner, bool wallBeside, bool wallAboveOrBelow, bool wallDiagonal)
    {
        if (wallBeside || wallAboveOrBelow) return Solid + (wallBeside ? corner.X : 0) - (wallAboveOrBelow ? 3 * corner.Y : 0);
        return wallDiagonal ? 9 + (corner.X < 0 ? 1 : 0) + (corner.Y > 0 ? 2 : 0) : null;
    }
}
