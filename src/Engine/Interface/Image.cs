namespace Kroxy.Engine;

/// <summary>How an image shows less than all of itself: from the left, from below, or clockwise from twelve o'clock.</summary>
public enum FillMethod { Horizontal, Vertical, Radial }

/// <summary>A picture that fills its object's rectangle. Margins that the picture names keep their size.</summary>
public sealed class Image : Renderer, ICurtain, IPointerTarget
{
    const float MostSqueeze = 2;

    public Sprite? Sprite { get; set; } = Sprite.White;

    /// <summary>Pictures it may be given later, to be painted along with the present one.</summary>
    public List<Sprite> Spares { get; } = [];

    /// <summary>Shows the picture as large as fits, instead of stretching it.</summary>
    public bool KeepAspect { get; set; }

    /// <summary>Where it then lies in a rectangle of another shape: in the middle, or on the ground at (0.5, 0).</summary>
    public Vector2 Lie { get; set; } = new(0.5f);

    /// <summary>The size of the picture's margins against their drawn size.</summary>
    public float SliceScale { get; set; } = 1;

    /// <summary>How much is shown, from 0 to 1. A picture with margins grows shorter; any other is cut.</summary>
    public float Fill { get; set => field = value > 0 ? MathF.Min(value, 1) : 0; } = 1;

    public FillMethod FillMethod { get; set; }

    /// <summary>The hub of a radial fill, as a fraction of the picture.</summary>
    public Vector2 FillCenter { get; set; } = new(0.5f);

    /// <inheritdoc cref="SpriteRenderer.Dye"/>
    public Color? Dye { get; set; }

    public bool TakesPointer { get; set; }

    public bool Covers(Vector2 point) => TakesPointer && Transform.Rect.Contains(point);

    public override void Draw(DrawList list)
    {
        var rect = Transform.Rect;
        if (Sprite is not { } sprite || Fill <= 0 || rect.Width <= 0 || rect.Height <= 0 || !list.Shows(rect)) return;
        var stretch = rect.Size / sprite.Size;
        if (KeepAspect)
        {
            var size = sprite.Size * MathF.Min(stretch.X, stretch.Y);
            rect = Rect.Around(rect.Center + (rect.Size - size) * (Lie - new Vector2(0.5f)), size);
        }

        var shown = FillMethod == FillMethod.Vertical ? new Vector2(1, Fill) : new Vector2(Fill, 1);
        if (Dye is { } dye) list.BeginDye(dye);
        if (FillMethod == FillMethod.Radial && Fill < 1) DrawSector(list, sprite, rect);
        else if (sprite.Slice != default && !KeepAspect) DrawSliced(list, sprite, rect with { Size = rect.Size * shown });
        else list.Add(sprite, rect with { Size = rect.Size * shown }, new Rect(default, shown));
        if (Dye is not null) list.SetDyed(false);
    }

    public override void ListSprites(ICollection<Sprite> sprites)
    {
        if (Sprite is not null) sprites.Add(Sprite);
        foreach (var spare in Spares) sprites.Add(spare);
    }

    bool ICurtain.Fills(Rect part, in Matrix3x2 view)
    {
        if (Sprite != Sprite.White || Fill < 1) return false;
        var toScreen = Transform.Matrix * view;
        return toScreen.M12 == 0 && Transform.Rect.Transformed(toScreen).Contains(part);
    }

    void DrawSliced(DrawList list, Sprite sprite, Rect rect)
    {
        var low = new Vector2(sprite.Slice.Left, sprite.Slice.Bottom);
        var high = new Vector2(sprite.Slice.Right, sprite.Slice.Top);

        // Margins that do not fit shrink alike in both directions, so that round corners stay round.
        var room = rect.Size / (low + high);
        float scale = MathF.Min(SliceScale, MathF.Min(room.X, room.Y));
        var middle = Rect.Between(rect.Min + low * scale, rect.Max - high * scale);

        // A middle with little room is cut rather than squeezed: squeezed one way, it would blur both ways.
        var drawn = Rect.Between(low, sprite.Size - high);
        var kept = Rect.Around(drawn.Center, Vector2.Min(drawn.Size, middle.Size * (MostSqueeze / scale)));

        ReadOnlySpan<Vector2> edges = [rect.Min, middle.Min, middle.Min, middle.Max, middle.Max, rect.Max];
        ReadOnlySpan<Vector2> parts = [Vector2.Zero, drawn.Min, kept.Min, kept.Max, drawn.Max, sprite.Size];
        for (int y = 0; y < edges.Length; y += 2)
            for (int x = 0; x < edges.Length; x += 2)
                if (edges[x + 1].X > edges[x].X && edges[y + 1].Y > edges[y].Y)
                    list.Add(sprite, Cell(edges, x, y, Vector2.One), Cell(parts, x, y, sprite.Size));
    }

    static Corners Cell(ReadOnlySpan<Vector2> edges, int x, int y, Vector2 unit)
    {
        Vector2 min = new Vector2(edges[x].X, edges[y].Y) / unit, max = new Vector2(edges[x + 1].X, edges[y + 1].Y) / unit;
        return new(min, new(max.X, min.Y), max, new(min.X, max.Y));
    }

    /// <summary>A fan of triangles, one for each eighth of the way round.</summary>
    void DrawSector(DrawList list, Sprite sprite, Rect rect)
    {
        for (float turn = 0; turn < Fill; turn += 0.125f)
        {
            var from = OnEdge(turn);
            var to = OnEdge(MathF.Min(turn + 0.125f, Fill));
            var part = new Corners(FillCenter, to, from, from);
            list.Add(sprite, part.Transformed(Matrix3x2.CreateScale(rect.Size) with { Translation = rect.Min }), part);
        }
    }

    Vector2 OnEdge(float turn)
    {
        var (x, y) = float.SinCosPi(2 * turn);
        var way = new Vector2(x, y) / MathF.Max(MathF.Abs(x), MathF.Abs(y));
        return FillCenter + way * new Vector2(x < 0 ? FillCenter.X : 1 - FillCenter.X, y < 0 ? FillCenter.Y : 1 - FillCenter.Y);
    }
}
