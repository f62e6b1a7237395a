/*
 * Connects static events to navigation: once created, it listens for the booth's buttons, camera
 * and park cell, and answers each with a fade to another place or with a dialog.
 */
namespace Kroxy.PhotoBooth;

/// <summary>The dialogs of the photo booth, and the events that open them.</summary>
public sealed class PhotoBoothRoutes : Component
{
    public static readonly Route PhotoBoothErase = new("DialogPhotoBoothErase");
    public static readonly Route PhotoBoothShare = new("DialogPhotoBoothShare") { Delay = 0.8f };   // after the flash

    protected override void OnCreated()
    {
        KroxyParkCellObject_PhotoBooth.EventPressed.Listen(this, _ => KroxyParkFader.GoTo(Place.PhotoBooth));
        PhotoBoothButtonBack.EventButtonPressed.Listen(this, () => KroxyParkFader.GoTo(Place.Park));
        PhotoBoothButtonClear.EventButtonPressed.Listen(this, PhotoBoothErase.Open);
        PhotoBoothCamera.EventScreenshotEnd.Listen(this, EvScreenshotEnd);
    }

    /// <summary>
    /// A null photo means that the screenshot failed: no dialog opens, path goes unused, and the
    /// alert names the camera's folder instead.
    /// </summary>
    static void EvScreenshotEnd(Sprite? photo, string path)
    {
        var texts = LocalizationManager.singleton;
        if (photo is not null) PhotoBoothShare.Open<DialogPhotoBoothShare>(it => it.InitDialog(photo, path));
        else NativeAlert.ShowAlert(
            texts["ID_PHOTO_FAILED_TITLE"], texts.Format("ID_PHOTO_FAILED", PhotoBoothCamera.Folder), texts["ID_OK"]);
    }
}
