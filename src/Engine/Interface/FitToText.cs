namespace Kroxy.Engine;

/// <summary>Keeps its object as high as the text on it needs if that wraps, and otherwise as wide.</summary>
public sealed class FitToText : Component, IArranger
{
    /// <summary>The most it grows to; a text that may shrink does so from there on.</summary>
    public float Limit { get; set; } = float.MaxValue;

    public void ArrangeNow()
    {
        if (Object.Get<Text>() is not { PreferredSize: var wanted } text) return;
        var size = Transform.Size;
        Transform.Size = text.Wrap ? size with { Y = MathF.Min(wanted.Y, Limit) } : size with { X = MathF.Min(wanted.X, Limit) };
    }

    protected override void Arrange() => ArrangeNow();
}
