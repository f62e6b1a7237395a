namespace Kroxy.Engine;

/// <summary>Keeps a strip in the middle, as wide as its content, up to the edges of a broad window.</summary>
public sealed class BroadStrip : Component
{
    public required ScrollView View { get; init; }

    protected override void Arrange() =>
        Transform.Size = Transform.Size with { X = MathF.Min(View.ContentBounds.Width, Screen.Shown.Width) };
}
