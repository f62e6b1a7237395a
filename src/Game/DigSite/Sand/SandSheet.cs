namespace Kroxy.DigSite;

/// <summary>
/// The sand over the field, filling its object's rectangle. Each point of a grid knows how far inside the sand it lies,
/// so holes have smooth edges however coarse the grid is. Places are pixels of the screen.
/// </summary>
public sealed class SandSheet : Renderer
{
    const float SweepSeconds = 0.22f, SweepCorner = 34;

    /// <summary>The picture of the sand, which lies over the whole field.</summary>
    public Sprite _Sand = Sprite.White;

    /// <summary>A stripe that fades to its left and right: stretched along the edge, it is rim and shadow.</summary>
    public Sprite _Rim = Sprite.White;
    public Color _RimColor = Color.White, _ShadowColor = Color.Black;

    SandDepths Depths => field ??= new(Transform.Size);
    SandOutline Outline => field ??= new(Depths);

    /// <summary>What it covers of the screen when it is whole.</summary>
    public Rect Area => Transform.Rect.Transformed(Transform.Matrix);

    public void Cover() => Depths.Cover();

    public bool Covers(Vector2 point) => Area.Contains(point) && Depths.Nearest(point - Area.Min) > 0;

    /// <summary>Takes the sand away on both sides of a stroke; false if it was gone already.</summary>
    public bool Scrape(Vector2 from, Vector2 to, float radius) => Depths.Scrape(from - Area.Min, to - Area.Min, radius);

    /// <summary>Lets the sand run out of a square, from its middle outward.</summary>
    public void Sweep(Rect square) => StartRoutine(Widen(square with { Min = square.Min - Area.Min }));

    public override void Draw(DrawList list)
    {
        Outline.Refresh();
        var tint = list.Tint;
        list.Matrix = Matrix3x2.CreateTranslation(Transform.Rect.Min) * list.Matrix;
        DrawEdges(list, tint * _ShadowColor, halfWidth: 10, shift: new(0, -4));
        list.Tint = tint;
        foreach (var (points, uv) in Outline.Patches) list.Add(_Sand, points, uv);
        DrawEdges(list, tint * _RimColor, halfWidth: 3.2f, shift: default);
    }

    public override void ListSprites(ICollection<Sprite> sprites)
    {
        sprites.Add(_Sand);
        sprites.Add(_Rim);
    }

    IEnumerator<Wait> Widen(Rect square)
    {
        for (float done = 0; done < 1;)
        {
            done = MathF.Min(1, done + Time.UnscaledDelta / SweepSeconds);
            float grown = Curve.EaseOut.Evaluate(done);
            Depths.Hollow(Rect.Around(square.Center, (square.Size - new Vector2(1.6f * SweepCorner)) * grown),
                SweepCorner * grown);
            yield return Wait.NextFrame;
        }
    }

    void DrawEdges(DrawList list, Color color, float halfWidth, Vector2 shift)
    {
        var across = new Corners(new(0, 0.4f), new(1, 0.4f), new(1, 0.6f), new(0, 0.6f));
        list.Tint = color;
        foreach (var (from, to) in Outline.Edges)
        {
            Vector2 start = from.Point + shift, end = to.Point + shift;
            Vector2 startSide = from.Inward * halfWidth, endSide = to.Inward * halfWidth;
            list.Add(_Rim, new Corners(start - startSide, start + startSide, end + endSide, end - endSide), across);
        }
    }
}
