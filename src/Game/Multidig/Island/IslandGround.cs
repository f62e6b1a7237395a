namespace Kroxy.Multidig;

/// <summary>
/// The holes in the land of an island. A cell is four tiles, each of which shows its quarter of the picture that fits its
/// neighbours.
/// </summary>
public sealed class IslandGround : Component
{
    public TileLayer _Holes = null!;

    MultiDigSkinSO m_pSkin = null!;
    IslandMap m_pMap = null!;

    /// <summary>Begins anew with untouched land.</summary>
    public void Lay(MultiDigSkinSO skin, IslandMap map)
    {
        (m_pSkin, m_pMap) = (skin, map);
        _Holes.Cover(default, new(2 * map.Width, 2 * map.Height));
        _Holes.Spare = skin._Dug;
    }

    /// <param name="isOpen">Whether a cell shows as dug.</param>
    public void Show(Func<int, bool> isOpen)
    {
        for (int x = 0; x < 2 * m_pMap.Width; x++)
            for (int y = 0; y < 2 * m_pMap.Height; y++)
                _Holes[x, y] = IsOpen(new(x >> 1, y >> 1)) ? m_pSkin._Dug[EdgeAt(x, y, IsOpen)] : null;

        bool IsOpen(GridPoint place) => m_pMap.CellAt(place) is { } cell && isOpen(cell);
    }

    static int EdgeAt(int x, int y, Func<GridPoint, bool> isOpen)
    {
        GridPoint cell = new(x >> 1, y >> 1), corner = new(2 * (x & 1) - 1, 2 * (y & 1) - 1);
        return MineRims.Of(corner, !isOpen(cell.Beside(corner.X)), !isOpen(cell + new GridPoint(0, corner.Y)),
            !isOpen(cell + corner)) ?? MineRims.Solid;
    }
}
