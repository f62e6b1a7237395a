namespace Kroxy.UI;

/// <summary>The layers of the whole game, from back to front. The gaps leave room for a scene's own.</summary>
public static class SortingLayers
{
    public const int Sky = -30, Scenery = -20, Ground = -10;

    /// <summary>Cages, buildings and whoever walks among them; also where anything lies that names no layer.</summary>
    public const int Zoo = 0;

    public const int Fences = 10, Visitors = 20, Foreground = 30, Drops = 40, Effects = 50;

    /// <summary>What the player holds.</summary>
    public const int Dragged = 60;

    /// <summary>Bubbles, bars and buttons that float in the world.</summary>
    public const int Overlay = 70;

    /// <summary>The shade that dims the park, and what is lifted above it to be looked at.</summary>
    public const int Shade = 80, Spotlight = 90;

    /// <summary>The controls of a screen, right under the top panel.</summary>
    public const int Screen = HUD - 1;

    public const int HUD = Canvas.DefaultLayer;
    public const int CurrencyBehindDialogs = 110, Dialogs = 120;

    /// <summary>The part of the HUD that stays in view above a dialog.</summary>
    public const int HUDAboveDialogs = 130;

    public const int CurrencyInFront = 140;

    /// <summary>What the player carries across a screen. A dialog takes it out of their hand.</summary>
    public const int Carried = 150;

    public const int Alerty = 160, Fader = 170, Makers = 180;
}
