namespace Kroxy.DigSite;

/// <summary>Cuts the sand into what can be drawn: patches of its picture, and the edges of its holes.</summary>
sealed class SandOutline(SandDepths depths)
{
    /// <summary>A point of an edge, with the direction in which the sand lies.</summary>
    public readonly record struct Brink(Vector2 Point, Vector2 Inward);

    const float Step = SandDepths.Step;

    /// <summary>The share of the picture that is left out all round, lest its neighbours on the page show through.</summary>
    const float Margin = 0.004f;

    readonly Vector2 m_vPictureScale = new Vector2(1 - 2 * Margin) / (new Vector2(depths.Columns, depths.Rows) * Step);

    // Room for the worst, so that scratching never allocates.
    public List<(Corners Points, Corners Uv)> Patches { get; } = new(2 * depths.Columns * depths.Rows);
    public List<(Brink From, Brink To)> Edges { get; } = new(2 * depths.Columns * depths.Rows);

    public void Refresh()
    {
        if (!depths.HasChanged) return;
        depths.HasChanged = false;
        Patches.Clear();
        Edges.Clear();
        for (int y = 0; y < depths.Rows; y++)
            for (int x = 0; x < depths.Columns; x++)
            {
                int covered = CoveredCorners(x, y);
                if (covered == 4) x = AddRun(x, y);
                else if (covered > 0) AddBrokenSquare(x, y);
            }
    }

    int CoveredCorners(int x, int y) =>
        (depths[x, y] > 0 ? 1 : 0) + (depths[x + 1, y] > 0 ? 1 : 0) + (depths[x, y + 1] > 0 ? 1 : 0)
            + (depths[x + 1, y + 1] > 0 ? 1 : 0);

    /// <summary>One patch for all whole squares up to a hole. Returns the last of them.</summary>
    int AddRun(int first, int y)
    {
        int end = first + 1;
        while (end < depths.Columns && depths[end + 1, y] > 0 && depths[end + 1, y + 1] > 0) end++;
        AddPatch(Corners.Of(new Rect(first, y, end - first, 1) * Step));
        return end - 1;
    }

    /// <summary>Walks round a square and keeps the covered corners, and the points between at which the sand ends.</summary>
    void AddBrokenSquare(int x, int y)
    {
        ReadOnlySpan<GridPoint> corners = [new(x, y), new(x + 1, y), new(x + 1, y + 1), new(x, y + 1)];
        Span<Vector2> shape = stackalloc Vector2[6];
        int start = 0, count = 0;
        while (DepthAt(corners[start]) <= 0) start++;

        Brink left = default;
        for (int i = start; i < start + 4; i++)
        {
            GridPoint here = corners[i % 4], next = corners[(i + 1) % 4];
            bool covered = DepthAt(here) > 0;
            if (covered) shape[count++] = new Vector2(here.X, here.Y) * Step;
            if (covered == DepthAt(next) > 0) continue;
            var brink = covered ? BrinkBetween(here, next) : BrinkBetween(next, here);
            shape[count++] = brink.Point;
            if (covered) left = brink;
            else Edges.Add((left, brink));
        }
        for (int i = 1; i + 1 < count; i += 2)
            AddPatch(new(shape[0], shape[i], shape[i + 1], shape[Math.Min(i + 2, count - 1)]));
    }

    float DepthAt(GridPoint point) => depths[point.X, point.Y];

    Brink BrinkBetween(GridPoint covered, GridPoint bare)
    {
        float share = DepthAt(covered) / (DepthAt(covered) - DepthAt(bare));
        return new(
            Vector2.Lerp(new(covered.X, covered.Y), new(bare.X, bare.Y), share) * Step,
            Maths.Direction(Vector2.Lerp(depths.Slope(covered.X, covered.Y), depths.Slope(bare.X, bare.Y), share)));
    }

    void AddPatch(in Corners points) => Patches.Add((points,
        points.Transformed(Matrix3x2.CreateScale(m_vPictureScale) * Matrix3x2.CreateTranslation(Margin, Margin))));
}
