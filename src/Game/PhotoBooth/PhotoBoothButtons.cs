namespace Kroxy.PhotoBooth;

/// <summary>The way out. Escape first closes the comic, or the buttons of a sticker.</summary>
public sealed class PhotoBoothButtonBack : Component
{
    public static QelEvent EventButtonPressed;

    public Button _Button = null!;
    public PhotoBoothComicBook _ComicBook = null!;
    public PhotoBoothMenu_MenuSettings _Settings = null!;

    public void EvButtonPressed() => EventButtonPressed.FastInvoke();

    protected override void OnCreated() => DialogManager.EventDeviceButtonBackPressed.Listen(this, _ => EvEscape());

    void EvEscape()
    {
        if (_ComicBook.IsOpen) _ComicBook.EvButtonComicBookClosePressed();
        else if (_Settings.SelectedObject is not null) _Settings.EvButtonClosePressed();
        else _Button.Press();
    }
}

/// <summary>Asks whether to erase all stickers; it is there only while the picture has any.</summary>
public sealed class PhotoBoothButtonClear : Component
{
    public static QelEvent EventButtonPressed;

    public ObjectInOutGroup _Fader = null!;

    public void EvButtonPressed() => EventButtonPressed.FastInvoke();

    protected override void OnCreated()
    {
        PhotoBoothManager.EventItemCreated.Listen(this, EvItemsChanged);
        PhotoBoothManager.EventItemDeleted.Listen(this, EvItemsChanged);
    }

    void EvItemsChanged(PhotoBoothManager picture, PhotoBoothItem item) => _Fader.StartTransition(picture.NumItems > 0);
}
