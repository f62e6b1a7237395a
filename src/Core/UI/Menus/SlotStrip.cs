namespace Kroxy.UI;

/// <summary>A row of slots that slides in and scrolls sideways. It starts hidden; <see cref="SlotStrip{T}"/> fills it.</summary>
public abstract class SlotStrip : Component
{
    public QelEvent<SlotStrip> EventInitCompleted;

    /// <summary>On a child, so that the strip itself lives and listens while it is hidden.</summary>
    public ObjectInOutGroup _Fader = null!;

    public ScrollView _ScrollRect = null!;

    /// <summary>The inactive slot that all others are copies of.</summary>
    public StripSlot _Slot = null!;

    /// <summary>Shown while there is no slot.</summary>
    public SceneObject? _Empty;

    public AudioClip? _SfxTap, _SfxPickUp;

    protected readonly List<StripSlot> m_vSlots = [];
    bool m_bFirstOpen = true;

    public IReadOnlyList<StripSlot> Slots => m_vSlots;
    public int NumSlots => m_vSlots.Count;

    /// <summary>Setting it slides the strip in or out; it counts as visible until it is gone.</summary>
    public bool Visible
    {
        get => !_Fader.IsInState(ObjectInOutGroup.EState.OUT);
        set => _Fader.StartTransition(value);
    }

    /// <summary>Whether its slots can be pulled out and dropped somewhere.</summary>
    protected internal virtual bool DragsOut => false;

    /// <summary>Shows the strip where it was left; the first time, its slots roll in from the right.</summary>
    public void Open()
    {
        Visible = true;
        if (m_bFirstOpen) _ScrollRect.Offset = _ScrollRect.Offset with { X = -_ScrollRect.Transform.Size.X / 2 };
        m_bFirstOpen = false;
    }

    /// <summary>The next opening begins at the first slot.</summary>
    public void ResetScroll() => m_bFirstOpen = true;

    /// <summary>Marks one slot, or none.</summary>
    public void Select(StripSlot? chosen)
    {
        foreach (var slot in m_vSlots) slot.IsSelected = slot == chosen;
    }

    /// <summary>Whether a point of the screen lies above or below the strip.</summary>
    public bool IsOutside(Vector2 point) =>
        !Transform.Rect.Contains(Transform.ToLocal(point) with { X = Transform.Rect.Center.X });

    protected internal virtual void OnTapped(StripSlot slot) { }

    /// <summary>How large a slot's picture is in the hand, in pixels.</summary>
    protected internal virtual Vector2 CarriedSize(StripSlot slot) => slot._Sprite.Sprite?.Size ?? slot._Sprite.Transform.Size;

    /// <summary>A slot's picture has been carried to a point of the screen.</summary>
    protected internal virtual void OnCarried(StripSlot slot, Vector2 point) { }

    /// <summary>The slot's thing was let go outside the strip. False lets it fly home.</summary>
    protected internal virtual bool OnDropped(StripSlot slot, Vector2 point) => false;

    /// <summary>The slot's thing has left the hand, dropped or not.</summary>
    protected internal virtual void OnReleased(StripSlot slot) { }
}

/// <summary>A strip with one slot for each of a list of things.</summary>
public abstract class SlotStrip<T> : SlotStrip
{
    readonly List<T> m_vSlotsData = [];

    public IReadOnlyList<T> Items => m_vSlotsData;

    public T this[StripSlot slot] => m_vSlotsData[slot.Index];

    /// <summary>Replaces all slots.</summary>
    public void Fill(IEnumerable<T> items)
    {
        foreach (var slot in m_vSlots) Destroy(slot.Object);
        m_vSlots.Clear();
        m_vSlotsData.Clear();
        foreach (var item in items)
        {
            var slot = Copier.Copy(_Slot, _ScrollRect.Content.Object, name: $"Slot{NumSlots}");
            slot.Init(this, NumSlots);
            m_vSlots.Add(slot);
            m_vSlotsData.Add(item);
            Bind(slot, item);
        }
        _Empty?.SetActive(NumSlots == 0);
        EventInitCompleted.FastInvoke(this);
    }

    /// <summary>Shows a thing in its slot.</summary>
    protected abstract void Bind(StripSlot slot, T item);
}
