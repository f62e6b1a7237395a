/*
 * Paints a friend's park from back to front: the lawn, the gate, a mirrored happy dinosaur, and
 * two gifts in front.
 */
namespace Kroxy.Content;

/// <summary>The picture of a friend's park.</summary>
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
}
