namespace Kroxy.Engine;

/// <summary>Fades, tints or greys an object with all its children, or lets the pointer pass through them.</summary>
public sealed class Group : Component, IDrawScope
{
    public float Alpha { get; set; } = 1;
    public Color Tint { get; set; } = Color.White;

    /// <summary>0 is full colour, 1 is grey.</summary>
    public float Grey { get; set; }

    /// <summary>Fills every shape with the tint alone.</summary>
    public bool Silhouette { get; set; }

    /// <summary>Glows: adds light to what lies behind.</summary>
    public bool Additive { get; set; }

    /// <summary>The height in the world below which the group is seen through water.</summary>
    public float? WaterLine { get; set; }

    public bool TakesPointer { get; set; } = true;

    void IDrawScope.Apply(ref DrawState state)
    {
        state.Tint *= Tint with { A = Tint.A * Maths.Clamp01(Alpha) };
        state.Grey = MathF.Max(state.Grey, Grey);
        state.Silhouette |= Silhouette;
        state.Additive |= Additive;
        state.TakesPointer &= TakesPointer;
        if (WaterLine is { } height) state.WaterLine = Vector2.Transform(new(0, height), state.View).Y;
    }
}
