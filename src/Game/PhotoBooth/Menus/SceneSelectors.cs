namespace Kroxy.PhotoBooth;

/// <summary>The backgrounds. The first stands in whenever the stored picture names none of them.</summary>
public sealed class PhotoBoothMenu_MenuSelectorSceneBgr : SlotStrip<Sprite>
{
    public PhotoBoothManager _Manager = null!;
    public Sprite[] _SceneBackgrounds = [];

    protected override void OnTapped(StripSlot slot)
    {
        Select(slot);
        _Manager.ShowBackground(this[slot]);
    }

    protected override void Bind(StripSlot slot, Sprite item) => slot._Sprite.Sprite = item;

    protected override void OnCreated()
    {
        DialogPhotoBoothErase.EventButtonYesPressed.Listen(this, ResetScroll);
        PhotoBoothManager.EventLoadItemsCompleted.Listen(this, picture =>
            OnTapped(m_vSlots.Find(slot => this[slot].Name == picture.SavedBackgroundSpriteName) ?? m_vSlots[0]));
    }

    protected override void OnStarted() => Fill(_SceneBackgrounds);
}

/// <summary>The frames and showers that lie over the picture. The first is none.</summary>
public sealed class PhotoBoothMenu_MenuSelectorSceneOverlay : SlotStrip<(Sprite? Overlay, Sprite Icon)>
{
    public PhotoBoothManager _Manager = null!;
    public (Sprite? Overlay, Sprite Icon)[] _SceneOverlay = [];

    protected override void OnTapped(StripSlot slot)
    {
        Select(slot);
        _Manager.ShowOverlay(this[slot].Overlay);
    }

    protected override void Bind(StripSlot slot, (Sprite? Overlay, Sprite Icon) item) => slot._Sprite.Sprite = item.Icon;

    protected override void OnCreated()
    {
        DialogPhotoBoothErase.EventButtonYesPressed.Listen(this, ResetScroll);
        PhotoBoothManager.EventLoadItemsCompleted.Listen(this, picture =>
            OnTapped(m_vSlots.Find(slot => this[slot].Overlay?.Name == picture.SavedOverlaySpriteName) ?? m_vSlots[0]));
    }

    protected override void OnStarted() => Fill(_SceneOverlay);
}
