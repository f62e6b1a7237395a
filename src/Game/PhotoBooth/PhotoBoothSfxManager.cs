namespace Kroxy.PhotoBooth;

/// <summary>The sounds of the booth, and its flash. The stickers of the stored picture come back silently.</summary>
public sealed class PhotoBoothSfxManager : Component
{
    public AudioClip? _SfxItemPlaced, _SfxItemRemoved, _SfxMenuSettingsPopUp, _SfxShutter;
    public ObjectInOutGroup _Flash = null!;

    long m_nLastRemoval = -1;

    protected override void OnCreated() => PhotoBoothManager.EventLoadItemsCompleted.Listen(this, _ => BeginToListen());

    void BeginToListen()
    {
        PhotoBoothManager.EventItemCreated.Listen(this, (_, _) => KroxySfxManager.PlayOnceSfx(_SfxItemPlaced));
        PhotoBoothManager.EventItemDeleted.Listen(this, (_, _) => EvItemDeleted());
        PhotoBoothMenu_MenuSettings.EventItemSelected.Listen(this, _ => KroxySfxManager.PlayOnceSfx(_SfxMenuSettingsPopUp));
        PhotoBoothCamera.EventScreenshotEnd.Listen(this, (photo, _) => Flash(photo));
    }

    /// <summary>Fifty stickers erased at once make one sound.</summary>
    void EvItemDeleted()
    {
        if (m_nLastRemoval != Time.Frame) KroxySfxManager.PlayOnceSfx(_SfxItemRemoved);
        m_nLastRemoval = Time.Frame;
    }

    void Flash(Sprite? photo)
    {
        if (photo is null) return;
        KroxySfxManager.PlayOnceSfx(_SfxShutter);
        _Flash.SetStateIn();
        _Flash.StartTransitionOut();
    }
}
