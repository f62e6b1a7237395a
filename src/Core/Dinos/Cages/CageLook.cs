namespace Kroxy.Dinos;

/// <summary>Shows a cage at its upgrade level, and the change to the next behind a cloud of stars.</summary>
public sealed class CageLook : Component
{
    public SpriteRenderer _CageRenderer = null!;

    /// <summary>Is told the level whenever the wall changes: for all that changes with it.</summary>
    public CallList<int> _LevelShown = new();

    /// <summary>Is told once what the cage is covered with, unless it is a tank.</summary>
    public CallList<CageGroundSO> _GroundShown = new();

    public ParticleSystem? _UpgradeFX;
    public float _WaitTimeToPlayUpgradeFX, _WaitTimeToSwitchUpgradeSprite;

    CageUpgradeData[] m_vLevels = [];
    int? m_nComingLevel;

    public void Show(DinosaurSO species, int level)
    {
        m_vLevels = species._CageUpgradeLevels;
        if (CageGroundSO.Of(species) is { } ground) _GroundShown.Invoke(ground);
        Show(level);
    }

    public void ShowUpgrade(int level)
    {
        if (WallOf(level) is null) return;
        m_nComingLevel = level;
        StartRoutine(DelayedUpgradeCage());
    }

    /// <summary>Falling asleep ends the routine, but the cage must not wake up in its old walls.</summary>
    protected override void OnHidden() => ShowComingLevel();

    IEnumerator<Wait> DelayedUpgradeCage()
    {
        yield return Wait.RealSeconds(_WaitTimeToPlayUpgradeFX);
        _UpgradeFX?.Play();
        yield return Wait.RealSeconds(_WaitTimeToSwitchUpgradeSprite);
        ShowComingLevel();
    }

    void ShowComingLevel()
    {
        if (m_nComingLevel is { } level) Show(level);
        m_nComingLevel = null;
    }

    void Show(int level)
    {
        level = Math.Clamp(level, 0, m_vLevels.Length - 1);
        _CageRenderer.Sprite = WallOf(level) ?? _CageRenderer.Sprite;
        _LevelShown.Invoke(level);
    }

    Sprite? WallOf(int level) => m_vLevels.ElementAtOrDefault(level)?.CageSprite;
}
