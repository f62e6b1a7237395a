namespace Kroxy.Content;

/// <summary>The pictures of the arenas.</summary>
static class GamePictures
{
    public static void Arena(SceneObject sheet)
    {
        sheet.Glue("arena;bg_jungle");
        foreach (string part in (string[])["stand", "stand_front3", "stand_front2", "stand_front1"])
        {
            sheet.Glue($"arena;{part}", 160, 622);
            sheet.Glue($"arena;{part}", 590, 622);
        }
        Rivals(sheet, eDinoID.Dino2, eDinoID.Dino1);
    }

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
