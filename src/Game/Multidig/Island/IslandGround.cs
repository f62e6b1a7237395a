namespace Kroxy.Multidig;

/// <summary>
/// What covers the land of an island: holes, and clouds over whatever the player has not explored. A cell is four tiles, each
/// of which shows its quarter of the picture that fits its neighbours.
/// </summary>
public sealed class IslandGround : Component
{
    public TileLayer _Holes = null!, _Fog = null!;

    /// <summary>Where clouds have just parted.</summary>
    public Template _Puff = null!;

    MultiDigSkinSO m_pSkin = null!;
    IslandMap m_pMap = null!;

    /// <summary>Begins anew with untouched land.</summary>
    public void Lay(MultiDigSkinSO skin, IslandMap map)
    {
        (m_pSkin, m_pMap) = (skin, map);
        _Holes.Cover(default, new(2 * map.Width, 2 * map.Height));
        _Fog.Cover(default, new(2 * map.Width, 2 * map.Height));
        (_Holes.Spare, _Fog.Spare) = (skin._Dug, skin._Fog);
    }

    /// <param name="isOpen">Whether a cell shows as dug.</param>
    /// <param name="isHazy">Whether a cell lies under clouds.</param>
    public void Show(Func<int, bool> isOpen, Func<int, bool> isHazy)
    {
        for (int cell = 0; cell < m_pMap.Size; cell++)
            if (_Fog[2 * (cell % m_pMap.Width), 2 * (cell / m_pMap.Width)] is not null && !isHazy(cell))
                _Puff.Instantiate(Object, position: Transform.ToWorld(m_pMap.MiddleOf(cell)));
        Draw(_Holes, m_pSkin._Dug, isOpen);
        Draw(_Fog, m_pSkin._Fog, isHazy);
    }

    void Draw(TileLayer layer, Sprite[] pictures, Func<int, bool> isThere)
    {
        for (int x = 0; x < 2 * m_pMap.Width; x++)
            for (int y = 0; y < 2 * m_pMap.Height; y++)
                layer[x, y] = IsThere(new(x >> 1, y >> 1)) ? pictures[EdgeAt(x, y, IsThere)] : null;

        bool IsThere(GridPoint place) => m_pMap.CellAt(place) is { } cell && isThere(cell);
    }

    static int EdgeAt(int x, int y, Func<GridPoint, bool> isThere)
    {
        GridPoint cell = new(x >> 1, y >> 1), corner = new(2 * (x & 1) - 1, 2 * (y & 1) - 1);
        return MineRims.Of(corner, !isThere(cell.Beside(corner.X)), !isThere(cell + new GridPoint(0, corner.Y)),
            !isThere(cell + corner)) ?? MineRims.Solid;
    }
}
