namespace Kroxy.Arena;

/// <summary>Draws the ranges of a timing bar across its rectangle, each in whole tiles.</summary>
public sealed class ArenaRangeStrip : Renderer
{
    const float MostSqueeze = 1.15f;

    public ArenaDinoPowerRangeContainer? _Ranges;

    public override void Draw(DrawList list)
    {
        var whole = Transform.Rect;
        foreach (var range in _Ranges?._PowerRanges ?? [])
        {
            float left = whole.Left + range._StartEnd.minValue * whole.Width;
            float width = (range._StartEnd.maxValue - range._StartEnd.minValue) * whole.Width, drawn = range._Tile.Size.X;
            int tiles = Math.Max(1, Maths.Round(width / drawn));

            // A narrow tile loses its sides rather than its shape.
            float each = width / tiles, shown = MathF.Min(each / drawn * MostSqueeze, 1);
            var part = new Rect((1 - shown) / 2, 0, shown, 1);
            for (int i = 0; i < tiles; i++) list.Add(range._Tile, new(left + i * each, whole.Bottom, each, whole.Height), part);
        }
    }

    public override void ListSprites(ICollection<Sprite> sprites)
    {
        foreach (var range in _Ranges?._PowerRanges ?? []) sprites.Add(range._Tile);
    }
}
