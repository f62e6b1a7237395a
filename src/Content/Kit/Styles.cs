namespace Kroxy.Content;

/// <summary>The kinds of text: ink on paper, white with an outline on pictures.</summary>
public static class Styles
{
    public static readonly TextStyle Heading = new(36, Palette.Ink);

    /// <summary>What a dialog says, and the names in its rows.</summary>
    public static readonly TextStyle Body = new(30, Palette.Ink);

    /// <summary>Longer passages, light enough for bold marks to stand out.</summary>
    public static readonly TextStyle Prose = new(28, Palette.Ink, FontWeight.SemiBold);

    public static readonly TextStyle Note = new(24, Palette.SoftInk, FontWeight.Bold);

    /// <summary>What something adds, written with its "+".</summary>
    public static readonly TextStyle Gain = new(28, Palette.Good);

    /// <summary>On dark sheets, where no outline is needed.</summary>
    public static readonly TextStyle Light = new(26, Palette.Paper, FontWeight.Bold);

    /// <summary>Numbers and names on plates, bars and scenery.</summary>
    public static readonly TextStyle Outlined = new(28, Color.White) { Outline = Palette.Night };

    public static readonly TextStyle Caption = Outlined with { Size = 22, OutlineWidth = 0.13f };

    /// <summary>Big news.</summary>
    public static readonly TextStyle Shout =
        Outlined with { Size = 64, Shadow = Palette.Night.WithAlpha(0.3f), LineHeight = 1.1f };

    /// <summary>For the ribbon of a dialog or a page.</summary>
    public static TextStyle Title(Hue hue) => On(hue, 42) with { Capitals = true };

    /// <summary>Coloured buttons speak in capitals; white ones are quieter.</summary>
    public static TextStyle Button(Hue hue, float size = 36) => On(hue, size) with { Capitals = hue != Hue.White };

    /// <summary>For anything of a hue.</summary>
    public static TextStyle On(Hue hue, float size = 36) =>
        hue == Hue.White ? Body with { Size = size } : new(size, Color.White) { Outline = Palette.Deep(hue), LineHeight = 1.1f };
}
