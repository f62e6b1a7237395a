namespace Kroxy.LiveEvents;

/// <summary>A place on a cell where the explorer may hide.</summary>
public sealed class KroxyParkCellObject_TobbelSlot : KroxyParkCellObject
{
    public QelEvent<KroxyParkCellObject_TobbelSlot> EventTobbelPressed;

    public string _IDPostfix = "";
    public Template? _FX;

    public SceneObject? Tobbel { get; private set; }
    public bool HasTobbel => Tobbel is not null;

    /// <summary>How the save remembers that he was found here.</summary>
    public string ID => (Cell?.GiftSlotPrefixID ?? "<Cell_Prefix_ID>") + _IDPostfix;

    public void AddTobbel(Template figure)
    {
        Tobbel = figure.Instantiate(Object);
        Tobbel.Get<KroxyParkButton>()!.onClick.Add(OnPointerDown);
    }

    public void OnPointerDown()
    {
        if (!HasTobbel) return;
        EventTobbelPressed.FastInvoke(this);
        _FX?.Instantiate(Object);
        Clear();
    }

    public void Clear()
    {
        Destroy(Tobbel);
        Tobbel = null;
    }
}
