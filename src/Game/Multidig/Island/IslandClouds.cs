namespace Kroxy.Multidig;

/// <summary>Paper clouds over whatever the player has not explored of an island, one to a cell.</summary>
public sealed class IslandClouds : Renderer
{
    /// <summary>How far a cloud may lie from the middle of its cell.</summary>
    const float Disorder = 0.09f;

    public Sprite[] _Looks = [];
    public float _PixelsPerUnit;

    /// <summary>Where clouds have just parted.</summary>
    public Template _Puff = null!;

    int[] m_vHidden = [];
    (Sprite Look, Rect Place)[] m_vClouds = [];

    /// <param name="isHazy">Whether a cell lies under clouds.</param>
    public void Show(IslandMap map, Func<int, bool> isHazy)
    {
        foreach (int cell in m_vHidden)
            if (!isHazy(cell)) _Puff.Instantiate(Object, position: Transform.ToWorld(map.MiddleOf(cell)));

        // The lower a cloud is, the further in front it lies, and in each row every other one covers its neighbours.
        m_vHidden = [.. Enumerable.Range(0, map.Size).Where(isHazy)
            .OrderByDescending(cell => map.PlaceOf(cell).Y).ThenBy(cell => map.PlaceOf(cell).X % 2)];
        m_vClouds = Array.ConvertAll(m_vHidden, cell => CloudAt(map.PlaceOf(cell)));
    }

    public override void Draw(DrawList list)
    {
        foreach (var (look, place) in m_vClouds) list.Add(look, place);
    }

    public override void ListSprites(ICollection<Sprite> sprites)
    {
        foreach (var look in _Looks) sprites.Add(look);
    }

    (Sprite Look, Rect Place) CloudAt(GridPoint cell)
    {
        var look = _Looks[(cell.X + cell.Y + 2 * cell.X * cell.Y) % _Looks.Length];
        var aside = new Vector2(MathF.Sin(5 * cell.X + 3 * cell.Y), MathF.Sin(2 * cell.X + 7 * cell.Y)) * Disorder;
        return (look, Rect.Around(new Vector2(cell.X, cell.Y) + aside, look.Size / _PixelsPerUnit));
    }
}
