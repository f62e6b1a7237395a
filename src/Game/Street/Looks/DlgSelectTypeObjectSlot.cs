namespace Kroxy.Street;

/// <summary>One look in the dialog: shown now, to be chosen, to be bought, or waiting for more XP.</summary>
public sealed class DlgSelectTypeObjectSlot : Component
{
    const float DisabledAlpha = 0.35f;

    public QelEvent<DlgSelectTypeObjectSlot> EventBtnSelectPressed;

    public Text _Name = null!, _UnlockXP = null!, _PriceText = null!;
    public Group _Card = null!;
    public Image _Miniature = null!;
    public SceneObject _RootSelect = null!, _RootBuy = null!, _RootSelected = null!, _RootLocked = null!;

    /// <summary>The colour of a look that is still a secret.</summary>
    public Color _Silhouette;

    public ObjectSelectableTypeData ObjectTypeData { get; private set; } = null!;

    /// <summary>Whether the look can be chosen without paying.</summary>
    public bool Unlocked { get; set; }

    public bool Available { get; private set; }

    /// <summary>A card that takes no tap looks so.</summary>
    public bool ButtonsEnabled { get; set => _Card.Alpha = (field = value) ? 1 : DisabledAlpha; } = true;

    public void Init(ObjectSelectableType owner, ObjectSelectableTypeData look, bool selected, bool available)
    {
        (ObjectTypeData, Available) = (look, available);
        Unlocked = look.Price == default || look._UnlockableByIAP
            || SaveGame.File.IsObjectSelectableTypeUnlocked(owner._Id, look.AssetName);
        _Name.Value = look.Name;
        (_Miniature.Sprite, _Miniature.Color) = (look.LoadMiniature(), available ? Color.White : _Silhouette);
        _UnlockXP.Set(look.UnlockXP);
        _PriceText.Value = (look.Price.Coins > 0 ? $"<icon=coin>{Text.Grouped(look.Price.Coins)} " : "")
            + (look.Price.Gems > 0 ? $"<icon=gem>{look.Price.Gems}" : "");
        Init(selected);
    }

    public void Init(bool selected)
    {
        _RootSelect.SetActive(Available && !selected && Unlocked);
        _RootBuy.SetActive(Available && !selected && !Unlocked);
        _RootSelected.SetActive(selected);
        _RootLocked.SetActive(!Available && !selected);
    }

    public void EvBtnSelectPressed()
    {
        if (ButtonsEnabled && Available) EventBtnSelectPressed.FastInvoke(this);
    }
}
