namespace Kroxy.DinoHome;

/// <summary>One piece on its shelf: how many are in stock, or where to get one. A tap puts it on or takes it off.</summary>
public sealed class DinoHomeMenuSelector_DecorationBtn : Component
{
    public static QelEvent<DinoHomeMenuSelector_DecorationBtn> EventSelectedDecoration, EventUnselectedDecoration;
    public static QelEvent<DinoHomeMenuSelector_DecorationBtn> EventLockedDecorationPressed;

    public StripSlot _Slot = null!;
    public SceneObject _NumItemsRoot = null!, _Glow = null!;
    public Text _NumItems = null!;
    /// <summary>Shows what a piece costs or where it is found, while there is none.</summary>
    public Image _RootNoItems = null!;
    public Sprite _SpriteNotUnlocked = null!, _SpriteCoins = null!, _SpriteGems = null!, _SpriteExpedition = null!;

    public DinosaurDecorationSO SelectedDecoration { get; set; } = null!;

    int NumAvailableItems => DinoHomeFitting.Count(SelectedDecoration);
    bool IsUnlocked => !SelectedDecoration._ExpeditonReward || SaveGame.DressRoomFile.IsDecorationUnlocked(SelectedDecoration);

    public void Show(bool worn)
    {
        var piece = SelectedDecoration;
        _Slot._Sprite.Sprite = IsUnlocked ? piece._Icon : _SpriteNotUnlocked;
        _Glow.SetActive(_Slot.IsSelected = worn);
        _NumItems.Value = $"{Math.Max(0, NumAvailableItems)}";
        _NumItemsRoot.SetActive(NumAvailableItems > 0);
        _RootNoItems.Sprite = piece._ExpeditonReward ? _SpriteExpedition : piece._PriceCoins > 0 ? _SpriteCoins : _SpriteGems;
        _RootNoItems.Object.SetActive(IsUnlocked && NumAvailableItems < 1);
    }

    public void EvButtonPressed()
    {
        if (_Slot.IsSelected) EventUnselectedDecoration.FastInvoke(this);
        else if (!IsUnlocked || (SelectedDecoration._ExpeditonReward && NumAvailableItems < 1))
            EventLockedDecorationPressed.FastInvoke(this);
        else EventSelectedDecoration.FastInvoke(this);
    }
}
