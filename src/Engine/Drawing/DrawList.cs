using System.Runtime.InteropServices;

namespace Kroxy.Engine;

/// <summary>
/// One picture of the game: quads in screen pixels, from back to front. Renderers fill it. A plain list keeps the quads
/// to be looked at; a window's list turns them into vertices at once.
/// </summary>
public class DrawList
{
    /// <summary>The whole of a sprite, as the part to draw.</summary>
    public static readonly Rect Whole = new(0, 0, 1, 1);

    readonly List<Quad> m_vQuads = [];
    DrawState m_pState;

    /// <summary>Four corners on the screen, and for each the point of the sprite (0 to 1, y up).</summary>
    public readonly record struct Quad(Sprite Sprite, Corners Points, Corners Uv, Color Color, DrawState State);

    public Color Background { get; private set; }
    public ReadOnlySpan<Quad> Quads => CollectionsMarshal.AsSpan(m_vQuads);

    /// <summary>From the coordinates in which a renderer draws to the screen. A renderer may change it for its parts.</summary>
    public Matrix3x2 Matrix { get; set; }

    /// <summary>What everything drawn is multiplied by. A renderer may change it for its parts.</summary>
    public Color Tint { get; set; }

    /// <summary>The tint of the groups above the renderer, without its own colour.</summary>
    public Color GroupTint => m_pState.Tint;

    private protected ref readonly DrawState State => ref m_pState;

    /// <summary>Whether anything of a rectangle would be seen: lets a renderer with many parts skip them all.</summary>
    public bool Shows(Rect rect) => rect.Transformed(Matrix).Overlaps(m_pState.Clip);

    /// <summary>Stretches a sprite over a rectangle.</summary>
    public void Add(Sprite sprite, Rect rect) => Add(sprite, rect, Whole);

    /// <summary>Stretches a part of a sprite (0 to 1, y up) over a rectangle.</summary>
    public void Add(Sprite sprite, Rect rect, Rect part)
    {
        var matrix = Matrix;
        var corner = Vector2.Transform(rect.Min, matrix);
        Vector2 across = new Vector2(matrix.M11, matrix.M12) * rect.Width, up = new Vector2(matrix.M21, matrix.M22) * rect.Height;
        if (!Rect.Around(corner + (across + up) / 2, Vector2.Abs(across) + Vector2.Abs(up)).Overlaps(m_pState.Clip)) return;
        Put(sprite, new(corner, corner + across, corner + across + up, corner + up), Corners.Of(part));
    }

    /// <summary>Adds any four corners; for a triangle, give the last one twice.</summary>
    public void Add(Sprite sprite, in Corners points, in Corners uv) => Put(sprite, points.Transformed(Matrix), uv);

    internal virtual void Clear(Color background)
    {
        Background = background;
        m_vQuads.Clear();
    }

    /// <summary>Sets what the following renderers inherit.</summary>
    internal virtual void Enter(in DrawState state) => m_pState = state;

    /// <summary>Whoever switches it on switches it off again before the next renderer draws.</summary>
    internal void SetDyed(bool dyed)
    {
        if (dyed != m_pState.Dyed) Enter(m_pState with { Dyed = dyed });
    }

    internal void BeginDye(Color dye)
    {
        var (matrix, tint) = (Matrix, Tint);
        SetDyed(true);
        (Matrix, Tint) = (matrix, tint * dye);
    }

    internal void Begin(in Matrix3x2 toWorld, Color color)
    {
        Matrix = toWorld * m_pState.View;
        Tint = m_pState.Tint * color;
    }

    private protected virtual void Put(Sprite sprite, in Corners points, in Corners uv) =>
        m_vQuads.Add(new(sprite, points, uv, Tint, m_pState));
}

/// <summary>The corners of a quad, counter-clockwise from the lower left.</summary>
public readonly record struct Corners(Vector2 A, Vector2 B, Vector2 C, Vector2 D)
{
    public static Corners Of(Rect rect) => new(rect.Min, new(rect.Right, rect.Bottom), rect.Max, new(rect.Left, rect.Top));

    public Corners Transformed(in Matrix3x2 matrix) => new(
        Vector2.Transform(A, matrix), Vector2.Transform(B, matrix), Vector2.Transform(C, matrix), Vector2.Transform(D, matrix));
}
