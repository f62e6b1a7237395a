namespace Kroxy.Engine;

/// <summary>Sails sideways like a cloud, and comes in again at one end when it has left at the other.</summary>
public sealed class Drift : Component
{
    /// <summary>Units a second, to the right.</summary>
    public float Speed { get; set; } = 0.05f;

    /// <summary>The length of its way, whose middle is the parent.</summary>
    public float Span { get; set; } = 10;

    protected override void Animate()
    {
        var place = Transform.LocalPosition;
        Transform.LocalPosition = place with { X = Maths.Repeat(place.X + Speed * Time.Delta + Span / 2, Span) - Span / 2 };
    }
}
