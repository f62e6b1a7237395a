namespace Kroxy.Content;

/// <summary>The pictures of the arenas and the small games.</summary>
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

    public static void Puzzle(SceneObject sheet)
    {
        sheet.Glue("puzzle;table");
        sheet.Glue("puzzle;park", 15, 330);
        for (int i = 0; i < 9; i++) sheet.Glue(i < 8 ? "puzzle;tile" : "puzzle;gap", 15 + i % 3 * 240, 330 + i / 3 * 240);
    }

    public static void AgeQuiz(SceneObject sheet) =>
        Quiz(sheet, "level", (eDinoID.Dino1, 1), (eDinoID.Dino1, 2), (eDinoID.Dino1, 3));

    public static void SpeciesQuiz(SceneObject sheet) =>
        Quiz(sheet, "species", (eDinoID.Dino3, 2), (eDinoID.Dino5, 2), (eDinoID.Dino7, 2));

    public static void ShadowQuiz(SceneObject sheet)
    {
        sheet.Glue("quiz;stage_shadow");
        sheet.Glue("quiz;spotlight", 375, 850, 1.3f);
        sheet.Dino(eDinoID.Dino7, 4, 375, 840).Tinted(Palette.Night);
        sheet.Center("quiz;stand", 375, 990, 0.9f);
    }

    static void Rivals(SceneObject sheet, eDinoID left, eDinoID right)
    {
        sheet.Dino(left, 5, 190, 860, -0.9f, "wait");
        sheet.Dino(right, 5, 570, 860, 0.9f, "wait");
        sheet.Center("arena;start", 375, 990);
    }

    static void Quiz(SceneObject sheet, string stage, params (eDinoID Species, int Level)[] guests)
    {
        sheet.Glue($"quiz;stage_{stage}");
        sheet.Center("icons;question", 375, 400, 1.3f).Add(new Sway { Degrees = 8 });
        foreach (var (index, (species, level)) in guests.Index())
        {
            float x = 22 + 238 * index;
            sheet.Glue("quiz;slot", x, 540);
            sheet.Dino(species, level, x + 115, 760, 0.75f);
            sheet.Glue("quiz;curtain_open", x, 540);
        }
        sheet.Center("quiz;stand", 375, 990, 0.9f);
    }
}
