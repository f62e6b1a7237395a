namespace Kroxy.Workshop;

/// <summary>The place of one bone in a skeleton, with its middle on the object.</summary>
public sealed class BoneSlot : Component
{
    /// <summary>The bone that fits. Places that show the same one take each other's.</summary>
    public Sprite _Sprite = null!;

    /// <summary>The bone's pieces among those of the others: as outlines while the slot is empty, and as bone.</summary>
    public Image[] _Outlines = [], _Pieces = [];

    /// <summary>Whether a point lies on its outline.</summary>
    public bool Covers(Vector2 point) =>
        _Outlines.Any(outline => outline.Transform.Rect.Contains(outline.Transform.ToLocal(point)));

    public void Show(bool filled, Color emptyColor)
    {
        foreach (var piece in _Pieces) piece.Enabled = filled;
        foreach (var outline in _Outlines) (outline.Enabled, outline.Color) = (!filled, emptyColor);
    }
}
