namespace Kroxy.Engine;

public enum FontWeight { SemiBold = 600, Bold = 700, ExtraBold = 800 }

/// <summary>How a kind of text looks. Vary one by <c>style with { Size = 40 }</c>.</summary>
public sealed record TextStyle(float Size, Color Color, FontWeight Weight = FontWeight.ExtraBold) : IShared
{
    /// <summary>One of <see cref="Font.InstalledFamilies"/>, in place of the game's own letters.</summary>
    public string? Family { get; init; }

    /// <summary>For words in another language than the game's: see <see cref="Font.Language"/>.</summary>
    public string? Language { get; init; }

    /// <summary>The colour of what is marked bold, if it has one of its own.</summary>
    public Color? Emphasis { get; init; }

    /// <summary>The colour of the line around the letters, if they have one.</summary>
    public Color? Outline { get; init; }

    /// <summary>How far the outline reaches beyond the letters, as a fraction of the size.</summary>
    public float OutlineWidth { get; init; } = 0.11f;

    /// <summary>The colour of the shadow, if the letters cast one.</summary>
    public Color? Shadow { get; init; }

    /// <summary>How far the shadow falls, as a fraction of the size.</summary>
    public float ShadowDrop { get; init; } = 0.07f;

    /// <summary>Shows every letter as a capital.</summary>
    public bool Capitals { get; init; }

    /// <summary>From line to line, as a multiple of the size.</summary>
    public float LineHeight { get; init; } = 1.27f;
}
