namespace Kroxy.Dinos;

/// <summary>A glimpse of a cage on a canvas: wall and lawn of one upgrade level, or the wall sunk in water.</summary>
public sealed class Habitat : Component
{
    public Image _Wall = null!, _Lawn = null!, _SunkenWall = null!;
    public SceneObject _Water = null!;

    /// <summary>By upgrade level.</summary>
    public Sprite[] _Lawns = [];

    public void Show(DinosaurSO species, int upgradeLevel)
    {
        int level = Math.Clamp(upgradeLevel, 0, species._CageUpgradeLevels.Length - 1);
        _Wall.Sprite = _SunkenWall.Sprite = species._CageUpgradeLevels[level].CageSprite;
        _Lawn.Sprite = _Lawns[Math.Min(level, _Lawns.Length - 1)];
        _Water.SetActive(species._LivesUnderwater);
    }
}
