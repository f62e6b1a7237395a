namespace Kroxy.Dinos;

/// <summary>A small card with one level of a species.</summary>
public sealed class DinoBestiaryCard : Component
{
    public static QelEvent<DinoBestiaryCard> EventPressed;

    public DinoPortrait _ItemImage = null!;

    /// <summary>What stands in for a species that keeps even its outline a secret.</summary>
    public Image? _HiddenImage;

    /// <summary>The ground under the dinosaur; a silhouette has none.</summary>
    public Habitat? _Habitat;

    public Text _LevelNumber = null!;

    public DinosaurSO DinoData { get; private set; } = null!;

    /// <summary>From 1.</summary>
    public int Level { get; private set; }

    /// <summary>Gives away no more than an outline.</summary>
    public bool IsSecret => _ItemImage._Silhouette;

    /// <summary>One scale for all, to show how the species grows: a share of the most that fits them all.</summary>
    public static void ResizeAlike(List<DinoBestiaryCard> cards, float share)
    {
        float scale = cards.Aggregate(1f, (least, card) => MathF.Min(least, card.getFitScale()));
        foreach (var card in cards) card.Resize(scale * share);
    }

    public void Init(DinosaurSO species, int level, bool hidden)
    {
        (DinoData, Level) = (species, level);
        _ItemImage.Show(species, level);
        _LevelNumber.Set(level);
        _Habitat?.Show(species, upgradeLevel: 0);
        Hide(hidden);
    }

    public void Hide(bool hidden)
    {
        _ItemImage.Object.SetActive(!hidden);
        _HiddenImage?.Object.SetActive(hidden);
    }

    /// <summary>The scale at which the dinosaur just fits the card.</summary>
    public float getFitScale() => _ItemImage.FitScale;

    public void Resize(float scale) => _ItemImage.Resize(scale);
    public void onPointerClick() => EventPressed.FastInvoke(this);
}
