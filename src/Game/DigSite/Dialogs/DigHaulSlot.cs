namespace Kroxy.DigSite;

/// <summary>One thing that a dig has yielded.</summary>
public sealed class DigHaulSlot : Component
{
    public Image _SlotImage = null!;
    public SceneObject _SlotNewItem = null!, _SlotItemNo = null!, _SlotGlow = null!;
    public Text _SlotItemNoText = null!;

    public void Show(cCollectedDigItem item, bool isNew)
    {
        (_SlotImage.Sprite, _SlotImage.Color, _SlotItemNoText.Value) = (item._Sprite, item._Color, $"×{item._Count}");
        _SlotItemNo.SetActive(item._Count > 1);
        _SlotNewItem.SetActive(isNew);
        _SlotGlow.SetActive(item._Epic);
    }
}
