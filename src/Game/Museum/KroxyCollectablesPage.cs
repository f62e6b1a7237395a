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
    public SceneObject _ItemsRoot = null!, _SpecialItemsRoot = null!, _KeepsakesRoot = null!, _VipItemsRoot = null!;

    public void onBackButton() => EventButtonBackPressed.FastInvoke();

    protected override void OnStarted()
    {
        foreach (var kind in _ItemsCollections.GetSpecialItems()) Show(kind, _SpecialItemTemplate, _SpecialItemsRoot);
        foreach (var line in _ItemsCollections.Lines) AddShelf(line);
        foreach (var kind in _ItemsCollections._Items.Where(kind => kind.IsKeepsake))
            Show(kind, _KeepsakeTemplate, _KeepsakesRoot);
        foreach (var guest in _VIPContainer._Items) _VipItemTemplate.Instantiate(_VipItemsRoot, name: guest.ID).Init(guest);
    }

    static TrashBestiaryItem Show(TrashSO kind, Template<TrashBestiaryItem> template, SceneObject root)
    {
        var entry = template.Instantiate(root, name: kind._ID);
        entry.Init(kind);
        return entry;
    }

    void AddShelf(TrashSO[] line)
    {
        var row = _ShelfTemplate.Instantiate(_ItemsRoot).Children[^1];
        var entries = Array.ConvertAll(line, kind => Show(kind, _ItemTemplate, row));
        if (line.Length < TrashContainerSO.LineLength) return;
        _GroupItemTemplate.Instantiate(row, name: "Trade").Init(entries, _ItemsCollections._TrashLineReward);
    }
}
