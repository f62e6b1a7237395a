namespace Kroxy.Engine;

/// <summary>What an object inherits from those above it when it is drawn or tapped.</summary>
public struct DrawState
{
    /// <summary>How much of the water's blue covers what lies below the <see cref="WaterLine"/>.</summary>
    internal const float WaterShade = 0.14f;

    /// <summary>From the world to screen pixels.</summary>
    public Matrix3x2 View;

    public Color Tint;

    /// <summary>The part of the screen outside of which nothing shows or can be tapped.</summary>
    public Rect Clip;

    /// <summary>0 is full colour, 1 is grey.</summary>
    public float Grey;

    /// <summary>The tint takes the place of a picture's own colours, and only its lights and darks remain.</summary>
    public bool Dyed;

    /// <summary>Only a picture's shape remains, filled with the tint.</summary>
    public bool Silhouette;

    /// <summary>The height on the screen below which things are seen through water; 0 where there is none.</summary>
    public float WaterLine;

    /// <summary>Adds light instead of covering.</summary>
    public bool Additive;

    public bool OnCanvas;
    public bool TakesPointer;
}

/// <summary>A component that changes how its object and all below it are drawn and tapped, while it is shown.</summary>
public interface IDrawScope
{
    void Apply(ref DrawState state);
}
