namespace Kroxy.UI;

/// <summary>Buttons that each open a <see cref="SlotStrip"/>. At most one is open, and a second press closes it.</summary>
public sealed class CategoryBar : Component
{
    /// <summary>A button was pressed, and is now open or closed.</summary>
    public QelEvent<CategoryButton> EventPressed;

    public CategoryButton? Selected { get; private set; }

    public void Press(CategoryButton button)
    {
        Select(button == Selected ? null : button);
        EventPressed.FastInvoke(button);
    }

    /// <summary>Opens a category, or none.</summary>
    public void Select(CategoryButton? button)
    {
        if (button == Selected) return;
        Selected?.Show(selected: false);
        (Selected = button)?.Show(selected: true);
    }
}

/// <summary>One button of a <see cref="CategoryBar"/>, with a counter and a mark for news.</summary>
public sealed class CategoryButton : Component
{
    public CategoryBar _Bar = null!;
    public SlotStrip _Strip = null!;
    public SceneObject _StateSelected = null!, _Marker = null!;

    /// <summary>The number on the badge. The badge is its parent, and shows only above zero.</summary>
    public Text _NumItems = null!;

    /// <summary>Off for whoever sets <see cref="NumItems"/> to something else.</summary>
    public bool _CountsSlots = true;

    public bool IsSelected => _Bar.Selected == this;

    public bool MarkerVisible { get => _Marker.IsActiveSelf; set => _Marker.SetActive(value); }

    public int NumItems
    {
        get;
        set
        {
            _NumItems.Value = $"{field = Math.Max(0, value)}";
            _NumItems.Object.Parent!.SetActive(value > 0);
        }
    }

    public void EvButtonPressed() => _Bar.Press(this);

    internal void Show(bool selected)
    {
        _StateSelected.SetActive(selected);
        if (selected) _Strip.Open();
        else _Strip.Visible = false;
    }

    protected override void OnCreated()
    {
        if (!_CountsSlots) return;
        NumItems = _Strip.NumSlots;
        _Strip.EventInitCompleted.Listen(this, strip => NumItems = strip.NumSlots);
    }
}
