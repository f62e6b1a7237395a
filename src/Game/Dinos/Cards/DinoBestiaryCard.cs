namespace Kroxy.Dinos;

/// <summary>A small card with one level of a species.</summary>
public sealed class DinoBestiaryCard : Component
{
    public static QelEvent<DinoBestiaryCard> EventPressed;

    public DinoPortrait _ItemImage = null!;

    /// <summary>What stands in for a species that keeps even its outline a secret.</summary>
    public Image? _HiddenImage;

    public Text _LevelNumber = null!, _LevelName = null!;

    public DinosaurSO DinoData { get; private set; } = null!;

    /// <summary>From 1.</summary>
    public int Level { get; private set; }

    public void Init(DinosaurSO species, int level, bool hidden)
    {
        (DinoData, Level) = (species, level);
        _ItemImage.Show(species, level);
        _LevelNumber.Set(level);
        _LevelName.Value = DinosaurSO.GetLocalizedLevelName(level);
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
