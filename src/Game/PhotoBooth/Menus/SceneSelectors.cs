namespace Kroxy.PhotoBooth;

/// <summary>
/// A strip of things that fill the whole picture. It takes one at a time, by a tap or dropped in. The first stands in whenever
/// the stored picture names none of them.
/// </summary>
public abstract class PhotoBoothSceneSelector<T> : SlotStrip<T>
{
    public PhotoBoothManager _Manager = null!;

    protected override bool DragsOut => true;

    protected override void OnTapped(StripSlot slot)
    {
        Select(slot);
        Show(this[slot]);
    }

    protected override Vector2 CarriedSize(StripSlot slot) => slot._Sprite.Transform.Size;

    protected override bool OnDropped(StripSlot slot, Vector2 point)
    {
        if (!_Manager.Frame.Contains(Camera.Main!.ScreenToWorld(point))) return false;
        OnTapped(slot);
        return true;
    }

    protected abstract void Show(T item);

    /// <summary>Whether the stored picture has it.</summary>
    protected abstract bool IsIn(PhotoBoothManager picture, T item);

    protected override void OnCreated()
    {
        DialogPhotoBoothErase.EventButtonYesPressed.Listen(this, ResetScroll);
        PhotoBoothManager.EventLoadItemsCompleted.Listen(this, picture =>
            OnTapped(m_vSlots.Find(slot => IsIn(picture, this[slot])) ?? m_vSlots[0]));
    }
}

/// <summary>The backgrounds.</summary>
public sealed class PhotoBoothMenu_MenuSelectorSceneBgr : PhotoBoothSceneSelector<Sprite>
{
    public Sprite[] _SceneBackgrounds = [];

    protected override void Bind(StripSlot slot, Sprite item) => slot._Sprite.Sprite = item;
    protected override void Show(Sprite item) => _Manager.ShowBackground(item);
    protected override bool IsIn(PhotoBoothManager picture, Sprite item) => item.Name == picture.SavedBackgroundSpriteName;
    protected override void OnStarted() => Fill(_SceneBackgrounds);
}

/// <summary>The frames and showers that lie over the picture. The first is none.</summary>
public sealed class PhotoBoothMenu_MenuSelectorSceneOverlay : PhotoBoothSceneSelector<(Sprite? Overlay, Sprite Icon)>
{
    public (Sprite? Overlay, Sprite Icon)[] _SceneOverlay = [];

    protected override void Bind(StripSlot slot, (Sprite? Overlay, Sprite Icon) item) => slot._Sprite.Sprite = item.Icon;
    protected override void Show((Sprite? Overlay, Sprite Icon) item) => _Manager.ShowOverlay(item.Overlay);
    protected override bool IsIn(PhotoBoothManager picture, (Sprite? Overlay, Sprite Icon) item) =>
        item.Overlay?.Name == picture.SavedOverlaySpriteName;
    protected override void OnStarted() => Fill(_SceneOverlay);
}
