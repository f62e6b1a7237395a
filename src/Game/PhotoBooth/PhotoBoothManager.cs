namespace Kroxy.PhotoBooth;

/// <summary>The picture in the booth: its background, its overlay, and its stickers from the bottom up.</summary>
public sealed class PhotoBoothManager : Component
{
    public const string PP_ITEMS_DATA = "PhotoBoothSaveData", PP_BACKGROUND_DATA = "PhotoBoothSaveDataBgr",
        PP_OVERLAY_DATA = "PhotoBoothSaveDataOverlay";

    public static QelEvent EventBackgroundPressed;
    public static QelEvent<PhotoBoothManager, PhotoBoothItem> EventItemCreated, EventItemDeleted;
    public static QelEvent<PhotoBoothManager> EventLoadItemsCompleted;

    public int _MinSortingOrder = 2;
    public PhotoLayer _SceneBacground = null!, _Overlay = null!;

    /// <summary>The viewfinder, which gives way to an overlay.</summary>
    public SceneObject _SceneDecorationsRoot = null!;

    /// <summary>The menus know what the player owns, so they rebuild the stored stickers.</summary>
    public List<IStickerSource> _Sources = [];

    readonly List<PhotoBoothItem> m_vAllItems = [];
    bool m_bLoaded, m_bUnsaved;

    public IReadOnlyList<PhotoBoothItem> Items => m_vAllItems;
    public int NumItems => m_vAllItems.Count;

    /// <summary>Empty if none was stored.</summary>
    public string SavedBackgroundSpriteName { get; private set; } = "";
    public string SavedOverlaySpriteName { get; private set; } = "";

    /// <summary>All stickers of the stored picture, while they are rebuilt.</summary>
    public IReadOnlyList<PhotoBoothItemSaveData> SavedItems { get; private set; } = [];

    /// <summary>What the picture covers of the world.</summary>
    public Rect Frame => _SceneBacground._Shown.Bounds.Transformed(_SceneBacground.Transform.Matrix);

    public void EvBackgroundPressed() => EventBackgroundPressed.FastInvoke();

    public void ShowBackground(Sprite background)
    {
        _SceneBacground.Show(background);
        EvChanged();
    }

    public void ShowOverlay(Sprite? overlay)
    {
        _Overlay.Show(overlay);
        _SceneDecorationsRoot.SetActive(overlay is null);
        EvChanged();
    }

    /// <summary>Puts a new, still empty sticker on top.</summary>
    public T Add<T>(Template<T> kind) where T : PhotoBoothItem
    {
        var item = kind.Instantiate(Object, name: kind.Name);
        item.Manager = this;
        item.EventChanged.Listen(item, EvChanged);
        m_vAllItems.Add(item);
        Renumber();
        EventItemCreated.FastInvoke(this, item);
        return item;
    }

    public void Remove(PhotoBoothItem item)
    {
        if (!m_vAllItems.Remove(item)) return;
        Renumber();
        EventItemDeleted.FastInvoke(this, item);
    }

    /// <summary>Gives a sticker the place of another, which moves one towards where it came from.</summary>
    public void MovePast(PhotoBoothItem item, PhotoBoothItem other)
    {
        int place = m_vAllItems.IndexOf(other);
        if (!m_vAllItems.Remove(item)) return;
        m_vAllItems.Insert(place, item);
        Renumber();
    }

    public void BringToTop(PhotoBoothItem item) => MovePast(item, m_vAllItems[^1]);

    /// <summary>The nearest sticker above (1) or below (-1) that overlaps this one.</summary>
    public PhotoBoothItem? NeighbourOf(PhotoBoothItem item, int direction)
    {
        for (int i = m_vAllItems.IndexOf(item) + direction; i >= 0 && i < NumItems; i += direction)
            if (item.Overlaps(m_vAllItems[i])) return m_vAllItems[i];
        return null;
    }

    public void SaveItems()
    {
        if (!m_bLoaded) return;   // or an empty picture would replace the stored one
        m_bUnsaved = false;
        Preferences.SetString(PP_ITEMS_DATA, Json.Write(m_vAllItems.ConvertAll(item => item.GetSaveData())));
        Preferences.SetString(PP_BACKGROUND_DATA, _SceneBacground.Sprite?.Name);
        Preferences.SetString(PP_OVERLAY_DATA, _Overlay.Sprite?.Name);
    }

    protected override void OnCreated()
    {
        PhotoBoothButtonBack.EventButtonPressed.Listen(this, SaveItems);
        DialogPhotoBoothErase.EventButtonYesPressed.Listen(this, () => m_vAllItems.ToList().ForEach(item => item.Delete()));
    }

    // The menus fill their lists as they start.
    protected override void OnStarted() => CallAfter(Time.Delta, LoadItems);

    // Every change is stored as soon as the hand has let go of it.
    protected override void LateTick()
    {
        if (m_bUnsaved && !Input.Pointer.IsDown) SaveItems();
    }

    protected override void OnAppPaused(bool paused)
    {
        if (paused) SaveItems();
    }

    void LoadItems()
    {
        SavedItems = [.. PhotoBoothItemSaveData.ReadAll(Preferences.GetString(PP_ITEMS_DATA))];
        foreach (var record in SavedItems)
            _Sources.Select(source => source.Rebuild(record)).FirstOrDefault(item => item is not null)?.ProcessSaveData(record);
        SavedItems = [];
        SavedBackgroundSpriteName = Preferences.GetString(PP_BACKGROUND_DATA);
        SavedOverlaySpriteName = Preferences.GetString(PP_OVERLAY_DATA);
        m_bLoaded = true;
        EventLoadItemsCompleted.FastInvoke(this);
        m_bUnsaved = false;
    }

    void EvChanged() => m_bUnsaved = true;

    void Renumber()
    {
        for (int i = 0; i < NumItems; i++) m_vAllItems[i].SortingOrder = _MinSortingOrder + i;
        EvChanged();
    }
}

/// <summary>Whoever offers stickers of some kind.</summary>
public interface IStickerSource
{
    /// <summary>Adds the sticker that a record names; none if that is not on offer here.</summary>
    PhotoBoothItem? Rebuild(PhotoBoothItemSaveData record);
}
