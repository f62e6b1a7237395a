namespace Kroxy.Content;

/// <summary>The colours in which pieces of the interface come. Each builder says which of them it has.</summary>
public enum Hue { Green, Orange, Blue, Red, Yellow, Grey, White, Purple, Coral, Teal }

/// <summary>The colours of the interface that are not in its pictures.</summary>
public static class Palette
{
    /// <summary>For text and line work; nothing is ever black.</summary>
    public static readonly Color Ink = Color.Rgb(0x2a3358);

    public static readonly Color SoftInk = Color.Rgb(0x565c80);
    public static readonly Color Paper = Color.Rgb(0xfffdf2), Cream = Color.Rgb(0xfbefd3);
    public static readonly Color Night = Color.Rgb(0x23304f), Drawer = Color.Rgb(0x24406b), Sky = Color.Rgb(0x8fd3ee);

    /// <summary>For words that stand out on paper.</summary>
    public static readonly Color Good = Color.Rgb(0x2f8a3a), Bad = Color.Rgb(0xd23b43), Link = Color.Rgb(0x2a6ba6);

    /// <summary>For words that stand out on pictures.</summary>
    public static readonly Color Gold = Color.Rgb(0xffd75c);

    /// <summary>The tint of a card that is ready, today's, or the player's own.</summary>
    public static readonly Color Ready = Color.Rgb(0xffe27a);

    /// <summary>The darkest shade of a hue: the outline of letters that lie on it.</summary>
    public static Color Deep(Hue hue) => Color.Rgb(hue switch
    {
        Hue.Green => 0x1f6a30,
        Hue.Orange => 0x7f2f12,
        Hue.Blue => 0x1d4c80,
        Hue.Red or Hue.Coral => 0x8a2438,
        Hue.Yellow => 0x8a5212,
        Hue.Purple => 0x472c86,
        Hue.Teal => 0x17605c,
        _ => 0x4d5a7a,
    });

    /// <summary>One of a family of pictures: "button" in green is "ui;button_green".</summary>
    public static Sprite Picture(string family, Hue hue) => $"ui;{family}_{hue.ToString().ToLowerInvariant()}";
}
