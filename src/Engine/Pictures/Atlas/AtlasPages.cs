namespace Kroxy.Engine;

/// <summary>Gives paintings a place: on a shared page, or, for a backdrop, on a page of its own size.</summary>
sealed class AtlasPages(IPageTextures textures)
{
    /// <summary>The width and height of a shared page at single scale. Of larger ones too much would lie idle.</summary>
    const int Side = 2048;

    /// <summary>A picture that is larger or taller than this at single scale gets a page of its own.</summary>
    const int LargestShared = 400_000, TallestShared = 768;

    /// <summary>How full a shared page gets: its shelves leave gaps.</summary>
    const float Filling = 0.7f;

    readonly List<AtlasPage> m_vPages = [];
    readonly HashSet<Sprite> m_vSprites = [];

    /// <summary>Every sprite that has a place.</summary>
    public IReadOnlyCollection<Sprite> Sprites => m_vSprites;

    /// <summary>The pixels that they take up.</summary>
    public long Area { get; private set; }

    /// <summary>Puts a sprite's new pixels in the place of those it had.</summary>
    public void Put(Painting painting)
    {
        Remove(painting.Sprite);
        var cell = Place(painting);
        textures.Write(cell.Page.Texture, cell.X, cell.Y, painting);
        painting.Sprite.Cell = cell;
        m_vSprites.Add(painting.Sprite);
        Area += cell.Width * cell.Height;
    }

    public void Remove(Sprite sprite)
    {
        if (sprite.Cell is not { } cell) return;
        sprite.Cell = null;
        m_vSprites.Remove(sprite);
        Area -= cell.Width * cell.Height;
        cell.Page.Free(cell);
        if (cell.Page.IsEmpty && m_vPages.Remove(cell.Page)) textures.Delete(cell.Page.Texture);
    }

    /// <summary>
    /// What is freed lies scattered, so no shared page would ever become empty by itself. As soon as some could hold what lies
    /// on all, the emptiest take in nothing more; their sprites, which are returned, have to be put in place once more.
    /// </summary>
    public List<Sprite> Vacate()
    {
        var shared = m_vPages.Where(page => page.IsShared).OrderByDescending(page => page.Taken).ToList();
        float left = shared.Sum(page => page.Taken);
        foreach (var page in shared)
        {
            page.IsClosed = left <= 0;
            left -= Filling * page.Size.X * page.Size.Y;
        }
        return [.. m_vSprites.Where(sprite => sprite.Cell!.Page.IsClosed)];
    }

    AtlasCell Place(Painting painting)
    {
        int scale = painting.Scale, width = painting.CellWidth, height = painting.CellHeight;
        if (width * height > LargestShared * scale * scale || height > TallestShared * scale || width > Side * scale)
            return AddPage(width, height, shared: false).Place(painting)!;
        foreach (var page in m_vPages)
            if (page is { IsShared: true, IsClosed: false } && page.Place(painting) is { } cell) return cell;
        return AddPage(Side * scale, Side * scale, shared: true).Place(painting)!;
    }

    AtlasPage AddPage(int width, int height, bool shared)
    {
        m_vPages.Add(new(textures.Create(width, height), width, height, shared));
        return m_vPages[^1];
    }
}
