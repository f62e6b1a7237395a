namespace Kroxy.Engine;

/// <summary>A picture in the world, with the picture's own origin on the object.</summary>
public sealed class SpriteRenderer : Renderer
{
    public Sprite? Sprite { get; set; }

    /// <summary>Scenery is drawn at 100 pixels a unit, people and dinosaurs at 200.</summary>
    public float PixelsPerUnit { get; set; } = 100;

    /// <summary>Puts the picture's middle on the object: for icons, whose origin is a corner.</summary>
    public bool Centered { get; set; }

    /// <summary>Gives the picture another colour, and keeps its light and shade.</summary>
    public Color? Dye { get; set; }

    /// <summary>What the picture covers, in the object's coordinates.</summary>
    public Rect Bounds => Sprite is not { Bounds: var pixels } ? default
        : (Centered ? Rect.Around(default, pixels.Size) : pixels) * (1 / PixelsPerUnit);

    public override void Draw(DrawList list)
    {
        if (Sprite is null) return;
        if (Dye is { } dye) list.BeginDye(dye);
        list.Add(Sprite, Bounds);
        if (Dye is not null) list.SetDyed(false);
    }

    public override void ListSprites(ICollection<Sprite> sprites)
    {
        if (Sprite is not null) sprites.Add(Sprite);
    }
}
