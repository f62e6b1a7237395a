namespace Kroxy.Engine;

/// <summary>
/// A picture that fills its object's rectangle, and in a broad window goes on to both sides, with the pictures of its name and
/// "_left", "_far_left", "_right" and "_far_right". Beyond those, the far ones come again, mirrored. A right side without
/// pictures is the left one, mirrored; and without any at its sides, the picture itself goes on so.
/// </summary>
public sealed class Panorama : Renderer
{
    /// <summary>So many pixels of a side's picture lie below the one that it joins, so that no seam shows.</summary>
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
        Draw(list, Sprite, middle, middle, mirrored: false);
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
        float scale = middle.Width / Sprite!.Size.X, under = Overlap * scale, edge = way < 0 ? middle.Left : middle.Right;
        for (int i = 0; i < MostPictures; i++)
        {
            var picture = pictures[Math.Min(i, pictures.Length - 1)];
            float width = picture.Size.X * scale - under;
            var laid = new Rect(way < 0 ? edge - width : edge - under, middle.Bottom, width + under, middle.Height);
            float hair = under / 20;   // what only touches the view is out of sight
            var seen = new Rect(way < 0 ? laid.Left : edge + hair, laid.Bottom, width - hair, laid.Height);
            bool comesAgain = i >= pictures.Length && (i - pictures.Length) % 2 == 0;
            if (!Draw(list, picture, seen, laid, mirrored ^ comesAgain) && i >= pictures.Length - 1) return;
            edge += way * width;
        }
    }

    /// <summary>
    /// False if the picture is out of sight. It is kept ready, as the view may move and the window grow: the one above or below
    /// as it is, those further away as sketches.
    /// </summary>
    bool Draw(DrawList list, Sprite picture, Rect seen, Rect laid, bool mirrored)
    {
        if (list.Shows(seen))
        {
            list.Add(picture, laid, mirrored ? new Rect(1, 0, -1, Fill) : new Rect(0, 0, 1, Fill));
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
