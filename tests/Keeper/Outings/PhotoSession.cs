/*
 * Clears an old picture if there is one, chooses a background, drags up to two dinosaurs onto it
 * and opens the share dialog.
 */
namespace Kroxy.Tests.Keeper;

/// <summary>The photo booth: a background, a dinosaur or two, and a picture to keep.</summary>
sealed class PhotoSession(Hands hands, Manners manners) : Outing(hands, manners)
{
    public override float Pull => 0.1f;

    protected override Place Place => Place.PhotoBooth;
    protected override SceneObject? Door => Scenes.Find("DoorPhotoBooth/Open");

    protected override bool Stay()
    {
        // If the clear button takes no tap, the step is skipped; once tapped, its question has to
        // be answered, or the visit fails.
        if (Hands.Tap("ButtonClear") && !Tap("DialogPhotoBoothErase/ButtonYes")) return false;
        if (!Tap("TabBackgrounds") || !Tap($"Backgrounds/Slot{Luck.Next(4)}") || !Tap("TabDinos")) return false;
        Hands.Wait(0.7f);
        for (int dino = 0; dino < 2 && Hands.Seen($"Dinos/Slot{dino}") is { } slot; dino++)
        {
            // The first lands at x = 230, the second at 230 + 290 = 520, so they stand side by
            // side.
            Hands.Drag(Screen.PointOf(slot), new(230 + 290 * dino, 560), seconds: 0.3f);
            Hands.Tap("Tools/ButtonLarger");
            Tap("Tools/ButtonDone", patience: 1);
        }
        return Tap("Header/ButtonShare") && Hands.Until(() => Hands.Dialog is DialogPhotoBoothShare { IsActive: true });
    }
}
