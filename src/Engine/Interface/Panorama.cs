namespace Kroxy.Engine;

/// <summary>
/// A picture that fills its object's rectangle, and in a broad window goes on to both sides, with the pictures of its name and
/// "_left", "_far_left", "_right" and "_far_right". Beyond those, the far ones come again, mirrored. A right side without
/// pictures is the left one, mirrored; and without any at its sides, the picture itself goes on so.
/// </summary>
public sealed class Panorama : Renderer
{
    /// <summary>
    /// So many pixels of a side's picture are the last ones of the picture that it joins. They are left out: drawn twice, they
    /// would be a seam whenever the whole fades.
    /// </summary>
    const float Overlap = 2;

    /// <summary>On each side, also if the whole is shrunk to nothing.</summary>
    const int MostPictures = 8;

    Side m_pLeft = new([], -1), m_pRight = new([], 1);
    Sprite? m_pMiddle;

    /// <summary>
    /// A canvas shows all of itself. Of a land in the world, only what lies around the view is painted ahead, and the rest as
    /// a sketch, which shows for a moment if the view flies there.
    /// </summary>
    bool IsNear => Object.GetInParents<Canvas>() is not null
        || IsShown && MathF.Abs(Screen.PointOf(Object).Y - Screen.Center.Y) < Screen.Height;

    public Sprite? Sprite { get; set; }

    /// <summary>How much is shown, from below.</summary>
    public float Fill { get; set; } = 1;

    public override void Draw(DrawList list)
    {
        if (Sprite is null) return;
        FindSides(Sprite);
        var rect = Transform.Rect;
        var middle = rect with { Size = rect.Size * new Vector2(1, Fill) };
        DrawSide(list, m_pLeft, middle);
        DrawSide(list, m_pRight, middle);
        Draw(list, Sprite, Corners.Of(middle), new(0, 0, 1, Fill));
    }

    public override void ListSprites(ICollection<Sprite> sprites)
    {
        if (Sprite is null) return;
        FindSides(Sprite);
        bool isNear = IsNear;
        Add(Sprite);
        float covered = Screen.Width;
        for (int i = 0; i < m_pLeft.Pictures.Length && covered < Screen.Window.Width; covered += 2 * m_pLeft.Pictures[i++].Size.X)
        {
            Add(m_pLeft.Pictures[i]);
            Add(m_pRight.Pictures[i]);
        }

        void Add(Sprite picture) => sprites.Add(isNear ? picture : picture.Sketch);
    }

    void FindSides(Sprite middle)
    {
        if (m_pMiddle == middle) return;
        m_pMiddle = middle;
        var (left, right) = (PicturesOf("left"), PicturesOf("right"));
        m_pLeft = left is [] ? new([middle], -1, Mirrored: true) : new(left, -1);
        m_pRight = right is [] ? new(m_pLeft.Pictures, 1, Mirrored: true) : new(right, 1);

        Sprite[] PicturesOf(string side) =>
            [.. new[] { $"{middle}_{side}", $"{middle}_far_{side}" }.Select(Pictures.Find).OfType<Sprite>()];
    }

    void DrawSide(DrawList list, Side side, Rect middle)
    {
        var (pictures, way, mirrored) = side;
        float bottom = middle.Bottom, top = middle.Top, scale = middle.Width / Sprite!.Size.X;
        float inner = way < 0 ? middle.Left : middle.Right;
        for (int i = 0; i < MostPictures; i++)
        {
            var picture = pictures[Math.Min(i, pictures.Length - 1)];
            float outer = inner + way * (picture.Size.X - Overlap) * scale;
            // Neighbours have the very same number for the edge between them, so that not even a hair's gap opens.
            var (left, right) = way < 0 ? (outer, inner) : (inner, outer);
            Corners place = new(new(left, bottom), new(right, bottom), new(right, top), new(left, top));

            float share = 1 - Overlap / picture.Size.X, start = way < 0 ? 0 : 1 - share;
            bool comesAgain = i >= pictures.Length && (i - pictures.Length) % 2 == 0;
            var part = mirrored ^ comesAgain ? new Rect(1 - start, 0, -share, Fill) : new Rect(start, 0, share, Fill);
            if (!Draw(list, picture, place, part) && i >= pictures.Length - 1) return;
            inner = outer;
        }
    }

    /// <summary>
    /// False if the picture is out of sight. It is kept ready, as the view may move and the window grow: the one above or below
    /// as it is, those further away as sketches.
    /// </summary>
    static bool Draw(DrawList list, Sprite picture, in Corners place, Rect part)
    {
        const float MoreThanTouching = 0.999f;
        var seen = Rect.Around((place.A + place.C) / 2, (place.C - place.A) * MoreThanTouching);
        if (list.Shows(seen))
        {
            list.Add(picture, place, Corners.Of(part));
            return true;
        }
        var around = new Rect(seen.Left, seen.Bottom - seen.Height, seen.Width, 3 * seen.Height);
        bool isNext = list.Shows(around);
        if (isNext || picture.Cell is null) Pictures.Atlas?.Order(isNext ? picture : picture.Sketch);
        return isNext;
    }

    /// <param name="Pictures">From the middle outwards.</param>
    /// <param name="Way">-1 leads to the left, 1 to the right.</param>
    readonly record struct Side(Sprite[] Pictures, int Way, bool Mirrored = false);
}
