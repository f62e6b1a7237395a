namespace Kroxy.Multidig;

/// <summary>
/// The land of an island: grass with its shore, the holes in it, and a haze over whatever the player has not explored.
/// A cell is four tiles, each of which shows its quarter of the picture that fits its neighbours.
/// </summary>
public sealed class IslandGround : Component
{
    /// <summary>How far the land reaches beyond the cells that can be dug.</summary>
    public const int Shore = 2;

    const int OddOneIn = 5;

    public TileLayer _Grass = null!, _Holes = null!, _Fog = null!;

    /// <summary>A breath of light on every other cell, by which the player sees where to dig.</summary>
    public TileLayer _Chequers = null!;

    MultiDigSkinSO m_pSkin = null!;
    IslandMap m_pMap = null!;

    /// <summary>Begins anew with untouched grass.</summary>
    public void Lay(MultiDigSkinSO skin, IslandMap map)
    {
        (m_pSkin, m_pMap) = (skin, map);
        foreach (var layer in (TileLayer[])[_Grass, _Holes, _Fog])
            layer.Cover(new(-2 * Shore, -2 * Shore), new(2 * (map.Width + Shore), 2 * (map.Height + Shore)));
        (_Holes.Spare, _Fog.Spare) = (skin._Dug, skin._Fog);
        Draw(_Grass, skin._Grass, IsLand);
        Vary();
        _Chequers.Cover(default, new(map.Width, map.Height));
        for (int cell = 0; cell < map.Size; cell++)
            if (map.PlaceOf(cell) is var (x, y) && (x + y) % 2 > 0) _Chequers[x, y] = Sprite.White;
    }

    /// <param name="isOpen">Whether a cell shows as dug.</param>
    /// <param name="isHazy">Whether a place lies in the haze.</param>
    public void Show(Func<int, bool> isOpen, Func<GridPoint, bool> isHazy)
    {
        Draw(_Holes, m_pSkin._Dug, place => m_pMap.CellAt(place) is { } cell && isOpen(cell));
        Draw(_Fog, m_pSkin._Fog, isHazy);
    }

    /// <summary>A cell of shore all around, and before it here and there a tongue of land.</summary>
    bool IsLand(GridPoint place)
    {
        var (x, y) = place;
        int beyond = Math.Max(Math.Max(-x, x - m_pMap.Width + 1), Math.Max(-y, y - m_pMap.Height + 1));
        return beyond < Shore || (beyond == Shore && (IsTongue(x, m_pMap.Width) || IsTongue(y, m_pMap.Height)));
    }

    /// <summary>Whether a place along a side lies between two bays, and not at a corner.</summary>
    static bool IsTongue(int along, int side) => along > 1 && along < side - 1 && along % 4 != side % 4;

    void Draw(TileLayer layer, Sprite[] pictures, Func<GridPoint, bool> isThere)
    {
        for (int x = -2 * Shore; x < 2 * (m_pMap.Width + Shore); x++)
            for (int y = -2 * Shore; y < 2 * (m_pMap.Height + Shore); y++)
                layer[x, y] = isThere(new(x >> 1, y >> 1)) ? pictures[EdgeAt(x, y, isThere)] : null;
    }

    static int EdgeAt(int x, int y, Func<GridPoint, bool> isThere)
    {
        GridPoint cell = new(x >> 1, y >> 1), corner = new(2 * (x & 1) - 1, 2 * (y & 1) - 1);
        return MineRims.Of(corner, !isThere(cell.Beside(corner.X)), !isThere(cell + new GridPoint(0, corner.Y)),
            !isThere(cell + corner)) ?? MineRims.Solid;
    }

    /// <summary>Strews a flower or a stone here and there, always in the same places.</summary>
    void Vary()
    {
        for (int cell = 0; cell < m_pMap.Size; cell++)
        {
            int lot = (cell * 2654435 + 97) >> 7 & 0xff;
            if (lot % OddOneIn > 0) continue;
            var (x, y) = m_pMap.PlaceOf(cell);
            var odd = m_pSkin._GrassVariants[lot % m_pSkin._GrassVariants.Length];
            for (int quarter = 0; quarter < 4; quarter++) _Grass[2 * x + quarter % 2, 2 * y + quarter / 2] = odd;
        }
    }
}
