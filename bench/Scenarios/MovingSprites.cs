/*
 * Moves the same 10,000 coins in two ways and reports how much longer the engine takes than plain
 * Raylib. Run gives every coin a Flight, once in the array m_vPlain and once in a Flyer component.
 * FrameCost.Compare then sets the engine's Frame against PlainFrame, which advances and draws the
 * array.
 */
using Raylib_cs;

namespace Kroxy.Bench;

/// <summary>
/// 10,000 coins, each an object with a component that moves it, against an array of them drawn by plain Raylib calls.
/// </summary>
sealed class MovingSprites : Scenario
{
    const int Count = 10_000, Side = 20;

    readonly Flight[] m_vPlain = new Flight[Count];
    Texture2D m_pTexture;

    public override void Run(string[] arguments)
    {
        var canvas = Canvas.On(new("Coins"));
        var coin = Pictures.Get("icons;coin");
        var dice = new Random(1);
        foreach (ref var flight in m_vPlain.AsSpan())
        {
            // The upper bound of Next is excluded, so each part of the speed is a whole number
            // from -3 to 3, and a coin with two zeros stands still.
            flight = new(new Vector2(dice.NextSingle(), dice.NextSingle()) * Screen.Size,
                new(dice.Next(-3, 4), dice.Next(-3, 4)));
            var flyer = canvas.Add("Coin");
            flyer.Add(new SpriteRenderer { Sprite = coin, PixelsPerUnit = coin.Size.X / Side, Centered = true });
            // Flight is a struct, so this is a copy: both coins start alike, and neither moves the
            // other.
            flyer.Add(new Flyer { _Flight = flight });
        }
        AwaitPictures();
        m_pTexture = Raylib.LoadTextureFromImage(
            Raylib.GenImageGradientRadial(128, 128, 0.8f, Raylib_cs.Color.Gold, Raylib_cs.Color.Blank));
        // Trilinear filtering blends between mipmaps, so they must be made first. They matter
        // because 128 pixels shrink to a coin of Side units.
        Raylib.GenTextureMipmaps(ref m_pTexture);
        Raylib.SetTextureFilter(m_pTexture, TextureFilter.Trilinear);

        var costs = FrameCost.Compare(Frame, PlainFrame);
        Report("logic and draw list", FrameCost.Of(Logic));
        Report("frame", costs[0]);
        Report("frame in plain Raylib", costs[1].Milliseconds, "ms");
        Report("against plain Raylib", costs[0].Milliseconds / costs[1].Milliseconds, "times", atMost: 1.25);
        Report("draw calls", Host.DrawCalls, "");
    }

    void PlainFrame()
    {
        // Turns the units of Screen into pixels of the window. In a window twice as high as
        // Screen.Height, zoom is 2 and scale 2 * 20 / 128 = 0.3125.
        float zoom = (float)Raylib.GetScreenHeight() / Screen.Height, scale = zoom * Side / m_pTexture.Width;
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.White);
        foreach (ref var flight in m_vPlain.AsSpan())
            Raylib.DrawTextureEx(m_pTexture, flight.Advance() * zoom, 0, scale, Raylib_cs.Color.White);
        Raylib.EndDrawing();
    }

    /// <summary>
    /// Advance changes the struct itself, so it must be called on the stored one and not on a copy.
    /// A coin may overshoot an edge by less than one step: with speed 3 it goes from Width - 1 to
    /// Width + 2, turns, and is back at Width - 1.
    /// </summary>
    struct Flight(Vector2 place, Vector2 speed)
    {
        public Vector2 Advance()
        {
            place += speed;
            if (place.X is < 0 or > Screen.Width) speed.X = -speed.X;
            if (place.Y is < 0 or > Screen.Height) speed.Y = -speed.Y;
            return place;
        }
    }

    sealed class Flyer : Component
    {
        public Flight _Flight;

        /// <summary>
        /// A Flight counts from the corner of the screen, the anchored position from its centre.
        /// </summary>
        protected override void Tick() => Transform.AnchoredPosition = _Flight.Advance() - Screen.Center;
    }
}
