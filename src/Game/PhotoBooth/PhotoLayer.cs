namespace Kroxy.PhotoBooth;

/// <summary>The background or the overlay: a picture as large as the photo, which melts into the next.</summary>
public sealed class PhotoLayer : Component
{
    public SpriteRenderer _Shown = null!, _Former = null!;

    /// <summary>Fades the shown one in, and then the former out.</summary>
    public ObjectInOutGroup _Change = null!;

    public Sprite? Sprite => _Shown.Sprite;

    public void Show(Sprite? picture)
    {
        if (picture == Sprite) return;
        (_Former.Sprite, _Shown.Sprite) = (Sprite, picture);
        _Change.Replay();
    }

    protected override void OnCreated() => PhotoBoothCamera.EventScreenshotStart.Listen(this, _Change.SetStateIn);
}
