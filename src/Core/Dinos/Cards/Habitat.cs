namespace Kroxy.Dinos;

/// <summary>A cage on a canvas: its ground before the wall of one upgrade level, or that wall sunk in water.</summary>
public sealed class Habitat : Component
{
    public Image _Ground = null!;
    public SceneObject _Water = null!;
    public Image[] _Walls = [];

    public void Show(DinosaurSO species, int upgradeLevel)
    {
        var levels = species._CageUpgradeLevels;
        foreach (var wall in _Walls) wall.Sprite = levels[Math.Clamp(upgradeLevel, 0, levels.Length - 1)].CageSprite;
        _Ground.Sprite = CageGroundSO.Of(species)?._Floor;
        _Water.SetActive(species._LivesUnderwater);
    }
}
