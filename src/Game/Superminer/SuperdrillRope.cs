namespace Kroxy.Superminer;

/// <summary>The rope up to the hook. It is laid in lengths of one unit, so that its twist travels with the drill.</summary>
public sealed class SuperdrillRope : Renderer
{
    const float Width = 0.16f;

    public Sprite _Length = null!;
    public Transform _RopLineHook = null!;

    public override void Draw(DrawList list)
    {
        float top = _RopLineHook.Position.Y - Transform.Position.Y;
        for (int foot = 0; foot < top; foot++)
        {
            float height = Math.Min(1, top - foot);
            list.Add(_Length, new Rect(-Width / 2, foot, Width, height), part: new Rect(0, 0, 1, height));
        }
    }

    public override void ListSprites(ICollection<Sprite> sprites) => sprites.Add(_Length);
}
