namespace Kroxy.Engine;

/// <summary>A table of square pictures, side by side. Only those in view cost anything.</summary>
public sealed class TileLayer : Renderer
{
    Sprite?[,] m_tTiles = new Sprite?[0, 0];
    GridPoint m_pFirst;

    public float TileSize { get; set; } = 1;

    /// <summary>How many tiles to a side share one picture, of which each shows its own part.</summary>
    public int TilesPerPicture { get; set; } = 1;

    /// <summary>Where the lower left corner of tile (0, 0) lies.</summary>
    public Vector2 Origin { get; set; }

    /// <summary>Pictures that may be laid later, and should be ready then.</summary>
    public Sprite[] Spare { get; set; } = [];

    public Sprite? this[int x, int y]
    {
        get => m_tTiles[x - m_pFirst.X, y - m_pFirst.Y];
        set => m_tTiles[x - m_pFirst.X, y - m_pFirst.Y] = value;
    }

    public bool Contains(int x, int y) =>
        (uint)(x - m_pFirst.X) < m_tTiles.GetLength(0) && (uint)(y - m_pFirst.Y) < m_tTiles.GetLength(1);

    /// <summary>Begins anew with the places from <paramref name="first"/> up to, but without, <paramref name="end"/>.</summary>
    public void Cover(GridPoint first, GridPoint end, Sprite? tile = null)
    {
        (m_pFirst, m_tTiles) = (first, new Sprite?[end.X - first.X, end.Y - first.Y]);
        for (int x = first.X; x < end.X; x++)
            for (int y = first.Y; y < end.Y; y++)
                this[x, y] = tile;
    }

    public override void Draw(DrawList list)
    {
        var corner = Origin + new Vector2(m_pFirst.X, m_pFirst.Y) * TileSize;
        int columns = m_tTiles.GetLength(0), first = 0, end = columns;
        while (first < end && !IsSeen(first)) first++;
        while (end > first && !IsSeen(end - 1)) end--;
        for (int y = 0; y < m_tTiles.GetLength(1); y++)
        {
            float bottom = corner.Y + y * TileSize;
            if (!list.Shows(new(corner.X, bottom, columns * TileSize, TileSize))) continue;
            for (int x = first; x < end; x++)
                if (m_tTiles[x, y] is { } tile)
                    list.Add(tile, new Rect(corner.X + x * TileSize, bottom, TileSize, TileSize), PartAt(x, y));
        }

        bool IsSeen(int column) =>
            list.Shows(new(corner.X + column * TileSize, corner.Y, TileSize, m_tTiles.GetLength(1) * TileSize));
    }

    Rect PartAt(int x, int y)
    {
        if (TilesPerPicture == 1) return DrawList.Whole;
        float side = 1f / TilesPerPicture;
        return new(PlaceInPicture(x + m_pFirst.X) * side, PlaceInPicture(y + m_pFirst.Y) * side, side, side);
    }

    int PlaceInPicture(int tile) => (tile % TilesPerPicture + TilesPerPicture) % TilesPerPicture;

    public override void ListSprites(ICollection<Sprite> sprites)
    {
        foreach (var tile in m_tTiles.OfType<Sprite>().Concat(Spare).Distinct()) sprites.Add(tile);
    }
}
