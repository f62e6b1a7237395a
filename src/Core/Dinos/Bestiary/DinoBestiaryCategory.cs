namespace Kroxy.Dinos;

/// <summary>One species in the bestiary. Its name and its levels show once the player has seen them in their cage.</summary>
public sealed class DinoBestiaryCategory : Component
{
    const int Levels = 6;

    /// <summary>The figures may reach a little beyond their room.</summary>
    const float Boldness = 1.2f;

    public Template<DinoBestiaryCard> _CardUnlockedTemplate = null!, _CardLockedTemplate = null!;
    public Transform _CardRoot = null!;
    public SceneObject _DinoNameRoot = null!;
    public LocalizationText _DinoNameText = null!;

    readonly List<DinoBestiaryCard> m_Items = [];

    public void Init(DinosaurSO species)
    {
        _DinoNameText.SetTextID(species._Name);

        for (int level = 1; level <= Levels; level++)
        {
            bool unlocked = SaveGame.File.HasMet(species, level);
            var template = unlocked ? _CardUnlockedTemplate : _CardLockedTemplate;
            m_Items.Add(template.Instantiate(_CardRoot.Object, name: $"{template.Name}{level}"));
            m_Items[^1].Init(species, level, hidden: !unlocked && species._HideBestiaryPreview);
            if (unlocked) _DinoNameRoot.SetActive(true);
        }
        DinoBestiaryCard.ResizeAlike(m_Items, Boldness);
        Pictures.Order(Object);
    }
}
