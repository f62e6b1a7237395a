namespace Kroxy.Engine;

/// <summary>Gives paintings a place: on a shared page, or, for a backdrop, on a page of its own size.</summary>
sealed class AtlasPages(IPageTextures textures)
{
    /// <summary>The width of a shared page. At single scale it is half as high, so that little of it lies idle.</summary>
    const int Width = 4096;

    /// <summary>A picture that is larger or taller than this at single scale gets a page of its own.</summary>
    const int LargestShared = 400_000, TallestShared = 768;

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

    AtlasCell Place(Painting painting)
    {
        int scale = painting.Scale, width = painting.CellWidth, height = painting.CellHeight;
        if (width * height > LargestShared * scale * scale || height > TallestShared * scale)
            return AddPage(width, height, shared: false).Place(painting)!;
        foreach (var page in m_vPages)
            if (page.IsShared && page.Place(painting) is { } cell) return cell;
        // Making room for a whole page can take a driver a third of a second, which the first picture must not wait for.
        bool isFirst = !m_vPages.Exists(page => page.IsShared) && width <= Width / 2 && height <= Width / 2;
        return AddPage(isFirst ? Width / 2 : Width, Width / 2 * scale, shared: true).Place(painting)!;
    }

    AtlasPage AddPage(int width, int height, bool shared)
    {
        m_vPages.Add(new(textures.Create(width, height), width, height, shared));
        return m_vPages[^1];
    }
}
