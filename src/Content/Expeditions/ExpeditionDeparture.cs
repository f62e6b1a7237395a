/*
 * Builds the hidden helicopter, its ladder and its passenger, and stores their flight as a clip in
 * the given ExpeditionHelicopter. The clip moves in chart pixels with Y negated, and calls the
 * helicopter back at the pick-up and at the end.
 */
namespace Kroxy.Content;

/// <summary>The helicopter swoops down, takes the explorer on its ladder, and shrinks away to the path's start.</summary>
static class ExpeditionDeparture
{
    const float Near = 1, Far = 0.42f, LadderLength = 150;
    const float Arrival = 0.9f, PickUp = 1.35f, End = 2.9f;

    public static void Build(ExpeditionHelicopter helicopter, SceneObject stage, ExpeditionLook look)
    {
        var machine = stage.AddPoint("Machine", default).Hidden();
        var ladder = machine.Add("Ladder").At(0, 40).Add(new Sway { Degrees = 4, Period = 1.3f }).Object;
        ladder.AddDrawing("Rope", "rooms;ladder", default);
        // The ladder sits 40 above the machine's origin, so the explorer hangs at 40 - 190 = -150,
        // exactly LadderLength below it. That is why hover lies 150 above the explorer's place in
        // the panel.
        helicopter._LadderExplorer = look.AddExplorer(ladder, ExpeditionPanel.ExplorerScale, "cheer").At(0, -LadderLength - 40);
        look.AddHelicopter(machine, scale: 1, flying: true);
        var sound = Sounds.Source(machine, "Sound", "sfx/park/helicopter_away");

        var pad = ExpeditionLook.Helipad;
        var hover = look.Panel + ExpeditionPanel.ExplorerPlace - new Vector2(0, LadderLength);
        // A window 280 wider than the screen gives 140, so the flight starts at x = -370, beyond
        // the wider left margin. It is measured once, at building.
        float beside = MathF.Max(0, Screen.Window.Width - Screen.Width) / 2;
        var (from, size) = look.Type == 0 ? (pad, Far) : (new Vector2(-230 - beside, 640), Near);   // the small one waits on the pad
        // The machine arrives 90 above hover and sinks onto it by PickUp. The explorer is the
        // ladder's child, so it unrolls and folds away with the ladder.
        helicopter._Flight = machine.Add<ClipPlayer>().Add(new Clip($"Go {look.Name}")
            .Move(machine, (0, from.X, -from.Y), (Arrival, hover.X, 90 - hover.Y), (PickUp, hover.X, -hover.Y),
                (2.1f, (hover.X + pad.X) / 2 + 40, -700), (End, pad.X, -pad.Y))
            .Scale(machine, (0, size), (Arrival, Near), (1.8f, Near), (End, Far))
            .Turn(machine, (0, 0), (0.3f, -10), (Arrival, 5), (PickUp, 0), (1.9f, -9), (End, 0))
            .Stretch(ladder, (0.4f, 1, 0), (Arrival, 1, 1), (2.2f, 1, 1), (2.75f, 0.3f, 0))
            .At(0, sound.Play)
            .At(PickUp, helicopter.EvMovingOverExplorerCompleted)
            .At(End, helicopter.EvAnimCompleted));
    }
}
