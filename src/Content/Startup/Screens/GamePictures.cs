/*
 * Paints the arena's backdrop first, then trophy, dinosaurs and start sign over it.
 */
namespace Kroxy.Content;

/// <summary>The picture of the online arena.</summary>
static class GamePictures
{
    public static void OnlineArena(SceneObject sheet)
    {
        sheet.Glue("arena;bg_online_rated");
        sheet.Center("league;trophy", 375, 470, 0.65f).Add(new Bob { Reach = new(0, 6) });
        // The negative scale mirrors this dinosaur against the other one.
        sheet.Dino(eDinoID.Dino10, level: 5, 190, 860, scale: -0.9f, "wait");
        sheet.Dino(eDinoID.Dino3, level: 5, 570, 860, scale: 0.9f, "wait");
        sheet.Center("arena;start", 375, 990);
    }
}
