namespace Kroxy.PhotoBooth;

/// <summary>Asks before all stickers are peeled off.</summary>
public sealed class DialogPhotoBoothErase : TDialog
{
    public static QelEvent EventButtonYesPressed;

    public void OnButtonYesPressed()
    {
        HideDialog();
        EventButtonYesPressed.FastInvoke();
    }
}

/// <summary>Shows a new photo, says where it lies, and offers to open that folder.</summary>
public sealed class DialogPhotoBoothShare : TDialog
{
    public Image _ShareImage = null!;
    public Text _Path = null!;

    public void InitDialog(Sprite photo, string path) => (_ShareImage.Sprite, _Path.Value) = (photo, path);

    public void OnButtonSharePressed()
    {
        Device.Share(_Path.Value);
        HideDialog();
    }
}
