/*
 * Fills one slot of a haul from one collected item. Show sets the slot's picture, count and badges
 * from the item, and calls ShowSpecies only when the item carries a species id.
 */
namespace Kroxy.DigSite;

/// <summary>One thing that a dig has yielded.</summary>
public sealed class DigHaulSlot : Component
{
    public Image _SlotImage = null!;
    public SceneObject _SlotNewItem = null!, _SlotItemNo = null!, _SlotGlow = null!;
    public Text _SlotItemNoText = null!;

    /// <summary>Under a bone: the head of its species, and how many bones of a skeleton the player holds.</summary>
    public SceneObject _SlotSpecies = null!;
    public Image _SlotSpeciesHead = null!;
    public Text _SlotSpeciesBones = null!;
    public Sprite _QuestionMark = null!;

    public void Show(cCollectedDigItem item, bool isNew)
    {
        (_SlotImage.Sprite, _SlotImage.Color, _SlotItemNoText.Value) = (item._Sprite, item._Color, $"×{item._Count}");
        // A single piece goes without its number: the text is set to ×1 but stays hidden.
        _SlotItemNo.SetActive(item._Count > 1);
        _SlotNewItem.SetActive(isNew);
        _SlotGlow.SetActive(item._Epic);
        _SlotSpecies.SetActive(item._DinoID is not null);
        if (item._DinoID is { } id) ShowSpecies(SaveGame.singleton._Gameplay.GetDino(id)!);
    }

    void ShowSpecies(DinosaurSO species)
    {
        bool isKnown = SaveGame.File.isDiscoveredID($"{species._ID}");
        _SlotSpeciesHead.Sprite = isKnown ? species._StickerIcon : _QuestionMark;
        // The bones held are counted as those not missing: with 12 needed and 5 missing, the text
        // reads 7/12.
        int needed = species.GetAllBones().Count;
        _SlotSpeciesBones.Value = $"{needed - SaveGame.File.FindMissingBones(species).Count}/{needed}";
    }
}
