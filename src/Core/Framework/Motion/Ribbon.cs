namespace Kroxy.Framework;

/// <summary>A flat strip along a path, in pieces that share their edges and each show a part of one picture.</summary>
public sealed class Ribbon : IShared
{
    public Ribbon(Func<float, Vector2> path, float width, int count, Func<int, Rect> partOf)
    {
        Pieces = new (Corners, Corners)[count];
        Vector2 start = path(0), startSide = default;
        for (int i = 0; i < count; i++)
        {
            var end = path((i + 1f) / count);
            var side = Maths.Rotate(Maths.Direction(end - start), -90) * width / 2;
            if (i == 0) startSide = side;
            Pieces[i] = (new(start - startSide, start + startSide, end + side, end - side), Corners.Of(partOf(i)));
            (start, startSide) = (end, side);
        }
    }

    public (Corners Points, Corners Uv)[] Pieces { get; }
}

/// <summary>Draws a <see cref="Ribbon"/>.</summary>
public sealed class RibbonRenderer : Renderer
{
    public Ribbon? _Ribbon;
    public Sprite _Sprite = Sprite.White;

    public override void Draw(DrawList list)
    {
        foreach (var (points, uv) in _Ribbon?.Pieces ?? []) list.Add(_Sprite, points, uv);
    }

    public override void ListSprites(ICollection<Sprite> sprites) => sprites.Add(_Sprite);
}
