namespace Kroxy.Content;

/// <summary>A stretch of the park as broad as any window, with the painter's finished signs on both sides of the screen.</summary>
static class PainterMeadow
{
    const float YardWidth = 900;

    /// <summary>From far to near: how far from the middle of the screen, how far down, and how large.</summary>
    static readonly (string Picture, float Away, float Y, float Scale)[] Yard =
    [
        ("backdrop;cloud2", 560, 330, 1), ("backdrop;cloud3", 900, 230, 1), ("habitats;meadow1", 492, 730, 1.5f),
        ("cage;decor7", 660, 735, 1.3f), ("habitats;meadow1", 1010, 735, 1.7f), ("cage;decor7", 1185, 740, 1.5f),
        ("habitats;meadow3", 1085, 850, 1.2f), ("painter;sign", 900, 890, 1), ("path;flowerbed", 1080, 950, 1.1f),
        ("painter;sign", 580, 940, 1.1f), ("painter;pots", 735, 965, 1), ("path;lamp", 445, 1115, 1.5f),
        ("path;bench", 800, 1130, 1.5f), ("path;lamp", 1030, 1115, 1.5f),
    ];

    static readonly string[] Signs = ["heart", "star", "egg", "wet"];

    public static void Build(SceneObject meadow)
    {
        Repeat(meadow, "backdrop;sky", -75, -200, step: 900, mirrored: true);
        meadow.Glue("backdrop;halo", 1080, 290, scale: 0.85f);
        meadow.Glue("backdrop;sun", 1080, 290, scale: 0.85f).Add(new Sway { Degrees = 7, Period = 14 });
        Repeat(meadow, "backdrop;jungle-far", -120, 470, step: 1000);
        Repeat(meadow, "backdrop;jungle-near", -60, 530, step: 1000);
        Repeat(meadow, "cage;lawn2", -10, 1090, step: 773, scale: 1.19f);
        Repeat(meadow, "path;paving", -10, 1090, step: 773, scale: 1.19f);
        for (int yard = 0, signs = 0; yard < 4; yard++)
        {
            float way = yard % 2 == 0 ? -1 : 1, beyond = yard / 2 * YardWidth;
            if (yard == 2) signs += 2;   // or both yards of a side would show the same ones
            foreach (var (picture, away, y, scale) in Yard)
                meadow.Glue(picture == "painter;sign" ? $"{picture}_{Signs[signs++ % Signs.Length]}" : picture,
                    Screen.Center.X + way * (away + beyond), y, scale);
        }
    }

    /// <summary>Lays a picture side by side, every other time mirrored if its edges do not fit together.</summary>
    static void Repeat(SceneObject meadow, string picture, float x, float y, float step, float scale = 1, bool mirrored = false)
    {
        for (int i = -3; i <= 3; i++)
        {
            bool flips = mirrored && i % 2 != 0;
            meadow.Glue(picture, x + step * (flips ? i + 1 : i), y).Transform.Scale = new(flips ? -scale : scale, scale);
        }
    }
}
