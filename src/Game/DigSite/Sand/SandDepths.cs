namespace Kroxy.DigSite;

/// <summary>For each point of a grid, the pixels to the nearest hole in the sand; below 0 inside a hole.</summary>
sealed class SandDepths
{
    /// <summary>Pixels from one point to the next.</summary>
    public const float Step = 13;

    /// <summary>No point needs to know more than this.</summary>
    const float Deep = 2 * Step;

    readonly float[] m_vDepths, m_vGrain;

    public SandDepths(Vector2 size)
    {
        (Columns, Rows) = (Maths.Round(size.X / Step), Maths.Round(size.Y / Step));
        m_vDepths = new float[(Columns + 1) * (Rows + 1)];
        m_vGrain = [.. m_vDepths.Select((_, index) => Grain(index % (Columns + 1), index / (Columns + 1)))];
        Cover();
    }

    /// <summary>The squares between the points.</summary>
    public int Columns { get; }
    public int Rows { get; }

    /// <summary>Set by every change, and cleared by whoever has taken note of it.</summary>
    public bool HasChanged { get; set; }

    public float this[int x, int y] => m_vDepths[Math.Clamp(y, 0, Rows) * (Columns + 1) + Math.Clamp(x, 0, Columns)];

    public float Nearest(Vector2 point) => this[Maths.Round(point.X / Step), Maths.Round(point.Y / Step)];

    /// <summary>The way in which the sand gets deeper.</summary>
    public Vector2 Slope(int x, int y) => new(this[x + 1, y] - this[x - 1, y], this[x, y + 1] - this[x, y - 1]);

    public void Cover()
    {
        Array.Fill(m_vDepths, Deep);
        HasChanged = true;
    }

    /// <summary>False if there was no sand left to take.</summary>
    public bool Scrape(Vector2 from, Vector2 to, float radius) =>
        Dig(Rect.Between(Vector2.Min(from, to), Vector2.Max(from, to)), radius, (from, to - from), NearestOnStroke);

    /// <summary>A rectangle and so many pixels around it.</summary>
    public void Hollow(Rect core, float radius) => Dig(core, radius, core, static (rect, point) => rect.Clamp(point));

    static Vector2 NearestOnStroke((Vector2 From, Vector2 Way) stroke, Vector2 point) =>
        stroke.From + stroke.Way * Maths.InverseLerp(0, stroke.Way.LengthSquared(), Vector2.Dot(point - stroke.From, stroke.Way));

    /// <summary>Sand gives way more readily in some places, so that no edge looks drawn with a compass.</summary>
    static float Grain(int x, int y) =>
        2.2f * MathF.Sin(0.83f * x + 2 * MathF.Sin(0.41f * y)) + 2.2f * MathF.Sin(0.71f * y + 2 * MathF.Sin(0.37f * x));

    bool Dig<T>(Rect bounds, float radius, T shape, Func<T, Vector2, Vector2> nearestIn)
    {
        var reach = bounds.Grown(radius + Deep) * (1 / Step);
        GridPoint first = new(Math.Max(0, Maths.Ceiling(reach.Left)), Math.Max(0, Maths.Ceiling(reach.Bottom)));
        GridPoint last = new(Math.Min(Columns, Maths.Floor(reach.Right)), Math.Min(Rows, Maths.Floor(reach.Top)));
        bool tookSand = false;
        for (int y = first.Y; y <= last.Y; y++)
            for (int x = first.X; x <= last.X; x++)
            {
                var (index, point) = (y * (Columns + 1) + x, new Vector2(x, y) * Step);
                float depth = Vector2.Distance(point, nearestIn(shape, point)) - radius + m_vGrain[index];
                tookSand |= depth <= 0 && m_vDepths[index] > 0;
                if (depth < m_vDepths[index]) (m_vDepths[index], HasChanged) = (depth, true);
            }
        CrumbleSlivers(first, last);
        return tookSand;
    }

    /// <summary>Sand that has a hole on both sides, or a hole and the frame, does not stay up.</summary>
    void CrumbleSlivers(GridPoint first, GridPoint last)
    {
        for (int y = first.Y; y <= last.Y; y++)
            for (int x = first.X; x <= last.X; x++)
                if (IsSand(x, y) && !((IsSand(x - 1, y) || IsSand(x + 1, y)) && (IsSand(x, y - 1) || IsSand(x, y + 1))))
                    (m_vDepths[y * (Columns + 1) + x], HasChanged) = (-Step / 2, true);
    }

    bool IsSand(int x, int y) => (uint)x <= Columns && (uint)y <= Rows && this[x, y] > 0;
}
