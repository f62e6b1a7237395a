namespace Kroxy.Dinos;

/// <summary>The part of a cage's dialog that offers gems and a totem for a dinosaur of the top level, and asks twice.</summary>
public sealed class CageReleaseOffer : Component
{
    public GameplaySO _Gameplay = null!;

    /// <summary>The offer, and the mark that it wears while a level is missing.</summary>
    public SceneObject _SellTopDinoButtonRoot = null!, _SellTopDinoDisabledRoot = null!;

    /// <summary>Greys the button, which beats for attention while it is not grey.</summary>
    public Group _SellTopDinoButton = null!;

    public Image[] _SellTopDinoSprite = [];
    public Text[] _SellDiamondsText = [];

    /// <summary>The dark backdrop, and the two panels that can lie on it.</summary>
    public SceneObject _IAPQuestionBlack = null!, _ReleaseInfoRoot = null!, _SellConfirmation = null!;

    /// <summary>One for each level, grey for those that are missing.</summary>
    public Group[] _LevelMarks = [];

    public Text _SellConfirmationText = null!;
    [LocalizationID] public string _LIDConfirmation = "", _LIDMissingActiveDino = "";

    public bool IsAsking => _IAPQuestionBlack.IsActiveSelf;

    /// <summary>Shows the offer for a cage that is fully upgraded, has reached the top level and has room for a totem.</summary>
    public bool Describe(SaveFile.cDinoCage record, DinosaurSO species)
    {
        bool stands = record._GoldsNo < SaveFile.cDinoCage.MaxGolds && species.GetNextCageLevel(record) is null
            && record.GetMaxLevel() == species.NumLevels - 1;
        bool usable = record.isFullHouse(species.NumLevels);
        _SellTopDinoButtonRoot.SetActive(stands);
        _SellTopDinoDisabledRoot.SetActive(!usable);
        _SellTopDinoButton.Grey = usable ? 0 : 1;
        _SellTopDinoButton.Object.Get<Ambient>()!.Enabled = usable;

        foreach (var picture in _SellTopDinoSprite) picture.Sprite = stands ? species.GetSprite(species.NumLevels - 1) : null;
        foreach (var (index, mark) in _LevelMarks.Index()) mark.Grey = record.GetLevelCount(index + 1) > 0 ? 0 : 1;
        foreach (var reward in _SellDiamondsText) reward.Value = $"+{_Gameplay._SellDinoReward}";
        _SellConfirmationText.Value = LocalizationManager.singleton.Format(_LIDConfirmation, species.GetLocalizedName());
        Show(null);
        return stands;
    }

    public void Ask(KroxyParkCell_Cage cage)
    {
        if (!cage.IsFullHouse) Show(_ReleaseInfoRoot);
        else if (!cage.ContainsActiveDinoWithLevel(cage.DinoData.NumLevels)) DialogManager.ShowMentor(_LIDMissingActiveDino);
        else Show(_SellConfirmation);
    }

    public void Dismiss() => Show(null);

    void Show(SceneObject? panel)
    {
        _IAPQuestionBlack.SetActive(panel is not null);
        _ReleaseInfoRoot.SetActive(panel == _ReleaseInfoRoot);
        _SellConfirmation.SetActive(panel == _SellConfirmation);
    }
}
