using SkiaSharp;

namespace Kroxy.Engine;

/// <summary>A ring of any size with smooth edges. One larger than the screen closes over it like an iris.</summary>
public sealed class Ring : Renderer, ICurtain, IPointerTarget
{
    const int Segments = 128;
    const float HalfEdge = 0.75f;

    /// <summary>The radius at which a ring covers any window, wherever its middle is.</summary>
    public const float Endless = 12_000;

    // Clear on the left, white on the right: the step between the two, stretched, is the soft edge.
    static readonly Sprite Edge = new("ring edge", new(0, -16, 16, 16), canvas =>
    {
        using var white = new SKPaint { Color = SKColors.White };
        canvas.DrawRect(8, 0, 8, 16, white);
    });

    static readonly Vector2 Clear = new(7.5f / 16, 0.5f), Solid = new(8.5f / 16, 0.5f);

    /// <summary>To the outer edge.</summary>
    public float Radius { get; set; } = Endless;

    /// <summary>From the outer edge inwards; as much as the radius makes a disc.</summary>
    public float Thickness { get; set; }

    /// <summary>The radius of the hole; setting it sets the thickness.</summary>
    public float InnerRadius
    {
        get => MathF.Max(0, Radius - Thickness);
        set => Thickness = Radius - value;
    }

    public bool TakesPointer { get; set; }

    public bool Covers(Vector2 point) => TakesPointer && point.Length() >= InnerRadius && point.Length() <= Radius;

    public override void Draw(DrawList list)
    {
        if (Thickness <= 0 || Radius <= 0) return;
        float edge = MathF.Min(HalfEdge / new Vector2(list.Matrix.M11, list.Matrix.M12).Length(), Thickness / 2);
        float inner = InnerRadius > 0 ? InnerRadius + edge : 0;
        if (inner > 0) DrawBand(list, MathF.Max(0, inner - 2 * edge), Clear, inner, Solid);
        DrawBand(list, inner, Solid, Radius - edge, Solid);
        DrawBand(list, Radius - edge, Solid, Radius + edge, Clear);
    }

    public override void ListSprites(ICollection<Sprite> sprites) => sprites.Add(Edge);

    bool ICurtain.Fills(Rect part, in Matrix3x2 view)
    {
        if (InnerRadius > 0) return false;
        var toScreen = Transform.Matrix * view;
        var reach = Vector2.Max(toScreen.Translation - part.Min, part.Max - toScreen.Translation);
        return reach.Length() < Radius * new Vector2(toScreen.M11, toScreen.M12).Length();
    }

    static void DrawBand(DrawList list, float inner, Vector2 innerUv, float outer, Vector2 outerUv)
    {
        var uv = new Corners(innerUv, outerUv, outerUv, innerUv);
        var from = Vector2.UnitX;
        for (int i = 1; i <= Segments; i++)
        {
            var (sin, cos) = float.SinCosPi(2f * i / Segments);
            var to = new Vector2(cos, sin);
            list.Add(Edge, new Corners(from * inner, from * outer, to * outer, to * inner), uv);
            from = to;
        }
    }
}
