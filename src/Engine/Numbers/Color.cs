using System.Runtime.CompilerServices;

namespace Kroxy.Engine;

/// <summary>Red, green, blue and opacity, each from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1), Black = new(0, 0, 0);

    internal Vector4 Parts => Unsafe.BitCast<Color, Vector4>(this);

    /// <summary>An opaque colour written as 0xRRGGBB.</summary>
    public static Color Rgb(int hex) => new((hex >> 16 & 255) / 255f, (hex >> 8 & 255) / 255f, (hex & 255) / 255f);

    /// <summary>Reads "#rrggbb" or "#rrggbbaa".</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = White;
        if (text is not ['#', .. var digits] || digits.Length is not (6 or 8)) return false;
        if (!uint.TryParse(digits, System.Globalization.NumberStyles.AllowHexSpecifier, null, out uint value)) return false;
        color = digits.Length == 6 ? Rgb((int)value) : Rgb((int)(value >> 8)).WithAlpha((value & 255) / 255f);
        return true;
    }

    public static Color Lerp(Color from, Color to, float t) =>
        new(Maths.Lerp(from.R, to.R, t), Maths.Lerp(from.G, to.G, t), Maths.Lerp(from.B, to.B, t), Maths.Lerp(from.A, to.A, t));

    /// <summary>All four parts at once: every renderer multiplies in every picture.</summary>
    public static Color operator *(Color a, Color b) => Unsafe.BitCast<Vector4, Color>(a.Parts * b.Parts);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>"#rrggbb", as colour marks in texts want it.</summary>
    public string ToHex() => $"#{Byte(R):x2}{Byte(G):x2}{Byte(B):x2}";

    static int Byte(float part) => Maths.Round(Maths.Clamp01(part) * 255);
}
