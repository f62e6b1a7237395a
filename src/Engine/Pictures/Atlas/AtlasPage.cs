namespace Kroxy.Engine;

/// <summary>The textures behind the atlas's pages: a window's graphics card.</summary>
interface IPageTextures
{
    uint Create(int width, int height);
    void Write(uint texture, int x, int y, Painting painting);
    void Delete(uint texture);
}

/// <summary>A sprite's place on a page.</summary>
sealed class AtlasCell(AtlasPage page, int x, int y, Painting painting)
{
    public AtlasPage Page { get; } = page;
    public int X { get; } = x;
    public int Y { get; } = y;
    public int Width { get; } = painting.CellWidth;
    public int Height { get; } = painting.CellHeight;
    public int Scale { get; } = painting.Scale;

    /// <summary>The texture coordinates of the sprite's lower left corner.</summary>
    public Vector2 UvOrigin { get; } = new Vector2(x + Painting.Gutter, y + Painting.Gutter + painting.Height) / page.Size;

    /// <summary>The way from there to the upper right corner.</summary>
    public Vector2 UvSize { get; } = new Vector2(painting.Width, -painting.Height) / page.Size;
}

/// <summary>One texture, filled in shelves of sprites of about the same height. Freed places are used again.</summary>
sealed class AtlasPage(uint texture, int width, int height, bool shared)
{
    readonly Gaps m_pRows = new(height);
    readonly List<Shelf> m_vShelves = [];

    public uint Texture { get; } = texture;
    public Vector2 Size { get; } = new(width, height);

    /// <summary>False if the page was cut to size for one large picture.</summary>
    public bool IsShared => shared;

    public bool IsEmpty => m_vShelves.Count == 0;

    /// <summary>The page takes in nothing more, and goes with its last sprite.</summary>
    public bool IsClosed { get; set; }

    /// <summary>The pixels that its sprites take up.</summary>
    public long Taken { get; private set; }

    /// <summary>Null if there is no room.</summary>
    public AtlasCell? Place(Painting painting)
    {
        var cell = Find(painting);
        if (cell is not null) Taken += painting.Area;
        return cell;
    }

    public void Free(AtlasCell cell)
    {
        Taken -= cell.Width * cell.Height;
        var shelf = m_vShelves.First(candidate => candidate.Y == cell.Y);
        shelf.Places.GiveBack(cell.X, cell.Width);
        if (!shelf.Places.IsUnused) return;
        m_vShelves.Remove(shelf);
        m_pRows.GiveBack(shelf.Y, shelf.Height);
    }

    AtlasCell? Find(Painting painting)
    {
        int across = painting.CellWidth, high = shared ? ShelfHeightFor(painting.CellHeight) : height;
        foreach (var shelf in m_vShelves)
            if (shelf.Height == high && shelf.Places.Take(across) is { } x) return new(this, x, shelf.Y, painting);

        if (m_pRows.Take(high) is not { } y) return null;
        m_vShelves.Add(new(y, high, new(width)));
        return new(this, m_vShelves[^1].Places.Take(across)!.Value, y, painting);
    }

    /// <summary>16, 24, 32, 48, 64, 96 and so on: with few heights, shelves fill up.</summary>
    static int ShelfHeightFor(int cellHeight)
    {
        int roomy = (int)BitOperations.RoundUpToPowerOf2((uint)cellHeight);
        return cellHeight <= roomy * 3 / 4 ? roomy * 3 / 4 : roomy;
    }

    sealed record Shelf(int Y, int Height, Gaps Places);
}
