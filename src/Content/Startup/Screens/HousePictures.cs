namespace Kroxy.Content;

/// <summary>The pictures of what goes on inside the park's houses.</summary>
static class HousePictures
{
    public static void FriendsPark(SceneObject sheet)
    {
        sheet.Outdoors("cage;lawn4");
        sheet.Glue("buildings;gate-palace", 375, 900, 1.1f);
        sheet.Dino(eDinoID.Dino7, 3, 190, 1050, -0.95f, "happy");
        sheet.Glue("buildings;gift4", 520, 1050);
        sheet.Glue("buildings;gift1", 630, 1060, 0.75f);
    }

    public static void Letters(SceneObject sheet)
    {
        sheet.Outdoors();
        var board = sheet.AddPicture("Board", "quiz;board").Sized(640, 290).At(375, -540).Object;
        board.AddLabel("Letters", Words.Plain("Aa Bb Cc"), Styles.On(Hue.Blue, 96)).Fill(60);
        sheet.Glue("cage;hut-working", 540, 1020, 1.3f);
        sheet.Dino(eDinoID.Dino4, 2, 220, 1040, -0.95f);
    }
}
