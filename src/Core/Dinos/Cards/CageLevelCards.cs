/*
 * Builds the cards for a cage's levels, from 1 up to the species' last, choosing a template for
 * each from the save's discoveries and the cage's own count. Each deal first destroys the cards of
 * the one before.
 */
namespace Kroxy.Dinos;

/// <summary>A card for each level of a cage's species: living there, known but away, or still to be discovered.</summary>
public sealed class CageLevelCards : Component
{
    /// <summary>Leaves the largest dinosaur room to breathe.</summary>
    const float Air = 0.9f;

    public Transform _DinoCardsRoot = null!;
    public Template<DinoBestiaryCard> _UnlockedDinoCardFactory = null!, _NADinoCardFactory = null!;
    public Template<DinoBestiaryCard> _LockedDinoCardFactory = null!;

    readonly List<DinoBestiaryCard> m_Items = [];

    public void Deal(SaveFile save, SaveFile.cDinoCage record, DinosaurSO species)
    {
        foreach (var card in m_Items) Destroy(card.Object);
        m_Items.Clear();
        for (int level = 1; level <= species.NumLevels; level++) m_Items.Add(MakeCard(save, record, species, level));
        // Only after the loop, because the smallest fitting scale among all the cards sets the
        // scale for each of them.
        DinoBestiaryCard.ResizeAlike(m_Items, Air);
    }

    DinoBestiaryCard MakeCard(SaveFile save, SaveFile.cDinoCage record, DinosaurSO species, int level)
    {
        // Discovery is asked first, so an undiscovered level gets the locked card whatever the
        // cage counts.
        bool discovered = save.isDiscoveredID(species.getFullID(level));
        var template = !discovered ? _LockedDinoCardFactory
            : record.GetLevelCount(level) > 0 ? _UnlockedDinoCardFactory
            : _NADinoCardFactory;
        var card = template.Instantiate(_DinoCardsRoot.Object, name: $"{template.Name}{level}");
        card.Init(species, level, hidden: !discovered && species._HideBestiaryPreview);
        return card;
    }
}
