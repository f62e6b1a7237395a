/*
 * Maps each theme name to its gradient colour, weather look, weather rate, kind of road and
 * FromLeft flag. The weather looks are copies of Falling or Motes with some values replaced, and
 * Motes is itself a copy of Falling, so a change to a base reaches the themes that do not override
 * that value.
 */
namespace Kroxy.Content;

/// <summary>What a mine's theme has beside its pictures: the dusk of its depths, what drifts in its air, and its road.</summary>
sealed record MineTheme(Color Gradient, ParticleLook Weather, float WeatherRate, MineTheme.ERoad Road, bool FromLeft = false)
{
    public enum ERoad { Smooth, Bumpy, Icy }

    static ParticleLook Falling => Particles.Leaves with { Life = (3, 4), Size = (0.35f, 0.55f) };

    static ParticleLook Motes => Falling with
    {
        Sprites = ["effects;sparkle"],
        Speed = (0.1f, 0.3f),
        Direction = (0, 360),
        Gravity = 0,
        Flutter = 0,
        Size = (0.25f, 0.5f),
        SizeOverLife = ParticleLook.Pop,
    };

    /// <summary>
    /// Built at the first read and kept, so later reads get the same table. The same six names key
    /// the dust colours in MineGrounds, so a new theme needs an entry in both.
    /// </summary>
    public static IReadOnlyDictionary<string, MineTheme> All => field ??= new Dictionary<string, MineTheme>
    {
        ["earth"] = new(Color.Rgb(0x5a2a30), Falling, WeatherRate: 1.2f, ERoad.Smooth),
        ["jungle"] = new(Color.Rgb(0x10404c), Falling, WeatherRate: 3, ERoad.Bumpy),
        ["desert"] = new(Color.Rgb(0x9c3c24), Motes with
        {
            Sprites = ["effects;dust2"],
            Colors = [Color.Rgb(0xfff0c8).WithAlpha(0.6f)],
            Speed = (0.9f, 1.5f),
            Direction = (-8, 4),
        }, WeatherRate: 4, ERoad.Smooth, FromLeft: true),
        ["swamp"] = new(Color.Rgb(0x2a2448), Motes with { Colors = [Color.Rgb(0xf0ff7a)] },
            WeatherRate: 8, ERoad.Bumpy, FromLeft: true),
        ["ice"] = new(Color.Rgb(0x28348c), Falling with
        {
            Sprites = ["backdrop;snowflake"],
            Direction = (-110, -70),
            Speed = (0.2f, 0.4f),
            Size = (0.25f, 0.5f),
            Flutter = 0,
        }, WeatherRate: 12, ERoad.Icy),
        ["lava"] = new(Color.Rgb(0xc8402c), Motes with { Colors = [Color.Rgb(0xffa04a)], Gravity = -0.15f },
            WeatherRate: 8, ERoad.Bumpy),
    };
}
