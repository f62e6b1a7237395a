namespace Kroxy.UI;

/// <summary>The parts of the top panel that come and go with the screen.</summary>
[Flags]
public enum HudParts
{
    None = 0,
    Coins = 1, Gems = 2, Likes = 4, XP = 8, Settings = 16,

    /// <summary>The left side, with those of the three below that are named too and have something to show.</summary>
    Left = 32,
    Piggy = 64, Christmas = 128, PowerUps = 256,

    /// <summary>The right side, with the markers.</summary>
    Right = 512,

    Row = Coins | Gems | Likes | XP | Settings,
    All = Row | Left | Piggy | Christmas | PowerUps | Right,
}

/// <summary>What the top panel shows on which screen.</summary>
static class HudLayouts
{
    const HudParts Purse = HudParts.Coins | HudParts.Gems | HudParts.Settings;
    const HudParts Finds = HudParts.Left | HudParts.Piggy | HudParts.Christmas;

    public static HudParts Of(Place place) => place switch
    {
        Place.Park => HudParts.All,
        Place.DigSite or Place.SpecialDigSite => HudParts.Row | Finds,
        Place.Multidig or Place.MultidigLocal => HudParts.Row | HudParts.Left | HudParts.Piggy,
        Place.Lottery => Purse | Finds,
        Place.DinoLair => Purse,
        Place.Outside or Place.SpectatorPark or Place.PhotoBooth or Place.Fonts => HudParts.None,
        _ => HudParts.Row,
    };
}
