namespace Kroxy.Mining;

/// <summary>One place of the grid. By itself it is open space, which passes every hit on to the things in it.</summary>
public class MineCell : MinePiece
{
    /// <summary>EMPTY also with a thing in it.</summary>
    public MineCellType _Type;

    public AudioClip? _SfxDestroyed;

    readonly List<MineItem> m_vItems = [];
    SceneObject? m_pFrame, m_pGlow;

    public MineCellType Type => _Type;
    public IReadOnlyList<MineItem> Items => m_vItems;
    public int NumItems => m_vItems.Count;

    /// <summary>A shovel can do something here.</summary>
    public bool IsDestructable => Type != MineCellType.EMPTY || Find<MineItem_Dynamite>() is not null;

    /// <summary>The mark of a cell that the avatar can reach.</summary>
    public bool FrameVisible
    {
        get => m_pFrame is { IsActiveSelf: true };
        set => (value ? m_pFrame ??= Grid._Frame.Instantiate(Object) : m_pFrame)?.SetActive(value);
    }

    /// <summary>Something shines through it.</summary>
    public bool Glows => m_pGlow is not null;

    public void Glow() => m_pGlow ??= Grid._Glow.Instantiate(Object);

    public override void Hit(EMineHit kind, MinePiece source) => TellItems(item => item.Hit(kind, source));

    public T? Find<T>() where T : MineItem
    {
        foreach (var item in m_vItems)
            if (item is T found) return found;
        return null;
    }

    public bool HasItemType(MineItem.EType type)
    {
        foreach (var item in m_vItems)
            if (item.Type == type) return true;
        return false;
    }

    /// <summary>A thing in it that is on its way: in one direction, or in any.</summary>
    public MineItem_Moving? GetItemMoving(GridPoint? direction = null, MineItem? except = null)
    {
        foreach (var item in m_vItems)
            if (item != except && item is MineItem_Moving { IsMoving: true } moving)
                if (direction is null || moving.CurrentDirection == direction) return moving;
        return null;
    }

    internal void AddItem(MineItem item)
    {
        if (!m_vItems.Contains(item)) m_vItems.Add(item);
    }

    internal bool RemoveItem(MineItem item) => m_vItems.Remove(item);

    internal void Loosen(GridPoint room) => TellItems(item => item.EvRoomAt(room));

    internal override void Retire()
    {
        TellItems(item => item.Retire());
        base.Retire();
    }

    // The last to come is told first. Any of them may drive the others out meanwhile.
    void TellItems(Action<MineItem> tell)
    {
        var items = m_vItems.ToArray();
        for (int i = items.Length - 1; i >= 0; i--)
            if (!items[i].IsDestroyed && m_vItems.Contains(items[i])) tell(items[i]);
    }
}
