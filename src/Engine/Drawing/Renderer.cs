namespace Kroxy.Engine;

/// <summary>A component that draws. The same one serves in the world and on a canvas.</summary>
public abstract class Renderer : Component
{
    public Color Color { get; set; } = Color.White;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>Adds its pictures to the list, which already stands in the object's coordinates and has its colour.</summary>
    public abstract void Draw(DrawList list);

    /// <summary>Names the pictures it will draw, so that they can be painted before it is seen.</summary>
    public virtual void ListSprites(ICollection<Sprite> sprites) { }
}

/// <summary>A renderer that may hide all that lies behind it.</summary>
interface ICurtain
{
    /// <summary>Whether it covers a part of the screen wherever its colour lets nothing through.</summary>
    bool Fills(Rect part, in Matrix3x2 view);
}
