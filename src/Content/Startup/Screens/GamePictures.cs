namespace Kroxy.Content;

/// <summary>The pictures of the arenas.</summary>
static class GamePictures
{
    public static void OnlineArena(SceneObject sheet)
    {
        sheet.Glue("arena;bg_online_rated");
        sheet.Center("league;trophy", 375, 470, 0.65f).Add(new Bob { Reach = new(0, 6) });
        Rivals(sheet, eDinoID.Dino10, eDinoID.Dino3);
    }

    static void Rivals(SceneObject sheet, eDinoID left, eDinoID right)
    {
        sheet.Dino(left, 5, 190, 860, -0.9f, "wait");
        sheet.Dino(right, 5, 570, 860, 0.9f, "wait");
        sheet.Center("arena;start", 375, 990);
    }
}
