namespace Kroxy.Museum;

/// <summary>The museum's album: the special finds, the rows of four that pay gems, the keepsakes and the famous guests.</summary>
public sealed class KroxyCollectablesPage : Component
{
    public static QelEvent EventButtonBackPressed;

    public TrashContainerSO _ItemsCollections = null!;
    public KroxyHumanGenderContainerSO _VIPContainer = null!;

    /// <summary>A shelf lines up what is put into its last child: four entries and their group.</summary>
    public Template _ShelfTemplate = null!;
    public Template<TrashBestiaryItem> _ItemTemplate = null!, _SpecialItemTemplate = null!, _KeepsakeTemplate = null!;
    public Template<TrashBestiaryGroup> _GroupItemTemplate = null!;
    public Template<CollectablesVipSlot> _VipItemTemplate = null!;
    public ScrollView _Album = null!;
    public AudioClip _SfxNewest = null!;
    public SceneObject _ItemsRoot = null!, _SpecialItemsRoot = null!, _KeepsakesRoot = null!, _VipItemsRoot = null!;

    public void onBackButton() => EventButtonBackPressed.FastInvoke();

    protected override void OnStarted()
    {
        string? newest = SaveGame.File._NewDiscoveredIDs.FindLast(id => _ItemsCollections.Item(id) is not null);
        foreach (var kind in _ItemsCollections.GetSpecialItems()) Show(kind, _SpecialItemTemplate, _SpecialItemsRoot);
        foreach (var line in _ItemsCollections.Lines) AddShelf(line);
        foreach (var kind in _ItemsCollections._Items.Where(kind => kind.IsKeepsake))
            Show(kind, _KeepsakeTemplate, _KeepsakesRoot);
        foreach (var guest in _VIPContainer._Items) _VipItemTemplate.Instantiate(_VipItemsRoot, name: guest.ID).Init(guest);
        if (newest is not null && _Album.Object.Find(newest)?.Get<TrashBestiaryItem>() is { } find) StartRoutine(Present(find));
    }

    static TrashBestiaryItem Show(TrashSO kind, Template<TrashBestiaryItem> template, SceneObject root)
    {
        var entry = template.Instantiate(root, name: kind._ID);
        entry.Init(kind);
        return entry;
    }

    /// <summary>The album opens where the newest find belongs, and that drops into its frame.</summary>
    IEnumerator<Wait> Present(TrashBestiaryItem find)
    {
        find.Raise(1);
        yield return Wait.NextFrame;   // by then the shelves are laid out
        float below = _Album.Transform.Position.Y - find.Transform.Position.Y;
        _Album.Offset = new(0, Math.Clamp(_Album.Offset.Y + below, 0, _Album.Range.Y));

        yield return KroxyParkFader.Arrival;
        yield return Easing.Over(0.7f, time => find.Raise(1 - Easing.Bounce.EaseOut(time, 1)));
        KroxySfxManager.PlayOnceSfx(_SfxNewest);
    }

    void AddShelf(TrashSO[] line)
    {
        var row = _ShelfTemplate.Instantiate(_ItemsRoot).Children[^1];
        var entries = Array.ConvertAll(line, kind => Show(kind, _ItemTemplate, row));
        if (line.Length < TrashContainerSO.LineLength) return;
        _GroupItemTemplate.Instantiate(row, name: "Trade").Init(entries, _ItemsCollections._TrashLineReward);
    }
}
