namespace Kroxy.Dinos;

/// <summary>
/// One level of a species with its battle values, and what totems and their perks add to them. Of one whom the player has never
/// seen it shows the outline.
/// </summary>
public sealed class DialogDinoCard : TDialog
{
    const string Unknown = "? ? ?";

    public GameplaySO _Gameplay = null!;
    public Text _Header = null!, _Level = null!, _LevelName = null!;
    public string _LIDLevel = "";
    public DinoPortrait _DinoIcon = null!;
    public Habitat _Habitat = null!;
    public Text _HP = null!, _Power = null!, _Speed = null!, _Defense = null!;
    public Image _NumAttacksImage = null!;

    /// <summary>For one, two, three attacks in a round.</summary>
    public Sprite[] _NumAttacksSprite = [];

    /// <summary>The question marks in place of its attacks, and of one that keeps even its outline a secret.</summary>
    public SceneObject _AttacksUnknown = null!, _LooksUnknown = null!;

    /// <summary>The totems of the species' cage.</summary>
    public SceneObject[] _Totems = [];

    public void InitDialog(DinosaurSO species, int levelIndex, bool secret = false)
    {
        var cage = SaveGame.File.getCage(species._ID.ToString());
        int cageTotems = cage?._GoldsNo ?? 0;
        int attacks = species._ArenaSettings[levelIndex]._NumAttacksPerRound;

        bool named = !secret || Enumerable.Range(1, species.NumLevels).Any(level => SaveGame.File.HasMet(species, level));
        _Header.Value = named ? species.GetLocalizedName() : Unknown;
        _Level.Value = LocalizationManager.singleton.Format(_LIDLevel, levelIndex + 1);
        _LevelName.Value = DinosaurSO.GetLocalizedLevelName(levelIndex + 1);
        _DinoIcon._Silhouette = secret;
        _DinoIcon.Show(species, levelIndex + 1);
        bool shapeless = secret && species._HideBestiaryPreview;
        _DinoIcon.Object.SetActive(!shapeless);
        _LooksUnknown.SetActive(shapeless);
        _Habitat.Show(species, cage?._CurrentLevel ?? 0);
        _NumAttacksImage.Sprite = _NumAttacksSprite[Math.Clamp(attacks, 1, _NumAttacksSprite.Length) - 1];
        _NumAttacksImage.Object.SetActive(!secret);
        _AttacksUnknown.SetActive(secret);
        foreach (var (place, totem) in _Totems.Index()) totem.SetActive(place < cageTotems);
        if (secret) _HP.Value = _Power.Value = _Speed.Value = _Defense.Value = "?";
        else ShowBattleValues(species, levelIndex, cageTotems, SaveGame.File.GetTotalNumTotems());
    }

    /// <summary>Writes a value, and behind it in green what the total has more.</summary>
    public static void SetParams(Text text, int baseValue, int totalValue) =>
        text.Value = totalValue > baseValue ? $"{baseValue}<color=#00FF17> +{totalValue - baseValue}</color>" : $"{baseValue}";

    public void Close() => HideDialog();

    void ShowBattleValues(DinosaurSO species, int levelIndex, int cageTotems, int totalTotems)
    {
        var perks = _Gameplay._TotemsPerksContainer;
        float hpPerk = perks._HP.IsActive ? perks._HP.ValuePercent : 0;
        float powerPerk = perks._Power.IsActive ? perks._Power.ValuePercent : 0;
        int defensePerk = perks._Defense.IsActive ? perks._Defense._Value : 0;

        SetParams(_HP,
            species.GetTotalHP(levelIndex, special: false, 0, 0, 0, 0),
            species.GetTotalHP(levelIndex, special: false, 0, hpPerk, cageTotems, totalTotems));
        SetParams(_Power,
            species.GetTotalPowerBaseFloat(levelIndex, special: false, 0, 0, 0, 0),
            species.GetTotalPowerBaseFloat(levelIndex, special: false, 0, powerPerk, cageTotems, totalTotems));
        SetParams(_Speed,
            species.GetTotalSpeed(levelIndex, special: false, 0, 0, 0, 0),
            species.GetTotalSpeed(levelIndex, special: false, 0, 0, cageTotems, totalTotems));
        SetParams(_Defense,
            species.GetTotalDefenseBaseFloat(levelIndex, special: false, 0, 0, 0, 0),
            species.GetTotalDefenseBaseFloat(levelIndex, special: false, 0, cageTotems, totalTotems, defensePerk));
    }
}
